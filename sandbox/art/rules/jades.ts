/*
 * Paints jades, lumps of rough stone, round mounts and the dim outlines of the four jade shapes.
 * The shapes and their details are laid out around the origin in fixed units, and each rule moves
 * and scales the pen to the middle of the picture before it draws. The type, 1 to 4, picks the
 * body and the knot from one table and also the carving, so a change to a body has to be followed
 * in `carving` and `cord`. The table of heroes' jades is read once, while the module loads, and
 * only adds keys to the list.
 */
import { readRows } from '../../tables/pack';
import { bronzeEdge, cloud, glint, halo } from '../draw/ornaments';
import {
  at,
  blue,
  clear,
  disc,
  fill,
  glowing,
  gold,
  gradeTone,
  ink,
  inked,
  jade,
  orange,
  type Pen,
  purple,
  type Shape,
  scarlet,
  shade,
  stroke,
  type Tone,
} from '../draw/pen';
import { type Rule, range } from './rule';

/**
 * Stands apart from the list because it serves three ends: the fourth quality, one of the colours
 * in `OWN`, and the fallback when a number finds no entry.
 */
const FINEST: Tone = { light: '#a9ffcf', plain: '#1f9c66', dark: '#0a5638', deep: '#042c1c' };
/** The stone of each quality: pale, green, white and deep green. */
const STONES: Tone[] = [
  { light: '#eef3d8', plain: '#b9c99a', dark: '#7d8f62', deep: '#4c5a3a' },
  { light: '#c4ffd2', plain: '#5cbc84', dark: '#27744f', deep: '#123f2b' },
  { light: '#ffffff', plain: '#e6eee2', dark: '#a3b8a6', deep: '#5f7a68' },
  FINEST,
];
/** Jades made for one hero have the colour of his country. */
const OWN: Tone[] = [blue, FINEST, orange, purple];

/** A ring as a single shape with an open hole. */
const ring =
  (outer: number, inner: number): Shape =>
  (g) => {
    g.beginPath();
    g.arc(0, 0, outer, 0, Math.PI * 2);
    // Starts a second outline. Without it a straight line would join the two circles and show up
    // when the ring is stroked.
    g.moveTo(inner, 0);
    // The inner circle runs the other way round, so under the canvas's nonzero fill rule the two
    // windings cancel and the middle stays open.
    g.arc(0, 0, inner, 0, Math.PI * 2, true);
  };

/** The four jades that a hero wears: pendant, disc, ring and crescent. */
const SHAPES: { body: Shape; knot: number }[] = [
  {
    body: (g) => {
      g.beginPath();
      g.moveTo(-12, -26);
      g.quadraticCurveTo(0, -36, 12, -26);
      g.lineTo(24, -18);
      g.quadraticCurveTo(30, 4, 18, 20);
      g.quadraticCurveTo(8, 26, 0, 32);
      g.quadraticCurveTo(-8, 26, -18, 20);
      g.quadraticCurveTo(-30, 4, -24, -18);
      g.closePath();
    },
    knot: -30,
  },
  { body: ring(31, 9), knot: -31 },
  { body: ring(30, 18), knot: -30 },
  {
    body: (g) => {
      g.beginPath();
      // Both arcs share the centre (0, 16) and pass over its top, the inner one backwards, and
      // closing the path joins the tips. The outer arc peaks at 16 - 37 = -21, which is why the
      // knot sits at -20.
      g.arc(0, 16, 37, Math.PI * 1.03, Math.PI * 1.97);
      g.arc(0, 16, 17, Math.PI * 1.92, Math.PI * 1.08, true);
      g.closePath();
    },
    knot: -20,
  },
];

/**
 * The carvings follow the middle of the stone. The disc reaches from 9 to 31, so its dots lie at
 * 20; the ring from 18 to 30, so its line lies at 24; the crescent from 17 to 37, so its arc lies
 * at 27.
 */
function carving(g: Pen, type: number, paint: string) {
  if (type === 1) {
    cloud(g, 0, -2, 26, paint);
    stroke(g, disc(0, -21, 3), paint, 2);
  } else if (type === 2) {
    for (const i of range(0, 11)) {
      const angle = (i / 12) * Math.PI * 2;
      fill(g, disc(Math.cos(angle) * 20, Math.sin(angle) * 20, 2.6), paint);
    }
    stroke(g, disc(0, 0, 26.5), paint, 1.6);
  } else if (type === 3) stroke(g, disc(0, 0, 24), paint, 3);
  else {
    stroke(
      g,
      (pen) => {
        pen.beginPath();
        pen.arc(0, 16, 27, Math.PI * 1.1, Math.PI * 1.9);
      },
      paint,
      2.4,
    );
    for (const side of [-1, 1]) fill(g, disc(side * 26, 6, 2.6), paint);
  }
}

/** A cord above the jade and a tassel below. */
function cord(g: Pen, knot: number, tone: Tone, foot: number) {
  stroke(g, `M0 ${knot} L0 -42`, tone.dark, 4);
  stroke(g, `M0 ${knot} L0 -42`, tone.light, 1.4);
  // Five threads leave one point and fan out to -6.8, -3.4, 0, 3.4 and 6.8 at the bottom. The bead
  // drawn after them hides where they start.
  for (const i of range(-2, 2)) stroke(g, `M0 ${foot} Q${i * 2} ${foot + 5} ${i * 3.4} 44`, tone.plain, 2.4);
  inked(g, disc(0, foot, 4), tone.plain, tone.deep, 1.6);
}

/** Draws a jade. One that was made for a single hero (`own`) is mounted in gold. */
function drawJade(g: Pen, type: number, stone: Tone, own: boolean) {
  // The `!` holds because the pattern of the rule lets only types 1 to 4 through.
  const { body, knot } = SHAPES[type - 1]!;
  if (own) halo(g, 0, 0, 46, gold.light, 14);
  // The cord comes before the body, which then covers its ends. The crescent is open below, so its
  // tassel starts at 12 and not at 30.
  cord(g, knot, own ? gold : scarlet, type === 4 ? 12 : 30);
  g.lineJoin = 'round';
  // Half of a stroke lies outside the outline, and the fill covers the inner half. For a hero's
  // jade that leaves 3 units of gold with 1.5 of black around it; a common jade shows 2.5 of
  // black.
  stroke(g, body, ink.black, own ? 9 : 5);
  if (own) stroke(g, body, shade(g, 0, -34, 0, 34, gold.light, gold.plain, gold.dark), 6);
  fill(g, body, shade(g, -18, -30, 16, 32, stone.light, stone.plain, stone.dark));
  carving(g, type, clear(own ? gold.light : stone.deep, own ? 0.9 : 0.55));
  stroke(g, body, clear('#ffffff', 0.45), 1.4);
  glint(g, -15, -14, own ? 13 : 9);
}

/** A round mount in the colour of the quality. The jades of a single hero have a golden rim. */
function mount(g: Pen, tone: Tone, own: boolean) {
  fill(g, disc(0, 0, 42), ink.black);
  fill(g, disc(0, 0, 40), glowing(g, 0, 0, 40, tone.light, tone.plain, tone.deep));
  fill(g, disc(0, 0, 33), glowing(g, 0, -6, 36, tone.plain, tone.deep));
  bronzeEdge(g, disc(0, 0, 39), -40, 40, own ? 6 : 3);
  if (!own) return;
  for (const turn of [0, 90, 180, 270])
    at(g, 0, 0, 1, () => inked(g, 'M-6 -39 L0 -45 L6 -39 L0 -33 Z', gold.plain, gold.deep, 1.6), turn);
}

/** A lump of rough stone with the jade showing where it broke. It grows with the grade. */
function rough(g: Pen, grade: number) {
  const pieces = [
    [0, 10, 1.15],
    [-17, 17, 0.8],
    [18, 18, 0.85],
    [2, -12, 0.8],
  ] as const;
  // Grade 1 takes only the first lump, grade 4 all four. The order is reversed so that the first
  // and largest lump is painted last and lies in front.
  for (const [x, y, size] of pieces.slice(0, grade).reverse()) {
    const tone = STONES[grade - 1] ?? FINEST;
    at(g, x, y, size, () => {
      inked(g, 'M-26 4 L-16 -18 L8 -24 L26 -8 L24 14 L4 24 L-18 20 Z', '#8d7357', ink.black, 3);
      fill(
        g,
        'M-16 -14 L8 -20 L20 -6 L4 2 L-14 0 Z',
        shade(g, -16, -20, 16, 4, tone.light, tone.plain, tone.dark),
      );
      fill(g, 'M-14 0 L4 2 L2 20 L-16 16 Z', clear(tone.dark, 0.8));
      stroke(g, 'M-16 -14 L8 -20 L20 -6 L4 2 L-14 0 Z', clear('#ffffff', 0.5), 1.2);
    });
  }
  glint(g, -8, -2, 7 + 2 * grade);
}

const exclusive = readRows('hero_mq_jade').filter(({ hero_id }) => hero_id !== '0');

export const jadeRules: Rule[] = [
  {
    match: /^jade([1-4])_(\d+)_png$/,
    size: [90, 90],
    fixed: true,
    draw: (g, w, h, [, type, kind]) => {
      // Kinds 1 to 4 are qualities, and higher ones belong to a single hero, with the hundreds
      // choosing the colour. `jade2_305_png` has kind 305, so floor(3.05) - 1 = 2 gives orange.
      // Hundreds without an entry fall back to `FINEST`.
      const own = Number(kind) > STONES.length;
      const stone = (own ? OWN[Math.floor(Number(kind) / 100) - 1] : STONES[Number(kind) - 1]) ?? FINEST;
      at(g, w / 2, h / 2, Math.min(w, h) / 104, () => drawJade(g, Number(type), stone, own));
    },
    keys: () => [
      ...range(1, 4).flatMap((type) => range(1, 4).map((quality) => `jade${type}_${quality}_png`)),
      ...exclusive.map(({ pic }) => `${pic}_png`),
    ],
  },
  {
    match: /^jadechip([1-4])_png$/,
    size: [90, 90],
    fixed: true,
    draw: (g, w, h, [, grade]) => at(g, w / 2, h / 2, Math.min(w, h) / 92, () => rough(g, Number(grade))),
    keys: () => range(1, 4).map((grade) => `jadechip${grade}_png`),
  },
  {
    match: /^203_json\.203GemBg(\d)(s?)$/,
    size: [90, 90],
    fixed: true,
    draw: (g, w, h, [, quality, own]) =>
      at(g, w / 2, h / 2, Math.min(w, h) / 92, () => mount(g, gradeTone(Number(quality)), own === 's')),
    keys: () => range(1, 5).flatMap((quality) => ['', 's'].map((own) => `203_json.203GemBg${quality}${own}`)),
  },
  {
    match: /^203_json\.203GemIcon2_([1-4])$/,
    size: [90, 90],
    fixed: true,
    draw: (g, w, h, [, type]) =>
      at(g, w / 2, h / 2, Math.min(w, h) / 92, () => {
        fill(g, disc(0, 0, 42), clear(ink.black, 0.75));
        fill(g, disc(0, 0, 38), glowing(g, 0, 0, 40, '#4a3a2c', '#221710'));
        bronzeEdge(g, disc(0, 0, 39), -40, 40, 3);
        // This scale multiplies the outer one. It brings the disc shape from a radius of 31 down
        // to about 22, well inside the dark ground of 38.
        at(g, 0, 0, 0.72, () => {
          fill(g, SHAPES[Number(type) - 1]!.body, clear(jade.light, 0.28));
          stroke(g, SHAPES[Number(type) - 1]!.body, clear(jade.light, 0.6), 2);
        });
      }),
    keys: () => range(1, 4).map((type) => `203_json.203GemIcon2_${type}`),
  },
];
