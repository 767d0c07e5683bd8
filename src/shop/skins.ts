/*
 * Lays out a shop tile and the popup for choosing how many to take, as plain data without
 * behaviour. Positions within a group count from that group's corner. The keys become the part
 * names that a class reaches through `Parts<typeof ...>`, so renaming one breaks the code that
 * uses it.
 */
import { button, group, image, rect, skin } from '../engine';
import {
  centred,
  currencyBar,
  hollow,
  mainButton,
  outlined,
  plainButton,
  popupFrame,
  sheet,
  text,
  tint,
} from '../ui/kit';

/**
 * Shares the y, height and text size of the quantity row, so the two steps differ in label and x
 * alone.
 */
const step = (label: string, x: number) =>
  plainButton({ label, x, y: 600, width: 66, height: 52, labelStyle: { size: 20 } });

/**
 * For parts that start out of sight and take no taps. Code that shows such a part must set
 * `visible` itself.
 */
const hidden = { visible: false, touchEnabled: false };

/**
 * The icon group is drawn at 90 × 1.18 ≈ 106, so x 20 leaves about 20 on both sides of the 146
 * wide cell. `xiangou` covers the same area as `plate` and the price, so filling both texts makes
 * them overlap. `time0` and `rate0` are not hidden with their backgrounds and show whatever text
 * they hold.
 */
export const GoodsCellSkin = skin(146, 222, {
  slip: sheet({ width: 146, height: 222 }),
  nameLb: text({ x: 11, y: 9, width: 124, height: 24, size: 18, bold: true, ...centred }),
  item: group(
    { x: 20, y: 37, width: 90, height: 90, scaleX: 1.18, scaleY: 1.18 },
    {
      bg: image('ui_json.ui_51', { width: 90, height: 90 }),
      pic: image('', { width: 90, height: 90 }),
      pic1: image('ui_json.chip', { x: 3, y: 3, width: 30, height: 30, ...hidden }),
      time: image('ui_json.label', { x: 20, y: -4, width: 50, height: 22, ...hidden }),
      time0: outlined({ x: 20, y: -4, width: 50, height: 22, size: 15, ...centred }),
      count: outlined({ y: 62, width: 84, height: 24, size: 18, align: 'right', valign: 'middle' }),
    },
  ),
  num: text({ x: 4, y: 146, width: 138, height: 22, size: 16, ...centred }),
  plate: hollow({ x: 10, y: 172, width: 126, height: 38 }),
  qian: image('', { x: 16, y: 174, width: 34, height: 34 }),
  cost: outlined({ x: 46, y: 172, width: 84, height: 38, size: 21, ...centred }),
  xiangou: outlined({ x: 10, y: 172, width: 126, height: 38, size: 15, ...centred, color: tint.gold }),
  rate: image('ui_json.tag', { x: 82, y: 34, width: 62, height: 26, ...hidden }),
  rate0: outlined({ x: 82, y: 34, width: 62, height: 26, size: 15, ...centred }),
  dim: rect({ width: 146, height: 222, color: tint.shadow, alpha: 0.35, ...hidden }),
  out: image('ui_json.sold', { x: 18, y: 58, width: 110, height: 70, ...hidden }),
});

/**
 * The quantity row runs from x 90 to 550, which leaves 30 on both sides within the frame (60 to
 * 580). Its parts are 10 or 12 apart: -10 ends at 156, minus spans 166 to 218, the field 230 to
 * 410, plus 422 to 474, and +10 starts at 484. Moving one means moving its neighbours.
 */
export const ShopUsePanelSkin = skin(640, 1136, {
  ...popupFrame(
    { x: 60, y: 290, width: 520, height: 560 },
    { shade: 'bg1', title: 'tetle', close: 'btn3', lang: 1002712 },
  ),
  item: group(
    { x: 100, y: 352, width: 90, height: 90 },
    {
      itembg: image('ui_json.ui_51', { width: 90, height: 90 }),
      pic: image('', { width: 90, height: 90 }),
      pic1: image('ui_json.chip', { x: 3, y: 3, width: 30, height: 30 }),
      count: outlined({ y: 62, width: 84, height: 24, size: 18, align: 'right', valign: 'middle' }),
    },
  ),
  lb0: text({ x: 212, y: 354, width: 330, size: 26, bold: true }),
  lb1: text({ x: 212, y: 390, width: 330, size: 20, color: tint.inkSoft }),
  lb5: text({ x: 212, y: 418, width: 330, size: 20, color: tint.inkSoft }),
  line: image('ui_json.line', { x: 100, y: 458, width: 440, height: 6 }),
  lb3: text({ x: 104, y: 474, width: 432, height: 82, size: 20, lineSpacing: 6 }),
  lb2: text({ lang: 1002711, x: 104, y: 564, width: 432, size: 20, align: 'center' }),
  btn2: step('-10', 90),
  btn4: button('btn_json.minus', { x: 166, y: 600, width: 52, height: 52 }),
  field: hollow({ x: 230, y: 600, width: 180, height: 52 }),
  numLb: outlined({ x: 230, y: 600, width: 180, height: 52, size: 28, ...centred }),
  btn0: button('btn_json.plus', { x: 422, y: 600, width: 52, height: 52 }),
  btn1: step('+10', 484),
  caption: text({
    lang: 1002018,
    x: 120,
    y: 682,
    width: 170,
    height: 40,
    size: 24,
    align: 'right',
    valign: 'middle',
  }),
  pic0: image('gold_png', { x: 300, y: 680, width: 44, height: 44 }),
  lb4: text({ x: 352, y: 682, width: 180, height: 40, size: 26, bold: true, valign: 'middle' }),
  btn: mainButton({ lang: 1002712, x: 240, y: 750 }),
  balances: group({ x: 127, y: 214, touchThrough: true }, { balances: currencyBar(0, 0) }),
});
