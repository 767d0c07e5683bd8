/*
 * Draws cut gems from two digits in the key, the type and the quality. `gem` looks up the tone and
 * outline of the type and adds a rim and sparkle by quality, and `stone` splits the outline into
 * facets. Outlines are corners around the origin, so plain multiplication shrinks or widens them.
 */
import { glint, halo } from '../draw/ornaments';
import {
  at,
  blue,
  clear,
  cyan,
  disc,
  fill,
  gold,
  ink,
  mix,
  orange,
  type Pen,
  poly,
  purple,
  scarlet,
  shade,
  stroke,
  type Tone,
} from '../draw/pen';
import { type Rule, range } from './rule';

type Corner = [x: number, y: number];

/** The corners of a polygon on an ellipse. `turn` rotates it by a share of one side. */
const round = (corners: number, rx: number, ry: number, turn = 0.5): Corner[] =>
  range(0, corners - 1).map((i) => {
    // Corners run clockwise from the top. Half a turn share puts the first of 8 corners 22.5
    // degrees past the top, which leaves a flat side there; 0 puts a corner at the very top.
    const angle = ((i + turn) / corners) * Math.PI * 2 - Math.PI / 2;
    return [Math.cos(angle) * rx, Math.sin(angle) * ry];
  });

const green: Tone = { light: '#c4ffd2', plain: '#37b46a', dark: '#12663a', deep: '#08371f' };
const obsidian: Tone = { light: '#b9bfe0', plain: '#4a4a6e', dark: '#23223a', deep: '#0e0d1a' };

/** Colour and shape of ruby, jade, sapphire, topaz, amethyst, agate, cat's eye and obsidian. */
const STONES: [Tone, Corner[]][] = [
  [scarlet, round(8, 35, 35)],
  [
    green,
    [
      [-17, -36],
      [17, -36],
      [29, -24],
      [29, 24],
      [17, 36],
      [-17, 36],
      [-29, 24],
      [-29, -24],
    ],
  ],
  [blue, round(12, 34, 34)],
  [
    gold,
    [
      [-8, -38],
      [8, -38],
      [38, -8],
      [38, 8],
      [8, 38],
      [-8, 38],
      [-38, 8],
      [-38, -8],
    ],
  ],
  [purple, round(6, 35, 39, 0)],
  [
    orange,
    [
      [0, -40],
      [16, -17],
      [29, 4],
      [27, 22],
      [14, 35],
      [-14, 35],
      [-27, 22],
      [-29, 4],
      [-16, -17],
    ],
  ],
  [cyan, round(14, 38, 28)],
  [
    obsidian,
    [
      [-30, -32],
      [30, -32],
      [38, -20],
      [9, 36],
      [-9, 36],
      [-38, -20],
    ],
  ],
];

/** A stone with a flat top. Each side reflects the light differently. */
function stone(g: Pen, tone: Tone, corners: Corner[]) {
  const inner = corners.map(([x, y]): Corner => [x * 0.56, y * 0.56]);
  corners.forEach((corner, i) => {
    const j = (i + 1) % corners.length;
    const next = corners[j]!;
    const [x, y] = [corner[0] + next[0], corner[1] + next[1]];
    // The sum of two corners points from the centre to the middle of their side. Its match with a
    // light from the upper left gives 0.85 for a top side, 0.5 for a left one and -0.85 for the
    // bottom. Neighbouring corners must not be exact opposites, or the length would be 0.
    const light = (-x * 0.5 - y * 0.85) / Math.hypot(x, y);
    const colour = light > 0 ? mix(tone.plain, tone.light, light * 0.8) : mix(tone.plain, tone.dark, -light);
    const side = poly([corner, next, inner[j]!, inner[i]!]);
    fill(g, side, colour);
    stroke(g, side, clear(tone.light, 0.35), 1);
  });
  fill(g, poly(inner), shade(g, -14, -24, 10, 24, mix(tone.light, '#ffffff', 0.25), tone.plain, tone.dark));
  stroke(g, poly(inner), clear('#ffffff', 0.6), 1.4);
  // The reflection spans the last, first and second corners and dips half-way towards the centre.
  // It lands near the top because every outline starts there, so keep that order in new ones.
  const [a, b, c] = [inner.at(-1)!, inner[0]!, inner[1]!];
  fill(g, poly([a, b, c, [(a[0] + c[0]) / 4, (a[1] + c[1]) / 4]]), clear('#ffffff', 0.3));
  stroke(g, poly(corners), ink.black, 3);
}

/** A gem grows with its quality. The best ones have a golden rim and sparkle. */
function gem(g: Pen, type: number, cut: number) {
  // Types count from 1, so 8 is the last stone and 9 would wrap to the first.
  const [tone, corners] = STONES[(type - 1) % STONES.length]!;
  if (cut === 4) halo(g, 0, 0, 46, tone.light, 12);
  // The rim has to precede the stone, which then covers all but its edge.
  if (cut >= 3) {
    const rim = poly(corners.map(([x, y]): Corner => [x * 1.12, y * 1.12]));
    fill(g, rim, shade(g, 0, -42, 0, 42, gold.light, gold.plain, gold.dark));
    stroke(g, rim, ink.black, 2.6);
    for (const [x, y] of corners.filter((_, i) => i % 2 === 0)) {
      fill(g, disc(x * 1.08, y * 1.08, 4), gold.light);
      stroke(g, disc(x * 1.08, y * 1.08, 4), gold.deep, 1.4);
    }
  }
  // Quality 1 is drawn at 0.92 and 2 at full size. From 3 on the stone returns to 0.92, and the
  // rim makes up the growth.
  at(g, 0, 0, cut < 3 ? 0.84 + cut * 0.08 : 0.92, () => stone(g, tone, corners));
  glint(g, -15, -17, 9 + cut * 3);
  if (cut === 4) glint(g, 20, 16, 12);
}

const CUTS = 4;

export const gemRules: Rule[] = [
  {
    match: /^gem(\d)_(\d)_png$/,
    size: [90, 90],
    fixed: true,
    // The gem is laid out for a square of 102, so a picture of 90 shrinks it to about 0.88.
    draw: (g, w, h, [, type, cut]) =>
      at(g, w / 2, h / 2 + 2, Math.min(w, h) / 102, () => gem(g, Number(type), Number(cut))),
    keys: () => STONES.flatMap((_, i) => range(1, CUTS).map((cut) => `gem${i + 1}_${cut}_png`)),
  },
];
