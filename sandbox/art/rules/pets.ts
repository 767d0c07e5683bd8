/*
 * Paints the pictures for the screen of pets. Each rule pairs a pattern for resource names with a
 * size and a draw function, which receives the result of the match and skips its first entry, the
 * whole name. The small icons are looked up in tables of motif and tone, and the same tables
 * supply the names that the rules list, while the large background is composed step by step in
 * meadow. There the order of painting sets the depth, and one random sequence runs through the
 * whole scene.
 */
import { drawMotif, type MotifName } from '../draw/motifs';
import { cloud, halo } from '../draw/ornaments';
import {
  apart,
  blue,
  box,
  clear,
  cyan,
  disc,
  fill,
  gold,
  grey,
  ink,
  inside,
  jade,
  mix,
  orange,
  oval,
  type Pen,
  poly,
  purple,
  random,
  scarlet,
  shade,
  stroke,
  type Tone,
  texture,
} from '../draw/pen';
import { hills, mistBand, pavilion, sky } from '../draw/scenes';
import { badge } from './byUse';
import type { Rule } from './rule';
import { range } from './rule';

/** The icons of the buttons beside a pet. */
const SIGNS: Record<string, [MotifName, Tone]> = {
  btn_70: ['heart', scarlet],
  btn_71: ['heart', grey],
  doSum: ['book', jade],
  doChips: ['puzzle', purple],
  doRules: ['scroll', gold],
};

/** The icons of the skills that pets learn. */
const SKILLS: Record<string, [MotifName, Tone]> = {
  Att: ['sword', scarlet],
  Def: ['shield', blue],
  Mdef: ['shield', purple],
  Hp: ['heart', scarlet],
  Crt: ['bolt', gold],
  Block: ['armour', jade],
  Hit: ['bow', orange],
  Miss: ['feather', cyan],
};

/**
 * The casts keep the colour lists as tuples, which TypeScript would otherwise widen to string[].
 * The sky painter takes the whole record, while the hills, mist and grass read single entries.
 */
const spring = {
  sky: ['#6cc0d8', '#b4e2dc', '#fdf1d2'] as [string, string, string],
  far: '#a8d2c4',
  near: '#4c8f72',
  mist: '#f4f6e2',
  sun: '#fff6cf',
  ground: ['#a6cf6c', '#5f9a4a'] as [string, string],
  leaf: '#4c8f4e',
};
const pink: Tone = { light: '#ffe9ef', plain: '#ffb3c6', dark: '#ee7f9e', deep: '#b54a6c' };

/** A peach tree in blossom that leans into the picture. */
function peachTree(g: Pen, x: number, y: number, size: number, flip: 1 | -1, next: () => number) {
  // Saved here and restored at the end, so that the shift, the mirroring and the round caps don't
  // reach whatever is drawn next.
  g.save();
  g.translate(x, y);
  // The tree is plotted with its foot at the origin and its highest crown at y = -152, so size 170
  // makes it about 258 pixels high. A flip of -1 mirrors it about the trunk.
  g.scale((size / 100) * flip, size / 100);
  g.lineCap = 'round';
  for (const [d, width] of [
    ['M-8 4 C4 -30 -12 -56 8 -92', 12],
    ['M-2 -40 C18 -54 30 -56 48 -76', 7],
    ['M4 -74 C-10 -88 -20 -92 -34 -104', 6],
    ['M8 -88 C20 -104 26 -112 40 -120', 6],
  ] as const) {
    // The dark stroke is 3 wider than the brown one above it, which leaves an outline of 1.5 on
    // either side.
    stroke(g, d, ink.dark, width + 3);
    stroke(g, d, '#7a4a38', width);
  }
  const crowns = [
    [50, -84, 26],
    [-34, -110, 28],
    [8, -120, 32],
    [44, -122, 26],
    [76, -92, 18],
    [-8, -92, 20],
  ] as const;
  // The outlines of the crowns get a loop of their own before any crown is filled. In a single
  // loop, the ring of a later crown would cut across the blossom of an earlier one.
  for (const [cx, cy, r] of crowns) fill(g, disc(cx, cy, r + 2.4), clear(pink.deep, 0.8));
  for (const [cx, cy, r] of crowns)
    fill(g, disc(cx, cy, r), shade(g, cx - r, cy - r, cx + r, cy + r, pink.light, pink.plain, pink.dark));
  for (const [cx, cy, r] of crowns)
    for (let i = 0; i < r * 0.7; i++) {
      // The square root spreads the petals evenly over the disc, since a plain random radius would
      // crowd them at the centre. 6.3 is just over a full turn. A crown of radius 26 gets 19
      // petals, as i runs while it is below 18.2.
      const [a, d] = [next() * 6.3, Math.sqrt(next()) * r];
      const colour = next() < 0.6 ? '#fff6f8' : pink.dark;
      fill(g, disc(cx + Math.cos(a) * d, cy + Math.sin(a) * d, 1.5 + next() * 2), clear(colour, 0.85));
    }
  g.restore();
}

/** A meadow in spring. The pet stands on the round stone in the middle. */
function meadow(g: Pen, w: number, h: number) {
  // Everything scattered below draws from this one sequence, so a call added or removed early
  // moves all that is placed later.
  const next = random('meadow');
  const horizon = h * 0.36;
  sky(g, w, horizon + 60, spring, next);
  // Three ridges from far to near, each painted over the last. With h = 1136 the horizon is at
  // about 409 and the ridges are set at about 339, 385 and 431, while the share of the near colour
  // grows from 0 to 0.3 and 0.6.
  for (const [i, rise] of [130, 110, 80].entries()) {
    const colour = mix(spring.far, spring.near, i * 0.3);
    const top = hills(g, w, horizon - 70 + i * 46, rise, colour, spring.mist, next);
    // The pavilion stands on the middle ridge at x = 142, sunk by 6 so that it doesn't float.
    // Painted within the loop, it can be overlapped by the nearest ridge and the mist.
    if (i === 1) pavilion(g, 142, top(142) + 6, 52, '#e6d6b8', '#8f4a3c', 2);
    mistBand(g, w, horizon - 30 + i * 46, 90, spring.mist, next);
  }
  // The points run from x = 0 at i = 0 to x = w at i = 32. The sine moves the edge by at most 7
  // around horizon + 44, and the two lower corners then close the shape.
  const edge = range(0, 32).map((i): [number, number] => [
    (w * i) / 32,
    horizon + 44 + Math.sin(i * 0.7) * 7,
  ]);
  const grass = poly([...edge, [w, h], [0, h]]);
  fill(g, grass, shade(g, 0, horizon, 0, h, '#d4ea9e', spring.ground[0], spring.ground[1], '#3f7038'));
  // The brook starts at horizon + 30, above the edge of the grass at horizon + 37 to 51, so the
  // clip is what lets it begin at the meadow's rim.
  inside(g, grass, () => {
    // A brook that flows down from the hills.
    fill(
      g,
      `M452 ${horizon + 30} C430 ${horizon + 70} 560 ${horizon + 80} 540 ${horizon + 120} C520 ${horizon + 170} 600 ${horizon + 200} 660 ${horizon + 230} L660 ${horizon + 130} C610 ${horizon + 110} 600 ${horizon + 80} 560 ${horizon + 66} C520 ${horizon + 54} 480 ${horizon + 50} 472 ${horizon + 30} Z`,
      shade(g, 0, horizon, 0, horizon + 220, '#d8f4f2', '#86cfe0', '#4fa6c8'),
    );
    for (let i = 0; i < 190; i++) {
      // Depth sets place and size together: at 0 a tuft is 4 large and close to the horizon, at 1
      // it is 14 large, about 454 lower and drawn with a thicker line.
      const depth = next();
      const [x, y, s] = [next() * w, horizon + 56 + depth * (h * 0.4), 4 + depth * 10];
      stroke(
        g,
        `M${x - s * 0.5} ${y - s * 0.8} L${x} ${y} L${x + s * 0.1} ${y - s} M${x} ${y} L${x + s * 0.7} ${y - s * 0.7}`,
        clear('#4a8a44', 0.6),
        1.2 + depth,
      );
    }
  });
  apart(g, () => {
    g.globalAlpha = 0.3;
    cloud(g, 470, 230, 110, '#ffffff', 1, 4);
  });
  // The left tree is larger and stands lower, so it seems nearer. The right one is mirrored, and
  // thus both lean inwards.
  peachTree(g, 40, horizon + 130, 170, 1, next);
  peachTree(g, w - 24, horizon + 96, 140, -1, next);
  // The stone.
  const [cx, cy] = [w / 2, 588];
  fill(g, oval(cx, cy + 26, 222, 44), clear('#2c5a2c', 0.4));
  // The side of the stone. Control points 52 lower bring the upper curve down by 39 at the middle
  // (three quarters of 52), which is the half height of the top, so the two edges meet. The top is
  // painted afterwards and covers the seam.
  const rim = `M${cx - 205} ${cy} C${cx - 205} ${cy + 52} ${cx + 205} ${cy + 52} ${cx + 205} ${cy} L${cx + 205} ${cy + 18} C${cx + 205} ${cy + 72} ${cx - 205} ${cy + 72} ${cx - 205} ${cy + 18} Z`;
  fill(g, rim, shade(g, cx - 205, 0, cx + 205, 0, '#b9b4a2', '#8f8a7c', '#6b675c'));
  stroke(g, rim, ink.dark, 3);
  const top = oval(cx, cy, 205, 39);
  fill(g, top, shade(g, 0, cy - 39, 0, cy + 39, '#f4efdd', '#d9d2bb'));
  stroke(g, top, ink.dark, 3);
  stroke(g, oval(cx, cy, 176, 31), clear('#8a7a58', 0.7), 2.4);
  // Fallen petals lie between about y = 499 and 908. They come after the stone so that some can
  // land on it.
  for (let i = 0; i < 70; i++) {
    const [x, y, r] = [next() * w, horizon + 90 + next() * h * 0.36, 2 + next() * 3.4];
    fill(g, oval(x, y, r * 1.5, r), next() < 0.7 ? pink.plain : '#fff8d8');
  }
  texture(g, box(0, 0, w, h), 'fibre', 0.35);
}

/**
 * In the order of the digit in the name: pact1 is blue, pact6 is purple.
 */
const GROUPS: readonly Tone[] = [blue, jade, orange, cyan, gold, purple];

export const petRules: Rule[] = [
  { match: /^245_bg_jpg$/, size: [640, 1136], draw: meadow, keys: () => ['245_bg_jpg'] },
  {
    match: /^245_json\.(btn_7[01]|do[A-Z]\w+)$/,
    size: [76, 76],
    fixed: true,
    // The pattern lets through any name of the form "do" plus a capital, so one without an entry
    // gets a gold paw.
    draw(g, w, h, [, sign = '']) {
      const [motif, tone] = SIGNS[sign] ?? ['paw', gold];
      badge(g, w, h, motif, '', sign === 'btn_71' ? 'disabled' : 'up', tone);
    },
    // A new sign is listed from the table by itself, but its name must also fit the pattern:
    // btn_72 would be listed and not matched.
    keys: () => Object.keys(SIGNS).map((sign) => `245_json.${sign}`),
  },
  {
    match: /^245_json\.skill(\w+)$/,
    size: [54, 54],
    fixed: true,
    draw(g, w, h, [, skill = '']) {
      const [motif, tone] = SKILLS[skill] ?? ['paw', gold];
      drawMotif(g, motif, w / 2, h / 2, w * 0.94, tone);
    },
    keys: () => Object.keys(SKILLS).map((skill) => `245_json.skill${skill}`),
  },
  {
    match: /^245_json\.halo$/,
    size: [500, 500],
    fixed: true,
    draw: (g, w, h) => halo(g, w / 2, h / 2, w / 2, '#fffbe0', 18),
  },
  {
    // The pact with a group of pets.
    match: /^pact(\d)_png$/,
    size: [90, 90],
    fixed: true,
    draw(g, w, h, [, group]) {
      // The names count from 1 and the list from 0. The pattern takes any digit, and 0, 7, 8 and 9
      // find no tone and fall back to gold.
      const tone = GROUPS[Number(group) - 1] ?? gold;
      drawMotif(g, 'scroll', w / 2, h / 2, w * 0.86, tone);
      drawMotif(g, 'paw', w / 2, h * 0.5, w * 0.42, tone);
    },
    keys: () => range(1, 6).map((n) => `pact${n}_png`),
  },
];
