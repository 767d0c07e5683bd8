/*
 * Draws food, materials, gifts and plants as functions that take the pen and a tone and paint
 * around 0, 0. Motifs such as meat, timber or herb leave out the tone parameter, which the type
 * allows, and so look the same in any tone. Piles and plants are loops over small tables of
 * places, whose order is the order of painting, so a later row lies in front. `bottleMouth` is
 * shared by the gourd and the potion.
 */
import { across, both, down, L, leaf, line, mark, metal, part, shine, tassel, wood } from '../crafts';
import { glint, starShape } from '../ornaments';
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
  mix,
  notched,
  oval,
  type Pen,
  paper,
  poly,
  red,
  scarlet,
  shade,
  stroke,
  write,
} from '../pen';

import type { Motif } from './Motif';

/**
 * Both callers draw the body first, since the neck must cover its top: the gourd begins at y -20
 * and the potion at -14, both within the -33 to -14 painted here.
 */
const bottleMouth = (g: Pen) => {
  part(g, 'M-8 -24 L8 -24 L7 -14 L-7 -14 Z', down(g, -26, -12, wood));
  part(g, 'M-6 -33 L6 -33 L7 -24 L-7 -24 Z', down(g, -34, -22, { ...red, light: red.light }));
};

/** Food, fuel, building materials and gifts. */
export const supplies = {
  gourd: (g, t) => {
    part(
      g,
      'M-8 -20 Q-18 -10 -10 -2 Q-30 6 -28 22 Q-26 42 0 42 Q26 42 28 22 Q30 6 10 -2 Q18 -10 8 -20 Z',
      shade(g, -28, 0, 28, 0, t.light, t.plain, t.dark),
    );
    bottleMouth(g);
    // Ties the waist, where the two bulges meet at y -2, 10 from the middle.
    part(g, 'M-12 -6 Q0 0 12 -6 L12 1 Q0 7 -12 1 Z', scarlet.plain, 2.2);
    tassel(g, 16, -2, scarlet);
    shine(g, 'M-20 18 Q-20 8 -10 4 Q-14 14 -13 28 Q-19 26 -20 18 Z');
  },
  potion: (g, t) => {
    part(
      g,
      'M-9 -14 L-9 -4 Q-30 6 -28 24 Q-26 40 0 40 Q26 40 28 24 Q30 6 9 -4 L9 -14 Z',
      shade(g, -28, 0, 28, 0, '#ffffff', '#dfe9ea', '#98abb0'),
    );
    // Stays 3 inside the glass at the sides, so a pale rim remains. The liquid takes `t` and the
    // glass does not, so a tone changes the contents.
    fill(g, 'M-25 14 Q-8 20 4 14 Q16 10 25 15 Q28 37 0 37 Q-28 37 -25 14 Z', down(g, 10, 38, t));
    bottleMouth(g);
    for (const [x, y, r] of [
      [-8, 24, 3.4],
      [6, 29, 2.4],
      [10, 20, 2],
    ] as const)
      fill(g, disc(x, y, r), clear('#ffffff', 0.6));
    shine(g, 'M-20 12 Q-18 4 -8 0 Q-14 10 -14 26 Q-20 22 -20 12 Z', 0.7);
  },
  chest: (g, t) => {
    part(g, 'M-38 -4 L38 -4 L34 34 L-34 34 Z', down(g, -4, 36, t));
    part(g, 'M-38 -4 Q-40 -32 -20 -32 L20 -32 Q40 -32 38 -4 Z', down(g, -34, -2, t));
    // The straps lean with the sides: the foot is at 0.95 of `x`, so 25 at the top becomes 23.75
    // at the bottom.
    for (const x of [-25, 25])
      part(
        g,
        `M${x - 4} -32 L${x + 4} -32 L${x * 0.95 + 4} 34 L${x * 0.95 - 4} 34 Z`,
        down(g, -32, 34, metal),
        2.2,
      );
    // Hides the seam between lid and box at y -4, so it follows both; the lock goes over it.
    part(g, 'M-40 -8 L40 -8 L39 2 L-39 2 Z', down(g, -8, 2, metal), 2.4);
    inked(g, notched(-10, -13, 20, 22, 4), down(g, -14, 10, metal), line, 2.8);
    fill(g, disc(0, -4, 3), line);
    fill(g, box(-1.3, -4, 2.6, 8), line);
    shine(g, 'M-33 -14 Q-32 -27 -20 -28 L16 -28 Q-16 -24 -27 -12 Z', 0.35);
  },
  /** An empty chest with its lid thrown back. */
  emptyChest: (g, t) => {
    // Paints from the back: lid, its lining, the dark opening, then the front. The front starts at
    // y 4 and covers the lower part of the opening, which gives the look into the chest.
    part(g, 'M-36 0 Q-43 -40 -25 -42 L25 -42 Q43 -40 36 0 Z', down(g, -42, 0, t));
    part(
      g,
      'M-30 0 Q-35 -34 -21 -35 L21 -35 Q35 -34 30 0 Z',
      shade(g, 0, -35, 0, 0, '#7d4a2c', '#3a1a12'),
      2.2,
    );
    part(g, 'M-36 -6 L36 -6 L38 8 L-38 8 Z', '#1c0c0a', 2.6);
    part(g, 'M-38 4 L38 4 L34 36 L-34 36 Z', down(g, 4, 38, t));
    for (const x of [-25, 25])
      part(
        g,
        `M${x - 4} 6 L${x + 4} 6 L${x * 0.95 + 4} 36 L${x * 0.95 - 4} 36 Z`,
        down(g, 4, 36, metal),
        2.2,
      );
    part(g, 'M-40 2 L40 2 L39 11 L-39 11 Z', down(g, 2, 11, metal), 2.4);
  },
  gift: (g, t) => {
    part(g, 'M-30 -8 L30 -8 L28 36 L-28 36 Z', down(g, -8, 38, t));
    part(g, 'M-35 -20 L35 -20 L35 -6 L-35 -6 Z', down(g, -20, -4, t));
    part(g, 'M-6 -20 L6 -20 L6 36 L-6 36 Z', down(g, -20, 36, metal), 2.2);
    // Half of the bow, repeated on the other side by `both`. The knot that follows hides where the
    // loops begin.
    both(g, () =>
      part(g, 'M1 -20 Q4 -42 20 -40 Q32 -34 22 -24 Q12 -19 1 -20 Z', down(g, -42, -18, metal), 2.6),
    );
    inked(g, disc(0, -21, 6), metal.light, line, 2.2);
  },
  meat: (g) => {
    part(g, 'M20 14 L34 28 Q44 24 44 32 Q44 38 38 38 Q38 44 32 44 Q24 44 28 34 L14 20 Z', '#fbf3df');
    part(
      g,
      'M-36 -14 Q-30 -42 0 -38 Q34 -32 28 0 Q22 26 -6 24 Q-38 20 -36 -14 Z',
      shade(g, -30, -36, 24, 26, '#f4a36a', '#c05a2c', '#7d2f15'),
    );
    shine(g, 'M-26 -12 Q-22 -30 -2 -30 Q-14 -22 -16 -8 Z', 0.5);
    mark(g, 'M0 -6 Q10 -4 14 -12 M-10 8 Q2 12 8 6', clear('#5b1d0c', 0.7), 2.6);
  },
  rice: (g, t) => {
    part(
      g,
      'M-24 -12 Q-40 10 -32 30 Q0 46 32 30 Q40 10 24 -12 Z',
      down(g, -12, 40, { light: '#f6e6c0', plain: '#cfa868', dark: '#8d6531', deep: '' }),
    );
    part(g, 'M-26 -14 Q-14 -34 0 -30 Q16 -36 26 -14 Q0 -4 -26 -14 Z', '#fffdf2');
    part(g, 'M-27 -15 Q0 -4 27 -15 L27 -8 Q0 4 -27 -8 Z', t.plain, 2.4);
    write(g, '粮', 0, 17, { size: 27, fill: ink.brown, width: 0 });
  },
  /** A traveller's belongings, knotted into a cloth. */
  bundle: (g, t) => {
    part(
      g,
      'M-12 -14 Q-40 -2 -38 20 Q-36 38 0 38 Q36 38 38 20 Q40 -2 12 -14 Z',
      shade(g, -30, -14, 30, 38, t.light, t.plain, t.dark),
    );
    mark(g, 'M-10 -8 Q-24 6 -22 30 M10 -8 Q24 6 22 30 M0 -6 L0 14', clear(t.deep, 0.5), 2.4);
    // Multiplying x by `side` mirrors the ear, so one path serves both. The knot drawn next covers
    // their roots near y -14.
    for (const side of [-1, 1])
      part(
        g,
        `M${side * 4} -16 Q${side * 14} -42 ${side * 34} -34 Q${side * 32} -18 ${side * 6} -10 Z`,
        down(g, -40, -10, t),
      );
    inked(g, disc(0, -14, 9), t.plain, line, 2.4);
    shine(g, 'M-30 16 Q-29 2 -18 -4 Q-24 8 -23 24 Q-29 24 -30 16 Z', 0.45);
  },
  timber: (g) => {
    for (const [x, y] of [
      [-17, 18],
      [17, 18],
      [0, -11],
    ] as const) {
      // The side of the log; the round end painted after it covers the edge where it begins.
      part(
        g,
        `M${x} ${y - 15} L${x + 16} ${y - 27} Q${x + 32} ${y - 24} ${x + 28} ${y - 4} L${x + 10} ${y + 11} Z`,
        down(g, y - 26, y + 12, wood),
      );
      inked(g, disc(x, y, 16), '#e9bf84', line, L);
      stroke(g, disc(x, y, 10.5), wood.plain, 1.8);
      stroke(g, disc(x, y, 5), wood.plain, 1.8);
    }
  },
  pine: (g) => {
    part(g, 'M-5 20 L5 20 L7 44 L-7 44 Z', across(g, -6, 6, wood));
    // Base height and half width, from the lowest tier up, so that an upper tier hides the tip of
    // the one below: the lowest has its tip at 28 - 34 - 2 = -8, and the base of the next lies
    // around y 8.
    for (const [y, w] of [
      [28, 34],
      [8, 27],
      [-11, 19],
    ] as const)
      part(
        g,
        `M0 ${y - w - 2} Q${w * 0.5} ${y - 10} ${w} ${y - 2} Q${w * 0.5} ${y + 6} 0 ${y + 3} Q${-w * 0.5} ${y + 6} ${-w} ${y - 2} Q${-w * 0.5} ${y - 10} 0 ${y - w - 2} Z`,
        shade(g, -w * 0.6, y - w, w * 0.6, y, leaf.light, leaf.plain, leaf.dark),
      );
  },
  bamboo: (g) => {
    for (const [x, top, foot] of [
      [-20, -28, 40],
      [19, -20, 42],
      [0, -42, 44],
    ] as const) {
      part(
        g,
        `M${x - 6} ${top} L${x + 6} ${top} L${x + 6} ${foot} L${x - 6} ${foot} Z`,
        across(g, x - 6, x + 6, leaf),
      );
      // The joints are 20 apart and stop 6 before the foot. The left stem, from -28 to 40, gets
      // them at -10, 10 and 30.
      for (let y = top + 18; y < foot - 6; y += 20) {
        mark(g, `M${x - 7} ${y} L${x + 7} ${y}`, line, 5);
        mark(g, `M${x - 5} ${y} L${x + 5} ${y}`, leaf.light, 2);
      }
    }
    // Leaves start at the edge of a stem, 6 from its middle: 25 belongs to the stem at 19 and -26
    // to the one at -20. Moving a stem means moving its leaves.
    for (const [x, y, turn] of [
      [6, -22, 62],
      [6, -22, 108],
      [-6, -4, -70],
      [-6, -4, -116],
      [25, 8, 96],
      [-26, 18, -80],
    ] as const)
      at(g, x, y, 1, () => part(g, 'M0 0 Q-8 -12 0 -30 Q8 -12 0 0 Z', across(g, -6, 6, leaf), 2.2), turn);
  },
  /** A silkworm on its leaf. */
  mulberry: (g) => {
    part(
      g,
      'M-30 34 Q-46 6 -30 -14 L-24 -12 Q-18 -30 0 -34 L3 -28 Q18 -40 42 -40 Q42 -14 32 2 L27 0 Q26 18 10 28 L6 24 Q-8 38 -30 34 Z',
      shade(g, -30, -30, 24, 34, leaf.light, leaf.plain, leaf.dark),
    );
    mark(g, 'M-42 44 L-26 28', line, 8);
    mark(
      g,
      'M-42 44 L-26 28 L34 -32 M-12 14 L-30 4 M-12 14 L4 22 M10 -8 L-4 -26 M10 -8 L26 -2',
      leaf.dark,
      3,
    );
    const worm = [
      [-21, 12, 9],
      [-11, 2, 10],
      [0, -3, 10.5],
      [11, -1, 10.5],
      [21, -9, 12],
    ] as const;
    // Dark discs for the whole worm come first, then the bodies. In a single loop the outline of
    // one segment would cut into the segment before it.
    for (const [x, y, r] of worm) fill(g, disc(x, y, r + 3), line);
    for (const [x, y, r] of worm)
      fill(g, disc(x, y, r), glowing(g, x - 2, y - 4, r * 1.6, '#ffffff', '#f6ecd4', '#c9b48a'));
    fill(g, disc(25, -12, 2.4), line);
  },
  stone: (g, t) => {
    part(
      g,
      'M-38 18 L-28 -14 L-6 -30 L22 -24 L38 4 L32 28 L-24 32 Z',
      shade(g, -30, -30, 30, 32, mix(t.light, '#ffffff', 0.3), t.plain, t.dark),
    );
    fill(g, 'M-28 -14 L-6 -30 L2 -8 L-16 4 Z', clear('#ffffff', 0.38));
    fill(g, 'M2 -8 L22 -24 L38 4 L14 8 Z', clear('#ffffff', 0.14));
    mark(g, 'M-16 4 L2 -8 L14 8 L8 30 M-16 4 L-24 30', clear(t.deep, 0.6), 2);
  },
  iron: (g, t) => {
    // The upper bar comes last. Its foot is at -10 + 12 = 2 and the tops of the lower ones at 14 -
    // 14 = 0, so it overlaps them slightly and seems to rest there.
    for (const [x, y] of [
      [-16, 14],
      [16, 14],
      [0, -10],
    ] as const) {
      part(
        g,
        `M${x - 20} ${y + 12} L${x - 12} ${y - 8} L${x + 12} ${y - 8} L${x + 20} ${y + 12} Z`,
        down(g, y - 8, y + 12, t),
      );
      part(
        g,
        `M${x - 12} ${y - 8} L${x - 7} ${y - 14} L${x + 8} ${y - 14} L${x + 12} ${y - 8} Z`,
        t.light,
        2.2,
      );
    }
  },
  cloth: (g, t) => {
    // Bottom roll first. A roll is 22 high and the step is 20, so the one above overlaps by 2 and
    // no gap shows.
    for (const y of [20, 0, -20]) {
      part(
        g,
        `M-26 ${y - 11} L30 ${y - 11} Q38 ${y} 30 ${y + 11} L-26 ${y + 11} Z`,
        down(g, y - 12, y + 12, t),
      );
      inked(g, oval(-26, y, 9, 11), mix(t.light, '#ffffff', 0.4), line, 2.6);
      stroke(g, oval(-26, y, 4, 5.5), t.dark, 1.8);
      mark(g, `M6 ${y - 10} L6 ${y + 10}`, metal.light, 3);
    }
  },
  herb: (g) => {
    mark(g, 'M0 42 Q-2 10 0 -22', line, 8);
    mark(g, 'M0 42 Q-2 10 0 -22', leaf.plain, 4);
    // The last number is the turn: negative leans left, and 0 stands upright at the top.
    for (const [x, y, a] of [
      [-2, 22, -62],
      [2, 14, 60],
      [-2, 2, -48],
      [2, -6, 46],
      [0, -16, 0],
    ] as const)
      at(
        g,
        x,
        y,
        1,
        () => {
          part(g, 'M0 0 Q-15 -14 0 -34 Q15 -14 0 0 Z', across(g, -10, 10, leaf), 2.6);
          mark(g, 'M0 -4 L0 -26', leaf.dark, 1.5);
        },
        a,
      );
    for (const [x, y] of [
      [-9, -36],
      [8, -40],
      [0, -46],
    ] as const)
      inked(g, disc(x, y, 6), scarlet.plain, line, 2.2);
  },
  wine: (g, t) => {
    part(
      g,
      'M-16 -24 Q-38 -8 -34 14 Q-30 38 0 38 Q30 38 34 14 Q38 -8 16 -24 Z',
      shade(g, -34, 0, 34, 0, t.light, t.plain, t.dark),
    );
    part(g, 'M-20 -36 Q0 -46 20 -36 L16 -22 L-16 -22 Z', down(g, -42, -20, scarlet));
    // A diamond around 0, 7, the same centre as the character, so both have to move together.
    inked(
      g,
      poly([
        [0, -10],
        [17, 7],
        [0, 24],
        [-17, 7],
      ]),
      scarlet.plain,
      metal.light,
      2.4,
    );
    write(g, '酒', 0, 7, { size: 20, width: 0, fill: paper.light });
  },
  peach: (g) => {
    part(
      g,
      'M2 38 Q-40 26 -36 -6 Q-30 -30 0 -18 Q32 -32 38 -4 Q40 26 2 38 Z',
      shade(g, -20, -26, 22, 38, '#ffe7d2', '#ff9f8f', '#d9495a'),
    );
    mark(g, 'M0 -18 Q-10 8 2 36', clear('#a82c42', 0.6), 2.6);
    part(g, 'M0 -18 Q10 -44 36 -38 Q30 -18 0 -18 Z', across(g, 0, 34, leaf), 2.6);
  },
  cake: (g, t) => {
    // An inner radius of 0.88 of 40, about 35, makes twelve shallow scallops instead of sharp
    // points.
    inked(
      g,
      starShape(0, 4, 40, 0.88, 12),
      down(g, -34, 42, { light: '#ffd99a', plain: '#d98e3f', dark: '#8b4c1b', deep: '' }),
      line,
      L,
    );
    stroke(g, disc(0, 4, 27), '#8b4c1b', 2.6);
    write(g, '福', 0, 4, { size: 36, width: 0, fill: t.deep });
  },
  fish: (g, t) => {
    part(g, 'M24 0 L44 -20 Q38 0 44 20 Z', down(g, -20, 20, t));
    part(
      g,
      'M-42 2 Q-20 -30 10 -20 Q26 -12 30 0 Q26 12 10 20 Q-20 28 -42 2 Z',
      shade(g, 0, -24, 0, 24, t.dark, t.plain, '#fff6e6'),
    );
    for (const x of [-8, 4, 16]) stroke(g, `M${x} -12 Q${x + 8} 0 ${x} 12`, clear(t.deep, 0.6), 2.2);
    fill(g, disc(-25, -3, 4.4), '#fff');
    fill(g, disc(-26, -3, 2.4), line);
  },
  lotus: (g, t) => {
    // Turn and scale of the petals, in pairs from the outside in; the upright one comes last, is
    // the largest and lies in front.
    for (const [a, s] of [
      [-62, 0.86],
      [62, 0.86],
      [-34, 0.98],
      [34, 0.98],
      [0, 1.08],
    ] as const)
      at(
        g,
        0,
        24,
        s,
        () => part(g, 'M0 0 Q-22 -22 0 -58 Q22 -22 0 0 Z', down(g, -56, 0, { ...t, light: '#ffffff' }), 2.6),
        a,
      );
    part(g, 'M-30 24 Q0 14 30 24 Q18 36 0 36 Q-18 36 -30 24 Z', down(g, 18, 36, leaf), 2.6);
  },
  flower: (g, t) => {
    // Five petals at 72 degrees make a full circle. The disc at the end covers the point where
    // they meet.
    for (let i = 0; i < 5; i++)
      at(
        g,
        0,
        2,
        1,
        () =>
          part(
            g,
            'M0 0 Q-20 -14 -10 -32 L0 -27 L10 -32 Q20 -14 0 0 Z',
            down(g, -36, 0, { ...t, light: '#ffffff' }),
            2.4,
          ),
        i * 72,
      );
    inked(g, disc(0, 2, 8), gold.plain, line, 2);
  },
  lantern: (g, t) => {
    mark(g, 'M0 -46 L0 -32', metal.dark, 3);
    // The light spreads from the middle at 0, 2, so the lantern darkens towards its edges.
    part(
      g,
      'M-14 -26 Q-36 -18 -36 2 Q-36 22 -14 28 L14 28 Q36 22 36 2 Q36 -18 14 -26 Z',
      glowing(g, 0, 2, 38, '#fff3b0', t.light, t.plain, t.dark),
    );
    mark(g, 'M-10 -26 Q-20 0 -10 28 M10 -26 Q20 0 10 28 M0 -26 L0 28', clear(t.deep, 0.5), 2);
    // The caps span -31 to -25 and 27 to 33, which hides both ends of the body, and the tassel
    // hangs from 33, where the lower cap ends.
    for (const y of [-31, 27])
      part(g, `M-15 ${y} L15 ${y} L15 ${y + 6} L-15 ${y + 6} Z`, down(g, y, y + 6, metal), 2.2);
    tassel(g, 0, 33, scarlet);
  },
  firecracker: (g, t) => {
    mark(g, 'M0 -44 L0 40', line, 3.6);
    // Pairs at y -30 to 30, 15 apart. `both` wraps `at`, so the turn of 22 is mirrored too and the
    // two sides lean alike.
    for (let i = 0; i < 5; i++)
      both(g, () =>
        at(
          g,
          3,
          -30 + i * 15,
          1,
          () => {
            part(g, 'M0 -5 L22 -5 L22 5 L0 5 Z', down(g, -5, 5, t), 2.2);
            part(g, 'M16 -5 L22 -5 L22 5 L16 5 Z', metal.light, 1.6);
          },
          22,
        ),
      );
    glint(g, 0, 42, 13, '#ffe066');
  },
} satisfies Record<string, Motif>;
