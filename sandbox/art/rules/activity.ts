import { drawMotif } from '../draw/motifs';
import { halo } from '../draw/ornaments';
import { blue, clear, cyan, gold, jade, orange, purple, scarlet, type Tone } from '../draw/pen';
import type { Rule } from './rule';

type Sign = readonly [motif: Parameters<typeof drawMotif>[1], tone: Tone];

/** The tabs of the events, by their frames. */
const signs: Record<string, Sign> = {
  '247_json.247_1': ['calendar', scarlet],
  '247_json.247_2': ['lantern', scarlet],
  '247_json.247_3': ['cart', gold],
  '247_json.247_4': ['chest', gold],
  '247_json.247_32': ['chest', scarlet],
  '247_json.247_33': ['chest', purple],
  '247_json.247_34': ['chest', jade],
  '247_json.247_5': ['ingot', gold],
  '247_json.247_6': ['tally', jade],
  '247_json.247_7': ['gift', purple],
  '247_json.247_8': ['flower', scarlet],
  '247_json.247_9': ['hammer', orange],
  '247_json.247_10': ['wheel', gold],
  '247_json.247_13': ['dice', cyan],
  '247_json.261_16a': ['wheel', scarlet],
  '247_json.247_n1_1': ['coin', gold],
  '247_json.247_n2_1': ['scroll', blue],
  '272_json.272_3': ['trophy', gold],
  '232_json.232_2': ['calendar', gold],
  '232_json.232_3': ['helmet', scarlet],
  '232_json.232_5': ['ingot', gold],
  '232_json.232_6': ['tally', purple],
};

export const activityRules: Rule[] = [
  {
    match: /^(?:247_json\.(?:247_(?:\d+|n\d_1)|261_16a)|272_json\.272_3|232_json\.232_\d)$/,
    fits: ([name]) => name in signs,
    size: [76, 76],
    draw(g, w, h, [name]) {
      const [motif, tone] = signs[name] ?? ['gift', scarlet];
      halo(g, w / 2, h / 2, w / 2, clear(tone.light, 0.7));
      drawMotif(g, motif, w / 2, h / 2, Math.min(w, h) * 0.92, tone);
    },
    keys: () => Object.keys(signs),
  },
];
