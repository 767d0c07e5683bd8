/*
 * Lays out the sea map with its header and buttons, a single island on it, and the small portrait
 * tile. The screens reach the parts by the names used here, so a new name has to be changed there
 * too. The sea is 1136 + 2 * 212 = 1560 high and its scroller starts at -212, so y 212 of the map
 * lies at the top of the 1136 design. The islands' origin at y 312 is therefore 100 below that
 * top.
 */
import { group, image, list, scroller, skin } from '../../engine';
import { figure } from '../../ui/anim/Figure';
import { centred, goodButton, hollow, outlined, plainButton, sign, still, tint } from '../../ui/kit';

/** How much more of the sea tall phones show above and below. */
const BEYOND = 212;
/** The origin for the places of the islands. */
const ISLANDS = { x: 0, y: BEYOND + 100 };
/** The smallest size of the sea. */
export const SEA = { width: 1900, height: 1136 + 2 * BEYOND };

/**
 * Five stars with `i` from 0 to 4, at x 150, 182, 214, 246 and 278. The text `max` starts at the
 * same x, so the two would overlap if both were visible.
 */
const star = (i: number) => image('267_json.267_9', { x: 150 + 32 * i, y: 92, width: 32, height: 32 });

/**
 * `gmPic0` and `gmPic1` lie on the same spot, and so do `free` and `num`; the screen has to choose
 * which to show. The map scrolls sideways only, by up to 1900 - 640 = 1260.
 */
export const HaiYuModuleSkin = skin(640, 1136, {
  bar: scroller(
    { y: -BEYOND, width: 640, height: SEA.height, canV: false, bounce: false },
    {
      map: group(SEA, {
        water: image('267_bg_jpg', SEA),
        islands: group({ ...ISLANDS, touchThrough: true }, {}),
      }),
    },
  ),
  head: hollow({ x: 8, y: 82, width: 624, height: 92, ...still }),
  lv: outlined({ x: 24, y: 90, width: 120, height: 36, size: 24, color: tint.gold, valign: 'middle' }),
  stars: group(
    { ...still },
    { star0: star(0), star1: star(1), star2: star(2), star3: star(3), star4: star(4) },
  ),
  max: outlined({ x: 150, y: 90, width: 320, height: 36, size: 19, color: tint.cream, valign: 'middle' }),
  lb: outlined({ x: 24, y: 130, width: 440, height: 34, size: 20, valign: 'middle' }),
  ruleBtn: sign('267_json.rules', { lang: 1007725, x: 546, y: 90 }),
  btn: group(
    { x: 10, y: 196, width: 300, height: 150, touchChildren: false },
    { next: figure('xinhaiyu', { x: 150, y: 76 }) },
  ),
  note: image('ui_json.plate', { x: 120, y: 934, width: 400, height: 54, ...still }),
  num1: outlined({
    lang: 1008169,
    x: 120,
    y: 936,
    width: 400,
    height: 50,
    size: 24,
    color: tint.gold,
    ...centred,
    ...still,
  }),
  gmPic0: goodButton({ lang: 1008167, x: 440, y: 1036, width: 180 }),
  gmPic1: plainButton({ lang: 1000003, x: 440, y: 1036, width: 180 }),
  free: image('ui_json.label', { x: 440, y: 996, width: 180, height: 34, ...still }),
  img1: image('', { x: 484, y: 996, width: 34, height: 34, ...still }),
  num: outlined({ x: 440, y: 996, width: 180, height: 34, size: 19, ...centred, ...still }),
  num0: outlined({ x: 524, y: 996, width: 80, height: 34, size: 20, valign: 'middle', ...still }),
  zudBtn: sign('267_json.team', { lang: 1008136, x: 24, y: 1010 }),
  time: outlined({ x: 104, y: 1046, width: 140, height: 34, size: 20, color: tint.gain, valign: 'middle' }),
});

/** The heads of an island's crew, over its foot. */
const heads = (gap: number) => list({ layout: { type: 'horizontal', gap } });

/**
 * `island` and `hint` are centred at x 120, half the width. Their sources are empty here, because
 * they depend on the island. `crew` has only a y, since its width changes with the number of
 * heads.
 */
export const HaiYuRenderSkin = skin(240, 240, {
  ground: group({ x: 20, y: 20, width: 200, height: 150 }, {}),
  island: figure('', { x: 120, y: 92, scale: 1.12 }),
  plate: image('ui_json.label', { x: 24, y: 162, width: 192, height: 36, ...still }),
  titleImg: image('267_json.267_1_1', { x: 6, y: 156, width: 46, height: 46, ...still }),
  nameLb: outlined({
    x: 48,
    y: 162,
    width: 164,
    height: 36,
    size: 19,
    color: tint.cream,
    ...centred,
    ...still,
  }),
  crew: group({ y: 108, ...still }, { list: heads(3) }),
  hourglass: figure('hourglass2', { x: 68, y: 216, scale: 0.3 }),
  time: outlined({
    x: 84,
    y: 200,
    width: 120,
    height: 32,
    size: 20,
    color: tint.gain,
    valign: 'middle',
    ...still,
  }),
  hint: figure('', { x: 120, y: 18 }),
});

/**
 * The portrait covers the whole tile, over its ground.
 */
export const HaiYuRender1Skin = skin(46, 46, {
  bg: image('ui_json.ui_51', { width: 46, height: 46 }),
  pic: image('', { width: 46, height: 46 }),
});
