/*
 * Paints the pictures for the task and welfare screens: tab signs, gifts, marks on calendar days,
 * order tokens, a pass, a court hall and the caps of office. A rule's pattern captures the part of
 * the name that varies, and its draw function turns that text into an index or a rank. The keys
 * functions list concrete names, built from the same tables as the drawings where there is one, so
 * table, pattern and keys have to change together.
 */
import { lantern } from '../draw/houses';
import { drawMotif, type MotifName } from '../draw/motifs';
import { bronzeEdge, cloudPattern, halo } from '../draw/ornaments';
import { label, tag } from '../draw/panels';
import {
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
  gradeTone,
  ink,
  inked,
  inside,
  type Pen,
  purple,
  scarlet,
  shade,
  type Tone,
  write,
} from '../draw/pen';
import { landscape } from '../draw/scenes';
import type { Rule } from './rule';

/** The tabs of the welfare hall. */
const TABS: readonly [MotifName, Tone][] = [
  ['gift', scarlet],
  ['calendar', scarlet],
  ['cart', gold],
  ['medal', gold],
  ['letter', blue],
  ['ingot', gold],
];

/** The hall in which offices are granted, with pillars on both sides and steps that lead up to the light. */
function court(g: Pen, w: number, h: number) {
  const frame = box(2, 2, w - 4, h - 4, 10);
  // The floor begins here, at 196 for a height of 258. Steps, pillars and background are all
  // measured from this line.
  const foot = h - 62;
  inside(g, frame, () => {
    fill(g, box(0, 0, w, h), glowing(g, w / 2, h * 0.42, w * 0.52, '#c8452f', '#84221d', '#4a1013'));
    cloudPattern(g, box(0, 0, w, foot), w, foot, bronze.light, 0.16);
    for (const x of [0.17, 0.83]) lantern(g, w * x, 62, 1.1);
    fill(g, box(0, foot, w, h - foot), shade(g, 0, foot, 0, h, '#5c1c16', '#8e3524'));
    // The steps widen towards the viewer: 240, 304 and 372 across, with tops at 184, 200 and 216.
    // Each is 17 high but only 16 apart, so the overlap of one leaves no gap.
    for (const [i, half] of [120, 152, 186].entries()) {
      const y = foot - 12 + i * 16;
      inked(g, box(w / 2 - half, y, 2 * half, 17, 3), shade(g, 0, y, 0, y + 17, '#f0dcae', '#a98552'));
    }
    // The pillars mirror each other: 18 to 46 on the left answers w - 46 to w - 18 on the right.
    // They start at -6 so that the clip hides their upper end.
    for (const x of [18, 132, w - 160, w - 46]) {
      inked(
        g,
        box(x, -6, 28, foot + 14, 3),
        shade(g, x, 0, x + 28, 0, '#6a1416', '#d8503a', '#a12a24', '#4c0f10'),
      );
      for (const y of [22, foot - 16])
        inked(g, box(x - 4, y, 36, 12, 3), shade(g, x, 0, x + 36, 0, bronze.dark, bronze.light, bronze.dark));
    }
  });
  // Drawn after the clipped part, so the edge lies over the pillars and is not cut off at the
  // frame.
  bronzeEdge(g, frame, 0, h, 4);
}

/**
 * Ordered by grade, starting at grade 2: the rule for the orders subtracts 2 to get the index, and
 * its keys add it back.
 */
const ORDERS = [cyan, blue, purple, scarlet];

/** The chests of the tasks, and the pass that opens more of them. */
export const taskRules: Rule[] = [
  {
    match: /^233_json\.233_([1-6])$/,
    size: [76, 76],
    fixed: true,
    // The pattern admits 1 to 6 and TABS has six entries, which is what makes the non-null
    // assertion hold. Place 3 gives index 2, the golden cart.
    draw(g, w, h, [, place]) {
      const [motif, tone] = TABS[Number(place) - 1]!;
      drawMotif(g, motif, w / 2, h / 2, Math.min(w, h), tone);
    },
    keys: () => TABS.map((_, i) => `233_json.233_${i + 1}`),
  },
  {
    match: /^233_json\.gift$/,
    size: [200, 200],
    fixed: true,
    draw: (g, w, h) => drawMotif(g, 'gift', w / 2, h / 2, Math.min(w, h), scarlet),
    keys: () => ['233_json.gift'],
  },
  {
    // Covers a day that the player missed. The tag for signing in later (补签) follows.
    match: /^233_json\.missed$/,
    size: [108, 128],
    draw: (g, w, h) => fill(g, box(0, 0, w, h, 8), clear(ink.black, 0.28)),
    keys: () => ['233_json.missed'],
  },
  {
    match: /^233_json\.again$/,
    size: [88, 38],
    draw(g, w, h) {
      tag(g, w, h);
      write(g, '补签', w / 2, h / 2, { size: 23, fill: '#fff4dc' });
    },
    keys: () => ['233_json.again'],
  },
  {
    // The grades of the court's orders.
    match: /^259_json\.259_1([2-5])$/,
    size: [42, 42],
    fixed: true,
    // The pattern captures only the last digit: 259_13 yields grade 3, index 1, a blue token.
    draw: (g, w, h, [, grade]) =>
      drawMotif(g, 'token', w / 2, h / 2, Math.min(w, h), ORDERS[Number(grade) - 2]),
    keys: () => ORDERS.map((_, i) => `259_json.259_1${i + 2}`),
  },
  {
    match: /^206_json\.pass$/,
    size: [180, 180],
    fixed: true,
    // The token is drawn at 0.86 of the size, about 155 of 180, so that the light shows around it.
    draw(g, w, h) {
      halo(g, w / 2, h / 2, Math.min(w, h) / 2, '#ffdf86', 12);
      drawMotif(g, 'token', w / 2, h / 2, Math.min(w, h) * 0.86, scarlet);
    },
    keys: () => ['206_json.pass'],
  },
  {
    match: /^206_json\.mark$/,
    size: [62, 62],
    fixed: true,
    draw(g, w, h) {
      drawMotif(g, 'medal', w / 2, h / 2, Math.min(w, h), gold);
      label(g, w, h);
    },
    keys: () => ['206_json.mark'],
  },
  {
    match: /^206_json\.court$/,
    size: [556, 258],
    fixed: true,
    draw: court,
    keys: () => ['206_json.court'],
  },
  {
    // The land through which the campaign leads.
    match: /^206way_jpg$/,
    size: [604, 378],
    draw: (g, w, h) => landscape(g, w, h, 'way'),
    keys: () => ['206way_jpg'],
  },
  {
    // The cap of an office at court. The stone at its front tells the rank.
    match: /^office(\d)_png$/,
    size: [150, 150],
    fixed: true,
    draw(g, w, h, [, rank]) {
      const stone = gradeTone(Number(rank));
      // The paths use a grid of 124 units around the origin, wide enough for wings that stay
      // within 62 on each side. At 150 pixels the scale is about 1.21.
      at(g, w / 2, h / 2 + 8, Math.min(w, h) / 124, () => {
        const gauze = shade(g, -30, -40, 30, 30, '#6d6478', '#3b3546', '#1d1a26');
        // Rank 0 has no wings. The factor side mirrors one path to both sides, and the wings come
        // first so that the body of the cap covers their inner ends.
        if (Number(rank) > 0)
          for (const side of [-1, 1])
            inked(
              g,
              `M${24 * side} 8 Q${48 * side} -4 ${59 * side} 7 Q${62 * side} 20 ${46 * side} 19 Q${34 * side} 19 ${24 * side} 15 Z`,
              gauze,
            );
        inked(g, 'M-22 -8 Q-24 -42 0 -44 Q24 -42 22 -8 Z', gauze);
        inked(g, 'M-30 22 L-30 -6 Q-28 -16 0 -17 Q28 -16 30 -6 L30 22 Q0 12 -30 22 Z', gauze);
        inked(
          g,
          'M-31 24 L-31 12 Q0 2 31 12 L31 24 Q0 13 -31 24 Z',
          shade(g, 0, 4, 0, 24, gold.light, gold.plain, gold.dark),
        );
        // Comes last because the stone lies over the front of the cap, just above the golden band.
        inked(g, disc(0, -4, 9), shade(g, -6, -12, 6, 6, stone.light, stone.plain, stone.dark));
      });
    },
    keys: () => [0, 1, 2, 3, 4, 5].map((rank) => `office${rank}_png`),
  },
];
