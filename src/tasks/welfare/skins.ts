/*
 * Lays out the pages of the welfare hall and the cells of their lists. The name of each entry is
 * the name by which a component reaches that part, so renaming one affects the code that uses the
 * skin. Images with an empty source and parts with `visible: false` are placeholders that need
 * code to fill or show them. Positions of chests, bars and prices are computed from shared widths,
 * so that they stay aligned when a width changes.
 */
import { button, group, image, list, part, scroller, skin } from '../../engine';
import { figure } from '../../ui/anim/Figure';
import { BossRWRender } from '../../ui/cells/BossRWRender';
import {
  centred,
  entry,
  goodButton,
  heading,
  hollow,
  listBox,
  mainButton,
  nothing,
  outlined,
  redDot,
  sheet,
  still,
  text,
  tint,
} from '../../ui/kit';

// Signing in

/** Width of one segment of the progress bar. Each of the five ends at a chest. */
export const SEGMENT = 104;

/**
 * The chests are centred on the ends of the segments. A cell is 96 wide, so the list starts at 52
 * + 104 - 48 = 108 and has gaps of 8, which puts the centres at 156, 260, 364, 468 and 572, where
 * the bar ends. The gold fill is inset by 2 on each side. Five day cells of 116 with four gaps of
 * 5 take 600 of the scroller's 608, which leaves 4 at either edge.
 */
export const QianDaoPanelSkin = skin(640, 1136, {
  plate: image('ui_json.slip', { x: 12, y: 84, width: 616, height: 186 }),
  lb: text({ x: 34, y: 98, width: 560, size: 22, bold: true }),
  rateBg: image('ui_json.barBg', { x: 52, y: 226, width: 5 * SEGMENT, height: 20 }),
  rate: image('ui_json.barGold', { x: 54, y: 228, width: 5 * SEGMENT - 4, height: 16 }),
  chests: list({ x: 52 + SEGMENT - 48, y: 126, layout: { type: 'horizontal', gap: SEGMENT - 96 } }),
  ground: hollow({ x: 12, y: 280, width: 616, height: 724 }),
  bar: scroller(
    { x: 16, y: 288, width: 608, height: 708, canH: false },
    { list: list({ x: 4, layout: { type: 'tile', columns: 5, gapX: 5, gapY: 6 } }) },
  ),
});

/**
 * A day of the month. The marks for missed, repeated and done days lie over the reward and start
 * hidden. The reward takes no touches itself, so a tap is left to the cell.
 */
export const QianDaoRenderSkin = skin(116, 136, {
  bg: image('ui_json.slip', { width: 116, height: 136 }),
  bg1: image('233_json.missed', { x: 4, y: 4, width: 108, height: 128, visible: false }),
  lb: text({ x: 0, y: 8, width: 116, size: 17, align: 'center', color: tint.inkSoft }),
  thing: part(BossRWRender, { x: 13, y: 34, touchEnabled: false, touchChildren: false }),
  glow: figure('kelingfangxing', { x: 58, y: 79, visible: false }),
  // Leaves room for the amount below.
  qd0: image('233_json.again', { x: 14, y: 44, width: 88, height: 38, visible: false, ...still }),
  qd1: image('ui_json.done', { x: 8, y: 52, width: 100, height: 62, visible: false, ...still }),
});

/**
 * The width of 96 is built into the position and gap of `chests` in `QianDaoPanelSkin`, so change
 * them together. The label is 104 wide and starts at -4, which keeps it centred. As that equals
 * `SEGMENT`, the labels of neighbours meet without overlapping.
 */
export const QianDao1RenderSkin = skin(96, 130, {
  thing: part(BossRWRender, {
    x: 12,
    y: 8,
    scaleX: 0.8,
    scaleY: 0.8,
    touchEnabled: false,
    touchChildren: false,
  }),
  glow: figure('kelingfangxing', { x: 48, y: 44, scale: 0.8, visible: false }),
  linq: image('ui_json.done', { x: 4, y: 18, width: 88, height: 54, visible: false, ...still }),
  lb: outlined({ x: -4, y: 78, width: 104, height: 22, size: 17, ...centred }),
});

// The welfare shop

export const Welfare2Skin = skin(640, 1136, {
  ground: hollow({ x: 12, y: 84, width: 616, height: 622 }),
  bar: scroller(
    { x: 16, y: 92, width: 608, height: 606, canH: false },
    { list: list({ x: 4, y: 6, layout: { type: 'tile', columns: 3, gapX: 6, gapY: 8 } }) },
  ),
  none: nothing(300),
  grp0: group(
    { x: 12, y: 714, width: 616, height: 290, touchThrough: true },
    {
      plate: sheet({ width: 616, height: 290 }),
      goodsLb: heading({ x: 148, y: 14, color: tint.ink, stroke: 0 }),
      lb0: text({ x: 158, y: 54, width: 300, size: 18, align: 'center', color: tint.inkSoft }),
      rewards: list({ x: 60, y: 88, layout: { type: 'horizontal', gap: 12 } }),
      btn: mainButton(
        { x: 208, y: 208, width: 200 },
        {
          priceImg: image('', { x: 40, y: 14, width: 34, height: 34, ...still }),
          note: redDot(180, -6),
        },
      ),
      outPic: image('ui_json.sold', { x: 236, y: 196, width: 144, height: 84, visible: false }),
    },
  ),
});

/**
 * Three of these with two gaps of 6 fill 600 of the scroller's 608. The selection frame stands out
 * by 3 on every side: 196 + 6 = 202 and 194 + 6 = 200.
 */
export const Welfare2RenderSkin = skin(196, 194, {
  bg: image('ui_json.slip', { width: 196, height: 194 }),
  click: image('ui_json.select', { x: -3, y: -3, width: 202, height: 200, visible: false }),
  halo: image('ui_json.halo', { x: 23, y: -6, width: 150, height: 150, ...still }),
  pic: image('', { x: 49, y: 18, width: 98, height: 98 }),
  nameLb: text({ x: 6, y: 124, width: 184, size: 21, bold: true, align: 'center' }),
  lb1: text({ x: 6, y: 154, width: 184, size: 18, bold: true, align: 'center' }),
  note: redDot(170, -4),
});

// Gift codes

export const Welfare4Skin = skin(640, 1136, {
  plate: image('ui_json.panel', { x: 40, y: 170, width: 560, height: 560 }),
  halo: image('ui_json.halo', { x: 170, y: 190, width: 300, height: 300, ...still }),
  gift: image('233_json.gift', { x: 220, y: 236, width: 200, height: 200 }),
  note: text({ lang: 1004724, x: 90, y: 482, width: 460, size: 20, align: 'center', color: tint.inkSoft }),
  field: hollow({ x: 110, y: 536, width: 420, height: 58 }),
  txt: entry({ lang: 1004715, x: 130, y: 540, width: 380, height: 50 }),
  btn: goodButton({ lang: 1004201, x: 230, y: 626, width: 180 }),
});

// The fortune cat

const priceIcon = (x: number) => image('', { x: x + 46, y: 960, width: 34, height: 34, ...still });
/**
 * `x` is the left edge of the button above. The icon ends at `x` + 80, the text starts 4 further
 * on and ends at `x` + 194, still within the button's 200.
 */
const price = (x: number) =>
  outlined({ x: x + 84, y: 960, width: 110, height: 34, size: 20, valign: 'middle' });

/**
 * Width of the gold fill when full. The background is 4 wider, for a border of 2 on each side.
 */
export const CAT_BAR = 500;

/**
 * Four chests divide the bar into quarters of 125. With cells of 96 the list starts at 145 and has
 * gaps of 29, so the centres are at 193, 318, 443 and 568. The two columns for one and ten draws
 * are centred at 180 and 460: label, button and price of a column must move together.
 */
export const Welfare5Skin = skin(640, 1136, {
  plate: image('ui_json.slip', { x: 12, y: 84, width: 616, height: 176 }),
  ruleBtn: button('btn_json.help', { x: 570, y: 268, width: 48, height: 48 }),
  totalNum: text({ x: 34, y: 96, width: 400, size: 22, bold: true }),
  rateBg: image('ui_json.barBg', { x: 68, y: 222, width: CAT_BAR + 4, height: 20 }),
  rate: image('ui_json.barGold', { x: 70, y: 224, width: CAT_BAR, height: 16 }),
  chests: list({ x: 68 + CAT_BAR / 4 - 48, y: 122, layout: { type: 'horizontal', gap: CAT_BAR / 4 - 96 } }),
  halo: image('ui_json.halo', { x: 70, y: 300, width: 500, height: 500, ...still }),
  cat: figure('zhaocaimao', { x: 320, y: 570 }),
  conLb0: outlined({ x: 60, y: 848, width: 240, size: 18, align: 'center', color: tint.gold }),
  conLb1: outlined({ x: 340, y: 848, width: 240, size: 18, align: 'center', color: tint.gold }),
  btn0: goodButton({ lang: '招财1次', x: 80, y: 884, width: 200, height: 68 }),
  btn1: mainButton({ lang: '招财10次', x: 360, y: 884, width: 200, height: 68 }),
  img0: priceIcon(80),
  cost0: price(80),
  img1: priceIcon(360),
  cost1: price(360),
});

// Rewards for levels

export const LevelRewardPanelSkin = skin(640, 1136, {
  ...listBox({ x: 12, y: 84, width: 616, height: 920 }),
});

/**
 * `btn`, `done` and `lb0` take up the same place on the right and none is hidden here, so the
 * cell's code has to choose which one shows. The list is scaled to 0.8, so the 422 up to the
 * button hold about 527 of its own units.
 */
export const WelfareRenderSkin = skin(604, 140, {
  bg: image('ui_json.slip', { width: 604, height: 140 }),
  lb: text({ x: 22, y: 10, width: 380, size: 22, bold: true }),
  list: list({ x: 22, y: 46, scaleX: 0.8, scaleY: 0.8, layout: { type: 'horizontal', gap: 6 } }),
  btn: goodButton({ lang: 1004201, x: 444, y: 40, width: 140 }),
  done: image('ui_json.done', { x: 446, y: 30, width: 130, height: 80 }),
  lb0: text({ x: 444, y: 56, width: 140, size: 24, align: 'center', color: tint.inkSoft }),
});
