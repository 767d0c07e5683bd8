import { house, tiles } from '../draw/houses';
import { drawMotif, type MotifName } from '../draw/motifs';
import {
  at,
  blue,
  box,
  clear,
  disc,
  fill,
  glowing,
  gold,
  ink,
  inked,
  jade,
  type Pen,
  purple,
  random,
  scarlet,
  shade,
  stroke,
  type Tone,
} from '../draw/pen';
import { hills } from '../draw/scenes';
import { firework, lanterns } from './activity';
import { badge } from './byUse';
import type { Rule } from './rule';

/**
 * The icons for what the player can do in the phone app: share, follow, enter through its client, and show their
 * name.
 */
const DEEDS: readonly [MotifName, Tone][] = [
  ['speaker', scarlet],
  ['heart', jade],
  ['bolt', purple],
  ['scroll', blue],
];
const keys = (name: string) => DEEDS.map((_, i) => `242_json.${name}${i + 1}`);

/** The town on the evening of a feast. The medals shine in front of its sky. */
function town(g: Pen, w: number, h: number) {
  const next = random('town');
  fill(g, box(0, 0, w, h), shade(g, 0, 0, 0, h * 0.6, '#2a1740', '#7a2c4a', '#e08a4e'));
  for (let i = 0; i < 90; i++) fill(g, disc(next() * w, next() * 260, 0.6 + next()), clear('#fff1d0', 0.7));
  for (const [x, y, r, colour] of [
    [84, 236, 62, '#ffd27a'],
    [566, 210, 74, '#ff9f8a'],
    [470, 330, 44, '#ffe9b0'],
    [170, 348, 40, '#c9a4ff'],
  ] as const)
    firework(g, x, y, r, colour);
  hills(g, w, 560, 90, '#6b2f48', '#c76a50', next);
  for (const [x, size, floors] of [
    [96, 230, 3],
    [548, 250, 3],
    [320, 260, 2],
  ] as const)
    house(g, x, 760, size, floors, tiles.red, { lit: '#ffd27a' });
  fill(g, box(0, 750, w, h), shade(g, 0, 750, 0, h, '#7a4432', '#2c1420'));
  for (let i = 0; i < 60; i++) {
    const y = 770 + (i % 10) * 38;
    fill(g, box(((i * 173) % 760) - 60, y, 60 + (y - 750) * 0.16, 12, 5), clear('#ffd0a0', 0.07));
  }
  at(g, 0, 78, 1, () => lanterns(g, w, gold, 52));
}

export const shareRules: Rule[] = [
  { match: /^242bg_jpg$/, size: [640, 1136], draw: town, keys: () => ['242bg_jpg'] },
  {
    match: /^242_json\.242_btn([1-4])$/,
    size: [76, 76],
    fixed: true,
    draw(g, w, h, [, n]) {
      const [motif, tone] = DEEDS[Number(n) - 1]!;
      badge(g, w, h, motif, '', 'up', tone);
    },
    keys: () => keys('242_btn'),
  },
  {
    // The same icons, large and on a medal.
    match: /^242_json\.emblem([1-4])$/,
    size: [220, 220],
    fixed: true,
    draw(g, w, h, [, n]) {
      const [motif, tone] = DEEDS[Number(n) - 1]!;
      const [x, y, r] = [w / 2, h / 2, w / 2 - 8];
      inked(g, disc(x, y, r), glowing(g, x, y, r, gold.light, gold.plain, gold.dark), ink.brown, 5);
      fill(g, disc(x, y, r - 14), glowing(g, x, y, r - 14, tone.light, tone.plain, tone.dark));
      stroke(g, disc(x, y, r - 14), ink.brown, 3);
      drawMotif(g, motif, x, y, r * 1.25, tone === scarlet ? gold : scarlet);
    },
    keys: () => keys('emblem'),
  },
];
