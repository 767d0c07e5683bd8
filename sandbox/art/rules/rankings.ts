/*
 * Paints the pictures of the rankings with shapes computed from the given width and height. The
 * pedestal is built up from back to front, while a flag or an arrow takes its variant from the
 * digit that the pattern captures.
 */
import { drawMotif } from '../draw/motifs';
import { bronzeEdge } from '../draw/ornaments';
import { box, bronze, clear, fill, gold, grey, inked, poly, scarlet, shade, texture } from '../draw/pen';
import { badge } from './byUse';
import type { Rule } from './rule';

/** The rankings: pedestals for the best, flags for milestones, and arrows for those who rise or fall. */
export const rankingRules: Rule[] = [
  {
    match: /^223_json\.podium$/,
    size: [196, 158],
    draw(g, w, h) {
      // The height of the slab's top; the front, the pillars and the shadow all start from it.
      const slab = 22;
      fill(g, box(8, slab, w - 16, h - slab), shade(g, 0, slab, 0, h, '#7a2a22', '#3a1210'));
      texture(g, box(8, slab, w - 16, h - slab), 'wood', 0.5);
      // The pillars that carry the slab.
      for (const x of [8, w - 22]) {
        fill(
          g,
          box(x, slab, 14, h - slab),
          shade(g, x, 0, x + 14, 0, bronze.dark, bronze.plain, bronze.deep),
        );
      }
      // The shadow that the slab casts on the front. It fades out within 12 pixels and stays
      // between the pillars.
      fill(
        g,
        box(22, slab, w - 44, 12),
        shade(g, 0, slab, 0, slab + 12, clear('#000000', 0.5), clear('#000000', 0)),
      );
      // The back edge is 14 shorter at each end than the front edge, so the slab seems to be seen
      // from above.
      const top = poly([
        [16, 0],
        [w - 16, 0],
        [w - 2, slab - 8],
        [w - 2, slab],
        [2, slab],
        [2, slab - 8],
      ]);
      fill(g, top, shade(g, 0, 0, 0, slab, '#c9553f', '#8a2c22'));
      bronzeEdge(g, box(2, slab - 8, w - 4, 9), slab - 8, slab + 1, 3);
    },
  },
  {
    match: /^223_json\.223_([45])$/,
    size: [20, 24],
    fixed: true,
    draw(g, w, h, [, way]) {
      const rises = way === '4';
      // Only the tip and the foot change places. At a height of 24 the rising arrow has its tip at
      // 2 and its foot at 22, the falling one the reverse, and the neck is at 12 for both.
      const [tip, foot] = rises ? [2, h - 2] : [h - 2, 2];
      const neck = (tip + foot) / 2;
      const arrow = poly([
        [w / 2, tip],
        [w - 1, neck],
        [w * 0.7, neck],
        [w * 0.7, foot],
        [w * 0.3, foot],
        [w * 0.3, neck],
        [1, neck],
      ]);
      inked(g, arrow, rises ? '#4fc26a' : '#d9503c', rises ? '#17572a' : '#6b1712', 1.6);
    },
  },
  {
    match: /^223_json\.223_([67])$/,
    size: [84, 92],
    fixed: true,
    draw: (g, w, h, [, state]) =>
      drawMotif(g, 'flag', w / 2, h / 2, Math.min(w, h), state === '6' ? scarlet : grey),
  },
  {
    match: /^223_json\.milestones$/,
    size: [74, 74],
    fixed: true,
    draw: (g, w, h) => badge(g, w, h, 'trophy', '', 'up', gold),
  },
];
