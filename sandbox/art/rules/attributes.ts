/*
 * Draws the small attribute icons, taking motif and tone from one table. Adding an entry to it
 * also adds the key, since `keys` is derived from the table.
 */
import { drawMotif, type MotifName } from '../draw/motifs';
import { blue, cyan, gold, jade, orange, purple, scarlet, type Tone } from '../draw/pen';
import type { Rule } from './rule';

/** The icon of each attribute, by the attribute's code. */
const SIGNS: Record<string, [MotifName, Tone]> = {
  att: ['sword', scarlet],
  def: ['shield', blue],
  m_def: ['shield', purple],
  hp: ['heart', scarlet],
  fury_base: ['fire', scarlet],
  hit: ['bow', orange],
  miss: ['wind', cyan],
  crt: ['bolt', gold],
  crt_res: ['helmet', blue],
  cdmg: ['swords', orange],
  block: ['armour', cyan],
  block_res: ['hammer', orange],
  skill_add: ['book', scarlet],
  skill_res: ['book', blue],
  control: ['key', gold],
  leech: ['gourd', scarlet],
  heal: ['herb', jade],
  prd: ['armour', blue],
  mrd: ['armour', purple],
};

export const attributeRules: Rule[] = [
  {
    match: /^203_json\.of_(\w+)$/,
    size: [36, 36],
    fixed: true,
    draw(g, w, h, [, code = '']) {
      // The pattern accepts any word, so a code without an entry gets a gold star instead of
      // failing. Related attributes share a motif and differ in tone, as `def` and `m_def` do.
      const [motif, tone] = SIGNS[code] ?? ['star', gold];
      drawMotif(g, motif, w / 2, h / 2, Math.min(w, h) * 0.96, tone);
    },
    keys: () => Object.keys(SIGNS).map((code) => `203_json.of_${code}`),
  },
];
