/*
 * Lays out the beach, its moving cells, the list of monsters and the wheel. The panels reach the
 * parts by the keys used here, also those nested in a group or scroller, so renaming a key breaks
 * the panel that uses it. Several numbers are shared with the code that moves things: `LANE`
 * spaces the cells, `HEALTH` scales the health bar and `WHEEL` places the prizes.
 */
import { eventHead } from '../../../activity/offers/skins';
import { button, group, image, list, scroller, skin } from '../../../engine';
import { figure } from '../../../ui/anim/Figure';
import { beyond, centred, mainButton, outlined, popupFrame, sign, still, text, tint } from '../../../ui/kit';

/** Distance between the lanes of the beach. */
export const LANE = 138;
/**
 * Width of a full health bar. The cell scales it by the health left: 30 of 60 gives 53.
 */
export const HEALTH = 106;

/**
 * The fifth lane starts at 150 + 4 × 138 = 702 and its cell is 150 high, so it ends at 852, above
 * the plate at 874. `lb0` starts hidden because the panel refuses to renew the beach while it is
 * visible.
 */
export const SummerHdPanel1Skin = skin(640, 1136, {
  beyond: beyond('233_3bg_jpg'),
  time: outlined({ x: 120, y: 92, width: 400, height: 30, size: 20, ...centred, ...still }),
  lb0: outlined({
    x: 120,
    y: 122,
    width: 400,
    height: 28,
    size: 18,
    ...centred,
    color: tint.gold,
    visible: false,
    ...still,
  }),
  crab: figure('sk_qipao', { x: 470, y: 384 }),
  crab0: figure('sk_qipao', { x: 540, y: 800, mirrored: true }),
  beach: group({ y: 150, touchThrough: true }, {}),
  rewardBtn: sign('255_json.rewards', { lang: 1006910, x: 12, y: 68 }),
  shuaxBtn: sign('btn_json.refresh', { lang: 1006908, x: 554, y: 68 }),
  plate: image('ui_json.hollow', { x: 14, y: 874, width: 612, height: 136, ...still }),
  list: list({ x: 104, y: 884, scaleX: 0.78, scaleY: 0.78, layout: { type: 'horizontal', gap: 26 } }),
  buyCount: outlined({ x: 150, y: 968, width: 290, height: 34, size: 20, ...centred, ...still }),
  addBtn: button('btn_json.plus', { x: 440, y: 966, width: 38, height: 38 }),
});

/**
 * The background is 4 wider and 4 higher than the bar and starts 2 further out, which leaves an
 * even border of 2.
 */
export const SummerHdRenderSkin = skin(138, 150, {
  mc: figure('', { x: 69, y: 100 }),
  bg: image('ui_json.barBg', { x: 14, y: 14, width: HEALTH + 4, height: 14, ...still }),
  hp: image('ui_json.barRed', { x: 16, y: 16, width: HEALTH, height: 10, ...still }),
  lb: outlined({ x: 9, y: -10, width: 120, height: 24, size: 17, ...centred, ...still }),
});

/**
 * The scroller is 516 wide, exactly one row of `SummerHdRender1Skin`, and scrolls only vertically.
 * A row takes 134 + 6 = 140, so between four and five fit into its height of 646.
 */
export const SummerHdPanelSkin = skin(640, 1136, {
  ...popupFrame({ x: 40, y: 200, width: 560, height: 760 }, { title: 'tetle', lang: 1006910 }),
  lb: text({ lang: 1006927, x: 70, y: 244, width: 500, height: 32, size: 19, ...centred }),
  bar: scroller(
    { x: 62, y: 284, width: 516, height: 646, canH: false },
    { list: list({ layout: { type: 'vertical', gap: 6 } }) },
  ),
});

export const SummerHdRender1Skin = skin(516, 134, {
  bg: image('ui_json.slip', { width: 516, height: 134 }),
  frame: image('ui_json.ui_51', { x: 18, y: 10, width: 84, height: 84 }),
  pic: image('', { x: 18, y: 10, width: 84, height: 84 }),
  nameLb: text({ x: 4, y: 98, width: 112, height: 26, size: 18, ...centred }),
  list: list({ x: 130, y: 20, layout: { type: 'horizontal', gap: 8 } }),
});

/** Centre of the wheel, with the circle on which the prizes stand. */
export const WHEEL = { x: 320, y: 690, radius: 224, size: 90 };

/**
 * The wheel, the hand and the button share the centre 320, 690 with `WHEEL`: for the wheel, 26 +
 * 588 / 2 = 320 and 396 + 588 / 2 = 690. The hand's pivot is half its size, so it turns about its
 * middle. Move all four together, or the hand no longer points at the prizes.
 */
export const SummerHdPanel2Skin = skin(640, 1136, {
  ...eventHead,
  wheel: image('255_json.wheel', { x: 26, y: 396, width: 588, height: 588, ...still }),
  img: image('255_json.hand', { x: 320, y: 690, width: 110, height: 330, pivotX: 55, pivotY: 165, ...still }),
  tit: outlined({
    x: 220,
    y: 736,
    width: 200,
    height: 30,
    size: 20,
    ...centred,
    color: tint.cream,
    ...still,
  }),
  btn: mainButton({ lang: 1006919, x: 244, y: 656, width: 152, height: 68 }),
});
