/*
 * Draws wares as layered vector shapes around 0, 0, mostly from back to front, so a later call
 * covers what lies under it. Each picture takes the pen and gets its volume from a tone, whose
 * shades are spread over a shape by gradients with ends close to the shape's own edges. The
 * pictures keep no state between calls and meet in the table at the end, which is spread into the
 * shared table of things; drawThing looks a ware up there by its key and moves and scales the pen
 * before it calls the picture.
 */
import { across, down, leaf, line, mark, metal, part, shine, steel, tassel, wood } from '../draw/crafts';
import { glint } from '../draw/ornaments';
import {
  at,
  clear,
  disc,
  fill,
  gold,
  ink,
  inked,
  inside,
  jade,
  oval,
  type Pen,
  scarlet,
  shade,
  strokes,
  type Tone,
  write,
} from '../draw/pen';
import type { Picture } from '.';

/**
 * The four steps of a tone go from light to deep. Gradients take the whole tone, while seams and
 * creases take the deep step, often half clear.
 */
const hide: Tone = { light: '#d89a66', plain: '#98592e', dark: '#5e3217', deep: '#331a0b' };
const cream: Tone = { light: '#ffffff', plain: '#f3ead6', dark: '#cbbb9b', deep: '#8f7c5a' };
const stone: Tone = { light: '#efe9dc', plain: '#b5aa98', dark: '#7a6f60', deep: '#443c33' };
const iron: Tone = { light: '#b9c8d4', plain: '#66788a', dark: '#37434f', deep: '#1a2129' };
const green: Tone = { light: '#e2fff2', plain: '#63cfa6', dark: '#23806a', deep: '#0e4439' };

/**
 * The handle is one path stroked twice, 8 wide in the line colour and then 3.6 in metal, which
 * leaves a dark edge of 2.2 on both sides. Both paths must stay the same. Its ends at y -18 vanish
 * under the surface of the milk, which is drawn later.
 */
const milkPail: Picture = (g) => {
  mark(g, 'M-26 -18 C-26 -52 26 -52 26 -18', line, 8);
  mark(g, 'M-26 -18 C-26 -52 26 -52 26 -18', metal.plain, 3.6);
  part(g, 'M-31 -16 L31 -16 L24 38 L-24 38 Z', across(g, -31, 31, wood));
  // The seams start 1.2 times further out than they end, to follow the taper of the pail: the left
  // one runs from x -19.2 at the top to -16 at the bottom.
  for (const x of [-16, 0, 16]) mark(g, `M${x * 1.2} -8 L${x} 36`, clear(wood.deep, 0.5), 2);
  for (const y of [2, 24]) part(g, `M-29 ${y} L29 ${y} L28 ${y + 7} L-28 ${y + 7} Z`, metal.dark, 2);
  inked(g, oval(0, -16, 31, 11), cream.plain, line, 3);
  fill(g, oval(-6, -18, 16, 4), '#ffffff');
};

/**
 * The outline of the whole wedge comes first, then its top and its front. The three paths share
 * the edge from -40 10 to 40 0, so a change to one of these corners is needed in all three.
 */
const cheese: Picture = (g) => {
  part(g, 'M-40 10 L8 -30 Q38 -22 40 0 L40 24 L-40 36 Z', '#e9a52c');
  part(g, 'M-40 10 L8 -30 Q38 -22 40 0 Z', '#ffe08a', 2.6);
  part(
    g,
    'M-40 10 L40 0 L40 24 L-40 36 Z',
    down(g, 0, 36, { ...gold, light: '#ffd75e', plain: '#f2b23a' }),
    2.6,
  );
  // Three holes lie below the shared edge, on the front, and the one at y -12 lies on the top. The
  // factor 0.8 flattens them: a radius of 7 becomes 5.6 high.
  for (const [x, y, r] of [
    [-18, 20, 6],
    [8, 15, 7],
    [27, 12, 4],
    [4, -12, 5],
  ] as const)
    inked(g, oval(x, y, r, r * 0.8), '#c98218', clear(line, 0.7), 1.8);
};

const boot: Picture = (g) => {
  const shape = 'M-20 -40 L14 -40 L14 6 Q16 16 30 18 Q42 20 42 32 L42 38 L-22 38 Q-24 0 -20 -40 Z';
  part(g, shape, across(g, -24, 40, hide));
  // The sole goes over the finished boot and ends at y 39, one below the leather, so that it hides
  // the lower outline.
  part(g, 'M-23 31 L42 31 L42 39 L-23 39 Z', hide.deep, 2.4);
  part(g, 'M-22 -41 L16 -41 L16 -26 L-22 -26 Z', cream.plain, 2.8);
  mark(g, 'M-14 -14 Q0 -4 -4 18 M4 12 Q12 20 26 22', clear(hide.deep, 0.6), 2.4);
  inked(g, disc(-4, -8, 5), metal.plain, line, 2);
};

/**
 * Three passes over the same curls, which must not be merged into one loop. The dark discs all
 * come first, so the light ones cover the dark rims inside the heap and the outline of 3 stays
 * only where no curl lies over it.
 */
const fleeceHeap: Picture = (g) => {
  const curls = [
    [-26, 18, 17],
    [0, 24, 19],
    [26, 18, 17],
    [-16, -2, 17],
    [16, -2, 17],
    [0, -18, 16],
  ] as const;
  for (const [x, y, r] of curls) fill(g, disc(x, y, r + 3), line);
  for (const [x, y, r] of curls) fill(g, disc(x, y, r), down(g, y - r, y + r, cream));
  // The arc starts 7 left of the centre and ends 2 right of it and 6 below, which gives an open
  // swirl inside the curl.
  for (const [x, y] of curls) mark(g, `M${x - 7} ${y} a7 7 0 1 1 9 6`, clear(cream.deep, 0.55), 2.2);
};

/** A roll of cloth. */
function roll(g: Pen, t: Tone, weave: (g: Pen) => void) {
  // The flat part of the cloth. The clip below repeats this path, so both have to change together,
  // or the pattern would leave the cloth or stop short of its edge.
  part(g, 'M-34 -22 L22 -34 L40 18 L-16 32 Z', shade(g, -34, -30, 40, 30, t.light, t.plain, t.dark));
  inside(g, 'M-34 -22 L22 -34 L40 18 L-16 32 Z', () => weave(g));
  // The rolled part comes after the pattern and covers its left side, so a weave needs no margin
  // there.
  part(
    g,
    'M-40 -14 Q-42 -28 -28 -28 Q-16 -28 -12 -16 L4 30 Q4 42 -8 41 Q-20 40 -24 30 Z',
    across(g, -42, 4, t),
  );
  inked(g, oval(-10, 33, 12, 9), t.light, line, 2.4);
  mark(g, 'M-14 33 a5 4 0 1 1 6 3', t.dark, 2);
}

/**
 * Felt brings a tone of its own, as roll needs a light, plain and dark step for the sheet and the
 * tube.
 */
const felt: Picture = (g) =>
  roll(g, { light: '#e8dcc6', plain: '#b9a382', dark: '#7d6a4c', deep: '#473a26' }, () => {
    // The remainders scatter the specks without chance, so the cloth looks the same at each
    // drawing. For i = 2, 74 % 70 gives x -26 and 46 % 62 gives y 16. As 37 and 70 have no common
    // factor, no two of the 40 specks share an x.
    for (let i = 0; i < 40; i++)
      fill(g, disc(-30 + ((i * 37) % 70), -30 + ((i * 23) % 62), 1.6), 'rgba(90,70,40,.4)');
  });

const brocade: Picture = (g) =>
  roll(g, scarlet, () => {
    for (const [x, y] of [
      [4, -18],
      [22, -6],
      [10, 8],
      [28, 14],
    ] as const) {
      // Five petals, 1.257 radians or a fifth of a turn apart. They lie 4.6 from the centre with a
      // radius of 3.2, so neighbours overlap, but a gap of 1.4 stays open around the centre.
      for (let k = 0; k < 5; k++)
        fill(g, disc(x + Math.cos(k * 1.257) * 4.6, y + Math.sin(k * 1.257) * 4.6, 3.2), gold.plain);
      // Drawn after the petals, with a radius of 2.4, to close the gap between them.
      fill(g, disc(x, y, 2.4), scarlet.deep);
    }
  });

/**
 * The trim, cuffs, belt and clasp lie over the robe in this order. The belt has to follow the
 * trim, which runs down the whole front.
 */
const robe: Picture = (g) => {
  part(
    g,
    'M-16 -38 L16 -38 L44 -6 L32 12 L22 2 L26 40 L-26 40 L-22 2 L-32 12 L-44 -6 Z',
    down(g, -38, 40, cream),
  );
  part(g, 'M-12 -40 L12 -40 L4 -12 L4 40 L-4 40 L-4 -12 Z', '#a8452f', 2.4);
  // The factor -1 or 1 mirrors the cuff. Its outer points, 44 -6 and 32 12, are corners of the
  // robe's sleeve and must move with it.
  for (const side of [-1, 1])
    part(g, `M${side * 44} -6 L${side * 32} 12 L${side * 26} 6 L${side * 38} -13 Z`, hide.plain, 2.4);
  part(g, 'M-26 8 L26 8 L26 17 L-26 17 Z', '#2f6b5c', 2.4);
  inked(g, disc(0, 12.5, 6), gold.plain, line, 2);
};

/**
 * The two slanted tufts come first and the upright one last, so that it lies in front. Each is
 * drawn from its own root at 0, 0 and then placed and turned.
 */
const horsehair: Picture = (g) => {
  for (const [dx, turn] of [
    [-13, -12],
    [13, 12],
    [0, 0],
  ] as const)
    at(
      g,
      dx,
      -16,
      1,
      () => {
        part(g, 'M-8 0 C-18 20 -18 40 -12 56 C-4 50 4 50 12 56 C18 40 18 20 8 0 Z', across(g, -16, 16, hide));
        mark(g, 'M-5 8 Q-9 28 -7 46 M0 8 L0 46 M5 8 Q9 28 7 46', clear(hide.deep, 0.6), 2);
      },
      turn,
    );
  // The band reaches from y -26 to -8 and so hides the roots of the tufts at y -16.
  part(g, 'M-17 -26 L17 -26 L20 -8 L-20 -8 Z', scarlet.plain);
  mark(g, 'M-17 -17 L17 -17', gold.plain, 3);
};

/**
 * One path with three strokes, listed from wide to narrow: the edge of 13, the leather of 7.6 and
 * a thin light line. The edge shows 2.7 on both sides.
 */
const reins: Picture = (g) => {
  strokes(
    g,
    'M-30 34 C-50 -10 -30 -36 0 -34 C34 -32 42 2 22 14 C2 26 -18 8 -4 -6 C8 -16 28 0 36 36',
    [line, 13],
    [hide.plain, 7.6],
    [hide.light, 2],
  );
  // These are the two ends of the path above. The rings cover them and must move with them.
  for (const [x, y] of [
    [-30, 34],
    [36, 36],
  ] as const) {
    inked(g, disc(x, y, 9), metal.plain, line, 3);
    // The hole is a painted brown disc, not a real opening, so the strap behind it does not show
    // through.
    inked(g, disc(x, y, 4), '#7a5426', line, 2);
  }
};

/**
 * The blanket is drawn first, since the seat has to cover its upper edge. The metal knobs come
 * last, on the raised ends of the seat.
 */
const saddle: Picture = (g) => {
  part(g, 'M-40 -6 Q0 10 40 -8 L34 38 Q0 50 -34 38 Z', down(g, -6, 44, scarlet));
  mark(g, 'M-31 32 Q0 43 31 32', gold.plain, 3.4);
  part(
    g,
    'M-42 -30 Q-36 -10 0 -10 Q30 -10 36 -38 Q46 -34 44 -18 Q32 10 0 10 Q-36 10 -46 -16 Q-50 -28 -42 -30 Z',
    across(g, -44, 44, hide),
  );
  mark(g, 'M-36 -12 Q-20 2 0 2 Q24 2 37 -20', clear(hide.light, 0.8), 2.6);
  inked(g, disc(35, -36, 6), metal.plain, line, 2.4);
  inked(g, disc(-42, -28, 5), metal.plain, line, 2.4);
};

const planks: Picture = (g) => {
  // The planks are stacked from the bottom up. The lowest has its top face from y 10 to 22, and
  // the front of the next one, from y 2 to 16, covers part of it. In the opposite order the lower
  // planks would lie over the upper ones.
  for (const [i, y] of [22, 2, -18].entries()) {
    // Shifts the middle plank 5 to the right and the other two 3 to the left, so that the ends of
    // the stack are uneven.
    const x = i % 2 ? 5 : -3;
    part(g, `M${-40 + x} ${y} L${-24 + x} ${y - 12} L${42 + x} ${y - 12} L${28 + x} ${y} Z`, wood.light, 2.6);
    part(
      g,
      `M${-40 + x} ${y} L${28 + x} ${y} L${28 + x} ${y + 14} L${-40 + x} ${y + 14} Z`,
      down(g, y, y + 14, wood),
      2.6,
    );
    // H takes an absolute x, so the shift has to be added to the end of each grain line as well as
    // to its start.
    mark(g, `M${-34 + x} ${y + 5} H${16 + x} M${-28 + x} ${y + 10} H${22 + x}`, clear(wood.deep, 0.45), 1.8);
  }
};

const barrel: Picture = (g) => {
  const shape = 'M-24 -34 L24 -34 Q38 2 24 38 L-24 38 Q-38 2 -24 -34 Z';
  part(g, shape, across(g, -34, 34, wood));
  // The control point lies 1.5 times further out, so the seams bulge with the barrel. The one at
  // 14 reaches 17.5 in the middle, and the one at 0 stays straight.
  for (const x of [-14, 0, 14]) mark(g, `M${x} -30 Q${x * 1.5} 2 ${x} 36`, clear(wood.deep, 0.5), 2.2);
  for (const y of [-20, 18])
    part(g, `M-31 ${y} Q0 ${y + 5} 31 ${y} L31 ${y + 8} Q0 ${y + 13} -31 ${y + 8} Z`, iron.plain, 2.2);
  // The lid follows the seams, as it has to hide their upper ends at y -30.
  inked(g, oval(0, -34, 24, 8), wood.light, line, 2.8);
  shine(g, 'M-22 -10 Q-26 4 -22 16 L-17 17 Q-21 4 -17 -9 Z', 0.35);
};

const screen: Picture = (g) => {
  for (const [i, x] of [-40, -13, 14].entries()) {
    // The offsets of the left and right edge swap from panel to panel, which makes the zigzag. The
    // first panel goes from -8 to 0 and the second from 0 to -8, so neighbouring edges meet at the
    // same height.
    const [a, b] = i % 2 ? [0, -8] : [-8, 0];
    part(g, `M${x} ${-36 + a} L${x + 26} ${-36 + b} L${x + 26} ${38 + b} L${x} ${38 + a} Z`, '#8a3a24', 2.8);
    // The pane follows the same slant, 4 in from the sides, 6 from the top and 14 from the bottom,
    // which leaves a broad foot.
    const pane = `M${x + 4} ${-30 + a} L${x + 22} ${-30 + b} L${x + 22} ${24 + b} L${x + 4} ${24 + a} Z`;
    part(g, pane, '#f3e3bd', 1.8);
    // The clip keeps the branch and the blossoms off the frame. Only the foot of the branch moves
    // with the fold; the blossoms have the same heights on all three panels.
    inside(g, pane, () => {
      mark(g, `M${x + 6} ${20 + a} Q${x + 12} -6 ${x + 20} -20`, '#5a3a22', 2.6);
      for (const [dx, dy] of [
        [10, 2],
        [16, -12],
        [8, -16],
      ] as const)
        fill(g, disc(x + dx, dy, 3.6), '#e2698f');
    });
  }
};

const slips: Picture = (g) => {
  for (let i = 0; i < 7; i++) {
    // Slips are 9 wide and 10 apart, which leaves a gap of 1 between them. The last one starts at
    // 22 and ends at 31.
    const x = -38 + i * 10;
    part(
      g,
      `M${x} -32 L${x + 9} -32 L${x + 9} 34 L${x} 34 Z`,
      across(g, x, x + 9, { ...leaf, light: '#f4f0b8', plain: '#cfd07a', dark: '#93964a' }),
      2.2,
    );
    // Dots stand for writing, and the remainder leaves gaps in it. The first slip tests -18, -9,
    // 0, 9 and 18 and loses the dot at 0; the second loses the one at 9. A negative remainder
    // counts as true, so it still gives a dot.
    for (let y = -18; y < 24; y += 9) if ((i * 3 + y) % 4) fill(g, disc(x + 4.6, y, 1.6), ink.dark);
  }
  for (const y of [-24, 25]) mark(g, `M-39 ${y} H33`, scarlet.plain, 3);
  // The rolled end comes last and covers the ends of the strings at x 33.
  part(g, 'M28 -36 Q42 -36 42 -26 L42 32 Q42 40 30 40 Z', '#a9ab58', 2.6);
};

const basket: Picture = (g) => {
  // As on the pail, a wide and a narrow stroke share one path. The body and the rim come later and
  // hide the ends of the handle.
  mark(g, 'M-28 -6 C-28 -50 28 -50 28 -6', line, 10);
  mark(g, 'M-28 -6 C-28 -50 28 -50 28 -6', '#b8c25a', 5);
  const shape = 'M-38 -8 L38 -8 L28 38 L-28 38 Z';
  part(g, shape, down(g, -8, 38, { light: '#eef0a6', plain: '#bcc35c', dark: '#7d8436', deep: '#474c1c' }));
  inside(g, shape, () => {
    // Rows are 9 apart. Those at y 9 and 27 are not multiples of 18 and start 6 further right,
    // half the step of 12, so the dashes alternate like wickerwork. The clip cuts them off at the
    // slanted sides.
    for (let y = 0; y < 40; y += 9)
      for (let x = -40 + (y % 18 ? 6 : 0); x < 40; x += 12) mark(g, `M${x} ${y} h7`, '#6d7430', 3);
  });
  part(g, 'M-40 -12 L40 -12 L38 -2 L-38 -2 Z', '#a9b04c', 2.6);
};

/**
 * The flute is drawn lying flat, with simple coordinates, and the whole is turned by -32 degrees
 * at the end.
 */
const flute: Picture = (g) =>
  at(
    g,
    0,
    0,
    1,
    () => {
      part(g, 'M-46 -7 L42 -7 Q46 0 42 7 L-46 7 Q-49 0 -46 -7 Z', down(g, -7, 7, leaf));
      for (const x of [-30, 30])
        part(g, `M${x - 4} -8 L${x + 4} -8 L${x + 4} 8 L${x - 4} 8 Z`, scarlet.plain, 2);
      for (const x of [-18, -4, 7, 18]) fill(g, oval(x, -1, 3, 2.6), line);
      // The turn of 32 cancels the -32 of the flute, so the tassel hangs straight down. A new
      // angle for the flute needs the opposite one here.
      at(g, 40, 4, 1, () => tassel(g, 0, 2, scarlet), 32);
    },
    -32,
  );

const tea: Picture = (g) => {
  part(g, 'M-36 -8 L36 -8 Q34 32 14 36 L-14 36 Q-34 32 -36 -8 Z', down(g, -8, 36, cream));
  mark(g, 'M-26 10 Q-12 20 0 10 Q12 0 26 10', '#4c7f9f', 3.4);
  // The surface of the tea covers the straight upper edge of the bowl and makes it look round. The
  // leaves follow, since they float on it.
  inked(g, oval(0, -8, 36, 11), '#c9d27a', line, 3);
  for (const [x, y, turn] of [
    [-8, -10, 60],
    [10, -6, -50],
  ] as const)
    at(g, x, y, 1, () => part(g, 'M0 0 Q9 -9 0 -22 Q-9 -9 0 0 Z', leaf.plain, 2), turn);
  mark(g, 'M-10 -24 q-6 -8 0 -15 M10 -24 q-6 -8 0 -15', 'rgba(255,255,255,.85)', 3);
};

/**
 * The two lower cocoons come first, so that the third lies on top of them. The threads are drawn
 * in each cocoon's own coordinates and turn with it.
 */
const rawSilk: Picture = (g) => {
  for (const [x, y, turn] of [
    [-16, 14, -24],
    [17, 16, 22],
    [0, -14, 4],
  ] as const)
    at(
      g,
      x,
      y,
      1,
      () => {
        inked(g, oval(0, 0, 17, 24), down(g, -24, 24, cream), line, 3);
        for (const d of [-12, -4, 4, 12])
          mark(g, `M-15 ${d} Q0 ${d + 7} 15 ${d}`, clear(cream.deep, 0.45), 1.8);
      },
      turn,
    );
  glint(g, 20, -26, 12, '#ffffff');
};

/**
 * The upper block is last in the list. Its front ends at y 2 and covers part of the top faces of
 * the lower ones, which begin at y -4.
 */
const blocks: Picture = (g) => {
  for (const [x, y] of [
    [-20, 14],
    [20, 14],
    [0, -16],
  ] as const) {
    part(
      g,
      `M${x - 19} ${y - 8} L${x - 10} ${y - 18} L${x + 22} ${y - 18} L${x + 19} ${y - 8} Z`,
      stone.light,
      2.6,
    );
    part(
      g,
      `M${x - 19} ${y - 8} L${x + 19} ${y - 8} L${x + 19} ${y + 18} L${x - 19} ${y + 18} Z`,
      down(g, y - 8, y + 18, stone),
      2.8,
    );
    mark(g, `M${x - 10} ${y} l6 5 M${x + 4} ${y + 9} l7 -4`, clear(stone.deep, 0.5), 2);
  }
};

/**
 * Built from the bottom up: lower stone, its face, upper stone, its face. The filling hole and the
 * handle come last, as they belong on the uppermost face.
 */
const millstone: Picture = (g) => {
  part(g, 'M-42 16 L42 16 L38 36 Q0 48 -38 36 Z', down(g, 16, 44, stone));
  inked(g, oval(0, 16, 42, 14), stone.light, line, 3);
  part(g, 'M-29 -12 L29 -12 L29 8 Q0 22 -29 8 Z', down(g, -12, 20, stone));
  inked(g, oval(0, -12, 29, 11), stone.light, line, 3);
  inked(g, oval(-6, -13, 6, 3), stone.deep, line, 1.6);
  mark(g, 'M16 -12 L42 -34', line, 8);
  mark(g, 'M16 -12 L42 -34', wood.light, 4);
};

const lion: Picture = (g) => {
  part(g, 'M-32 28 L32 28 L36 42 L-36 42 Z', down(g, 28, 42, stone));
  part(g, 'M-22 29 C-30 4 -20 -6 0 -6 C22 -6 30 6 24 29 Z', down(g, -6, 29, stone));
  // Nine curls of the mane, 40 degrees apart on a ring around the head. The first lies at 20, -18.
  // They have to precede the face, which covers their inner halves.
  for (let i = 0; i < 9; i++) {
    const a = (i / 9) * Math.PI * 2;
    inked(g, disc(Math.cos(a) * 20, -18 + Math.sin(a) * 19, 9), stone.plain, line, 2.6);
  }
  inked(g, disc(0, -17, 20), stone.light, line, 2.6);
  for (const x of [-8, 8]) {
    fill(g, disc(x, -22, 4.4), '#ffffff');
    // The pupil lies 1 lower than the white of the eye, which turns the gaze slightly down.
    fill(g, disc(x, -21, 2.6), line);
  }
  part(g, 'M-6 -13 L6 -13 L0 -7 Z', stone.dark, 1.8);
  mark(g, 'M-10 -4 Q0 4 10 -4', line, 2.6);
  inked(g, disc(13, 24, 8), gold.plain, line, 2.4);
};

const ingots: Picture = (g) => {
  for (const [x, y] of [
    [-20, 22],
    [20, 22],
    [0, -6],
  ] as const) {
    // The front is 28 wide at the top and 44 at the bottom. The light top face below shares its
    // upper edge, so the two must change together.
    part(
      g,
      `M${x - 22} ${y + 12} L${x - 14} ${y - 10} L${x + 14} ${y - 10} L${x + 22} ${y + 12} Z`,
      down(g, y - 10, y + 12, iron),
      2.8,
    );
    part(
      g,
      `M${x - 14} ${y - 10} L${x - 8} ${y - 17} L${x + 18} ${y - 17} L${x + 14} ${y - 10} Z`,
      iron.light,
      2.4,
    );
    shine(g, `M${x - 12} ${y - 6} L${x - 6} ${y - 6} L${x - 11} ${y + 9} L${x - 17} ${y + 9} Z`, 0.35);
  }
};

const pot: Picture = (g) => {
  // The ears go behind the body, which hides their inner halves. Their holes are discs in the line
  // colour.
  for (const side of [-1, 1]) {
    inked(g, disc(side * 38, -6, 8), iron.dark, line, 3);
    fill(g, disc(side * 38, -6, 3.4), line);
  }
  part(g, 'M-38 -12 L38 -12 Q38 34 0 36 Q-38 34 -38 -12 Z', down(g, -12, 36, iron));
  inked(g, oval(0, -12, 38, 12), '#2b333c', line, 3);
  // The food is smaller than the opening and 3 lower. It leaves 8 of the dark wall visible at the
  // back and 2 at the front, which gives depth.
  fill(g, oval(0, -9, 29, 7), '#d9a25a');
  for (const [x, y] of [
    [-12, -10],
    [6, -7],
    [14, -11],
  ] as const)
    fill(g, disc(x, y, 3.4), '#fff1d0');
  shine(g, 'M-28 2 Q-24 20 -12 27 L-15 30 Q-30 22 -33 2 Z', 0.35);
};

/**
 * Drawn upright around the middle of the weapon and then turned by 36 degrees, so blade, guard and
 * grip stay in line.
 */
const sabre: Picture = (g) =>
  at(
    g,
    0,
    0,
    1,
    () => {
      part(g, 'M-7 14 L-8 -34 Q-2 -50 14 -54 Q8 -30 9 14 Z', across(g, -8, 12, steel));
      mark(g, 'M-2 10 L-3 -32', clear('#ffffff', 0.9), 2.4);
      // Four waves at y -26, -17, -8 and 1. Each is 8 high with a gap of 1, and the last ends at
      // 9, before the guard begins at 12.
      for (let y = -26; y < 10; y += 9) mark(g, `M1 ${y} q4 4 0 8`, clear(steel.dark, 0.7), 1.6);
      part(g, 'M-17 12 L18 12 L15 21 L-14 21 Z', metal.plain);
      part(g, 'M-5 21 L6 21 L7 44 L-6 44 Z', scarlet.dark);
      mark(g, 'M-5 27 L6 31 M-5 34 L6 38', gold.plain, 2.2);
      inked(g, disc(0, 47, 7), metal.plain, line, 2.6);
    },
    36,
  );

const pendant: Picture = (g) => {
  mark(g, 'M0 -14 C-30 -44 -4 -50 0 -40 C4 -50 30 -44 0 -14', scarlet.plain, 4);
  inked(g, disc(0, 6, 25), down(g, -19, 31, green), line, 3.2);
  // The hole is painted in brown over the disc, so whatever lies behind the pendant stays hidden.
  inked(g, disc(0, 6, 9), '#5a3a22', line, 2.6);
  // Six curls on a ring of radius 14, between the hole of 9 and the rim of 25. The 6 added to y is
  // the centre of the disc.
  for (let i = 0; i < 6; i++) {
    const a = (i / 6) * Math.PI * 2;
    mark(g, `M${Math.cos(a) * 14} ${6 + Math.sin(a) * 14} q4 -4 6 2`, green.dark, 2.2);
  }
  shine(g, 'M-18 0 Q-14 -14 0 -16 L0 -12 Q-12 -10 -14 2 Z', 0.75);
  at(g, 0, 30, 0.9, () => tassel(g, 0, 0, scarlet));
};

const cup: Picture = (g) => {
  part(g, 'M-8 10 L8 10 L10 30 L-10 30 Z', across(g, -10, 10, green));
  part(g, 'M-24 30 L24 30 L27 40 L-27 40 Z', down(g, 30, 40, green));
  // The bowl comes after the stem, whose upper end it hides.
  part(g, 'M-31 -34 L31 -34 Q30 14 0 16 Q-30 14 -31 -34 Z', across(g, -31, 31, green));
  inked(g, oval(0, -34, 31, 9), green.deep, line, 3);
  fill(g, oval(0, -32, 24, 6), '#8e2b3a');
  mark(g, 'M-18 -12 q9 9 18 0 q9 -9 18 0', green.dark, 3);
  shine(g, 'M-24 -22 Q-22 0 -10 9 L-14 10 Q-27 0 -28 -22 Z', 0.6);
};

const sceptre: Picture = (g) => {
  // The staff has an edge of 3.5 on both sides, from strokes of 17 and 10 on one path. The
  // cloud-shaped head is drawn later and covers its upper end.
  mark(g, 'M-26 -22 C-6 -34 -6 4 10 10 C22 15 28 24 34 36', line, 17);
  mark(g, 'M-26 -22 C-6 -34 -6 4 10 10 C22 15 28 24 34 36', green.plain, 10);
  mark(g, 'M-22 -25 C-6 -32 -6 2 10 7', clear('#ffffff', 0.6), 2.6);
  part(
    g,
    'M-26 -46 C-12 -50 -4 -38 -12 -28 C-2 -18 -12 -4 -24 -10 C-36 -2 -48 -12 -42 -24 C-50 -36 -38 -48 -26 -46 Z',
    shade(g, -44, -44, -6, -8, green.light, green.plain, green.dark),
  );
  mark(g, 'M-33 -28 a8 8 0 1 1 9 8', green.deep, 2.8);
  inked(g, disc(11, 10, 5), gold.plain, line, 2);
  at(g, 34, 34, 0.8, () => tassel(g, 0, 2, scarlet));
};

/** A travel pass with the seals of the gates. */
const pass: Picture = (g) => {
  part(
    g,
    'M-38 -30 L38 -30 L38 34 L-38 34 Z',
    down(g, -30, 34, { light: '#fff7dc', plain: '#ecd9a6', dark: '#c0a064', deep: '#7a5f30' }),
  );
  part(g, 'M-42 -36 L42 -36 L42 -24 L-42 -24 Z', jade.dark, 2.8);
  part(g, 'M-42 28 L42 28 L42 40 L-42 40 Z', jade.dark, 2.8);
  // Two plain strokes stand for columns of writing.
  for (const x of [-26, -14]) mark(g, `M${x} -16 L${x} 20`, ink.soft, 3.4);
  inked(g, 'M-2 -14 L28 -14 L28 18 L-2 18 Z', scarlet.plain, scarlet.dark, 2.4);
  // 13, 2 is the middle of the seal, which reaches from -2 to 28 and from -14 to 18.
  write(g, '关', 13, 2, { size: 25, width: 0, fill: '#fff1d0' });
};

/** The products of the market's workshops, and the pass for its caravans. */
export const marketWares: Readonly<Record<string, Picture>> = {
  ...{ js_niu1: milkPail, js_niu2: cheese, js_niu3: boot },
  ...{ js_yang1: fleeceHeap, js_yang2: felt, js_yang3: robe },
  ...{ js_ma1: horsehair, js_ma2: reins, js_ma3: saddle },
  ...{ js_song1: planks, js_song2: barrel, js_song3: screen },
  ...{ js_zhu1: slips, js_zhu2: basket, js_zhu3: flute },
  ...{ js_sang1: tea, js_sang2: rawSilk, js_sang3: brocade },
  ...{ js_shi1: blocks, js_shi2: millstone, js_shi3: lion },
  ...{ js_tie1: ingots, js_tie2: pot, js_tie3: sabre },
  ...{ js_yu1: pendant, js_yu2: cup, js_yu3: sceptre },
  wendie: pass,
};
