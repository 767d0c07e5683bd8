/*
 * Builds the looping courtyard scenes by stacking layers: figures, furniture, steam and notes.
 * Small helpers turn positions and start times into layers, and scene hands these to clip with the
 * shared LENGTH. The lists run from back to front, so furniture comes after the people it partly
 * hides and before a guest who lies on it. Steam and notes start at different times but must have
 * faded out before LENGTH ends, or the loop would show a jump. The waterfall keeps its own length
 * of 1400 ms and derives its rocks from the height it is given.
 */
import {
  basin,
  basinFront,
  board,
  couch,
  desk,
  steamers,
  stones,
  stove,
  teaTable,
  tub,
  tubFront,
  zither,
} from '../draw/courtyardSets';
import { drawMotif } from '../draw/motifs';
import { glint } from '../draw/ornaments';
import {
  at,
  box,
  clear,
  disc,
  fill,
  glowing,
  gold,
  ink,
  inked,
  inside,
  oval,
  type Pen,
  shade,
  stroke,
  write,
} from '../draw/pen';
import { lookOf } from '../figures/looks';
import { keyed } from '../figures/motion';
import type { Puppet } from '../figures/puppets';
import { drawAtRest, person } from '../figures/rig';
import { folk, walker } from './city';
import { both, clip, type Layer } from './clip';
import { banner } from './looks';

/** Clips of the courtyard: guests who bathe, rest, read, eat and listen, and the staff. */

const breath: Layer['moves'] = { scaleY: [1, 1.025, 1] };
/**
 * Like the other idle tracks, it ends on the value it starts with, so the turn does not jump when
 * the clip repeats.
 */
const nod: Layer['moves'] = { rotation: [0, 3, 0, -2, 0] };
const sway: Layer['moves'] = { rotation: [-5, 5, -5] };

/**
 * Entries are functions, so a figure is built on each call: stands calls them while its layer is
 * made, sits when its picture is drawn.
 */
const PEOPLE = {
  maid: () => folk('qiaojie', { woman: true, gear: 'buns', beard: 'none' }),
  lady: () => folk('xiaoqiao', { woman: true, gear: 'pins', beard: 'none' }),
  scholar: () => folk('shusheng', { gear: 'scholar', beard: 'none' }),
  elder: () => folk('laoweng', { gear: 'loose', beard: 'long' }),
  cook: () => folk('tiejiang', { gear: 'band', robe: false }),
  guest: () => folk('wushi', { gear: 'warrior' }),
};
type Who = keyof typeof PEOPLE;

/**
 * Without further arguments the figure breathes and has a quarter of its size, the same scale that
 * sits and lying use, so that guests in one scene match.
 */
const stands = (who: Who, x: number, y: number, moves: Layer['moves'] = breath, size = 0.25): Layer =>
  walker(PEOPLE[who](), x, y, moves, size);

/**
 * Has no x or y, so the picture is centred on 0, 0. The back and the front of a tub or basin
 * therefore fit together when both are drawn around the same point.
 */
const thing = (draw: (g: Pen) => void): Layer => ({ w: 150, h: 130, draw });

/** A guest behind an edge, such as the surface of the water or a table. Only what is above it shows. */
const sits = (who: Who, x: number, y: number, edge: number): Layer => ({
  w: 90,
  h: 110,
  x,
  y: y - 30,
  draw(g) {
    // The cut lies at `edge` below the middle of the layer, which is itself 30 above y. For y 30
    // and edge 16 the box runs from -55 to 16, and in the scene the guest ends at 30 - 30 + 16 =
    // 16.
    inside(g, box(-45, -55, 90, 55 + edge), () => {
      // Undoes the 30 that the layer was raised by, so x and y mean the same as for the figure's
      // own origin. It must come before the scaling, which would shrink the shift to 7.5.
      g.translate(0, 30);
      g.scale(0.25, 0.25);
      drawAtRest(g, PEOPLE[who]());
    });
  },
  moves: breath,
});

/** A guest on the couch. */
const lying: Layer = {
  w: 130,
  h: 80,
  y: -4,
  draw(g) {
    // The usual figure turned by -90. The fields after the spread replace those of the look, so
    // the weapon and the cape are gone and a robe is worn.
    at(
      g,
      36,
      4,
      0.25,
      () => drawAtRest(g, person({ ...lookOf('wushi'), weapon: 'none', cape: undefined, robe: true }, 0, 4)),
      -90,
    );
  },
  moves: breath,
};

/** Length of a scene in ms. Then it begins again. */
const LENGTH = 2600;

/**
 * A cloud that grows while it rises by 38. It lives for 1500 ms, so `begin` may be at most 1100
 * for it to vanish before LENGTH. With 500 it is densest at 900, gone at 2000, and hidden until
 * the loop restarts at 2600.
 */
const puff = (x: number, y: number, size: number, begin: number): Layer => ({
  w: size * 2,
  h: size * 2,
  x,
  y,
  draw: (g) =>
    fill(
      g,
      disc(0, 0, size),
      glowing(g, 0, 0, size, 'rgba(255,255,255,.85)', 'rgba(255,255,255,.4)', 'rgba(255,255,255,0)'),
    ),
  alpha: keyed([0, 0], [begin, 0], [begin + 400, 0.9], [begin + 1500, 0], [LENGTH, 0]),
  moves: {
    y: keyed([0, 0], [begin, 0], [begin + 1500, -38], [LENGTH, -38]),
    ...both(keyed([0, 0.5], [begin, 0.5], [begin + 1500, 1.35], [LENGTH, 1.35])),
  },
});

/**
 * Three puffs start 500 ms apart, so that new steam comes before the old is gone. The last one
 * ends at 1000 + 1500 = 2500, just within LENGTH.
 */
const steam = (x: number, y: number, size = 17): Layer[] => [
  puff(x - 16, y, size, 0),
  puff(x + 12, y + 3, size * 0.9, 500),
  puff(x, y - 3, size, 1000),
];

/**
 * Rises by 42 and is gone 1300 ms after `begin`, so a start later than 1300 would be cut off by
 * the end of the scene.
 */
const note = (x: number, y: number, begin: number, colour: string): Layer => ({
  w: 34,
  h: 40,
  x,
  y,
  draw(g) {
    // Draws the note twice, first wide in black and then narrow in colour. The widths 6 and 3
    // leave a dark rim of 1.5 on each side of the stem, and the larger ovals leave one around the
    // heads.
    for (const [paint, wide] of [
      [ink.black, 6],
      [colour, 3],
    ] as const) {
      stroke(g, 'M-4 10 L-4 -10 L9 -13 L9 6', paint, wide);
      fill(g, oval(-7, 10, wide + 1.6, wide), paint);
      fill(g, oval(6, 7, wide + 1.6, wide), paint);
    }
  },
  alpha: keyed([0, 0], [begin, 0], [begin + 240, 1], [begin + 1300, 0], [LENGTH, 0]),
  moves: {
    y: keyed([0, 0], [begin, 0], [begin + 1300, -42], [LENGTH, -42]),
    rotation: [-10, 12, -10],
  },
});

/**
 * The notes follow each other every 600 ms. The last begins at 1200 and has faded at 2500, before
 * the loop restarts.
 */
const music = (x: number, y: number): Layer[] => [
  note(x, y, 0, '#ffd75a'),
  note(x + 24, y + 8, 600, '#ff9a86'),
  note(x - 18, y + 6, 1200, '#9de8c0'),
];

/**
 * The layers are made when the table below is set up, but clip runs only when the returned
 * function is called.
 */
const scene =
  (...layers: Layer[]) =>
  () =>
    clip(LENGTH, layers);

/**
 * The guests stand between the two halves of the tub, so its front covers them while its back
 * stays behind them. Steam comes last and drifts over everything.
 */
const bath = (...who: Layer[]) => scene(thing(tub), ...who, thing(tubFront), ...steam(0, 0, 20));

/** A waterfall over rocks. */
const fall = (high: number) => () => {
  // One splash of falling water. It needs 700 ms, so with a clip of 1400 ms the latest start is
  // 700, and the last one used, 690, ends at 1390. For a height of 84 it falls from -42 by 70 to
  // 28, a little above the foot.
  const drop = (begin: number): Layer => ({
    w: 30,
    h: 34,
    y: -high / 2,
    draw(g) {
      // The streaks end at different heights, 4.4, 8 and 11.2, so that the splash has a ragged
      // lower edge.
      for (const x of [-9, 0, 8]) stroke(g, `M${x} -12 L${x} ${8 + x * 0.4}`, 'rgba(255,255,255,.9)', 2.6);
    },
    alpha: keyed([0, 0], [begin, 0], [begin + 80, 1], [begin + 620, 0.9], [begin + 700, 0], [1400, 0]),
    moves: { y: keyed([0, 0, 'linear'], [begin, 0, 'in'], [begin + 700, high - 14], [1400, high - 14]) },
  });
  // The length must equal the last key time in drop.
  return clip(1400, [
    {
      w: 100,
      h: high + 50,
      draw(g) {
        const [top, foot] = [-high / 2, high / 2];
        // Turns a share of the height into y, from 0 at the top to 1 at the foot: with a height of
        // 100, 0.24 gives -50 + 24 = -26. Only heights stretch this way, so falls of different
        // height keep the same width.
        const down = (share: number) => top + high * share;
        // Steep rocks on both sides. The lowest ones are under water.
        const cliff = `M-42 ${foot - 7} L-49 ${down(0.66)} L-41 ${down(0.5)} L-43 ${down(0.24)} L-30 ${down(0.04)} L-13 ${top - 9}
          L12 ${top - 11} L29 ${down(0.02)} L41 ${down(0.2)} L39 ${down(0.46)} L48 ${down(0.62)} L43 ${foot - 7}
          Q30 ${foot + 5} 0 ${foot + 2} Q-30 ${foot + 5} -42 ${foot - 7} Z`;
        inked(g, cliff, shade(g, 0, top, 0, foot, '#c9c2a8', '#8f8b76', '#5f6253'), ink.black, 3);
        // The sunlit faces reuse corners of the cliff outline, such as -43 at 0.24 and 48 at 0.62.
        // When a corner of the cliff moves, the same corner here has to move with it.
        for (const ledge of [
          `M-43 ${down(0.24)} L-30 ${down(0.04)} L-13 ${top - 9} L-17 ${down(0.12)} L-29 ${down(0.3)} Z`,
          `M29 ${down(0.02)} L41 ${down(0.2)} L30 ${down(0.27)} L18 ${down(0.1)} L12 ${top - 11} Z`,
          `M-49 ${down(0.66)} L-41 ${down(0.5)} L-27 ${down(0.56)} L-30 ${down(0.74)} Z`,
          `M39 ${down(0.46)} L48 ${down(0.62)} L33 ${down(0.72)} L25 ${down(0.55)} Z`,
        ])
          fill(g, ledge, 'rgba(255,250,226,.38)');
        // The cracks start at lower corners of the lit faces, so that they read as edges between
        // blocks of stone.
        for (const crack of [
          `M-29 ${down(0.3)} L-24 ${down(0.5)} L-27 ${down(0.56)}`,
          `M30 ${down(0.27)} L27 ${down(0.4)} L25 ${down(0.55)}`,
          `M-30 ${down(0.74)} L-26 ${foot - 4}`,
          `M33 ${down(0.72)} L30 ${foot - 4}`,
        ])
          stroke(g, crack, clear(ink.black, 0.45), 2);
        const bushes = [
          [-21, top - 3, 8],
          [-31, down(0.06), 8],
          [-38, down(0.18), 6],
          [21, top - 5, 7],
          [30, down(0.02), 8],
          [37, down(0.13), 6],
        ] as const;
        // All dark discs come first. In a single loop the rim of one bush would be painted across
        // its neighbour, since some of them overlap.
        for (const [x, y, r] of bushes) fill(g, disc(x, y, r + 2.4), ink.black);
        for (const [x, y, r] of bushes) {
          fill(g, disc(x, y, r), '#6f9f55');
          fill(g, disc(x - 1, y - r * 0.3, r * 0.62), '#9cc873');
        }
        // Painted over the finished rocks, so the cliff needs no gap for it. The water widens from
        // 26 at the top to 34 at the foot.
        const water = `M-13 ${top} C-6 ${top - 8} 6 ${top - 8} 13 ${top} L17 ${high / 2} L-17 ${high / 2} Z`;
        fill(g, water, shade(g, 0, top, 0, high / 2, '#e8fbf6', '#8fd0cc', '#c9f0ea'));
        stroke(g, water, clear('#4a8f92', 0.7), 2);
      },
    },
    ...[0, 230, 460, 690].map(drop),
    {
      w: 80,
      h: 34,
      y: high / 2,
      // The foam comes after the drops and hides the place where they fade out, 14 above the foot.
      // The gradient reaches full transparency at the radius of the oval, so its left and right
      // ends have no hard edge.
      draw: (g) =>
        fill(
          g,
          oval(0, 0, 36, 13),
          glowing(g, 0, 0, 36, 'rgba(255,255,255,.95)', 'rgba(230,255,250,.5)', 'rgba(230,255,250,0)'),
        ),
      alpha: [0.7, 1, 0.7],
      moves: both([0.94, 1.06, 0.94]),
    },
  ]);
};

/** The counter where guests are received. */
const counter = (g: Pen) => {
  inked(g, box(-44, 14, 88, 34, 4), shade(g, -44, 0, 44, 0, '#b5793f', '#8a5230', '#5e371b'), ink.black, 3);
  // The top is wider than the body and starts higher, and it is painted later so that it covers
  // the upper edge of the body.
  inked(g, box(-50, 8, 100, 10, 3), shade(g, 0, 8, 0, 18, '#e2b070', '#a86c38'), ink.black, 3);
  write(g, '前台', 0, 32, { size: 20 });
  drawMotif(g, 'book', -30, 2, 22);
  drawMotif(g, 'flower', 32, -3, 26);
};

const purse = (g: Pen) => {
  inked(
    g,
    'M-8 -10 C-26 2 -22 20 0 20 C22 20 26 2 8 -10 Z',
    shade(g, -20, 0, 20, 0, '#e86a52', '#b5352a', '#7c1a18'),
    ink.black,
    3,
  );
  // The neck covers the open top of the bag, and the cord is then drawn over the seam between the
  // two.
  inked(g, 'M-8 -10 C-14 -20 -6 -20 0 -16 C6 -20 14 -20 8 -10 Z', '#e8836a', ink.black, 2.6);
  stroke(g, 'M-11 -9 L11 -9', gold.plain, 4.4);
  fill(g, disc(0, 6, 7), gold.dark);
  fill(g, disc(0, 6, 5.4), gold.plain);
  // A dark square on the gold disc makes the hole of a coin.
  fill(g, box(-1.8, 4.2, 3.6, 3.6), gold.dark);
};

/**
 * Maps the name of a clip to a function that makes it. The table is partial, so a lookup by
 * another name has to expect undefined.
 */
export const courtyardClips: Partial<Record<string, () => Puppet>> = {
  // The maid is listed before the counter, which thus hides her lower part.
  qiantai: () => clip(2600, [stands('maid', 0, 26, nod), thing(counter)]),
  pubu01: fall(84),
  pubu02: fall(110),
  pubu03: fall(96),
  shengjicg01: () => banner('升级成功'),
  // A purse that somebody has lost.
  jinnang: () =>
    clip(1800, [
      { w: 60, h: 26, y: 18, draw: (g) => fill(g, oval(0, 0, 18, 6), 'rgba(30,16,8,.4)') },
      { w: 70, h: 70, draw: purse, moves: { y: [0, -5, 0], rotation: [-4, 4, -4] } },
      {
        w: 50,
        h: 50,
        x: 13,
        y: -14,
        draw: (g) => glint(g, 0, 0, 20),
        alpha: keyed([0, 0], [700, 0], [950, 1], [1300, 0]),
      },
    ]),

  xizhao01: bath(sits('guest', -14, 30, 16), sits('elder', 20, 28, 14)),
  hanzheng01: scene(
    stands('elder', -24, 36, nod),
    thing(stones),
    ...steam(30, 0, 24),
    ...steam(-14, -10, 18),
  ),
  tuina00: scene(stands('maid', 0, 14, breath)),
  tuina01: scene(stands('maid', 10, 12, { y: [0, 3, 0, 3, 0] }), thing(couch), lying),
  aijiu01: scene(stands('elder', 30, 10, nod), thing(couch), lying, ...steam(4, -8, 10)),
  caibei00: scene(stands('lady', 0, 14, breath)),
  caibei01: scene(thing(couch), lying, stands('maid', 6, 0, { y: [0, -6, 0, -6, 0] }, 0.2)),
  zuliao01: scene(
    thing(basin),
    stands('guest', -20, 36, breath),
    thing(basinFront),
    stands('maid', 50, 44, nod, 0.22),
    ...steam(24, 18, 12),
  ),
  paocha01: scene(
    stands('scholar', -30, 26, nod),
    stands('elder', 32, 26),
    thing(teaTable),
    ...steam(0, -2, 9),
  ),
  shufa01: scene(stands('scholar', 0, 24, { rotation: [0, 4, -2, 3, 0] }), thing(desk)),
  xiaqi01: scene(stands('elder', -34, 28, nod), stands('scholar', 34, 28), thing(board)),
  tanqin01: scene(stands('lady', 0, 22, sway), thing(zither), ...music(6, -46)),
  chaofan01: scene(stands('cook', 0, 22, { y: [0, -4, 0, -4, 0] }), thing(stove), ...steam(0, -6, 16)),
  jiaozi01: scene(
    stands('cook', -22, 24, nod),
    stands('guest', 28, 26),
    thing(steamers),
    ...steam(-14, -22, 13),
  ),
  tingqu00: scene(stands('lady', 0, 44)),
  tingqu01: scene(stands('lady', -14, 42, sway), stands('guest', 36, 52, breath), ...music(-8, -34)),
  chuidi00: scene(stands('scholar', 0, 44)),
  chuidi01: scene(stands('scholar', -10, 42, sway), stands('elder', 36, 52), ...music(0, -34)),
  kalaok00: scene(stands('maid', 0, 44)),
  kalaok01: scene(
    stands('guest', -20, 46, sway),
    stands('maid', 22, 46, { rotation: [5, -5, 5] }),
    ...music(0, -34),
  ),
  yiji00: scene(stands('lady', 0, 44)),
  yiji01: scene(
    stands('lady', 0, 42, { scaleX: [1, -1, 1], y: [0, -5, 0, -5, 0] }),
    stands('maid', -42, 50, sway, 0.22),
    ...music(14, -34),
  ),
};
