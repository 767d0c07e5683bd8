import { group, image, rect, skin } from '../../engine';
import { figure } from '../../ui/anim/Figure';

/** Width of a full bar. */
export const BAR = 54;

/** A fighter. 0, 0 is at the chest. */
export const WarUnitSkin = skin(0, 0, {
  ground: figure('', { scale: 0.7 }),
  body: figure(),
  img: image('3_json.bossMark', { x: -20, width: 40, height: 40, visible: false }),
  hpGroop: group(
    { x: -BAR / 2, visible: false },
    {
      bg: rect({ x: -2, y: -2, width: BAR + 4, height: 15, color: 0x1a0d08, alpha: 0.85 }),
      hp1: rect({ width: BAR, height: 6, color: 0xfff0b0 }),
      hp0: image('3_json.3_0_5', { width: BAR, height: 6 }),
      energy0: rect({ y: 7, width: 0, height: 4, color: 0xffb52e }),
      country: image('', { x: -26, y: -10, width: 22, height: 26 }),
    },
  ),
});

/** A little higher than the screen, so that no edge shows when the earth shakes. */
const layer = { y: -14, scaleY: 1.025 };

/** Three layers, each with its picture and the mirrored one. */
export const MapBgPanelSkin = skin(640, 1136, {
  land: group(
    {},
    {
      // Each picture is only as high as its visible part, also on the tallest phones.
      group0: group(layer, { bg0: image('', { y: -212 }), bg1: image('', { y: -212, scaleX: -1 }) }),
      group1: group(layer, { bg2: image('', { y: 150 }), bg3: image('', { y: 150, scaleX: -1 }) }),
      group2: group(layer, { bg4: image('', { y: 420 }), bg5: image('', { y: 420, scaleX: -1 }) }),
    },
  ),
});
