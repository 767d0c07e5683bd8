/*
 * Lays out a two-column panel and a cell with a picture above two lines of text.
 */
import { image, list, skin } from '../../engine';
import { centred, hollow, sheet, text, tint } from '../../ui/kit';

/**
 * Two columns of 260 and the gap of 12 take 532, so x 14 leaves an equal margin at the right.
 */
export const SingleAllPanelSkin = skin(560, 600, {
  ground: hollow({ width: 560, height: 600 }),
  list: list({ x: 14, y: 16, layout: { type: 'tile', columns: 2, gapX: 12, gapY: 14 } }),
});

export const SingleAllRenderSkin = skin(260, 210, {
  bg: sheet({ width: 260, height: 210 }),
  icon: image('227_json.227_1_1', { x: 88, y: 18, width: 84, height: 84 }),
  nameLb: text({ x: 10, y: 110, width: 240, height: 32, size: 24, bold: true, ...centred }),
  value: text({ x: 10, y: 146, width: 240, height: 50, size: 20, color: tint.inkSoft, ...centred }),
});
