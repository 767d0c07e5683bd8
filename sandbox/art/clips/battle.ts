/*
 * Builds the clips of a battle and its line-up: the seats of the heroes, a skill that takes over
 * the whole field, and the gleam on a bar. Seats share one lit disc, to which a taken seat adds
 * light and a free one a silhouette with a sign. Layers are painted in list order, so later ones
 * cover earlier ones, and their keyframes are timed against one another within the duration of the
 * clip.
 */
import { dragon } from '../draw/dragon';
import { brushStroke, glint } from '../draw/ornaments';
import {
  at,
  blue,
  clear,
  disc,
  fill,
  glowing,
  gold,
  ink,
  jade,
  oval,
  scarlet,
  shade,
  stroke,
  type Tone,
  write,
} from '../draw/pen';
import { lookOf } from '../figures/looks';
import { keyed } from '../figures/motion';
import { silhouette } from '../figures/outline';
import type { Puppet } from '../figures/puppets';
import { person } from '../figures/rig';
import { both, clip, type Layer, pulse } from './clip';

/** Distance from a seat's origin down to the feet of its hero. */
const FEET = 22;
/**
 * Squashes circles into ellipses, as if seen lying on the ground. A radius of 64 becomes about 20
 * in height.
 */
const FLAT = 0.32;

/** A lit disc on the ground, with a ring that grows and shrinks. */
const seat = (tone: Tone): Layer[] => [
  {
    w: 140,
    h: 60,
    y: FEET,
    draw(g) {
      g.scale(1, FLAT);
      fill(
        g,
        disc(0, 0, 64),
        glowing(g, 0, 0, 64, clear(tone.light, 0.55), clear(tone.plain, 0.4), clear(tone.dark, 0.15)),
      );
      // The wider black ring goes first, so that 2 units of it remain as an outline on both sides
      // of the coloured one.
      stroke(g, disc(0, 0, 60), clear(ink.black, 0.55), 9);
      stroke(g, disc(0, 0, 60), tone.plain, 5);
      stroke(g, disc(0, 0, 46), clear(tone.light, 0.8), 2.6);
    },
  },
  {
    w: 160,
    h: 70,
    y: FEET,
    // This ring is a layer of its own, because its pulse and its change of size must not affect
    // the disc below.
    draw(g) {
      g.scale(1, FLAT);
      stroke(g, disc(0, 0, 68), clear(tone.light, 0.9), 5);
    },
    alpha: pulse,
    moves: both([0.94, 1.06, 0.94]),
  },
];

/** A taken seat: light rises round its hero. */
const taken = (tone: Tone) => () =>
  clip(1600, [
    ...seat(tone),
    {
      w: 120,
      h: 90,
      y: FEET - 36,
      draw(g) {
        g.fillStyle = shade(g, 0, -40, 0, 40, clear(tone.light, 0), clear(tone.light, 0.4));
        g.beginPath();
        g.moveTo(-46, -42);
        g.lineTo(46, -42);
        g.lineTo(56, 34);
        g.quadraticCurveTo(0, 52, -56, 34);
        g.fill();
      },
      alpha: [0.5, 1, 0.5],
    },
  ]);

const mark = (sign: string): Layer => ({
  w: 60,
  h: 50,
  y: FEET - 40,
  draw: (g) => write(g, sign, 0, 0, { size: sign === '+' ? 42 : 28 }),
  moves: both([0.9, 1.1, 0.9]),
});

/** An empty seat: a silhouette, and a plus or the number of the player who may sit there. */
const free = (tone: Tone, sign: string) => () =>
  clip(1600, [
    ...seat(tone),
    {
      w: 120,
      h: 166,
      y: FEET - 72,
      draw(g) {
        // The figure is drawn upwards from its feet at the origin. The layer's middle lies 72
        // above the ground line, so the pen moves down by 72 to put the feet back on it.
        const guard = person({ ...lookOf('xunluobing'), weapon: 'spear', stance: 'upright' }, 0, 3);
        g.translate(0, 72);
        silhouette(g, guard, { size: 0.35, edge: tone.light, width: 1.4 }, [tone.dark, tone.deep]);
      },
      alpha: [0.62, 0.62],
    },
    ...(sign ? [mark(sign)] : []),
  ]);

/**
 * The key becomes part of two clip names: 1 gives 1P, the free blue seat with its sign, and 1P-1,
 * the taken one.
 */
const players: Record<string, [Tone, string]> = {
  0: [gold, '+'],
  1: [blue, '1P'],
  2: [jade, '2P'],
  4: [scarlet, '+'],
};

/** The greatest of all skills: the whole field goes dark, lightning strikes, and a dragon flies past. */
const heaven = () => {
  // The bolts strike from left to right, 90 apart. The step keeps a bolt hidden until its moment,
  // 460 for the first and 730 for the last, after which it fades within 180; without the step it
  // would fade in slowly from the start.
  const bolts = [-210, -70, 90, 230].map(
    (x, i): Layer => ({
      w: 120,
      h: 520,
      x,
      y: -20,
      draw(g) {
        const d =
          'M10 -250 L-26 -96 L4 -100 L-34 40 L0 32 L-22 250 L46 -8 L12 0 L44 -128 L16 -122 L42 -250 Z';
        g.shadowColor = '#8a6bff';
        g.shadowBlur = 18;
        fill(g, d, shade(g, 0, -250, 0, 250, '#ffffff', '#e6dcff', '#a78bff'));
      },
      alpha: keyed([0, 0, 'step'], [460 + i * 90, 1, 'out'], [640 + i * 90, 0]),
    }),
  );
  return clip(
    1150,
    [
      {
        w: 40,
        h: 40,
        // The disc is larger than its box, whose corners lie only about 28 from the middle, so the
        // box is filled completely. Scaled by 36, this small picture covers 1440 units.
        draw: (g) => fill(g, disc(0, 0, 60), '#0c0610'),
        alpha: keyed([0, 0], [140, 0.55], [900, 0.55], [1150, 0]),
        moves: both([36, 36]),
      },
      {
        w: 760,
        h: 360,
        // Half transparent, so that the fight stays visible.
        draw: (g) => brushStroke(g, -380, -170, 760, 340, ink.black, 'heaven', 0.35),
        alpha: keyed([0, 0], [80, 1], [880, 1], [1120, 0]),
        moves: { scaleX: keyed([0, 0.05, 'out'], [260, 1], [1150, 1.08]) },
      },
      {
        w: 620,
        h: 620,
        draw(g) {
          // Eighteen rays, 20 degrees apart, close the full circle.
          for (let i = 0; i < 18; i++)
            at(
              g,
              0,
              0,
              1,
              () =>
                fill(
                  g,
                  'M-5 -40 L-26 -300 L26 -300 L5 -40 Z',
                  shade(g, 0, -300, 0, -40, clear(gold.light, 0), clear(gold.light, 0.7)),
                ),
              i * 20,
            );
        },
        alpha: keyed([0, 0], [260, 0], [420, 0.9], [900, 0.7], [1100, 0]),
        moves: { rotation: [0, 40], ...both([0.8, 1.2]) },
      },
      {
        w: 840,
        h: 420,
        x: -20,
        // Covers the dragon with light, so that it does not look like an animal.
        draw(g) {
          dragon(g, gold, '#fffdf0', '#b8661c');
          // From here on, paint lands only where the dragon already has pixels, so the rectangle
          // below tints the dragon and leaves its surroundings clear. The dragon must therefore be
          // drawn first.
          g.globalCompositeOperation = 'source-atop';
          const light = shade(
            g,
            0,
            -180,
            0,
            180,
            clear('#fffbe0', 0.7),
            clear('#ffd873', 0.6),
            clear('#ff9a2e', 0.6),
          );
          fill(g, 'M-420 -210 H420 V210 H-420 Z', light);
        },
        alpha: keyed([0, 0], [120, 0.85], [940, 0.85], [1100, 0]),
        moves: {
          x: keyed([0, -760, 'out'], [400, -30], [820, 50, 'in'], [1150, 760]),
          y: keyed([0, 150, 'out'], [400, 0], [820, -20, 'in'], [1150, -190]),
          rotation: keyed([0, -16, 'out'], [400, 0], [820, -3, 'in'], [1150, -14]),
        },
      },
      ...bolts,
      {
        w: 40,
        h: 40,
        // Flashes twice: strongly at 470, just after the first bolt, and more weakly at 790, after
        // the last one. As the last layer it whitens everything below it.
        draw: (g) => fill(g, disc(0, 0, 60), '#ffffff'),
        alpha: keyed(
          [0, 0],
          [430, 0, 'out'],
          [470, 0.6, 'out'],
          [560, 0],
          [760, 0, 'out'],
          [790, 0.4, 'out'],
          [880, 0],
        ),
        moves: both([36, 36]),
      },
    ],
    1,
  );
};

/** Light runs along a bar that has grown. */
const gleam = () =>
  clip(1000, [
    {
      w: 150,
      h: 46,
      draw: (g) =>
        fill(
          g,
          oval(0, 0, 75, 10),
          glowing(g, 0, 0, 75, '#ffffff', clear(gold.light, 0.7), clear(gold.plain, 0)),
        ),
      alpha: [0, 1, 1, 0],
      moves: { x: [-130, 130] },
    },
    ...[-90, 10, 100].map(
      (x, i): Layer => ({
        w: 40,
        h: 40,
        x,
        y: i % 2 ? 8 : -8,
        // The glints light up from left to right after the gleam has set off, with peaks at 260,
        // 520 and 780. The last is gone at 960, before the clip ends at 1000.
        draw: (g) => glint(g, 0, 0, 18),
        alpha: keyed([0, 0], [i * 260 + 120, 0], [i * 260 + 260, 1], [i * 260 + 440, 0]),
      }),
    ),
  ]);

/** Clips that only a battle and its line-up show. */
export const battleClips: Record<string, () => Puppet> = {
  sk_cg: heaven,
  jindutiao: gleam,
  ...Object.fromEntries(
    Object.entries(players).flatMap(([number, [tone, sign]]) => [
      [`${number}P`, free(tone, sign)],
      [`${number}P-1`, taken(tone)],
    ]),
  ),
};
