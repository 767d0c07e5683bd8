import { arms } from './motifs/arms';
import type { Motif } from './motifs/Motif';
import { supplies } from './motifs/supplies';
import { tools } from './motifs/tools';
import { treasures } from './motifs/treasures';
import { world } from './motifs/world';
import { apart, type Pen, scarlet, type Tone } from './pen';

export { motifFor } from './motifs/names';

/** The things that icons show. */
export const motifs = { ...arms, ...treasures, ...supplies, ...tools, ...world };

export type MotifName = keyof typeof motifs;

/** Motifs that would reach beyond their square. They are drawn smaller by `scale`, and lower by `down`. */
const REACHING: Partial<Record<MotifName, [scale: number, down: number]>> = {
  axe: [1, 3.4],
  beast: [0.88, 1],
  crown: [0.93, 0],
  fan: [0.87, 0],
  firecracker: [0.93, -3.4],
  flag: [0.89, 3.6],
  herb: [0.92, 3.2],
  hero: [0.96, 3.6],
  jade: [0.98, -2.8],
  lantern: [0.92, -2.2],
  mulberry: [0.8, 0],
  tower: [0.98, 3.6],
};

/** Draws a motif around x, y, at most `size` points wide and high. */
export function drawMotif(g: Pen, name: MotifName, x: number, y: number, size: number, tone: Tone = scarlet) {
  apart(g, () => {
    const [scale, down] = REACHING[name] ?? [1, 0];
    const unit = size / 92;
    g.translate(x, y + down * unit);
    g.scale(scale * unit, scale * unit);
    g.lineJoin = 'round';
    (motifs[name] as Motif)(g, tone);
  });
}
