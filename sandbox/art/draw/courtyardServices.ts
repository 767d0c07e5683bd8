/*
 * Builds one picture for each service number by putting small drawings together. Most helpers take
 * places, colours or other drawings and return a function that waits for the pen, so nothing is
 * painted until an entry of `services` is called. The parts of an entry share one origin, the
 * middle of the place, and run in order, furniture first and loose things or steam on top.
 */
import {
  board,
  carpet,
  couch,
  desk,
  steamers,
  stove,
  table,
  teaTable,
  tub,
  tubFront,
  zither,
} from './courtyardSets';
import { drawMotif } from './motifs';
import {
  at,
  bronze,
  clear,
  disc,
  fill,
  green,
  ink,
  inked,
  oval,
  type Pen,
  scarlet,
  shade,
  stroke,
} from './pen';

/**
 * The pictures of services that share a set on the land with others. Here each has its own things on that set. The
 * measures are those of `courtyardSets.ts`.
 */

type Draw = (g: Pen) => void;

const together =
  (...parts: Draw[]): Draw =>
  (g) => {
    for (const part of parts) part(g);
  };

/** Steam that rises from these places. */
const steam =
  (...places: [x: number, y: number][]): Draw =>
  (g) => {
    g.lineCap = 'round';
    for (const [x, y] of places) {
      // The wisp is a relative path that ends 28 above its start, so a place names the lower end.
      // The wide faint stroke goes first and stays visible as an edge of about 1.7 around the pale
      // one.
      const wisp = `M${x} ${y} c-11 -9 11 -17 0 -28`;
      stroke(g, wisp, clear(ink.soft, 0.35), 8);
      stroke(g, wisp, '#fffdf4', 4.6);
    }
  };

/** Copies of a small thing, each with its place and its rotation. */
const strewn =
  (shape: string, paint: string, places: [x: number, y: number, turn: number][]): Draw =>
  (g) => {
    for (const [x, y, turn] of places) at(g, x, y, 1, () => inked(g, shape, paint, ink.dark, 1.6), turn);
  };

/**
 * Both shapes are centred on 0, 0, so `strewn` turns each copy round its own middle.
 */
const LEAF = 'M-11 0 Q0 -9 11 0 Q0 9 -11 0 Z';
const PETAL = 'M-8 0 C-7 -8 7 -8 8 0 C5 6 -5 6 -8 0 Z';

/**
 * Tints the water without touching the tub: 45 is where the inner edge of the rim lies, and the
 * lowest point, 14 + 13.4 = 27.4, stays above the middle of the tub's front at 30.5.
 */
const water =
  (colour: string): Draw =>
  (g) =>
    fill(g, oval(0, 14, 45, 13.4), colour);

/** A tub with something floating on its water. */
const bath = (...inIt: Draw[]) => together(tub, tubFront, ...inIt);

/** A stick of moxa that glows and smokes. */
const moxa: Draw = (g) => {
  g.lineCap = 'round';
  stroke(g, 'M38 -30 L12 -6', ink.black, 13);
  stroke(g, 'M38 -30 L12 -6', '#e9d2a0', 8.6);
  stroke(g, 'M14 -8 L12 -6', '#ff7a2e', 9);
  // `steam` only returns a drawing, so it is called at once with the pen.
  steam([2, -12])(g);
};

/** Two soles. */
const soles: Draw = (g) => {
  for (const side of [-1, 1])
    at(
      g,
      side * 15,
      -22,
      1,
      () => {
        inked(
          g,
          'M-8 -10 C-10 -22 10 -22 9 -8 C8 2 9 8 7 14 C5 22 -7 22 -7 13 C-7 6 -6 0 -8 -10 Z',
          '#f4c9a0',
        );
        // Four toes stand at -8, -2.4, 3.2 and 8.8, and the second reaches 2 higher than the
        // others.
        for (let toe = 0; toe < 4; toe++)
          inked(g, disc(-8 + toe * 5.6, -20 - (toe === 1 ? 2 : 0), 3.4), '#f4c9a0', ink.dark, 1.6);
      },
      side * 9,
      -side,
    );
};

/** A flask of oil and a rolled towel. */
const oil: Draw = (g) => {
  // The towel's lower edge is at 6, the top of the couch's mat, so it lies on the mat.
  inked(g, 'M-14 6 L-14 -8 Q-14 -15 0 -15 L30 -15 Q38 -15 38 -4 L38 6 Z', '#fffaf0', ink.dark, 2.4);
  stroke(g, 'M30 -4 q-6 -6 -9 0 q0 6 7 5', ink.soft, 2);
  drawMotif(g, 'gourd', 14, -32, 38, green);
};

/** The food in a pan: a heap with colourful bits in it. */
const heap =
  (paint: string, bits: [x: number, y: number, colour: string][]): Draw =>
  (g) => {
    // The mound is 27 wide to each side and fits the opening of the stove's pan, which has 28.
    // Bits are placed by hand and should stay within the mound.
    inked(g, 'M-27 11 C-20 -14 20 -14 27 11 C18 16 -18 16 -27 11 Z', paint, ink.dark, 2.2);
    for (const [x, y, colour] of bits) inked(g, oval(x, y, 5, 3.6), colour, ink.dark, 1.2);
  };
const [LEEK, PEPPER, EGG] = ['#5fae45', '#dd3a32', '#ffd75e'];

/** Dumplings in a large bowl. */
const dumplings = table('#c98a52', (g) => {
  for (const [x, y] of [
    [-18, -6],
    [17, -6],
    [0, -13],
    [-7, -2],
    [9, -1],
  ] as const)
    at(g, x, y, 1, () => {
      inked(g, 'M-14 4 C-13 -12 13 -12 14 4 C8 8 -8 8 -14 4 Z', '#fff8e6', ink.dark, 2);
      for (const fold of [-6, 0, 6]) stroke(g, `M${fold} -7 l${fold * 0.2} 5`, ink.wash, 1.6);
    });
  // The bowl comes after the dumplings and hides their lower parts, so that they seem to lie in
  // it. Its foot at 19 stands on the table, whose top begins at 18.
  inked(g, 'M-38 -2 L38 -2 C36 12 22 18 14 19 L-14 19 C-22 18 -36 12 -38 -2 Z', '#5aa0b8', ink.black, 2.6);
  stroke(g, 'M-34 5 C-16 10 16 10 34 5', '#eef8fa', 2.4);
});

/** A lute with its four strings. */
const lute: Draw = (g) =>
  at(
    g,
    0,
    -2,
    1,
    () => {
      inked(
        g,
        'M-4 -54 L4 -54 L5 -18 C26 -8 24 26 0 27 C-24 26 -26 -8 -5 -18 Z',
        shade(g, -20, 0, 20, 0, '#e0a05a', '#a8622c'),
        ink.black,
        2.8,
      );
      for (const x of [-3, -1, 1, 3]) stroke(g, `M${x} -50 L${x * 1.8} 16`, '#fff4d6', 1);
      // Drawn after the strings, because this piece covers their lower ends at 16.
      inked(g, 'M-9 15 L9 15 L8 19 L-8 19 Z', bronze.plain, ink.dark, 1.4);
      for (const y of [-50, -43]) stroke(g, `M-10 ${y} L10 ${y}`, ink.dark, 3.4);
    },
    24,
  );

const flute: Draw = (g) =>
  at(
    g,
    0,
    -8,
    1,
    () => {
      inked(g, 'M-50 -5 L50 -5 L50 5 L-50 5 Z', shade(g, 0, -5, 0, 5, '#d8e08a', '#7f9a3c'), ink.black, 2.6);
      for (const x of [-26, -6, 6, 18, 30]) fill(g, disc(x, -0.5, 2.6), ink.dark);
      for (const x of [-40, 42]) stroke(g, `M${x} -5 L${x} 5`, scarlet.plain, 4);
      stroke(g, 'M42 6 q4 12 -4 24', scarlet.plain, 4);
    },
    -24,
  );

/** Draws a table larger, as if seen from nearby. */
const near =
  (draw: Draw): Draw =>
  (g) =>
    at(g, 0, -14, 1.24, () => draw(g));

/**
 * Calling `carpet` without a motif gives the bare carpet, so the instrument of the service takes
 * the stage alone.
 */
const onStage = (draw: Draw) => together(carpet(), draw);

/**
 * The keys are service numbers with the building as first digit. Numbers such as 13 and 23 have no
 * entry, so a lookup can give undefined and callers must expect it. The tables of 31 to 34 are
 * enlarged by 1.24 and raised by 14, which moves the end of their legs only from 48 to 45.5 and
 * keeps them on the ground.
 */
export const services: Partial<Record<number, Draw>> = {
  11: bath(steam([-22, 8], [0, 2], [22, 8])),
  12: bath(
    water('#9cae5c'),
    strewn(LEAF, LEEK, [
      [-22, 13, 20],
      [4, 18, -30],
      [24, 11, 35],
    ]),
    (g) => drawMotif(g, 'herb', 0, -20, 46, green),
  ),
  14: bath(
    strewn(PETAL, '#ff9db4', [
      [-28, 14, 10],
      [-10, 20, -24],
      [-8, 8, 40],
      [12, 17, 18],
      [30, 13, -18],
    ]),
    (g) => drawMotif(g, 'flower', 6, -20, 40, scarlet),
  ),
  21: together(couch, oil),
  22: together(couch, moxa),
  24: together(couch, soles),
  31: near(teaTable),
  32: near(desk),
  33: near(board),
  34: near(zither),
  41: together(
    stove,
    heap('#86c25a', [
      [-14, 2, PEPPER],
      [4, -4, LEEK],
      [12, 5, PEPPER],
      [-3, 7, EGG],
    ]),
    steam([-12, -14], [12, -14]),
  ),
  42: dumplings,
  43: together(
    stove,
    heap('#ffe9b0', [
      [-14, 3, LEEK],
      [2, -4, EGG],
      [13, 4, PEPPER],
      [0, 7, LEEK],
    ]),
    steam([-12, -14], [12, -14]),
  ),
  44: together(steamers, steam([-22, -20], [12, -10])),
  51: onStage(lute),
  52: onStage(flute),
  53: onStage((g) => drawMotif(g, 'drum', 0, -4, 74)),
  54: onStage((g) => drawMotif(g, 'fan', 0, -6, 78)),
};
