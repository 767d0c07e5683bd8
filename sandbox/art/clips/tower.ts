/*
 * Builds two clips for the towers: the ledges, which come up one after the other, and a pulsing
 * mark made of a halo and a medal. Ledge positions are given for the screen and are shifted by
 * `MIDDLE`, so one at 320, 600 lands at 0, 0. In the rise each ledge starts 40 after the one
 * before and needs 260 to settle, so the fifth is the last that fits into the 420.
 */
import { drawMotif } from '../draw/motifs';
import { halo } from '../draw/ornaments';
import { bronze, disc, fill, glowing, gold, ink, scarlet, stroke } from '../draw/pen';
import { LEDGES, ledge } from '../draw/towers';
import { keyed, motion } from '../figures/motion';
import type { Puppet } from '../figures/puppets';
import { both, clip, type Layer } from './clip';

/** The middle of the stage on the screen. */
const MIDDLE = [320, 600] as const;

const terrace = ([x, y]: readonly [number, number]): Layer => ({
  w: 240,
  h: 110,
  x: x - MIDDLE[0],
  y: y - MIDDLE[1],
  draw(g) {
    g.translate(0, -10);
    ledge(g);
  },
});

/** The ledges rise from the depth one after the other, the lowest first. */
const rising = motion(
  420,
  Object.fromEntries(
    LEDGES.map((_, i) => [
      `part${i}`,
      { y: keyed([0, 70, 'out'], [i * 40, 70, 'out'], [i * 40 + 240, -5, 'inOut'], [i * 40 + 260, 0]) },
    ]),
  ),
  Object.fromEntries(
    LEDGES.map((_, i) => [`part${i}`, { alpha: keyed([0, 0], [i * 40, 0], [i * 40 + 140, 1]) }]),
  ),
  1,
);

/** Clips of the towers. */
export const towerClips: Record<string, () => Puppet> = {
  zhantai: () => clip(2000, LEDGES.map(terrace), 0, { daiji1: rising }),
  // The mark on the next opponent.
  gongjitexiao: () =>
    clip(1400, [
      {
        w: 110,
        h: 110,
        draw: (g) => halo(g, 0, 0, 52, gold.light, 12),
        alpha: [0.5, 1, 0.5],
        moves: both([0.9, 1.1, 0.9]),
      },
      {
        w: 72,
        h: 72,
        draw(g) {
          fill(g, disc(0, 0, 30), glowing(g, 0, -8, 36, scarlet.plain, scarlet.dark, scarlet.deep));
          stroke(g, disc(0, 0, 30), ink.black, 6);
          // Half as wide as the black ring beneath, so a dark line of 1.5 stays visible on both
          // sides of the bronze.
          stroke(g, disc(0, 0, 30), bronze.light, 3);
          drawMotif(g, 'swords', 0, 0, 46, gold);
        },
        moves: { y: [0, -7, 0], ...both([1, 1.08, 1]) },
      },
    ]),
};
