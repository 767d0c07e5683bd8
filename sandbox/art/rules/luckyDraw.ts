/*
 * Paints cards for a draw of prizes, face down in five designs or face up on parchment. Both sides
 * share the same outline, corners and bronze edge, so one can take the place of the other without
 * a jump. The rules pass their sizes on to two exported painters, which work at other sizes too.
 */
import { drawMotif, type MotifName } from '../draw/motifs';
import { bronzeEdge, cloudPattern, corners, halo } from '../draw/ornaments';
import {
  blue,
  box,
  bronze,
  clear,
  disc,
  fill,
  glowing,
  inside,
  jade,
  type Pen,
  paper,
  purple,
  scarlet,
  shade,
  stroke,
  type Tone,
} from '../draw/pen';
import type { Rule } from './rule';

/**
 * The place in this list is the number in the key: the first entry is `254_1`, the fifth `254_5`.
 * A new entry also needs a wider pattern in the rule below.
 */
const backs: [MotifName, Tone][] = [
  ['flower', scarlet],
  ['peach', jade],
  ['lantern', blue],
  ['coin', purple],
  ['dragon', scarlet],
];

/** A card face down: silk with a lucky sign in its middle. */
export function cardBack(g: Pen, w: number, h: number, [motif, tone]: [MotifName, Tone]) {
  // The inset of 3 keeps the outer half of the bronze edge, 1.7 points, within the picture.
  const shape = box(3, 3, w - 6, h - 6, 12);
  fill(g, shape, shade(g, 0, 0, 0, h, tone.plain, tone.dark, tone.deep));
  cloudPattern(g, shape, w, h, '#ffe6a8', 0.14, 26);
  // The glow has a radius of 0.6 of the width, more than half the card, so it has to be held
  // inside the shape.
  inside(g, shape, () =>
    fill(
      g,
      disc(w / 2, h / 2, w * 0.6),
      glowing(g, w / 2, h / 2, w * 0.6, clear('#fff0c0', 0.5), clear('#fff0c0', 0)),
    ),
  );
  stroke(g, box(11, 11, w - 22, h - 22, 8), clear(bronze.light, 0.75), 1.6);
  stroke(g, disc(w / 2, h / 2, w * 0.3), clear(bronze.light, 0.8), 2);
  drawMotif(g, motif, w / 2, h / 2, w * 0.46, {
    light: '#fff3b8',
    plain: '#f2bd3a',
    dark: '#a86c14',
    deep: '#5c380a',
  });
  corners(g, 9, 9, w - 18, h - 18, 18);
  bronzeEdge(g, shape, 0, h, 3.4);
}

/** A card face up: the parchment on which the prize lies. */
export function cardFace(g: Pen, w: number, h: number) {
  const shape = box(3, 3, w - 6, h - 6, 12);
  fill(g, shape, shade(g, 0, 0, 0, h, paper.light, paper.plain, paper.dim));
  halo(g, w / 2, h / 2, w * 0.5, '#ffe08a');
  corners(g, 9, 9, w - 18, h - 18, 18);
  bronzeEdge(g, shape, 0, h, 3.4);
}

export const luckyDrawRules: Rule[] = [
  {
    match: /^254_json\.254_([1-5])$/,
    size: [140, 166],
    fixed: true,
    keys: () => backs.map((_, i) => `254_json.254_${i + 1}`),
    draw: (g, w, h, found) => cardBack(g, w, h, backs[Number(found[1]) - 1]!),
  },
  { match: /^254_json\.254_7$/, size: [140, 166], fixed: true, draw: cardFace },
];
