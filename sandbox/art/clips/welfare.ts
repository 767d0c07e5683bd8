/*
 * Draws a waving cat from separate parts and joins them into one clip. The parts are functions
 * that paint around their own origin, and the `layers` table places them, gives some of them a
 * gentle sway and adds sparks. Two named animations with a wider swing address the head and the
 * arm by their position in that table, so its order decides which part an animation moves.
 */
import {
  box,
  clear,
  disc,
  fill,
  gold,
  ink,
  inked,
  type Pen,
  scarlet,
  shade,
  stroke,
  write,
} from '../draw/pen';
import { keyed, motion } from '../figures/motion';
import type { Puppet } from '../figures/puppets';
import { clip, type Layer, sparks } from './clip';

/** The fortune cat, whose middle is at 0, 0. It holds a coin and waves with the other paw. */

const FUR = ['#fffdf6', '#f6ead2', '#dcc7a2'] as const;
const EDGE = 6;

function body(g: Pen) {
  const d = 'M-118 172 Q-158 40 -84 -34 L84 -34 Q158 40 118 172 Q60 204 0 204 Q-60 204 -118 172 Z';
  inked(g, d, shade(g, -140, 0, 140, 0, ...FUR), ink.brown, EDGE);
  fill(g, 'M-66 60 Q0 20 66 60 Q92 150 0 178 Q-92 150 -66 60 Z', clear('#ffffff', 0.75));
  for (const x of [-62, 62]) {
    inked(
      g,
      `M${x - 44} 176 Q${x - 44} 146 ${x} 146 Q${x + 44} 146 ${x + 44} 176 Q${x} 206 ${x - 44} 176 Z`,
      FUR[0],
      ink.brown,
      EDGE,
    );
    for (const toe of [-14, 14]) stroke(g, `M${x + toe} 176 L${x + toe} 190`, ink.brown, 4);
  }
}

/** The red collar with its bell. */
function collar(g: Pen) {
  inked(
    g,
    'M-96 -14 Q0 26 96 -14 L102 12 Q0 54 -102 12 Z',
    shade(g, 0, -14, 0, 50, scarlet.light, scarlet.plain, scarlet.dark),
    ink.brown,
    5,
  );
  inked(g, disc(0, 40, 22), shade(g, 0, 18, 0, 62, gold.light, gold.plain, gold.dark), ink.brown, 5);
  stroke(g, 'M-20 38 L20 38 M0 44 L0 58', ink.brown, 4);
}

function ear(g: Pen, side: number) {
  inked(
    g,
    `M${side * 108} -34 L${side * 96} -118 Q${side * 62} -104 ${side * 30} -76 Z`,
    FUR[1],
    ink.brown,
    EDGE,
  );
  fill(g, `M${side * 94} -54 L${side * 88} -96 Q${side * 66} -86 ${side * 50} -70 Z`, '#f29a8e');
}

function head(g: Pen) {
  for (const side of [-1, 1]) ear(g, side);
  inked(
    g,
    'M-128 10 Q-130 -84 0 -84 Q130 -84 128 10 Q120 84 0 84 Q-120 84 -128 10 Z',
    shade(g, 0, -84, 0, 84, ...FUR),
    ink.brown,
    EDGE,
  );
  fill(g, 'M36 -80 Q104 -74 122 -16 Q84 -20 62 -44 Q44 -60 36 -80 Z', '#f0a64a');
  for (const side of [-1, 1]) {
    stroke(g, `M${side * 74} 4 Q${side * 52} -22 ${side * 30} 4`, ink.brown, 8);
    fill(g, disc(side * 78, 30, 17), clear('#f58a78', 0.65));
    // The upper whisker rises from 22 to 12 and the lower one falls from 38 to 44, so the pair
    // spreads outwards.
    for (const y of [22, 38])
      stroke(g, `M${side * 98} ${y} L${side * 142} ${y - 10 + (y - 22)}`, ink.brown, 3.5);
  }
  inked(g, 'M-11 18 L11 18 L0 30 Z', '#f07a6c', ink.brown, 3);
  stroke(g, 'M0 30 Q-4 48 -24 44 M0 30 Q4 48 24 44', ink.brown, 5);
  write(g, '福', 0, -50, { size: 34, fill: '#d0372a', width: 0 });
}

/** The waving arm. It reaches up from the shoulder at 0, 0. */
function arm(g: Pen) {
  inked(
    g,
    'M-32 10 Q-44 -90 -34 -140 Q-26 -178 8 -176 Q42 -172 40 -130 Q36 -70 34 10 Z',
    shade(g, -40, 0, 40, 0, ...FUR),
    ink.brown,
    EDGE,
  );
  for (const x of [-8, 12]) stroke(g, `M${x} -174 L${x} -152`, ink.brown, 4);
  inked(g, 'M-38 -36 L36 -36 L36 -18 L-36 -18 Z', scarlet.plain, ink.brown, 4);
}

function coin(g: Pen) {
  inked(
    g,
    box(-52, -80, 104, 160, 50),
    shade(g, -52, 0, 52, 0, gold.light, gold.plain, gold.dark),
    ink.brown,
    EDGE,
  );
  stroke(g, box(-38, -66, 76, 132, 36), clear(ink.brown, 0.55), 4);
  write(g, '招', 0, -28, { size: 46, fill: ink.brown, width: 0 });
  write(g, '财', 0, 28, { size: 46, fill: ink.brown, width: 0 });
}

/**
 * Where the arm hangs on the body. The arm is drawn upwards from its own origin, so placing that
 * origin here lets it swing from the shoulder rather than from its middle.
 */
const SHOULDER = { x: -104, y: -4 };
/**
 * Positions in `layers`, counted from 0. They build the names `part3` and `part4` in `waving`, so
 * a layer put in before the head or the arm makes these numbers point at the wrong part.
 */
const HEAD = 3;
const ARM = 4;

const layers: Layer[] = [
  { w: 330, h: 420, draw: body },
  { w: 250, h: 130, y: 4, draw: collar },
  { w: 130, h: 180, x: 66, y: 96, draw: coin, moves: { rotation: [10, 14, 10] } },
  { w: 320, h: 260, y: -100, draw: head, moves: { rotation: [-3, 3, -3] } },
  { w: 120, h: 380, ...SHOULDER, draw: arm, moves: { rotation: [-12, -26, -12] } },
  ...sparks(8, 360, 380, gold, 'cat'),
];

/** The animation in which the cat waves `times` times and throws coins. */
function waving(ms: number, times: number) {
  // One wave needs two steps, and the closing frame is one more, so the arm ends where it began.
  // Two waves in 1200 ms give five frames, 300 ms apart: -24, 24, -24, 24, -24. `times` must be at
  // least 1, as 0 would divide 0 by 0.
  const wave = Array.from({ length: 2 * times + 1 }, (_, i): [number, number, 'inOut'] => [
    (ms * i) / (2 * times),
    i % 2 ? 24 : -24,
    'inOut',
  ]);
  // The head takes its times from the arm, so both turn at the same moments.
  const nod = wave.map(([time], i): [number, number, 'inOut'] => [time, i % 2 ? 6 : -6, 'inOut']);
  return motion(
    ms,
    { [`part${ARM}`]: { rotation: keyed(...wave) }, [`part${HEAD}`]: { rotation: keyed(...nod) } },
    {},
    1,
  );
}

export const welfareClips: Record<string, () => Puppet> = {
  zhaocaimao: () => clip(2600, layers, 0, { daiji1: waving(1200, 2), daiji2: waving(3800, 10) }),
};
