/*
 * Lays out the pages, popups and list cells of the boss rooms as plain data. A class takes its
 * skin through a static `skin` and reaches the parts by their keys, so renaming a key here breaks
 * the class that uses it. Parts are drawn in the order in which they are listed, later ones on
 * top. Pages and popups are laid out on 640 by 1136, cells on their own size. Some parts share a
 * place on purpose, and the class has to show one of them at a time.
 */
import { MapBgPanel } from '../../battle/scene/MapBgPanel';
import { button, group, image, label, list, part, scroller, skin, toggle, type Words } from '../../engine';
import { figure } from '../../ui/anim/Figure';
import { RoleHead1 } from '../../ui/cells/RoleHead1';
import {
  centred,
  goodButton,
  heading,
  hollow,
  listBox,
  mainButton,
  outlined,
  plainButton,
  popupFrame,
  ribbon,
  sign,
  still,
  text,
  tickBoxOnDark,
  tint,
} from '../../ui/kit';

/**
 * `glow` reaches 9 px beyond the picture on each side: 20 + 9 = 29 and 90 + 2 × 9 = 108. `dim`
 * lies over the picture and under `lock`, and both appear together on a closed kind.
 */
export const BossNumRenderSkin = skin(148, 148, {
  glow: image('ui_json.select', { x: 20, y: 0, width: 108, height: 108 }),
  bg: image('ui_json.ui_55', { x: 29, y: 9, width: 90, height: 90 }),
  img: image('', { x: 29, y: 9, width: 90, height: 90 }),
  dim: image('ui_json.shade', { x: 31, y: 11, width: 86, height: 86, alpha: 0.6 }),
  lock: image('ui_json.lock', { x: 54, y: 32, width: 40, height: 44 }),
  nameLb: outlined({ y: 104, width: 148, height: 30, size: 20, ...centred }),
});

/**
 * `pic` sticks out of the cell by 6 px at the top and on the right, where 46 + 44 = 90 exceeds the
 * width of 84. A list that clips tightly would cut it off.
 */
export const BossNumRender2Skin = skin(84, 64, {
  img: image('', { width: 84, height: 60 }),
  num: outlined({ width: 84, height: 58, size: 24, ...centred }),
  lock: image('ui_json.lock', { x: 58, y: 34, width: 22, height: 24 }),
  pic: image('ui_json.new', { x: 46, y: -6, width: 44, height: 28 }),
});

/**
 * Pictures placed 82 px apart have 16 px between them.
 */
const skillPlace = (x: number) => ({ x, width: 66, height: 66 });

/**
 * `fights` and `closed` cover the same strip at the bottom, so only one of them can be shown. The
 * arrows leave x 72 to 568 for `bar0`. With its gap of -2, six cells of 84 px take 6 × 84 - 5 × 2
 * = 494 of those 496 px, and further ones have to be scrolled to. `list0` starts 8 px down, which
 * leaves room for a mark that sticks out at the top of a cell.
 */
export const BossPanel2Skin = skin(640, 1136, {
  land: part(MapBgPanel, {}),
  list: list({ x: 16, y: 92, layout: { type: 'horizontal', gap: 5 } }),
  bossBg: figure('bossbg', { x: 410, y: 642, scale: 1.5 }),
  bossMc: figure('', { x: 410, y: 584, mirrored: true, scale: 1.55 }),
  silk: ribbon(252, 400),
  num: heading({ x: 120, y: 260, width: 400, size: 26 }),
  gmPic: sign('207_json.rooms', { lang: 1001854, x: 552, y: 316 }),
  note: sign('207_json.rules', { lang: 1001879, x: 552, y: 410 }),
  introBg: hollow({ x: 10, y: 312, width: 250, height: 120, alpha: 0.85, ...still }),
  lb: label({ x: 20, y: 322, width: 234, size: 19, lineSpacing: 4, color: tint.cream }),
  skills: group(
    { x: 14, y: 600, touchThrough: true },
    {
      skillPic0: image('', skillPlace(0)),
      skillPic1: image('', skillPlace(82)),
      skillPic2: image('', skillPlace(164)),
    },
  ),
  levelBg: hollow({ x: 10, y: 690, width: 620, height: 86, alpha: 0.85 }),
  leftBtn: button('btn_json.left', { x: 16, y: 708, width: 48, height: 48 }),
  rightBtn: button('btn_json.right', { x: 576, y: 708, width: 48, height: 48 }),
  bar0: scroller(
    { x: 72, y: 696, width: 496, height: 76, canV: false },
    { list0: list({ y: 8, layout: { type: 'horizontal', gap: -2 } }) },
  ),
  rewardBg: hollow({ x: 10, y: 786, width: 620, height: 128, alpha: 0.85 }),
  bar1: scroller(
    { x: 26, y: 800, width: 588, height: 100, canV: false },
    { list1: list({ layout: { type: 'horizontal', gap: 14 } }) },
  ),
  fights: group(
    { touchThrough: true },
    {
      numBg: image('ui_json.label', { x: 190, y: 926, width: 260, height: 42 }),
      num1: outlined({ x: 196, y: 926, width: 210, height: 42, size: 22, ...centred }),
      addBtn: button('btn_json.plus', { x: 410, y: 926, width: 42, height: 42 }),
      btn: mainButton({ lang: 1001851, x: 24, y: 990, width: 188, height: 72 }),
      btn0: mainButton({ lang: 1001852, x: 226, y: 990, width: 188, height: 72 }),
      btn1: mainButton({ lang: 1001853, x: 428, y: 990, width: 188, height: 72 }),
    },
  ),
  closed: group(
    { touchThrough: true },
    {
      lockBg: image('ui_json.plate', { x: 40, y: 970, width: 560, height: 90 }),
      lock: image('ui_json.lock', { x: 70, y: 992, width: 42, height: 46 }),
      lb1: outlined({ x: 120, y: 980, width: 450, height: 70, size: 22, ...centred }),
    },
  ),
});

const tabLabel = { size: 24, bold: true, color: tint.cream, stroke: 3, strokeColor: tint.lacquer };

/**
 * The frame's parts are spread in first, so the rest is drawn on it; its title and close button
 * get the keys `tetle` and `btn2`. Three rows of 68 px with gaps of 12 end at 648, above the
 * button at 680. A fourth would run into it.
 */
export const BossFjXzPanelSkin = skin(640, 1136, {
  ...popupFrame({ x: 60, y: 360, width: 520, height: 420 }, { title: 'tetle', close: 'btn2', lang: 1001874 }),
  list: list({ x: 90, y: 420, layout: { type: 'vertical', gap: 12 } }),
  btn1: mainButton({ lang: 1001853, x: 230, y: 680, width: 180, height: 66 }),
});

export const BossFjXzRenderSkin = skin(460, 68, {
  bg: image('ui_json.slip', { width: 460, height: 68 }),
  btn: toggle('btn_json.tick', { x: 14, y: 14, width: 40, height: 40, selected: 'btn_json.tickOn' }),
  lb: text({ x: 66, width: 384, height: 68, size: 21, valign: 'middle' }),
});

/**
 * Four tabs of 144 px with gaps of 3 take 585 px, which just fits over the box of 588. Scaled by
 * 0.98, a row of 588 px becomes about 576 wide. `lb` lies in the middle of the box and `time` 10
 * px to the right of `btn`.
 */
export const BossDaTPanelSkin = skin(640, 1136, {
  ...popupFrame({ x: 6, y: 120, width: 620, height: 900 }, { title: 'tetle', close: 'btn2', lang: 1001854 }),
  list0: list({ x: 24, y: 176, layout: { type: 'horizontal', gap: 3 } }),
  ...listBox(
    { x: 22, y: 240, width: 588, height: 678 },
    { scaleX: 0.98, scaleY: 0.98, layout: { type: 'vertical', gap: 4 } },
  ),
  lb: outlined({ lang: 1001878, x: 40, y: 540, width: 550, align: 'center', color: tint.cream }),
  btn: plainButton({ lang: 1001855, x: 226, y: 932, width: 180 }),
  time: outlined({ x: 416, y: 932, width: 70, height: 62, size: 24, valign: 'middle' }),
});

/**
 * The toggle takes no touches itself and only shows the state, which leaves taps to the cell
 * around it.
 */
export const BossNumRender1Skin = skin(144, 56, {
  btn: toggle('btn_json.tab', {
    width: 144,
    height: 56,
    selected: 'btn_json.tabOn',
    touchEnabled: false,
    labelStyle: tabLabel,
  }),
});

/**
 * A head is placed 6 px further left and up than the free seat it belongs to, as with 140 and 146,
 * so that it covers the seat at its own scale.
 */
const seat = (x: number) => part(RoleHead1, { x, y: 12, scaleX: 0.86, scaleY: 0.86 });
const freeSeat = (x: number) => image('207_json.seat', { x, y: 18, width: 92, height: 92 });

/**
 * Each free seat is listed before its head, so a head that is shown hides it. The second pair
 * stands 122 px to the right of the first.
 */
export const BossDaTRenderSkin = skin(588, 130, {
  slip: image('ui_json.slip', { width: 588, height: 130 }),
  bg: image('', { x: 18, y: 16, width: 90, height: 90 }),
  img: image('', { x: 18, y: 16, width: 90, height: 90 }),
  lv: outlined({ x: 14, y: 88, width: 98, size: 20, align: 'center' }),
  pic0: freeSeat(146),
  seat0: seat(140),
  pic1: freeSeat(268),
  seat1: seat(262),
  btn: goodButton({ lang: 1001859, x: 420, y: 32, width: 146, height: 62 }),
});

/**
 * `BossZudTip` writes the countdown into `cdLb` and listens to `btn`. The figure, the texts and
 * the button are all centred on x 320.
 */
export const BossZudTipSkin = skin(640, 1136, {
  ...popupFrame({ x: 90, y: 330, width: 460, height: 420 }, { lang: 1001886 }),
  mc: figure('pipeijiemian', { x: 320, y: 480, scale: 1.5 }),
  cdLb: outlined({ x: 260, y: 556, width: 120, height: 50, size: 40, ...centred, color: tint.gold }),
  lb1: text({ lang: 1001887, x: 110, y: 612, width: 420, size: 20, align: 'center', color: tint.inkSoft }),
  btn: plainButton({ lang: 1001891, x: 230, y: 660, width: 180 }),
});

/**
 * `note0`, `note` and `nameLb0` share the line under the name, so at most one of them may be
 * visible. The plate is 4 px lower than the cell, which keeps rows apart.
 */
export const BossWanjRenderSkin = skin(284, 112, {
  plate: image('ui_json.label', { width: 284, height: 108, alpha: 0.92 }),
  pic0: image('207_json.seat', { x: 10, y: 9, width: 90, height: 90 }),
  head: part(RoleHead1, { x: 4, y: 3, scaleX: 0.84, scaleY: 0.84 }),
  nameLb: outlined({ x: 112, y: 16, width: 164, height: 30, size: 20, valign: 'middle' }),
  note0: image('207_json.owner', { x: 110, y: 56, width: 90, height: 32 }),
  note: image('207_json.ready', { x: 110, y: 56, width: 90, height: 32 }),
  nameLb0: outlined({ lang: 1001863, x: 112, y: 58, width: 160, size: 20, color: tint.gold }),
});

/**
 * Both buttons made with this lie in the same place, so only one can be shown at a time. The words
 * may be a text or the number of one.
 */
const choice = (lang: Words) => plainButton({ lang, x: 198, y: 972, width: 104, height: 66 });

/**
 * The rows of heroes overlap by 42 px because of the negative `gapY`. In `list0`, two cells of 284
 * px and the gap of 12 take 580 px, which from x 30 is centred on the page. `btn` and `btn0` share
 * one place and must take turns; `btn` has no words here, so they have to be set by the panel.
 * Rewards scroll only up and down, three to a row.
 */
export const BossStartPanelSkin = skin(640, 1136, {
  land: part(MapBgPanel, {}),
  silk: ribbon(84, 400),
  lb1: heading({ x: 120, y: 92, width: 400, size: 26 }),
  list: list({ x: 8, y: 286, layout: { type: 'tile', columns: 2, gapX: 6, gapY: -42 } }),
  // Drawn over the first row of heroes, whose plumes reach up here.
  list0: list({ x: 30, y: 138, layout: { type: 'horizontal', gap: 12 } }),
  bossBg: figure('bossbg', { x: 482, y: 500 }),
  bossMc: figure('', { x: 482, y: 470, mirrored: true, scale: 1.3 }),
  lb2: outlined({ x: 330, y: 548, width: 298, size: 19, align: 'center', color: tint.gold }),
  countryBtn: button('btn_json.help', { x: 582, y: 290, width: 46, height: 46 }),
  btn1: sign('207_json.talk', { x: 556, y: 350 }),
  rewardBg: hollow({ x: 330, y: 582, width: 298, height: 238, alpha: 0.85 }),
  lb0: outlined({ lang: 1001850, x: 330, y: 588, width: 298, height: 32, ...centred }),
  bar1: scroller(
    { x: 340, y: 624, width: 280, height: 190, canH: false },
    { list1: list({ layout: { type: 'tile', columns: 3, gapX: 4, gapY: 4 } }) },
  ),
  goesOn: tickBoxOnDark({ lang: 1001027, x: 380, y: 824, width: 40 }),
  plate: image('ui_json.label', { x: 12, y: 972, width: 178, height: 66 }),
  lb3: outlined({ x: 16, y: 976, width: 170, height: 28, size: 19, ...centred }),
  zdl: outlined({ x: 16, y: 1004, width: 170, height: 28, size: 19, color: 0xffd76a, ...centred }),
  fireBtn0: choice('上阵'),
  fireBtn1: choice(1001071),
  numBg: image('ui_json.label', { x: 366, y: 876, width: 230, height: 42 }),
  num: outlined({ x: 370, y: 876, width: 186, height: 42, ...centred }),
  addBtn: button('btn_json.plus', { x: 556, y: 876, width: 42, height: 42 }),
  btn: mainButton({ x: 380, y: 964, width: 220, height: 80 }),
  btn0: plainButton({ lang: 1001862, x: 380, y: 964, width: 220, height: 80 }),
});
