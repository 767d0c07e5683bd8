/*
 * Lays out a full-screen notice: a shaded background and a strip 150 high, with one text centred
 * over the whole strip.
 */
import { group, image, skin } from '../../engine';
import { centred, outlined, shade, still, tint } from '../../ui/kit';

export const YeiWaiOpenPanelSkin = skin(640, 1136, {
  bg: shade(0.4),
  group: group(
    { y: 440, width: 640, height: 150, touchEnabled: false },
    {
      plate: image('ui_json.plate', { width: 640, height: 150, ...still }),
      txt: outlined({ width: 640, height: 150, size: 32, color: tint.gold, ...centred }),
    },
  ),
});
