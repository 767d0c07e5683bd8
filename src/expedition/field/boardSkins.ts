/*
 * Lays out the board of destiny and its popups on a screen of 640 by 1136. Small helpers build the
 * parts that repeat, such as chests, keys, places and die faces, and number their names. The
 * board's skin puts a moving track behind a fixed strip and foot, and the popup skins add their
 * own parts to a common frame.
 */
import { button, group, image, label, list, part, rect, skin } from '../../engine';
import { figure } from '../../ui/anim/Figure';
import {
  centred,
  hollow,
  listBox,
  mainButton,
  outlined,
  plainButton,
  popupFrame,
  sign,
  still,
  text,
  tint,
} from '../../ui/kit';
import { YewaiStepRender } from './YewaiStepRender';

/** Height of the picture of the sky, which repeats. */
export const SKY = 1136;
/**
 * n counts whole pictures downwards from the top of the screen. The four in land0 use 1, 0, -1 and
 * -2, so they join without a gap from y -2272 to 2272.
 */
const sky = (n: number) => image('217_261_sky_jpg', { y: n * SKY, width: 640, height: SKY, ...still });

/** The distance between two chests along the bar. */
export const SEGMENT = 81.5;
/**
 * Both the bar and its background take these values, so the fill lies exactly on its ground. The
 * bar is 326 wide and ends at x 516, and the fill starts with width 0.
 */
const BAR = { x: 190, y: 134, width: 4 * SEGMENT, height: 18 };

/**
 * Places chest n at the end of segment n + 1, where 28 is half its width. Chest 0 has its middle
 * at 271.5 and chest 3 at 516, the end of the bar. The cast is needed because names built from n
 * are plain strings to TypeScript, and the skin would lose its typed parts.
 */
const chest = <N extends 0 | 1 | 2 | 3>(n: N) => {
  const x = BAR.x + (n + 1) * SEGMENT - 28;
  return {
    [`box${n}`]: button(`217_json.box${n}`, { x, y: 100, width: 56, height: 56 }),
    [`glow${n}`]: figure('lqtx', { x: x + 28, y: 128, scale: 0.6, visible: false }),
    [`boxlb${n}`]: outlined({ x, y: 154, width: 56, height: 22, size: 17, ...centred, ...still }),
  } as Record<`box${N}`, ReturnType<typeof button>> &
    Record<`glow${N}`, ReturnType<typeof figure>> &
    Record<`boxlb${N}`, ReturnType<typeof outlined>>;
};

/**
 * Key and count take the same y and height, so they form one row. The count starts at x 76, which
 * is 4 px after the key.
 */
const key = (source: string, y: number) => image(source, { x: 28, y, width: 44, height: 44, ...still });
const keyCount = (y: number) => outlined({ x: 76, y, width: 70, height: 44, size: 20, valign: 'middle' });
/**
 * Makes a new part with each call, since each of the nine places needs its own.
 */
const step = () => part(YewaiStepRender, { touchEnabled: true });

/**
 * The order of the parts is the order in which they cover each other: step0 comes after step8, the
 * hero after all places, and the strip after the track. The mask refers to opening by its name, so
 * the two must be renamed together. The opening ends at 184 + 662 = 846, just where the foot
 * begins. The parts die and roll share one position, and roll starts hidden.
 */
export const YeiwaiDestinyPanelSkin = skin(640, 1136, {
  land0: group({ touchEnabled: false }, { sky0: sky(1), sky1: sky(0), sky2: sky(-1), sky3: sky(-2) }),
  // The stair is visible between the strip at the top and the die.
  opening: rect({ y: 184, width: 640, height: 662 }),
  track: group(
    { y: 74, touchThrough: true, mask: 'opening' },
    {
      // The highest place comes in from behind the strip at the top.
      stepGroup: group(
        { touchThrough: true },
        {
          ...{ step8: step(), step7: step(), step6: step(), step5: step(), step4: step() },
          ...{ step3: step(), step2: step(), step1: step(), step0: step() },
        },
      ),
      hero: figure('', { x: 233, y: 677 }),
    },
  ),
  strip: hollow({ x: 14, y: 82, width: 612, height: 100 }),
  count: outlined({ x: 30, y: 92, width: 150, height: 80, size: 20, valign: 'middle' }),
  barBg: image('ui_json.barBg', BAR),
  bar: image('ui_json.barGold', { ...BAR, width: 0 }),
  ...{ ...chest(0), ...chest(1), ...chest(2), ...chest(3) },
  ruleBtn: sign('217_json.rules', { lang: 1002202, x: 548, y: 194, width: 76, height: 76 }),
  shopList: list({ x: 504, y: 300, layout: { type: 'vertical', gap: 0 } }),
  foot: hollow({ x: 14, y: 846, width: 612, height: 178 }),
  key0: key('yinyaoshi_png', 866),
  count0: keyCount(866),
  key1: key('jinyaoshi_png', 918),
  count1: keyCount(918),
  goBtn: label({
    ...{ lang: 1007309, x: 28, y: 976, width: 170, height: 36, size: 20, bold: true, underline: true },
    ...{ color: tint.gold, stroke: 3, strokeColor: tint.shadow, valign: 'middle' },
  }),
  dice0: image('', { x: 255, y: 858, width: 130, height: 130, visible: false, ...still }),
  die: figure('daiji', { x: 320, y: 924, touchEnabled: true }),
  roll: figure('gongji', { x: 320, y: 924, visible: false }),
  lb: outlined({ lang: 1007306, x: 220, y: 990, width: 200, height: 28, size: 17, ...centred, ...still }),
  addCount: outlined({ x: 392, y: 922, width: 100, height: 26, size: 15, color: tint.cream, ...centred }),
  addBtn: button('btn_json.plus', { x: 420, y: 876, width: 44, height: 44 }),
  dice1: sign('217_json.dice', { lang: 1007301, x: 500, y: 880, width: 96, height: 96 }),
});

/** A button that leads back into a shop. */
export const DestinyIconRenderSkin = skin(124, 56, {
  btn: plainButton({ width: 120, height: 52, labelStyle: { size: 19 } }),
});

/**
 * The parts are centred on x 320, the middle of the frame, except for the row with pic, nameLb and
 * count. The name and the count are 30 high each and together match the 60 of the picture.
 */
export const DestinyBoxPanelSkin = skin(640, 1136, {
  ...popupFrame({ x: 100, y: 300, width: 440, height: 470 }, { lang: 1007303, close: 'btn0', shade: 'dim' }),
  bg: image('', { x: 230, y: 356, width: 180, height: 160, touchEnabled: true }),
  look: text({
    lang: 1007312,
    x: 130,
    y: 522,
    width: 380,
    height: 28,
    size: 18,
    color: tint.inkSoft,
    ...centred,
  }),
  pic: image('', { x: 206, y: 572, width: 60, height: 60, ...still }),
  nameLb: text({ x: 276, y: 572, width: 200, height: 30, size: 22, bold: true, valign: 'middle' }),
  count: text({ x: 276, y: 602, width: 200, height: 30, size: 20, valign: 'middle' }),
  btn1: mainButton({ lang: 1007304, x: 220, y: 672, width: 200 }),
});

/**
 * Arranges six faces in two rows of three. Face 4 stands in column 1 of row 1, at x 254 and y 558,
 * and its count follows at y 670. The names count from 0 but the pictures from 1, so disc4 shows
 * touzi5_png.
 */
const face = <N extends 0 | 1 | 2 | 3 | 4 | 5>(n: N) => {
  const [x, y] = [112 + (n % 3) * 142, 400 + Math.floor(n / 3) * 158];
  return {
    [`disc${n}`]: button(`touzi${n + 1}_png`, { x, y, width: 112, height: 112 }),
    [`count${n}`]: text({
      x,
      y: y + 112,
      width: 112,
      height: 30,
      size: 20,
      bold: true,
      ...centred,
      ...still,
    }),
  } as Record<`disc${N}`, ReturnType<typeof button>> & Record<`count${N}`, ReturnType<typeof text>>;
};

/**
 * The lower row of faces ends with its counts at y 700, which leaves 18 px above the button.
 */
export const DestinySelectSkin = skin(640, 1136, {
  ...popupFrame({ x: 70, y: 300, width: 500, height: 500 }, { lang: 1007301, close: 'btn0' }),
  note: text({
    lang: '用定点骰子，想走几步就走几步',
    x: 90,
    y: 348,
    width: 460,
    height: 34,
    size: 20,
    color: tint.inkSoft,
    ...centred,
  }),
  ...{ ...face(0), ...face(1), ...face(2), ...face(3), ...face(4), ...face(5) },
  btn1: mainButton({ lang: 1000002, x: 220, y: 718, width: 200 }),
});

/**
 * Three columns with two gaps of 8 leave 152 px for each cell in the width of 472. The list ends
 * at y 780, above the button at 796.
 */
export const DestinyShopSkin = skin(640, 1136, {
  ...popupFrame({ x: 60, y: 180, width: 520, height: 700 }, { close: 'btn0' }),
  ...listBox(
    { x: 84, y: 230, width: 472, height: 550 },
    { layout: { type: 'tile', columns: 3, gapX: 8, gapY: 8 } },
  ),
  btn1: plainButton({ lang: 1007305, x: 220, y: 796, width: 200 }),
});
