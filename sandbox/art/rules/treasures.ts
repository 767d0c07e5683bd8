/*
 * Paints the treasure pictures: tier banners, their state marks, a stage, covers for puzzle pieces
 * and the complete pictures. The table treasure_main drives much of this: it supplies the
 * treasures on a banner, the name and quality behind a substitute motif, and the names that keys
 * lists for pieces and complete pictures. Banners and complete pictures share one function for the
 * treasure itself, so it looks alike in both.
 */
import { readRows } from '../../tables/pack';
import { drawMotif, motifFor } from '../draw/motifs';
import { cloudPattern, halo } from '../draw/ornaments';
import { padlock } from '../draw/panels';
import {
  blue,
  box,
  bronze,
  clear,
  fill,
  glowing,
  gold,
  gradeTone,
  grey,
  hash,
  ink,
  inside,
  jade,
  mix,
  orange,
  type Pen,
  purple,
  scarlet,
  shade,
  stroke,
  type Tone,
} from '../draw/pen';
import { landscape } from '../draw/scenes';
import { drawThing } from '../things';
import type { Rule } from './rule';

/**
 * Returns the first row with this pic, or undefined. Callers rely on the undefined: one falls back
 * to defaults, the other rejects the picture name.
 */
const rowOf = (pic: string) => readRows('treasure_main').find((row) => row.pic === pic);
/**
 * Tier 1 is the first entry. The length also decides how many banners keys lists for each state.
 */
const TIERS: readonly Tone[] = [gold, jade, blue, purple, orange, scarlet];

/**
 * A picture of its own wins. Otherwise the row's name, or pic without a row, picks a motif, with a
 * hash of pic as a repeatable second input. The motif's own tone goes before the tone of the
 * quality, which counts as 3 when absent.
 */
function treasure(g: Pen, pic: string, x: number, y: number, size: number) {
  if (drawThing(g, pic, x, y, size)) return;
  const row = rowOf(pic);
  const { name, tone: own } = motifFor(row?.name ?? pic, hash(pic));
  drawMotif(g, name, x, y, size, own ?? gradeTone(Number(row?.quality ?? 3)));
}

/** The banner of a tier. Its treasures stand in a row in front of a landscape. */
function banner(g: Pen, w: number, h: number, tier: number, closed: boolean) {
  // Tiers past the last start over: tier 7 gives index 0, gold. Tier 0 gives index -1, which finds
  // nothing and falls back to gold too.
  const tone = closed ? grey : (TIERS[(tier - 1) % TIERS.length] ?? gold);
  const shape = box(2, 2, w - 4, h - 4, 12);
  inside(g, shape, () => {
    fill(g, box(0, 0, w, h), shade(g, 0, 0, w, h, mix(tone.dark, tone.deep, 0.4), tone.dark, tone.deep));
    cloudPattern(g, box(0, 0, w, h), w, h, tone.light, 0.12, 62);
    // The board on which the treasures stand.
    fill(
      g,
      box(0, h * 0.66, w, h),
      shade(g, 0, h * 0.66, 0, h, clear(ink.black, 0.62), clear(ink.black, 0.2)),
    );
    fill(
      g,
      box(0, h * 0.64, w, 4),
      shade(g, 0, 0, w, 0, bronze.light, bronze.plain, clear(bronze.dark, 0.2)),
    );
    // Takes the first four matching rows in table order. They stand at 0.14 to 0.65 of the width,
    // which leaves the right side free. A tier without rows shows just the background.
    for (const [i, row] of readRows('treasure_main')
      .filter((one) => Number(one.pic2) === tier)
      .slice(0, 4)
      .entries()) {
      const x = w * (0.14 + i * 0.17);
      halo(g, x, h * 0.36, h * 0.36, tone.light, 10);
      treasure(g, row.pic ?? '', x, h * 0.36, h * 0.52);
    }
    if (!closed) return;
    // Blending with a grey removes the colour but keeps the brightness, and multiplying then
    // darkens the result. The mode must return to source-over, or the outlines below would be
    // blended as well.
    g.globalCompositeOperation = 'saturation';
    fill(g, box(0, 0, w, h), '#808080');
    g.globalCompositeOperation = 'multiply';
    fill(g, box(0, 0, w, h), '#a8a2bc');
    g.globalCompositeOperation = 'source-over';
  });
  stroke(g, shape, ink.brown, 5);
  stroke(g, box(5, 5, w - 10, h - 10, 10), bronze.light, 2);
}

export const treasureRules: Rule[] = [
  {
    match: /^239_json\.239_([12])_(\d+)$/,
    size: [612, 170],
    fixed: true,
    draw: (g, w, h, [, state, tier]) => banner(g, w, h, Number(tier), state === '2'),
    keys: () => [1, 2].flatMap((state) => TIERS.map((_, i) => `239_json.239_${state}_${i + 1}`)),
  },
  {
    match: /^239_json\.239_(9|10)$/,
    size: [120, 90],
    fixed: true,
    draw(g, w, h, [, state]) {
      if (state === '9') padlock(g, w / 2, h / 2, h * 0.72);
      else drawMotif(g, 'medal', w / 2, h / 2, h, gold);
    },
    keys: () => ['239_json.239_9', '239_json.239_10'],
  },
  {
    match: /^239_json\.stage$/,
    size: [252, 178],
    fixed: true,
    draw(g, w, h) {
      const shape = box(0, 0, w, h, 10);
      fill(g, shape, glowing(g, w / 2, h / 2, w * 0.7, '#6a4a30', '#241410'));
      halo(g, w / 2, h / 2, h * 0.5, '#ffdf86', 12);
      stroke(g, shape, bronze.dark, 3);
    },
    keys: () => ['239_json.stage'],
  },
  {
    // Covers a puzzle piece that is still missing.
    match: /^239_\d_json\.\w+_\d\d$/,
    size: [123, 123],
    draw(g, w, h) {
      const shape = box(1, 1, w - 2, h - 2, 6);
      fill(g, shape, shade(g, 0, 0, w, h, '#5c4636', '#3a2a20', '#2a1c15'));
      stroke(g, shape, '#1c110c', 3);
      stroke(g, box(5, 5, w - 10, h - 10, 5), clear(bronze.light, 0.45), 2);
      // Overrides three shades of bronze and keeps the rest, so the motif stays dim against the
      // dark cover.
      drawMotif(g, 'puzzle', w / 2, h / 2, Math.min(w, h) * 0.62, {
        ...bronze,
        light: '#7a5c40',
        plain: '#5a4230',
        dark: '#3d2c20',
      } as Tone);
    },
    // Numbers the pieces from 01 up to chip_num, padded because the pattern requires two digits. A
    // chip_num that is not a number yields no names.
    keys: () =>
      readRows('treasure_main').flatMap(({ type, pic, chip_num }) =>
        Array.from(
          { length: Number(chip_num) },
          (_, i) => `239_${type}_json.${pic}_${String(i + 1).padStart(2, '0')}`,
        ),
      ),
  },
  {
    // The complete picture of a treasure.
    match: /^(\w+)s_jpg$/,
    // The pattern alone would accept any name ending in s_jpg, so the table decides whether the
    // part before it is a treasure.
    fits: ([, pic = '']) => !!rowOf(pic),
    size: [492, 369],
    fixed: true,
    draw(g, w, h, [, pic = '']) {
      landscape(g, w, h, pic);
      halo(g, w / 2, h * 0.48, h * 0.46, '#fff1c0', 14);
      treasure(g, pic, w / 2, h * 0.48, h * 0.74);
    },
    keys: () => readRows('treasure_main').map(({ pic }) => `${pic}s_jpg`),
  },
];
