/*
 * Builds a maple twig that sways while two leaves fall, and a bell that swings on its string. The
 * drawing code paints still pictures around the hanging point at 0, 0, and all motion comes from
 * the tracks of the layers. The exported table holds functions, so a puppet is built when its
 * entry is called.
 */
import { apart, box, clear, disc, fill, ink, type Pen, shade, stroke } from '../draw/pen';
import { keyed } from '../figures/motion';
import type { Puppet } from '../figures/puppets';
import { clip, type Layer } from './clip';

/** Ornaments that hang in the corners of windows. The origin of each clip is the point from which it hangs. */

const LEAF =
  'M0 12 L-3 4 L-11 6 L-8 0 L-13 -6 L-5 -6 L-4 -11 L0 -8 L4 -15 L6 -7 L13 -8 L10 -1 L14 5 L5 4 L2 13 Z';

/** A maple leaf. */
function leaf(g: Pen, x: number, y: number, size: number, turn: number, [light, dark]: [string, string]) {
  // The twig paints eight leaves with one pen, each at its own absolute place, so the transforms
  // in here must not reach the next leaf. `turn` is in radians, unlike the rotation tracks, which
  // are in degrees.
  apart(g, () => {
    g.translate(x, y);
    g.rotate(turn);
    g.scale(size, size);
    stroke(g, LEAF, ink.black, 3);
    fill(g, LEAF, shade(g, 0, -14, 0, 12, light, dark));
    stroke(g, 'M1 12 L0 -6 M0 2 L7 -3 M0 2 L-7 -2', clear(dark, 0.7), 1);
  });
}

const scarlet: [string, string] = ['#ff7a4a', '#c22a1e'];
const amber: [string, string] = ['#ffc35a', '#d9702a'];

/**
 * The last key lies 4000 ms after `begin`, so in the clip of 9000 ms `begin` can be 5000 at most.
 * With 600 and 4700 the first leaf has faded out at 4600, before the second one appears.
 */
const fallingLeaf = (begin: number, x: number, colours: [string, string]): Layer => ({
  w: 30,
  h: 32,
  x,
  y: 50,
  draw: (g) => leaf(g, 0, 0, 0.7, 0, colours),
  alpha: keyed([0, 0, 'step'], [begin, 0], [begin + 300, 1], [begin + 3200, 1], [begin + 4000, 0]),
  moves: {
    x: keyed([0, 0, 'step'], [begin, 0], [begin + 1300, -60], [begin + 2600, -46], [begin + 4000, -120]),
    y: keyed([0, 0, 'step'], [begin, 0, 'linear'], [begin + 4000, 330]),
    rotation: keyed([0, 0, 'step'], [begin, 0, 'linear'], [begin + 4000, 420]),
  },
});

/** A maple twig that reaches into the upper right corner. Now and then a leaf falls. */
const maple = (): Puppet =>
  clip(9000, [
    {
      w: 330,
      h: 190,
      draw(g) {
        const twig = 'M30 -24 C-10 6 -60 14 -104 10 M-30 6 C-56 26 -70 34 -84 52';
        stroke(g, twig, ink.black, 8);
        stroke(g, twig, '#7a4a2c', 4.4);
        leaf(g, -110, 14, 1, 1.9, scarlet);
        leaf(g, -84, 2, 0.85, 0.6, amber);
        leaf(g, -88, 56, 1.05, 2.6, scarlet);
        leaf(g, -60, 40, 0.9, 1.4, amber);
        leaf(g, -58, 14, 1.1, 2.3, scarlet);
        leaf(g, -30, 26, 1.2, 2.9, scarlet);
        leaf(g, -24, 0, 1, 0.2, amber);
        leaf(g, 0, 14, 1.15, 1.2, scarlet);
      },
      moves: { rotation: [0, 2.4, -0.6, 1.6, 0] },
    },
    fallingLeaf(600, -70, scarlet),
    fallingLeaf(4700, -40, amber),
  ]);

/** A bronze bell with a strip of paper below. */
const windChime = (): Puppet =>
  clip(3600, [
    {
      w: 50,
      h: 180,
      draw(g) {
        // The paper ends at 130, which becomes 83.2 here and stays within the 90 that a picture
        // 180 high has below its centre.
        g.scale(0.64, 0.64);
        // The bell is painted later and covers the two inner ends of the string, at 34 and 62.
        stroke(g, 'M0 0 L0 34 M0 62 L0 84', ink.black, 3);
        stroke(g, 'M0 0 L0 34 M0 62 L0 84', '#c8503c', 1.6);
        const bell = 'M-17 62 C-17 42 -10 33 0 33 C10 33 17 42 17 62 C9 66 -9 66 -17 62 Z';
        stroke(g, bell, ink.black, 5);
        fill(g, bell, shade(g, -17, 0, 17, 0, '#ffe3a0', '#c8913e', '#8a5a24'));
        fill(g, disc(0, 69, 4), ink.black);
        const paper = box(-8, 84, 16, 46, 2);
        stroke(g, paper, ink.black, 4);
        fill(g, paper, shade(g, 0, 84, 0, 130, '#fff1d0', '#e8c88e'));
        fill(g, disc(0, 98, 4), '#c2402e');
      },
      moves: { rotation: [0, 5, -4, 3, 0] },
    },
  ]);

export const ornamentClips: Partial<Record<string, () => Puppet>> = { shuye1: maple, fengling: windChime };
