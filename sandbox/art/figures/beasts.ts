/*
 * Builds the rig of a four-legged animal as bones plus pieces, each piece carrying a function that
 * paints it later. The animal's name, or a hash of it, first settles pelt, markings, ears and
 * crown, so the same name gives the same beast. The drawing functions are closures over that
 * choice and over the outline width, and nothing is painted until a piece's draw is called. Every
 * piece is drawn in coordinates around its own bone, and its reach is a box that must go on
 * enclosing its paths when they are changed.
 */
import {
  clear,
  disc,
  fill,
  glowing,
  gold,
  hash,
  inked,
  inside,
  jade,
  mix,
  oval,
  type Pen,
  pick,
  shade,
  stroke,
  type Tone,
} from '../draw/pen';
import { drawGround } from './people';
import type { Body, Piece } from './rig';

const line = '#1b1210';
/**
 * The table of kinds refers to these by position, so reordering them recolours the listed animals.
 */
const pelts: Tone[] = [
  { light: '#ffc983', plain: '#e08a3a', dark: '#a5551c', deep: '#5a2a0c' },
  { light: '#dfe4ea', plain: '#9ba5b2', dark: '#5f6978', deep: '#2f3642' },
  { light: '#ffffff', plain: '#e6e0d6', dark: '#a9a093', deep: '#5f574c' },
  { light: '#a3795a', plain: '#6d4630', dark: '#432818', deep: '#24140b' },
  { light: '#9fe0c8', plain: '#459c86', dark: '#1f6257', deep: '#0f3732' },
  { light: '#e4a8f0', plain: '#9a58b4', dark: '#5d2f75', deep: '#331842' },
];

interface Kind {
  pelt: Tone;
  marks: 'stripes' | 'spots' | 'none';
  ears: 'round' | 'sharp' | 'long';
  crown: 'horns' | 'antlers' | 'mane' | 'flame' | 'none';
}

/**
 * The first row that matches wins, so the order counts. Some patterns shut out syllables that
 * merely begin alike: "lu" and "lushu" are deer but "lun" is not, and "ma" is a horse but "mao" is
 * not.
 */
const kinds: [RegExp, Partial<Kind>][] = [
  [/虎|^hu/, { pelt: pelts[0], marks: 'stripes', ears: 'round', crown: 'none' }],
  [/豹|^bao$/, { pelt: pelts[0], marks: 'spots', ears: 'round', crown: 'none' }],
  [/狼|^lang/, { pelt: pelts[1], marks: 'none', ears: 'sharp', crown: 'mane' }],
  [/熊|xiong/, { pelt: pelts[3], marks: 'none', ears: 'round', crown: 'none' }],
  [/鹿|^lu$|^lu[^n]/, { pelt: pelts[0], marks: 'spots', ears: 'long', crown: 'antlers' }],
  [/牛|^niu/, { pelt: pelts[3], marks: 'none', ears: 'long', crown: 'horns' }],
  [/羊|^yang/, { pelt: pelts[2], marks: 'none', ears: 'long', crown: 'horns' }],
  [/马|^ma(?!o)/, { pelt: pelts[3], marks: 'none', ears: 'sharp', crown: 'mane' }],
  [/狐|hu li|huli/, { pelt: pelts[0], marks: 'none', ears: 'sharp', crown: 'none' }],
  [/兔|^tu$/, { pelt: pelts[2], marks: 'none', ears: 'long', crown: 'none' }],
  [/猪|^zhu$/, { pelt: pelts[3], marks: 'none', ears: 'long', crown: 'mane' }],
  [/麒|麟|狮|qilin|shi$/, { pelt: pelts[4], marks: 'none', ears: 'sharp', crown: 'flame' }],
  [/龙|long/, { pelt: pelts[4], marks: 'none', ears: 'long', crown: 'antlers' }],
];

function kindOf(name: string, called: string): Kind {
  const seed = hash(name);
  // Each trait takes a different stretch of the hash, so that pelt, marks, ears and crown vary
  // independently. The matching row is spread last and overrides the picks; without a match, find
  // gives undefined, which spreads to nothing.
  return {
    pelt: pick(pelts, seed),
    marks: pick(['stripes', 'spots', 'none'] as const, seed >>> 4),
    ears: pick(['round', 'sharp', 'long'] as const, seed >>> 7),
    crown: pick(['horns', 'antlers', 'mane', 'flame', 'none'] as const, seed >>> 10),
    ...kinds.find(([word]) => word.test(called) || word.test(name))?.[1],
  };
}

/**
 * Looks only at the displayed name, whereas kindOf also tries the key.
 */
export const isBeast = (called: string) => kinds.some(([word]) => word.test(called));

/** An animal on four legs, 170 units long. It looks to the right. */
export function beast(name: string, called: string, pen = 3): Body {
  const { pelt, marks, ears, crown } = kindOf(name, called);
  const fur = (g: Pen, top: number, bottom: number, t = pelt) =>
    shade(g, 0, top, 0, bottom, t.light, t.plain, t.dark);
  // Both patterns run past the edge of the body, so this has to be called within a clip. With w =
  // 60 the stripes start at x = -60, -43, -26 and so on up to 59.
  const marking = (g: Pen, w: number) => {
    if (marks === 'stripes')
      for (let x = -w; x < w; x += 17)
        stroke(g, `M${x} -42 Q${x + 10} -20 ${x - 2} -2`, pelt.deep, pen * 1.8);
    // Multiplying and taking the remainder scatters the spots without a random source. With w =
    // 60, spot 1 lies at (-23, -7), spot 2 at (14, -24) and spot 3 at (51, -1).
    if (marks === 'spots')
      for (let i = 0; i < 12; i++)
        fill(
          g,
          oval(-w + ((i * 37) % (w * 2)), -30 + ((i * 23) % 40), 5, 3.6),
          clear(crown === 'antlers' ? '#fff6e0' : pelt.deep, 0.8),
        );
  };
  const leg = (near: boolean) => (g: Pen) => {
    // A far leg moves one step down the tones: light becomes plain and plain becomes dark. It
    // therefore recedes behind the near legs.
    const t = near ? pelt : { ...pelt, light: pelt.plain, plain: pelt.dark };
    inked(g, 'M-13 -10 Q0 -18 13 -8 L10 32 Q18 34 18 42 L-11 42 L-10 28 Z', fur(g, -10, 42, t), line, pen);
    stroke(g, 'M2 37 L2 42 M9 37 L9 42', line, pen * 0.7);
  };
  // Listed from back to front: the darker legs C and D come before the trunk, A and B after it.
  const pieces: Piece[] = [
    { name: 'ground', bone: 'ground', reach: [-90, -24, 90, 24], draw: (g) => drawGround(g, 86) },
    {
      name: 'tail',
      bone: 'tail',
      reach: [-80, -62, 16, 20],
      draw: (g) => {
        inked(
          g,
          'M8 -8 C-26 -2 -30 -44 -62 -50 C-80 -44 -70 -22 -56 -20 C-40 -14 -30 16 6 10 Z',
          fur(g, -50, 14),
          line,
          pen,
        );
        fill(
          g,
          'M-62 -46 C-74 -42 -66 -26 -57 -25 C-52 -30 -56 -42 -62 -46 Z',
          crown === 'flame' ? gold.plain : mix(pelt.light, '#ffffff', 0.5),
        );
      },
    },
    { name: 'legC', bone: 'legC', reach: [-20, -22, 24, 48], draw: leg(false) },
    { name: 'legD', bone: 'legD', reach: [-20, -22, 24, 48], draw: leg(false) },
    {
      name: 'trunk',
      bone: 'body',
      reach: [-76, -56, 70, 42],
      draw: (g) => {
        const shape =
          'M-64 -14 C-66 -46 -30 -46 0 -40 C30 -50 62 -40 60 -8 C60 22 30 34 -6 30 C-44 36 -66 18 -64 -14 Z';
        inked(g, shape, fur(g, -44, 34), line, pen);
        // The pale belly and the markings spill over the outline, so they are clipped to the
        // trunk.
        inside(g, shape, () => {
          fill(g, oval(-4, 32, 54, 18), clear(mix(pelt.light, '#ffffff', 0.6), 0.85));
          marking(g, 60);
        });
        // The belly and the markings have covered the inner half of the outline, so it is drawn
        // once more.
        stroke(g, shape, line, pen);
      },
    },
    { name: 'legA', bone: 'legA', reach: [-20, -22, 24, 48], draw: leg(true) },
    { name: 'legB', bone: 'legB', reach: [-20, -22, 24, 48], draw: leg(true) },
    { name: 'head', bone: 'head', reach: [-62, -96, 62, 54], draw: (g) => drawHead(g) },
  ];
  // Declared after the list of pieces, which is why the head's piece calls it through an arrow
  // function. Naming it there directly would read the constant before it is initialised.
  const drawHead = (g: Pen) => {
    // Comes first, so that ears and face cover the inner edge of the mane. An ordinary mane runs
    // from dark to deep and back to dark, which sets it off from the face.
    if (crown === 'mane' || crown === 'flame')
      inked(
        g,
        'M10 -46 C-20 -62 -34 -44 -44 -46 C-40 -34 -50 -22 -56 -20 C-46 -10 -50 4 -54 10 C-40 12 -38 24 -36 34 C-22 28 -10 34 0 36 Z',
        crown === 'flame'
          ? shade(g, 0, -50, 0, 36, gold.light, '#f2803a', '#b8302a')
          : fur(g, -50, 36, { ...pelt, light: pelt.dark, plain: pelt.deep }),
        line,
        pen,
      );
    const horn = shade(g, 0, -90, 0, -30, '#fff3d2', '#cda468', '#7d5628');
    if (crown === 'antlers')
      for (const x of [-16, 14]) {
        g.lineCap = 'round';
        // One path holds the beam and two tines. For x = -16 the beam climbs from (-16, -34) to
        // (-30, -86). Neither antler is mirrored, so both lean back.
        const d = `M${x} -34 C${x - 12} -54 ${x - 4} -70 ${x - 14} -86 M${x - 7} -58 L${x - 24} -66 M${x - 7} -66 L${x + 8} -80`;
        // The wide dark stroke leaves a rim around the narrower one. With a pen of 3 that is (3.4
        // - 1.8) * 3 / 2 = 2.4 units on each side.
        stroke(g, d, line, pen * 3.4);
        stroke(g, d, horn, pen * 1.8);
      }
    if (crown === 'horns')
      for (const flip of [-1, 1])
        inked(
          g,
          `M${flip * 14} -34 C${flip * 20} -56 ${flip * 44} -58 ${flip * 48} -76 C${flip * 56} -50 ${flip * 44} -30 ${flip * 26} -26 Z`,
          horn,
          line,
          pen,
        );
    // Ears are drawn before the face, whose fill hides their roots.
    for (const flip of [-1, 1]) {
      const ear = {
        round: `M${flip * 14} -30 C${flip * 16} -58 ${flip * 44} -54 ${flip * 38} -22 Z`,
        sharp: `M${flip * 10} -32 L${flip * 32} -66 L${flip * 38} -20 Z`,
        long: `M${flip * 24} -24 C${flip * 40} -44 ${flip * 60} -34 ${flip * 56} -16 C${flip * 48} -8 ${flip * 36} -10 ${flip * 30} -12 Z`,
      }[ears];
      inked(g, ear, fur(g, -60, -16), line, pen);
    }
    inked(
      g,
      'M-42 -4 C-46 -44 46 -44 44 -4 C46 26 26 40 4 40 C-20 40 -42 26 -42 -4 Z',
      fur(g, -36, 40),
      line,
      pen,
    );
    inked(g, oval(8, 20, 25, 17), mix(pelt.light, '#ffffff', 0.7), line, pen * 0.6);
    if (marks === 'stripes')
      stroke(
        g,
        'M-6 -32 L10 -32 M-3 -25 L7 -25 M2 -34 L2 -18 M-38 4 L-26 6 M-36 14 L-24 13 M42 4 L32 6',
        pelt.deep,
        pen * 1.3,
      );
    // Middle and half width of each eye. Both eyes and the muzzle sit right of the centre, and the
    // far eye is narrower, which turns the head to the right.
    for (const [x, w] of [
      [-14, 8],
      [25, 7],
    ] as const) {
      fill(g, oval(x, -2, w, 9.4), '#fffdf6');
      fill(g, oval(x + 1.4, -1, w * 0.7, 7.6), crown === 'flame' ? jade.dark : '#3a2214');
      fill(g, disc(x + 3.4, -4.4, 2.6), '#fff');
      stroke(g, `M${x - w} -6 Q${x} -14 ${x + w} -5`, line, pen * 1.2);
    }
    inked(g, 'M4 10 L18 10 Q15 18 11 18 Q7 18 4 10 Z', '#2b1612', line, pen * 0.4);
    stroke(g, 'M11 18 Q10 27 1 25 M11 18 Q13 27 21 24', line, pen * 0.9);
    fill(g, disc(-26, 14, 8), glowing(g, -26, 14, 8, 'rgba(240,110,80,.45)', 'rgba(240,110,80,0)'));
  };
  return {
    size: 1,
    bones: [
      { name: 'ground' },
      { name: 'root' },
      { name: 'body', parent: 'root', x: 0, y: -70 },
      { name: 'tail', parent: 'body', x: -58, y: -10 },
      { name: 'head', parent: 'body', x: 50, y: -42 },
      { name: 'legA', parent: 'body', x: -40, y: 22 },
      { name: 'legB', parent: 'body', x: 36, y: 22 },
      { name: 'legC', parent: 'body', x: -24, y: 18 },
      { name: 'legD', parent: 'body', x: 50, y: 18 },
    ],
    pieces,
  };
}
