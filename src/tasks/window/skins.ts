/*
 * Holds the layouts of the task window, its pages, a task row and the popup of the pass, nearly
 * all on a screen of 640 by 1136. The part names are a contract: the view classes take their
 * fields from them through Parts, so renaming one means changing the class too. The theme merges
 * the exports of all skin files into one object, where a later skin replaces an earlier one of the
 * same name, so export names must be unique across features.
 */
import { button, image, list, part, scroller, skin } from '../../engine';
import { priceButton } from '../../shop/realMoney';
import { figure } from '../../ui/anim/Figure';
import { BossRWRender } from '../../ui/cells/BossRWRender';
import {
  centred,
  goodButton,
  heading,
  hollow,
  listBox,
  mainButton,
  nothing,
  outlined,
  plainButton,
  popupFrame,
  text,
  tint,
} from '../../ui/kit';

/**
 * The button starts at x 582, just right of the strip's time label, which ends at 290 + 286 = 576.
 */
export const TargetModuleSkin = skin(640, 1136, {
  ruleBtn: button('btn_json.help', { x: 582, y: 84, width: 48, height: 48 }),
});

/** The strip with the activity points on the left and the time until the reset on the right. */
const strip = {
  pointsPic: image('active_png', { x: 22, y: 86, width: 44, height: 44 }),
  points: outlined({ x: 72, y: 88, width: 210, height: 40, size: 22, valign: 'middle', color: tint.cream }),
  time: outlined({ x: 290, y: 88, width: 286, height: 40, size: 20, align: 'right', valign: 'middle' }),
};

/**
 * The weekly page inherits this skin. The list ends at y 138 + 884 = 1022, the same lower edge as
 * on the chest page (276 + 746) and in the shop (254 + 768).
 */
export const TargetDailyPanel1Skin = skin(640, 1136, {
  ...strip,
  ...listBox({ x: 12, y: 138, width: 616, height: 884 }, { middle: 440 }),
});

/** One task, see `TaskRow`. */
export const TaskRowSkin = skin(604, 148, {
  bg: image('ui_json.slip', { width: 604, height: 148 }),
  points: part(BossRWRender, { x: 20, y: 29, touchChildren: false }),
  nameLb: text({ x: 130, y: 14, width: 280, size: 24, bold: true }),
  note: text({ x: 130, y: 48, width: 290, size: 19, color: tint.inkSoft }),
  barBg: image('ui_json.barBg', { x: 130, y: 78, width: 290, height: 22 }),
  hp: image('ui_json.barJade', { x: 132, y: 80, width: 286, height: 18 }),
  countLb: outlined({ x: 130, y: 78, width: 290, height: 22, size: 16, ...centred }),
  list: list({ x: 126, y: 106, scaleX: 0.82, scaleY: 0.82, layout: { type: 'horizontal', gap: 0 } }),
  goBtn: plainButton({ lang: 1005902, x: 440, y: 44, width: 144 }),
  btn: goodButton({ lang: 1002808, x: 440, y: 44, width: 144 }),
  done: image('ui_json.done', { x: 446, y: 34, width: 130, height: 80, visible: false }),
});

/**
 * The picture of the pass needs touchEnabled because the panel listens for taps on it. The label
 * of buyBtn is only a start value that showBoxes replaces. Keep the list's gap at 0: the panel
 * scrolls by LANE_ROW for each row and adds nothing for space between rows.
 */
export const TargetDailyPanelSkin = skin(640, 1136, {
  ...strip,
  plate: image('ui_json.slip', { x: 12, y: 136, width: 616, height: 132 }),
  pass: image('206_json.pass', { x: 24, y: 142, width: 116, height: 116, touchEnabled: true }),
  nextLb: text({ x: 152, y: 148, width: 300, size: 20, bold: true }),
  next: list({ x: 150, y: 178, scaleX: 0.8, scaleY: 0.8, layout: { type: 'horizontal', gap: 6 } }),
  buyBtn: mainButton({ lang: 1002538, x: 462, y: 172, width: 152 }),
  ...listBox({ x: 12, y: 276, width: 616, height: 746 }, { layout: { type: 'vertical', gap: 0 } }),
});

/**
 * This page has no strip. The mirrored bubble reaches left from its x, so it covers 464 - 440 = 24
 * to 464, and the note from 44 to 444 leaves 20 free on both sides. The scroller lies 8 inside the
 * ground at top and bottom.
 */
export const TargetDailyPanel3Skin = skin(640, 1136, {
  keeper: figure('shopmc1', { x: 540, y: 246, scale: 1.3 }),
  // Mirrored, so that the bubble points to the shopkeeper on the right.
  bubble: image('ui_json.bubble', { x: 464, y: 100, width: 440, height: 96, scaleX: -1 }),
  note: text({
    lang: '持有活跃令的主公，可在此换取珍品。',
    x: 44,
    y: 110,
    width: 400,
    height: 60,
    size: 20,
    ...centred,
  }),
  ground: hollow({ x: 6, y: 254, width: 628, height: 768, alpha: 0.6 }),
  bar: scroller(
    { x: 6, y: 262, width: 628, height: 752, canH: false },
    { list: list({ x: 10, y: 4, layout: { type: 'tile', columns: 4, gapX: 8, gapY: 10 } }) },
  ),
  none: nothing(540),
});

/**
 * The parts are centred on x 320, for example the halo at 190 + 130 and the button at 220 + 100.
 * The button has no text here, since the popup's constructor gives it the price.
 */
export const TargetDailyTipSkin = skin(640, 1136, {
  ...popupFrame({ x: 50, y: 300, width: 540, height: 500 }, { lang: '活跃令' }),
  halo: image('ui_json.halo', { x: 190, y: 350, width: 260, height: 260, touchEnabled: false }),
  pass: image('206_json.pass', { x: 230, y: 376, width: 180, height: 180 }),
  lb: heading({
    lang: '解锁每一档的高级宝箱',
    x: 90,
    y: 590,
    width: 460,
    size: 22,
    color: tint.ink,
    stroke: 0,
  }),
  lb0: text({
    lang: '已达到的档位也可立即补领，并开放令牌坊',
    x: 90,
    y: 630,
    width: 460,
    size: 20,
    align: 'center',
    color: tint.inkSoft,
  }),
  btn: priceButton({ x: 220, y: 700, width: 200 }),
});
