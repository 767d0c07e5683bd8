import { button, image, list, part, scroller, skin } from '../../engine';
import { figure } from '../../ui/anim/Figure';
import { BossRWRender } from '../../ui/cells/BossRWRender';
import { centred, hollow, mainButton, nothing, outlined, still, text, tint } from '../../ui/kit';

export const CountryShopRenderSkin = skin(302, 156, {
  slip: image('ui_json.slip', { width: 302, height: 156 }),
  thing: part(BossRWRender, { x: 14, y: 14 }),
  badge: figure('', { x: 42, y: 39 }),
  nameLb: text({ x: 114, y: 12, width: 178, height: 28, size: 20, bold: true, valign: 'middle' }),
  num: text({ x: 6, y: 112, width: 106, height: 30, size: 16, color: tint.inkSoft, ...centred }),
  plate: hollow({ x: 114, y: 46, width: 174, height: 36 }),
  qian: image('', { x: 118, y: 46, width: 36, height: 36, ...still }),
  cost: outlined({ x: 156, y: 46, width: 126, height: 36, size: 20, ...centred }),
  btn: mainButton({ lang: 1005309, x: 126, y: 90, width: 150, height: 54 }),
  out: image('ui_json.sold', { x: 142, y: 86, width: 116, height: 64, ...still }),
  lock: image('ui_json.lock', { x: 180, y: 48, width: 44, height: 48, ...still }),
  lockLb: text({ x: 114, y: 102, width: 176, height: 32, size: 18, bold: true, color: tint.bad, ...centred }),
});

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
