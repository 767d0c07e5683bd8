/*
 * Lays out the top bar, the bottom bar and the two kinds of icons. The key of a part becomes the
 * field through which the component reaches it, so renaming one here means renaming it there.
 */
import { bitmapLabel, button, group, image, label, part, skin } from '../../engine';
import { RoleHead1 } from '../../ui/cells/RoleHead1';
import { currencyBar, outlined, redDot, tint } from '../../ui/kit';

/**
 * `hp` has the same box as `hpbg`, because `TopUiModule` sets its width to a share of the 108
 * pixels of `hpbg`.
 */
export const TopUiModuleSkin = skin(640, 112, {
  strip: image('201_json.strip', { width: 640, height: 112 }),
  pic: part(RoleHead1, { x: 2, y: 0, scaleX: 0.86, scaleY: 0.86 }),
  nameLb: label({
    x: 112,
    y: 8,
    width: 190,
    height: 30,
    size: 22,
    bold: true,
    valign: 'middle',
    color: tint.cream,
  }),
  hpbg: image('ui_json.barBg', { x: 112, y: 48, width: 108, height: 14, touchEnabled: false }),
  hp: image('ui_json.barJade', { x: 112, y: 48, width: 108, height: 14, touchEnabled: false }),
  num: label({ x: 112, y: 70, width: 160, height: 24, size: 18, valign: 'middle', color: tint.gain }),
  img: image('ui_json.power', { x: 330, y: 10, width: 74, height: 34 }),
  zdl: bitmapLabel({ x: 408, y: 6, width: 220, height: 36, font: 'font1_fnt', valign: 'middle' }),
  balances: currencyBar(250, 54),
});

/** A button that leads to a place, with its red dot. */
const way = (picture: string, place: number) =>
  button(
    `202_json.${picture}`,
    { x: 12 + place * 128, y: 14, width: 104, height: 112 },
    { note: redDot(78, 0) },
  );

/**
 * `fireBtn` and `mainBtn` share the last place, at x = 12 + 4 * 128 = 524, as only one of them is
 * visible at a time.
 */
export const BottomUiModuleSkin = skin(640, 136, {
  footer: image('ui_json.footer', { width: 640, height: 136 }),
  roleBtn: way('heroes', 0),
  bagBtn: way('bag', 1),
  targetBtn: way('tasks', 2),
  shopBtn: way('shop', 3),
  fireBtn: way('city', 4),
  mainBtn: way('road', 4),
});

/**
 * Puts the name on the lowest 22 pixels of a button 88 high, with a stroke to keep it readable on
 * the picture.
 */
const iconName = {
  y: 66,
  height: 22,
  size: 17,
  bold: true,
  color: 0xfff8e6,
  stroke: 3,
  strokeColor: tint.shadow,
};

/**
 * `num` has the box of `pic0`, so the count sits in the middle of its dot. The time starts at 88,
 * right below the button.
 */
export const TopIconRenderSkin = skin(88, 112, {
  btn: button('', { x: 4, width: 80, height: 88, labelStyle: iconName }),
  pic: redDot(62, 0),
  pic0: image('ui_json.dot', { x: 58, y: -2, width: 28, height: 28, touchEnabled: false }),
  num: outlined({
    x: 58,
    y: -2,
    width: 28,
    height: 28,
    size: 16,
    align: 'center',
    valign: 'middle',
    touchEnabled: false,
  }),
  time: outlined({
    y: 88,
    width: 88,
    height: 22,
    size: 15,
    align: 'center',
    color: tint.gain,
    touchEnabled: false,
  }),
});

/**
 * The time group reaches down to 90 + 22 = 112, beyond the height of 96, so `TopIconRender1` makes
 * itself higher while it is shown.
 */
export const TopIconRender1Skin = skin(88, 96, {
  btn: button('', { width: 88, height: 88 }),
  pic: redDot(64, 0),
  tpTimeGrp: group(
    { x: -4, y: 90, width: 96, height: 22, touchEnabled: false, touchChildren: false },
    {
      tpPlate: image('ui_json.label', { width: 96, height: 22 }),
      tpTime: outlined({
        x: 16,
        width: 78,
        height: 22,
        size: 15,
        align: 'center',
        valign: 'middle',
        color: tint.gain,
      }),
    },
  ),
});
