/*
 * Lays out the stronghold map, its popups and the cells of their lists as skins: a size, then
 * named parts with their places inside it. The render classes take the types of their parts from
 * these objects through Parts and reach each part by its key, so a key must change in both places
 * at once. Many pictures, figures and texts start empty here because the classes fill them in
 * while they draw. Sizes of cells, gaps and scrollers depend on each other across skins, so a
 * change to one cell can spoil the fit of the list around it.
 */
import { button, group, image, list, part, rect, scroller, skin, type Words } from '../../engine';
import { figure } from '../../ui/anim/Figure';
import { BossRWRender } from '../../ui/cells/BossRWRender';
import {
  centred,
  goodButton,
  heading,
  hollow,
  mainButton,
  outlined,
  plainButton,
  popupFrame,
  redDot,
  sign,
  still,
  text,
  tint,
} from '../../ui/kit';

/** A stronghold. Its ground is at 75, 130, and the name hangs below that. */
export const StrongHoldRenderSkin = skin(150, 166, {
  ground: group(
    { width: 150, height: 150 },
    {
      smoke: figure('', { x: 75, y: 80 }),
      house: figure('', { x: 75, y: 80 }),
    },
  ),
  fight: figure('', { x: 75, y: 64, scale: 0.55 }),
  up: figure('', { x: 128, y: 46, scale: 0.5 }),
  plate: image('ui_json.label', { x: 12, y: 134, width: 126, height: 30, ...still }),
  nameLb: outlined({ x: 38, y: 134, width: 98, height: 30, size: 18, ...centred, ...still }),
  state: image('', { x: 2, y: 129, width: 38, height: 38, ...still }),
  lv: outlined({ x: 2, y: 129, width: 38, height: 38, size: 20, ...centred, ...still }),
  output: group(
    { x: 38, y: 142, width: 98, height: 22, touchEnabled: false, touchChildren: false },
    {
      img: image('', { x: 8, width: 22, height: 22 }),
      num: outlined({ x: 32, width: 64, height: 22, size: 15, valign: 'middle', color: tint.gain }),
    },
  ),
  timeBg: group(
    { x: 12, y: 34, width: 126, height: 30, touchEnabled: false, touchChildren: false },
    {
      timePlate: image('ui_json.label', { width: 126, height: 30 }),
      hourglass: figure('', { x: 16, y: 14, scale: 0.42 }),
      timeLb: outlined({ x: 30, width: 92, height: 30, size: 18, ...centred, color: tint.gold }),
    },
  ),
  bubble: group(
    { y: -22, width: 62, height: 68, visible: false, touchChildren: false },
    {
      bubbleBg: image('269_json.bubble', { width: 62, height: 68 }),
      pic: image('', { x: 11, y: 3, width: 40, height: 40 }),
      count: outlined({ y: 36, width: 62, height: 20, size: 15, ...centred }),
    },
  ),
  gift: figure('', { x: 75, y: 20, scale: 0.8 }),
  glow: figure('', { x: 75, y: 80 }),
  hand: figure('', { x: 75, y: 80 }),
});

/** A build slot. */
export const BattleStrongHoldRenderSkin = skin(172, 36, {
  bg: image('ui_json.label', { width: 172, height: 36, alpha: 0.9 }),
  num: outlined({ x: 2, width: 28, height: 36, size: 18, ...centred, color: tint.gold }),
  start: figure('', { x: 42, y: 17, scale: 0.42 }),
  img0: image('ui_json.lock', { x: 32, y: 6, width: 20, height: 24 }),
  timeLb: outlined({ x: 56, width: 114, height: 36, size: 17, valign: 'middle' }),
});

/** A reward above its mark on the progress bar. */
export const DevelopmentRenderSkin = skin(96, 100, {
  glow: figure('', { x: 48, y: 31, scale: 0.72 }),
  item: part(BossRWRender, {
    x: 18,
    y: -1,
    scaleX: 0.66,
    scaleY: 0.66,
    touchEnabled: false,
    touchChildren: false,
  }),
  tick: image('ui_json.check', { x: 30, y: 12, width: 38, height: 38, ...still }),
  points: outlined({ y: 71, width: 96, height: 20, size: 16, ...centred, ...still }),
});

/**
 * Makes one button of the bottom row. The place counts columns from 0, and each column is 124
 * wide: a button of 100 and a space of 24. Place 0 starts at 22, and place 4 at 22 + 4 * 124 =
 * 518, so it ends at 618 on a screen of 640. A place 5 would start at 642, outside the screen. The
 * row ends at 1060 + 76 = 1136, the bottom edge of the panel. The red dot has the key note inside
 * every button, so it is reached through its own button.
 */
const way = (picture: string, place: number, lang: Words) =>
  sign(
    `269_json.${picture}`,
    { lang, x: 22 + place * 124, y: 1060, width: 100, height: 76 },
    {
      note: redDot(72, -4),
    },
  );

/**
 * The map screen. The picture below is flipped by its negative scaleY, so from y 2272 it reaches
 * up to 1136, just where the ground ends; its y must stay at the ground's height plus its own. The
 * slot list is as wide as a slot cell, and four rows fit exactly: 4 * 36 + 3 * 2 = 150. The
 * progress bar starts with width 0 and lies 2 inside its background of 500, so 496 is the widest
 * it can get without running over the edge.
 */
export const BattleStrongHoldPanelSkin = skin(640, 1136, {
  base: rect({ width: 640, height: 1348, color: 0xb3a67c }),
  // Continues the land on tall phones.
  below: image('', { y: 2272, width: 640, height: 1136, scaleY: -1, ...still }),
  ground: image('', { width: 640, height: 1136 }),
  group1: group({ width: 640, height: 1136, touchThrough: true }, {}),
  top: image('ui_json.header', { width: 640, height: 108 }),
  silk: image('ui_json.ribbon', { x: 170, y: 2, width: 300, height: 54, ...still }),
  title: heading({ x: 170, y: 8, width: 300, size: 26, ...still }),
  leftBtn: button('btn_json.left', { x: 106, y: 4, width: 52, height: 52 }, { note0: redDot(34, -2) }),
  rightBtn: button('btn_json.right', { x: 482, y: 4, width: 52, height: 52 }, { note1: redDot(34, -2) }),
  bar0: scroller(
    { x: 8, y: 114, width: 172, height: 150, canH: false },
    { list0: list({ layout: { type: 'vertical', gap: 2 } }) },
  ),
  lbBtn: sign('269_json.pack', { x: 556, y: 116, width: 74, height: 74 }, { noteLb: redDot(50, -4) }),
  rewardgroup: group(
    { y: 970, width: 640, height: 92, touchThrough: true },
    {
      rewardBg: image('ui_json.plate', { y: -2, width: 640, height: 96, alpha: 0.9, ...still }),
      fzd: outlined({
        x: 14,
        y: 20,
        width: 110,
        height: 50,
        size: 17,
        lineSpacing: 4,
        ...centred,
        color: tint.cream,
      }),
      barBg: image('ui_json.barBg', { x: 112, y: 59, width: 500, height: 14, ...still }),
      bar: image('ui_json.barJade', { x: 114, y: 61, width: 0, height: 10, slice: [4, 4, 4, 4], ...still }),
      list: list({ x: 160, layout: { type: 'horizontal', gap: 0 } }),
    },
  ),
  backBtn: way('home', 0, '返回'),
  backBtn0: way('realm', 1, 1002525),
  btn0: way('chapters', 2, 1008701),
  btn1: way('output', 3, 1008702),
  btn2: way('chest', 4, 1008703),
});

/** The stock of one building material. */
export const StorePlateSkin = skin(200, 40, {
  plate: image('ui_json.label', { width: 176, height: 40 }),
  pic: image('', { x: -2, width: 40, height: 40, ...still }),
  count: outlined({ x: 40, width: 120, height: 40, size: 19, ...centred, ...still }),
  addBtn: button('btn_json.plus', { x: 160, y: 1, width: 38, height: 38 }),
});

/**
 * The popup of one building. It holds the parts for several states at once, and some share the
 * same space: stock lies over the two items, note over the costs, and btn overlaps both btn1 and
 * btn3. No part is hidden here, so whoever uses the skin has to choose what is visible. The arrow
 * is the up picture turned by 90 degrees around its middle, so it points right, from item to
 * item1. The frame is spread in first, so a part added below with the key bg1 or btn0 would
 * replace the frame's own.
 */
export const BattleHousePanelSkin = skin(640, 1136, {
  ...popupFrame({ x: 50, y: 210, width: 540, height: 710 }, { shade: 'bg1', close: 'btn0' }),
  house: image('', { x: 80, y: 262, width: 480, height: 280 }),
  lvBg: image('ui_json.ribbonJade', { x: 92, y: 272, width: 130, height: 40, ...still }),
  lb0: outlined({ x: 92, y: 272, width: 130, height: 38, size: 20, ...centred }),
  leftBtn: button('btn_json.left', { x: 62, y: 376, width: 52, height: 52 }),
  rightBtn: button('btn_json.right', { x: 526, y: 376, width: 52, height: 52 }),
  running: group(
    { x: 190, y: 492, width: 260, height: 44, touchEnabled: false, touchChildren: false },
    {
      runningBg: image('ui_json.label', { width: 260, height: 44 }),
      timebg: figure('hourglass2', { x: 36, y: 21, scale: 0.5 }),
      timeLb: outlined({ x: 60, width: 190, height: 44, size: 24, ...centred, color: tint.gold }),
    },
  ),
  ground0: hollow({ x: 80, y: 552, width: 480, height: 172, alpha: 0.14 }),
  title1: text({ x: 96, y: 562, width: 300, size: 20, bold: true }),
  group2: group(
    { touchThrough: true },
    {
      item: part(BossRWRender, { x: 131, y: 596 }),
      item1: part(BossRWRender, { x: 335, y: 596 }),
      lb1: text({ x: 96, y: 690, width: 160, size: 19, align: 'center', color: tint.inkSoft }),
      lb3: text({ x: 300, y: 690, width: 160, size: 19, align: 'center', color: tint.good }),
    },
  ),
  arrow: image('ui_json.up', { x: 262, y: 622, width: 32, height: 32, rotation: 90, pivotX: 16, pivotY: 16 }),
  stock: text({ x: 96, y: 600, width: 330, size: 21, lineSpacing: 10 }),
  points: text({ x: 432, y: 566, width: 124, size: 18, lineSpacing: 10, align: 'center' }),
  title0: text({ lang: 1008718, x: 96, y: 740, width: 200, size: 20, bold: true }),
  costs: group(
    { touchThrough: true },
    {
      pic1: image('', { x: 92, y: 770, width: 40, height: 40 }),
      count1: text({ x: 136, y: 770, width: 130, height: 40, size: 21, bold: true, valign: 'middle' }),
      pic2: image('', { x: 270, y: 770, width: 40, height: 40 }),
      count2: text({ x: 314, y: 770, width: 130, height: 40, size: 21, bold: true, valign: 'middle' }),
      clock: image('269_json.hourglass', { x: 438, y: 770, width: 36, height: 40 }),
      count0: text({ x: 476, y: 770, width: 90, height: 40, size: 19, valign: 'middle' }),
    },
  ),
  note: text({ lang: 1008723, x: 96, y: 776, width: 448, size: 22, align: 'center', color: tint.good }),
  btn: mainButton({ lang: 1008717, x: 220, y: 836, width: 200 }),
  btn1: plainButton({ lang: '取消建造', x: 110, y: 836, width: 180 }),
  btn3: goodButton({ x: 350, y: 836, width: 180 }),
});

/**
 * The frame picture given here is only a start value, as draw sets the source for each stronghold.
 * The level and its plate share one box and are shown or hidden together, so they must be moved
 * together too. The width matters to the chapter row: six cells with gaps of 9 take 6 * 76 + 5 * 9
 * = 501, and from x 16 they end at 517 of 540. A seventh cell would end at 602, beyond the row.
 */
export const SmallStrongHoldRenderSkin = skin(76, 82, {
  bg: image('269_json.269_36', { width: 76, height: 82 }),
  pic: image('', { x: 3, y: 8, width: 70, height: 64 }),
  lvbg: image('ui_json.label', { x: 18, y: 60, width: 40, height: 22 }),
  lv: outlined({ x: 18, y: 60, width: 40, height: 22, size: 15, ...centred }),
  up: image('ui_json.up', { x: 54, y: 0, width: 20, height: 22 }),
});

/** A chapter in the list of all chapters. */
export const BattleManagerRenderSkin = skin(540, 190, {
  slip: image('ui_json.slip', { width: 540, height: 186 }),
  title: text({ x: 20, y: 12, width: 200, size: 24, bold: true }),
  lb0: text({ x: 220, y: 16, width: 250, size: 19, align: 'right', color: tint.inkSoft }),
  note: image('ui_json.done', { x: 470, y: 2, width: 62, height: 44 }),
  dot: redDot(510, -4),
  list: list({ x: 16, y: 46, layout: { type: 'horizontal', gap: 9 } }),
  bar: scroller(
    { x: 18, y: 144, width: 512, height: 30, canV: false },
    { list1: list({ layout: { type: 'horizontal', gap: 0 } }) },
  ),
  lb2: text({ lang: 1008728, x: 20, y: 142, width: 500, size: 20, color: tint.inkSoft }),
});

/**
 * The popup with the list of all chapters. The scroller is 540 wide, the same as a chapter row,
 * and leaves 20 to the frame on both sides. Rows are 190 high with gaps of 6, so four of them need
 * 4 * 190 + 3 * 6 = 778 and the view of 756 cuts the fourth a little. It moves only up and down.
 */
export const BattleMangerPanelSkin = skin(640, 1136, {
  ...popupFrame({ x: 30, y: 150, width: 580, height: 830 }, { lang: 1008712, close: 'btn' }),
  bar: scroller(
    { x: 50, y: 200, width: 540, height: 756, canH: false },
    { list: list({ layout: { type: 'vertical', gap: 6 } }) },
  ),
});

/**
 * The popup of the chest. The chest figure and the pack picture share the centre 320, 410, and the
 * halo lies behind them around nearly the same point, so the three have to move as a group. btn1
 * and btn2 have the same place and the same words, but btn2 is disabled: they stand for one button
 * in two states, and only one should be visible at a time. The list is scaled to 0.86, which
 * shrinks its gaps as well: 13 becomes about 11 on the screen. Its scroller moves only sideways.
 */
export const BattleLbPanelSkin = skin(640, 1136, {
  ...popupFrame(
    { x: 70, y: 290, width: 500, height: 514 },
    { shade: 'bg1', title: 'title0', close: 'btn', lang: 1008741 },
  ),
  halo: image('ui_json.halo', { x: 210, y: 322, width: 220, height: 180, ...still }),
  chest: figure('libaobeijing', { x: 320, y: 410, scale: 0.4 }),
  pack: image('269_json.pack', { x: 256, y: 346, width: 128, height: 128, ...still }),
  num: text({ x: 100, y: 486, width: 440, size: 22, bold: true, align: 'center' }),
  ground: hollow({ x: 94, y: 520, width: 452, height: 116, alpha: 0.14 }),
  bar: scroller(
    { x: 104, y: 532, width: 432, height: 94, canV: false },
    { list: list({ scaleX: 0.86, scaleY: 0.86, layout: { type: 'horizontal', gap: 13 } }) },
  ),
  title1: text({ x: 100, y: 646, width: 440, size: 20, align: 'center', color: tint.inkSoft }),
  img: image('gold_png', { x: 262, y: 674, width: 36, height: 36 }),
  cost: text({ x: 304, y: 674, width: 120, height: 36, size: 24, bold: true, valign: 'middle' }),
  btn1: mainButton({ lang: 1008743, x: 220, y: 714, width: 200 }),
  btn2: mainButton({ lang: 1008743, x: 220, y: 714, width: 200, enabled: false }),
});
