import type { MotifName } from '../draw/motifs';
import { blue, gold, jade, orange, scarlet, type Tone } from '../draw/pen';
import { fightingRing, pedestal } from '../draw/ring';
import { badge } from './byUse';
import type { Rule } from './rule';

/** Where the signs of the ladder lead. */
const SIGNS: Record<string, [MotifName, Tone]> = {
  rewards: ['chest', gold],
  ranking: ['trophy', gold],
  records: ['book', orange],
  rules: ['scroll', gold],
  defence: ['shield', blue],
};

const PEDESTALS: Record<string, Tone> = {
  own: jade,
  other: scarlet,
};

export const arenaRules: Rule[] = [
  { match: /^211_ring_jpg$/, size: [640, 1136], draw: fightingRing },
  {
    match: /^211_json\.(rewards|ranking|records|rules|defence)$/,
    size: [76, 76],
    fixed: true,
    draw(g, w, h, [, sign = '']) {
      const [motif, tone] = SIGNS[sign]!;
      badge(g, w, h, motif, '', 'up', tone);
    },
  },
  {
    match: /^211_json\.(own|other)$/,
    size: [168, 74],
    fixed: true,
    draw: (g, w, h, [, whose = '']) => pedestal(g, w, h, PEDESTALS[whose]!),
    keys: () => ['211_json.own', '211_json.other'],
  },
];
