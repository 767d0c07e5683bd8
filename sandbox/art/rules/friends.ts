/*
 * Hands `signs` four names for the prefix 224, each with its motif and tone.
 */
import { blue, gold, jade, scarlet } from '../draw/pen';
import { signs } from './byUse';
import type { Rule } from './rule';

export const friendRules: Rule[] = [
  signs('224', 76, {
    profile: ['scroll', gold],
    chat: ['letter', blue],
    receive: ['gift', jade],
    send: ['heart', scarlet],
  }),
];
