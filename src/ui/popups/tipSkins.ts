/*
 * Lays out a tip: a stretched background, a bold gold name and, below it, smaller cream body text.
 */
import { image, label, skin } from '../../engine';
import { tint } from '../kit';

export const TipUnitSkin = skin(0, 0, {
  bg: image('ui_json.hollow', { width: 320, height: 160 }),
  nameLb: label({ x: 20, y: 22, width: 280, size: 24, bold: true, color: tint.gold }),
  content: label({ x: 20, y: 63, width: 278, size: 20, color: tint.cream, lineSpacing: 6 }),
});
