import { across, both, down, L, leaf, line, mark, metal, part, shine, steel, tassel, wood } from './crafts';
import { glint, starShape } from './ornaments';
import {
  apart,
  at,
  blue,
  box,
  bronze,
  clear,
  cyan,
  disc,
  fill,
  glowing,
  gold,
  grey,
  ink,
  inked,
  inside,
  jade,
  mix,
  notched,
  orange,
  oval,
  type Pen,
  paper,
  poly,
  purple,
  red,
  scarlet,
  shade,
  stroke,
  type Tone,
  write,
} from './pen';

/** A thing drawn around 0, 0, about 80 wide and high. `tone` colours what may have any colour. */
export type Motif = (g: Pen, tone: Tone) => void;

const bladeOf = (g: Pen, t: Tone) => {
  part(g, 'M-6 18 L-6 -34 L0 -46 L6 -34 L6 18 Z', across(g, -6, 6, steel));
  mark(g, 'M0 -38 L0 16', steel.dark, 1.6);
  part(g, 'M-17 16 Q0 8 17 16 Q19 22 14 23 Q0 17 -14 23 Q-19 22 -17 16 Z', down(g, 10, 24, metal));
  part(g, 'M-4 21 L4 21 L4 38 L-4 38 Z', down(g, 20, 40, t));
  inked(g, disc(0, 41, 5), down(g, 36, 46, metal), line, L);
};

const bottleMouth = (g: Pen) => {
  part(g, 'M-8 -24 L8 -24 L7 -14 L-7 -14 Z', down(g, -26, -12, wood));
  part(g, 'M-6 -33 L6 -33 L7 -24 L-7 -24 Z', down(g, -34, -22, { ...red, light: red.light }));
};

export const motifs = {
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
    const t = { light: '#ffd9a3', plain: '#cf8440', dark: '#854a1c', deep: '#4b270d' };
    inked(g, disc(0, 0, 36), down(g, -36, 36, t), line, L);
    stroke(g, disc(0, 0, 29), t.dark, 3);
    inked(g, box(-10, -10, 20, 20, 2), '#3a2112', t.light, 2.6);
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
    fill(g, 'M-22 -30 L-12 -8 L-40 -8 Z M22 -30 L12 -8 L40 -8 Z', clear('#ffffff', 0.3));
    fill(g, 'M-12 -8 L12 -8 L0 38 Z', clear('#ffffff', 0.22));
    fill(g, 'M-22 -30 L0 -30 L-12 -8 Z', clear('#ffffff', 0.55));
    mark(g, 'M-40 -8 L40 -8 M-22 -30 L-12 -8 L0 38 L12 -8 L22 -30', clear('#ffffff', 0.55), 1.4);
    glint(g, -16, -20, 14);
  },
  pearl: (g, t) => {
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
    for (const y of [-26, 26]) {
      part(g, `M-33 ${y - 7} L33 ${y - 7} L33 ${y + 7} L-33 ${y + 7} Z`, down(g, y - 7, y + 7, t));
      for (const x of [-38, 38])
        inked(g, box(x - 5, y - 5, 10, 10, 3), down(g, y - 5, y + 5, metal), line, 2.4);
    }
    inked(g, disc(14, 12, 6), red.plain, red.deep, 1.5);
  },
  book: (g, t) => {
    part(g, 'M-28 -34 L24 -34 L30 -28 L30 36 L-22 36 L-28 30 Z', paper.light);
    part(g, 'M-30 -36 L24 -36 L24 30 L-30 30 Z', down(g, -36, 32, t));
    part(g, 'M-8 -28 L12 -28 L12 12 L-8 12 Z', paper.light, 1.8);
    writeOn(g, '兵法', 2, -8, 15);
    mark(
      g,
      'M-24 -36 L-24 30 M-30 -24 L-24 -24 M-30 -8 L-24 -8 M-30 8 L-24 8 M-30 20 L-24 20',
      bronze.light,
      1.8,
    );
  },
  sword: (g, t) => at(g, 2, 2, 1, () => bladeOf(g, t), 42),
  swords: (g, t) => {
    at(g, 0, 0, 0.95, () => bladeOf(g, t), 42);
    at(g, 0, 0, 0.95, () => bladeOf(g, t), -42);
  },
  blade: (g, t) =>
    at(
      g,
      0,
      2,
      1,
      () => {
        part(g, 'M-3 -6 L3 -6 L3 46 L-3 46 Z', across(g, -3, 3, wood));
        part(g, 'M-4 -4 Q-12 -22 -2 -46 Q20 -34 15 -8 Q12 -2 4 -4 Z', across(g, -8, 16, steel));
        mark(g, 'M-1 -38 Q12 -28 9 -10', steel.dark, 1.6);
        part(g, 'M-9 -5 L10 -5 L7 4 L-7 4 Z', down(g, -6, 5, metal));
        tassel(g, -8, 4, t);
      },
      38,
    ),
  spear: (g, t) =>
    at(
      g,
      0,
      2,
      1,
      () => {
        part(g, 'M-2.6 -14 L2.6 -14 L2.6 48 L-2.6 48 Z', across(g, -3, 3, wood));
        part(g, 'M-9 -18 Q-11 -30 0 -50 Q11 -30 9 -18 L0 -12 Z', across(g, -9, 9, steel));
        mark(g, 'M0 -42 L0 -16', steel.dark, 1.6);
        part(g, 'M-6 -14 L6 -14 L10 4 L-10 4 Z', down(g, -14, 5, t));
      },
      38,
    ),
  staff: (g, t) =>
    at(
      g,
      0,
      0,
      1,
      () => {
        part(g, 'M-3.4 -20 L3.4 -20 L3.4 48 L-3.4 48 Z', across(g, -3, 4, wood));
        for (const y of [8, 30])
          part(g, `M-5 ${y} L5 ${y} L5 ${y + 5} L-5 ${y + 5} Z`, across(g, -5, 5, metal));
        part(
          g,
          'M-16 -42 Q-22 -18 0 -14 Q22 -18 16 -42 Q14 -26 0 -24 Q-14 -26 -16 -42 Z',
          down(g, -42, -14, metal),
        );
        inked(g, disc(0, -36, 9), down(g, -45, -27, t), line, 2.6);
      },
      34,
    ),
  /** Four edges and no blade. */
  baton: (g, t) =>
    at(
      g,
      0,
      0,
      1,
      () => {
        part(g, 'M-6 22 L-4.6 -46 L0 -52 L4.6 -46 L6 22 Z', across(g, -6, 6, steel));
        for (const y of [-34, -18, -2])
          part(g, `M-8 ${y} L8 ${y} L8 ${y + 5} L-8 ${y + 5} Z`, across(g, -8, 8, steel), 2.4);
        part(g, 'M-15 20 L15 20 L12 28 L-12 28 Z', down(g, 20, 28, metal));
        part(g, 'M-4 28 L4 28 L4 44 L-4 44 Z', across(g, -4, 4, t));
        inked(g, disc(0, 47, 5), metal.plain, line, 2.4);
      },
      34,
    ),
  bow: (g, t) => {
    mark(g, 'M-24 -36 L-24 36', '#f2ead6', 2.4);
    g.lineCap = 'round';
    for (const [c, w] of [
      [line, 12],
      [t.dark, 7.5],
      [t.light, 2.4],
    ] as const)
      stroke(g, 'M-24 -37 Q4 -34 6 -12 Q8 0 6 12 Q4 34 -24 37', c, w);
    part(g, 'M-38 -2 L22 -2 L22 2 L-38 2 Z', across(g, -38, 22, wood), 2);
    part(g, 'M20 -8 L40 0 L20 8 Z', down(g, -8, 8, steel));
    part(g, 'M-42 -7 L-32 -7 L-26 0 L-32 7 L-42 7 L-36 0 Z', red.light, 2);
  },
  axe: (g, t) =>
    at(
      g,
      0,
      0,
      1,
      () => {
        part(g, 'M-3.4 -40 L3.4 -40 L3.4 44 L-3.4 44 Z', across(g, -3, 4, wood));
        both(g, () => part(g, 'M3 -28 Q14 -24 26 -40 Q40 -18 26 6 Q14 -10 3 -8 Z', across(g, 4, 36, steel)));
        inked(g, disc(0, -18, 7), down(g, -26, -10, t), line, 2.4);
      },
      34,
    ),
  fan: (g, t) => {
    for (let i = -4; i <= 4; i++)
      at(
        g,
        0,
        26,
        1,
        () => {
          part(
            g,
            'M-3 -8 Q-12 -34 0 -60 Q12 -34 3 -8 Z',
            shade(g, 0, -60, 0, -8, '#ffffff', '#e9e4da', mix(t.light, '#a59c90', 0.6)),
            2.2,
          );
          mark(g, 'M0 -50 L0 -10', '#978b7c', 1.4);
        },
        i * 15,
      );
    inked(g, disc(0, 22, 9), down(g, 12, 32, t), line, 2.6);
    part(g, 'M-4 28 L4 28 L3 46 L-3 46 Z', down(g, 28, 46, wood));
  },
  armour: (g, t) => {
    part(
      g,
      'M-18 -32 Q0 -20 18 -32 L34 -24 L30 -4 L24 -6 L26 34 Q0 44 -26 34 L-24 -6 L-30 -4 L-34 -24 Z',
      down(g, -34, 40, t),
    );
    inside(g, 'M-24 -8 L24 -8 L26 34 Q0 44 -26 34 Z', () => {
      for (let y = -4; y < 44; y += 9)
        for (let x = -30; x <= 30; x += 10)
          stroke(g, oval(x + (y % 2 ? 0 : 5), y, 5.4, 8), clear(t.deep, 0.75), 1.6);
    });
    part(g, 'M-26 12 L26 12 L26 20 L-26 20 Z', down(g, 12, 20, metal), 2.4);
    inked(
      g,
      disc(0, -6, 10),
      glowing(g, -3, -9, 14, '#ffffff', metal.light, metal.plain, metal.dark),
      line,
      2.4,
    );
    shine(g, 'M-30 -22 L-20 -27 L-22 -12 Z', 0.5);
  },
  helmet: (g, t) => {
    part(g, 'M0 -46 Q20 -40 14 -26 L-10 -26 Q-4 -36 0 -46 Z', down(g, -46, -24, scarlet));
    part(
      g,
      'M-30 14 Q-34 -28 0 -30 Q34 -28 30 14 L34 32 L18 34 L14 10 L-14 10 L-18 34 L-34 32 Z',
      down(g, -30, 34, t),
    );
    part(g, 'M-31 2 Q0 -12 31 2 L31 12 Q0 -2 -31 12 Z', down(g, -8, 12, metal), 2.4);
    inked(g, disc(0, -4, 6.5), scarlet.plain, metal.light, 2);
    shine(g, 'M-24 -6 Q-22 -24 -6 -25 Q-16 -18 -18 -6 Z', 0.55);
  },
  boots: (g, t) => {
    for (const x of [14, -12])
      at(g, x, 0, 1, () => {
        part(g, 'M-12 -34 L10 -34 L10 12 Q28 16 28 30 L-14 30 Z', down(g, -34, 32, t));
        part(g, 'M-15 28 L29 28 L29 35 L-15 35 Z', paper.light, 2.4);
        part(g, 'M-13 -35 L11 -35 L11 -26 L-13 -26 Z', down(g, -35, -25, metal), 2.4);
        mark(g, 'M-6 -6 Q4 -14 6 -2 Q6 8 -4 6', t.light, 2.2);
      });
  },
  shield: (g, t) => {
    part(g, 'M0 -40 Q18 -30 34 -30 Q36 16 0 42 Q-36 16 -34 -30 Q-18 -30 0 -40 Z', down(g, -40, 42, metal));
    part(g, 'M0 -30 Q14 -22 26 -22 Q26 12 0 31 Q-26 12 -26 -22 Q-14 -22 0 -30 Z', down(g, -30, 32, t), 2.4);
    inked(g, starShape(0, -1, 15, 0.5, 8), down(g, -16, 14, metal), line, 2);
    shine(g, 'M-21 -17 Q-12 -18 -4 -23 L-10 8 Q-20 0 -21 -17 Z', 0.28);
  },
  ring: (g, t) => {
    stroke(g, oval(0, 12, 25, 26), line, 15);
    stroke(g, oval(0, 12, 25, 26), down(g, -14, 40, metal), 9);
    at(g, 0, -18, 0.56, () => motifs.gem(g, t));
  },
  belt: (g, t) => {
    part(g, 'M-44 -13 L44 -13 L44 13 L-44 13 Z', down(g, -13, 13, t));
    for (const x of [-34, -22, 22, 34]) inked(g, disc(x, 0, 4.5), metal.light, line, 2);
    inked(g, notched(-16, -20, 32, 40, 6), down(g, -20, 20, metal), line, L);
    inked(g, disc(0, 0, 9), glowing(g, -3, -4, 12, '#fff', jade.light, jade.plain), line, 2);
  },
  gourd: (g, t) => {
    part(
      g,
      'M-8 -20 Q-18 -10 -10 -2 Q-30 6 -28 22 Q-26 42 0 42 Q26 42 28 22 Q30 6 10 -2 Q18 -10 8 -20 Z',
      shade(g, -28, 0, 28, 0, t.light, t.plain, t.dark),
    );
    bottleMouth(g);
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
    for (const x of [-25, 25])
      part(
        g,
        `M${x - 4} -32 L${x + 4} -32 L${x * 0.95 + 4} 34 L${x * 0.95 - 4} 34 Z`,
        down(g, -32, 34, metal),
        2.2,
      );
    part(g, 'M-40 -8 L40 -8 L39 2 L-39 2 Z', down(g, -8, 2, metal), 2.4);
    inked(g, notched(-10, -13, 20, 22, 4), down(g, -14, 10, metal), line, 2.8);
    fill(g, disc(0, -4, 3), line);
    fill(g, box(-1.3, -4, 2.6, 8), line);
    shine(g, 'M-33 -14 Q-32 -27 -20 -28 L16 -28 Q-16 -24 -27 -12 Z', 0.35);
  },
  gift: (g, t) => {
    part(g, 'M-30 -8 L30 -8 L28 36 L-28 36 Z', down(g, -8, 38, t));
    part(g, 'M-35 -20 L35 -20 L35 -6 L-35 -6 Z', down(g, -20, -4, t));
    part(g, 'M-6 -20 L6 -20 L6 36 L-6 36 Z', down(g, -20, 36, metal), 2.2);
    both(g, () =>
      part(g, 'M1 -20 Q4 -42 20 -40 Q32 -34 22 -24 Q12 -19 1 -20 Z', down(g, -42, -18, metal), 2.6),
    );
    inked(g, disc(0, -21, 6), metal.light, line, 2.2);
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
  drum: (g, t) => {
    part(g, 'M-30 -18 Q-40 4 -30 26 Q0 40 30 26 Q40 4 30 -18 Z', across(g, -34, 34, t));
    for (let x = -27; x <= 27; x += 9) fill(g, disc(x, 24 + 6 * Math.cos(x / 20), 2), metal.light);
    inked(
      g,
      oval(0, -18, 31, 13),
      down(g, -31, -5, { light: '#fffaf0', plain: '#ecd9b2', dark: '#c4a26c', deep: '' }),
      line,
      L,
    );
    stroke(g, oval(0, -18, 18, 7), red.plain, 2.4);
    at(
      g,
      22,
      -28,
      0.9,
      () =>
        part(
          g,
          'M-2 -20 L2 -20 L3 14 L-3 14 Z M-6 12 Q0 6 6 12 Q6 20 0 20 Q-6 20 -6 12 Z',
          down(g, -20, 20, wood),
          2.2,
        ),
      40,
    );
  },
  flag: (g, t) => {
    part(g, 'M-28 -44 L-23 -44 L-23 46 L-28 46 Z', across(g, -28, -23, wood), 2.6);
    part(
      g,
      'M-24 -38 Q-4 -46 10 -36 Q24 -28 38 -36 L28 -14 L38 8 Q22 14 8 6 Q-6 -2 -24 6 Z',
      down(g, -42, 10, t),
    );
    mark(g, 'M-19 -32 Q-2 -39 10 -30 Q20 -24 30 -29', metal.light, 2);
    write(g, '帅', 4, -16, { size: 26, width: 3.4, line: t.deep });
    inked(
      g,
      poly([
        [-25.5, -54],
        [-20, -44],
        [-31, -44],
      ]),
      metal.light,
      line,
      2,
    );
  },
  horse: (g, t) => {
    part(
      g,
      'M-34 40 Q-34 8 -18 -8 Q-20 -30 0 -42 L2 -32 L14 -38 L13 -26 Q36 -10 38 8 Q36 18 26 16 Q12 8 6 6 Q10 24 26 40 Z',
      shade(g, -30, -30, 30, 40, t.light, t.plain, t.dark),
    );
    part(g, 'M-2 -38 Q-26 -26 -25 -4 Q-42 12 -42 36 Q-30 26 -24 10 Q-12 -2 -10 -18 Z', t.deep, 2.2);
    fill(g, disc(14, -14, 3.6), line);
    fill(g, disc(15, -15, 1.2), '#fff');
    mark(g, 'M24 -16 L6 4 M8 -34 L-2 -6 M33 6 L28 8', red.plain, 3.4);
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
  timber: (g) => {
    for (const [x, y] of [
      [-17, 18],
      [17, 18],
      [0, -11],
    ] as const) {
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
  lantern: (g, t) => {
    mark(g, 'M0 -46 L0 -32', metal.dark, 3);
    part(
      g,
      'M-14 -26 Q-36 -18 -36 2 Q-36 22 -14 28 L14 28 Q36 22 36 2 Q36 -18 14 -26 Z',
      glowing(g, 0, 2, 38, '#fff3b0', t.light, t.plain, t.dark),
    );
    mark(g, 'M-10 -26 Q-20 0 -10 28 M10 -26 Q20 0 10 28 M0 -26 L0 28', clear(t.deep, 0.5), 2);
    for (const y of [-31, 27])
      part(g, `M-15 ${y} L15 ${y} L15 ${y + 6} L-15 ${y + 6} Z`, down(g, y, y + 6, metal), 2.2);
    tassel(g, 0, 33, scarlet);
  },
  firecracker: (g, t) => {
    mark(g, 'M0 -44 L0 40', line, 3.6);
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
  hammer: (g, t) =>
    at(
      g,
      0,
      2,
      1,
      () => {
        part(g, 'M-4 -10 L4 -10 L5 46 L-5 46 Z', across(g, -4, 5, wood));
        part(g, 'M-28 -34 L24 -34 L30 -28 L30 -14 L24 -8 L-28 -8 Z', down(g, -34, -8, t));
        part(g, 'M-9 -37 L9 -37 L9 -5 L-9 -5 Z', down(g, -36, -6, metal), 2.4);
        shine(g, 'M-24 -31 L-12 -31 L-12 -26 L-24 -26 Z', 0.6);
      },
      32,
    ),
  pickaxe: (g) =>
    at(
      g,
      0,
      2,
      1,
      () => {
        part(g, 'M-4 -26 L4 -26 L5 46 L-5 46 Z', across(g, -4, 5, wood));
        part(
          g,
          'M-42 -14 Q-24 -38 0 -38 Q24 -38 42 -14 Q22 -26 0 -25 Q-22 -26 -42 -14 Z',
          down(g, -38, -16, steel),
        );
      },
      32,
    ),
  key: (g, t) =>
    at(
      g,
      0,
      0,
      1,
      () => {
        part(
          g,
          'M-4 -8 L4 -8 L4 16 L16 16 L16 23 L4 23 L4 29 L13 29 L13 36 L4 36 L4 42 L-4 42 Z',
          across(g, -4, 14, metal),
        );
        stroke(g, disc(0, -24, 14), line, 14);
        stroke(g, disc(0, -24, 14), down(g, -40, -8, metal), 8);
        inked(g, disc(0, -24, 5), t.plain, line, 2);
      },
      32,
    ),
  star: (g) => {
    inked(g, starShape(0, 2, 42), down(g, -40, 36, gold), line, 4);
    fill(g, 'M0 -30 L9 -6 L0 4 L-9 -6 Z', clear('#ffffff', 0.6));
  },
  heart: (g) => {
    part(
      g,
      'M0 36 Q-44 6 -38 -16 Q-28 -40 0 -16 Q28 -40 38 -16 Q44 6 0 36 Z',
      glowing(g, -12, -14, 56, '#ffd9d2', '#f0604f', '#a81b22'),
    );
    shine(g, 'M-28 -10 Q-26 -24 -12 -22 Q-20 -16 -20 -4 Z', 0.7);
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
  lotus: (g, t) => {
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
  cake: (g, t) => {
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
  bell: (g, t) => {
    part(g, 'M-8 -32 Q0 -48 8 -32 Z', metal.dark);
    part(g, 'M-16 -32 Q0 -38 16 -32 Q24 0 32 26 Q0 38 -32 26 Q-24 0 -16 -32 Z', across(g, -30, 30, metal));
    mark(g, 'M-21 -8 Q0 -2 21 -8 M-25 8 Q0 16 25 8', t.deep, 2.4);
    shine(g, 'M-14 -24 L-8 -26 Q-14 0 -20 18 L-25 17 Z', 0.5);
  },
  cauldron: (g, t) => {
    for (const x of [-24, 0, 24])
      part(g, `M${x - 5} 16 L${x + 5} 16 L${x + 4} 42 L${x - 4} 42 Z`, across(g, x - 5, x + 5, metal), 2.6);
    both(g, () =>
      part(g, 'M14 -18 L14 -40 L32 -40 L32 -18 L26 -18 L26 -33 L20 -33 L20 -18 Z', metal.plain, 2.6),
    );
    part(g, 'M-36 -12 L36 -12 Q38 26 0 27 Q-38 26 -36 -12 Z', across(g, -36, 36, metal));
    part(g, 'M-40 -20 L40 -20 L40 -10 L-40 -10 Z', down(g, -20, -10, t));
    mark(
      g,
      'M-22 10 L-22 0 L-10 0 L-10 8 L-16 8 M22 10 L22 0 L10 0 L10 8 L16 8 M0 -4 L0 16',
      metal.deep,
      2.6,
    );
    shine(g, 'M-28 -6 L-22 -6 Q-23 8 -17 18 Q-28 12 -28 -6 Z', 0.5);
  },
  sphere: (g, t) => {
    part(g, 'M-26 42 L26 42 L14 32 L5 30 L5 18 L-5 18 L-5 30 L-14 32 Z', down(g, 18, 42, metal), 2.6);
    inked(g, disc(0, -8, 12), glowing(g, -3, -12, 14, '#ffffff', t.light, t.plain, t.dark), line, 2.4);
    for (const [turn, flat] of [
      [-0.5, 0.36],
      [0.6, 0.42],
      [0, 1],
    ] as const) {
      g.save();
      g.translate(0, -8);
      g.rotate(turn);
      stroke(g, oval(0, 0, 34, 34 * flat), line, 8);
      stroke(g, oval(0, 0, 34, 34 * flat), metal.plain, 4.4);
      stroke(g, oval(0, -0.8, 34, 34 * flat), metal.light, 1.2);
      g.restore();
    }
  },
  trophy: (g, t) => {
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
    for (const [x, y] of [
      [-42, -20],
      [0, -34],
      [42, -20],
    ] as const)
      inked(g, disc(x, y, 6), t.light, line, 2.4);
    for (const x of [-20, 0, 20]) inked(g, disc(x, 27, 3.6), metal.light, line, 1.6);
  },
  medal: (g, t) => {
    part(g, 'M-20 -42 L-4 -42 L8 -10 L-8 -8 Z', scarlet.plain);
    part(g, 'M20 -42 L4 -42 L-8 -10 L8 -8 Z', scarlet.light);
    inked(g, disc(0, 14, 27), down(g, -14, 42, t), line, L);
    stroke(g, disc(0, 14, 20), clear('#ffffff', 0.6), 2);
    inked(g, starShape(0, 14, 14), '#fffbe0', t.dark, 1.8);
  },
  gear: (g, t) => {
    inked(g, starShape(0, 0, 40, 0.76, 9), down(g, -40, 40, t), line, L);
    inked(g, disc(0, 0, 13), '#241a15', t.light, 3);
  },
  hourglass: (g, t) => {
    part(
      g,
      'M-20 -30 L20 -30 Q20 -10 4 0 Q20 10 20 30 L-20 30 Q-20 10 -4 0 Q-20 -10 -20 -30 Z',
      shade(g, -20, 0, 20, 0, '#ffffff', '#cfe4ea', '#8fb2bd'),
    );
    fill(g, 'M-13 -16 L13 -16 Q8 -6 0 0 Q-8 -6 -13 -16 Z M-17 28 Q-12 12 0 10 Q12 12 17 28 Z', gold.plain);
    for (const y of [-38, 30])
      part(g, `M-28 ${y} L28 ${y} L28 ${y + 9} L-28 ${y + 9} Z`, down(g, y, y + 9, t));
  },
  map: (g, t) => {
    part(
      g,
      'M-42 -24 L-16 -32 L14 -24 L42 -32 L42 24 L14 32 L-16 24 L-42 32 Z',
      shade(g, -40, 0, 40, 0, paper.light, paper.dim, paper.light, paper.dim),
    );
    mark(g, 'M-30 14 Q-18 -10 -4 2 Q10 14 24 -10', t.plain, 3.2);
    mark(g, 'M18 -18 L30 -6 M30 -18 L18 -6', red.plain, 4.4);
    fill(g, 'M-26 -4 L-18 -18 L-10 -4 Z', clear(ink.brown, 0.6));
  },
  letter: (g, t) => {
    part(
      g,
      'M-38 -24 L38 -24 L38 26 L-38 26 Z',
      down(g, -24, 26, { light: '#fffaf0', plain: '#eddcb8', dark: '#c8ab78', deep: '' }),
    );
    mark(g, 'M-37 -22 L0 6 L37 -22', ink.soft, 2.8);
    inked(g, disc(0, 6, 10), down(g, -4, 16, t), line, 2.2);
    write(g, '信', 0, 6, { size: 13, width: 0, fill: paper.light });
  },
  hero: (g, t) => {
    part(g, 'M-38 42 Q-36 10 -12 8 L12 8 Q36 10 38 42 Z', down(g, 8, 42, t));
    inked(g, disc(0, -8, 19), '#f7d3ac', line, L);
    part(g, 'M-21 -8 Q-24 -34 0 -34 Q24 -34 21 -8 Q12 -18 0 -17 Q-12 -18 -21 -8 Z', down(g, -34, -8, steel));
    part(g, 'M-3 -34 Q-2 -48 8 -50 Q16 -40 4 -32 Z', scarlet.plain, 2.4);
    mark(g, 'M-9 -5 L-4 -5 M4 -5 L9 -5', line, 3);
  },
  tower: (g, t) => {
    for (const [y, w] of [
      [26, 25],
      [2, 20],
      [-20, 14],
    ] as const) {
      part(
        g,
        `M${-w * 0.8} ${y - 6} L${w * 0.8} ${y - 6} L${w * 0.8} ${y + 14} L${-w * 0.8} ${y + 14} Z`,
        across(g, -w, w, { light: '#fff3d8', plain: '#e2c592', dark: '#a7824c', deep: '' }),
        2.4,
      );
      fill(g, box(-3.5, y, 7, 12, 3), line);
      part(
        g,
        `M${-w - 9} ${y - 3} Q${-w * 0.6} ${y - 8} ${-w * 0.5} ${y - 16} L${w * 0.5} ${y - 16} Q${w * 0.6} ${y - 8} ${w + 9} ${y - 3} Z`,
        down(g, y - 16, y - 2, t),
        2.6,
      );
    }
    part(g, 'M-3 -36 L0 -48 L3 -36 Z', metal.light, 2);
  },
  castle: (g, t) => {
    part(g, 'M-42 -2 L42 -2 L42 36 L-42 36 Z', down(g, -4, 38, grey));
    for (let x = -42; x < 40; x += 14)
      part(g, `M${x} -10 L${x + 8} -10 L${x + 8} 0 L${x} 0 Z`, grey.light, 2);
    part(g, 'M-11 36 L-11 16 Q0 4 11 16 L11 36 Z', '#22160f');
    part(g, 'M-24 -14 L24 -14 L24 -2 L-24 -2 Z', '#e9cf9c', 2.4);
    part(g, 'M-38 -12 Q-24 -18 -20 -32 L20 -32 Q24 -18 38 -12 Z', down(g, -34, -10, t));
  },
  mountain: (g, t) => {
    part(g, 'M-44 32 L-14 -32 L4 4 L16 -14 L44 32 Z', down(g, -32, 32, t));
    fill(g, 'M-14 -32 L-24 -8 L-16 -12 L-10 -4 L-2 -9 Z M16 -14 L9 -2 L15 0 L21 -5 Z', '#fffdf5');
  },
  ship: (g, t) => {
    part(g, 'M-3 -42 L2 -42 L2 14 L-3 14 Z', wood.plain, 2.4);
    part(g, 'M2 -38 Q34 -26 32 6 L2 6 Z', shade(g, 0, 0, 32, 0, '#fff9ea', paper.plain));
    part(g, 'M-5 -30 Q-28 -16 -26 6 L-5 6 Z', paper.dim);
    part(g, 'M-44 10 L44 10 Q34 34 18 36 L-22 36 Q-38 32 -44 10 Z', down(g, 10, 36, t));
  },
  fire: (g, t) => {
    part(
      g,
      'M0 42 Q-38 38 -32 4 Q-28 -14 -16 -22 Q-16 -8 -8 -4 Q-10 -34 12 -46 Q8 -22 24 -10 Q38 4 32 22 Q26 42 0 42 Z',
      down(g, -44, 42, { light: t.dark, plain: t.plain, dark: t.light, deep: '' }),
    );
    fill(g, 'M0 38 Q-18 34 -14 14 Q-8 18 -4 10 Q-2 -6 8 -12 Q8 4 16 12 Q20 36 0 38 Z', '#fff6bf');
  },
  bolt: (g, t) => {
    part(g, 'M8 -44 L-24 6 L-4 6 L-12 44 L26 -10 L4 -10 L20 -44 Z', down(g, -44, 44, t));
    shine(g, 'M6 -38 L-14 0 L-6 0 L10 -38 Z');
  },
  wave: (g, t) => {
    for (const [y, s] of [
      [10, 1],
      [-12, 0.86],
    ] as const)
      at(g, 0, y, s, () =>
        part(
          g,
          'M-42 24 Q-40 -16 -8 -20 Q22 -22 26 0 Q26 12 14 12 Q4 10 8 0 Q-8 -4 -6 14 Q2 26 42 22 L42 32 L-42 32 Z',
          down(g, -22, 32, { ...t, light: '#ffffff' }),
        ),
      );
  },
  wind: (g, t) => {
    g.lineCap = 'round';
    for (const [c, w] of [
      [line, 13],
      [t.plain, 8],
      [t.light, 3],
    ] as const)
      stroke(
        g,
        'M-40 -10 L14 -10 Q32 -12 28 -26 Q20 -36 10 -26 M-34 8 L28 8 Q44 12 36 26 Q26 34 18 24 M-40 26 L0 26',
        c,
        w,
      );
  },
  snow: (g, t) => {
    for (let i = 0; i < 6; i++)
      at(
        g,
        0,
        0,
        1,
        () => {
          mark(g, 'M0 0 L0 -38 M0 -26 L-10 -36 M0 -26 L10 -36 M0 -14 L-8 -20 M0 -14 L8 -20', line, 8);
          mark(g, 'M0 0 L0 -38 M0 -26 L-10 -36 M0 -26 L10 -36 M0 -14 L-8 -20 M0 -14 L8 -20', t.light, 4);
        },
        i * 60,
      );
  },
  soul: (g, t) => {
    fill(g, disc(0, 4, 42), glowing(g, 0, 4, 42, clear(t.light, 0.8), clear(t.plain, 0)));
    part(
      g,
      'M0 38 Q-32 34 -28 4 Q-22 -10 -14 -12 Q-12 -34 10 -44 Q2 -24 18 -12 Q32 2 28 18 Q22 38 0 38 Z',
      glowing(g, 0, 14, 44, '#ffffff', t.light, t.plain, t.dark),
    );
    write(g, '魂', 0, 13, { size: 27, width: 0, fill: t.deep });
  },
  calendar: (g, t) => {
    part(g, 'M-34 -28 L34 -28 L34 36 L-34 36 Z', paper.light);
    part(g, 'M-34 -32 L34 -32 L34 -12 L-34 -12 Z', down(g, -32, -12, t));
    for (const x of [-18, 18])
      part(g, `M${x - 3} -40 L${x + 3} -40 L${x + 3} -22 L${x - 3} -22 Z`, metal.light, 2.2);
    mark(g, 'M-14 12 L-3 22 L16 0', red.plain, 7);
  },
  dice: (g) => {
    part(g, 'M0 -40 L36 -22 L0 -4 L-36 -22 Z', '#fffdf2');
    part(g, 'M-36 -22 L0 -4 L0 40 L-36 20 Z', '#eadfc6');
    part(g, 'M36 -22 L0 -4 L0 40 L36 20 Z', '#cbb88f');
    fill(g, oval(0, -22, 8, 4.6), red.plain);
    for (const [x, y] of [
      [-26, -4],
      [-18, 10],
      [-10, 24],
      [12, 10],
      [25, 6],
    ] as const)
      fill(g, oval(x, y, 3.6, 4.8), line);
  },
  wheel: (g, t) => {
    inked(g, disc(0, 0, 40), down(g, -40, 40, metal), line, L);
    for (let i = 0; i < 8; i++) {
      g.beginPath();
      g.moveTo(0, 0);
      g.arc(0, 0, 33, (i * Math.PI) / 4, ((i + 1) * Math.PI) / 4);
      g.closePath();
      g.fillStyle = i % 2 ? paper.light : t.plain;
      g.fill();
    }
    inked(g, 'M0 -24 L7 0 L-7 0 Z', gold.plain, line, 2);
    inked(g, disc(0, 0, 9), metal.light, line, 2.4);
  },
  paw: (g, t) => {
    inked(g, oval(0, 16, 24, 19), down(g, -4, 36, t), line, L);
    for (const [x, y] of [
      [-29, -4],
      [-12, -22],
      [12, -22],
      [29, -4],
    ] as const)
      inked(g, oval(x, y, 9, 12, x / 60), down(g, y - 12, y + 12, t), line, L);
  },
  dragon: (g, t) => {
    g.lineCap = 'round';
    for (const [c, w] of [
      [line, 19],
      [t.plain, 13],
      [t.light, 4],
    ] as const)
      stroke(g, 'M-30 34 Q14 40 14 18 Q12 2 -12 4 Q-34 4 -28 -14 Q-20 -30 4 -24', c, w);
    part(
      g,
      'M0 -40 L10 -34 L18 -46 L20 -32 Q42 -26 42 -10 L22 -6 L40 2 Q22 10 8 0 Q-6 -14 0 -40 Z',
      down(g, -44, 6, t),
    );
    fill(g, disc(20, -22, 4), '#fff6bf');
    fill(g, disc(21, -22, 2), line);
    mark(g, 'M36 -14 Q48 -22 44 -34 M-30 34 L-42 26 M-30 34 L-42 42', metal.light, 3);
  },
  chess: (g, t) => {
    inked(g, oval(0, 10, 36, 28), wood.dark, line, L);
    inked(
      g,
      oval(0, 0, 36, 28),
      down(g, -28, 28, { light: '#ffe9c2', plain: '#e2b97a', dark: '#b07e3f', deep: '' }),
      line,
      L,
    );
    stroke(g, oval(0, 0, 29, 22), t.plain, 2.4);
    write(g, '将', 0, 0, { size: 32, width: 0, fill: t.dark });
  },
  feather: (g, t) =>
    at(
      g,
      0,
      0,
      1,
      () => {
        part(g, 'M0 40 Q-22 10 -14 -18 Q-8 -40 6 -46 Q22 -20 14 6 Q10 24 0 40 Z', across(g, -16, 16, t));
        mark(
          g,
          'M4 -38 Q2 0 -2 48 M2 -12 L-11 -2 M2 0 L12 -8 M0 14 L-9 20 M1 14 L10 8',
          clear(t.deep, 0.7),
          2,
        );
      },
      30,
    ),
  cart: (g, t) => {
    part(g, 'M-38 -16 L30 -16 L24 14 L-32 14 Z', down(g, -16, 14, wood));
    for (const [x, y, c] of [
      [-20, -24, t],
      [4, -26, metal],
      [16, -22, t],
    ] as const)
      part(
        g,
        `M${x - 14} -14 Q${x - 14} ${y - 6} ${x} ${y - 6} Q${x + 14} ${y - 6} ${x + 12} -14 Z`,
        down(g, y - 6, -12, c),
        2.4,
      );
    mark(g, 'M28 -6 L44 -14', line, 5);
    for (const x of [-18, 14]) {
      inked(g, disc(x, 24, 14), wood.light, line, L);
      stroke(g, `M${x - 11} 24 L${x + 11} 24 M${x} 13 L${x} 35`, wood.dark, 3);
      fill(g, disc(x, 24, 3.6), line);
    }
  },
  flower: (g, t) => {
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
  puzzle: (g, t) => {
    part(
      g,
      'M-32 -24 L-8 -24 Q-14 -42 2 -42 Q16 -42 10 -24 L34 -24 L34 0 Q18 -6 18 8 Q18 22 34 16 L34 38 L-32 38 Z',
      shade(g, -30, -40, 30, 38, t.light, t.plain, t.dark),
    );
    shine(g, 'M-27 -19 L-4 -19 L-27 6 Z', 0.4);
  },
  speaker: (g, t) => {
    part(g, 'M-36 -10 L-18 -10 L10 -32 L10 32 L-18 10 L-36 10 Z', down(g, -32, 32, t));
    mark(g, 'M20 -12 Q28 0 20 12 M28 -22 Q42 0 28 22', metal.light, 5);
  },
  ghost: (g, t) => {
    part(g, 'M-30 40 Q-34 -40 0 -40 Q34 -40 30 40 L18 30 L6 40 L-6 30 L-18 40 Z', down(g, -40, 40, t));
    for (const x of [-11, 11]) fill(g, oval(x, -8, 5, 8), line);
  },
} satisfies Record<string, Motif>;

function writeOn(g: Pen, text: string, x: number, y: number, step: number) {
  [...text].forEach((letter, i) => {
    write(g, letter, x, y - ((text.length - 1) * step) / 2 + i * step + 1, {
      size: step,
      fill: ink.dark,
      width: 0,
    });
  });
}

export type MotifName = keyof typeof motifs;

/** Which words in names call for which thing; the first that fits wins. Keys of pictures are pinyin, names Chinese. */
const words: [RegExp, MotifName, Tone?][] = [
  // Treasures of old, before their names remind of something else.
  [/玉玺/, 'token', jade],
  [/九鼎|博山炉/, 'cauldron', scarlet],
  [/司南|浑天仪/, 'sphere', jade],
  [/七星灯|孔明灯|宫灯/, 'lantern', orange],
  [/木牛流马|马踏飞燕/, 'horse', orange],
  [/^编钟/, 'bell', jade],
  [/太平要术|天书|青囊书|孙子兵法|孟德新书/, 'book', blue],
  [/兰亭序|赋|出师表/, 'scroll', jade],
  // Weapons, before their names remind of what they are made of.
  [/杖$/, 'staff', jade],
  [/锏$/, 'baton', scarlet],
  [/锤$/, 'hammer', grey],
  [/元宝|金币|黄金|充值|首充|chongzhi|^gold|yuanbao|rmb/i, 'ingot'],
  [/铜|银两|copper|tongqian|money/i, 'coin'],
  [/碎片|残片|图谱|拼图|pingtu|suipian|chip/i, 'puzzle'],
  [/将魂|魂|jianghun|hun$/i, 'soul', purple],
  [/加速令/, 'hourglass', scarlet],
  [/招募积分/, 'medal', gold],
  [/名帖|请柬/, 'letter', scarlet],
  [/求贤|聘贤/, 'token', scarlet],
  [/招募|酒馆|zhaomu|zhaoxian/i, 'wine', orange],
  [/令|ling$|token/i, 'token', scarlet],
  [/虎符|兵符|hufu/i, 'tally'],
  [/玉|璧|佩|jade|yupei/i, 'jade', jade],
  [/宝石|水晶|钻|gem|baoshi|zuan/i, 'gem'],
  [/珠|丹|zhu$|dan$/i, 'pearl'],
  [/礼包|礼盒|福利|礼物|红包|libao|liwu|gift|fuli/i, 'gift', scarlet],
  [/宝箱|箱|匣|box|baoxiang|仓库/i, 'chest', orange],
  [/刀|偃月|dao$/i, 'blade'],
  [/枪|矛|戟|槊|qiang|mao$|ji$/i, 'spear'],
  [/弓|弩|箭|gong|nu$/i, 'bow'],
  [/斧|axe|fu$/i, 'axe'],
  [/羽扇|扇|shan$/i, 'fan'],
  [/剑|武器|神兵|兵器|sword|jian$|weapon|wuqi/i, 'sword'],
  [/甲|铠|衣|袍|皮肤|armor|jia$|pifu/i, 'armour'],
  [/盔|冠|帽|kui|guan$/i, 'helmet'],
  [/靴|鞋|履|xue$/i, 'boots'],
  [/盾|防御|守|dun$/i, 'shield'],
  [/戒|环|jie$/i, 'ring'],
  [/腰带|带|dai$/i, 'belt'],
  [/主公经验|lord_exp/, 'crown', scarlet],
  [/武将经验|hero_exp/, 'hero', scarlet],
  [/经验|exp|兵书|书|残卷|秘籍|技能|shu$|skill|图鉴|名将录/i, 'book', blue],
  [/酒|jiu/i, 'wine', orange],
  [/葫芦|仙|hulu/i, 'gourd', orange],
  [/药|液|水|露|yao$/i, 'potion', scarlet],
  [/突破|进阶|升星|命星|星|star|xing/i, 'star'],
  [/好友|亲密|好感|情|缘|羁绊|爱心|jiban/i, 'heart'],
  [/马|坐骑|ma$/i, 'horse', orange],
  [/肉|食|宴|rou/i, 'meat'],
  [/粮|米|liang/i, 'rice', scarlet],
  [/木|柴|mu$|muliao/i, 'timber'],
  [/钢/, 'iron', blue],
  [/精铁|铁|锭|tie|iron/i, 'iron', grey],
  [/石|矿|shi$|stone|kuang/i, 'stone', grey],
  [/布|绸|锦|帛|bu$|buliao/i, 'cloth'],
  [/参|草|herb/i, 'herb'],
  [/爆竹|鞭炮|paozhang|bianpao|春节/i, 'firecracker', scarlet],
  [/灯笼|元宵|denglong/i, 'lantern', scarlet],
  [/锤|打造|锻造|锻|熔炼|炼炉|chuizi/i, 'hammer', grey],
  [/挖矿|镐/i, 'pickaxe'],
  [/钥匙|开锁|yaoshi/i, 'key', scarlet],
  [/月饼|饼|糕|粽|中秋/i, 'cake', scarlet],
  [/桃|果/i, 'peach'],
  [/莲|荷|lianhua/i, 'lotus', scarlet],
  [/鱼|钓|yu$/i, 'fish', orange],
  [/鼓|gu$/i, 'drum', scarlet],
  [/旗|军团|公会|国家|联盟|势力|qi$/i, 'flag', scarlet],
  [/排行|榜|冠军|比武|争霸|巅峰|擂/i, 'trophy', scarlet],
  [/竞技|演武|对战|挑战|切磋|征战|战役|出战|战斗|fight/i, 'swords', scarlet],
  [/功勋|荣誉|勋章|奖章|积分|xunzhang|jifen|jf/i, 'medal', gold],
  [/称号|官职|官|爵|君主|主公/i, 'crown', scarlet],
  [/签到|日历|每日|登录|七日|qdlx/i, 'calendar', scarlet],
  [/任务|成就|目标|公告|榜文/i, 'scroll', scarlet],
  [/邮件|信/i, 'letter', scarlet],
  [/好友|聊天|喇叭|传闻/i, 'speaker', orange],
  [/首领|boss|魔王|龙|神兽/i, 'dragon', jade],
  [/世界|地图|天下|远征|关卡|探索|冒险/i, 'map', jade],
  [/塔|千机|楼/i, 'tower', scarlet],
  [/(?<!商)城|据点/i, 'castle', scarlet],
  [/海|船|岛/i, 'ship', scarlet],
  [/山|野外|秘境/i, 'mountain', jade],
  [/宠物|兽|灵宠|宠|chong/i, 'paw', orange],
  [/宝物|珍宝|藏宝|古董/i, 'bell', jade],
  [/商店|商城|商会|集市|市场|特惠|特卖|shop|shangcheng/i, 'cart', scarlet],
  [/转盘|抽奖|夺宝|轮盘|幸运/i, 'wheel', scarlet],
  [/骰|dice/i, 'dice'],
  [/时装|外观/i, 'cloth', purple],
  [/布阵|阵容|棋|阵/i, 'chess', scarlet],
  [/加速|时间|时长|挂机|沙漏/i, 'hourglass', orange],
  [/设置|机关|系统/i, 'gear', grey],
  [/背包|行囊|bag/i, 'chest', orange],
  [/英雄|武将|将领|hero|wujiang/i, 'hero', scarlet],
  [/花|庭院|园/i, 'flower', scarlet],
  [/火|炎|怒|焚/i, 'fire', scarlet],
  [/雷|电|速/i, 'bolt', gold],
  [/冰|雪|寒/i, 'snow', cyan],
  [/风|羽|闪/i, 'wind', jade],
  [/波|潮|洪|江/i, 'wave', blue],
  [/斩|击|杀|攻/i, 'sword', scarlet],
  [/疗|治|愈|春/i, 'herb'],
  [/活动|节日|庆典|嘉年华|狂欢/i, 'lantern', scarlet],
  [/活跃|huoyue/i, 'fire', orange],
  [/奖励|豪礼|有礼|惊喜/, 'gift', scarlet],
  [/首饰|套圈/, 'ring'],
  [/织/, 'cloth'],
  [/茶|青囊/, 'herb'],
  [/陶瓷|投壶/, 'wine', jade],
  [/商队|兑换/, 'cart', scarlet],
  [/砸|强化|精炼/, 'hammer', grey],
  [/月卡/, 'calendar', scarlet],
  [/基金|消费/, 'ingot'],
  [/许愿|招财/, 'coin'],
  [/天命/, 'star'],
  [/一骑/, 'horse', orange],
  [/国战|副本|敌军/, 'swords', scarlet],
  [/席位|推进|贡献/, 'flag', scarlet],
  [/声望|威望/, 'medal', gold],
  [/分享/, 'speaker', orange],
  [/改名|墨宝/, 'scroll', jade],
  [/心意/, 'heart', scarlet],
  [/体力/, 'meat'],
  [/葡萄/, 'peach', purple],
  [/装备|战神/, 'armour', scarlet],
  [/道具/, 'chest', orange],
];

const plain: MotifName[] = [
  'scroll',
  'gem',
  'token',
  'pearl',
  'jade',
  'book',
  'ring',
  'tally',
  'gourd',
  'feather',
];

/** The thing that fits a name or a key, with its usual colour. */
export function motifFor(text: string, seed = 0): { name: MotifName; tone?: Tone } {
  const found = words.find(([word]) => word.test(text));
  return found ? { name: found[1], tone: found[2] } : { name: plain[seed % plain.length] as MotifName };
}

/** Draws a thing centred, `size` points wide. */
export function drawMotif(g: Pen, name: MotifName, x: number, y: number, size: number, tone: Tone = scarlet) {
  apart(g, () => {
    g.translate(x, y);
    g.scale(size / 92, size / 92);
    g.lineJoin = 'round';
    (motifs[name] as Motif)(g, tone);
  });
}
