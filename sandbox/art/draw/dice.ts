/*
 * Draws one side of a die from above: first a raised plate with round corners, then the dots,
 * whose places come from a table and spread out with the size.
 */
import { lifted } from './ornaments';
import { box, disc, fill, ink, inked, type Pen, red, shade } from './pen';

/** Where the dots lie on each side of a die. */
const PIPS: Record<number, readonly (readonly [number, number])[]> = {
  1: [[0, 0]],
  2: [
    [-1, -1],
    [1, 1],
  ],
  3: [
    [-1, -1],
    [0, 0],
    [1, 1],
  ],
  4: [
    [-1, -1],
    [1, -1],
    [-1, 1],
    [1, 1],
  ],
  5: [
    [-1, -1],
    [1, -1],
    [0, 0],
    [-1, 1],
    [1, 1],
  ],
  6: [
    [-1, -1],
    [1, -1],
    [-1, 0],
    [1, 0],
    [-1, 1],
    [1, 1],
  ],
};

/** One side of a die, seen from above, around 0, 0. */
export function dieFace(g: Pen, dots: number, size: number) {
  const r = size / 2;
  lifted(g, 6, 3, () =>
    inked(g, box(-r, -r, size, size, size * 0.2), shade(g, 0, -r, 0, r, '#fffdf2', '#e2d3ae'), ink.black, 4),
  );
  const isRed = dots === 1 || dots === 4;
  // Places count in quarters of the size, so at 80 a dot at 1 lies 20 from the middle. A number
  // without an entry leaves the side blank.
  for (const [x, y] of PIPS[dots] ?? [])
    fill(
      g,
      disc(x * size * 0.25, y * size * 0.25, size * (dots === 1 ? 0.17 : 0.095)),
      isRed ? red.plain : ink.dark,
    );
}
