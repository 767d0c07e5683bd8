/*
 * Lays out the log popup: a framed sheet with one label in a scroller that moves only up and down.
 * The label takes touches, so that links in its text work.
 */
import { group, image, label, scroller, skin } from '../../engine';
import { nothing, popupFrame, tint } from '../../ui/kit';

export const ShiChangRzhPanelSkin = skin(640, 1136, {
  ...popupFrame({ x: 40, y: 220, width: 560, height: 720 }, { shade: 'bg1', close: 'btn0', lang: 1002217 }),
  ground: image('273_json.sheet', { x: 60, y: 276, width: 520, height: 634 }),
  none: nothing(480),
  bar: scroller(
    { x: 84, y: 298, width: 472, height: 590, canH: false },
    {
      area: group(
        { width: 472 },
        { txt1: label({ width: 472, size: 20, color: tint.ink, lineSpacing: 8, touchEnabled: true }) },
      ),
    },
  ),
});
