/*
 * Lays out the honours pages and their cells as data: pictures, texts, lists and buttons with
 * their places. The name of a part becomes a member of the class that uses the skin, through
 * `Parts<typeof ...>`, so a renamed part must be renamed in that class as well. The tabs of the
 * whole window stand at y 88, and the contents of the pages start some 50 pixels below. Widths and
 * distances that the pages calculate with are exported, so that drawing and calculation use the
 * same numbers.
 */
import { button, group, image, list, part, scroller, skin } from '../../engine';
import { figure } from '../../ui/anim/Figure';
import { BossRWRender } from '../../ui/cells/BossRWRender';
import { RoleHead1 } from '../../ui/cells/RoleHead1';
import {
  centred,
  heading,
  hollow,
  listBox,
  mainButton,
  outlined,
  plainButton,
  sheet,
  still,
  text,
  tint,
} from '../../ui/kit';
import { TongyRender } from './TongyRender';

/**
 * Width of the full bar of points, which `TargetAchievePanel` scales by the share reached. The
 * background is 4 wider and starts 2 further left, which leaves a rim of 2 on either side.
 */
export const POINTS_BAR = 324;
/**
 * The same for the progress to the next milestone: the bar starts at x 120, its background at 118.
 */
export const MILESTONE_BAR = 400;
/** Distance between two milestones. */
export const STOP = 118;

/** The strip with the tabs. The pages begin below it. */
export const HonoursPageSkin = skin(640, 1136, {
  tabs: list({ x: 20, y: 88, layout: { type: 'horizontal', gap: 6 } }),
});

/**
 * `listBox` brings the parts `list` and `bar` that the panel fills and scrolls. The chest in `box`
 * is a `TongyRender` and draws itself from the level that the panel gives it as data. These tabs
 * are a second strip, below the one of the window, and choose among the achievements.
 */
export const TargetAchievePanelSkin = skin(640, 1136, {
  plate: image('ui_json.slip', { x: 12, y: 140, width: 616, height: 146 }),
  halo: image('ui_json.halo', { x: 20, y: 142, width: 140, height: 140, ...still }),
  pointsPic: image('achieve_png', { x: 44, y: 166, width: 92, height: 92, ...still }),
  title: text({
    lang: 1002519,
    x: 160,
    y: 156,
    width: 70,
    height: 36,
    size: 27,
    bold: true,
    valign: 'middle',
  }),
  levelLb: text({
    ...{ x: 232, y: 156, width: 110, height: 36, size: 27 },
    ...{ bold: true, valign: 'middle', color: tint.accent },
  }),
  total: text({ x: 340, y: 156, width: 144, height: 36, size: 22, align: 'right', valign: 'middle' }),
  barBg: image('ui_json.barBg', { x: 158, y: 212, width: POINTS_BAR + 4, height: 30 }),
  hp: image('ui_json.barGold', { x: 160, y: 214, width: POINTS_BAR, height: 26 }),
  rateLb: outlined({ x: 158, y: 212, width: POINTS_BAR + 4, height: 30, size: 19, ...centred }),
  box: part(TongyRender, { x: 510, y: 152 }),
  tabs: list({ x: 20, y: 292, layout: { type: 'horizontal', gap: 6 } }),
  ...listBox({ x: 12, y: 340, width: 616, height: 682 }),
});

/**
 * Two cells of 300 with a gap of 4 take 604 of the 616 pixels, so a wider title cell would not fit
 * in two columns.
 */
export const TargetTitlePanelSkin = skin(640, 1136, {
  note: outlined({ lang: 1002516, x: 40, y: 142, width: 560, height: 36, size: 21, ...centred }),
  ...listBox(
    { x: 12, y: 184, width: 616, height: 838 },
    { layout: { type: 'tile', columns: 2, gapX: 4, gapY: 4 } },
  ),
});

/**
 * One attribute of a title. At x 20 and a width of 130 it ends at 150, just before the second
 * column at 156.
 */
const effect = (x: number, y: number) => text({ x, y, width: 130, size: 17, color: tint.good });

/**
 * The four labels `lb0` to `lb3` fill row by row, left before right, in the order of the title's
 * attributes. The portrait takes no touches, neither itself nor its children, so the button is the
 * part to tap.
 */
export const TargetTitleRenderSkin = skin(300, 264, {
  bg: sheet({ width: 300, height: 264 }),
  head: part(RoleHead1, { x: 24, y: 20, ...still, touchChildren: false }),
  txt: text({ x: 158, y: 22, width: 130, height: 48, size: 19, bold: true, valign: 'middle' }),
  lasting: text({ lang: 1009050, x: 158, y: 74, width: 130, size: 18, color: tint.inkSoft }),
  worn: text({ lang: 1002518, x: 158, y: 104, width: 130, size: 20, bold: true, color: tint.good }),
  lb0: effect(20, 152),
  lb1: effect(156, 152),
  lb2: effect(20, 176),
  lb3: effect(156, 176),
  btn: mainButton({ x: 84, y: 202, width: 132, height: 52 }),
});

/** A sheet with the benefits of an office: attributes and salary. */
const gains = (heading: number) => ({
  slip: sheet({ y: 18, width: 264, height: 362 }),
  silk: image('ui_json.ribbonJade', { x: 32, width: 200, height: 46, ...still }),
  heading: outlined({ lang: heading, x: 32, width: 200, height: 42, size: 22, ...centred }),
  attributes: text({ x: 26, y: 84, width: 212, height: 132, size: 22, color: tint.good, lineSpacing: 9 }),
  line: image('ui_json.line', { x: 16, y: 226, width: 232, height: 6, ...still }),
  salary: text({ lang: 1002508, x: 26, y: 240, width: 212, size: 20, color: tint.inkSoft }),
  rewards: list({ x: 26, y: 272, layout: { type: 'vertical', gap: 4 } }),
});
/**
 * Two separate sets of parts, one for each sheet, that differ in their heading. The parts of a set
 * get different names below, such as `att` and `att0`, because the panel reaches the parts of both
 * groups directly as its own members and the names must not clash.
 */
const [now, next] = [gains(1002506), gains(1002507)];
/** The x position of the next office: beside the player's own office, and alone. */
export const NEXT_OFFICE = { beside: 332, alone: 188 };

/**
 * `pic` has no source until `showOffice` sets one. Side by side, the sheets span x 44 to 308 and
 * 332 to 596, with the arrow across the gap. Alone, the next office stands at 188, and 188 + 264 /
 * 2 = 320 is the middle of the page. `top` lies in the sheet of the next office and takes the
 * place of its texts when there is no higher office. The row at y 836 holds the price and
 * disappears with them.
 */
export const TargetOfficePanelSkin = skin(640, 1136, {
  plate: image('ui_json.panel', { x: 24, y: 142, width: 592, height: 876 }),
  hall: image('206_json.court', { x: 42, y: 160, width: 556, height: 258, ...still }),
  halo: image('ui_json.halo', { x: 180, y: 130, width: 280, height: 280, ...still }),
  pic: image('', { x: 235, y: 172, width: 170, height: 170 }),
  silk: image('ui_json.ribbon', { x: 190, y: 350, width: 260, height: 58, ...still }),
  namePic: heading({ y: 358, size: 30 }),
  own: group(
    { x: 44, y: 434 },
    {
      slip: now.slip,
      silk0: now.silk,
      lb: now.heading,
      att: now.attributes,
      line: now.line,
      lb0: now.salary,
      list: now.rewards,
    },
  ),
  coming: group(
    { x: NEXT_OFFICE.beside, y: 434 },
    {
      slip0: next.slip,
      silk1: next.silk,
      lb1: next.heading,
      levelLb: text({ x: 10, y: 52, width: 244, height: 26, size: 19, ...centred, color: tint.inkSoft }),
      att0: next.attributes,
      line0: next.line,
      lb2: next.salary,
      list0: next.rewards,
      top: heading({ lang: 1001719, x: 12, y: 166, width: 240, color: tint.ink, stroke: 0 }),
    },
  ),
  arrow: image('ui_json.becomes', { x: 297, y: 606, width: 46, height: 46, ...still }),
  lb3: text({ lang: 1002510, x: 150, y: 836, width: 110, height: 42, size: 22, valign: 'middle' }),
  cost: text({ x: 262, y: 836, width: 150, height: 42, size: 22, bold: true, valign: 'middle' }),
  addBtn: button('btn_json.plus', { x: 424, y: 836, width: 42, height: 42 }),
  btn: mainButton({ x: 220, y: 900, width: 200, height: 72 }),
});

/**
 * The road scrolls sideways only. Its cells are `STOP` wide and follow without a gap, so the
 * pieces of road in neighbouring cells join into one line, and `TargetPanel` can count its scroll
 * distance in whole stops. A gap in the list would break both. The parts from `barBg` to `btn`,
 * together with `thing`, belong to the next milestone and are hidden when all are claimed, which
 * leaves `note` alone on the lower panel.
 */
export const TargetPanelSkin = skin(640, 1136, {
  plate: image('ui_json.plate', { x: 60, y: 150, width: 520, height: 96 }),
  nameLb: heading({ x: 60, y: 172, width: 520, height: 50, size: 30 }),
  ground: hollow({ x: 12, y: 262, width: 616, height: 390 }),
  land: image('206way_jpg', { x: 18, y: 268, width: 604, height: 378, ...still }),
  road: scroller(
    { x: 18, y: 268, width: 604, height: 378, canV: false },
    { stops: list({ x: 10, layout: { type: 'horizontal', gap: 0 } }) },
  ),
  panel: image('ui_json.panel', { x: 24, y: 670, width: 592, height: 348 }),
  note: heading({ y: 694, color: tint.ink, stroke: 0, size: 26 }),
  thing: part(BossRWRender, { x: 275, y: 744 }),
  barBg: image('ui_json.barBg', { x: 118, y: 858, width: MILESTONE_BAR + 4, height: 26 }),
  hp: image('ui_json.barGold', { x: 120, y: 860, width: MILESTONE_BAR, height: 22 }),
  rateLb: outlined({ x: 118, y: 858, width: MILESTONE_BAR + 4, height: 26, size: 18, ...centred }),
  btn: plainButton({ x: 230, y: 912, width: 180 }),
});

/** A milestone. Every other one is placed lower, see `MilestoneRender`. */
export const MilestoneRenderSkin = skin(STOP, 378, {
  between: image('ui_json.barBg', { x: 0, y: 232, width: STOP, height: 16, ...still }),
  lit: image('ui_json.barGold', { x: 0, y: 234, width: STOP, height: 12, ...still }),
  stop: image('ui_json.starOff', { x: 41, y: 221, width: 36, height: 36, ...still }),
  star: image('ui_json.star', { x: 41, y: 221, width: 36, height: 36, ...still }),
  thing: part(BossRWRender, { x: 14, y: 110, touchEnabled: false, touchChildren: false }),
  glow: figure('kelingfangxing', { x: 59, y: 155, visible: false }),
  linq: image('ui_json.done', { x: 10, y: 126, width: 98, height: 60, visible: false, ...still }),
  lb: outlined({ x: 0, y: 270, width: STOP, height: 26, size: 18, ...centred }),
});
