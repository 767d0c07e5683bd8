/*
 * Builds the parts that `FeedPopup` works with: the target above, the fodder in a scrolling grid,
 * and the cost and buttons at the bottom. Each call makes a new object, which a popup's skin
 * spreads before adding its own parts. `btn0`, `btn1` and `max` share one place, and
 * `FeedPopup.showChoice` shows just one of them at a time.
 */
import { bitmapLabel, button, image, list, part, scroller } from '../../engine';
import { figure } from '../anim/Figure';
import {
  centred,
  currencyBar,
  goodButton,
  hollow,
  lineText,
  mainButton,
  outlined,
  popupFrame,
  still,
  tickBox,
  tint,
} from '../kit';
import { ExpBar } from './ExpBar';

/**
 * Top edge of the grid's ground when `top` is 0. A larger `top` lowers this edge and takes the
 * same amount off the height: with 40, the ground runs from 512 to 872 and is 360 high instead of
 * 400. `none0` moves by only half of `top`, 20 here, to stay near the middle of the ground.
 */
const GRID = 472;
/**
 * The bottom edge stays put, because the parts from `lb` downwards, which starts at 876, ignore
 * `top`. The scroller keeps 8 free above and below, so its height is 384 less `top`, and `top`
 * must stay well under that.
 */
const GRID_END = 872;

/**
 * The parts of a `FeedPopup`: room for the thing that is fed, and below it what it can be fed with. `top` moves all
 * of them down, to make room for parts of the popup's own.
 */
export const feedParts = (top = 0) => ({
  ...popupFrame({ x: 8, y: 84, width: 624, height: 956 }, { close: 'backBtn' }),
  goldGroup: currencyBar(246, 14),
  halo: image('ui_json.halo', { x: 200, y: 144 + top, width: 240, height: 240, alpha: 0.6, ...still }),
  nameLb: lineText({ x: 170, y: 138 + top, width: 300, height: 32, size: 24, bold: true, ...centred }),
  power: image('ui_json.power', { x: 230, y: 172 + top, width: 68, height: 26, ...still }),
  zdl: bitmapLabel({
    x: 306,
    y: 169 + top,
    width: 160,
    height: 32,
    font: 'font1_fnt',
    valign: 'middle',
    ...still,
  }),
  leftBtn: figure('youfanye', { x: 145, y: 272 + top, mirrored: true, touchEnabled: true }),
  rightBtn: figure('youfanye', { x: 495, y: 272 + top, touchEnabled: true }),
  lv: lineText({ x: 170, y: 330 + top, width: 300, height: 30, size: 22, bold: true, ...centred }),
  exp: part(ExpBar, { x: 164, y: 362 + top }),
  lb3: lineText({ x: 130, y: 396 + top, width: 180, ...centred }),
  lb4: lineText({ x: 330, y: 396 + top, width: 180, ...centred }),

  lb1: lineText({ x: 34, y: 434 + top, width: 340, bold: true }),
  setLb: lineText({
    lang: 1009148,
    x: 400,
    y: 434 + top,
    width: 160,
    align: 'right',
    color: tint.inkSoft,
    touchEnabled: true,
  }),
  set: button('btn_json.gear', { x: 570, y: 430 + top, width: 38, height: 38 }),
  ground: hollow({ x: 24, y: GRID + top, width: 592, height: GRID_END - GRID - top }),
  bar: scroller(
    { x: 24, y: GRID + 8 + top, width: 592, height: GRID_END - GRID - 16 - top, canH: false },
    { list: list({ x: 35, y: 10, layout: { type: 'tile', columns: 5, gapX: 18, gapY: 12 } }) },
  ),
  none0: outlined({
    lang: 1008506,
    x: 170,
    y: 650 + top / 2,
    width: 300,
    height: 40,
    size: 24,
    underline: true,
    color: tint.gold,
    touchEnabled: true,
    ...centred,
  }),
  lb: lineText({ x: 34, y: 876, width: 400, height: 24, size: 17, color: tint.inkSoft }),
  lb2: lineText({ x: 34, y: 898, width: 400, height: 24, size: 17, color: tint.inkSoft }),
  btn2: tickBox({ lang: '优先使用磨石', x: 446, y: 880, labelStyle: { size: 19 } }),
  coin: image('copper_png', { x: 256, y: 920, width: 34, height: 34, ...still }),
  cost: lineText({ x: 294, y: 921, width: 150, height: 32, size: 22, bold: true }),
  btn0: goodButton({ lang: 1001744, x: 230, y: 954, width: 180 }),
  btn1: mainButton({ lang: 1001718, x: 230, y: 954, width: 180 }),
  max: outlined({
    lang: 1001719,
    x: 230,
    y: 958,
    width: 180,
    height: 50,
    size: 28,
    color: tint.gold,
    ...centred,
  }),
});
