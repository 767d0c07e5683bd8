/*
 * Declares the layout of the treasure screens and their cells as plain data: each skin has a size
 * and named parts, which the matching class uses as its fields. Renaming a part therefore breaks
 * the code that reads it. Some measures are exported because BaoWuPanel2 calculates with them
 * while it runs. Several positions are only starting values, which the panels replace once they
 * know their content.
 */
import { button, group, image, label, list, part, scroller, skin } from '../../engine';
import { figure } from '../../ui/anim/Figure';
import { BossRWRender } from '../../ui/cells/BossRWRender';
import {
  centred,
  goodButton,
  heading,
  hollow,
  listBox,
  mainButton,
  outlined,
  plainButton,
  popupFrame,
  sheet,
  still,
  text,
  tint,
} from '../../ui/kit';

/**
 * The list ends at y 1046, just above the line of text at 1062.
 */
export const BaoWuModuleSkin = skin(640, 1136, {
  num: outlined({ x: 30, y: 88, width: 340, height: 44, size: 22, valign: 'middle' }),
  ruleBtn: button('btn_json.help', { x: 576, y: 86, width: 48, height: 48 }),
  btn: plainButton({ lang: 1005104, x: 410, y: 86, width: 156, height: 50 }),
  ...listBox(
    { x: 8, y: 142, width: 624, height: 904 },
    { layout: { type: 'vertical', gap: 6 }, middle: 440 },
  ),
  nameLb: outlined({
    lang: 1005148,
    x: 20,
    y: 1062,
    width: 600,
    size: 20,
    align: 'center',
    color: tint.cream,
  }),
});

/** A tier with its banner and progress. */
export const BaoWuRender1Skin = skin(612, 170, {
  bg: image('239_json.239_1_1', { width: 612, height: 170 }),
  nameLb: outlined({ x: 40, y: 114, width: 260, height: 40, size: 26, valign: 'middle', color: tint.gold }),
  img0: image('239_json.239_10', { x: 470, y: 40, width: 120, height: 90, visible: false, ...still }),
  glow: figure('xunbaoIng', { x: 530, y: 78, visible: false }),
  lb: outlined({ x: 450, y: 118, width: 150, height: 36, size: 22, ...centred }),
  img: image('ui_json.new', { x: 566, y: 6, width: 40, height: 40, visible: false, ...still }),
});

/**
 * Two cells of 284 and their gap of 10 take 578, which fits into the bar's width of 590 even with
 * the list moved in by 4.
 */
export const BaoWuPanel1Skin = skin(640, 1136, {
  ...popupFrame({ x: 12, y: 110, width: 616, height: 920 }, { title: 'tetle' }),
  lb: text({ x: 40, y: 156, width: 400, size: 20, bold: true }),
  btn: goodButton({ lang: 1005153, x: 450, y: 144, width: 156, height: 52 }),
  bar: scroller(
    { x: 26, y: 206, width: 590, height: 660, canH: false },
    { list: list({ x: 4, layout: { type: 'tile', columns: 2, gapX: 10, gapY: 10 } }) },
  ),
  line: image('ui_json.line', { x: 50, y: 876, width: 540, height: 6 }),
  have: text({ lang: 1005149, x: 40, y: 918, width: 130, size: 20 }),
  list0: list({ x: 176, y: 892, scaleX: 0.88, scaleY: 0.88, layout: { type: 'horizontal', gap: 10 } }),
});

/** A treasure of a tier. */
export const BaoWuRender2Skin = skin(284, 318, {
  bg: sheet({ width: 284, height: 318 }),
  scene: image('239_json.stage', { x: 16, y: 14, width: 252, height: 178, ...still }),
  treasure: figure('', { x: 142, y: 100, scale: 0.72 }),
  nameLb: text({ x: 8, y: 198, width: 268, size: 24, bold: true, align: 'center' }),
  lb: text({ x: 14, y: 230, width: 256, height: 46, size: 19, bold: true, ...centred, color: tint.good }),
  count: outlined({ x: 14, y: 280, width: 256, size: 19, align: 'center' }),
  img: image('ui_json.wch', { x: 150, y: 130, width: 124, height: 62, visible: false, ...still }),
});

/** Where the picture with its pieces lies. */
export const PICTURE = { x: 74, y: 230, width: 492, height: 369 };
/** The scale of the restored treasure, which takes the place of the picture. */
export const GROWN = 1.5;

/** The height of the popup while pieces are missing, and when it needs no price. */
export const [WITH_PRICE, WITHOUT] = [830, 730];

/**
 * `title` names the label for the heading, which the panel fills through `nameLb`. The finished
 * mark lies where the price was, and the panel shows only one of them at a time. The four columns
 * of the list are a default that showTreasure replaces with the treasure's own number.
 */
export const BaoWuPanel2Skin = skin(640, 1136, {
  // Covers the popup of the tier, because both have the same heading.
  ...popupFrame({ x: 12, y: 110, width: 616, height: WITH_PRICE }, { title: 'nameLb' }),
  num: text({ x: 60, y: 164, width: 400, size: 22, bold: true }),
  ruleBtn: button('btn_json.help', { x: 552, y: 158, width: 44, height: 44 }),
  frame: image('ui_json.hollow', {
    x: PICTURE.x - 10,
    y: PICTURE.y - 10,
    width: PICTURE.width + 20,
    height: PICTURE.height + 20,
  }),
  img0: image('', { ...PICTURE }),
  list: list({ x: PICTURE.x, y: PICTURE.y, layout: { type: 'tile', columns: 4, gapX: 0, gapY: 0 } }),
  glow: figure('bwguangxiao01', { x: 320, y: 414, visible: false }),
  treasure: figure('', { x: 320, y: 414, scale: GROWN }),
  note: heading({ x: 60, y: 644, width: 520, size: 22, color: tint.ink, stroke: 0 }),
  cost: group(
    { x: 186, y: 704, width: 340, height: 96, touchThrough: true },
    {
      item: part(BossRWRender, { x: 20, y: 0, touchChildren: false }),
      count: text({ x: 128, y: 14, width: 120, size: 22, bold: true }),
      qian: image('copper_png', { x: 124, y: 50, width: 34, height: 34, ...still }),
      copper: text({ x: 162, y: 54, width: 120, size: 20 }),
    },
  ),
  btn: mainButton({ lang: 1005156, x: 220, y: 830, width: 200, height: 68 }),
  whole: image('ui_json.wch', { x: 230, y: 708, width: 180, height: 92, visible: false, ...still }),
});

/**
 * The size suits a picture of 4 by 3 pieces. The cell takes another size from its data when the
 * treasure is divided differently.
 */
export const BaoWuRender3Skin = skin(123, 123, {
  img: image('', { width: 123, height: 123, touchEnabled: false }),
  lb: outlined({ width: 123, height: 123, size: 26, ...centred, color: 0xd8c09a }),
});

/**
 * A scrolling block lies 18 inside its ground on the left and right: 66 + 18 = 84, and 508 - 36 =
 * 472. The height and the y hold only until `fit` in BaoWuShxPanel sets them from the text.
 */
const block = (y: number) => ({ x: 84, y, width: 472, height: 226, canH: false });

/**
 * The names come in pairs, `ground`, `bar` and `txt` for the first block and the same with 0 for
 * the second, and showLines hands each set to `fit`. The first title and ground stay where they
 * are; all below them moves.
 */
export const BaoWuShxPanelSkin = skin(640, 1136, {
  ...popupFrame({ x: 46, y: 220, width: 548, height: 700 }, { lang: 1005134 }),
  title0: text({ lang: 1005159, x: 76, y: 274, width: 480, size: 24, bold: true }),
  ground: hollow({ x: 66, y: 308, width: 508, height: 246 }),
  bar: scroller(block(318), { txt: label({ width: 472, size: 22, lineSpacing: 12, color: tint.cream }) }),
  title1: text({ lang: 1005158, x: 76, y: 566, width: 480, size: 24, bold: true }),
  ground0: hollow({ x: 66, y: 600, width: 508, height: 246 }),
  bar0: scroller(block(610), { txt0: label({ width: 472, size: 22, lineSpacing: 12, color: tint.cream }) }),
});

/**
 * The box is 516 wide, which leaves 12 beside a row of 504.
 */
export const BaoWuDhPanelSkin = skin(640, 1136, {
  ...popupFrame({ x: 46, y: 180, width: 548, height: 780 }, { lang: 1005160 }),
  ...listBox(
    { x: 62, y: 232, width: 516, height: 704 },
    { layout: { type: 'vertical', gap: 3 }, middle: 500 },
  ),
});

/**
 * Price on the left, goods on the right, with an arrow between them. The count stands below the
 * price cell as a label of its own.
 */
export const BaoWuDhRenderSkin = skin(504, 124, {
  ground: image('ui_json.slip', { width: 504, height: 124 }),
  price: part(BossRWRender, { x: 22, y: 8, touchChildren: false }),
  count: text({ x: 12, y: 97, width: 110, size: 18, bold: true, align: 'center' }),
  arrow: image('ui_json.becomes', { x: 146, y: 36, width: 44, height: 44, ...still }),
  goods: part(BossRWRender, { x: 216, y: 16, touchChildren: false }),
  btn: goodButton({ lang: 1005161, x: 344, y: 32, width: 140 }),
});
