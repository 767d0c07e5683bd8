/*
 * Describes the fixed layout of the popups on a screen of 640 by 1136: which parts each one has,
 * where they stand and what they look like. The popup classes take the types of their parts from
 * these skins, so the key of a part is also the name under which the code reaches it, even inside
 * a group or a scroller. Parts whose place or size depends on the content are left incomplete here
 * or get a starting value, and the popup sets them when it shows.
 */
import { button, group, image, list, scroller, skin } from '../../engine';
import { figure } from '../anim/Figure';
import {
  closeButton,
  currencyBar,
  heading,
  hollow,
  mainButton,
  outlined,
  panelBox,
  plainButton,
  popupFrame,
  ribbon,
  shade,
  text,
  thingParts,
  tint,
} from '../kit';

/** The picture of a function, with its name below. */
export const FunRenderSkin = skin(120, 130, {
  btn: button('', {
    x: 14,
    width: 92,
    height: 92,
    labelStyle: { x: -14, y: 94, width: 120, height: 28, size: 18, bold: true, color: tint.ink },
  }),
});

export const ShowRewardPanlSkin = skin(640, 1136, thingParts(1001820, { action: plainButton }));

/**
 * Two columns and two rows inside `ground`: x is 116 or 332, and y is 592 or 638. The right column
 * ends at 532, before the edge of the ground at 548.
 */
const attribute = (column: number, row: number) =>
  text({ x: 116 + column * 216, y: 592 + row * 46, width: 200, size: 22 });

/**
 * The four attribute labels are numbered row by row, so `lb8` stands to the right of `lb7`, and
 * `lb9` below it.
 */
export const ShowRewardPanel1Skin = skin(640, 1136, {
  ...popupFrame({ x: 60, y: 250, width: 520, height: 650 }, { shade: 'bg1', title: 'tetle', close: 'btn1' }),
  halo: image('ui_json.halo', { x: 210, y: 290, width: 220, height: 180 }),
  glow: figure('', { x: 331, y: 423, scale: 0.65 }),
  figure: figure('', { x: 320, y: 412 }),
  lb: outlined({ x: 120, y: 478, width: 400, size: 26, align: 'center' }),
  tetle1: text({ x: 120, y: 534, width: 400, size: 24, bold: true, align: 'center' }),
  ground: hollow({ x: 92, y: 576, width: 456, height: 112, alpha: 0.12 }),
  lb7: attribute(0, 0),
  lb8: attribute(1, 0),
  lb9: attribute(0, 1),
  lb10: attribute(1, 1),
  power: image('ui_json.power', { y: 702, width: 80, height: 36 }),
  zdl: text({ y: 704, size: 28, bold: true }),
  lb11: outlined({ x: 110, y: 752, width: 420, align: 'center' }),
  btn: plainButton({ lang: 1001820, x: 240, y: 812 }),
});

/** The headline is a clip that `ShowRwPanel` plays at 320, 536. */
export const ShowRwPanelSkin = skin(640, 1136, {
  rwbg: shade(0.72),
  band: image('ui_json.plate', { y: 574, width: 640, height: 210 }),
  lb0: outlined({ x: 60, y: 588, width: 520, size: 20, align: 'center', color: tint.gold }),
  bar: scroller(
    { x: 43, y: 622, width: 554, height: 136, canV: false },
    { list: list({ x: 10, layout: { type: 'horizontal', gap: 21 } }) },
  ),
  leftBtn: button('btn_json.left', { x: 4, y: 644, width: 46, height: 46 }),
  rightBtn: button('btn_json.right', { x: 590, y: 644, width: 46, height: 46 }),
  title: outlined({ lang: 1002027, x: 60, y: 810, width: 520, size: 20, align: 'center', color: tint.cream }),
});

/**
 * `img`, `bar` and `btn1` have no y, because `ShowRwPanel1.fit` works it out from the number of
 * rows. The tiles must agree with the constants there: four columns with a step of 120 and rows of
 * 142. The negative `gapX` lets neighbouring cells overlap by 10. `bg1` stays outside the group,
 * so the shade does not move when `fit` centres the panel.
 */
export const ShowRwPanel1Skin = skin(640, 1136, {
  bg1: shade(),
  group: group(
    { width: 640, height: 1136, touchThrough: true },
    {
      bg: panelBox(40, 276, 560, 476),
      silk: ribbon(256),
      title: heading({ y: 264 }),
      btn: closeButton(562, 260),
      lb0: text({ x: 80, y: 346, width: 480, size: 22, align: 'center', color: tint.inkSoft }),
      img: hollow({ x: 72, width: 496 }),
      bar: scroller(
        { x: 75, width: 490, canH: false },
        { list: list({ layout: { type: 'tile', columns: 4, gapX: -10, gapY: 29 } }) },
      ),
      btn1: mainButton({ lang: 1008242, x: 240 }),
    },
  ),
});

/**
 * The panel begins at y 0 of its group, so the group's y is the panel's upper edge, and ribbon,
 * title and closing button reach above it with negative values. The heights are only a start, as
 * the ground grows with a long text.
 */
export const RulePanelSkin = skin(640, 1136, {
  bg1: shade(),
  group: group(
    { width: 640, touchThrough: true },
    {
      bg: panelBox(40, 0, 560, 500),
      silk: ribbon(-20),
      title: heading({ y: -12 }),
      btn2: closeButton(562, -16),
      txtbg: hollow({ x: 70, y: 72, width: 500, height: 300, alpha: 0.1 }),
      bar: scroller(
        { x: 94, y: 99, width: 456, height: 240, canH: false },
        { txt: text({ width: 452, lineSpacing: 9 }) },
      ),
      btn1: plainButton({ lang: 1001820, x: 240, y: 405 }),
    },
  ),
});

export const GetFromPanelSkin = skin(640, 1136, {
  ...popupFrame({ x: 60, y: 380, width: 520, height: 330 }, { shade: 'bg1', close: 'btn', lang: 1002545 }),
  note: text({ x: 90, y: 440, width: 460, align: 'center' }),
  list: list({ y: 520 }),
});

/**
 * The row for the number is even about the middle, 320: the buttons end at 228 and begin at 412,
 * each 16 away from the ground. `num` covers exactly that ground. Below, the caption is aligned to
 * the right and ends at 290, so that caption, coin and price read as one line. The balances float
 * above the frame, which starts at 360.
 */
export const BuyTimesPanelSkin = skin(640, 1136, {
  ...popupFrame({ x: 60, y: 360, width: 520, height: 404 }, { shade: 'img' }),
  note: text({ x: 92, y: 428, width: 456, align: 'center' }),
  minusBtn: button('btn_json.minus', { x: 168, y: 478, width: 60, height: 60 }),
  ground: hollow({ x: 244, y: 480, width: 152, height: 56 }),
  num: outlined({ x: 244, y: 480, width: 152, height: 56, size: 28, align: 'center', valign: 'middle' }),
  plusBtn: button('btn_json.plus', { x: 412, y: 478, width: 60, height: 60 }),
  gain: text({ x: 92, y: 546, width: 456, height: 28, align: 'center', color: tint.good }),
  line: image('ui_json.line', { x: 120, y: 580, width: 400, height: 6 }),
  caption: text({
    x: 120,
    y: 600,
    width: 170,
    height: 40,
    size: 24,
    align: 'right',
    valign: 'middle',
    lang: 1002018,
  }),
  coin: image('gold_png', { x: 300, y: 598, width: 44, height: 44 }),
  price: text({ x: 352, y: 600, width: 180, height: 40, size: 26, bold: true, valign: 'middle' }),
  buyBtn: mainButton({ x: 240, y: 674, lang: 1002227 }),
  balances: group({ x: 127, y: 284, touchThrough: true }, { balances: currencyBar(0, 0) }),
});
