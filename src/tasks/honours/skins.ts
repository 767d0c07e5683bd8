import { image, list, part, scroller, skin } from '../../engine';
import { figure } from '../../ui/anim/Figure';
import { heading, hollow, mainButton, outlined, text, tint } from '../../ui/kit';
import { TongyRender } from './TongyRender';

const centred = { align: 'center', valign: 'middle' } as const;
const untouched = { touchEnabled: false } as const;

export const POINTS_BAR = 310;

export const TargetAchievePanelSkin = skin(640, 1136, {
  plate: image('ui_json.slip', { x: 12, y: 84, width: 616, height: 150 }),
  title: text({ lang: 1002519, x: 34, y: 98, width: 200, size: 26, bold: true }),
  levelLb: text({ x: 34, y: 140, width: 100, size: 22, bold: true }),
  pointsPic: image('achieve_png', { x: 300, y: 98, width: 34, height: 34, ...untouched }),
  total: text({ x: 340, y: 102, width: 120, size: 22 }),
  barBg: image('ui_json.barBg', { x: 34, y: 180, width: POINTS_BAR + 4, height: 24 }),
  hp: image('ui_json.barGold', { x: 36, y: 182, width: POINTS_BAR, height: 20 }),
  rateLb: outlined({ x: 34, y: 180, width: POINTS_BAR + 4, height: 24, size: 17, ...centred }),
  box: part(TongyRender, { x: 500, y: 94 }),
  tabs: list({ x: 16, y: 240, layout: { type: 'horizontal', gap: 6 } }),
  ground: hollow({ x: 12, y: 288, width: 616, height: 734 }),
  bar: scroller(
    { x: 18, y: 296, width: 604, height: 718, canH: false },
    { list: list({ layout: { type: 'vertical', gap: 4 } }) },
  ),
});

export const TargetTitlePanelSkin = skin(640, 1136, {
  note: outlined({ lang: 1002516, x: 40, y: 88, width: 560, height: 36, size: 21, ...centred }),
  ground: hollow({ x: 12, y: 130, width: 616, height: 892 }),
  bar: scroller(
    { x: 18, y: 138, width: 604, height: 876, canH: false },
    { list: list({ layout: { type: 'tile', columns: 2, gapX: 4, gapY: 4 } }) },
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
    color: 0x8fe8a0,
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
  attributes: text({ x: 60, y: y + 50, width: 240, size: 21, color: tint.good, lineSpacing: 8 }),
  salary: text({ lang: 1002508, x: 330, y: y + 50, width: 240, size: 20, color: tint.inkSoft }),
  rewards: list({ x: 330, y: y + 82, layout: { type: 'vertical', gap: 2 } }),
});
const [now, next] = [gains(420), gains(650)];

export const TargetOfficePanelSkin = skin(640, 1136, {
  plate: image('ui_json.panel', { x: 24, y: 92, width: 592, height: 910 }),
  halo: image('ui_json.halo', { x: 190, y: 120, width: 260, height: 260, ...untouched }),
  pic: image('', { x: 240, y: 150, width: 160, height: 160 }),
  namePic: heading({ y: 330, color: tint.ink, stroke: 0, size: 30 }),
  line: image('ui_json.line', { x: 60, y: 398, width: 520, height: 6 }),
  lb: text({ lang: 1002506, x: 60, y: 420, width: 240, size: 23, bold: true }),
  att: now.attributes,
  lb0: now.salary,
  list: now.rewards,
  line0: image('ui_json.line', { x: 60, y: 630, width: 520, height: 6 }),
  lb1: text({ lang: 1002507, x: 60, y: 650, width: 240, size: 23, bold: true }),
  levelLb: text({ x: 330, y: 654, width: 240, size: 19, color: tint.inkSoft }),
  att0: next.attributes,
  lb2: next.salary,
  list0: next.rewards,
  lb3: text({ lang: 1002510, x: 200, y: 862, width: 100, size: 20, color: tint.inkSoft }),
  cost: text({ x: 300, y: 862, width: 160, size: 20 }),
  top: heading({ lang: 1001719, y: 740, color: tint.ink, stroke: 0 }),
  btn: mainButton({ x: 230, y: 906, width: 180 }),
});

export const TargetPanelSkin = skin(640, 1136, {
  plate: image('ui_json.plate', { x: 60, y: 470, width: 520, height: 110 }),
  nameLb: heading({ x: 60, y: 500, width: 520, height: 50, size: 32 }),
});
