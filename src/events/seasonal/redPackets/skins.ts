/*
 * Lays out the window of the red packets, its two pages, their list cells and the popups. The
 * classes reach the parts by the keys used here, also nested ones such as `list` inside `bar`, so
 * a key can't be renamed without changing its class. The pages have the same size as the window
 * and their group lies at its origin, so their coordinates are those of the window.
 */
import { group, image, list, scroller, skin } from '../../../engine';
import { figure } from '../../../ui/anim/Figure';
import {
  centred,
  closeButton,
  goodButton,
  hollow,
  mainButton,
  nothing,
  outlined,
  redDot,
  shade,
  still,
  tint,
} from '../../../ui/kit';

/**
 * Where this is spread last, its properties win over equal ones written earlier in the same
 * object.
 */
const onRed = { ...still, color: tint.cream };
/**
 * Leaves out `still`, unlike `onRed`, because the parts in this style, `rule` and `more`, react to
 * taps.
 */
const link = { ...centred, size: 20, underline: true, color: tint.gold };

/** The board of the window. The pages are placed on it. */
const BOARD = { x: 14, y: 128, width: 612, height: 880 };

/**
 * `bar` starts out sized for two tabs: 2 * 122 = 244 wide, at (640 - 244) / 2 = 198. VeskerModule
 * computes both again from the number of running events, so one tab gives a width of 122 at 259.
 */
export const VeskerModuleSkin = skin(640, 1136, {
  bg: shade(0.7),
  board: image('262_json.board', BOARD),
  title: image('262_json.title', { x: 150, y: 88, width: 340, height: 96, ...still }),
  bar: scroller(
    { x: 198, y: 190, width: 244, height: 56, canV: false },
    { list: list({ x: 4, y: 8, layout: { type: 'horizontal', gap: 8 } }) },
  ),
  page: group({ width: 640, height: 1136, touchThrough: true }, {}),
  none: nothing(480),
  backBtn: closeButton(580, 112),
});

/** The list of the latest winners. */
const winners = (y: number, height: number) => ({
  frame: hollow({ x: 44, y, width: 552, height }),
  bar: scroller(
    { x: 56, y: y + 8, width: 528, height: height - 16, canH: false },
    { list: list({ layout: { type: 'vertical', gap: 3 } }) },
  ),
});

/**
 * The rows hold three and four cells of 136. The lower one takes 4 * 136 + 3 * 8 = 568, which just
 * fits the board of 612, so its gap is much smaller than the 30 above.
 */
export const VeskerPanel1Skin = skin(640, 1136, {
  time: outlined({ x: 40, y: 254, width: 400, height: 30, size: 20, valign: 'middle', ...onRed }),
  rule: outlined({ lang: 1007603, x: 480, y: 254, width: 120, height: 30, ...link }),
  list0: list({ x: 74, y: 300, layout: { type: 'horizontal', gap: 30 } }),
  list1: list({ x: 35, y: 508, layout: { type: 'horizontal', gap: 8 } }),
  plate: image('262_json.purse', { x: 44, y: 718, width: 552, height: 96 }),
  money: outlined({ x: 128, y: 732, width: 280, height: 68, size: 27, valign: 'middle', color: tint.gold }),
  btn: mainButton({ x: 414, y: 734, width: 162 }, { pic1: redDot(144, -6) }),
  ...winners(832, 150),
});

/**
 * The winners start higher than on the sign-in page but end at the same height: 796 + 186 = 832 +
 * 150 = 982. `packet` shows the closed picture until the page replaces its source.
 */
export const VeskerPanel2Skin = skin(640, 1136, {
  time: outlined({ x: 40, y: 254, width: 400, height: 30, size: 20, valign: 'middle', ...onRed }),
  rule: outlined({ lang: 1007603, x: 480, y: 254, width: 120, height: 30, ...link }),
  halo: image('ui_json.halo', { x: 130, y: 262, width: 380, height: 380, ...still }),
  packet: image('262_json.packet', { x: 220, y: 306, width: 200, height: 264, ...still }),
  lb: outlined({ lang: 1007608, x: 60, y: 596, width: 520, height: 60, size: 22, ...centred, ...onRed }),
  btn: goodButton({ lang: 1007631, x: 220, y: 668, width: 200, height: 68 }, { pic1: redDot(180, -6) }),
  more: outlined({ lang: 1007602, x: 220, y: 748, width: 200, height: 32, ...link }),
  ...winners(796, 186),
});

/**
 * As wide as the scroller in `winners`. With a gap of 3, four whole lines fit on the sign-in page
 * (129 of 134) and five on the welfare page (162 of 170).
 */
export const VeskerRenderSkin = skin(528, 30, {
  lb: outlined({ width: 528, height: 30, size: 19, ...centred, ...onRed }),
});

/**
 * `stamp` and `glow` start hidden until the cell is drawn. `glow` reaches 4 beyond the cell on
 * both sides, which is half the gap of the lower row.
 */
export const VeskerRender1Skin = skin(136, 196, {
  bg: image('262_json.packet', { x: 4, width: 128, height: 168 }),
  stamp: image('262_json.taken', { x: 14, y: 50, width: 108, height: 58, visible: false, ...still }),
  glow: image('ui_json.select', { x: -4, y: -8, width: 144, height: 184, visible: false, ...still }),
  lb: outlined({ x: 0, y: 168, width: 136, height: 28, size: 20, ...centred, ...onRed }),
  mark: figure('', { x: 108, y: 20 }),
});

/** A popup with an amount of money: what was in a packet, or what was paid out. */
export const VeskerPanelSkin = skin(640, 1136, {
  bg: shade(0.86),
  halo: image('ui_json.halo', { x: 70, y: 260, width: 500, height: 500, ...still }),
  packet: image('262_json.packetOpen', { x: 160, y: 270, width: 320, height: 440 }),
  lb0: outlined({ x: 160, y: 444, width: 320, height: 36, size: 26, ...centred, color: tint.gold, ...still }),
  num: outlined({ x: 160, y: 486, width: 320, height: 70, size: 52, ...centred, ...still }),
  lb1: outlined({ x: 160, y: 562, width: 320, height: 30, size: 20, ...centred, ...onRed }),
  day: outlined({ x: 160, y: 594, width: 320, height: 30, size: 20, ...centred, ...onRed }),
  btn: mainButton({ lang: 1000002, x: 240, y: 728 }),
});

/**
 * Belongs to VeskerPanel4, while VeskerPanel3 inherits `VeskerPanelSkin`. It has no button because
 * a tap on the popup itself opens the packet.
 */
export const VeskerPanel3Skin = skin(640, 1136, {
  bg: shade(0.86),
  halo: image('ui_json.halo', { x: 70, y: 260, width: 500, height: 500, ...still }),
  packet: image('262_json.packet', { x: 160, y: 290, width: 320, height: 422 }),
  lb: outlined({
    lang: '点击打开今天的红包',
    x: 120,
    y: 736,
    width: 400,
    height: 40,
    size: 26,
    ...centred,
    color: tint.gold,
    ...still,
  }),
});
