import { arms } from './motifs/arms';
import type { Motif } from './motifs/Motif';
import { supplies } from './motifs/supplies';
import { tools } from './motifs/tools';
import { treasures } from './motifs/treasures';
import { world } from './motifs/world';
import { apart, type Pen, scarlet, type Tone } from './pen';

export { motifFor } from './motifs/names';

/** The things to put on icons. */
export const motifs = { ...arms, ...treasures, ...supplies, ...tools, ...world };

export type MotifName = keyof typeof motifs;

/** Draws a thing centred, `size` points wide. */
export function drawMotif(g: Pen, name: MotifName, x: number, y: number, size: number, tone: Tone = scarlet) {
  apart(g, () => {
    g.translate(x, y);
    g.scale(size / 92, size / 92);
    g.lineJoin = 'round';
    (motifs[name] as Motif)(g, tone);
  });
}
