/*
 * Lays out the login screen, the address and server choosers with their cells, and the user
 * agreement as plain data: each `skin` call takes a width, a height and named parts. There is no
 * behaviour here; a component takes a skin and reaches its parts by their keys, so renaming a key
 * breaks the code that uses it. Positions are absolute, so moving one part means checking those
 * that overlap it.
 */
import { button, group, image, input, label, list, scroller, skin, toggle } from '../engine';
import { beyond, mainButton, panelBox, popupFrame, shade, text, tint } from '../ui/kit';

/**
 * Spread last into `account` and `tel`, so these values win over the same keys set there.
 */
const onPlate = { bold: true, stroke: 3, strokeColor: tint.shadow };

/**
 * `img`, `account` and `change` lie inside the rectangle of `btn` (x 120 to 520, y 866 to 928) and
 * must move with it. `select2` is centred on `select1`: both have their middle at 25, 21.
 */
export const LoginPanelSkin = skin(640, 1136, {
  beyond: beyond('login_jpg', 3),
  bg: image('login_jpg', { width: 640, height: 1136 }),
  logo: image('login_json.logo', { x: 90, y: 96, width: 460, height: 190, touchEnabled: false }),
  btn: button('btn_json.ink', { x: 120, y: 866, width: 400, height: 62 }),
  img: image('load_json.load1', { x: 144, y: 884, width: 26, height: 26, touchEnabled: false }),
  account: input({
    x: 176,
    y: 878,
    width: 250,
    height: 38,
    size: 24,
    align: 'center',
    valign: 'middle',
    color: tint.cream,
    ...onPlate,
  }),
  change: label({
    lang: '换区',
    x: 430,
    y: 878,
    width: 76,
    height: 38,
    size: 19,
    align: 'center',
    valign: 'middle',
    color: tint.gold,
    touchEnabled: false,
  }),
  button: button('btn_json.red', { x: 170, y: 950, width: 300, height: 92 }),
  tip: button('btn_json.ink', {
    lang: '公告',
    x: 540,
    y: 28,
    width: 80,
    height: 46,
    labelStyle: { size: 20, bold: true, color: tint.cream },
  }),
  backBtn: button('btn_json.back', { x: 20, y: 24, width: 60, height: 60 }),
  age: image('load_json.age', { x: 24, y: 100, width: 72, height: 92 }),
  tel: label({ x: 20, y: 1100, width: 600, size: 18, align: 'center', color: tint.cream, ...onPlate }),
  userGroup: group(
    { x: 60, y: 1060, width: 520, height: 44, touchThrough: true },
    {
      select1: button('btn_json.tick', { x: 8, y: 4, width: 34, height: 34 }),
      select2: image('ui_json.check', { x: 10, y: 6, width: 30, height: 30, touchEnabled: false }),
      user: label({ x: 50, y: 8, size: 20, color: tint.cream, stroke: 2, strokeColor: tint.shadow }),
    },
  ),
  list: list({ x: 170, y: 560, width: 300, layout: { type: 'vertical', gap: 2 } }),
});

/** An address that developers can connect to. */
export const AddressRenderSkin = skin(300, 44, {
  select: toggle('btn_json.tab', {
    width: 300,
    height: 44,
    selected: 'btn_json.tabOn',
    labelStyle: { size: 18, color: tint.cream },
  }),
});

/**
 * `list` and `list1` need different keys, because nested parts are reached on the component
 * itself. Two columns of 192 take 384 of the 392 in `bar1`, and four rows of 150 with gaps of 8
 * take 624 of its 632. `none` is centred across `bar1`, at x 400.
 */
export const ChooseServerListSkin = skin(640, 1136, {
  ...popupFrame({ x: 24, y: 190, width: 592, height: 724 }, { shade: 'bg1', close: 'btn', lang: 1001306 }),
  bar: scroller(
    { x: 52, y: 256, width: 134, height: 620, canH: false },
    { list: list({ layout: { type: 'vertical', gap: -2 } }) },
  ),
  bar1: scroller(
    { x: 204, y: 250, width: 392, height: 632, canH: false },
    { list1: list({ layout: { type: 'tile', columns: 2, gapX: 0, gapY: 8 } }) },
  ),
  none: image('ui_json.nothing', { x: 280, y: 480, width: 240, height: 150 }),
});

/**
 * As wide as `bar` above. With the gap of −2 there, a row of 62 starts 60 below the one before.
 */
export const ChooseServerRenderSkin = skin(134, 62, {
  bg: image('ui_json.slip', { width: 134, height: 62 }),
  select: image('btn_json.tabOn', { width: 134, height: 62 }),
  nameLb: label({ width: 134, height: 62, size: 20, bold: true, align: 'center', valign: 'middle' }),
});

/**
 * `state` starts with the picture that `stateIcon` returns for states other than 0 and 1.
 */
export const ChooseServerRender1Skin = skin(192, 150, {
  bg: image('ui_json.slip', { width: 192, height: 150 }),
  img: image('server_json.s1', { x: 38, y: 10, width: 116, height: 92 }),
  nameLb: text({ x: 6, y: 110, width: 180, size: 19, bold: true, align: 'center' }),
  state: image('load_json.load1', { x: 158, y: 10, width: 24, height: 24 }),
  select: image('ui_json.check', { x: 8, y: 8, width: 32, height: 32 }),
});

/**
 * The scroller ends at y 860, 16 above the button, so long text never runs beneath it.
 */
export const UserAgreementSkin = skin(640, 1136, {
  bg1: shade(),
  box: panelBox(40, 160, 560, 800),
  bar: scroller(
    { x: 76, y: 210, width: 488, height: 650 },
    { body: group({ width: 488 }, { txt: text({ width: 488, size: 20, lineSpacing: 8 }) }) },
  ),
  btn: mainButton({ lang: 1000002, x: 240, y: 876 }),
});
