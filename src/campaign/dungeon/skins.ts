/*
 * Describes the layout of the dungeon screens and of the cells in their lists, as data without
 * behaviour. Each key becomes a field of the class that takes the skin, through `Parts<typeof
 * ...>`, so renaming a key here breaks the code that fills that part. Full screens measure 640 by
 * 1136, and cells have their own smaller size with positions counted from their own corner.
 * Several numbers depend on each other across skins, above all the widths of cells and of the
 * scrollers around them.
 */
import { button, group, image, label, list, scroller, skin, toggle } from '../../engine';
import { figure } from '../../ui/anim/Figure';
import {
  centred,
  closeButton,
  goodButton,
  heading,
  hollow,
  mainButton,
  outlined,
  panelBox,
  plainButton,
  ribbon,
  shade,
  text,
  tint,
} from '../../ui/kit';

/** Width of a chapter in the strip, with the gap after it, and how many chapters are in view. */
export const CHAPTER = { width: 116, inView: 4 };

/**
 * One pixel narrower than `CHAPTER.width`; the gap of 1 in the strip of `CopyGlorySkin` makes up
 * the difference. Change the three together, or the chapters drift from the 116 pixel pitch. The
 * toggle takes no touches itself, which leaves the tap to the cell around it.
 */
export const ChapterRenderSkin = skin(115, 52, {
  btn: toggle('btn_json.tab', {
    width: 115,
    height: 52,
    selected: 'btn_json.tabOn',
    touchEnabled: false,
    labelStyle: { size: 18, bold: true, color: tint.cream, stroke: 3, strokeColor: tint.lacquer },
  }),
});

/**
 * Figures stand at x 98, the middle of the 196 pixel width, and the three lines of text run across
 * the full width so that they centre on the same axis.
 */
export const CopyGloryRankRenderSkin = skin(196, 280, {
  seat: figure('bossbg', { x: 98, y: 190 }),
  role: figure('', { x: 98, y: 146, scale: 1.1 }),
  rank: image('', { x: 8, y: 158, width: 48, height: 48 }),
  nameLb: outlined({ y: 206, width: 196, height: 26, size: 18, ...centred }),
  stageLb: outlined({ y: 230, width: 196, height: 24, size: 16, color: tint.gold, ...centred }),
  time: outlined({ y: 252, width: 196, height: 24, size: 16, ...centred }),
});

/**
 * Takes the corner of a place and adds the same 98 and 190 that `seat` has in
 * `CopyGloryRankRenderSkin`, so both stand on the same spot. For example, `emptySeat(220, 143)`
 * puts its figure at 318, 333.
 */
const emptySeat = (x: number, y: number) => figure('0P', { x: x + 98, y: y + 190, scale: 1.1 });

/**
 * The strip of chapters is 116 * 4 = 464 wide and runs from x 88 to 552. That leaves 20 pixels to
 * the arrow on either side, so a larger `CHAPTER.inView` would push it under the right one.
 */
export const CopyGlorySkin = skin(640, 1136, {
  land: image('210_1_1_png', { width: 640, height: 1136 }),
  silk: ribbon(88, 340),
  txt: heading({ x: 150, y: 96, width: 340 }),
  ruleBtn: plainButton({ lang: 1002202, x: 12, y: 94, width: 118, height: 50, labelStyle: { size: 20 } }),
  rewardBtn: goodButton({ lang: 1001606, x: 510, y: 94, width: 118, height: 50, labelStyle: { size: 20 } }),
  role0: emptySeat(220, 143),
  role1: emptySeat(50, 233),
  role2: emptySeat(395, 233),
  flags: group({ touchEnabled: false }, {}),
  mark: figure('copyrecord'),
  record: outlined({ lang: 1002026, width: 120, height: 26, size: 18, color: tint.gold, ...centred }),
  stripBg: hollow({ x: 8, y: 836, width: 624, height: 66, alpha: 0.85 }),
  leftBtn: button('btn_json.left', { x: 22, y: 846, width: 46, height: 46 }),
  rightBtn: button('btn_json.right', { x: 572, y: 846, width: 46, height: 46 }),
  bar: scroller(
    { x: 88, y: 842, width: CHAPTER.width * CHAPTER.inView, height: 54, canV: false },
    { list: list({ layout: { type: 'horizontal', gap: 1 } }) },
  ),
  countBg: image('ui_json.label', { x: 190, y: 908, width: 260, height: 38 }),
  count: outlined({ x: 200, y: 908, width: 220, height: 38, size: 20, ...centred }),
  addBtn: button('btn_json.plus', { x: 430, y: 906, width: 42, height: 42 }),
  btn: mainButton({ lang: 1002005, x: 225, y: 952, width: 190, height: 72 }),
});

/**
 * `title` has a fixed text, while `title0` is filled with the stage's name by the panel. The
 * scroller is 484 wide, exactly one `CopyRewardRenderSkin`, and moves only up and down. Its 510
 * pixels hold five rows of 92 and a part of the sixth, which shows that there is more below.
 */
export const CopyRewardPanelSkin = skin(640, 1136, {
  bg: shade(),
  box: panelBox(50, 190, 540, 740),
  silk: ribbon(170),
  title: heading({ lang: 1001809, y: 178 }),
  btn0: closeButton(552, 174),
  title0: text({ x: 90, y: 246, width: 460, size: 24, bold: true, align: 'center' }),
  note: text({ lang: 1002025, x: 90, y: 280, width: 460, size: 18, align: 'center', color: tint.inkSoft }),
  bar: scroller(
    { x: 78, y: 312, width: 484, height: 510, canH: false },
    { list: list({ layout: { type: 'vertical', gap: 0 } }) },
  ),
  btn: plainButton({ lang: 1001820, x: 240, y: 844 }),
});

/**
 * The slip is 90 high in a cell of 92, which leaves 2 pixels between rows although the panel's
 * list has no gap. The rewards scroll only sideways, across the direction of the list that holds
 * the rows.
 */
export const CopyRewardRenderSkin = skin(484, 92, {
  bg: image('ui_json.slip', { width: 484, height: 90 }),
  rankLb: text({ x: 10, width: 108, height: 90, size: 20, bold: true, ...centred }),
  bar: scroller(
    { x: 126, y: 8, width: 346, height: 78, canV: false },
    { list: list({ scaleX: 0.8, scaleY: 0.8, layout: { type: 'horizontal', gap: 8 } }) },
  ),
});

/**
 * The two buttons share the width evenly: 20 to 146 and 154 to 280, with 8 pixels between them.
 * The dot on the first one is hidden until code shows it.
 */
export const CopyRenderSkin = skin(300, 620, {
  bg: image('210_json.210_1', { width: 300, height: 620 }),
  silk: image('ui_json.ribbon', { x: 40, y: 18, width: 220, height: 48 }),
  nameLb: heading({ x: 40, y: 22, width: 220, height: 40, size: 24 }),
  plate: hollow({ x: 20, y: 360, width: 260, height: 150, alpha: 0.85 }),
  item: image('', { x: 100, y: 372, width: 50, height: 50 }),
  bgCount: outlined({ x: 156, y: 372, width: 110, height: 50, size: 22, valign: 'middle' }),
  count: outlined({ x: 24, y: 424, width: 252, height: 30, size: 20, color: tint.gold, ...centred }),
  note: outlined({ x: 28, y: 454, width: 244, height: 52, size: 17, ...centred }),
  btn: mainButton(
    { lang: 1002005, x: 20, y: 530, width: 126 },
    { note: image('ui_json.dot', { x: 106, y: -4, width: 24, height: 24, visible: false }) },
  ),
  btn1: goodButton({ lang: 1002006, x: 154, y: 530, width: 126 }),
});

/**
 * Cells as wide as `CopyRenderSkin` fit twice, 300 + 2 + 300 = 602 of 612 pixels. Further ones are
 * reached by scrolling sideways.
 */
export const CopyPanelSkin = skin(640, 1136, {
  note: outlined({ lang: 1002009, x: 40, y: 104, width: 560, height: 32, size: 22, ...centred }),
  bar: scroller(
    { x: 14, y: 160, width: 612, height: 630, canV: false },
    { list: list({ layout: { type: 'horizontal', gap: 2 } }) },
  ),
  note0: label({
    lang: 1002020,
    x: 40,
    y: 820,
    width: 560,
    size: 18,
    align: 'center',
    color: tint.cream,
  }),
});
