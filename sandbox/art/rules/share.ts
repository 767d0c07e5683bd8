import { drawMotif, type MotifName } from '../draw/motifs';
import {
  blue,
  disc,
  fill,
  glowing,
  gold,
  ink,
  inked,
  jade,
  purple,
  scarlet,
  stroke,
  type Tone,
} from '../draw/pen';
import { badge } from './byUse';
import type { Rule } from './rule';

/** What the player can do with the host app: share, follow, come in through its client, show his name. */
const DEEDS: readonly [MotifName, Tone][] = [
  ['speaker', scarlet],
  ['heart', jade],
  ['bolt', purple],
  ['scroll', blue],
];
const keys = (name: string) => DEEDS.map((_, i) => `242_json.${name}${i + 1}`);

export const shareRules: Rule[] = [
  {
    match: /^242_json\.242_btn([1-4])$/,
    size: [76, 76],
    fixed: true,
    draw(g, w, h, [, n]) {
      const [motif, tone] = DEEDS[Number(n) - 1]!;
      badge(g, w, h, motif, '', 'up', tone);
    },
    keys: () => keys('242_btn'),
  },
  {
    // The same large, on a medal.
    match: /^242_json\.emblem([1-4])$/,
    size: [220, 220],
    fixed: true,
    draw(g, w, h, [, n]) {
      const [motif, tone] = DEEDS[Number(n) - 1]!;
      const [x, y, r] = [w / 2, h / 2, w / 2 - 8];
      inked(g, disc(x, y, r), glowing(g, x, y, r, gold.light, gold.plain, gold.dark), ink.brown, 5);
      fill(g, disc(x, y, r - 14), glowing(g, x, y, r - 14, tone.light, tone.plain, tone.dark));
      stroke(g, disc(x, y, r - 14), ink.brown, 3);
      drawMotif(g, motif, x, y, r * 1.25, tone === scarlet ? gold : scarlet);
    },
    keys: () => keys('emblem'),
  },
];
