import { button, group, image, list, scroller, skin } from '../../engine';
import { figure } from '../../ui/anim/Figure';
import { ceiling, outlined, redDot } from '../../ui/kit';

/** A round sign beside the stage, with its red dot. */
const sign = (icon: string, x: number, y: number) =>
  button(`main_json.${icon}`, { x, y, width: 76, height: 80 }, { note: redDot(54, -2) });

const far = { y: 200, width: 1281, height: 520, touchEnabled: false };
const near = { y: 430, width: 1281, height: 706, touchEnabled: false };

export const MainScenePanelSkin = skin(640, 1136, {
  ceiling: ceiling(),
  sky: image('march_jpg', { width: 640, height: 1136 }),
  map1: image('march_far_png', far),
  map2: image('march_far_png', { x: 640, ...far }),
  map3: image('march_near_png', near),
  map4: image('march_near_png', { x: 640, ...near }),
  mapGroup: group(
    { width: 640, height: 1136, touchThrough: true },
    {
      lord: figure('', { x: 156, y: 594, scale: 1.1 }),
      chest: figure('', { x: 372, y: 884, touchEnabled: true }),
    },
  ),
  bar: scroller({ x: 544, y: 132, width: 96, height: 378 }, { list: list({ x: 4 }) }),
  btn4: sign('news', 92, 132),
  btn0: sign('events', 8, 132),
  btn1: sign('friends', 168, 920),
  btn2: sign('mail', 88, 920),
  btn9: sign('chat', 8, 920),
  btn3: button('tipBtn_json.fun_4', { lang: 1001003, x: 8, y: 304, width: 76, height: 76 }),
  fireBtn: button('main_json.campaign', { x: 510, y: 836, width: 114, height: 114 }),
  fireNum: outlined({
    x: 488,
    y: 960,
    width: 150,
    height: 30,
    size: 22,
    align: 'center',
    touchEnabled: false,
  }),
  ssBtn: button('btn_json.gear', { x: 8, y: 390, width: 52, height: 52 }),
  zhdBtn: button('btn_json.play', { x: 8, y: 450, width: 52, height: 52 }),
  payBtn: button('btn_json.bronze', { x: 372, y: 124, width: 160, height: 44 }),
  dashboard: button('btn_json.more', { x: 8, y: 510, width: 52, height: 52 }),
  age: image('load_json.age', { x: 8, y: 570, width: 60, height: 77 }),
});
