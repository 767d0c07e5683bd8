import { button, group, image, scroller, skin } from '../../../engine';
import { figure } from '../../../ui/anim/Figure';
import { centred, goodButton, outlined, redDot, sign, still, tint } from '../../../ui/kit';
import { FEET } from './BackyardRoleRender';
import { LAND } from './bydMapUtil';

/** How much more of the land tall phones show above, and below. */
const BEYOND = 212;

/** The sign on the roof of a building: its name, a red dot, and how many guests are served there and wait. */
export const YardSignSkin = skin(150, 62, {
  plate: image('271_json.sign', { width: 150, height: 36 }),
  nameLb: outlined({ x: 8, width: 134, height: 36, size: 19, color: tint.gold, ...centred, ...still }),
  lock: image('ui_json.lock', { x: -14, y: 0, width: 30, height: 36, ...still }),
  gNote: redDot(134, -8),
  numGrp: group(
    { x: 0, y: 37, width: 74, height: 25, touchEnabled: false, touchChildren: false },
    {
      ground: image('ui_json.label', { width: 74, height: 25 }),
      icon: image('271_json.served', { x: 6, y: 2, width: 22, height: 22 }),
      num: outlined({ x: 26, width: 42, height: 25, size: 17, ...centred }),
    },
  ),
  gNumGrp: group(
    { x: 76, y: 37, width: 74, height: 25, touchEnabled: false, touchChildren: false },
    {
      ground: image('ui_json.label', { width: 74, height: 25 }),
      icon: image('271_json.waiting', { x: 6, y: 2, width: 22, height: 22 }),
      gNum: outlined({ x: 26, width: 42, height: 25, size: 17, ...centred }),
    },
  ),
});

/** Shows that guests of a service are done. A tap sees them off. Its middle is at 45, 45. */
export const CollectSignSkin = skin(90, 90, {
  icon: figure('lingqutishi', { x: 45, y: 45 }),
  num: outlined({ x: 46, y: 56, width: 50, height: 28, size: 22, color: tint.gold, ...centred, ...still }),
});

export const BackyardPanelSkin = skin(640, 1136, {
  sceneBar: scroller(
    { y: -BEYOND, width: 640, height: 1136 + 2 * BEYOND, bounce: false },
    {
      sceneGrp: group(
        { width: LAND.width, height: LAND.height, touchThrough: true },
        {
          land: image('271_land_jpg', { width: LAND.width, height: LAND.height, ...still }),
          /** Waterfalls. */
          bgMcGrp: group({ y: LAND.top, touchEnabled: false, touchChildren: false }, {}),
          /** Houses, guests and services, those in front last. */
          roleGrp: group({ y: LAND.top - FEET, touchThrough: true }, {}),
          /** The names of the buildings, and the signs and things that can be tapped. */
          signs: group({ y: LAND.top, touchThrough: true }, {}),
          /** The speech bubbles of the guests. */
          air: group({ y: LAND.top - FEET, touchEnabled: false, touchChildren: false }, {}),
        },
      ),
    },
  ),
  ruleBtn: sign('btn_json.help', { x: 552, y: 92, lang: 1007725 }),
  overviewBtn: sign('271_json.overview', { x: 466, y: 92, lang: 1009041 }),
  waitNumTip: group(
    { x: 12, y: 1080, width: 170, height: 44, touchEnabled: false, touchChildren: false },
    {
      ground: image('ui_json.label', { width: 170, height: 44 }),
      waitNum: outlined({ width: 170, height: 44, size: 19, ...centred }),
    },
  ),
  serve: group(
    { x: 404, y: 972, width: 228, height: 148, touchThrough: true },
    {
      plate: image('ui_json.label', { width: 228, height: 66, ...still }),
      serveLb: outlined({ lang: '可迎客', x: 14, y: 4, width: 100, height: 30, size: 19, valign: 'middle' }),
      serveNum: outlined({
        ...{ x: 100, y: 4, width: 78, height: 30, size: 22, align: 'right', valign: 'middle' },
        color: tint.gold,
      }),
      timeCount: outlined({
        x: 14,
        y: 34,
        width: 164,
        height: 26,
        size: 17,
        color: tint.gain,
        valign: 'middle',
      }),
      buyBtn: button('btn_json.plus', { x: 182, y: 6, width: 40, height: 40 }),
      serveBtn: goodButton({ lang: '迎客', x: 14, y: 74, width: 200, height: 70, labelStyle: { size: 30 } }),
    },
  ),
});
