/*
 * Shows a crab that walks to the right, waves its claws, blows bubbles and walks back, once every
 * 5200 ms. The body and both claws are separate layers that share the tracks walk and steps, so
 * they move as one while the claws turn on their own. The bubbles do not follow the crab: they
 * start at x 26, where it rests from 1700 to 4100, so their times depend on walk.
 */
import { down, mark, part } from '../draw/crafts';
import { clear, disc, fill, glowing, ink, inked, oval, type Pen, scarlet, stroke } from '../draw/pen';
import { keyed } from '../figures/motion';
import type { Puppet } from '../figures/puppets';
import { clip, type Layer } from './clip';

const ROUND = 5200;
/** The crab walks sideways, stays a while and comes back. */
const walk = keyed([0, 0], [900, 0], [1700, 26], [4100, 26], [4900, 0], [ROUND, 0]);
/**
 * Each hop falls within a stretch in which walk moves: two on the way out and one slower hop on
 * the way back.
 */
const steps = keyed(
  [0, 0],
  [900, 0],
  [1100, -3],
  [1300, 0],
  [1500, -3],
  [1700, 0],
  [4100, 0],
  [4500, -3],
  [4900, 0],
);

function body(g: Pen) {
  fill(g, oval(0, 15, 25, 5), clear('#7a4a1c', 0.35));
  for (const side of [-1, 1])
    for (const [y, reach] of [
      [2, 27],
      [7, 25],
      [11, 20],
    ] as const)
      stroke(
        g,
        `M${side * 12} ${y} L${side * (reach - 5)} ${y - 1} L${side * reach} ${y + 7}`,
        scarlet.dark,
        3.4,
      );
  part(g, 'M-20 2 C-18 -12 18 -12 20 2 C18 15 -18 15 -20 2 Z', down(g, -10, 13, scarlet));
  for (const x of [-7, 7]) {
    stroke(g, `M${x} -8 L${x * 1.1} -14`, scarlet.dark, 3);
    inked(g, disc(x * 1.1, -16, 4.2), '#ffffff', ink.black, 1.6);
    fill(g, disc(x * 1.1 + 0.6, -15.6, 1.9), ink.black);
  }
  mark(g, 'M-5 5 Q0 9 5 5', scarlet.deep);
}

/** A claw. It turns around the shoulder, which is at 0, 0. */
const claw = (side: number) => (g: Pen) => {
  // Mirrors the drawing for the left claw, so one outline serves both sides.
  g.scale(side, 1);
  stroke(g, 'M0 0 L9 -5', scarlet.dark, 4);
  part(g, 'M6 -4 C4 -18 16 -24 23 -20 L16 -13 L25 -13 C25 -4 14 1 6 -4 Z', down(g, -22, 0, scarlet));
};
/**
 * The keys match the side numbers -1 and 1 by which the crab picks its claws.
 */
const claws = { '-1': claw(-1), 1: claw(1) };

const bubble = (g: Pen) => {
  fill(
    g,
    disc(0, 0, 6),
    glowing(g, -2, -2, 8, clear('#ffffff', 0.9), clear('#bdf0ff', 0.5), clear('#ffffff', 0.7)),
  );
  stroke(g, disc(0, 0, 6), clear('#ffffff', 0.9), 1.2);
};

const rising = [0, 1, 2, 3, 4].map((i): Layer => {
  // The last bubble starts at 1800 + 4 * 420 = 3480 and has vanished at 4780, before the loop
  // ends.
  const begin = 1800 + i * 420;
  const drift = [10, -8, 14, -12, 4][i] ?? 0;
  const size = [0.7, 1, 0.6, 1.1, 0.8][i] ?? 1;
  // All bubbles use one drawing, so their different sizes come from this scale alone.
  const grown = keyed([0, 0.1], [begin, 0.1], [begin + 300, size], [begin + 1300, size * 1.2]);
  return {
    w: 16,
    h: 16,
    x: 26,
    draw: bubble,
    alpha: keyed([0, 0], [begin, 0], [begin + 120, 1], [begin + 1000, 0.9], [begin + 1300, 0]),
    moves: {
      x: keyed([0, 0], [begin, 0], [begin + 1300, drift]),
      y: keyed([0, 4], [begin, 4], [begin + 1300, -52]),
      scaleX: grown,
      scaleY: grown,
    },
  };
});

/** A crab on the beach that blows bubbles. */
export const crab = (): Puppet =>
  clip(ROUND, [
    { w: 70, h: 50, draw: body, moves: { x: walk, y: steps } },
    ...([-1, 1] as const).map(
      (side): Layer => ({
        w: 60,
        h: 56,
        x: side * 17,
        y: -2,
        draw: claws[side],
        moves: {
          x: walk,
          y: steps,
          rotation: keyed([0, 0], [1900, 0], [2200, side * 22], [2500, 0], [2800, side * 22], [3100, 0]),
        },
      }),
    ),
    ...rising,
  ]);
