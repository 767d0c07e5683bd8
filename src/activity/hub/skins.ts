/*
 * Describes the layout of the gifts page and of its day cell. `Active1` and `Active1Render` reach
 * the parts by the names given here, so a renamed part must be renamed there too.
 */
import { image, list, scroller, skin } from '../../engine';
import { centred, goodButton, outlined, tint } from '../../ui/kit';
import { eventHead } from '../offers/skins';

/**
 * For marks laid over a cell: they start invisible and take no touches themselves.
 */
const hidden = { visible: false, touchEnabled: false };

/**
 * `btn` and `next` share the same place on the card, which works because `Active1` shows them for
 * different states of the gift.
 */
export const Active1Skin = skin(640, 1136, {
  ...eventHead,
  bar: scroller(
    { y: 366, width: 640, height: 216, canV: false },
    { list: list({ x: 14, y: 8, layout: { type: 'horizontal', gap: 8 } }) },
  ),
  card: image('247_json.card0', { x: 14, y: 596, width: 612, height: 330 }),
  halo: image('ui_json.halo', { x: 190, y: 620, width: 260, height: 260, touchEnabled: false }),
  day: outlined({ x: 40, y: 606, width: 400, height: 34, size: 24, valign: 'middle', color: tint.gold }),
  bar0: scroller(
    { x: 40, y: 690, width: 560, height: 120, canV: false },
    { list0: list({ y: 4, layout: { type: 'horizontal', gap: 18 } }) },
  ),
  btn: goodButton({ x: 220, y: 836, width: 200, height: 68 }),
  next: outlined({ x: 40, y: 850, width: 560, height: 40, size: 23, ...centred, color: tint.gold }),
});

/**
 * The selection frame reaches 5 pixels beyond the cell on each side. With the list at y 8 it spans
 * 3 to 209, inside the strip's height of 216.
 */
export const Active1RenderSkin = skin(126, 196, {
  bg: image('232_jl1_png', { width: 126, height: 196 }),
  dianji: image('ui_json.select', { x: -5, y: -5, width: 136, height: 206, ...hidden }),
  lb: outlined({ x: 4, y: 8, width: 118, height: 30, size: 20, ...centred, color: tint.gold }),
  frame: image('ui_json.ui_51', { x: 18, y: 50, width: 90, height: 90 }),
  pic: image('', { x: 18, y: 50, width: 90, height: 90 }),
  num: outlined({ x: 18, y: 116, width: 86, height: 24, size: 18, align: 'right', valign: 'middle' }),
  lq0: image('232_json.232_next', { x: 8, y: 146, width: 110, height: 38, ...hidden }),
  lq1: image('ui_json.dot', { x: 100, y: -2, width: 28, height: 28, ...hidden }),
  lq: image('247_json.done', { x: 8, y: 140, width: 110, height: 50, ...hidden }),
});
