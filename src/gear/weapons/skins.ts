/*
 * Lays out the main screen of a weapon and the popup that compares two sets of lines, both on a
 * canvas of 640 by 1136. What repeats is built by helpers: `hole` places the cells of a row, and
 * `half` makes one column of the popup. The other positions are plain numbers that don't follow
 * each other. For example, `grp0`, `grp1` and `tip` all lie on the box `ground` of the main
 * screen, so moving that box means moving all three by hand.
 */
import { bitmapLabel, button, group, image, list, part, skin } from '../../engine';
import { HeroHeading } from '../../heroes/cards/HeroHeading';
import { CostRender } from '../../heroes/growth/CostRender';
import { StarSlots } from '../../heroes/growth/StarSlots';
import { figure } from '../../ui/anim/Figure';
import {
  centred,
  currencyBar,
  goodButton,
  heading,
  hollow,
  lineText,
  mainButton,
  outlined,
  panelBox,
  plainButton,
  popupFrame,
  redDot,
  sign,
  still,
  tint,
  viewTab,
} from '../../ui/kit';
import { JadeSlots } from '../jades/JadeSlots';
import { HoleCell } from './HoleCell';

/**
 * Indexes 0, 1 and 2 give x 20, 222 and 424. A fourth cell would begin at 626 and run off the
 * canvas.
 */
const hole = (i: number) => part(HoleCell, { x: 20 + 202 * i, y: 784 });

/** The weapon, and below it the hero's jades or the weapon's holes, between y 80 and 1030. */
export const ShenBingPanelSkin = skin(640, 1136, {
  mc: figure('shenqiguang', { x: 320, y: 390 }),
  eff: figure('', { x: 320, y: 390, scale: 2, ...still }),
  heading: part(HeroHeading, { x: 12, y: 88 }),
  btn: viewTab({ lang: 1009163, x: 406, y: 98 }),
  btn0: viewTab({ lang: 1009164, x: 522, y: 98 }),
  tjNo: image('ui_json.power', { x: 20, y: 168, width: 68, height: 26, ...still }),
  zdl: bitmapLabel({ x: 96, y: 165, width: 220, height: 32, font: 'font1_fnt', valign: 'middle', ...still }),
  max0: outlined({ x: 320, y: 164, width: 304, height: 26, size: 18, align: 'right', ...still }),

  skillFrame: image('ui_json.ui_53', { x: 18, y: 204, width: 76, height: 76, ...still }),
  skillPic: image('', { x: 22, y: 208, width: 68, height: 68, touchEnabled: true }),
  suo: image('203_json.203_2_14', { x: 36, y: 222, width: 40, height: 40, ...still }),
  skillLv: outlined({ x: 6, y: 278, width: 100, height: 24, size: 18, ...centred, ...still }),
  bagBtn: sign('203_json.eqBag', { lang: 1001500, x: 19, y: 306 }),
  note1: button('btn_json.help', { x: 572, y: 222, width: 46, height: 46 }),

  plate: image('ui_json.plate', { x: 170, y: 556, width: 300, height: 50, ...still }),
  nameLb: heading({ y: 560, size: 26 }),
  stars: part(StarSlots, { x: 185, y: 612, size: 43 }),
  cost: part(CostRender, { x: 178, y: 664 }),
  count0: mainButton({ lang: 1003129, x: 290, y: 676 }, { note: redDot(140, -6) }),

  ground: panelBox(6, 768, 628, 264),
  tip: lineText({ lang: 1009167, x: 60, y: 966, width: 520, color: tint.inkSoft, ...centred }),
  grp0: part(JadeSlots, { x: 35, y: 800 }),
  grp1: group({ touchThrough: true }, { hole1: hole(0), hole2: hole(1), hole3: hole(2) }),
});

/**
 * Everything in a column is placed from its left edge `x`. For `x` 30 the box spans 30 to 312, the
 * title begins at 44 and the grade spans 234 to 294, so title and grade stay within the width of
 * the box.
 */
const half = (x: number, lang: number) => ({
  title: lineText({ lang, x: x + 14, y: 428, width: 170, size: 21, bold: true }),
  grade: image('203_json.203_95', { x: x + 204, y: 410, width: 60, height: 60, ...still }),
  ground: hollow({ x, y: 474, width: 282, height: 348 }),
});
/**
 * Both columns have the same keys, so spreading them into one skin would let the second overwrite
 * the first; the skin therefore gives each part a name of its own. The boxes span 30 to 312 and
 * 328 to 610, which leaves 20 on either side within the frame. `list` and `list0` aren't part of
 * `half`: their x of 36 and 334 is the column's edge plus 6 and has to be changed along with it.
 */
const [now, next] = [half(30, 1003132), half(328, 1003133)];

/** The lines of a hole, beside those of the last reroll. */
export const ShenBingJNPanelSkin = skin(640, 1136, {
  ...popupFrame({ x: 10, y: 84, width: 620, height: 954 }, { close: 'btn', shade: 'bg1', lang: 1003138 }),
  goldGroup: currencyBar(246, 14),
  halo: image('ui_json.halo', { x: 200, y: 130, width: 240, height: 240, alpha: 0.6, ...still }),
  eff: figure('', { x: 320, y: 256, scale: 1.6, ...still }),
  lb: lineText({ x: 170, y: 364, width: 300, height: 32, size: 24, bold: true, ...centred }),
  note: plainButton({ lang: 1003139, x: 36, y: 134, width: 88, height: 44, labelStyle: { size: 20 } }),
  jn1: now.title,
  img: now.grade,
  ground0: now.ground,
  list: list({ x: 36, y: 482, layout: { type: 'vertical', gap: 3 } }),
  jn2: next.title,
  img0: next.grade,
  ground1: next.ground,
  list0: list({ x: 334, y: 482, layout: { type: 'vertical', gap: 3 } }),
  cost: part(CostRender, { x: 196, y: 836 }),
  cost0: part(CostRender, { x: 372, y: 836 }),
  btn0: mainButton({ lang: 1003130, x: 130, y: 948 }),
  btn1: goodButton({ lang: 1003134, x: 350, y: 948 }),
});
