/*
 * Paints valuables, honours and written things as functions filed by name, which take a pen and,
 * in most cases, a tone for the accents. Coordinates centre on the origin, and shapes are stacked
 * from back to front, so ends and seams vanish under whatever is painted later. The ingot and the
 * coin ignore the tone and keep their own colours. keyOf is a factory that fixes the metal first
 * and returns the finished picture function, while writeOn sets a column of characters for the
 * book. Glints and stars come from the shared ornaments.
 */
import { across, both, down, L, line, mark, metal, part, shine, tassel } from '../crafts';
import { glint, starShape } from '../ornaments';
import {
  at,
  box,
  bronze,
  clear,
  disc,
  fill,
  glowing,
  gold,
  ink,
  inked,
  oval,
  type Pen,
  paper,
  red,
  scarlet,
  shade,
  stroke,
  type Tone,
  write,
} from '../pen';

import type { Motif } from './Motif';

/**
 * Writes the characters one below another, centred on y. The first stands half the column's height
 * above y, and each next one a step lower, with one extra unit downward for all. For two
 * characters at y = -8 and a step of 15 they land at -14.5 and 0.5. The step is also the letter
 * size, so it sets spacing and size together.
 */
function writeOn(g: Pen, text: string, x: number, y: number, step: number) {
  [...text].forEach((letter, i) => {
    write(g, letter, x, y - ((text.length - 1) * step) / 2 + i * step + 1, {
      size: step,
      fill: ink.dark,
      width: 0,
    });
  });
}

/** Precious things, honours and writings. */
/** A key of gold or of silver. */
export const keyOf =
  (body: Tone): Motif =>
  (g, t) =>
    at(
      g,
      0,
      0,
      1,
      () => {
        // The chosen metal colours the shaft and the bow, while the caller's tone reaches just the
        // stone in the middle. The shaft is painted before the bow, so its top end disappears
        // under the ring.
        part(
          g,
          'M-4 -8 L4 -8 L4 16 L16 16 L16 23 L4 23 L4 29 L13 29 L13 36 L4 36 L4 42 L-4 42 Z',
          across(g, -4, 14, body),
        );
        // The bow is a circle of radius 14 stroked twice. A width of 14 covers radius 7 to 21 in
        // dark, then 8 of metal covers 10 to 18, which leaves an outline 3 wide inside and
        // outside. The stone of radius 5 fits in the hole that remains.
        stroke(g, disc(0, -24, 14), line, 14);
        stroke(g, disc(0, -24, 14), down(g, -40, -8, body), 8);
        inked(g, disc(0, -24, 5), t.plain, line, 2);
      },
      32,
    );

export const treasures = {
  ingot: (g) => {
    part(
      g,
      'M-42 -8 Q-44 -20 -32 -18 Q-18 -8 0 -8 Q18 -8 32 -18 Q44 -20 42 -8 Q36 22 20 26 L-20 26 Q-36 22 -42 -8 Z',
      down(g, -20, 28, gold),
    );
    inked(g, oval(0, -9, 21, 12), shade(g, -20, -20, 20, 4, '#fffbe0', '#ffd965', '#d9901d'), line, 2.4);
    shine(g, 'M-34 -10 Q-30 8 -18 18 Q-30 12 -36 -4 Z');
    glint(g, -10, -15, 10);
  },
  coin: (g) => {
    // A fixed copper tone under the usual name t, so the lines below read like those of the other
    // pictures although the caller's tone is not taken.
    const t = { light: '#ffd9a3', plain: '#cf8440', dark: '#854a1c', deep: '#4b270d' };
    inked(g, disc(0, 0, 36), down(g, -36, 36, t), line, L);
    stroke(g, disc(0, 0, 29), t.dark, 3);
    inked(g, box(-10, -10, 20, 20, 2), '#3a2112', t.light, 2.6);
    // Top, bottom, right and left, each 20 from the centre. At size 15 a character spans about
    // 12.5 to 27.5, which fits between the square hole, ending at 10, and the ring at 29.
    for (const [c, x, y] of [
      ['通', 0, -20],
      ['宝', 0, 20],
      ['天', 20, 0],
      ['下', -20, 0],
    ] as const)
      write(g, c, x, y, { size: 15, fill: t.deep, width: 0 });
    shine(g, 'M-30 -10 Q-24 -30 0 -32 Q-18 -26 -24 -8 Z', 0.6);
  },
  gem: (g, t) => {
    part(g, 'M-22 -30 L22 -30 L40 -8 L0 38 L-40 -8 Z', down(g, -30, 38, t));
    // The facets are translucent white laid over a single toned body, so they work with whatever
    // tone is passed. Unequal strengths, from 0.22 to 0.55, make the planes seem to face different
    // ways.
    fill(g, 'M-22 -30 L-12 -8 L-40 -8 Z M22 -30 L12 -8 L40 -8 Z', clear('#ffffff', 0.3));
    fill(g, 'M-12 -8 L12 -8 L0 38 Z', clear('#ffffff', 0.22));
    fill(g, 'M-22 -30 L0 -30 L-12 -8 Z', clear('#ffffff', 0.55));
    mark(g, 'M-40 -8 L40 -8 M-22 -30 L-12 -8 L0 38 L12 -8 L22 -30', clear('#ffffff', 0.55), 1.4);
    glint(g, -16, -20, 14);
  },
  pearl: (g, t) => {
    // The glow is centred up and to the left of the disc, close to where the glint is placed, so
    // both suggest the same light. Move them together.
    inked(g, disc(0, 0, 32), glowing(g, -10, -12, 46, '#ffffff', t.light, t.plain, t.dark), line, L);
    stroke(g, 'M-20 16 Q0 30 20 14', clear(t.light, 0.8), 3);
    glint(g, -11, -14, 13);
  },
  jade: (g, t) => {
    mark(g, 'M0 -42 L0 -26', red.plain, 3.4);
    inked(g, disc(0, 2, 28), down(g, -28, 32, t), line, L);
    inked(g, disc(0, 2, 10), '#2a1c14', t.light, 2.4);
    mark(g, 'M-19 -2 Q-14 -16 -2 -17 M19 6 Q14 20 2 21', t.light, 3);
    mark(g, 'M12 -13 Q20 -8 17 -2 M-12 17 Q-20 12 -17 6', t.deep, 2);
    tassel(g, 0, 30, scarlet);
  },
  scroll: (g, t) => {
    part(g, 'M-28 -22 L28 -22 L28 22 L-28 22 Z', shade(g, -28, 0, 28, 0, paper.dim, paper.light, paper.dim));
    mark(g, 'M-14 -12 L14 -12 M-14 -3 L14 -3 M-14 6 L6 6', ink.soft, 2.6);
    // Each roller is 14 high and centred on 26 or -26, so it overlaps the sheet's end at 22 by 3
    // units and the paper seems to be wound round it. The knobs are 10 wide and begin where the
    // roller stops, at 33.
    for (const y of [-26, 26]) {
      part(g, `M-33 ${y - 7} L33 ${y - 7} L33 ${y + 7} L-33 ${y + 7} Z`, down(g, y - 7, y + 7, t));
      for (const x of [-38, 38])
        inked(g, box(x - 5, y - 5, 10, 10, 3), down(g, y - 5, y + 5, metal), line, 2.4);
    }
    inked(g, disc(14, 12, 6), red.plain, red.deep, 1.5);
  },
  book: (g, t) => {
    // The block of pages lies 6 units further right and down than the cover painted over it, and
    // the strip left showing gives the book its thickness.
    part(g, 'M-28 -34 L24 -34 L30 -28 L30 36 L-22 36 L-28 30 Z', paper.light);
    part(g, 'M-30 -36 L24 -36 L24 30 L-30 30 Z', down(g, -36, 32, t));
    part(g, 'M-8 -28 L12 -28 L12 12 L-8 12 Z', paper.light, 1.8);
    // The column is centred on (2, -8), the middle of the label above; moving the label means
    // moving this point as well.
    writeOn(g, '兵法', 2, -8, 15);
    mark(
      g,
      'M-24 -36 L-24 30 M-30 -24 L-24 -24 M-30 -8 L-24 -8 M-30 8 L-24 8 M-30 20 L-24 20',
      bronze.light,
      1.8,
    );
  },
  token: (g, t) => {
    part(
      g,
      'M-10 -42 Q0 -46 10 -42 L12 -32 L24 -26 L24 28 Q0 42 -24 28 L-24 -26 L-12 -32 Z',
      down(g, -42, 38, metal),
    );
    part(g, 'M-17 -21 L17 -21 L17 23 Q0 33 -17 23 Z', down(g, -22, 30, t), 2.2);
    write(g, '令', 0, 4, { size: 32, width: 4, line: t.deep });
    fill(g, disc(0, -35, 3.4), line);
  },
  tally: (g, t) => {
    part(
      g,
      'M-40 8 Q-42 -14 -24 -18 Q-30 -34 -14 -28 Q-2 -34 4 -20 Q28 -22 34 -4 Q44 -14 42 -26 Q52 -6 38 8 L38 28 L26 28 L24 14 L-12 14 L-14 28 L-26 28 L-28 12 Z',
      down(g, -32, 30, metal),
    );
    mark(g, 'M0 -14 L4 -2 M12 -16 L14 -3 M24 -12 L23 0', t.deep, 3.4);
    fill(g, disc(-22, -8, 3), line);
    mark(g, 'M-38 4 L-28 4', line, 2.4);
  },
  letter: (g, t) => {
    part(
      g,
      'M-38 -24 L38 -24 L38 26 L-38 26 Z',
      down(g, -24, 26, { light: '#fffaf0', plain: '#eddcb8', dark: '#c8ab78', deep: '' }),
    );
    mark(g, 'M-37 -22 L0 6 L37 -22', ink.soft, 2.8);
    // The seal is centred on (0, 6), where the two flap lines meet, and covers their tip.
    inked(g, disc(0, 6, 10), down(g, -4, 16, t), line, 2.2);
    write(g, '信', 0, 6, { size: 13, width: 0, fill: paper.light });
  },
  map: (g, t) => {
    // The zigzag edges and the alternating light and dim paper together suggest folds. The route
    // drawn next ends at (24, -10), beside the middle of the red cross.
    part(
      g,
      'M-42 -24 L-16 -32 L14 -24 L42 -32 L42 24 L14 32 L-16 24 L-42 32 Z',
      shade(g, -40, 0, 40, 0, paper.light, paper.dim, paper.light, paper.dim),
    );
    mark(g, 'M-30 14 Q-18 -10 -4 2 Q10 14 24 -10', t.plain, 3.2);
    mark(g, 'M18 -18 L30 -6 M30 -18 L18 -6', red.plain, 4.4);
    fill(g, 'M-26 -4 L-18 -18 L-10 -4 Z', clear(ink.brown, 0.6));
  },
  calendar: (g, t) => {
    part(g, 'M-34 -28 L34 -28 L34 36 L-34 36 Z', paper.light);
    part(g, 'M-34 -32 L34 -32 L34 -12 L-34 -12 Z', down(g, -32, -12, t));
    for (const x of [-18, 18])
      part(g, `M${x - 3} -40 L${x + 3} -40 L${x + 3} -22 L${x - 3} -22 Z`, metal.light, 2.2);
    mark(g, 'M-14 12 L-3 22 L16 0', red.plain, 7);
  },
  medal: (g, t) => {
    part(g, 'M-20 -42 L-4 -42 L8 -10 L-8 -8 Z', scarlet.plain);
    part(g, 'M20 -42 L4 -42 L-8 -10 L8 -8 Z', scarlet.light);
    // The disc reaches up to y = -13, so it hides the lower ends of the crossed ribbons, which
    // stop at -10 and -8. It has to follow them.
    inked(g, disc(0, 14, 27), down(g, -14, 42, t), line, L);
    stroke(g, disc(0, 14, 20), clear('#ffffff', 0.6), 2);
    inked(g, starShape(0, 14, 14), '#fffbe0', t.dark, 1.8);
  },
  trophy: (g, t) => {
    // Two strokes on one path make an outlined handle: 9 of dark under 4.4 of metal leaves 2.3 on
    // both sides. The cup is painted later and covers the inner ends.
    both(g, () => {
      stroke(g, 'M22 -26 Q46 -30 40 -10 Q34 4 18 4', line, 9);
      stroke(g, 'M22 -26 Q46 -30 40 -10 Q34 4 18 4', metal.plain, 4.4);
    });
    part(g, 'M-26 -36 L26 -36 Q26 8 6 14 L6 26 L-6 26 L-6 14 Q-26 8 -26 -36 Z', across(g, -26, 26, metal));
    part(g, 'M-20 26 L20 26 L24 40 L-24 40 Z', down(g, 26, 40, t));
    inked(g, starShape(0, -15, 12), '#fffbe0', metal.dark, 1.6);
  },
  crown: (g, t) => {
    part(g, 'M-36 26 L-42 -18 L-20 2 L0 -32 L20 2 L42 -18 L36 26 Z', down(g, -32, 28, metal));
    part(g, 'M-37 20 L37 20 L36 34 L-36 34 Z', down(g, 20, 34, t));
    // The balls sit 2 units above the three tips of the crown's outline, so a change to those tips
    // has to be repeated here.
    for (const [x, y] of [
      [-42, -20],
      [0, -34],
      [42, -20],
    ] as const)
      inked(g, disc(x, y, 6), t.light, line, 2.4);
    for (const x of [-20, 0, 20]) inked(g, disc(x, 27, 3.6), metal.light, line, 1.6);
  },
  key: keyOf(metal),
} satisfies Record<string, Motif>;
