/*
 * Describes the guild's member lists and their popups as data: each skin has a design size and a
 * map from part names to placed parts. The spreads bring in groups of parts from shared helpers,
 * so popup frames and member rows follow one pattern. Views reach the parts by these keys, so a
 * renamed key must also change in the view that uses it.
 */
import { button, image, list, scroller, skin } from '../../engine';
import {
  centred,
  goodButton,
  hollow,
  listBox,
  mainButton,
  nothing,
  outlined,
  plainButton,
  popupFrame,
  text,
  tickBox,
  tickBoxOnDark,
  tint,
} from '../../ui/kit';
import { memberParts, within } from '../joining/skins';

/**
 * The count and the tick box share the row from y 92 to 132, and the list starts below it at 140.
 * The label ends 10 units left of the box: -200 + 190 = -10.
 */
export const CountryGhPanelSkin = skin(640, 1136, {
  num: outlined({ x: 28, y: 92, width: 320, height: 40, size: 22, valign: 'middle', color: tint.gold }),
  btn: tickBoxOnDark({
    lang: 1008429,
    x: 580,
    y: 92,
    width: 40,
    labelStyle: { x: -200, width: 190, align: 'right' },
  }),
  ...listBox({ x: 12, y: 140, width: 616, height: 884 }),
});

/**
 * The buttons leave a gap of 8, as 366 + 108 = 474 and the next starts at 482. They come after the
 * spread, so they would win over shared parts with the same key.
 */
export const CountryGhRenderSkin = skin(604, 132, {
  ...memberParts(),
  gonghBtn: plainButton({ lang: 1008466, x: 366, y: 62, width: 108, height: 54, labelStyle: { size: 22 } }),
  gonghBtn1: mainButton({ lang: '管理', x: 482, y: 62, width: 108, height: 54, labelStyle: { size: 22 } }),
});

export const CountryGhPanel1Skin = skin(640, 1136, {
  ...popupFrame({ x: 70, y: 350, width: 500, height: 430 }, { close: 'btn', shade: 'bg1', lang: 1008430 }),
  nameLb: text({ x: 110, y: 408, width: 420, size: 24, bold: true, align: 'center' }),
  list: list(),
  btn1: plainButton({ lang: 1008435, x: 240, y: 698, width: 160 }),
});

export const CountryGhRender1Skin = skin(200, 78, {
  btn: mainButton({ width: 200, height: 62 }),
  time: text({ y: 58, width: 200, height: 24, size: 18, align: 'center', color: tint.bad }),
});

/**
 * The scroller lies inside `ground`, 2 units in at the sides and 6 at the top and bottom, and
 * moves only vertically.
 */
export const CountryRhPanelSkin = skin(640, 1136, {
  ...popupFrame({ x: 6, y: 150, width: 628, height: 850 }, { close: 'btn', shade: 'bg1', lang: 1008420 }),
  ground: hollow({ x: 22, y: 212, width: 596, height: 640 }),
  bar: scroller(
    { x: 24, y: 218, width: 592, height: 628, canH: false },
    { list: list({ ...within, layout: { type: 'vertical', gap: 4 } }) },
  ),
  none: nothing(440),
  btn0: tickBox({ lang: 1008421, x: 40, y: 866, width: 44, labelStyle: { size: 22, width: 400 } }),
  num: text({ x: 40, y: 922, width: 400, height: 48, valign: 'middle' }),
  addBtn: button('btn_json.gear', { x: 556, y: 920, width: 52, height: 52 }),
});

export const CountryRhRenderSkin = skin(604, 132, {
  ...memberParts(),
  CountryBtn2: plainButton({ lang: 1008446, x: 352, y: 60, width: 114, height: 56 }),
  CountryBtn1: goodButton({ lang: 1008445, x: 474, y: 60, width: 114, height: 56 }),
});

/**
 * Minus and plus stand 14 units from the number's plate on either side: 160 + 56 = 216 against
 * 230, and 230 + 180 = 410 against 424. The plate and the number have the same box, so they must
 * move together.
 */
export const CountryRhYqPanelSkin = skin(640, 1136, {
  ...popupFrame(
    { x: 70, y: 380, width: 500, height: 320 },
    { close: 'cancelBtn', shade: 'bg1', lang: 1008425 },
  ),
  lb: text({ lang: 1008422, x: 100, y: 440, width: 440, size: 20, align: 'center', color: tint.inkSoft }),
  ground: image('ui_json.label', { x: 230, y: 490, width: 180, height: 52 }),
  num: outlined({ x: 230, y: 490, width: 180, height: 52, size: 26, ...centred }),
  btn1: button('btn_json.minus', { x: 160, y: 488, width: 56, height: 56 }),
  btn0: button('btn_json.plus', { x: 424, y: 488, width: 56, height: 56 }),
  btn: mainButton({ lang: 1008447, x: 230, y: 598, width: 180 }),
});
