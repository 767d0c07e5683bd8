/*
 * Lays out the garden page, its gift popup and a row of that popup, as plain data. The panels take
 * these skins as their static skin and derive the types of their parts from them, so renaming a
 * key here changes a property there. Some sizes are also used in the code of the panels and have
 * to change together with it.
 */
import { button, group, image, list, scroller, skin } from '../../engine';
import { figure } from '../../ui/anim/Figure';
import { speechBubble } from '../../ui/anim/SpeechBubble';
import {
  beyond,
  goodButton,
  outlined,
  plainButton,
  popupFrame,
  redDot,
  sign,
  still,
  text,
  tint,
} from '../../ui/kit';

/** A building with its sign. The red dot and the lock are on the sign. */
const building = (name: string, x: number, y: number, width: number, height: number) =>
  button(
    `268_json.${name}`,
    { x, y, width, height },
    {
      sign: image(`268_json.sign_${name}`, { x: width / 2 - 59, y: height - 14, width: 118, height: 36 }),
      lock: image('ui_json.lock', { x: width / 2 - 76, y: height - 12, width: 26, height: 30 }),
      note: redDot(width / 2 + 44, height - 26),
    },
  );

/**
 * The building helper centres each sign: for a width of 220 it starts at 220 / 2 - 59 = 51 and is
 * 118 wide, which leaves 51 on the right. The hp width of 286 must match BAR in JiBanMainPanel.
 * The group of heroes takes no touches, so that it does not block the buildings it covers.
 */
export const JiBanMainPanelSkin = skin(640, 1136, {
  beyond: beyond('268_bg_jpg'),
  bg: image('268_bg_jpg', { width: 640, height: 1136, ...still }),
  panelBtn1: building('battles', 24, 272, 220, 190),
  panelBtn2: building('bonds', 398, 240, 220, 220),
  gardener: figure('garden_keeper', { x: 318, y: 640 }),
  panelBtn3: building('banquet', 4, 460, 250, 244),
  panelBtn4: building('yard', 394, 520, 240, 180),
  maid: figure('garden_maid', { x: 190, y: 742 }),
  /** Holds the heroes. Those in front are drawn last. */
  heroes: group({ touchEnabled: false, touchChildren: false }, {}),
  petals: figure('taohuayuan', { x: 320, y: 560 }),
  bubble: speechBubble({}),
  plate: image('ui_json.label', { x: 16, y: 98, width: 320, height: 74, ...still }),
  giftLv: outlined({ x: 34, y: 106, width: 200, height: 28, size: 22, valign: 'middle', color: tint.gold }),
  barBg: image('ui_json.barBg', { x: 32, y: 140, width: 286, height: 20, ...still }),
  hp: image('ui_json.barJade', { x: 32, y: 140, width: 286, height: 20, ...still }),
  giftExp: outlined({ x: 32, y: 137, width: 286, height: 26, size: 17, align: 'center', valign: 'middle' }),
  giftBtn: sign('268_json.gift', { x: 354, y: 92, lang: '庭院礼物' }, { giftNote: redDot(56, -4) }),
  ruleBtn: sign('btn_json.help', { x: 552, y: 92, lang: 1005157 }),
});

/**
 * The scroller below spans x 62 to 578, which leaves 22 on both sides of this frame.
 */
const POPUP = { x: 40, y: 190, width: 560, height: 760 };

/**
 * The hp width of 330 must match the full width that JiBanGiftPanel passes to showGardenLevel, and
 * the gap of 6 is part of its scroll position.
 */
export const JiBanGiftPanelSkin = skin(640, 1136, {
  ...popupFrame(POPUP, { lang: '庭院礼物' }),
  lv: text({ x: 76, y: 242, width: 200, size: 24, bold: true }),
  barBg: image('ui_json.barBg', { x: 230, y: 244, width: 330, height: 26 }),
  hp: image('ui_json.barJade', { x: 230, y: 244, width: 330, height: 26 }),
  exp: outlined({ x: 230, y: 243, width: 330, height: 28, size: 18, align: 'center', valign: 'middle' }),
  bar: scroller(
    { x: 62, y: 288, width: 516, height: 632, canH: false },
    { list: list({ layout: { type: 'vertical', gap: 6 } }) },
  ),
});

/**
 * The height also sets the scroll step of JiBanGiftPanel. The button and the grey label occupy the
 * same box, so at most one of them should be visible at a time.
 */
export const JiBanGiftPanelRenderSkin = skin(516, 134, {
  bg: image('ui_json.slip', { width: 516, height: 134 }),
  title: text({ x: 22, y: 12, width: 340, size: 20, bold: true }),
  bar: scroller(
    { x: 20, y: 42, width: 340, height: 84, canV: false },
    { list: list({ scaleX: 0.84, scaleY: 0.84, layout: { type: 'horizontal', gap: 6 } }) },
  ),
  recBtn: goodButton({ lang: 1006001, x: 372, y: 48, width: 128, height: 52 }),
  recTip: plainButton({ lang: '未达成', x: 372, y: 48, width: 128, height: 52, grey: true, ...still }),
  recImg: image('ui_json.done', { x: 380, y: 38, width: 112, height: 72, ...still }),
});
