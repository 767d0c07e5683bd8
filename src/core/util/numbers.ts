import { lang } from '../text/lang';

const WAN = 10_000;
const YI = 100_000_000;

/** Shortens a number from `fromWan` on with the word for ten thousand, from `fromYi` on with that for 10⁸. */
export function shortNumber(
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
