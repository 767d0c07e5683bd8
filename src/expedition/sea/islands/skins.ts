/*
 * Lays out the popups and list cells for islands as plain data: popups on a stage of 640 by 1136,
 * cells in their own small size. Shared pieces are spread in first, and a key written after them
 * replaces the shared one. The keys become the members that the popup and cell classes use through
 * `Parts`, so they are a contract with those classes. Positions left out here, such as the x of
 * `slots`, are set in code, and parts that share a spot depend on code to show one at a time.
 */
import { group, image, list, part, rect, scroller, skin } from '../../../engine';
import { heroCardParts, heroGridParts } from '../../../heroes/cards/parts';
import { figure } from '../../../ui/anim/Figure';
import { RoleHead1 } from '../../../ui/cells/RoleHead1';
import {
  centred,
  goodButton,
  hollow,
  mainButton,
  outlined,
  plainButton,
  popupFrame,
  shade,
  still,
  text,
  tint,
} from '../../../ui/kit';

/** Width of a hero's place on an island. */
const PLACE = 122;
/**
 * `IslandPopup.centrePlaces` works with `place` and `gap`. Four places take 4 * 136 - 14 = 530, so
 * the row starts at x = 55 and fits into the 540 of the content; a fifth place would make it 666,
 * wider than the stage. `width` equals the width of `bar0`, in which the rewards are centred.
 */
export const PLACES = { width: 540, gap: 14, place: PLACE };
/** Width of the bar that shows an island's progress. */
export const EXPLORED = 400;

/**
 * Starts at the left edge of the content, which runs from 50 to 590. The right-aligned `lb0` on
 * the same line ends at 590.
 */
const heading = (lang: number, y: number) =>
  text({ lang, x: 50, y, width: 300, height: 32, size: 22, bold: true, valign: 'middle' });

/** The common parts of the popups for islands: the view of the island, its progress and its reward. */
const islandParts = {
  ...popupFrame({ x: 20, y: 100, width: 600, height: 892 }),
  water: image('267_json.view', { x: 42, y: 140, width: 556, height: 200 }),
  island0: figure('', { x: 320, y: 244, scale: 1.1 }),
  lb1: text({ x: 50, y: 348, width: 540, height: 32, size: 20, color: tint.inkSoft, ...centred }),
  list0Bg: image('ui_json.line', { x: 50, y: 694, width: 540, height: 6 }),
  bar0: scroller({ x: 50, y: 742, width: 540, height: 100, canV: false }, { list0: list() }),
  time: text({ x: 230, y: 856, width: 180, height: 36, size: 24, bold: true, ...centred }),
  hourglass: figure('hourglass', { x: 244, y: 874, scale: 0.42 }),
};

/** The progress of an island: how far it is explored, and how far the heroes on it will get. */
const progressParts = (y: number) => ({
  lb2: text({ x: 50, y, width: 260, height: 30, size: 20, valign: 'middle' }),
  lb5: text({ x: 310, y, width: 280, height: 30, size: 20, bold: true, align: 'right', valign: 'middle' }),
  barBg: image('ui_json.barBg', { x: 50, y: y + 32, width: 540, height: 24 }),
  reach: image('ui_json.barJade', {
    x: 54,
    y: y + 35,
    width: 532,
    height: 18,
    alpha: 0.55,
    mask: 'reachMask',
  }),
  reachMask: rect({ x: 54, y: y + 35, width: 532, height: 18 }),
  done: image('ui_json.barGold', { x: 54, y: y + 35, width: 532, height: 18, mask: 'doneMask' }),
  doneMask: rect({ x: 54, y: y + 35, width: 532, height: 18 }),
});

/**
 * Columns for the buttons at the foot. The middle one is halfway between the others, (130 + 350) /
 * 2 = 240, so a single button stands centred where a pair would be.
 */
const [LEFT, RIGHT, MIDDLE] = [130, 350, 240];
const FOOT = 904;

/**
 * `slots` has no x because `centrePlaces` computes it from the number of places. Three buttons
 * share the left column and two the right one, so at most one in each may be visible. The width of
 * `reach` is the full scale for `showProgress`: at 25 percent `doneMask` becomes 133 of 532 wide.
 */
export const HaiYuTshPanelSkin = skin(640, 1136, {
  ...islandParts,
  ...progressParts(384),
  lb4: heading(1008112, 456),
  lb0: text({ x: 290, y: 456, width: 300, height: 32, size: 20, align: 'right', valign: 'middle' }),
  slots: group(
    { y: 496, touchThrough: true },
    { list: list({ layout: { type: 'horizontal', gap: PLACES.gap } }) },
  ),
  lb3: heading(1008115, 706),
  btn0: plainButton({ lang: 1008160, x: LEFT, y: FOOT }),
  btn7: plainButton({ lang: 1008182, x: LEFT, y: FOOT }),
  btn4: mainButton({ lang: 1008162, x: RIGHT, y: FOOT }),
  btn2: plainButton({ lang: '召回', x: LEFT, y: FOOT }),
  btn3: mainButton({ lang: 1008121, x: RIGHT, y: FOOT }),
  btn6: goodButton({ lang: 1008122, x: MIDDLE, y: FOOT }),
});

/**
 * This `lb1` has to follow the spread: it replaces the shared one and moves the text from y 348 to
 * 630, below the places. There it lies within the area of `wake`, 612 to 682, so `showIsland`
 * hides it while the island is asleep. `lb3` starts with the host's text, and `showRewards` sets
 * the one for the current role.
 */
export const HaiYuTshPanel1Skin = skin(640, 1136, {
  ...islandParts,
  lb1: text({ x: 50, y: 630, width: 540, height: 32, size: 21, color: tint.inkSoft, ...centred }),
  lb2: heading(1008143, 376),
  lb0: text({ x: 290, y: 376, width: 300, height: 32, size: 20, align: 'right', valign: 'middle' }),
  slots: group(
    { y: 426, touchThrough: true },
    { list: list({ layout: { type: 'horizontal', gap: PLACES.gap } }) },
  ),
  wake: group(
    { y: 612 },
    {
      lb5: text({ lang: 1008137, x: 90, width: 230, height: 70, size: 22, align: 'right', valign: 'middle' }),
      pic: image('', { x: 330, width: 70, height: 70 }),
      count0: text({ x: 410, width: 180, height: 70, size: 24, bold: true, valign: 'middle' }),
    },
  ),
  lb3: heading(1008115, 706),
  btn2: plainButton({ lang: 1008140, x: LEFT, y: FOOT }),
  btn3: mainButton({ lang: 1008119, x: RIGHT, y: FOOT }),
  btn0: plainButton({ lang: '召回', x: LEFT, y: FOOT }),
  btn5: mainButton({ lang: 1008121, x: RIGHT, y: FOOT }),
  btn4: mainButton({ lang: 1008138, x: MIDDLE, y: FOOT }),
  btn6: plainButton({ lang: 1008179, x: MIDDLE, y: FOOT }),
});

/** An empty place, which a tap fills. */
const emptyPlace = (width: number, height: number) => ({
  empty: hollow({ width, height }),
  btn: image('btn_json.plus', { x: width / 2 - 26, y: height / 2 - 26, width: 52, height: 52, ...still }),
});

/**
 * Keeps the 5 to 7 shape of a hero card: 122 wide gives a height of 170.8, just as 140 gives 196.
 * The empty place and the card fill the same area, and `HaiYuTshRender` shows one or the other.
 */
export const HaiYuTshRenderSkin = skin(PLACE, (PLACE * 7) / 5, {
  ...emptyPlace(PLACE, (PLACE * 7) / 5),
  card: group({ touchThrough: true }, heroCardParts(PLACE)),
});

/**
 * `dim` covers the whole card at half strength. `pic0` and `pic1` both sit in its middle, at y 60
 * to 120 and 72 to 112, so they would overlap if both were visible.
 */
export const HaiYuTshRender1Skin = skin(140, 196, {
  ...heroCardParts(),
  dim: image('ui_json.shade', { width: 140, height: 196, alpha: 0.5 }),
  pic0: image('ui_json.check', { x: 40, y: 60, width: 60, height: 60 }),
  pic1: outlined({ lang: '探索中', y: 72, width: 140, height: 40, size: 22, color: tint.lack, ...centred }),
});

/**
 * The empty frame is 20 shorter than the cell. `nobody` and the plus are both centred in it, and
 * the renderer shows the plus with `nameLb0` for an open place, or `nobody` for a closed one.
 * `nameLb` sits lower, beneath the head of a player.
 */
export const HaiYuTshRender2Skin = skin(PLACE, 170, {
  ...emptyPlace(PLACE, 150),
  nobody: image('267_json.hero', { x: 26, y: 40, width: 70, height: 70, alpha: 0.3, ...still }),
  nameLb0: text({ lang: 1007717, y: 116, width: PLACE, height: 30, size: 18, color: tint.cream, ...centred }),
  head: part(RoleHead1, { x: 1, y: 4 }),
  nameLb: text({ y: 132, width: PLACE, height: 30, size: 18, bold: true, ...centred }),
});

/**
 * The row of places is 170.8 high and ends near 307, just above `lb4` at 310. A taller place would
 * need everything below it moved down.
 */
export const HaiYuRolePanelSkin = skin(640, 1136, {
  ...popupFrame({ x: 8, y: 56, width: 624, height: 1044 }, { lang: 1001133 }),
  lb0: text({ x: 44, y: 100, width: 400, height: 30, size: 18, color: tint.inkSoft, valign: 'middle' }),
  num: text({
    ...{ x: 456, y: 100, width: 140, height: 30, size: 20 },
    ...{ bold: true, align: 'right', valign: 'middle' },
  }),
  slots: group(
    { y: 136, touchThrough: true },
    { slotList: list({ layout: { type: 'horizontal', gap: PLACES.gap } }) },
  ),
  lb4: text({ x: 40, y: 310, width: 560, height: 28, size: 19, bold: true, ...centred }),
  ...heroGridParts({
    y: 406,
    height: 592,
    tabsY: 344,
    order: { x: 30, y: 1020 },
    arrow: { x: 294, y: 968 },
    framed: 320,
  }),
  lb3: text({
    lang: 1008144,
    x: 170,
    y: 1020,
    width: 260,
    height: 46,
    size: 18,
    color: tint.inkSoft,
    ...centred,
  }),
  btnOk: mainButton({ lang: 1008127, x: 438, y: 1010 }),
});

/**
 * The frame of the bar is 3 wider than the fill on both sides: 117 to 523 around 120 to 520.
 * `EXPLORED` sets only the widths, so another value also needs new x positions to keep the bar
 * centred. Narrowing `fillMask` shortens the visible bar without squeezing its picture.
 */
export const HaiYuJduPanelSkin = skin(640, 1136, {
  bg: shade(0.78),
  plate: image('ui_json.panel', { x: 90, y: 350, width: 460, height: 340 }),
  ribbon: image('ui_json.ribbon', { x: 170, y: 330, width: 300, height: 58 }),
  lb0: outlined({
    lang: 1008155,
    x: 170,
    y: 336,
    width: 300,
    height: 44,
    size: 26,
    color: tint.cream,
    ...centred,
  }),
  island0: figure('', { x: 320, y: 464, scale: 0.86 }),
  nameLb: text({ x: 120, y: 540, width: 400, height: 30, size: 21, bold: true, ...centred }),
  barBg: image('ui_json.barBg', { x: 117, y: 580, width: EXPLORED + 6, height: 28 }),
  fill: image('ui_json.barGold', { x: 120, y: 584, width: EXPLORED, height: 20, mask: 'fillMask' }),
  fillMask: rect({ x: 120, y: 584, width: EXPLORED, height: 20 }),
  lb2: outlined({ x: 117, y: 580, width: EXPLORED + 6, height: 28, size: 19, ...centred }),
  lb3: text({
    lang: 1008156,
    x: 110,
    y: 620,
    width: 420,
    height: 44,
    size: 20,
    color: tint.inkSoft,
    ...centred,
  }),
  title: outlined({
    lang: 1002027,
    x: 120,
    y: 704,
    width: 400,
    height: 40,
    size: 20,
    color: tint.cream,
    ...centred,
  }),
});

/**
 * Scrolls only up and down. Five rows of 110 with gaps of 6 take 574 of the 576 in height, so the
 * list needs scrolling from the sixth row on.
 */
export const HaiYuLvPanelSkin = skin(640, 1136, {
  ...popupFrame({ x: 50, y: 210, width: 540, height: 730 }, { lang: 1008107 }),
  bar: scroller(
    { x: 76, y: 264, width: 488, height: 576, canH: false },
    { list: list({ layout: { type: 'vertical', gap: 6 } }) },
  ),
  btn0: mainButton({ lang: 1008127, x: 240, y: 856 }),
});

/**
 * The width matches that of the scroller in `HaiYuLvPanelSkin`. `lv1`, the arrow, `lv2` and `lb0`
 * follow one another on one line with little space between them, so widening one means moving the
 * next.
 */
export const HaiYuLvRenderSkin = skin(488, 110, {
  bg: image('ui_json.slip', { width: 488, height: 110 }),
  island: figure('', { x: 72, y: 54, scale: 0.52 }),
  lb: text({ x: 144, y: 14, width: 330, height: 34, size: 22, bold: true, valign: 'middle' }),
  lv1: text({ x: 144, y: 54, width: 70, height: 34, size: 21, color: tint.inkSoft, valign: 'middle' }),
  arrow: image('ui_json.up', { x: 214, y: 56, width: 26, height: 30 }),
  lv2: text({
    x: 248,
    y: 54,
    width: 70,
    height: 34,
    size: 22,
    bold: true,
    color: tint.good,
    valign: 'middle',
  }),
  lb0: text({
    lang: 1008108,
    x: 320,
    y: 54,
    width: 150,
    height: 34,
    size: 19,
    align: 'right',
    valign: 'middle',
  }),
});
