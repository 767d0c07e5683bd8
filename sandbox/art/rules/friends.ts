import type { MotifName } from '../draw/motifs';
import { blue, gold, jade, scarlet, type Tone } from '../draw/pen';
import { badge } from './byUse';
import type { Rule } from './rule';

/** What can be done with a friend. */
const DEEDS: Record<string, [MotifName, Tone]> = {
  profile: ['scroll', gold],
  chat: ['letter', blue],
  receive: ['gift', jade],
  send: ['heart', scarlet],
};

export const friendRules: Rule[] = [
  {
    match: /^224_json\.(profile|chat|receive|send)$/,
    size: [76, 76],
    fixed: true,
    draw(g, w, h, [, deed = '']) {
      const [motif, tone] = DEEDS[deed]!;
      badge(g, w, h, motif, '', 'up', tone);
    },
    keys: () => Object.keys(DEEDS).map((deed) => `224_json.${deed}`),
  },
];
