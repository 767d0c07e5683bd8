import { glint, halo } from '../draw/ornaments';
import {
  box,
  clear,
  fill,
  glowing,
  gold,
  grey,
  ink,
  inked,
  orange,
  type Pen,
  scarlet,
  shade,
  type Tone,
} from '../draw/pen';
import { keyed } from '../figures/motion';
import type { Puppet } from '../figures/puppets';
import { both, clip, type Layer, pulse, sparks } from './clip';

/** Clips of the forge. Their origin lies on the anvil. */

const STROKE = 1000;
/** Time in ms at which the hammer hits, after its swing. */
const HIT = 620;

const iron: Tone = { light: '#a7aebb', plain: '#626a78', dark: '#363c48', deep: '#1c2028' };

function anvil(g: Pen) {
  const body =
    'M-74 -6 Q-46 -8 -40 -12 L52 -12 L58 2 Q30 6 22 18 Q20 30 36 36 L36 46 L-30 46 L-30 36 Q-14 30 -16 18 Q-26 8 -74 -6 Z';
  inked(g, body, shade(g, 0, -12, 0, 46, iron.light, iron.plain, iron.dark, iron.deep), ink.black, 4);
  fill(g, 'M-38 -9 L50 -9 L51 -5 L-46 -5 Z', clear('#ffffff', 0.45));
}

/** A hammer with its head on the left. The end of its handle is at 0, 0. */
function hammer(g: Pen) {
  inked(g, box(-92, -5, 92, 10, 4), shade(g, 0, -5, 0, 5, '#c08a52', '#6e4422'), ink.black, 3);
  inked(
    g,
    box(-110, -24, 34, 48, 5),
    shade(g, -110, 0, -76, 0, grey.light, grey.plain, grey.dark),
    ink.black,
    4,
  );
}

const anvilLayer: Layer = { w: 160, h: 100, draw: anvil };

/** The iron glows at each blow, and darkens until the next one. */
const hotIron: Layer = {
  w: 110,
  h: 50,
  x: 4,
  y: -17,
  draw(g) {
    g.scale(1, 0.42);
    fill(g, box(-50, -50, 100, 100, 50), glowing(g, 0, 0, 50, clear('#ffd27a', 0.8), clear(orange.plain, 0)));
    g.scale(1, 1 / 0.42);
    inked(
      g,
      box(-34, -5, 68, 10, 4),
      shade(g, -34, 0, 34, 0, '#ffb347', '#fff6c8', '#ffb347'),
      scarlet.dark,
      2.4,
    );
  },
  alpha: keyed([0, 0.75], [HIT, 0.75, 'step'], [HIT + 10, 1], [STROKE, 0.75]),
};

const flying = Array.from({ length: 9 }, (_, i): Layer => {
  const angle = Math.PI * (1.05 + (i / 8) * 0.9);
  const far = 54 + ((i * 37) % 34);
  return {
    w: 18,
    h: 18,
    x: 0,
    y: -20,
    draw: (g) => glint(g, 0, 0, 8, i % 2 ? gold.light : orange.light),
    alpha: keyed([0, 0], [HIT, 0, 'step'], [HIT + 10, 1], [HIT + 300, 0]),
    moves: {
      x: keyed([0, 0], [HIT, 0, 'out'], [HIT + 300, Math.cos(angle) * far]),
      y: keyed([0, 0], [HIT, 0, 'out'], [HIT + 300, Math.sin(angle) * far * 0.8]),
    },
  };
});

/** A hammer that shapes hot iron, swung from the right or from the left. */
const forging = (left: boolean): Puppet =>
  clip(STROKE, [
    anvilLayer,
    hotIron,
    {
      w: 236,
      h: 60,
      x: left ? -94 : 94,
      y: -44,
      draw(g) {
        if (left) g.scale(-1, 1);
        hammer(g);
      },
      moves: {
        rotation: keyed(
          [0, 0, 'out'],
          [400, left ? -38 : 38],
          [480, left ? -38 : 38, 'in'],
          [HIT, 0],
          [STROKE, 0],
        ),
      },
    },
    ...flying,
  ]);

/** The idle anvil, with the hammer on it. A spark invites the player to begin. */
const idle = (): Puppet =>
  clip(2200, [
    anvilLayer,
    {
      w: 236,
      h: 110,
      x: 70,
      y: -37,
      draw(g) {
        g.rotate(0.02);
        hammer(g);
      },
    },
    {
      w: 60,
      h: 60,
      x: -36,
      y: -46,
      draw: (g) => glint(g, 0, 0, 26),
      alpha: [0, 0, 1, 0, 0],
      moves: both([0.5, 1.1, 0.5]),
    },
  ]);

/** The light in which a finished piece floats. */
const done = (): Puppet =>
  clip(2400, [
    {
      w: 210,
      h: 190,
      draw: (g) => halo(g, 0, 0, 92, gold.light, 14),
      alpha: pulse,
      moves: { rotation: [0, 24, 0] },
    },
    ...sparks(9, 170, 110, gold, 'lingqu'),
  ]);

export const forgeClips: Partial<Record<string, () => Puppet>> = {
  dazao: () => forging(false),
  dazao1: () => forging(true),
  kongxian: idle,
  lingqu: done,
};
