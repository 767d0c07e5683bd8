/*
 * Draws the moving scenery, the workers and the small effects of the guild's home. guildClips maps
 * a clip name to a builder, and a puppet comes into being when a caller runs that builder. Shapes
 * are paths in coordinates around 0, and layers that belong together, such as a man and his tool,
 * use the same key times so that they move as one. An outline is a thick dark stroke with a
 * thinner stroke or a fill over it, so the order of these calls matters.
 */
import { drawMotif } from '../draw/motifs';
import { halo } from '../draw/ornaments';
import {
  bronze,
  disc,
  fill,
  gold,
  green,
  ink,
  orange,
  oval,
  type Pen,
  red,
  shade,
  stroke,
  write,
} from '../draw/pen';
import { keyed } from '../figures/motion';
import type { Puppet } from '../figures/puppets';
import { folk, walker } from './city';
import { both, clip, type Layer, pulse, sparks } from './clip';

/** Clips of the guild's home. */

const MAPLE = ['#e8743c', '#f0a83e', '#c94a34'];

/** Leaves that the wind carries from the trees on the right. */
function leaves(): Puppet {
  // One outline serves for both the stroke and the fill. The fill covers the inner half of the
  // stroke and leaves a thin dark rim.
  const shape = 'M0 -11 Q4 -5 11 -5 Q6 0 8 8 Q3 6 0 12 Q-3 6 -8 8 Q-6 0 -11 -5 Q-4 -5 0 -11 Z';
  return clip(
    9000,
    Array.from({ length: 11 }, (_, i): Layer => {
      // The leaves set off one after the other. The last one, i = 10, starts at 6400 and is gone
      // at 8900, just inside the 9000 of the clip; a twelfth would run past the end.
      const begin = i * 640;
      // The remainders scatter the leaves without a random source. For i = 5, 485 % 460 is 25 and
      // 305 % 260 is 45, so the leaf starts at 275, -285.
      const [x, y] = [300 - ((i * 97) % 460), -330 + ((i * 61) % 260)];
      return {
        w: 28,
        h: 28,
        x,
        y,
        draw(g) {
          stroke(g, shape, ink.dark, 2.4);
          fill(g, shape, MAPLE[i % MAPLE.length]!);
        },
        alpha: keyed([0, 0], [begin, 0], [begin + 260, 1], [begin + 2000, 1], [begin + 2500, 0], [9000, 0]),
        moves: {
          x: keyed(
            [0, 0],
            [begin, 0, 'inOut'],
            [begin + 900, -70, 'inOut'],
            [begin + 1700, -60, 'inOut'],
            [begin + 2500, -160],
          ),
          y: keyed([0, 0], [begin, 0, 'linear'], [begin + 2500, 330]),
          rotation: keyed([0, 0], [begin, 0, 'linear'], [begin + 2500, i % 2 ? 420 : -380]),
        },
      };
    }),
  );
}

/**
 * Odd and even spots run in opposite phase: one is bright while the other is faint, and they drift
 * in opposite directions. The tracks end on their first value, so a repeat shows no jump.
 */
const glitter = (x: number, y: number, i: number): Layer => ({
  w: 74,
  h: 12,
  x,
  y,
  draw: (g) => stroke(g, 'M-32 2 Q-16 -5 0 2 Q16 -5 32 2', 'rgba(255,247,222,.85)', 2.6),
  alpha: i % 2 ? [0.1, 1, 0.1] : [1, 0.1, 1],
  moves: { x: [0, i % 2 ? 14 : -14, 0] },
});

/** A carp that jumps and leaves a ring on the water. */
function carp(): Puppet {
  const body = 'M-20 0 C-12 -11 8 -11 17 0 L29 -9 L26 0 L29 9 L17 0 C8 11 -12 11 -20 0 Z';
  // The ring depends on the times of the jump. The carp comes down at 1020 and fades from 960 on,
  // and the ring appears from 1000 and spreads until 1900. Move one set of keys and the other has
  // to follow. The rest of the 5200 is a pause before the next jump.
  return clip(5200, [
    {
      w: 60,
      h: 26,
      y: 8,
      draw: (g) => stroke(g, oval(0, 0, 24, 8), 'rgba(255,255,255,.9)', 2.6),
      alpha: keyed([0, 0], [1000, 0], [1060, 1], [1900, 0], [5200, 0]),
      moves: both(keyed([0, 0.2], [1000, 0.2, 'out'], [1900, 1.2], [5200, 1.2])),
    },
    {
      w: 60,
      h: 30,
      x: 34,
      y: 4,
      // The eye comes last, because the fill of the body would cover it.
      draw(g) {
        stroke(g, body, ink.black, 4);
        fill(g, body, shade(g, 0, -9, 0, 9, '#f27a3c', '#fff1d8'));
        fill(g, disc(-11, -2, 1.8), ink.black);
      },
      alpha: keyed([0, 0], [260, 0], [320, 1], [960, 1], [1020, 0], [5200, 0]),
      moves: {
        x: keyed([0, 0], [260, 0, 'linear'], [1020, -68], [5200, -68]),
        y: keyed([0, 8], [260, 8, 'out'], [640, -42, 'in'], [1020, 8], [5200, 8]),
        rotation: keyed([0, 50], [260, 50, 'linear'], [1020, -50], [5200, -50]),
      },
    },
  ]);
}

/**
 * The drawing stands on 0 and reaches upward, so a turn about 0 swings it round its foot. The
 * layer is therefore twice as high as the plant: h = 130 leaves 130 above the foot, enough for a
 * stem of 122.
 */
const swaying = (w: number, h: number, draw: (g: Pen) => void, lean = 3, x = 0): Layer => ({
  w,
  h: h * 2,
  x,
  draw,
  moves: { rotation: [-lean, lean, -lean] },
});

/** Bamboo whose foot is at 0. */
function bamboo(g: Pen, x: number, high: number) {
  g.lineCap = 'round';
  // The tip lies 8 to the right of the foot, which gives the stem a slight lean even at rest.
  const stem = `M${x} 0 Q${x + 3} ${-high / 2} ${x + 8} ${-high}`;
  stroke(g, stem, ink.black, 7);
  stroke(g, stem, '#8fae56', 4.4);
  for (let i = 0; i < 6; i++) {
    // The leaves climb from 0.4 to 0.95 of the height. With high = 104 the first sits at about -42
    // and the last at about -99. They alternate between left and right.
    const [lx, ly] = [x + 3 + i, -high * (0.4 + i * 0.11)];
    const side = i % 2 ? 1 : -1;
    fill(
      g,
      `M${lx} ${ly} Q${lx + side * 13} ${ly - 9} ${lx + side * 23} ${ly + 4} Q${lx + side * 10} ${ly + 4} ${lx} ${ly} Z`,
      i % 3 ? '#6f9145' : '#a3bd62',
    );
  }
}

/** The place where members hang up their wishes. */
function wishes(): Puppet {
  // A ribbon hangs down from 0, so its rotation swings it from the knot and not round its own
  // middle. Neighbours start on opposite sides, which keeps the row from swinging in step.
  const ribbon = (x: number, y: number, i: number): Layer => ({
    w: 16,
    h: 60,
    x,
    y,
    draw(g) {
      stroke(g, 'M0 0 L0 22', ink.dark, 6);
      stroke(g, 'M0 0 L0 22', i % 2 ? gold.plain : red.light, 4);
      fill(g, disc(0, 0, 2.6), bronze.light);
    },
    moves: { rotation: i % 2 ? [-12, 14, -12] : [12, -10, 12] },
  });
  return clip(3600, [
    {
      w: 130,
      h: 250,
      draw(g) {
        g.lineCap = 'round';
        fill(g, oval(0, 0, 26, 6), 'rgba(20,10,4,.3)');
        const trunk = 'M0 0 C5 -26 -8 -38 0 -62 M0 -34 C-16 -46 -22 -52 -30 -66 M0 -40 C14 -50 22 -54 30 -68';
        stroke(g, trunk, ink.black, 12);
        stroke(g, trunk, '#7a4a34', 8);
        const crowns = [
          [-27, -72, 24],
          [27, -74, 25],
          [0, -70, 26],
          [-13, -92, 24],
          [15, -94, 22],
        ] as const;
        // All the dark discs are drawn before the coloured ones. In a single loop the rim of a
        // later crown would cut across an earlier one; this way the five discs share one outline.
        for (const [x, y, r] of crowns) fill(g, disc(x, y, r + 2.6), ink.dark);
        for (const [x, y, r] of crowns)
          fill(g, disc(x, y, r), shade(g, 0, y - r, 0, y + r, '#f7cf62', '#d98d34'));
      },
    },
    ...(
      [
        [-38, -56],
        [-20, -50],
        [0, -48],
        [19, -50],
        [38, -56],
      ] as const
    ).map(([x, y], i) => ribbon(x, y, i)),
  ]);
}

/** A man who splits wood. */
function woodman(): Puppet {
  // The man and the axe have keys at the same times: both draw back until 700, strike by 900 and
  // return by 1500. Change these times in both layers, or the blow comes apart from the body.
  return clip(1500, [
    walker(
      folk('tiejiang', { gear: 'band', robe: false }),
      0,
      0,
      { rotation: keyed([0, -5], [700, -9, 'in'], [900, 8, 'out'], [1500, -5]) },
      0.27,
    ),
    {
      w: 60,
      h: 60,
      x: 20,
      y: -26,
      draw: (g) => drawMotif(g, 'axe', 0, 0, 40),
      moves: {
        rotation: keyed([0, -20], [700, -60, 'in'], [900, 60, 'out'], [1500, -20]),
        y: keyed([0, 0], [700, -22, 'in'], [900, 16], [1500, 0]),
        x: keyed([0, 0], [700, -4, 'in'], [900, 12], [1500, 0]),
      },
    },
    {
      w: 40,
      h: 30,
      x: 40,
      y: 4,
      // The two dark ovals lie 4 apart and form the side of the block. The light oval on top is
      // the cut face and leaves a dark rim.
      draw(g) {
        fill(g, oval(0, 4, 15, 7), ink.black);
        fill(g, oval(0, 0, 14, 8), ink.black);
        fill(g, oval(0, 0, 11.6, 6), '#dca565');
      },
    },
  ]);
}

/** A man who bends down for herbs, with a basket beside him. */
const gatherer = (): Puppet =>
  clip(2400, [
    {
      w: 50,
      h: 50,
      x: 26,
      y: -6,
      // The herb is pulled up by 26, fades by 1200 and goes back to its place before 2000. Its
      // alpha is 0 over that stretch, so the way back stays hidden, and a new herb seems to grow
      // until 2400.
      draw: (g) => drawMotif(g, 'herb', 0, 0, 34),
      alpha: keyed([0, 1], [1100, 1], [1200, 0], [2000, 0], [2400, 1]),
      moves: { y: keyed([0, 0], [700, 0, 'in'], [1100, -26], [1200, -26, 'step'], [2000, 0]) },
    },
    walker(
      folk('nongfu', { gear: 'band', cloth: green }),
      0,
      0,
      {
        rotation: keyed([0, 0], [500, 12, 'inOut'], [800, 12], [1200, -3], [2400, 0]),
        y: keyed([0, 0], [500, 4], [800, 4], [1200, 0], [2400, 0]),
      },
      0.27,
    ),
    {
      w: 46,
      h: 40,
      x: -30,
      y: -8,
      draw(g) {
        // The herb is drawn before the basket, so the basket covers its lower part and the leaves
        // look out at the top.
        drawMotif(g, 'herb', 0, -8, 24);
        const basket = 'M-15 -6 L15 -6 L11 13 Q0 16 -11 13 Z';
        stroke(g, basket, ink.black, 4);
        fill(g, basket, shade(g, 0, -6, 0, 14, '#e2b978', '#a87438'));
        stroke(g, 'M-13 1 L13 1 M-12 7 L12 7', '#7c5226', 1.8);
      },
    },
  ]);

/** A man with a fishing rod. Now and then a fish bites. */
const angler = (): Puppet =>
  clip(4000, [
    walker(
      folk('yufu', { gear: 'straw' }),
      0,
      0,
      { rotation: keyed([0, 0], [2600, 0, 'out'], [2900, -9], [3500, -9], [4000, 0]) },
      0.27,
    ),
    {
      w: 90,
      h: 100,
      x: 40,
      y: -44,
      // The line ends in a float just below the rod's tip. It belongs to the same drawing, so it
      // swings along when the rod is pulled up at 2600, the moment at which the man leans back.
      draw(g) {
        g.lineCap = 'round';
        stroke(g, 'M-34 26 Q-4 0 30 -26', ink.black, 5);
        stroke(g, 'M-34 26 Q-4 0 30 -26', '#c99a4e', 2.8);
        stroke(g, 'M30 -26 L31 44', 'rgba(255,255,255,.9)', 1.3);
        fill(g, disc(31, 43, 4.6), ink.black);
        fill(g, disc(31, 43, 3.2), red.light);
      },
      moves: { rotation: keyed([0, 0], [1300, 1.5], [2600, 0, 'out'], [2900, -22], [3500, -22], [4000, 0]) },
    },
    {
      w: 50,
      h: 40,
      x: 62,
      y: -6,
      // The fish appears as the rod goes up and has faded by 3600. It sinks back to its start by
      // 4000 with alpha at 0.
      draw: (g) => drawMotif(g, 'fish', 0, 0, 32, orange),
      alpha: keyed([0, 0], [2600, 0], [2680, 1], [3400, 1], [3600, 0], [4000, 0]),
      moves: { y: keyed([0, 0], [2600, 0, 'out'], [3000, -46, 'inOut'], [3500, -34], [4000, 0]) },
    },
  ]);

/** Light and sparks that celebrate a gift or a new beginning. */
const thanks = (motif: Parameters<typeof drawMotif>[1]) => (): Puppet =>
  clip(
    1100,
    [
      {
        w: 240,
        h: 240,
        // thanks takes a motif and gives back a builder, so the table below can hold
        // thanks('chest') directly. No puppet is made until that builder is called.
        draw: (g) => halo(g, 0, 0, 110, gold.light, 16),
        alpha: keyed([0, 0], [160, 1], [700, 0.8], [1100, 0]),
        moves: { rotation: [0, 40], ...both(keyed([0, 0.4, 'out'], [300, 1], [1100, 1.1])) },
      },
      {
        w: 130,
        h: 130,
        // The picture grows past its size to 1.15 at 260 and settles at 1 by 380. From 800 on it
        // rises by 24 while it fades.
        draw: (g) => drawMotif(g, motif, 0, 0, 100, orange),
        alpha: keyed([0, 0], [120, 1], [800, 1], [1100, 0]),
        moves: {
          ...both(keyed([0, 0.3, 'out'], [260, 1.15], [380, 1], [1100, 1])),
          y: keyed([0, 30, 'out'], [300, 0], [800, 0], [1100, -24]),
        },
      },
      ...sparks(8, 190, 120, gold, 'guild thanks'),
    ],
    1,
  );

/** The gift of the day. */
const present = (): Puppet =>
  clip(1800, [
    {
      w: 190,
      h: 190,
      y: -16,
      draw: (g) => halo(g, 0, 0, 88, gold.light, 14),
      alpha: pulse,
      moves: { rotation: [0, 26] },
    },
    { w: 90, h: 24, y: 30, draw: (g) => fill(g, oval(0, 0, 40, 9), 'rgba(20,10,4,.4)') },
    {
      w: 110,
      h: 110,
      // One hop fills the first 440: it is highest at 220 and tilts to one side at 110 and to the
      // other at 330. After that the chest rests until 1800, while the halo behind it goes on
      // turning.
      draw: (g) => drawMotif(g, 'chest', 0, 0, 88, orange),
      moves: {
        y: keyed([0, 0, 'out'], [220, -16, 'in'], [440, 0], [1800, 0]),
        rotation: keyed([0, 0], [110, -5], [330, 5], [440, 0], [1800, 0]),
      },
    },
    ...sparks(6, 110, 70, gold, 'guild gift'),
  ]);

/** The sign that there is something new to read. */
const news = (): Puppet =>
  clip(1400, [
    {
      w: 90,
      h: 80,
      y: -34,
      draw(g) {
        const bubble =
          'M-30 -26 Q-30 -32 -24 -32 L24 -32 Q30 -32 30 -26 L30 12 Q30 18 24 18 L-8 18 L-20 32 L-18 18 L-24 18 Q-30 18 -30 12 Z';
        stroke(g, bubble, ink.black, 5);
        fill(g, bubble, '#fff8e4');
        write(g, '新', 0, -7, { size: 38, fill: red.plain, width: 0 });
      },
      moves: { y: [0, -9, 0], ...both([1, 1.06, 1]) },
    },
  ]);

/**
 * A name without an entry gives undefined, which the Partial type makes callers check. Two names
 * may share a builder, as shanshen and famu do, and a call for either makes its own puppet.
 */
export const guildClips: Partial<Record<string, () => Puppet>> = {
  shuye: leaves,
  // The index decides the phase in glitter, so the order of the points matters: neighbours in this
  // list twinkle in turn.
  heliu: () =>
    clip(
      2600,
      (
        [
          [-262, -20],
          [-190, -6],
          [-110, 8],
          [110, 8],
          [186, -4],
          [266, -22],
        ] as const
      ).map(([x, y], i) => glitter(x, y, i)),
    ),
  liyuqi: carp,
  // Each stem is a layer of its own with its own lean. In one common layer the three would turn as
  // a stiff block.
  zhuzi1: () =>
    clip(4200, [
      swaying(70, 130, (g) => bamboo(g, -8, 104), 2),
      swaying(70, 130, (g) => bamboo(g, 4, 122), 3, -6),
      swaying(70, 130, (g) => bamboo(g, 8, 92), 2.4, 10),
    ]),
  caocong1: () =>
    clip(3400, [
      swaying(
        80,
        50,
        (g) => {
          // Nine blades fan out from a narrow foot. For i = -4 the foot is at -12 and the tip at
          // -32, -18; the middle blade stands upright and is 30 high.
          for (let i = -4; i <= 4; i++) {
            const tip = i * 8;
            stroke(g, `M${i * 3} 0 Q${i * 4} -18 ${tip} ${-30 + Math.abs(i) * 3}`, ink.dark, 4.6);
            stroke(
              g,
              `M${i * 3} 0 Q${i * 4} -18 ${tip} ${-30 + Math.abs(i) * 3}`,
              i % 2 ? '#98a85a' : '#75904a',
              2.8,
            );
            // Blades with an even index carry a dot: the outermost two and the middle one in
            // yellow, -2 and 2 in a pale tone. A negative i gives -1 or -0 as remainder, which
            // these tests treat like 1 and 0.
            if (i % 2 === 0) fill(g, disc(tip, -32 + Math.abs(i) * 3, 3.6), i % 4 ? '#fff1d0' : '#f2b84a');
          }
        },
        5,
      ),
    ]),
  gonggaoshu: wishes,
  shanshen: woodman,
  famu: woodman,
  caiyao: gatherer,
  diaoyu: angler,
  shiwu: thanks('hourglass'),
  juanxian: thanks('chest'),
  chuanjiangli: present,
  gonggaotishi: news,
};
