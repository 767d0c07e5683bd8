import { glint } from './ornaments';
import { clear, fill, gold, grey, ink, inked, orange, oval, type Pen, shade, stroke, type Tone } from './pen';

const steel: Tone = { light: '#c2d2de', plain: '#7890a4', dark: '#445a70', deep: '#22303e' };

/** Copper, iron, silver and gold. */
const METALS: readonly Tone[] = [orange, steel, grey, gold];

const LUMPS = [
  [-34, 4, 26],
  [34, 6, 25],
  [0, -12, 32],
  [-12, 16, 20],
  [20, 18, 18],
] as const;

/** A heap of ore on the ground, about 120 wide: copper, iron, silver or gold, 1 to 4. */
export function ores(g: Pen, kind: number) {
  const tone = METALS[kind - 1] ?? grey;
  fill(g, oval(0, 32, 64, 14), clear(ink.black, 0.35));
  for (const [x, y, r] of LUMPS) {
    const lump = `M${x - r} ${y + r * 0.7} L${x - r * 0.8} ${y - r * 0.3} L${x - r * 0.2} ${y - r} L${x + r * 0.6} ${y - r * 0.7} L${x + r} ${y + r * 0.2} L${x + r * 0.7} ${y + r * 0.8} Z`;
    inked(g, lump, shade(g, x - r, y - r, x + r, y + r, tone.light, tone.plain, tone.dark), ink.black, 3.4);
    stroke(
      g,
      `M${x - r * 0.2} ${y - r} L${x} ${y - r * 0.1} L${x + r} ${y + r * 0.2} M${x} ${y - r * 0.1} L${x - r * 0.3} ${y + r * 0.7}`,
      clear(tone.deep, 0.55),
      2,
    );
  }
  for (const [x, y, r] of [
    [-30, -12, 8],
    [10, -28, 10],
    [38, -6, 7],
  ] as const)
    glint(g, x, y, r, tone.light);
}
