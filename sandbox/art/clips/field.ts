import { dieFace } from '../draw/dice';
import { fill, gold, oval, type Pen, shade } from '../draw/pen';
import { keyed } from '../figures/motion';
import type { Puppet } from '../figures/puppets';
import { both, clip, type Layer, sparks } from './clip';

/** The sides of a die by their number of dots. All dice share these pictures. */
const sides = Array.from({ length: 7 }, (_, dots) => (g: Pen) => dieFace(g, dots, 94));

const face = (dots: number, more: Partial<Layer>): Layer => ({ w: 130, h: 130, draw: sides[dots]!, ...more });

/** Time in ms for which a rolling die shows one side. */
const TURN = 110;
export const ROLL = 8 * TURN;

/** A rolling die that shows these sides one after the other. */
export const thrown = (dots: readonly number[], x = 0): Layer[] =>
  dots.map((side, i) =>
    face(side, {
      x,
      alpha: keyed(
        [0, i ? 0 : 1, 'step'],
        [i * TURN, 1, 'step'],
        [(i + 1) * TURN, i === dots.length - 1 ? 1 : 0, 'step'],
      ),
      moves: {
        rotation: keyed([0, 0, 'linear'], [ROLL, 720]),
        y: keyed(
          [0, 0, 'out'],
          [ROLL * 0.3, -70, 'in'],
          [ROLL * 0.62, 0, 'out'],
          [ROLL * 0.8, -24, 'in'],
          [ROLL, 0],
        ),
      },
    }),
  );

export const fieldClips: Partial<Record<string, () => Puppet>> = {
  // The die before the throw.
  daiji: () =>
    clip(2200, [
      {
        w: 150,
        h: 50,
        y: 54,
        draw: (g) => fill(g, oval(0, 0, 48, 10), shade(g, -48, 0, 48, 0, 'rgba(0,0,0,.4)', 'rgba(0,0,0,.5)')),
        moves: both([1, 0.86, 1]),
      },
      face(6, { moves: { y: [0, -10, 0], rotation: [-5, 5, -5] } }),
      ...sparks(6, 150, 120, gold, 'die'),
    ]),
  // The rolling die.
  gongji: () => clip(ROLL, thrown([3, 5, 2, 6, 1, 4, 2, 5]), 1),
};
