/*
 * Draws large props for the ground in front of a battlefield, and single props in daylight. One
 * table holds a drawing for each prop, made around its foot and given a function for its colours,
 * so the same drawing serves in shade and in full light. The battlefield version chooses props by
 * the kind of land and surrounds them with shadows, rocks and flags. Its places, sizes and reeds
 * all use up one stream of random numbers, so an added or moved call changes what follows.
 */
import { flag } from './houses';
import {
  at,
  clear,
  disc,
  fill,
  ink,
  mix,
  oval,
  type Pen,
  pick,
  poly,
  random,
  red,
  shade,
  stroke,
} from './pen';
import { type Light, rock } from './scenes';

/**
 * Draws a thing on the ground, 100 units high, with its foot at 0, 0. `dim` darkens a colour for the shade of the
 * foreground.
 */
type Thing = (g: Pen, dim: (colour: string) => string, next: () => number) => void;

const LINE = 3.2;
const timber = ['#b58050', '#7a4a2c', '#4a2a18'] as const;

/**
 * The outline is stroked first at double width and the fill then hides its inner half, so 3.2
 * units remain outside the shape.
 */
const solid = (g: Pen, shape: Parameters<typeof fill>[1], paint: Parameters<typeof fill>[2]) => {
  stroke(g, shape, ink.black, LINE * 2);
  fill(g, shape, paint);
};

/** A pole between two points. A stake has a sharpened end. */
function pole(
  g: Pen,
  dim: (colour: string) => string,
  [x0, y0, x1, y1]: readonly [number, number, number, number],
  thick: number,
  isSharp = false,
) {
  const long = Math.hypot(x1 - x0, y1 - y0);
  // The arguments are swapped on purpose of measuring from straight up: a pole from 4 to -84 at
  // the same x gives 0 degrees, and a level one that runs to the right gives 90. The pole can then
  // be drawn upright and turned.
  const turn = (Math.atan2(x1 - x0, y0 - y1) * 180) / Math.PI;
  at(
    g,
    x0,
    y0,
    1,
    () => {
      const half = thick / 2;
      // The point of a stake is cut out of its length, not added: with a thickness of 11 the
      // shoulders lie 17.6 below the tip, which still ends at the second point.
      const shape = poly([
        [-half, 0],
        [-half, -long + (isSharp ? thick * 1.6 : 0)],
        ...(isSharp ? [[0, -long] as [number, number]] : []),
        [half, -long + (isSharp ? thick * 1.6 : 0)],
        [half, 0],
      ]);
      solid(g, shape, shade(g, -half, 0, half, 0, ...timber.map(dim)));
    },
    turn,
  );
}

function wheel(g: Pen, dim: (colour: string) => string, x: number, y: number, r: number) {
  g.lineCap = 'round';
  // All dark strokes come before all coloured ones. Outlining each spoke by itself would draw
  // black lines across the hub and the rim.
  for (const [colour, more] of [
    [ink.black, LINE * 2],
    [dim(timber[1]), 0],
  ] as const) {
    stroke(g, disc(x, y, r), colour, 9 + more);
    // Four full diameters make eight spokes. The extra 0.2 radians keep them from standing exactly
    // level or upright.
    for (let i = 0; i < 4; i++) {
      const [dx, dy] = [Math.cos((i * Math.PI) / 4 + 0.2) * r, Math.sin((i * Math.PI) / 4 + 0.2) * r];
      stroke(g, `M${x - dx} ${y - dy} L${x + dx} ${y + dy}`, colour, 4 + more);
    }
  }
  stroke(g, disc(x, y, r + 1), dim(timber[0]), 2.5);
  solid(g, disc(x, y, r * 0.2), dim('#c79a54'));
}

/**
 * The keys of this table are the list of kinds: satisfies checks each drawing but keeps the exact
 * names, so a new entry can be used in the lists below at once.
 */
const things = {
  /** Stakes against cavalry. */
  barricade(g, dim) {
    for (const x of [-78, -26, 26, 78]) {
      pole(g, dim, [x + 24, 2, x - 22, -92], 11, true);
      pole(g, dim, [x - 24, 0, x + 22, -96], 12, true);
    }
    // The long beam runs over the points where the stakes cross, about 47 above the ground, and
    // the ropes are then laid over the beam.
    pole(g, dim, [-112, -46, 112, -50], 15);
    for (const x of [-78, -26, 26, 78]) stroke(g, `M${x - 7} -57 L${x + 8} -39`, dim('#d8c39a'), 5);
  },
  /** Spears on a rack, with a shield in front. */
  rack(g, dim) {
    for (const [x, top] of [
      [-44, -128],
      [-14, -140],
      [16, -134],
      [46, -126],
    ] as const) {
      pole(g, dim, [x - 4, 0, x + 4, top], 6);
      // The spearhead is turned by 4 degrees to follow its shaft, which moves 8 sideways over its
      // height and so leans between 3 and 4 degrees.
      at(g, x + 4, top, 1, () => solid(g, 'M-7 2 L0 -26 L7 2 Z', dim('#c9d2da')), 4);
      fill(g, oval(x + 4, top + 8, 6, 8), dim(red.plain));
    }
    for (const x of [-66, 62]) pole(g, dim, [x, 4, x, -84], 11);
    pole(g, dim, [-78, -70, 76, -70], 10);
    solid(g, disc(30, -28, 31), shade(g, 0, -58, 0, 4, dim('#c9503c'), dim(red.dark)));
    stroke(g, disc(30, -28, 22), dim('#e0b45c'), 4);
    solid(g, disc(30, -28, 8), dim('#e0b45c'));
  },
  /** The provisions of an army. */
  stores(g, dim) {
    for (const [x, y, s] of [
      [-46, 0, 1],
      [-8, -44, 0.86],
      [36, 2, 1.06],
    ] as const)
      at(g, x, y, s, () => {
        const sack = 'M-34 0 Q-44 -34 -20 -48 L-14 -60 L14 -60 L20 -48 Q44 -34 34 0 Q0 8 -34 0 Z';
        solid(g, sack, shade(g, -34, 0, 36, 0, dim('#e2c692'), dim('#b48a54'), dim('#7d5a34')));
        stroke(g, 'M-20 -48 Q0 -42 20 -48', dim('#6b3a22'), 5);
      });
    at(g, 94, 2, 1, () => {
      const cask = 'M-26 0 Q-34 -36 -26 -72 L26 -72 Q34 -36 26 0 Z';
      solid(g, cask, shade(g, -30, 0, 30, 0, ...timber.map(dim)));
      for (const y of [-14, -58]) stroke(g, `M-29 ${y} Q0 ${y + 6} 29 ${y}`, dim('#4d4640'), 6);
      solid(g, oval(0, -72, 26, 7), dim('#a06c40'));
    });
  },
  /** A cart that has lost a wheel. */
  cart(g, dim) {
    pole(g, dim, [-128, 2, -40, -42], 10);
    at(
      g,
      0,
      -34,
      1,
      () => {
        solid(g, 'M-62 -34 L74 -34 L66 10 L-56 10 Z', shade(g, 0, -34, 0, 10, ...timber.map(dim)));
        for (const y of [-20, -6]) stroke(g, `M-58 ${y} L70 ${y}`, clear(ink.black, 0.45), 2.5);
        for (const x of [-36, 0, 36]) pole(g, dim, [x, -30, x, -58], 7);
        pole(g, dim, [-66, -56, 78, -56], 7);
      },
      7,
    );
    // This wheel is drawn outside the tilted part, so it stays round the axle at a fixed place
    // while the cart body leans by 7 degrees.
    wheel(g, dim, 26, -30, 33);
    at(g, 116, -8, 1, () => {
      // Squeezing the height turns the circle into an ellipse, so that the wheel seems to lie
      // flat: its radius of 33 becomes about 12 upwards.
      g.scale(1, 0.36);
      wheel(g, dim, 0, 0, 33);
    });
  },
  /** A stone lantern, as beside roads. */
  lantern(g, dim) {
    const stone = (top: number, bottom: number) =>
      shade(g, -30, top, 30, bottom, dim('#c8c4ba'), dim('#8b877e'), dim('#55524c'));
    solid(g, 'M-32 2 L-26 -14 L26 -14 L32 2 Z', stone(-14, 2));
    solid(g, 'M-10 -14 L-8 -58 L8 -58 L10 -14 Z', stone(-58, -14));
    solid(g, 'M-26 -58 L-20 -68 L20 -68 L26 -58 Z', stone(-68, -58));
    solid(g, 'M-18 -68 L-18 -98 L18 -98 L18 -68 Z', stone(-98, -68));
    // The window does not pass through dim, so it keeps its full brightness when the stone around
    // it is darkened.
    fill(g, 'M-9 -72 L-9 -90 Q0 -97 9 -90 L9 -72 Z', '#ffc765');
    solid(g, 'M-42 -94 Q-18 -102 -8 -122 L8 -122 Q18 -102 42 -94 L36 -88 L-36 -88 Z', stone(-122, -88));
    solid(g, disc(0, -127, 7), dim('#b5b1a7'));
  },
  /** A tree that fell long ago. */
  trunk(g, dim) {
    const bark = shade(g, 0, -46, 0, 4, dim('#8d6a48'), dim('#5c4029'), dim('#33231a'));
    solid(g, 'M-118 -2 Q-124 -40 -104 -46 L92 -40 Q112 -18 96 6 Z', bark);
    for (const x of [-70, -22, 30])
      stroke(g, `M${x} -34 Q${x + 26} -30 ${x + 46} -34`, clear(ink.black, 0.4), 3);
    pole(g, dim, [-20, -40, 6, -92], 10);
    solid(g, oval(-108, -24, 15, 23), dim('#c99c68'));
    for (const r of [0.62, 0.28]) stroke(g, oval(-108, -24, 15 * r, 23 * r), dim('#7d5632'), 2.5);
  },
  /** Reeds at the water. */
  reeds(g, dim, next) {
    g.lineCap = 'round';
    for (let i = 0; i < 17; i++) {
      const x = (i - 8) * 9 + next() * 6;
      // The lean lies between -14 and 26, so most reeds bend to the right, and the heights lie
      // between 70 and 136.
      const [lean, high] = [(next() - 0.35) * 40, 70 + next() * 66];
      const stem = `M${x} 4 Q${x} ${-high * 0.6} ${x + lean} ${-high}`;
      stroke(g, stem, ink.black, 7);
      stroke(g, stem, dim(i % 2 ? '#93a262' : '#6f8450'), 3.6);
      // Only every third stem goes on to get a brown head, which makes six of the seventeen.
      if (i % 3) continue;
      at(g, x + lean, -high, 1, () => solid(g, oval(0, -10, 5, 15), dim('#8a5a34')), lean * 0.5);
    }
  },
  /** A boat on the shore. */
  boat(g, dim) {
    const hull = 'M-118 -52 Q-92 -4 -52 4 L58 4 Q100 -4 122 -60 Q60 -34 0 -34 Q-62 -34 -118 -52 Z';
    solid(g, hull, shade(g, 0, -50, 0, 4, ...timber.map(dim)));
    stroke(g, 'M-104 -36 Q-50 -16 0 -16 Q58 -16 106 -40', clear(ink.black, 0.45), 3);
    for (const x of [-46, 34])
      solid(g, `M${x - 16} -40 L${x + 16} -38 L${x + 14} -31 L${x - 14} -33 Z`, dim('#c99c68'));
    pole(g, dim, [-96, -58, 118, -86], 6);
    // The blade is drawn upright and turned by 83 degrees to lie along the oar, whose own angle is
    // about 82.5.
    at(g, 112, -85, 1, () => solid(g, 'M-6 6 L-9 -40 Q0 -48 9 -40 L6 6 Z', dim('#b98552')), 83);
  },
} satisfies Record<string, Thing>;

type Kind = keyof typeof things;

/** A single thing in full daylight. */
export const wayside = (g: Pen, kind: Kind, x: number, y: number, size: number) =>
  at(g, x, y, size / 100, () => things[kind](g, (colour) => colour, random(kind)));

/** The things in the foreground of each kind of land. */
const LEFT = {
  camp: ['barricade', 'stores', 'rack'],
  wall: ['barricade', 'rack', 'cart'],
  river: ['boat', 'reeds', 'stores'],
  village: ['cart', 'stores', 'lantern'],
  pass: ['barricade', 'trunk', 'rack'],
  ruins: ['cart', 'barricade', 'rack'],
  grove: ['lantern', 'trunk', 'reeds'],
  temple: ['lantern', 'stores', 'lantern'],
  wild: ['trunk', 'reeds', 'cart'],
} satisfies Record<string, readonly Kind[]>;

/** Where the things lie: in the middle of the screen when the fight begins, and again after a march. */
const PLACES = [212, 430, 852, 1070];
const SIZE = 0.98;

/**
 * Fills the foreground of a battlefield, below the fighters, with large things that lie in the shade and half in the
 * grass. `foot` is the height at which the grass begins.
 */
export function foreground(
  g: Pen,
  { foot, light, kind }: { foot: number; light: Light; kind: keyof typeof LEFT },
  next: () => number,
) {
  // The shade is taken from the ground colour of the scene, so the props darken towards their
  // surroundings and not towards plain black.
  const dusk = mix(light.ground[1], ink.black, 0.35);
  const dim = (colour: string) => mix(colour, dusk, 0.34);
  const hasFlags = kind !== 'grove' && kind !== 'wild';
  // The places form two pairs, 640 apart. Even ones are the left side of a pair and odd ones the
  // right, which decides the flag, the side of the rock and the mirroring.
  for (const [i, place] of PLACES.entries()) {
    const isRight = i % 2 === 1;
    const x = place + (next() - 0.5) * 16;
    const y = foot - 62 + next() * 20;
    // The flag comes before the shadow, the rock and the prop, so that it stands behind them.
    if (isRight && hasFlags) flag(g, x - 112, y - 20, 160, dim(red.plain));
    fill(g, oval(x, y + 4, 140, 20), clear(ink.black, 0.3));
    rock(g, x + (isRight ? 136 : -140), y + 6, 30 + next() * 22, light);
    at(g, x, y, SIZE, () => things[pick<Kind>(LEFT[kind], i)](g, dim, next), 0, isRight ? -1 : 1);
  }
}
