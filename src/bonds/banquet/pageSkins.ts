/*
 * Lays out the banquet page: four seats in a square, a row of buttons and a chest above them, and
 * a panel below with two gift lists side by side. The seats and both lists come from shared
 * helpers, so a change to a helper moves all its copies together. The code that fills the lists
 * and answers taps finds the parts by the keys used here.
 */
import { button, image, list, part, scroller, skin } from '../../engine';
import { beneath, centred, outlined, redDot, sign, still, text, tint } from '../../ui/kit';
import { JiBanRoleRener1 } from './JiBanRoleRener1';

/**
 * Places the seats in two columns, row by row. Seat 3, for example, is at x 14 + 312 = 326 and y
 * 166 + 318 = 484.
 */
const seat = (i: number) =>
  part(JiBanRoleRener1, { x: 14 + 312 * (i % 2), y: 166 + 318 * Math.floor(i / 2) });

/**
 * Three cells 90 wide with two gaps make 292, which the scale reduces to about 263, so they fit
 * the scroller's 272.
 */
const gifts = { x: 6, y: 6, scaleX: 0.9, scaleY: 0.9, layout: { type: 'horizontal', gap: 11 } } as const;

export const JiBanPanel5Skin = skin(640, 1136, {
  floor: beneath('268_feast_jpg'),
  bg: image('268_feast_jpg', { width: 640, height: 1136, ...still }),
  seat0: seat(0),
  seat1: seat(1),
  seat2: seat(2),
  seat3: seat(3),
  ruleBtn: sign('btn_json.help', { x: 20, y: 86, width: 64, height: 64, lang: 1008224 }),
  recordBtn: sign('268_json.records', { x: 104, y: 86, width: 64, height: 64, lang: 1008225 }),
  gmPic: sign('268_json.friends', { x: 188, y: 86, width: 64, height: 64, lang: 1008226 }),
  xx2: outlined({ x: 266, y: 100, width: 200, height: 40, size: 20, valign: 'middle', color: tint.gold }),
  chest: sign('268_json.chest', { x: 548, y: 80, width: 74, height: 74 }, { pic1: redDot(56, -4) }),
  rew0: outlined({ x: 510, y: 140, width: 150, height: 26, size: 18, ...centred, ...still }),
  panel: image('ui_json.panel', { x: 4, y: 826, width: 632, height: 314, slice: [60, 60, 60, 60] }),
  lb: text({ x: 32, y: 858, width: 560, height: 34, size: 22, ...centred }),
  lb_fr: text({ lang: '带给好友的宾客', x: 322, y: 858, width: 274, height: 34, size: 22, ...centred }),
  // Each list shows three gifts.
  bar: scroller({ x: 24, y: 904, width: 272, height: 120, canV: false }, { list: list(gifts) }),
  bar_fr: scroller({ x: 322, y: 904, width: 272, height: 120, canV: false }, { list_fr: list(gifts) }),
  num: text({ x: 196, y: 1046, width: 200, height: 40, size: 22, ...centred }),
  addBtn: button('btn_json.plus', { x: 404, y: 1044, width: 44, height: 44 }),
});
