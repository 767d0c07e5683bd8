/*
 * Paints small pictures for trading: an hourglass, a wooden shelf, and arrows for rising and
 * falling prices. Both arrows share one painter and differ only in path and colours.
 */
import { drawMotif } from '../draw/motifs';
import { box, clear, fill, ink, orange, type Pen, shade, stroke, texture } from '../draw/pen';
import type { Rule } from './rule';

/**
 * Both paths lie around the origin and reach 9 to each side. The second is the first turned upside
 * down.
 */
const [UP, DOWN] = [
  'M0 -9 L9 2 L4 2 L4 9 L-4 9 L-4 2 L-9 2 Z',
  'M0 9 L9 -2 L4 -2 L4 -9 L-4 -9 L-4 -2 L-9 -2 Z',
];

/** An arrow for rising or falling prices. */
function arrow(g: Pen, w: number, h: number, way: string, light: string, dark: string) {
  // Moves the origin to the middle for the paths and does not move it back, so anything drawn
  // afterwards would be shifted too.
  g.translate(w / 2, h / 2);
  stroke(g, way, ink.black, 3);
  fill(g, way, shade(g, 0, -9, 0, 9, light, dark));
}

/** The boards of the warehouse, and the marks for dear and cheap goods at a stall. */
export const marketTradeRules: Rule[] = [
  {
    match: /^273_json\.hourglass$/,
    size: [26, 28],
    fixed: true,
    draw: (g, w, h) => drawMotif(g, 'hourglass', w / 2, h / 2, h, orange),
  },
  {
    match: /^273_json\.shelf$/,
    size: [588, 26],
    fixed: true,
    draw(g, w, h) {
      // The shadow starts at 14, under the board that ends at 17, so no gap shows between them.
      fill(g, box(4, 14, w - 8, h - 14), shade(g, 0, 14, 0, h, clear(ink.black, 0.55), clear(ink.black, 0)));
      fill(g, box(0, 0, w, 17, 3), ink.black);
      fill(g, box(2, 2, w - 4, 13, 2), shade(g, 0, 2, 0, 15, '#c8834d', '#8a4f2b', '#5f321b'));
      texture(g, box(2, 2, w - 4, 13, 2), 'wood', 0.6);
      fill(g, box(4, 3, w - 8, 2), clear('#ffe2b0', 0.5));
    },
  },
  {
    match: /^273_json\.rise$/,
    size: [22, 22],
    fixed: true,
    draw: (g, w, h) => arrow(g, w, h, UP, '#b6f58c', '#2c8a34'),
  },
  {
    match: /^273_json\.fall$/,
    size: [22, 22],
    fixed: true,
    draw: (g, w, h) => arrow(g, w, h, DOWN, '#ff9a7c', '#b3261e'),
  },
];
