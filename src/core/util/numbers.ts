import type { Color, TextRun } from '../../engine';
import { lang } from '../text/lang';

const WAN = 10_000;
const YI = 100_000_000;

/** Shortens a number from `fromWan` on with the word for ten thousand, from `fromYi` on with that for 10⁸. */
function shortNumber(
  n: number,
  fromWan: number,
  fromYi: number,
  letters: boolean,
  withRest: boolean,
): string {
  const wan = letters ? 'w' : lang(1000110);
  if (n >= fromYi) {
    const yi = letters ? 'y' : lang(1000111);
    const rest = Math.floor((n % YI) / WAN);
    return `${Math.floor(n / YI)}${yi}${withRest && rest > 0 ? `${rest}${wan}` : ''}`;
  }
  // One decimal, cut and not rounded.
  if (n >= fromWan) return `${letters ? Math.floor(n / WAN) : Math.floor(n / 1000) / 10}${wan}`;
  return String(n);
}

/** 12.3万, 5亿2000万: from 100,000 on, and with a rest from 亿 on. `letters`: w and y in place of words. What a server left out is 0. */
export const getNumberStr = (n = 0, letters = false, rest = true): string =>
  shortNumber(n, 100_000, 100_000_000, letters, rest);

/** The same from 10,000 on, and from one billion on. */
export const getNumberStr1 = (n = 0, letters = false, rest = true): string =>
  shortNumber(n, 10_000, 1_000_000_000, letters, rest);

/** Too little of something, on dark grounds. */
const LACK = 0xff9a86;

/** "3/10": what there is stands out when it is too little. */
export const getCountStr = (
  have: number,
  need: number,
  short: Color = LACK,
  enough: Color = 0xffffff,
): TextRun[] => [
  { text: getNumberStr1(have), color: have < need ? short : enough },
  { text: `/${getNumberStr1(need)}` },
];

/** The same on parchment. */
export const getCountStr1 = (have: number, need: number): TextRun[] =>
  getCountStr(have, need, 0xc8342c, 0x4a2e1c);

/** Like `getCountStr`, with numbers as `getNumberStr` writes them. */
export const getCountStr3 = (
  have: number,
  need: number,
  short: Color = LACK,
  enough: Color = 0xffffff,
): TextRun[] => [
  { text: getNumberStr(have), color: have < need ? short : enough },
  { text: `/${getNumberStr(need)}` },
];

/** Like `getCountStr`, with words before the numbers. */
export const getCountStr4 = (
  prefix: string,
  have: number,
  need: number,
  short: Color = LACK,
  enough: Color = 0xffffff,
): TextRun[] => [{ text: prefix }, ...getCountStr(have, need, short, enough)];
