/*
 * Lays out the popups of the realm and the cells of their lists on a stage of 640 by 1136. Each
 * skin is a plain description: parts are listed from back to front, so the shade comes first and
 * texts and buttons come last. Parts inside a group or scroller count their position from that
 * container, not from the stage. Numbers passed as `lang` are ids of texts, while contents that
 * depend on the game are left blank here. The tests reach parts by names such as `btn3`, `lb` and
 * `list`, so renaming one affects more than the layout.
 */
import { button, group, image, label, list, scroller, skin } from '../../../engine';
import { heroGridParts } from '../../../heroes/cards/parts';
import { inviteParts } from '../../../social/friends/skins';
import { figure } from '../../../ui/anim/Figure';
import {
  centred,
  closeButton,
  currencyBar,
  heading,
  hollow,
  mainButton,
  nothing,
  outlined,
  panelBox,
  plainButton,
  popupFrame,
  shade,
  still,
  text,
  tint,
} from '../../../ui/kit';

/**
 * The text on the main button of four popups. Changing the id relabels all of them.
 */
const CONFIRM = 1007729;

/** The light behind a figure above the panel. `x` and `y` are its middle. */
const glow = (x: number, y: number) =>
  group({ x, y, ...still }, { rays: image('263_json.glow', { x: -240, y: -240, width: 480, height: 480 }) });

/**
 * The block is 36 from either edge of a panel that runs from 20 to 620: 56 - 20 = 36 and 620 - (56
 * + 528) = 36. The text is centred in its height, so one short line does not stick to the top.
 */
const words = (y: number, height: number) =>
  text({ x: 56, y, width: 528, height, size: 24, lineSpacing: 8, valign: 'middle' });

/** The top of the panel for a meeting, and its height without and with rewards. */
export const MEETING = { y: 620, plain: 226, full: 366 };

/**
 * All that belongs to the panel is placed from `MEETING.y`, while the glow and both figures have
 * fixed places. At 620 the words take 646 to 742 and the rewards 752 to 882, and the box ends at
 * 620 + 366 = 986. Without rewards it would end at 846, which is above the end of the `prize`
 * group, so the shorter height only fits while that group is hidden. The foot has no position here
 * and must get one from the panel, below whichever content is shown.
 */
export const MiJingTshPanel1Skin = skin(640, 1136, {
  bg1: shade(0.72),
  glow: glow(0, 430),
  scene: figure('', { x: 460, y: 470, scale: 1.5 }),
  pic: figure('', { x: 200, y: 430 }),
  box: panelBox(20, MEETING.y, 600, MEETING.full),
  btn: closeButton(580, MEETING.y - 16),
  lb: words(MEETING.y + 26, 96),
  prize: group(
    { x: 44, y: MEETING.y + 132, width: 552, height: 130, touchThrough: true },
    {
      ground: hollow({ width: 552, height: 130 }),
      lb0: outlined({ y: 6, width: 552, height: 24, size: 18, ...centred }),
      bar: scroller(
        { x: 10, y: 32, width: 532, height: 94, canV: false },
        { list: list({ layout: { type: 'horizontal', gap: 6 } }) },
      ),
    },
  ),
  foot: group(
    { touchThrough: true },
    {
      img: image('', { x: 120, y: 4, width: 54, height: 54 }),
      num: text({ x: 182, width: 120, height: 62, size: 26, bold: true, valign: 'middle' }),
      btn3: mainButton({ lang: CONFIRM, width: 190 }),
    },
  ),
});

/**
 * The two buttons mirror each other on the stage: 90 to 290 and 350 to 550, with 90 free on either
 * side. The words end at 686 + 96 = 782, so a longer text has only 18 left before it meets the
 * buttons. The ribbon starts 20 above the box and overlaps its upper edge.
 */
export const MiJingTshPanelSkin = skin(640, 1136, {
  bg1: shade(0.72),
  glow: glow(320, 400),
  pic: figure('', { x: 320, y: 430 }),
  box: panelBox(20, 640, 600, 250),
  silk: image('ui_json.ribbon', { x: 160, y: 620, width: 320, height: 58, ...still }),
  title: heading({ lang: 1007722, y: 628 }),
  btn0: closeButton(580, 624),
  lb: words(686, 96),
  btn2: plainButton({ lang: 1007720, x: 90, y: 800, width: 200 }),
  btn3: mainButton({ lang: 1007721, x: 350, y: 800, width: 200 }),
});

/**
 * The strings given to `popupFrame` are the names under which the shade and the cross become parts
 * of this skin. They differ from popup to popup, so they cannot be made uniform here alone.
 */
export const MiJingTshPanel2Skin = skin(640, 1136, {
  ...popupFrame({ x: 60, y: 400, width: 520, height: 290 }, { shade: 'bg1', close: 'btn0', lang: 1007731 }),
  lb: text({ x: 100, y: 456, width: 440, height: 130, size: 24, lineSpacing: 8, ...centred }),
  btn3: mainButton({ lang: CONFIRM, x: 240, y: 602 }),
});

/** The cell is larger than its card, to leave room for the light around the chosen one. */
const CARD = { x: 30, y: 30, width: 180, height: 300 };

/**
 * The card leaves 30 free on every side: 30 + 180 + 30 = 240 and 30 + 300 + 30 = 360. The light
 * `bg1` fills the whole cell behind the card and starts hidden, to be shown for the chosen cell
 * only. The other parts are placed from the cell's corner and not the card's, so moving `CARD`
 * means moving them too.
 */
export const MiJingTshRenderSkin = skin(240, 360, {
  bg1: image('263_json.chosen', { width: 240, height: 360, visible: false }),
  bg: image('263_json.263_1_1', CARD),
  type: text({ x: 60, y: 44, width: 120, height: 30, size: 20, bold: true, ...centred }),
  pic: image('', { x: 65, y: 82, width: 110, height: 110 }),
  nameLb: text({ x: 40, y: 200, width: 160, height: 32, size: 24, bold: true, ...centred }),
  intro: text({ x: 48, y: 236, width: 144, height: 84, size: 18, ...centred, lineSpacing: 4 }),
});

/**
 * The negative gap lets the empty margins of neighbouring cells overlap. Cells start every 240 -
 * 60 = 180, so the first card covers 30 to 210 and the second begins at 180 + 30 = 210: the cards
 * touch, but do not cover each other. There is no closing button, because the player has to choose
 * a buff.
 */
export const MiJingTshPanel3Skin = skin(640, 1136, {
  bg: shade(0.76),
  plate: image('ui_json.plate', { x: 20, y: 250, width: 600, height: 64, ...still }),
  lb: outlined({
    lang: 1007757,
    x: 20,
    y: 250,
    width: 600,
    height: 64,
    size: 24,
    color: tint.gold,
    ...centred,
  }),
  list: list({ y: 350, layout: { type: 'horizontal', gap: -60 } }),
  btn: mainButton({ lang: CONFIRM, x: 220, y: 740, width: 200, height: 68 }),
});

/** The button to the main screen, opposite the cross that closes the popup. */
const home = (x: number, y: number) => button('btn_json.home', { x, y, width: 52, height: 52 });

/**
 * The spreads put all the parts into one object, where a later name replaces an equal earlier one.
 * A new part must therefore not reuse a name that `popupFrame` or `heroGridParts` supplies. The
 * grid ends at 166 + 720 = 886, just above the row with the number, the arrow and the order.
 */
export const MiJingSetPanelSkin = skin(640, 1136, {
  ...popupFrame({ x: 4, y: 110, width: 624, height: 930 }, { close: 'backBtn', lang: 1007774 }),
  mainBtn: home(0, 94),
  ...heroGridParts({
    y: 166,
    height: 720,
    tabsY: 956,
    order: { x: 470, y: 898 },
    arrow: { x: 290, y: 895 },
    framed: 316,
  }),
  num: text({ x: 30, y: 898, width: 250, height: 46, size: 22, valign: 'middle' }),
});

/**
 * Goes both to `inviteParts` and to the note itself, so that the room kept for the note and its
 * height stay equal.
 */
const NOTE = 72;

export const MiJingFriendPanelSkin = skin(640, 1136, {
  ...inviteParts({ title: 1007720, all: 1007719 }, NOTE),
  note: text({ lang: 1007728, x: 40, y: 204, width: 550, height: NOTE, lineSpacing: 6, ...centred }),
});

/**
 * Five columns with gaps of 10 suit cells up to 90 wide: 16 + 5 * 90 + 4 * 10 = 506, which leaves
 * 18 on the right of the 524. A sixth column would not fit. The list only scrolls up and down.
 */
export const MiJingBagPanelSkin = skin(640, 1136, {
  ...popupFrame(
    { x: 40, y: 320, width: 560, height: 420 },
    { shade: 'bg1', title: 'tetle', close: 'btn1', lang: 1007737 },
  ),
  ground: hollow({ x: 58, y: 376, width: 524, height: 260 }),
  none: nothing(420),
  bar: scroller(
    { x: 58, y: 384, width: 524, height: 244, canH: false },
    { list: list({ x: 16, y: 8, layout: { type: 'tile', columns: 5, gapX: 10, gapY: 12 } }) },
  ),
  count: text({ x: 70, y: 650, width: 220, height: 62, size: 22, bold: true, valign: 'middle' }),
  btn0: mainButton({ lang: CONFIRM, x: 410, y: 650 }),
});

/**
 * `btn` and `btn0` share one rectangle and neither is hidden here, so the code that fills the cell
 * has to show just one of them. The width is bound to the shop's two columns: 9 + 284 + 7 + 284 =
 * 584 of the scroller's 592.
 */
export const MiJingShopRenderSkin = skin(284, 158, {
  slip: image('ui_json.slip', { width: 284, height: 158 }),
  item: group(
    { x: 14, y: 18, width: 90, height: 90 },
    {
      bg: image('ui_json.ui_51', { width: 90, height: 90 }),
      pic: image('', { width: 90, height: 90 }),
      sui: image('ui_json.chip', { x: 3, y: 3, width: 30, height: 30, ...still }),
      count: outlined({ y: 62, width: 84, height: 24, size: 18, align: 'right', valign: 'middle' }),
    },
  ),
  mc: figure('', { x: 42, y: 39 }),
  nameLb: text({ x: 114, y: 14, width: 158, height: 30, size: 20, bold: true, valign: 'middle' }),
  qian: image('', { x: 112, y: 48, width: 36, height: 36 }),
  cost: text({ x: 152, y: 48, width: 110, height: 36, size: 22, bold: true, valign: 'middle' }),
  num: text({ x: 8, y: 114, width: 130, height: 28, size: 16, ...centred, color: tint.inkSoft }),
  btn: mainButton({ lang: 1005309, x: 146, y: 92, width: 124, height: 50 }),
  btn0: plainButton({ lang: 1005319, x: 146, y: 92, width: 124, height: 50, enabled: false }),
});

/** The shopkeeper stands behind the upper edge of the shop. */
export const MiJingShopPanelSkin = skin(640, 1136, {
  bg1: shade(),
  keeper: figure('shopmc1', { x: 120, y: 236, scale: 1.4 }),
  box: panelBox(10, 290, 620, 720),
  silk: image('ui_json.ribbon', { x: 200, y: 270, width: 240, height: 58, ...still }),
  title: heading({ lang: '秘境商店', x: 200, y: 278, width: 240 }),
  btn: closeButton(584, 274),
  bubble: image('ui_json.bubble', { x: 170, y: 176, width: 270, height: 76, ...still }),
  lb: text({ lang: 1007760, x: 184, y: 180, width: 242, height: 50, size: 18, ...centred, ...still }),
  mainBtn: home(4, 274),
  balances: group({ x: 127, y: 340, touchThrough: true }, { balances: currencyBar(0, 0) }),
  ground: hollow({ x: 24, y: 400, width: 592, height: 588 }),
  none: nothing(600),
  bar: scroller(
    { x: 24, y: 408, width: 592, height: 572, canH: false },
    { list: list({ x: 9, y: 4, layout: { type: 'tile', columns: 2, gapX: 7, gapY: 6 } }) },
  ),
});

/**
 * As wide as the scroller in the panel below, so a row fills it exactly and needs no sideways
 * scrolling. The text ends at 98 + 412 = 510, which leaves the same 14 on the right as the picture
 * has on the left.
 */
export const MiJingRzhRenderSkin = skin(524, 84, {
  slip: image('ui_json.label', { width: 524, height: 84 }),
  pic: image('', { x: 14, y: 8, width: 68, height: 68 }),
  lb: label({ x: 98, width: 412, height: 84, size: 21, bold: true, valign: 'middle', stroke: 3 }),
});

/**
 * Five whole rows are visible at a time: 5 * 84 + 4 * 7 = 448 of 480. The top of a sixth shows
 * below them, which hints that the list goes on.
 */
export const MiJingRzhPanelSkin = skin(640, 1136, {
  ...popupFrame({ x: 40, y: 240, width: 560, height: 620 }, { shade: 'bg1', close: 'btn', lang: 1007708 }),
  lb: text({ lang: 1007710, x: 60, y: 290, width: 520, height: 40, size: 22, ...centred }),
  ground: hollow({ x: 54, y: 338, width: 532, height: 496 }),
  none: nothing(480),
  bar: scroller(
    { x: 58, y: 346, width: 524, height: 480, canH: false },
    { list: list({ layout: { type: 'vertical', gap: 7 } }) },
  ),
});
