import { group, image, label, scroller, skin } from '../../engine';
import { nothing, popupFrame, tint } from '../../ui/kit';

export const ShiChangRzhPanelSkin = skin(640, 1136, {
  ...popupFrame({ x: 40, y: 220, width: 560, height: 720 }, { shade: 'bg1', close: 'btn0', lang: 1002217 }),
  ground: image('273_json.sheet', { x: 60, y: 276, width: 520, height: 634 }),
  none: nothing(480),
  bar: scroller(
    { x: 70, y: 288, width: 500, height: 610, canH: false },
    {
      area: group(
        { width: 500 },
        { txt1: label({ width: 500, size: 20, color: tint.ink, lineSpacing: 8, touchEnabled: true }) },
      ),
    },
  ),
});
