import type { MotifName } from '../draw/motifs';
import { gold, purple, scarlet, type Tone } from '../draw/pen';
import { badge } from './byUse';
import type { Rule } from './rule';

/** The icons beside a player's progress in the campaign and in the three arenas. */
const FEATS: [MotifName, Tone][] = [
  ['flag', scarlet],
  ['swords', gold],
  ['medal', purple],
  ['trophy', gold],
];

export const profileRules: Rule[] = [
  {
    match: /^227_json\.227_1_([1-4])$/,
    size: [84, 84],
    fixed: true,
    draw(g, w, h, [, feat]) {
      const [motif, tone] = FEATS[Number(feat) - 1]!;
      badge(g, w, h, motif, '', 'up', tone);
    },
    keys: () => FEATS.map((_, i) => `227_json.227_1_${i + 1}`),
  },
];
