import { glint, halo } from '../draw/ornaments';
import {
  box,
  clear,
  cyan,
  disc,
  fill,
  glowing,
  gold,
  ink,
  inked,
  oval,
  type Pen,
  shade,
  stroke,
} from '../draw/pen';
import { keyed } from '../figures/motion';
import type { Puppet } from '../figures/puppets';
import { both, clip, type Layer } from './clip';

/** When the cage stands, and when it is known whether somebody is in it. */
const [LANDS, ENDS] = [420, 1500];
const CAGE = { w: 280, h: 250 };

function cane(g: Pen, x: number, y: number, height: number) {
  inked(
    g,
    box(x - 7, y, 14, height, 7),
    shade(g, x - 7, 0, x + 7, 0, '#f0d690', '#c99a4a', '#7c5422'),
    ink.black,
    3,
  );
  for (let knot = y + 44; knot < y + height - 20; knot += 52)
    stroke(g, `M${x - 6} ${knot} H${x + 6}`, clear(ink.black, 0.5), 3);
}

/** A cage of bamboo, with a ring on its roof. */
function cage(g: Pen) {
  const { w, h } = CAGE;
  stroke(g, disc(0, -h / 2 - 12, 13), ink.black, 11);
  stroke(g, disc(0, -h / 2 - 12, 13), gold.plain, 6);
  for (let i = 0; i < 8; i++) cane(g, (i / 7 - 0.5) * (w - 24), -h / 2 + 10, h - 20);
  for (const y of [-h / 2, h / 2 - 26])
    inked(g, box(-w / 2, y, w, 26, 10), shade(g, 0, y, 0, y + 26, '#b9803c', '#6d4319'), ink.black, 3);
}

/** Dust to both sides of where something heavy has landed. */
const dust = (side: number): Layer => ({
  w: 120,
  h: 60,
  x: side * 120,
  y: CAGE.h / 2 - 8,
  draw: (g) => fill(g, oval(0, 0, 54, 20), glowing(g, 0, 0, 54, clear('#fff4d8', 0.95), clear('#e0c798', 0))),
  alpha: keyed([0, 0], [LANDS - 1, 0, 'step'], [LANDS, 1], [LANDS + 420, 0]),
  moves: { x: keyed([0, 0], [LANDS, 0, 'out'], [LANDS + 420, side * 60]) },
});

/** What happens on the adventure board. */
export const woodClips: Partial<Record<string, () => Puppet>> = {
  // A cage falls over a pet, and shakes.
  buhuodz: () =>
    clip(
      ENDS,
      [
        dust(-1),
        dust(1),
        {
          w: CAGE.w + 20,
          h: CAGE.h + 70,
          draw: cage,
          alpha: keyed([0, 0], [90, 1]),
          moves: {
            y: keyed([0, -330, 'in'], [LANDS, 0, 'out'], [LANDS + 90, -16, 'in'], [LANDS + 180, 0]),
            rotation: keyed(
              [0, 0],
              [LANDS + 260, 0],
              [LANDS + 340, -4],
              [LANDS + 440, 4],
              [LANDS + 540, -3],
              [LANDS + 640, 3],
              [LANDS + 720, 0],
            ),
          },
        },
      ],
      1,
    ),
  // A ring of light runs over the squares around.
  tanceyi: () =>
    clip(
      900,
      [
        {
          w: 360,
          h: 340,
          draw(g) {
            fill(g, disc(0, 0, 160), glowing(g, 0, 0, 160, clear(cyan.plain, 0), clear(cyan.light, 0.5)));
            stroke(g, disc(0, 0, 160), cyan.light, 5);
            stroke(g, disc(0, 0, 112), clear(cyan.light, 0.6), 3);
          },
          alpha: keyed([0, 1], [600, 1], [900, 0]),
          moves: both(keyed([0, 0.15, 'out'], [700, 1], [900, 1.06])),
        },
      ],
      1,
    ),
  // Leaves give way, and the square lies open.
  cpxs: () =>
    clip(
      460,
      [
        {
          w: 130,
          h: 130,
          draw: (g) => halo(g, 0, 0, 60, '#fff6cf', 8),
          alpha: keyed([0, 1], [460, 0]),
          moves: both(keyed([0, 0.4, 'out'], [460, 1.15])),
        },
        ...[-1, 1].map(
          (side): Layer => ({
            w: 40,
            h: 40,
            draw: (g) => glint(g, 0, 0, 18, '#d9ffb0'),
            alpha: keyed([0, 1], [460, 0]),
            moves: { x: keyed([0, 0, 'out'], [460, side * 44]), y: keyed([0, 0, 'out'], [460, -34]) },
          }),
        ),
      ],
      1,
    ),
};
