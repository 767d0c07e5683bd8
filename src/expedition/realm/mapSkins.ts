/*
 * Lays out the scrolling land, the city markers and the mist over closed areas. The parts of the
 * mist's sign are centred on its own origin, for example x -200 with width 400, so whoever places
 * the sign gives the point for its middle. The sign takes no touches. Decorative parts are spread
 * with still, while a city's pic is not.
 */
import { button, group, image, scroller, skin } from '../../engine';
import { figure } from '../../ui/anim/Figure';
import { centred, outlined, redDot, still, tint } from '../../ui/kit';
import { LAND } from './land';

/** How much more of the map tall phones show above and below. */
const BEYOND = 212;

/** A city on the map. */
export const YtTianxiaRenderSkin = skin(150, 150, {
  pic: image('', { x: 10, width: 130, height: 110 }),
  hint: figure('tuijian1', { x: 75, y: 2, scale: 0.5 }),
  gift: figure('yuanbaotishi', { x: 150, y: 92, scale: 0.72 }),
  attack: image('215_json.attack', { x: 50, y: 22, width: 50, height: 50, ...still }),
  flag: image('', { x: 104, y: -8, width: 46, height: 62, ...still }),
  plate: image('ui_json.label', { x: 5, y: 100, width: 140, height: 50, ...still }),
  nameLb: outlined({ x: 5, y: 101, width: 140, height: 26, size: 18, ...centred, ...still }),
  lordLb: outlined({ x: 5, y: 125, width: 140, height: 22, size: 15, ...centred, ...still }),
});

/** Mist over an area that is still closed. */
export const AreaMistSkin = skin(780, 690, {
  mist: image('215_mist_png', { width: 780, height: 690 }),
  sign: group(
    { touchEnabled: false, touchChildren: false },
    {
      lock: image('ui_json.lock', { x: -24, y: -92, width: 48, height: 58 }),
      nameLb: outlined({ x: -200, y: -30, width: 400, height: 56, size: 42, color: tint.gold, ...centred }),
      timeLb: outlined({ x: -200, y: 30, width: 400, height: 34, size: 22, ...centred }),
    },
  ),
});

/**
 * The view is 1136 + 2 * 212 = 1560 high and starts at -212, and its content is 1880 + 424 = 2304
 * high. The land fills y 212 to 2092 of that. A scaleY of -1 draws a picture upwards from its y,
 * so one mirrored copy ends at 212 and the other, placed at 3972, ends at 2092. Equal edges
 * therefore meet and no seam shows. Cities start at 212 + 130 = 342, so a city's own y counts from
 * there. Bouncing is off, which keeps the view from being pulled past the content.
 */
export const YtTianxiaPanelSkin = skin(640, 1136, {
  bar: scroller(
    { y: -BEYOND, width: 640, height: 1136 + 2 * BEYOND, bounce: false },
    {
      group: group(
        { width: LAND.width, height: LAND.height + 2 * BEYOND, touchThrough: true },
        {
          above: image('215_land_jpg', {
            ...{ y: BEYOND, width: LAND.width, height: LAND.height, scaleY: -1 },
            ...still,
          }),
          below: image('215_land_jpg', {
            ...{ y: BEYOND + 2 * LAND.height, width: LAND.width, height: LAND.height, scaleY: -1 },
            ...still,
          }),
          land: image('215_land_jpg', { y: BEYOND, width: LAND.width, height: LAND.height, ...still }),
          cities: group({ y: BEYOND + LAND.top, touchThrough: true }, {}),
        },
      ),
    },
  ),
  plate: image('ui_json.label', { x: 12, y: 942, width: 300, height: 76, ...still }),
  seasonLb: outlined({ x: 28, y: 946, width: 280, height: 34, size: 18, valign: 'middle', ...still }),
  triesLb: outlined({ x: 28, y: 980, width: 220, height: 34, size: 18, valign: 'middle', ...still }),
  buyBtn: button('btn_json.plus', { x: 262, y: 976, width: 42, height: 42 }),
  collect: group(
    { x: 512, y: 884, width: 120, height: 140 },
    {
      halo: image('ui_json.halo', { x: -10, y: -22, width: 140, height: 140, ...still }),
      chest: image('215_json.income', { x: 12, width: 96, height: 96 }),
      lb: outlined({ lang: 1009307, y: 90, width: 120, height: 26, size: 20, ...centred }),
      timeLb: outlined({ y: 116, width: 120, height: 22, size: 16, color: tint.gold, ...centred }),
      dot: redDot(92, 0),
    },
  ),
});
