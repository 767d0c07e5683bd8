/*
 * Describes the loading screen's layout as data: a picture, a progress bar near the bottom, three
 * lines of text, an age mark and a login button.
 */
import { button, image, label, part, rect, skin } from '../../engine';
import { LoadingPicture } from './LoadingPicture';

/**
 * `barMask` starts at width 0, so `bar` stays hidden until the mask is widened. The bar runs from
 * -12 to 652, 12 beyond each edge of the 640 wide screen.
 */
export const LoadingComponentSkin = skin(640, 1136, {
  barbg: part(LoadingPicture, {}),
  // The bar is wider than the screen, so that its ends lie outside.
  barbg0: image('load_json.barBg', { x: -12, y: 1046, width: 664, height: 18 }),
  barMask: rect({ y: 1046, width: 0, height: 18 }),
  bar: image('load_json.barGold', { x: -12, y: 1046, width: 664, height: 18, mask: 'barMask' }),
  note: label({
    x: 40,
    y: 1078,
    width: 560,
    size: 20,
    align: 'center',
    color: 0xf6e7c4,
    stroke: 3,
    strokeColor: 0x2a1710,
  }),
  note0: label({
    x: 40,
    y: 1010,
    width: 560,
    size: 20,
    align: 'center',
    color: 0xffffff,
    stroke: 3,
    strokeColor: 0x2a1710,
  }),
  note1: label({
    x: 40,
    y: 620,
    width: 560,
    size: 22,
    align: 'center',
    color: 0xffffff,
    stroke: 3,
    strokeColor: 0x2a1710,
  }),
  age: image('load_json.age', { x: 24, y: 24, width: 72, height: 92 }),
  button: button('btn_json.red', { x: 220, y: 900, width: 200, height: 66, label: '登录' }),
});
