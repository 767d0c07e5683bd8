/*
 * Lays out the pages and popups for reading the sky, the bag, melting, choosing and wearing stars,
 * and two smaller skins for list entries. The code here sets positions, looks and fixed texts, and
 * has no behaviour. The classes that use a skin reach its children by key, as in `foundList`, so a
 * key can't be renamed here alone. Children of a page use page coordinates, so moving a background
 * picture doesn't move the texts on it.
 */
import { group, image, label, list, part, scroller, skin } from '../../engine';
import { figure } from '../../ui/anim/Figure';
import {
  centred,
  goodButton,
  mainButton,
  nothing,
  outlined,
  plainButton,
  popupFrame,
  redDot,
  sign,
  still,
  text,
  tint,
} from '../../ui/kit';
import { LifeStarRender } from './LifeStarRender';
import { pale } from './pale';

// Reading the sky

/** Positions of the stars of the Dipper. */
export const DIPPER = [
  { x: 62, y: 262 },
  { x: 166, y: 222 },
  { x: 270, y: 240 },
  { x: 344, y: 318 },
  { x: 448, y: 364 },
  { x: 556, y: 336 },
  { x: 588, y: 236 },
] as const;

/** The button for a kind of reading, with its price. */
const reading = (type: 1 | 2 | 3) => {
  // The columns are 200 apart: types 1, 2 and 3 start at x 22, 222 and 422. With a width of 196
  // there are 4 left between them, and the last one ends at 618 on the page of 640.
  const x = 22 + (type - 1) * 200;
  // Types 2 and 3 have this picture in the button. Their label starts at x 44 and is 136 wide, so
  // it still ends at 180, the right edge of the button.
  const price = image('astrolabe_png', { x: 44, y: 10, width: 40, height: 40, ...still });
  // TypeScript widens the computed keys to plain strings, so the cast names them again. It
  // promises the keys of types 1 to 3, though one call makes those of a single type. The promise
  // holds for the skin below because it spreads the results of three calls, one for each type.
  return {
    [`note${type}`]: pale({ x, y: 784, width: 196, height: 62, size: 18, align: 'center' }),
    [`gain${type}`]: pale({ x, y: 850, width: 196, size: 18, color: tint.gold, align: 'center' }),
    [`btn${type}`]: (type === 3 ? mainButton : goodButton)(
      { x: x + 8, y: 886, width: 180, labelStyle: { size: 22, ...(type > 1 && { x: 44, width: 136 }) } },
      type === 1 ? {} : { price },
    ),
  } as Record<`note${typeof type}` | `gain${typeof type}`, ReturnType<typeof pale>> &
    Record<`btn${typeof type}`, ReturnType<typeof goodButton>>;
};

/**
 * The `ground` picture covers y 770 to 1028. The columns made by `reading` lie on it, with their
 * buttons from y 886, and the two counters share the line at y 968 below the buttons.
 */
export const LifeStarAstrologyPanelSkin = skin(640, 1136, {
  air: figure('xingyun', { x: 320, y: 420 }),
  sphere: image('221_json.sphere', { x: 195, y: 500, width: 250, height: 270, ...still }),
  sky: group({ width: 640, height: 700, touchThrough: true, touchChildren: false }, {}),
  pointsPlate: image('ui_json.label', { x: 40, y: 98, width: 190, height: 34, alpha: 0.7, ...still }),
  pointsPic: image('star_point_png', { x: 18, y: 92, width: 46, height: 46, ...still }),
  score: pale({ x: 68, y: 101, width: 154, align: 'center' }),
  shopBtn: sign('221_json.doShop', { lang: 1003407, x: 462, y: 92 }),
  bagBtn: sign('221_json.doBag', { lang: 1003408, x: 552, y: 92 }),
  foundList: list({ x: 38, y: 396, layout: { type: 'tile', columns: 5, gapX: 16, gapY: 6 } }),
  flying: figure(''),
  ground: image('221_json.nightReading', { x: 6, y: 770, width: 628, height: 258, ...still }),
  ...reading(1),
  ...reading(2),
  ...reading(3),
  count: pale({ x: 30, y: 968, width: 280, align: 'center' }),
  bagLb: pale({ x: 330, y: 968, width: 280, align: 'center' }),
});

// The bag and melting

export const LifeStarBagPanelSkin = skin(640, 1136, {
  ...popupFrame({ x: 24, y: 150, width: 592, height: 804 }, { lang: 1003422 }),
  night: image('221_json.nightBag', { x: 48, y: 204, width: 544, height: 656, ...still }),
  // Five rows, with room for an arrow below the last name.
  bar: scroller(
    { x: 58, y: 216, width: 524, height: 634, canH: false },
    { list: list({ x: 4, layout: { type: 'tile', columns: 5, gapX: 4, gapY: 17 } }) },
  ),
  none: nothing(440),
  count: text({ x: 120, y: 878, width: 400, height: 40, size: 22, ...centred }),
});

/**
 * The label for the gain is aligned right and ends at x 320, the picture takes 330 to 374 and the
 * amount starts at 378. The three therefore read as one row, whatever the length of the translated
 * label or the number.
 */
export const LifeStarBreakPanelSkin = skin(640, 1136, {
  air: figure('xingyun', { x: 320, y: 420 }),
  furnace: image('221_json.furnace', { x: 200, y: 566, width: 240, height: 240, ...still }),
  note: pale({ x: 40, y: 100, width: 400, height: 60, size: 20 }),
  dustPic: image('stardust_png', { x: 450, y: 100, width: 44, height: 44, ...still }),
  dust: pale({ x: 496, y: 108, width: 120, color: tint.gold }),
  places: list({ x: 80, y: 186, layout: { type: 'tile', columns: 4, gapX: 26, gapY: 14 } }),
  ground: image('221_json.nightMelt', { x: 6, y: 800, width: 628, height: 228, ...still }),
  gainLb: pale({ lang: 1003424, x: 180, y: 830, width: 140, align: 'right' }),
  gainPic: image('stardust_png', { x: 330, y: 822, width: 44, height: 44, ...still }),
  gain: outlined({
    x: 378,
    y: 824,
    width: 160,
    height: 40,
    size: 28,
    color: tint.gold,
    valign: 'middle',
    ...still,
  }),
  bagBtn: plainButton({ lang: 1003408, x: 120, y: 908, width: 180 }),
  btn: mainButton({ lang: 1003404, x: 340, y: 908, width: 180 }),
});

/**
 * The width equals that of the scroller in `LifeStarChoosePanelSkin`, which has `canH` off, so a
 * wider entry would not fit there.
 */
export const LifeStarChooseRenderSkin = skin(520, 112, {
  ground: image('ui_json.slip', { width: 520, height: 108, ...still }),
  face: part(LifeStarRender, { x: 14, y: 8, scaleX: 0.88, scaleY: 0.88 }),
  nameLb: text({ x: 122, y: 18, width: 240, height: 32, size: 24, bold: true, valign: 'middle' }),
  effect: text({ x: 122, y: 58, width: 260, height: 28, size: 20, color: tint.inkSoft, valign: 'middle' }),
  tick: image('btn_json.tick', { x: 440, y: 28, width: 52, height: 52, ...still }),
});

/**
 * The scroller ends at y 886 and the buttons start at 904, so a long list scrolls above them
 * without covering them.
 */
export const LifeStarChoosePanelSkin = skin(640, 1136, {
  ...popupFrame({ x: 40, y: 130, width: 560, height: 860 }, { lang: 1003429 }),
  bar: scroller(
    { x: 60, y: 186, width: 520, height: 700, canH: false },
    { list: list({ layout: { type: 'vertical', gap: 6 } }) },
  ),
  none: nothing(440),
  quickBtn: plainButton({ lang: 1003425, x: 130, y: 904, width: 170 }),
  sureBtn: mainButton({ lang: 1000002, x: 340, y: 904, width: 170 }),
});

// Worn stars

/** Position of one of the six places around the hero. */
const wornAt = (i: number) => {
  // The places are 60 degrees apart. Subtracting 90 puts index 0 at the top, and the others follow
  // clockwise because y grows downwards.
  const angle = ((i * 60 - 90) * Math.PI) / 180;
  // The places lie on an ellipse around 320, 470. Subtracting 50 and 55 puts the point of the
  // ellipse at 50, 55 inside the part. Index 0 gives x 320 - 50 = 270 and y 470 - 190 - 55 = 225;
  // index 3, opposite it, gives 270 and 605.
  return { x: 320 + Math.cos(angle) * 200 - 50, y: 470 + Math.sin(angle) * 190 - 55 };
};
/**
 * The index starts at 0, while the keys in the skin start at 1: `place1` is `place(0)`, the one at
 * the top.
 */
const place = (i: number) => part(LifeStarRender, wornAt(i));

/**
 * The text `tell` and the contents of `group` use the same area on the ground picture, so showing
 * both at once would put text over text. `group` is as large as the page and lies over the places
 * and the hero list, hence its `touchThrough`.
 */
export const LifeStarUpPanelSkin = skin(640, 1136, {
  air: figure('xingyun', { x: 320, y: 420 }),
  bar: scroller(
    { x: 20, y: 92, width: 600, height: 96, canV: false },
    { heroes: list({ x: 4, y: 4, layout: { type: 'horizontal', gap: 8 } }) },
  ),
  wheel: image('203_json.halo', { x: 160, y: 310, width: 320, height: 320, alpha: 0.25, ...still }),
  hero: figure('', { x: 320, y: 520, scale: 1.25 }),
  ring: image('221_json.ring', { width: 116, height: 116, pivotX: 58, pivotY: 58, visible: false, ...still }),
  place1: place(0),
  place2: place(1),
  place3: place(2),
  place4: place(3),
  place5: place(4),
  place6: place(5),
  ground: image('221_json.nightWorn', { x: 6, y: 800, width: 628, height: 228, ...still }),
  tell: pale({
    lang: '点选空位，为武将佩戴占得的命星',
    x: 60,
    y: 872,
    width: 520,
    height: 60,
    size: 22,
    align: 'center',
  }),
  group: group(
    { width: 640, height: 1136, touchThrough: true },
    {
      now: pale({ x: 40, y: 820, width: 240, size: 21, align: 'center' }),
      effect: outlined({ x: 40, y: 852, width: 240, height: 30, size: 21, ...centred, ...still }),
      next: pale({ x: 360, y: 820, width: 240, size: 21, align: 'center' }),
      gain: outlined({
        x: 360,
        y: 852,
        width: 240,
        height: 30,
        size: 21,
        color: tint.gain,
        ...centred,
        ...still,
      }),
      arrow: image('ui_json.becomes', { x: 300, y: 832, width: 40, height: 40, ...still }),
      dustPic: image('stardust_png', { x: 262, y: 892, width: 36, height: 36, ...still }),
      dust: label({
        x: 302,
        y: 896,
        width: 160,
        height: 30,
        size: 20,
        bold: true,
        color: 0xe6ebff,
        valign: 'middle',
      }),
      btn1: mainButton({ lang: 1001101, x: 240, y: 946, width: 150 }),
      btn10: mainButton({ lang: 1001114, x: 430, y: 946, width: 150 }),
      changeBtn: plainButton({ lang: '更换', x: 50, y: 946, width: 150 }),
    },
  ),
});

/**
 * The glow starts at -4 and is 92 wide, so it stands out by 4 on each side of the frame of 84. The
 * offset of 4 that the `heroes` list has in its scroller leaves room for it, and with the height
 * of 92 fills the scroller's 96.
 */
export const StarHeroSkin = skin(84, 92, {
  frame: image('ui_json.ui_51', { width: 84, height: 84, ...still }),
  pic: image('', { x: 2, y: 2, width: 80, height: 80, ...still }),
  glow: image('ui_json.select', { x: -4, y: -4, width: 92, height: 92, visible: false, ...still }),
  note: redDot(64, -4),
});
