import { button, image, list, part, scroller, skin } from '../../engine';
import { figure } from '../../ui/anim/Figure';
import { BossRWRender } from '../../ui/cells/BossRWRender';
import { centred, heading, hollow, listBox, mainButton, outlined, still, text, tint } from '../../ui/kit';
import { TongyRender } from './TongyRender';

export const POINTS_BAR = 310;
export const MILESTONE_BAR = 400;
/** From one milestone to the next. */
export const STOP = 118;

/** The pages below begin under this strip. */
export const HonoursPageSkin = skin(640, 1136, {
  tabs: list({ x: 20, y: 88, layout: { type: 'horizontal', gap: 6 } }),
});

export const TargetAchievePanelSkin = skin(640, 1136, {
  plate: image('ui_json.slip', { x: 12, y: 140, width: 616, height: 146 }),
  title: text({ lang: 1002519, x: 34, y: 152, width: 200, size: 26, bold: true }),
  levelLb: text({ x: 34, y: 194, width: 100, size: 22, bold: true }),
  pointsPic: image('achieve_png', { x: 300, y: 152, width: 34, height: 34, ...still }),
  total: text({ x: 340, y: 156, width: 120, size: 22 }),
  barBg: image('ui_json.barBg', { x: 34, y: 234, width: POINTS_BAR + 4, height: 24 }),
  hp: image('ui_json.barGold', { x: 36, y: 236, width: POINTS_BAR, height: 20 }),
  rateLb: outlined({ x: 34, y: 234, width: POINTS_BAR + 4, height: 24, size: 17, ...centred }),
  box: part(TongyRender, { x: 500, y: 148 }),
  tabs: list({ x: 20, y: 292, layout: { type: 'horizontal', gap: 6 } }),
  ...listBox({ x: 12, y: 340, width: 616, height: 682 }),
});

export const TargetTitlePanelSkin = skin(640, 1136, {
  note: outlined({ lang: 1002516, x: 40, y: 142, width: 560, height: 36, size: 21, ...centred }),
  ...listBox(
    { x: 12, y: 184, width: 616, height: 838 },
    { layout: { type: 'tile', columns: 2, gapX: 4, gapY: 4 } },
  ),
});

const effect = (x: number, y: number) => text({ x, y, width: 130, size: 17, color: tint.good });

export const TargetTitleRenderSkin = skin(300, 264, {
  bg: image('ui_json.slip', { width: 300, height: 264 }),
  mc: figure('', { x: 92, y: 80 }),
  worn: outlined({
    lang: 1002518,
    x: 190,
    y: 14,
    width: 92,
    height: 28,
    size: 17,
    ...centred,
    color: tint.gain,
  }),
  txt: text({ x: 170, y: 52, width: 118, size: 18, color: tint.inkSoft }),
  lasting: outlined({ lang: 1009050, x: 176, y: 110, width: 106, height: 26, size: 16, ...centred }),
  lb0: effect(20, 152),
  lb1: effect(156, 152),
  lb2: effect(20, 176),
  lb3: effect(156, 176),
  btn: mainButton({ x: 84, y: 202, width: 132, height: 52 }),
});

/** What an office gives: its attributes and its salary. */
const gains = (y: number) => ({
  attributes: text({ x: 60, y: y + 44, width: 240, size: 21, color: tint.good, lineSpacing: 8 }),
  salary: text({ lang: 1002508, x: 330, y: y + 44, width: 240, size: 20, color: tint.inkSoft }),
  rewards: list({ x: 330, y: y + 74, layout: { type: 'vertical', gap: 2 } }),
});
const [now, next] = [gains(432), gains(636)];

export const TargetOfficePanelSkin = skin(640, 1136, {
  plate: image('ui_json.panel', { x: 24, y: 142, width: 592, height: 876 }),
  halo: image('ui_json.halo', { x: 200, y: 154, width: 240, height: 240, ...still }),
  pic: image('', { x: 245, y: 180, width: 150, height: 150 }),
  namePic: heading({ y: 350, color: tint.ink, stroke: 0, size: 30 }),
  line: image('ui_json.line', { x: 60, y: 412, width: 520, height: 6 }),
  lb: text({ lang: 1002506, x: 60, y: 432, width: 240, size: 23, bold: true }),
  att: now.attributes,
  lb0: now.salary,
  list: now.rewards,
  line0: image('ui_json.line', { x: 60, y: 616, width: 520, height: 6 }),
  lb1: text({ lang: 1002507, x: 60, y: 636, width: 240, size: 23, bold: true }),
  levelLb: text({ x: 330, y: 640, width: 240, size: 19, color: tint.inkSoft }),
  att0: next.attributes,
  lb2: next.salary,
  list0: next.rewards,
  lb3: text({ lang: 1002510, x: 170, y: 862, width: 100, size: 20, color: tint.inkSoft }),
  cost: text({ x: 270, y: 862, width: 150, size: 20 }),
  addBtn: button('btn_json.plus', { x: 420, y: 852, width: 42, height: 42 }),
  top: heading({ lang: 1001719, y: 730, color: tint.ink, stroke: 0 }),
  btn: mainButton({ x: 230, y: 910, width: 180 }),
});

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
  btn: mainButton({ x: 230, y: 912, width: 180 }),
});

/** Every other stop lies lower: see `MilestoneRender`. */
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
