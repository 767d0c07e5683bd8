/*
 * Draws the arena's page, its icons, the pedestals, the grade badges and the stamps for past
 * fights. The captured part of a key selects the tone, tier or text, and the pattern itself limits
 * which values can reach the lookups.
 */
import { gradeBadge } from '../draw/grades';
import { brushStroke } from '../draw/ornaments';
import { blue, gold, ink, jade, orange, scarlet, type Tone, write } from '../draw/pen';
import { fightingRing, pedestal } from '../draw/ring';
import { signs } from './byUse';
import { type Rule, range } from './rule';

const PEDESTALS: Record<string, Tone> = {
  own: jade,
  other: scarlet,
};

/** Stamps on opponents of the graded arena: the player lost narrowly, or has beaten them. */
const ENDS: Record<string, [text: string, colour: string]> = {
  10: ['惜败', '#8fa6bc'],
  11: ['已击败', '#ffd76a'],
};

export const arenaRules: Rule[] = [
  { match: /^211_ring_jpg$/, size: [640, 1136], draw: fightingRing },
  signs('211', 76, {
    rewards: ['chest', gold],
    ranking: ['trophy', gold],
    records: ['book', orange],
    rules: ['scroll', gold],
    defence: ['shield', blue],
  }),
  {
    match: /^211_json\.(own|other)$/,
    size: [168, 74],
    fixed: true,
    // The `!` holds because the pattern admits just the two keys of `PEDESTALS`; a new side needs
    // an entry there, in the pattern and in `keys`.
    draw: (g, w, h, [, whose = '']) => pedestal(g, w, h, PEDESTALS[whose]!),
    keys: () => ['211_json.own', '211_json.other'],
  },
  {
    match: /^211_json\.211_([1-6])$/,
    size: [140, 132],
    fixed: true,
    draw: (g, w, h, [, tier]) => gradeBadge(g, w, h, Number(tier)),
    keys: () => range(1, 6).map((tier) => `211_json.211_${tier}`),
  },
  {
    match: /^211_json\.211_(10|11)$/,
    size: [120, 60],
    fixed: true,
    draw(g, w, h, [, end = '']) {
      const [text, colour] = ENDS[end]!;
      brushStroke(g, 0, 4, w, h - 8, ink.black, text, 0.8);
      // At a height of 60 the text is 33.6 high, so three characters take about 101 of the 104
      // points allowed.
      write(g, text, w / 2, h / 2, { size: h * 0.56, fill: colour, fit: w - 16 });
    },
    keys: () => ['211_json.211_10', '211_json.211_11'],
  },
];
