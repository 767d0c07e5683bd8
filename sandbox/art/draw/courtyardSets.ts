/*
 * Draws the furniture of each service place with plain shapes, painted from back to front. Tables
 * come from one builder that draws legs and top and then lets a callback lay things on them. Tub
 * and basin are split in two functions, so that a guest can be drawn between the back and the
 * front. `sets` finds a drawing by its clip name and calls both halves directly after each other.
 */
import { drawMotif } from './motifs';
import { box, bronze, clear, disc, fill, ink, inked, oval, type Pen, shade, stroke } from './pen';

/**
 * The furniture of the places where guests are served. It is drawn around the middle of the place, and the ground
 * lies about 40 below. Each `front` hides the feet of the guest, so it is drawn a second time over them.
 */

const wood = ['#d9a066', '#9a6234', '#5e371b'] as const;
/**
 * The colours run sideways from `left` to `right`, so these should be the edges of the shape that
 * is filled.
 */
const planks = (g: Pen, left: number, right: number) => shade(g, left, 0, right, 0, ...wood);

/** A tub of water. */
export function tub(g: Pen) {
  // This oval is 3 wider and 2 higher than the water and remains as a dark outline. Its ends at
  // -50 and 50 are where the front of the tub begins.
  fill(g, oval(0, 14, 50, 17), ink.black);
  fill(g, oval(0, 14, 47, 15), shade(g, 0, 0, 0, 30, '#c9f0e6', '#62b0ae'));
  stroke(g, oval(0, 14, 47, 15), wood[0], 4);
}
export function tubFront(g: Pen) {
  const rim = 'M-50 14 C-46 36 46 36 50 14 L44 42 C30 54 -30 54 -44 42 Z';
  inked(g, rim, planks(g, -50, 50), ink.black, 3);
  // The square of i lifts the outer lines so that they follow the round belly: the middle one runs
  // from 30 to 49, the outermost from 24.6 to 41.8. They also lean inwards, from 39 to 34.8.
  for (let i = -3; i <= 3; i++)
    stroke(g, `M${i * 13} ${30 - i * i * 0.6} L${i * 11.6} ${49 - i * i * 0.8}`, clear(ink.black, 0.4), 1.6);
  stroke(g, 'M-47 34 C-30 48 30 48 47 34', bronze.plain, 3);
}

/** A couch with a mat and a pillow. */
export function couch(g: Pen) {
  // The legs begin at 26, but the frame drawn next reaches down to 32 and hides their upper ends.
  for (const x of [-46, 40]) inked(g, box(x, 26, 8, 20, 2), wood[2], ink.black, 2);
  inked(g, box(-56, 12, 112, 20, 5), planks(g, -56, 56), ink.black, 3);
  inked(g, box(-52, 6, 104, 13, 6), shade(g, 0, 6, 0, 19, '#fff6e0', '#d8c8a0'), ink.black, 2.4);
  inked(g, box(-50, 0, 24, 13, 6), shade(g, 0, 0, 0, 13, '#8fc0b0', '#4c8a78'), ink.black, 2.4);
}

/** A table, and what lies on it. */
export const table = (top: string, lay: (g: Pen) => void) => (g: Pen) => {
  // The order matters: the top covers the upper ends of the legs, and `lay` runs last. The table
  // top begins at y = 18, so things that stand on it should end at about 18 or 19.
  for (const x of [-36, 28]) inked(g, box(x, 28, 8, 20, 2), wood[2], ink.black, 2);
  inked(g, box(-46, 18, 92, 14, 4), shade(g, 0, 18, 0, 32, top, wood[1]), ink.black, 3);
  lay(g);
};

/**
 * The place is the middle of the cup's foot, and the cup rises 7 above it.
 */
const cup = (g: Pen, x: number, y: number) =>
  inked(
    g,
    `M${x - 5} ${y - 7} L${x + 5} ${y - 7} L${x + 3} ${y} L${x - 3} ${y} Z`,
    '#f4f8f0',
    ink.black,
    1.8,
  );

export const teaTable = table('#c98a52', (g) => {
  inked(g, 'M-12 18 C-18 6 14 4 14 18 Z', '#7a3f2a', ink.black, 2.4);
  stroke(g, 'M14 12 L22 7', ink.black, 5);
  stroke(g, 'M14 12 L22 7', '#7a3f2a', 2.6);
  fill(g, disc(0, 6, 3), bronze.plain);
  cup(g, -28, 19);
  cup(g, 33, 19);
});

export const desk = table('#b5793f', (g) => {
  inked(g, 'M-30 18 L-24 9 L26 9 L32 18 Z', '#fff8e4', ink.black, 2);
  for (const x of [-12, 0, 12])
    stroke(g, `M${x - 3} 11 L${x + 4} 16 M${x + 3} 11 L${x - 4} 16`, ink.dark, 1.6);
  inked(g, box(34, 8, 9, 11, 2), '#4c8a78', ink.black, 2);
  stroke(g, 'M37 9 L34 -5 M40 9 L43 -3', wood[2], 2.6);
});

export const board = table('#b5793f', (g) => {
  inked(g, 'M-26 19 L-20 7 L20 7 L26 19 Z', '#e8c88c', ink.black, 2);
  // The lines spread from 8 apart at the back to 10 at the front, like the slanted sides of the
  // board.
  for (let i = -2; i <= 2; i++) stroke(g, `M${i * 8} 7 L${i * 10} 19`, ink.soft, 1);
  for (const y of [10, 14]) stroke(g, `M-22 ${y} L22 ${y}`, ink.soft, 1);
  for (const [x, y, colour] of [
    [-12, 11, ink.black],
    [-3, 14, '#fff'],
    [8, 11, ink.black],
    [13, 15, '#fff'],
  ] as const)
    fill(g, oval(x, y, 3.4, 2.2), colour);
});

export const zither = table('#7a4630', (g) => {
  inked(
    g,
    'M-42 18 Q-44 8 -36 8 L38 6 Q44 8 42 16 Z',
    shade(g, 0, 6, 0, 18, '#8a4a2a', '#4a2416'),
    ink.black,
    2.4,
  );
  // The strings drop slightly less on the right than on the left, in line with the tilted body.
  for (let i = 0; i < 4; i++) stroke(g, `M-36 ${10 + i * 1.9} L38 ${8 + i * 2}`, '#fff1d0', 0.9);
});

export function stove(g: Pen) {
  inked(
    g,
    'M-40 18 L40 18 L46 48 L-46 48 Z',
    shade(g, -44, 0, 44, 0, '#c9b597', '#a08a6c', '#6f5c46'),
    ink.black,
    3,
  );
  inked(g, 'M-13 48 L-13 36 C-13 26 13 26 13 36 L13 48 Z', '#3a1710', ink.black, 2.4);
  fill(g, 'M-9 48 C-12 38 -3 40 0 32 C4 40 12 38 9 48 Z', '#ff9a3c');
  inked(
    g,
    'M-30 10 L30 10 C26 26 -26 26 -30 10 Z',
    shade(g, 0, 8, 0, 24, '#5d6b7a', '#22262c'),
    ink.black,
    2.4,
  );
  // The contents of the pan, level with its rim at 10. Services that cook something lay their own
  // heap over it.
  fill(g, oval(0, 10, 28, 5), '#8a5a30');
}

export const steamers = table('#c98a52', (g) => {
  for (const [x, rows] of [
    [-22, 3],
    [12, 2],
  ] as const)
    for (let i = 0; i < rows; i++) {
      // Each basket sits 10 above the one before and is 11 high, so they overlap by 1 and show no
      // gap. The left stack has its tops at 8, -2 and -12.
      inked(
        g,
        box(x - 15, 8 - i * 10, 30, 11, 3),
        shade(g, 0, 8 - i * 10, 0, 19 - i * 10, '#f0d8a0', '#c89a58'),
        ink.black,
        2,
      );
      stroke(g, `M${x - 13} ${14 - i * 10} L${x + 13} ${14 - i * 10}`, clear('#7a4a20', 0.6), 1.4);
    }
  inked(g, oval(34, 16, 8, 4), '#f4f8f0', ink.black, 1.8);
});

/** Hot stones in a brazier, in front of a bench. */
export function stones(g: Pen) {
  inked(g, box(-50, 20, 56, 12, 3), planks(g, -50, 6), ink.black, 2.6);
  for (const x of [-44, -6]) inked(g, box(x, 30, 7, 16, 2), wood[2], ink.black, 2);
  inked(g, 'M14 26 L54 26 L48 46 L20 46 Z', '#4a4038', ink.black, 2.6);
  // The two upper stones come last and lie over the row of three, which in turn overlaps the edge
  // of the brazier.
  for (const [x, y] of [
    [22, 24],
    [34, 22],
    [46, 24],
    [28, 17],
    [40, 16],
  ] as const) {
    fill(g, disc(x, y, 8), ink.black);
    fill(g, disc(x, y, 6.4), shade(g, 0, y - 6, 0, y + 6, '#ffb46a', '#a8442a'));
  }
}

/** A chair with a basin for the feet. */
export function basin(g: Pen) {
  inked(g, box(-40, -14, 36, 40, 4), planks(g, -40, -4), ink.black, 2.6);
  inked(g, box(-42, 20, 42, 12, 3), wood[0], ink.black, 2.4);
  for (const x of [-40, -8]) inked(g, box(x, 30, 7, 16, 2), wood[2], ink.black, 2);
}
export function basinFront(g: Pen) {
  inked(g, 'M4 32 L44 32 L38 48 L10 48 Z', planks(g, 4, 44), ink.black, 2.6);
  // Painted after the front, so the water and its rim cover the straight upper edge of the basin.
  fill(g, oval(24, 32, 18, 5), '#8fd0c8');
  stroke(g, oval(24, 32, 19, 5.6), wood[0], 2.4);
}

/** The carpets of the theatre, with the instruments on them. */
export const carpet =
  (motif?: Parameters<typeof drawMotif>[1], x = -44) =>
  (g: Pen) => {
    fill(g, oval(0, 34, 44, 14), '#8f241f');
    stroke(g, oval(0, 34, 38, 11), bronze.plain, 2);
    // Without a motif only the carpet is drawn. The motif stands at the left edge by default, and
    // a positive x such as 46 moves it to the right.
    if (motif) drawMotif(g, motif, x, 16, 34);
  };

/**
 * The keys have to match the `clip` values of the map. The type promises a function for any
 * string, but an unknown name gives undefined, so the lookup needs a check such as `?.`. Entries
 * with a motif call `carpet` once, when the module loads.
 */
export const sets: Record<string, (g: Pen) => void> = {
  xizhao(g) {
    tub(g);
    tubFront(g);
  },
  hanzheng: stones,
  tuina: couch,
  aijiu: couch,
  caibei: couch,
  zuliao(g) {
    basin(g);
    basinFront(g);
  },
  paocha: teaTable,
  shufa: desk,
  xiaqi: board,
  tanqin: zither,
  chaofan: stove,
  jiaozi: steamers,
  tingqu: carpet('lantern'),
  chuidi: carpet('flower'),
  kalaok: carpet('drum'),
  yiji: carpet('fan', 46),
};
