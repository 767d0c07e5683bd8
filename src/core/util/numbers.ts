import type { Color, TextRun } from '../../engine';
import { lang } from '../text/lang';

const WAN = 10_000;
const YI = 100_000_000;

/** Shortens a number: from `fromWan` on it counts in ten thousands, from `fromYi` on in hundred millions. */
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
  // One decimal, cut off and not rounded.
  if (n >= fromWan) return `${letters ? Math.floor(n / WAN) : Math.floor(n / 1000) / 10}${wan}`;
  return String(n);
}

/**
 * "12.3万" from 100,000 on, "5亿2000万" from a hundred million on. `letters` writes w and y for the units, and `rest`
 * adds the 万 after the 亿. A number that the server left out is 0.
 */
export const getNumberStr = (n = 0, letters = false, rest = true): string =>
  shortNumber(n, 100_000, 100_000_000, letters, rest);

/** Like `getNumberStr`, but counts in 万 from 10,000 on, and in 亿 from a billion on. */
export const getNumberStr1 = (n = 0, letters = false, rest = true): string =>
  shortNumber(n, 10_000, 1_000_000_000, letters, rest);

/** Colour of a number that is too small, on dark grounds. */
const LACK = 0xff9a86;

const countWith =
  (write: (n: number) => string) =>
  (have: number, need: number, short: Color = LACK, enough: Color = 0xffffff): TextRun[] => [
    { text: write(have), color: have < need ? short : enough },
    { text: `/${write(need)}` },
  ];

/** "3/10": what the player has, and what is needed. The first number has its own colour if it is too small. */
export const getCountStr = countWith(getNumberStr1);

/** Like `getCountStr`, with numbers as `getNumberStr` writes them. */
export const getCountStr3 = countWith(getNumberStr);

/** Like `getCountStr`, for parchment. */
export const getCountStr1 = (have: number, need: number): TextRun[] =>
  getCountStr(have, need, 0xc8342c, 0x4a2e1c);

/** Like `getCountStr`, with words before the numbers. */
export const getCountStr4 = (
  prefix: string,
  have: number,
  need: number,
  short: Color = LACK,
  enough: Color = 0xffffff,
): TextRun[] => [{ text: prefix }, ...getCountStr(have, need, short, enough)];
