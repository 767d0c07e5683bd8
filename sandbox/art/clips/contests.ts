import { lantern } from '../draw/houses';
import { halo } from '../draw/ornaments';
import { blue, disc, fill, glowing, gold, ink, jade, type Pen, stroke, type Tone } from '../draw/pen';
import { keyed } from '../figures/motion';
import type { Puppet } from '../figures/puppets';
import { both, clip, type Layer, pulse } from './clip';
import { ROLL, thrown } from './field';
import { flare } from './looks';

/** Clips of the contests between servers. */

/** The distance that an army marches to the middle, and the gap between two ranks. */
const [WAY, GAP] = [152, 38];
const STEP = 700;

/** A chevron for one rank, which points to the right, or with −1 to the left. */
const rank =
  (tone: Tone, to: 1 | -1) =>
  (g: Pen): void => {
    const d = `M${-7 * to} -10 L${5 * to} 0 L${-7 * to} 10`;
    stroke(g, d, ink.black, 9);
    stroke(g, d, tone.light, 4.6);
  };

/** An army whose ranks march one after the other to the middle, where they meet the enemy. */
function army(tone: Tone, to: 1 | -1): Layer[] {
  const draw = rank(tone, to);
  const ranks = Math.floor(WAY / GAP);
  return Array.from({ length: ranks }, (_, i) => ({
    w: 30,
    h: 34,
    x: to * (i * GAP - WAY),
    draw,
    ...(i === 0 && { alpha: keyed([0, 0, 'linear'], [STEP, 1]) }),
    ...(i === ranks - 1 && { alpha: keyed([0, 1, 'linear'], [STEP, 0]) }),
    moves: { x: keyed([0, 0, 'linear'], [STEP, to * GAP]) },
  }));
}

/** Draws the player's attention to a match on which they can bet. */
const call = (): Puppet =>
  clip(1500, [
    { w: 100, h: 100, draw: (g) => halo(g, 0, 0, 46, jade.light), alpha: pulse },
    {
      w: 70,
      h: 70,
      draw: (g) => stroke(g, disc(0, 0, 27), gold.light, 4),
      alpha: keyed([0, 0.9], [1100, 0], [1500, 0]),
      moves: both(keyed([0, 0.85, 'out'], [1100, 1.3], [1500, 1.3])),
    },
  ]);

/** Three dice for the three digits of a number. */
const dice = (): Puppet =>
  clip(
    ROLL,
    [
      thrown([2, 6, 3, 1, 5, 4, 6, 2], -134),
      thrown([5, 1, 4, 2, 6, 3, 1, 6]),
      thrown([4, 3, 6, 5, 2, 1, 3, 4], 134),
    ].flat(),
    1,
  );

/** Time in ms in which a layer crosses the picture. It is invisible where it starts anew. */
const PASSING = 16000;
const passes = (i: number, count: number, from: number, to: number) => {
  const at = (PASSING * i) / count;
  const there = from + ((to - from) * (PASSING - at)) / PASSING;
  return {
    way: keyed([0, there, 'linear'], [at, to], [at + 1, from, 'linear'], [PASSING, there]),
    seen: keyed([0, 1], [Math.max(1, at - 1600), 1], [Math.max(2, at), 0], [at + 1600, 1], [PASSING, 1]),
  };
};

/** Mist drifts between the mountains behind the terrace. */
const mist = (): Puppet =>
  clip(
    PASSING,
    [-250, -190, -130].map((y, i): Layer => {
      const { way, seen } = passes(i + 0.5, 3, -420, 420);
      return {
        w: 380,
        h: 110,
        y,
        draw(g) {
          const soft = glowing(
            g,
            0,
            0,
            180,
            'rgba(255,250,235,.6)',
            'rgba(255,250,235,.25)',
            'rgba(255,250,235,0)',
          );
          g.scale(1, 0.28);
          fill(g, disc(0, 0, 180), soft);
        },
        alpha: seen,
        moves: { x: way },
      };
    }),
  );

/** Lanterns rise into the night over the court. */
const skyLanterns = (): Puppet =>
  clip(
    PASSING,
    Array.from({ length: 9 }, (_, i): Layer => {
      const { way, seen } = passes(i + 0.5, 9, 180, -560);
      return {
        w: 64,
        h: 64,
        x: ((i * 5) % 9) * 68 - 272,
        draw(g) {
          halo(g, 0, 0, 30, '#ffb060');
          lantern(g, 0, -9, 15);
        },
        alpha: seen,
        moves: { y: way, rotation: i % 2 ? [-5, 5, -5] : [5, -5, 5] },
      };
    }),
  );

export const contestClips: Record<string, () => Puppet> = {
  touzi: dice,
  // Flashes when the search has found an opponent.
  recruit_light: () => flare(gold),
  chouqian1: () => clip(STEP, [...army(gold, 1), ...army(blue, -1)]),
  cross_mc0: call,
  changjing03: mist,
  changjing04: skyLanterns,
};
