/*
 * Lays out the shop window: the shopkeeper and the speech bubble at the top, then wallets,
 * sub-tabs and the scrolling goods. `ShopModule` gets its fields from the names used here, also
 * those inside groups, so a part can't be renamed on one side alone.
 */
import { button, group, image, list, scroller, skin } from '../../engine';
import { figure } from '../../ui/anim/Figure';
import { centred, hollow, nothing, outlined, plainButton, text } from '../../ui/kit';

/**
 * `fragments`, `goodGroup` and `timeLb` share the space at the right. `ShopModule` shows the first
 * only on the tab of skins, the second only for the offer shop and the third only on the tab of
 * the recruit shops, so they don't cover each other. The four columns of `list` must equal
 * `COLUMNS` there, which turns the place of goods into a row to scroll to.
 */
export const ShopModuleSkin = skin(640, 1136, {
  keeper: figure('', { x: 104, y: 236, scale: 1.35 }),
  bubble: image('ui_json.bubble', { x: 168, y: 92, width: 452, height: 84 }),
  note: text({ x: 184, y: 100, width: 420, height: 50, size: 20, ...centred }),
  countLbPlate: image('ui_json.label', { x: 216, y: 194, width: 180, height: 36 }),
  countPic: image('', { x: 208, y: 190, width: 44, height: 44 }),
  countLb: outlined({ x: 246, y: 194, width: 112, height: 36, size: 20, ...centred }),
  btn: button('btn_json.plus', { x: 362, y: 192, width: 40, height: 40 }),
  fragments: group(
    { x: 420, y: 190, visible: false, touchThrough: true },
    {
      plate: image('ui_json.label', { x: 8, y: 4, width: 180, height: 36 }),
      countPic0: image('skin_ticket_s_png', { width: 44, height: 44 }),
      countLb0: outlined({ x: 38, y: 4, width: 112, height: 36, size: 20, ...centred }),
      btn0: button('btn_json.plus', { x: 154, y: 2, width: 40, height: 40 }),
    },
  ),
  goodGroup: group(
    { x: 420, y: 186, visible: false, touchThrough: true },
    {
      btn1: plainButton({
        lang: 1002714,
        width: 200,
        height: 50,
        labelStyle: { x: 14, width: 100, size: 22 },
      }),
      img2: image('gold_png', { x: 114, y: 9, width: 32, height: 32, touchEnabled: false }),
      countLb1: outlined({ x: 144, width: 48, height: 50, size: 20, ...centred, touchEnabled: false }),
      countLb2: outlined({ x: 104, width: 92, height: 50, size: 16, ...centred, touchEnabled: false }),
    },
  ),
  timeLb: outlined({ x: 420, y: 194, width: 208, height: 36, size: 18, ...centred }),
  pages: list({ x: 216, y: 262, layout: { type: 'horizontal', gap: 8 } }),
  ground: hollow({ x: 6, y: 314, width: 628, height: 708, alpha: 0.6 }),
  bar: scroller(
    { x: 6, y: 322, width: 628, height: 692, canH: false },
    { list: list({ x: 10, y: 4, layout: { type: 'tile', columns: 4, gapX: 8, gapY: 8 } }) },
  ),
  none: nothing(560),
});
