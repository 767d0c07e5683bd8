/*
 * Paints the two states of a letter and gives two backgrounds their size and keys, while the
 * painting of those is left to the shared `byUse`.
 */
import { drawSign } from '../draw/buttons';
import { drawMotif } from '../draw/motifs';
import { grey, scarlet } from '../draw/pen';
import { byUse } from './byUse';
import type { Rule } from './rule';

/** The letters in the list of mails: sealed, or opened once the mail was read. */
export const mailRules: Rule[] = [
  {
    match: /^212_json\.212_([12])$/,
    size: [44, 40],
    draw(g, w, h, [, state]) {
      // State 2 means read: the letter turns grey and gets a green tick over its lower right part.
      const read = state === '2';
      drawMotif(g, 'letter', w / 2, h / 2, Math.min(w, h) * 1.1, read ? grey : scarlet);
      if (read) drawSign(g, w * 0.76, h * 0.7, h * 0.5, 'check', '#8ef0b0');
    },
    keys: () => ['212_json.212_1', '212_json.212_2'],
  },
  {
    match: /^212_json\.(212_bg[12])$/,
    size: [320, 190],
    draw: (g, w, h, [, name = ''], use) => byUse(g, w, h, '212', name, use),
    keys: () => ['212_json.212_bg1', '212_json.212_bg2'],
  },
];
