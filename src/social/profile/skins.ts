/*
 * Lays out a profile window of 640 by 1136, the pages that go inside it and the cells for their
 * lists. The window's `pages` group is 560 by 600, and the three page skins have that same size,
 * so a change to one means a change to the others. Small local helpers give repeated captions,
 * fields and sliders the same look, and leave just the position to the caller.
 */
import { group, image, list, part, scroller, skin, slider } from '../../engine';
import { figure } from '../../ui/anim/Figure';
import { RoleHead1 } from '../../ui/cells/RoleHead1';
import {
  centred,
  entry,
  goodButton,
  hollow,
  mainButton,
  nothing,
  outlined,
  plainButton,
  popupFrame,
  text,
  tint,
} from '../../ui/kit';

const small = { width: 130, height: 50, labelStyle: { size: 20 } };

/**
 * `btn0` and `btn1` lie on the same spot, so one of them has to be hidden while the other is in
 * use. The bar `hp` sits 2 inside `hpBg` on each side (532 - 4 = 528), so 528 is the width of a
 * full bar, and `lb5` covers the whole background to centre its text on it.
 */
export const SingleRoleModuleSkin = skin(640, 1136, {
  ...popupFrame({ x: 24, y: 110, width: 592, height: 910 }, { title: 'tetle', shade: 'bg1', lang: 1003900 }),
  head: part(RoleHead1, { x: 50, y: 160, touchEnabled: false, touchChildren: false }),
  lb: text({ x: 190, y: 164, width: 250, size: 28, bold: true }),
  power: image('ui_json.power', { x: 188, y: 204, width: 58, height: 26 }),
  zdl: text({ x: 254, y: 204, width: 180, size: 24, bold: true, color: tint.accent }),
  lb0: text({ x: 190, y: 238, width: 250, size: 20 }),
  lb6: text({ x: 190, y: 266, width: 250, size: 20, color: tint.inkSoft }),
  btn: plainButton({ lang: 1003918, x: 452, y: 240, ...small }),
  btn0: plainButton({ lang: 1003964, x: 452, y: 170, ...small }),
  btn1: goodButton({ lang: 1003963, x: 452, y: 170, ...small }),
  hpBg: image('ui_json.barBg', { x: 54, y: 304, width: 532, height: 24 }),
  hp: image('ui_json.barGold', { x: 56, y: 306, width: 528, height: 20 }),
  lb5: outlined({ x: 54, y: 304, width: 532, height: 24, size: 17, align: 'center', valign: 'middle' }),
  list: list({ x: 52, y: 344, layout: { type: 'horizontal', gap: 6 } }),
  pages: group({ x: 40, y: 394, width: 560, height: 600, touchThrough: true }, {}),
});

/**
 * The scroller leaves the same margin on opposite sides: 6 + 548 + 6 = 560 across and 8 + 584 + 8
 * = 600 down. The list is scaled to 0.9, so its gaps shrink with its cells: 8 becomes 7.2 on the
 * page.
 */
export const SingleHeroPanelSkin = skin(560, 600, {
  ground: hollow({ width: 560, height: 600 }),
  none: nothing(200),
  bar: scroller(
    { x: 6, y: 8, width: 548, height: 584, canH: false },
    {
      list: list({
        x: 6,
        y: 6,
        scaleX: 0.9,
        scaleY: 0.9,
        layout: { type: 'tile', columns: 4, gapX: 8, gapY: 18 },
      }),
    },
  ),
});

const caption = (lang: number, y: number) => text({ lang, x: 24, y, width: 200, size: 24, bold: true });
/**
 * A slider is 40 high and goes 4 above the caption it belongs to, as with 400 and 404, to bring
 * the two in line.
 */
const volume = (y: number) =>
  slider({ track: 'ui_json.barBg', thumb: 'btn_json.knob', x: 200, y, width: 320, height: 40 });
/**
 * The text entry goes 2 below the top of its field: `field(66)` reaches from 66 to 116, and its
 * entry from 68 to 114.
 */
const field = (y: number) => hollow({ x: 24, y, width: 350, height: 50 });

/**
 * The second form repeats the first 192 lower: caption 26 and 218, field 66 and 258, entry 68 and
 * 260, button 60 and 252. Move the parts of a form together to keep them aligned.
 */
export const SingleShZhPanelSkin = skin(560, 600, {
  lb: caption(1003931, 26),
  field: field(66),
  nameLb: entry({ x: 40, y: 68, width: 320, height: 46 }),
  btn: mainButton({ lang: 1003941, x: 394, y: 60, width: 146 }),
  lb3: text({ x: 26, y: 126, width: 350, size: 18, color: tint.inkSoft }),
  img: image('', { x: 412, y: 122, width: 34, height: 34 }),
  cost: text({ x: 452, y: 128, width: 90, size: 20 }),
  line: image('ui_json.line', { x: 20, y: 184, width: 520, height: 6 }),
  lb0: caption(1003932, 218),
  field0: field(258),
  nameLb0: entry({ lang: 1003943, x: 40, y: 260, width: 320, height: 46 }),
  btn0: goodButton({ lang: 1003942, x: 394, y: 252, width: 146 }),
  line0: image('ui_json.line', { x: 20, y: 350, width: 520, height: 6 }),
  lb2: caption(1003933, 404),
  bgyinliang: volume(400),
  lb4: caption(1003934, 486),
  bgyinliang0: volume(482),
});

/**
 * The width of 130 is also the step between columns, so the text at x 152 ends where the one at
 * 282 begins.
 */
const effect = (x: number, y: number) => text({ x, y, width: 130, size: 18, color: tint.good });

/**
 * `titleGroup` and `pictures` fill the same area below the strip (54 + 546 = 600). `pictures`
 * starts hidden, and whoever shows it has to hide the other. Nested parts are reached by name from
 * the component itself, as `PaiHangRwPanel` does with its `list` inside `bar`, so names must
 * differ across the whole skin: hence `list`, `list0` and `list1`.
 */
export const SingleTitlePanelSkin = skin(560, 600, {
  strip: hollow({ width: 560, height: 48 }),
  list0: list({ x: 10, y: 5, scaleX: 0.84, scaleY: 0.84, layout: { type: 'horizontal', gap: 6 } }),
  titleGroup: group(
    { y: 54, width: 560, height: 546, touchThrough: true },
    {
      plate: image('ui_json.slip', { width: 560, height: 166 }),
      role: part(RoleHead1, { x: 16, y: 16, touchEnabled: false, touchChildren: false }),
      titleLb: text({ x: 152, y: 16, width: 240, size: 25, bold: true }),
      lb3: text({
        lang: 1009050,
        x: 412,
        y: 18,
        width: 132,
        height: 28,
        size: 18,
        color: tint.inkSoft,
        ...centred,
      }),
      nameLb: text({ x: 152, y: 52, width: 390, size: 19, color: tint.inkSoft }),
      lb4: text({ lang: 1009051, x: 152, y: 88, width: 130, size: 18, color: tint.inkSoft }),
      lb0: effect(152, 112),
      lb1: effect(282, 112),
      lb2: effect(152, 136),
      wearBtn: mainButton({ x: 412, y: 92, width: 132, height: 56 }),
      ground: hollow({ y: 172, width: 560, height: 374 }),
      bar: scroller(
        { x: 6, y: 180, width: 548, height: 358, canH: false },
        { list: list({ x: 3, layout: { type: 'tile', columns: 3, gapX: 6, gapY: 6 } }) },
      ),
    },
  ),
  pictures: group(
    { y: 54, width: 560, height: 546, visible: false, touchThrough: true },
    {
      ground1: hollow({ width: 560, height: 546 }),
      bar1: scroller(
        { x: 6, y: 8, width: 548, height: 530, canH: false },
        { list1: list({ x: 3, y: 4, layout: { type: 'tile', columns: 5, gapX: 8, gapY: 8 } }) },
      ),
    },
  ),
});

/**
 * Three of these cells fit across the titles' scroller: 3 × 177 + 2 × 6 = 543, and with the list's
 * x of 3 that is 546 of 548. The `click` frame reaches 3 beyond the cell on each side, so 183 is
 * 177 + 6.
 */
export const SingleTitleRenderSkin = skin(177, 158, {
  bg: image('ui_json.slip', { width: 177, height: 158 }),
  click: image('ui_json.select', { x: -3, y: -3, width: 183, height: 164, visible: false }),
  mc: figure('', { x: 88, y: 74 }),
  lock: image('ui_json.lock', { x: 70, y: 52, width: 38, height: 44 }),
  inUse: outlined({
    lang: 1002518,
    x: 4,
    y: 4,
    width: 64,
    height: 26,
    size: 17,
    ...centred,
    color: tint.gain,
  }),
});

/**
 * Five of these fit across the pictures' scroller: 5 × 102 + 4 × 8 = 542, or 545 of 548 with the
 * list's x. `pic` is inset by 5 in `bg`, which leaves the border visible.
 */
export const SingleRoleRender1Skin = skin(102, 130, {
  bg: image('ui_json.ui_52', { x: 3, y: 3, width: 96, height: 96 }),
  pic: image('', { x: 8, y: 8, width: 86, height: 86 }),
  selectPic: image('ui_json.select', { x: -3, y: -3, width: 108, height: 108, visible: false }),
  nameLb: outlined({ y: 102, width: 102, height: 26, size: 18, ...centred }),
});
