/*
 * Lays out an online gift as a grid cell and as a row. In both, parts for different states lie
 * over one another, and the renderers choose which of them are visible.
 */
import { image, list, part, skin } from '../../../engine';
import { figure } from '../../../ui/anim/Figure';
import { BossRWRender } from '../../../ui/cells/BossRWRender';
import { centred, goodButton, still, text, tint } from '../../../ui/kit';

/**
 * The shade covers the thing's place exactly, and the glow is centred on it: 28 + 45 = 73 and 14 +
 * 45 = 59. `thing` takes no touches itself, as the tap is meant for the whole cell.
 */
export const HDZaiXianRender2Skin = skin(146, 150, {
  slip: image('ui_json.slip', { x: 3, y: 2, width: 140, height: 146 }),
  thing: part(BossRWRender, { x: 28, y: 14, touchEnabled: false }),
  count: text({ x: 3, y: 110, width: 140, height: 30, size: 20, bold: true, ...centred }),
  glow: figure('kelingfangxing', { x: 73, y: 59 }),
  maskImg: image('ui_json.shade', { x: 28, y: 14, width: 90, height: 90, alpha: 0.45, ...still }),
  linq: image('ui_json.done', { x: 24, y: 30, width: 98, height: 60, ...still }),
});

/**
 * `btn`, `done` and the two notes share the right end of the row, so they must not be visible
 * together.
 */
export const HDZaiXianRenderSkin = skin(604, 132, {
  bg: image('ui_json.slip', { width: 604, height: 132 }),
  nameLb: text({ x: 20, y: 6, width: 400, height: 30, size: 20, bold: true, valign: 'middle' }),
  list: list({ x: 18, y: 38, scaleX: 0.94, scaleY: 0.94, layout: { type: 'horizontal', gap: 8 } }),
  btn: goodButton({ lang: 1004201, x: 446, y: 42, width: 140 }),
  done: image('ui_json.done', { x: 454, y: 34, width: 124, height: 76, ...still }),
  note: text({ x: 430, y: 40, width: 166, height: 30, size: 22, bold: true, color: tint.accent, ...centred }),
  noteLb: text({
    lang: 1004205,
    x: 430,
    y: 72,
    width: 166,
    height: 28,
    size: 19,
    color: tint.inkSoft,
    ...centred,
  }),
});
