import { button, image, list, rect, scroller, skin } from '../../engine';
import { figure } from '../../ui/anim/Figure';
import {
  centred,
  hollow,
  mainButton,
  nothing,
  outlined,
  plainButton,
  popupFrame,
  text,
  tint,
} from '../../ui/kit';
import { priceButton } from '../realMoney';

const hidden = { visible: false, touchEnabled: false };

/** The player's balance of dragon coins, with a button to buy more. */
const dragonCoins = (x: number, y: number) => ({
  plate: image('ui_json.label', { x: x + 8, y, width: 170, height: 36 }),
  coin: image('dragon_coin_png', { x, y: y - 4, width: 44, height: 44 }),
  count: outlined({ x: x + 40, y, width: 104, height: 36, size: 20, ...centred }),
  btn0: button('btn_json.plus', { x: x + 146, y: y - 2, width: 40, height: 40, visible: false }),
});

export const GoodsPageSkin = skin(640, 950, {
  lb0: outlined({ x: 20, y: 90, width: 400, height: 52, size: 20, valign: 'middle', color: tint.cream }),
  ...dragonCoins(434, 96),
  btn: plainButton({ lang: 1005313, x: 490, y: 146, width: 130, height: 46, visible: false }),
  btn1: plainButton({ lang: 1005317, x: 490, y: 146, width: 130, height: 46, visible: false }),
  time: outlined({ x: 20, y: 150, width: 400, height: 36, size: 20, valign: 'middle', color: tint.gold }),
  ground: hollow({ x: 6, y: 204, width: 628, height: 800, alpha: 0.6 }),
  bar: scroller({ x: 6, y: 212, width: 628, height: 784, canH: false }, { list: list({ x: 10, y: 4 }) }),
  none: nothing(520),
});

export const PackRowSkin = skin(608, 150, {
  slip: image('ui_json.slip', { width: 608, height: 150 }),
  lb: text({ x: 20, y: 12, width: 380, height: 26, size: 20, bold: true, valign: 'middle' }),
  bar: scroller(
    { x: 18, y: 46, width: 390, height: 92, canV: false },
    { list: list({ layout: { type: 'horizontal', gap: 6 } }) },
  ),
  more: button('btn_json.help', { x: 200, y: 8, width: 34, height: 34, visible: false }),
  zhk: image('activity_json.act_zk8', { x: 352, y: 6, width: 60, height: 60, ...hidden }),
  num: text({ x: 420, y: 22, width: 176, height: 24, size: 17, color: tint.inkSoft, ...centred }),
  btn: priceButton({ x: 428, y: 58, width: 160 }),
});

const icon = {
  bg: image('ui_json.ui_51', { width: 90, height: 90 }),
  pic: image('', { width: 90, height: 90 }),
};
const select = image('ui_json.select', { x: -5, y: -5, width: 100, height: 100, ...hidden });

export const SaleCellSkin = skin(90, 90, {
  ...icon,
  select,
  sub: image('ui_json.tag', { x: 24, y: -6, width: 70, height: 26, ...hidden }),
  lb: outlined({ x: 24, y: -6, width: 70, height: 26, size: 15, ...centred }),
});

const row = (y: number) => list({ x: 8, y, layout: { type: 'horizontal', gap: 10 } });
const along = { x: 12, width: 600, canV: false };

export const ShenMiShopPanelSkin = skin(640, 950, {
  ...dragonCoins(434, 96),
  heroes: hollow({ x: 12, y: 146, width: 616, height: 100, alpha: 0.5 }),
  bar: scroller({ ...along, y: 146, height: 100 }, { heros: row(5) }),
  halo: image('ui_json.halo', { x: 140, y: 300, width: 360, height: 360 }),
  mc: figure('', { x: 320, y: 470, scale: 0.62 }),
  ground: hollow({ x: 12, y: 690, width: 616, height: 314 }),
  nameLb: outlined({ x: 20, y: 818, width: 600, size: 24, align: 'center', color: tint.gold }),
  bar0: scroller({ ...along, y: 700, height: 116 }, { heros0: row(10) }),
  price: image('dragon_coin_png', { x: 216, y: 856, width: 40, height: 40 }),
  cost: outlined({ x: 262, y: 858, height: 36, size: 26, valign: 'middle' }),
  cost0: outlined({ x: 350, y: 858, height: 36, size: 20, valign: 'middle', color: 0xb8a488 }),
  xian: rect({ x: 346, y: 875, width: 60, height: 3, color: 0xff6a5a, ...hidden }),
  num: outlined({ x: 16, y: 861, width: 186, height: 30, size: 18, ...centred }),
  time: outlined({ x: 430, y: 861, width: 194, height: 30, size: 18, ...centred, color: tint.gold }),
  btn: mainButton({ lang: 1005309, x: 240, y: 920 }),
  none: nothing(740),
});

const draw = (x: number, lang: number) => ({
  btn: mainButton({ lang, x, y: 880, width: 210 }),
  coin: image('dragon_coin_png', { x: x + 44, y: 936, width: 36, height: 36 }),
  points: outlined({ x, y: 968, width: 210, height: 24, size: 17, bold: false, ...centred, color: 0xd8c7a8 }),
});
const one = draw(80, 1005334);
const ten = draw(350, 1005335);

export const ShenMiRolePanelSkin = skin(640, 950, {
  halo: image('ui_json.halo', { x: 110, y: 230, width: 420, height: 420 }),
  mc: figure('', { x: 320, y: 452, scale: 0.74, touchEnabled: true }),
  ...dragonCoins(434, 96),
  pointsPlate: image('ui_json.label', { x: 242, y: 96, width: 170, height: 36 }),
  point: image('hero_point_png', { x: 234, y: 92, width: 44, height: 44 }),
  countLb: outlined({ x: 274, y: 96, width: 130, height: 36, size: 20, ...centred }),
  viewBtn: plainButton({ lang: 1005332, x: 20, y: 682, width: 140, height: 50 }),
  exchangeBtn: plainButton(
    { lang: 1005333, x: 480, y: 682, width: 140, height: 50 },
    { note: image('ui_json.dot', { x: 122, y: -6, width: 24, height: 24, ...hidden }) },
  ),
  lb: button('btn_json.help', { x: 22, y: 92, width: 46, height: 46 }),
  nameLb: outlined({ x: 120, y: 696, width: 400, size: 30, align: 'center' }),
  time: outlined({ x: 120, y: 660, width: 400, size: 20, align: 'center', color: tint.gold }),
  ground: hollow({ x: 40, y: 744, width: 560, height: 258 }),
  barBg: image('ui_json.barBg', { x: 185, y: 770, width: 273, height: 24 }),
  hp: image('ui_json.barGold', { x: 187, y: 772, width: 269, height: 20, ...hidden }),
  lb1: outlined({ x: 60, y: 806, width: 520, height: 60, size: 20, ...centred }),
  recruitBtn: one.btn,
  coin0: one.coin,
  get0: one.points,
  count0: outlined({ x: 166, y: 936, height: 36, size: 20, valign: 'middle' }),
  allBtn: ten.btn,
  coin1: ten.coin,
  get1: ten.points,
  count1: outlined({ x: 436, y: 936, height: 36, size: 20, valign: 'middle' }),
});

export const ShenMiRolePanel1Skin = skin(640, 1136, {
  ...popupFrame({ x: 40, y: 250, width: 560, height: 620 }, { lang: 1002918 }),
  bar: scroller(
    { x: 62, y: 310, width: 516, height: 530, canH: false },
    { list: list({ x: 8, y: 10, layout: { type: 'tile', columns: 4, gapX: 26, gapY: 16 } }) },
  ),
});
