import type { Change } from './reportItems';

/** Letter that draws a word in the words' font, by the type of the change. */
const WORDS: Partial<Record<number, string>> = {
  3: 'k',
  4: 'p',
  5: 'g',
  6: 'l',
  7: 'a',
  8: 'c',
  9: 'i',
  10: 'e',
  11: 'h',
  12: 'w',
  16: 'j',
  19: 'm',
  20: 'n',
  21: 'o',
  22: 'q',
  23: 'r',
  24: 'n',
  25: 'x',
};
/** Types with three words, chosen by `rt`: the word for -1, and the one for no `rt`. `WORDS` has the one for 1. */
const VARIANTS: Partial<Record<number, [bad: string, other: string]>> = { 7: ['f', 'd'], 22: ['z', 'y'] };

export interface HurtVo extends Change {}

/** A change of health, and the word that is shown with it. */
export class HurtVo {
  constructor(change: Change) {
    Object.assign(this, change);
  }

  /** The letter that draws the word; empty for none. */
  get att(): string {
    const [bad, other] = VARIANTS[this.type] ?? [];
    if (!bad || !other || this.rt === 1) return WORDS[this.type] ?? '';
    return this.rt === -1 ? bad : other;
  }
}
