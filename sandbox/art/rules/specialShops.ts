import { drawMotif } from '../draw/motifs';
import { blue, gold, jade, purple, scarlet, type Tone } from '../draw/pen';
import type { Rule } from './rule';

type Sign = readonly [motif: Parameters<typeof drawMotif>[1], tone: Tone];

/** The tabs of the special shops: rare goods, dragon coins, the shop that takes them, and the heroes it sells. */
const signs: Record<string, Sign> = {
  a6: ['gem', purple],
  a7: ['coin', gold],
  a9: ['dragon', jade],
  a10: ['hero', scarlet],
};
/** The goods that change daily: weapons, heroes and supplies. */
const daily: Record<string, Sign> = { 1: ['swords', blue], 2: ['helmet', gold], 3: ['cart', scarlet] };

const sign = (of: Record<string, Sign>): Rule['draw'] => {
  return (g, w, h, [, name = '']) => {
    const [motif, tone] = of[name] ?? ['gem', purple];
    drawMotif(g, motif, w / 2, h / 2, Math.min(w, h), tone);
  };
};

export const specialShopRules: Rule[] = [
  {
    match: /^241_json\.241_(a\d+)$/,
    size: [76, 76],
    draw: sign(signs),
    keys: () => Object.keys(signs).map((name) => `241_json.241_${name}`),
  },
  {
    match: /^shoptab(\d)_png$/,
    size: [76, 76],
    draw: sign(daily),
    keys: () => Object.keys(daily).map((name) => `shoptab${name}_png`),
  },
];
