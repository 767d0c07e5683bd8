import { escapeMarkup } from '../../engine';
import { kingdomName } from '../text/kingdomName';
import { lang } from '../text/lang';
import { TimeUtil } from '../time/TimeUtil';
import { logParameter } from './logParameters';

/** The text for one place in a letter. */
export interface LetterPart {
  text: string;
  /** Whether it stands in the letter without brackets. */
  bare?: boolean;
}

type Render = (value: string) => readonly LetterPart[];

const plain: Render = (value) => [{ text: escapeMarkup(value) }];
/** Two parts, each with a place of its own: a heading and the value. */
const headed =
  (heading: number): Render =>
  (value) => [{ text: lang(heading) }, ...plain(value)];

/** Kinds of values that letters write in another way than the logs. */
const ownKinds: Readonly<Record<string, Render>> = {
  6: plain,
  11: (seconds) => [{ text: TimeUtil.getTimeString1(1000 * Number(seconds)) }],
  15: (value) => [{ text: `${escapeMarkup(value)}${lang(1003315)}`, bare: true }],
  16: plain,
  17: (n) => [{ text: lang(1005229 + Number(n)) }],
  18: plain,
  19: plain,
  29: (n) => [{ text: kingdomName(n), bare: true }],
  30: headed(1008824),
  31: headed(1008825),
  32: plain,
  33: plain,
  34: plain,
};

/** The values of a letter as they stand in its text. Kinds that are not listed here are written as in the logs. */
export function letterParameters(kinds: string, values: string): readonly LetterPart[] {
  const known = kinds.split(';');
  return values.split('#').flatMap((value, i) => {
    const kind = known[i] ?? '';
    const own = ownKinds[kind];
    if (own) return own(value);
    const text = logParameter(kind, value, {});
    return text === undefined ? [] : [{ text }];
  });
}
