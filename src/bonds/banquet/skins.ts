/*
 * Describes the layouts around the banquet: a guest's seat, a gift cell, the hero picker with its
 * cards, the log with its tabs and lines, and the friends window with its rows. Nothing here has
 * behaviour; the classes that use a skin reach its parts by key, so renaming a key breaks them.
 * Several layouts depend on each other's sizes, since a cell has to fit the scroller that shows
 * it. Where shared parts are spread in first, a later key with the same name replaces the shared
 * one.
 */
import { button, group, image, list, scroller, skin } from '../../engine';
import { heroCardParts, heroGridParts } from '../../heroes/cards/parts';
import { playerRowParts } from '../../social/friends/skins';
import { figure } from '../../ui/anim/Figure';
import { speechBubble } from '../../ui/anim/SpeechBubble';
import {
  centred,
  closeButton,
  goodButton,
  heading,
  hollow,
  mainButton,
  nothing,
  outlined,
  panelBox,
  plainButton,
  popupFrame,
  shade,
  sign,
  still,
  text,
  tint,
} from '../../ui/kit';

/**
 * The parts are centred on x 150, half the width, apart from the present and the favour bar. The
 * red bar is inset by 2 on each side of its background: 74 + 2 = 76, and 154 - 4 = 150 wide. The
 * favour text is taller than the bar but starts 2 higher, so both have their middle at y 271. Move
 * the three together.
 */
export const JiBanRoleRener1Skin = skin(300, 312, {
  halo: image('ui_json.halo', { x: 30, y: 0, width: 240, height: 240, ...still }),
  hero: figure('', { x: 150, y: 146, scale: 0.48 }),
  table: image('268_json.table', { x: 24, y: 192, width: 252, height: 92, ...still }),
  /** Marks the guest who gets the gifts. */
  mark: image('ui_json.select', { x: 22, y: 212, width: 256, height: 60, ...still }),
  hall: group(
    { touchThrough: true },
    {
      nameLb: image('', { x: 84, y: 214, width: 132, height: 44, ...still }),
      barBg: image('ui_json.barBg', { x: 74, y: 260, width: 154, height: 22 }),
      hp: image('ui_json.barRed', { x: 76, y: 262, width: 150, height: 18, ...still }),
      favour: outlined({ x: 74, y: 258, width: 154, height: 26, size: 17, ...centred, ...still }),
    },
  ),
  present: figure('', { x: 232, y: 176, scale: 0.8, touchEnabled: true }),
  farewell: goodButton({ lang: '送客', x: 96, y: 284, width: 108, height: 42, labelStyle: { size: 20 } }),
  invite: sign('268_json.invite', { x: 108, y: 92, width: 84, height: 84, lang: '邀请' }),
  bubble: speechBubble({ y: 92 }),
});

/**
 * The selection frame extends 5 beyond the 90 by 90 picture on each side. The count is wider than
 * the picture and starts at -6, which keeps its centre at x 45, in line with the picture.
 */
export const JiBanRwRenderSkin = skin(90, 116, {
  bg: image('ui_json.ui_51', { width: 90, height: 90 }),
  pic: image('', { width: 90, height: 90 }),
  time: image('268_json.likes', { x: -6, y: -6, width: 36, height: 36, ...still }),
  xuanzh: image('ui_json.select', { x: -5, y: -5, width: 100, height: 100, ...still }),
  count: text({ x: -6, y: 92, width: 102, height: 26, size: 18, bold: true, ...centred }),
});

/**
 * Two names are easily confused here: `mainBtn` is the close button in the corner, while `backBtn`
 * is the large button at the bottom, centred at 230 + 90 = 320.
 */
export const JiBanRolePanelSkin = skin(640, 1136, {
  bg: shade(0.8),
  box: panelBox(0, 40, 640, 1080),
  silk: image('ui_json.ribbon', { x: 160, y: 22, width: 320, height: 58 }),
  title: heading({ lang: '邀请', y: 30 }),
  ...heroGridParts({
    y: 86,
    height: 806,
    tabsY: 962,
    order: { x: 478, y: 902 },
    arrow: { x: 422, y: 899 },
    framed: 320,
  }),
  num: text({ x: 30, y: 904, width: 180, height: 40, size: 22, valign: 'middle' }),
  num1: text({ x: 200, y: 904, width: 180, height: 40, size: 20, valign: 'middle' }),
  addBtn: button('btn_json.plus', { x: 378, y: 904, width: 40, height: 40 }),
  backBtn: mainButton({ lang: 1008242, x: 230, y: 1030, width: 180 }),
  mainBtn: closeButton(584, 28),
});

/**
 * The shade has the full size of the card and has to be resized with it. The label is centred on
 * the card: 12 + 58 = 70.
 */
export const JiBanRoleRenderSkin = skin(140, 196, {
  ...heroCardParts(),
  dim: image('ui_json.shade', { width: 140, height: 196, alpha: 0.4, ...still }),
  fight: image('268_json.invited', { x: 12, y: 70, width: 116, height: 44, ...still }),
});

/**
 * The tabs start at x 166 because two tabs of 148 with a gap of 12 take 308, and (640 - 308) / 2 =
 * 166. Another number of tabs needs another x. The scroller sits 12 inside the hollow on all
 * sides.
 */
export const JiBanRzhPanelSkin = skin(640, 1136, {
  ...popupFrame({ x: 40, y: 200, width: 560, height: 720 }, { close: 'btn', lang: 1008225 }),
  list0: list({ x: 166, y: 258, layout: { type: 'horizontal', gap: 12 } }),
  ground: hollow({ x: 64, y: 328, width: 512, height: 556 }),
  bar: scroller(
    { x: 76, y: 340, width: 488, height: 532, canH: false },
    { list: list({ layout: { type: 'vertical', gap: 8 } }) },
  ),
  none: nothing(520),
});

/**
 * The button fills the whole cell, so the size is written twice and both places must change
 * together.
 */
export const JiBanRzhRenderSkin = skin(148, 56, {
  btn: button('btn_json.tab', {
    width: 148,
    height: 56,
    labelStyle: { size: 22, bold: true, color: tint.cream, stroke: 3, strokeColor: tint.lacquer },
  }),
});

/**
 * The width equals that of the log's scroller, which cannot move sideways, so a wider line would
 * be cut off. The text ends at 366, just before the button at 374.
 */
export const LogLineSkin = skin(488, 74, {
  bg: image('ui_json.slip', { width: 488, height: 74 }),
  txt: text({ x: 16, y: 10, width: 350, height: 56, size: 18, lineSpacing: 4, valign: 'middle' }),
  btn: plainButton({ lang: 1008233, x: 374, y: 12, width: 104, height: 50, labelStyle: { size: 20 } }),
});

/**
 * `page` and `group` are separate layers, so the friends list can be hidden as a whole while other
 * pages are shown. The key `group` does not clash with the imported function of that name, because
 * object keys do not shadow variables.
 */
export const JiBanFriendPanelSkin = skin(640, 1136, {
  bg: shade(0.5),
  ground: image('uibg1_jpg'),
  /** Holds the pages for finding more friends. */
  page: group({ touchThrough: true }, {}),
  title: heading({ lang: 1008226, y: 20 }),
  mainBtn: button('btn_json.home', { x: 8, y: 12, width: 54, height: 54 }),
  closeBtn: closeButton(580, 14),
  group: group(
    { touchThrough: true },
    {
      ground1: hollow({ x: 12, y: 92, width: 616, height: 930 }),
      bar1: scroller(
        { x: 18, y: 100, width: 604, height: 914, canH: false },
        { list1: list({ layout: { type: 'vertical', gap: 4 } }) },
      ),
      none: nothing(440),
    },
  ),
  tabs: list({ x: 80, y: 1040, layout: { type: 'horizontal', gap: 18 } }),
});

/**
 * As wide as the scroller of the friends list. The right button ends at 456 + 132 = 588, which
 * leaves a margin of 16.
 */
export const JiBanFriendRenderSkin = skin(604, 132, {
  ...playerRowParts(),
  lb: text({ x: 300, y: 92, width: 160, size: 18, align: 'center' }),
  btn1: sign('224_json.chat', { lang: 1003823, x: 366, y: 14 }),
  btn0: plainButton({ lang: 1008237, x: 456, y: 34, width: 132 }),
});
