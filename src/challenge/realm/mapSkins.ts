/*
 * Lays out a point of the map, the scrolling map itself and the gate of a difficulty. Positions
 * are fixed here, while empty sources and texts are left for the classes that use the skins. Bars
 * and plates are listed before the parts that lie on them, such as `hpbg` before `hp`.
 */
import { group, image, scroller, skin } from '../../engine';
import { figure } from '../../ui/anim/Figure';
import { speechBubble } from '../../ui/anim/SpeechBubble';
import { centred, outlined, still } from '../../ui/kit';

/** A point on the map. The point itself lies at 53, 110. */
export const MiJingRenderSkin = skin(107, 150, {
  eft: figure('', { x: 53, y: 78 }),
  pic: figure('', { x: 53, y: 74 }),
  bg0: image('ui_json.label', { x: -7, y: 112, width: 120, height: 32, ...still }),
  lb0: outlined({ lang: 1007715, x: -7, y: 112, width: 120, height: 32, size: 18, ...centred, ...still }),
  nameLb: outlined({ x: -27, y: 122, width: 160, height: 28, size: 18, ...centred, ...still }),
  hpbg: image('ui_json.barBg', { x: 16, y: -6, width: 74, height: 12, ...still }),
  hp: image('ui_json.barRed', { x: 18, y: -4, width: 70, height: 8, ...still }),
  talk: speechBubble({ x: 70, y: 10 }),
});

/**
 * The scroller starts at -212 and the map at 212 inside it, so at scroll 0 the map's top edge
 * meets the panel's. The height of 1560 is 1136 plus 212 at both ends, and 2424 is 2000 plus the
 * same. The furthest scroll is thus 864, where the map's bottom edge lies at 1136. The mirrored
 * images grow upwards from their `y`: `above` ends at 212 and `below` spans 2212 to 4212, so both
 * touch the map. Change these numbers together.
 */
export const MiJingPanelSkin = skin(640, 1136, {
  bar: scroller(
    { y: -212, width: 640, height: 1560, bounce: false },
    {
      group: group(
        { width: 2000, height: 2424, touchThrough: true },
        {
          // Mirrored copies of the map, which tall phones show beyond its edges.
          above: image('', { y: 212, width: 2000, height: 2000, scaleY: -1, ...still }),
          below: image('', { y: 4212, width: 2000, height: 2000, scaleY: -1, ...still }),
          bg: image('', { y: 212, width: 2000, height: 2000, ...still }),
          clouds: group({ y: 212, width: 2000, height: 2000, ...still, touchChildren: false }, {}),
          points: group({ y: 212, width: 2000, height: 2000, touchThrough: true }, {}),
        },
      ),
    },
  ),
});

/** A difficulty, shown as a gate with its name, and marked when it is closed or chosen. */
export const MiJingNanduRenderSkin = skin(240, 230, {
  ring: image('ui_json.halo', { x: 0, y: -16, width: 240, height: 240, ...still }),
  gate: figure('', { x: 120, y: 104 }),
  lock: image('ui_json.lock', { x: 96, y: 76, width: 48, height: 58, ...still }),
  plate: image('ui_json.label', { x: 50, y: 184, width: 140, height: 38, ...still }),
  silk: image('ui_json.ribbon', { x: 30, y: 178, width: 180, height: 50, ...still }),
  lb: outlined({ x: 50, y: 184, width: 140, height: 38, size: 22, ...centred, ...still }),
});
