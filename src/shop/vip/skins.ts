/*
 * Describes pages, cards and popups as data: positions, sizes, starting pictures and fixed texts.
 * The classes reach the parts by key, so `btn1` here is `this.btn1` there, and renaming a key
 * means changing the class as well. Parts with an empty picture or no text are filled by the
 * class. Some parts share a place, such as the two buttons of a monthly card, and count on the
 * class to show one at a time.
 */
import { image, list, rect, scroller, skin, toggle } from '../../engine';
import { figure } from '../../ui/anim/Figure';
import {
  centred,
  goodButton,
  hollow,
  mainButton,
  nothing,
  outlined,
  plainButton,
  popupFrame,
  redDot,
  text,
  tint,
} from '../../ui/kit';
import { priceButton } from '../realMoney';

/**
 * For marks that belong to certain states only. The drawing code has to set `visible` to bring
 * them up, and even then they take no touches.
 */
const hidden = { visible: false, touchEnabled: false };
/**
 * Three cards of 200 with two gaps of 6 take 612, which fits the scrollers of 624 with the list at
 * x 6. The swing in `VipShopPanel1.create` also assumes three cards to a row.
 */
const columns = { type: 'tile', columns: 3, gapX: 6, gapY: 8 } as const;

/**
 * The list sits inside the scroller, yet the class uses it as `this.list`, just like the outer
 * parts. `canH: false` leaves only vertical scrolling.
 */
export const VipShopPanel1Skin = skin(640, 950, {
  bar: scroller(
    { x: 8, y: 92, width: 624, height: 920, canH: false },
    { list: list({ x: 6, y: 6, layout: columns }) },
  ),
  none: nothing(480),
});

/** Background of a card with goods. */
const card = image('213_json.niche', { width: 200, height: 280 });

/**
 * The glint is placed on the middle of `bg0`: 25 + 150 / 2 = 100 and 32 + 120 / 2 = 92. Move both
 * together.
 */
export const VipShopRender1Skin = skin(200, 280, {
  card,
  bg0: image('', { x: 25, y: 32, width: 150, height: 120 }),
  glint: figure('shanguang02', { x: 100, y: 92 }),
  img: image('', { x: 3, y: 14, width: 92, height: 34, ...hidden }),
  note: outlined({ x: 10, y: 150, width: 180, height: 34, size: 25, ...centred, color: tint.gold }),
  note0: outlined({ x: 8, y: 184, width: 184, height: 26, size: 17, bold: false, ...centred }),
  btn: priceButton({ x: 22, y: 212, width: 156, height: 54 }),
});

/**
 * The countdown ends at 96 + 46 = 142, just above the scroller at 150. It is aligned to the right,
 * since the group tabs start from the left in the same row.
 */
export const VipShopPanel2Skin = skin(640, 950, {
  list1: list({ x: 18, y: 96, layout: { type: 'horizontal', gap: 8 } }),
  timeLb: outlined({
    x: 388,
    y: 96,
    width: 236,
    height: 46,
    size: 19,
    align: 'right',
    valign: 'middle',
    color: tint.gold,
  }),
  bar: scroller(
    { x: 8, y: 150, width: 624, height: 862, canH: false },
    { list: list({ x: 6, y: 6, layout: columns }) },
  ),
  none: nothing(480),
});

/**
 * `rate` lies across the picture and starts hidden, as it appears only when no packs are left and
 * the button goes away. The glint is again on the middle of `bg0`, at 40 + 60 and 46 + 60.
 */
export const VipShopRender21Skin = skin(200, 280, {
  card,
  note: outlined({ x: 10, y: 12, width: 180, height: 30, size: 21, ...centred, color: tint.gold }),
  bg0: image('', { x: 40, y: 46, width: 120, height: 120 }),
  glint: figure('shanguang02', { x: 100, y: 106 }),
  note0: outlined({ x: 8, y: 178, width: 184, height: 26, size: 17, bold: false, ...centred }),
  btn: priceButton({ x: 22, y: 212, width: 156, height: 54 }),
  pic1: redDot(162, 202),
  rate: image('ui_json.sold', { x: 45, y: 84, width: 110, height: 70, ...hidden }),
});

/**
 * The frame names its own close button `btn` and its shade `bg1`, so the price button has to be
 * `btn1`. The picture, halo and price button are all centred on x 320, the middle of the popup.
 * The scroller's width of 448 is also what `show` centres the rewards in, and it moves sideways
 * only.
 */
export const VipShopRwPanelSkin = skin(640, 1136, {
  ...popupFrame({ x: 60, y: 300, width: 520, height: 480 }, { close: 'btn', shade: 'bg1' }),
  halo: image('ui_json.halo', { x: 220, y: 340, width: 200, height: 200 }),
  img: image('', { x: 255, y: 372, width: 130, height: 130 }),
  ground: hollow({ x: 88, y: 536, width: 464, height: 112 }),
  bar: scroller(
    { x: 96, y: 546, width: 448, height: 94, canV: false },
    { list: list({ layout: { type: 'horizontal', gap: 8 } }) },
  ),
  note0: text({ x: 90, y: 658, width: 460, height: 28, size: 20, ...centred, color: tint.inkSoft }),
  btn1: priceButton({ x: 230, y: 694, width: 180 }),
});

// Monthly cards

export const Welfare3Skin = skin(640, 950, {
  note: plainButton({ lang: 1005157, x: 510, y: 92, width: 116, height: 48 }),
});

/**
 * Welfare3 places two of these at x 12 and 324, so a width of 304 leaves a gap of 8 between them.
 * `buy` and `claim` have the same position because `MonthlyCard.show` makes exactly one of them
 * visible. The list has room for a single reward, which is all that the card puts there.
 */
export const MonthlyCardSkin = skin(304, 846, {
  card: image('213_json.card1', { width: 304, height: 846 }),
  glint: figure('shanguang04', { x: 152, y: 120 }),
  title: outlined({ x: 12, y: 212, width: 280, height: 44, size: 32, ...centred, color: tint.gold }),
  benefits: outlined({
    x: 12,
    y: 268,
    width: 280,
    height: 236,
    size: 20,
    bold: false,
    ...centred,
    lineSpacing: 14,
  }),
  line: image('ui_json.line', { x: 32, y: 516, width: 240, height: 6 }),
  once: outlined({ x: 12, y: 534, width: 280, height: 34, size: 20, ...centred }),
  daily: outlined({ lang: 1008630, x: 12, y: 580, width: 280, height: 28, size: 19, ...centred }),
  list: list({ x: 107, y: 614 }),
  buy: priceButton({ x: 62, y: 734, width: 180 }),
  claim: goodButton({ x: 62, y: 734, width: 180 }, { note: redDot(160, -8) }),
  days: outlined({ x: 12, y: 800, width: 280, height: 28, size: 19, ...centred, color: tint.gold }),
});

// Growth funds

export const JijinPanelSkin = skin(640, 950, {
  list1: list({ x: 18, y: 96, layout: { type: 'horizontal', gap: 8 } }),
  ground: hollow({ x: 8, y: 150, width: 624, height: 176 }),
  halo: image('ui_json.halo', { x: 14, y: 134, width: 210, height: 210, touchEnabled: false }),
  works: figure('', { x: 118, y: 268, scale: 1.2 }),
  lock: image('ui_json.lock', { x: 236, y: 176, width: 34, height: 42, touchEnabled: false }),
  lockTips: outlined({
    x: 276,
    y: 164,
    width: 340,
    height: 66,
    size: 22,
    valign: 'middle',
    color: tint.gold,
    lineSpacing: 4,
  }),
  btn0: priceButton({ x: 276, y: 244, width: 240, height: 66 }),
  bar: scroller(
    { x: 8, y: 336, width: 624, height: 676, canH: false },
    { list: list({ x: 6, y: 2, layout: { type: 'vertical', gap: 6 } }) },
  ),
});

/**
 * The button and the `done` stamp share the centre x 521 (446 + 75 and 466 + 55), so the stamp can
 * take the button's place. The check, lock and stamp start hidden. The rewards to the right of the
 * line scroll sideways, the one on the left has a fixed place.
 */
export const JijinRender1Skin = skin(612, 140, {
  bg: image('', { width: 612, height: 140 }),
  note: text({ x: 20, y: 10, width: 260, height: 26, size: 19, bold: true, valign: 'middle' }),
  reward0: list({ x: 20, y: 42 }),
  free: image('ui_json.check', { x: 42, y: 64, width: 46, height: 46, ...hidden }),
  line: rect({ x: 121, y: 42, width: 2, height: 86, color: tint.inkSoft, alpha: 0.5 }),
  bar: scroller(
    { x: 132, y: 40, width: 300, height: 94, canV: false },
    { list: list({ layout: { type: 'horizontal', gap: 6 } }) },
  ),
  // The lock is on the dividing line, to the left of the rewards that need the fund.
  lock: image('ui_json.lock', { x: 108, y: 68, width: 28, height: 34, ...hidden }),
  btn0: plainButton({ x: 446, y: 48, width: 150 }, { note: redDot(132, -8) }),
  recImg: image('ui_json.done', { x: 466, y: 46, width: 110, height: 66, ...hidden }),
});

// The first top-up

export const FristRechargeModuleSkin = skin(640, 1136, {
  lb: outlined({
    lang: 1004520,
    x: 20,
    y: 96,
    width: 600,
    height: 44,
    size: 30,
    ...centred,
    color: tint.gold,
  }),
  glow: figure('shouchongguangxiao', { x: 238, y: 440, scale: 0.94 }),
  hero: figure('', { x: 234, y: 464, scale: 0.92 }),
  tiers: list({ x: 476, y: 250, layout: { type: 'vertical', gap: 22 } }),
  days: list({ x: 17, y: 760, layout: { type: 'horizontal', gap: 8 } }),
  count: outlined({ x: 20, y: 956, width: 600, height: 30, size: 21, ...centred }),
  btn: mainButton({ lang: 1004514, x: 210, y: 1004, width: 220 }),
  btn1: goodButton({ lang: 1004522, x: 210, y: 1004, width: 220 }),
  btn2: plainButton({ x: 210, y: 1004, width: 220, enabled: false }),
});

/**
 * The picture changes from bronze to red while the toggle is selected. The dot sits at the upper
 * right corner, slightly above the button's edge.
 */
export const FirstRecharteBtnSkin = skin(146, 96, {
  btn: toggle('btn_json.bronze', {
    width: 146,
    height: 92,
    selected: 'btn_json.red',
    labelStyle: { size: 22, bold: true, color: tint.cream, stroke: 3, strokeColor: tint.lacquer },
  }),
  pic1: redDot(128, -6),
});

/**
 * The stamp lies over the rewards and is centred on the slip: 44 + 110 / 2 = 99, half of 198. It
 * stays hidden until it is switched on.
 */
export const FirstRecharteRenderSkin = skin(198, 180, {
  slip: image('ui_json.slip', { width: 198, height: 180 }),
  img: image('231_json.231_0', { x: 34, y: 8, width: 130, height: 40 }),
  list: list({ x: 6, y: 60, layout: { type: 'horizontal', gap: 6 } }),
  lq0: image('ui_json.done', { x: 44, y: 72, width: 110, height: 66, ...hidden }),
});
