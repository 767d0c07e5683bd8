/*
 * Describes the layout of the egg page, its cells, a price tag, and a popup with a scrolling list.
 * Positions are fixed pixels on a page of 640 by 1136, so neighbouring parts must be moved
 * together. The page leaves the place for the eggs empty: `BOARD` says where they stand, and the
 * cell skin takes its size from there.
 */
import { eventHead } from '../../activity/offers/skins';
import { group, image, label, list, part, scroller, skin } from '../../engine';
import { figure } from '../../ui/anim/Figure';
import { GoodRender2 } from '../../ui/cells/GoodRender2';
import {
  centred,
  hollow,
  mainButton,
  outlined,
  plainButton,
  popupFrame,
  sheet,
  sign,
  still,
  text,
  tint,
} from '../../ui/kit';

/** Place of the eggs, which stand in rows of five. */
export const BOARD = { x: 30, y: 490, columns: 5, width: 116, height: 164 };

/**
 * A function, because the page needs two separate lists with the same settings, `cost` and
 * `cost0`.
 */
const cost = () => list({ y: 912, touchEnabled: false, layout: { type: 'horizontal', gap: 14 } });

/**
 * The count starts at 34, which leaves 4 pixels after the picture of 30.
 */
export const EggPriceSkin = skin(100, 30, {
  pic: image('', { width: 30, height: 30 }),
  count: outlined({ x: 34, height: 30, size: 19, valign: 'middle' }),
});

/**
 * The news text is as wide as its scroller, 518, and `canH` is off, so long news wraps and scrolls
 * only up and down.
 */
export const HuoDong5Skin = skin(640, 1136, {
  ...eventHead,
  card: image('247_json.shelf0', { x: 14, y: 366, width: 612, height: 116 }),
  lb0: outlined({
    lang: 1004832,
    x: 26,
    y: 378,
    width: 82,
    height: 92,
    size: 25,
    ...centred,
    color: tint.gold,
  }),
  list: list({ x: 112, y: 382, layout: { type: 'horizontal', gap: 12 } }),
  poolBtn: sign('btn_json.search', { lang: 1004867, x: 534, y: 384, labelStyle: { size: 17 } }),
  board: image('247_json.eggs', { x: 14, y: 486, width: 612, height: 336, ...still }),
  newsBg: hollow({ x: 14, y: 828, width: 612, height: 80 }),
  lb1: outlined({
    lang: 1004833,
    x: 20,
    y: 830,
    width: 76,
    height: 76,
    size: 22,
    ...centred,
    color: tint.gold,
  }),
  bar: scroller(
    { x: 98, y: 832, width: 518, height: 72, canH: false },
    {
      news: group(
        { width: 518 },
        { txt: label({ width: 518, size: 17, color: tint.cream, lineSpacing: 3 }) },
      ),
    },
  ),
  cost: cost(),
  cost0: cost(),
  btn: mainButton({ lang: 1004825, y: 944, width: 220, height: 62 }),
  btn0: mainButton({ lang: 1004826, y: 944, width: 220, height: 62 }),
});

/**
 * Five cells of 116 take 580, so a row from x 30 ends at 610, inside the board image that spans 14
 * to 626. Two rows of 164 reach from y 490 to 818, inside its 486 to 822. A third row would cover
 * the news.
 */
export const HuoDong5RenderSkin = skin(BOARD.width, BOARD.height, {
  cushion: image('247_json.cushion', { x: 6, y: 114, width: 104, height: 38 }),
  cup: image('247_json.247_9_2', { x: 10, y: 11, width: 96, height: 118, visible: false }),
  egg: figure('jindan', { x: 58, y: 70 }),
  prize: part(GoodRender2, { x: 58, y: 52, pivotX: 45, pivotY: 45, visible: false }),
  hammer: figure('cuizi', { x: 58, y: 70, visible: false }),
});

/**
 * The list has room for 580 in height. Three rows of 160 with gaps of 8 take 496, and a fourth
 * makes it 664, which has to scroll.
 */
export const HuoDong5Panel1Skin = skin(640, 1136, {
  ...popupFrame({ x: 60, y: 210, width: 520, height: 740 }, { lang: 1004867 }),
  bar: scroller(
    { x: 80, y: 268, width: 480, height: 580, canH: false },
    { list: list({ layout: { type: 'vertical', gap: 8 } }) },
  ),
  btn: plainButton({ lang: 1004868, x: 240, y: 864, width: 160 }),
});

/**
 * Four columns from x 30 with three gaps of 20 leave (450 - 60) / 4 = 97 pixels for a cell before
 * the row passes the right edge.
 */
export const HuoDong5Render3Skin = skin(480, 160, {
  bg: sheet({ width: 480, height: 160 }),
  title: text({ x: 20, y: 12, width: 120, size: 22, bold: true }),
  note: text({ x: 140, y: 14, width: 322, size: 18, align: 'right', color: tint.inkSoft }),
  list: list({ x: 30, y: 50, layout: { type: 'tile', columns: 4, gapX: 20, gapY: 13 } }),
});
