/*
 * Draws weapons and armour as functions that fit the `Motif` type: they take the pen and a tone
 * and paint around 0, 0. Parts that may change colour take the tone `t`, while blades, wood and
 * fittings keep fixed tones. Long weapons are drawn upright and then turned by `at`, which keeps
 * their coordinates simple. Pieces that cover a joint come after the pieces they join. `satisfies`
 * checks the shape of the functions but keeps the exact keys, from which `MotifName` is built.
 */
import { across, both, down, L, line, mark, metal, part, shine, steel, tassel, wood } from '../crafts';
import { starShape } from '../ornaments';
import {
  at,
  clear,
  disc,
  glowing,
  inked,
  inside,
  jade,
  mix,
  notched,
  oval,
  type Pen,
  paper,
  red,
  scarlet,
  shade,
  stroke,
  strokes,
  type Tone,
} from '../pen';
import type { Motif } from './Motif';
import { treasures } from './treasures';

/**
 * An upright sword from y -46 to 46, so that turning it about 0, 0 keeps it centred. The guard
 * covers the foot of the blade, and the knob covers the end of the grip.
 */
const bladeOf = (g: Pen, t: Tone) => {
  part(g, 'M-6 18 L-6 -34 L0 -46 L6 -34 L6 18 Z', across(g, -6, 6, steel));
  mark(g, 'M0 -38 L0 16', steel.dark, 1.6);
  part(g, 'M-17 16 Q0 8 17 16 Q19 22 14 23 Q0 17 -14 23 Q-19 22 -17 16 Z', down(g, 10, 24, metal));
  part(g, 'M-4 21 L4 21 L4 38 L-4 38 Z', down(g, 20, 40, t));
  inked(g, disc(0, 41, 5), down(g, 36, 46, metal), line, L);
};

/** Weapons, and what soldiers wear. */
export const arms = {
  sword: (g, t) => at(g, 2, 2, 1, () => bladeOf(g, t), 42),
  // The two turns are opposite, so the swords cross at 0, 0 and the second lies on top.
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
        // Covers the seam where the blade, drawn over the shaft, ends at about y -4.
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
        // Lies between the horns of the crescent: its lower edge at y -27 stays just above the
        // inside of the crescent at -24.
        inked(g, disc(0, -36, 9), down(g, -45, -27, t), line, 2.6);
      },
      34,
    ),
  /** A baton with four edges and no blade. */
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
    // One path stroked in three widths, widest first, gives outline, body and highlight without a
    // second shape.
    strokes(g, 'M-24 -37 Q4 -34 6 -12 Q8 0 6 12 Q4 34 -24 37', [line, 12], [t.dark, 7.5], [t.light, 2.4]);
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
        // `both` repeats the half for the other side, so the path covers just x 3 to 40.
        both(g, () => part(g, 'M3 -28 Q14 -24 26 -40 Q40 -18 26 6 Q14 -10 3 -8 Z', across(g, 4, 36, steel)));
        inked(g, disc(0, -18, 7), down(g, -26, -10, t), line, 2.4);
      },
      34,
    ),
  fan: (g, t) => {
    // Nine feathers from -60 to 60 in steps of 15, turned about 0, 26. The disc drawn later hides
    // the feet that meet there.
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
    // `inside` keeps the scales within this outline, so the loops may run past its edges.
    inside(g, 'M-24 -8 L24 -8 L26 34 Q0 44 -26 34 Z', () => {
      // The step of 9 is odd, so `y` switches between even and odd: -4 shifts the row by 5, 5
      // leaves it, 14 shifts it again. An even step would stack the scales in straight columns.
      for (let y = -4; y < 44; y += 9)
        for (let x = -30; x <= 30; x += 10)
          stroke(g, oval(x + (y % 2 ? 0 : 5), y, 5.4, 8), clear(t.deep, 0.75), 1.6);
    });
    part(g, 'M-26 12 L26 12 L26 20 L-26 20 Z', down(g, 12, 20, metal), 2.4);
    // The gradient starts 3 left of and 3 above the middle of the disc, which makes it look domed.
    inked(
      g,
      disc(0, -6, 10),
      glowing(g, -3, -9, 14, '#ffffff', metal.light, metal.plain, metal.dark),
      line,
      2.4,
    );
    shine(g, 'M-30 -22 L-20 -27 L-22 -12 Z', 0.5);
  },
  /** A silk robe with wide sleeves. */
  robe: (g, t) => {
    part(
      g,
      'M-12 -38 L12 -38 L44 -16 L38 14 L20 8 L26 42 L-26 42 L-20 8 L-38 14 L-44 -16 Z',
      down(g, -38, 42, t),
    );
    mark(g, 'M20 8 L20 -10 M-20 8 L-20 -10', t.deep, 2.4);
    both(g, () => mark(g, 'M42 -10 L37 11', metal.light, 4));
    part(g, 'M-20 6 L20 6 L21 15 L-21 15 Z', down(g, 6, 15, metal), 2.4);
    part(g, 'M-6 15 L6 15 L8 40 L-8 40 Z', t.light, 2);
    mark(g, 'M12 -37 L-10 6 M-12 -37 L-2 -16', '#fff3d8', 5);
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
    // The boots overlap, as they stand 26 apart and a sole is 44 wide. The left one comes last and
    // lies in front.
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
    // Smaller than the metal shape below it, which stays visible as a rim of about 8 to 11.
    part(g, 'M0 -30 Q14 -22 26 -22 Q26 12 0 31 Q-26 12 -26 -22 Q-14 -22 0 -30 Z', down(g, -30, 32, t), 2.4);
    inked(g, starShape(0, -1, 15, 0.5, 8), down(g, -16, 14, metal), line, 2);
    shine(g, 'M-21 -17 Q-12 -18 -4 -23 L-10 8 Q-20 0 -21 -17 Z', 0.28);
  },
  ring: (g, t) => {
    // Under the metal stroke, which is 9 wide, this leaves 3 of outline on both sides.
    stroke(g, oval(0, 12, 25, 26), line, 15);
    stroke(g, oval(0, 12, 25, 26), down(g, -14, 40, metal), 9);
    at(g, 0, -18, 0.56, () => treasures.gem(g, t));
  },
  belt: (g, t) => {
    part(g, 'M-44 -13 L44 -13 L44 13 L-44 13 Z', down(g, -13, 13, t));
    // The studs leave the middle free for the buckle, which spans x -16 to 16.
    for (const x of [-34, -22, 22, 34]) inked(g, disc(x, 0, 4.5), metal.light, line, 2);
    inked(g, notched(-16, -20, 32, 40, 6), down(g, -20, 20, metal), line, L);
    inked(g, disc(0, 0, 9), glowing(g, -3, -4, 12, '#fff', jade.light, jade.plain), line, 2);
  },
} satisfies Record<string, Motif>;
