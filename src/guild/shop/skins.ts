/*
 * Places the parts of the guild's shop window: the keeper with a speech bubble at the top, the
 * contribution on a plate below it, and the goods in a scroller with two columns.
 */
import { button, image, list, scroller, skin } from '../../engine';
import { figure } from '../../ui/anim/Figure';
import { centred, hollow, nothing, outlined, text } from '../../ui/kit';

/**
 * The amount fills the space between its icon, which ends at 278 + 48 = 326, and the plus button
 * at 464.
 */
export const CountryShopModuleSkin = skin(640, 1136, {
  shine: figure('guangxiao02', { x: 108, y: 226 }),
  keeper: figure('shopmc1', { x: 104, y: 236, scale: 1.35 }),
  bubble: image('ui_json.bubble', { x: 168, y: 100, width: 452, height: 74 }),
  note: text({ lang: 1008440, x: 184, y: 106, width: 420, height: 44, size: 20, ...centred }),
  plate: image('ui_json.label', { x: 288, y: 200, width: 214, height: 40 }),
  icon: image('devote_png', { x: 278, y: 196, width: 48, height: 48 }),
  devote: outlined({ x: 326, y: 200, width: 134, height: 40, size: 22, ...centred }),
  more: button('btn_json.plus', { x: 464, y: 198, width: 44, height: 44 }),
  ground: hollow({ x: 6, y: 268, width: 628, height: 854 }),
  bar: scroller(
    { x: 6, y: 276, width: 628, height: 838, canH: false },
    { list: list({ x: 9, y: 4, layout: { type: 'tile', columns: 2, gapX: 7, gapY: 6 } }) },
  ),
  none: nothing(540),
});
