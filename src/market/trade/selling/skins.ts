/*
 * Describes as plain data the supply shop, a player's stall and the two popups that ask before
 * selling. Headings take their x and width from COLUMNS, as the rows do, so that both move
 * together. In the popup that sells everything, rows and headings are both scaled by 0.92 from x
 * 42, which puts the held column at 42 + 0.92 × 252, about 274, in both; changing one scale or
 * origin alone would pull them apart.
 */
import { group, image, label, list, part, scroller, skin } from '../../../engine';
import { figure } from '../../../ui/anim/Figure';
import { RoleHead1 } from '../../../ui/cells/RoleHead1';
import {
  centred,
  goodButton,
  hollow,
  lineText,
  listBox,
  mainButton,
  outlined,
  plainButton,
  popupFrame,
  redDot,
  sign,
  stepper,
  still,
  text,
  tint,
} from '../../../ui/kit';
import { marketFrame } from '../../MarketPopup';
import { COLUMNS } from './rowSkin';

/** The heading of a column. */
const column = (y: number, lang: number, { x, width }: { x: number; width: number }) =>
  outlined({ lang, x: x + 18, y, width, height: 26, size: 18, color: tint.gold, ...centred, ...still });

/**
 * The result is spread into a skin, so lb0 and lb1 become parts of that skin, and a later key of
 * the same name would replace them. The y is chosen against the list box: 286 lies 32 above the
 * box at 318, and 320 lies 30 above the box at 350. The held heading starts at 252 + 18 = 270 and
 * is 72 wide.
 */
const columns = (y: number) => ({
  lb0: column(y, 1008938, COLUMNS.held),
  lb1: column(y, 1008939, COLUMNS.price),
});

/**
 * Some parts have no key here because they come in through the spreads of marketFrame, listBox and
 * columns; check those before adding a name. Within greeting, too, several objects are spread into
 * one, and on a shared key the later one wins. The keeper and his bubble stand above the tabs of
 * list0 at 268, and lb2 lies across the list area but starts hidden.
 */
export const ShiChangShopPanelSkin = skin(640, 1136, {
  ...marketFrame('room_market_jpg', 'wz_json.102'),
  keeper: figure('zahuoren', { x: 110, y: 212, scale: 1.2 }),
  bubble: image('ui_json.bubble', { x: 186, y: 104, width: 320, height: 84, ...still }),
  greeting: text({
    ...{ lang: '货物、原料，小店样样都收！', x: 204, y: 108, width: 284, height: 64, size: 20 },
    ...{ lineSpacing: 4, ...centred, ...still },
  }),
  btn0: sign('273_json.tasks', { lang: 1008936, x: 540, y: 104 }, { note: redDot(54, -4) }),
  list0: list({ x: 24, y: 268, layout: { type: 'horizontal', gap: 8 } }),
  ...listBox({ x: 12, y: 318, width: 616, height: 716 }, { middle: 540 }),
  ...columns(286),
  lb2: outlined({
    lang: 1008941,
    x: 120,
    y: 700,
    width: 400,
    size: 22,
    align: 'center',
    visible: false,
    ...still,
  }),
  btn: mainButton({ lang: 1008940, x: 210, y: 1046, width: 220, height: 70 }),
});

/** The label of a line on a stall's sign; `counted`: its number. */
const line = (lang: number, x: number, y: number) =>
  lineText({ lang, x, y, width: 112, height: 32, color: tint.inkSoft });
/**
 * The width matters where something stands to the right. lb16 starts at 322, after the icon img3,
 * and passes 100 so that it ends at 422, before btn0 at 436; the usual 170 would run to 492, under
 * the button.
 */
const counted = (x: number, y: number, width = 170) =>
  lineText({ x, y, width, height: 32, size: 21, bold: true });

/**
 * Two pairs of groups share their space. own and other both fill the strip on the slip, one for
 * the player's own stall and one for somebody else's, and wares and log both fill the area below,
 * where log starts hidden. The panel has to show one of each pair and hide the other. Parts inside
 * a group are read straight from the panel, as in stall.lb14, so a name must be unique across the
 * whole skin and not just within its group; that is why the labels of own and other have different
 * numbers.
 */
export const ShiChangShopPanel1Skin = skin(640, 1136, {
  ...marketFrame('room_terrace_jpg', 'wz_json.103'),
  slip: image('ui_json.slip', { x: 12, y: 92, width: 616, height: 168 }),
  own: group(
    { touchThrough: true },
    {
      keeper: figure('shenmiren', { x: 92, y: 188, scale: 1.05 }),
      lb17: text({ x: 176, y: 98, width: 240, height: 40, size: 27, bold: true, valign: 'middle' }),
      lb11: line(1008956, 176, 146),
      lb14: counted(284, 146),
      lb15: line(1008957, 176, 186),
      img3: image('', { x: 282, y: 184, width: 36, height: 36, ...still }),
      lb16: counted(322, 186, 100),
      btn0: mainButton({ lang: 1008950, x: 436, y: 168, width: 172, height: 58 }),
      cdLb: text({
        x: 420,
        y: 228,
        width: 204,
        height: 22,
        size: 16,
        color: tint.inkSoft,
        ...centred,
        ...still,
      }),
      gift: figure('', { x: 474, y: 144, scale: 0.56 }),
    },
  ),
  other: group(
    { touchThrough: true },
    {
      pic: part(RoleHead1, { x: 36, y: 106 }),
      nameLb: text({ x: 176, y: 98, width: 240, height: 40, size: 27, bold: true, valign: 'middle' }),
      lb7: line(1008968, 176, 146),
      lb9: counted(284, 146),
      lb8: line(1008969, 176, 186),
      lb10: counted(284, 186),
    },
  ),
  btn1: sign('273_json.chat', { lang: 1008925, x: 534, y: 92 }),
  list0: list({ x: 24, y: 270, layout: { type: 'horizontal', gap: 8 } }),
  lb12: outlined({
    lang: 1008955,
    x: 270,
    y: 274,
    width: 350,
    height: 36,
    size: 18,
    align: 'right',
    valign: 'middle',
  }),
  wares: group(
    { touchThrough: true },
    {
      ...listBox({ x: 12, y: 350, width: 616, height: 774 }, { middle: 600 }),
      lb: column(320, 1008937, COLUMNS.goods),
      ...columns(320),
      lb2: column(320, 1008958, COLUMNS.change),
    },
  ),
  log: group(
    { touchThrough: true, visible: false },
    {
      sheet: image('273_json.sheet', { x: 14, y: 324, width: 612, height: 796 }),
      noLog: image('ui_json.nothing', { x: 200, y: 600, width: 240, height: 150, visible: false, ...still }),
      logBar: scroller(
        { x: 44, y: 348, width: 552, height: 748, canH: false },
        {
          area: group(
            { width: 552 },
            { txt: label({ width: 552, size: 20, color: tint.ink, lineSpacing: 10 }) },
          ),
        },
      ),
    },
  ),
});

/** Sells everything that the supply shop takes, at once. */
export const ShiChangShopUsePanelSkin = skin(640, 1136, {
  ...popupFrame(
    { x: 20, y: 190, width: 600, height: 790 },
    { shade: 'bg1', close: 'backBtn', title: 'tetle', lang: 1008942 },
  ),
  ground: hollow({ x: 36, y: 270, width: 568, height: 560 }),
  bar: scroller(
    { x: 42, y: 278, width: 556, height: 544, canH: false },
    { list: list({ scaleX: 0.92, scaleY: 0.92, layout: { type: 'vertical', gap: 4 } }) },
  ),
  heads: group(
    { x: 42, y: 234, scaleX: 0.92, scaleY: 0.92, ...still },
    {
      lb: lineText({ lang: 1008937, x: 12, width: 240, color: tint.inkSoft, ...centred }),
      lb0: lineText({ lang: 1008938, ...COLUMNS.held, color: tint.inkSoft, ...centred }),
      lb1: lineText({ lang: 1008939, ...COLUMNS.price, color: tint.inkSoft, ...centred }),
      lb2: lineText({ lang: 1008977, x: 490, width: 108, color: tint.inkSoft, ...centred }),
    },
  ),
  num0: lineText({ lang: 1008943, x: 170, y: 842, width: 130, height: 40, size: 22, align: 'right' }),
  img0: image('', { x: 308, y: 840, width: 44, height: 44 }),
  num: lineText({ x: 358, y: 842, width: 180, height: 40, size: 28, bold: true, color: tint.good }),
  btn0: plainButton({ lang: 1008944, x: 130, y: 890 }),
  btn: goodButton({ lang: 1008945, x: 350, y: 890 }),
});

/** Asks how many of some goods to sell. */
export const ShiChangShopUsePanel1Skin = skin(640, 1136, {
  ...popupFrame(
    { x: 70, y: 330, width: 500, height: 440 },
    { shade: 'bg1', close: 'btn3', title: 'tetle', lang: 1008946 },
  ),
  itembg: image('', { x: 110, y: 392, width: 90, height: 90 }),
  pic: image('', { x: 110, y: 392, width: 90, height: 90 }),
  nameLb: text({ x: 220, y: 396, width: 310, height: 36, size: 26, bold: true }),
  heldLb: text({ x: 220, y: 440, width: 310, height: 30, size: 20, color: tint.inkSoft }),
  counter: stepper(516),
  lb2: lineText({ lang: 1008943, x: 170, y: 594, width: 130, height: 44, size: 22, align: 'right' }),
  pic0: image('', { x: 308, y: 594, width: 44, height: 44 }),
  lb4: lineText({ x: 358, y: 594, width: 180, height: 44, size: 28, bold: true, color: tint.good }),
  btn1: plainButton({ lang: 1008944, x: 140, y: 674 }),
  btn: goodButton({ lang: 1008945, x: 340, y: 674 }),
});
