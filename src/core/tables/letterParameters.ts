import { escapeMarkup } from '../../engine';
import { kingdomName } from '../text/kingdomName';
import { lang } from '../text/lang';
import { TimeUtil } from '../time/TimeUtil';
import { logParameter } from './logParameters';

/** What stands in one place of a letter. */
export interface LetterPart {
  text: string;
  /** It needs no brackets. */
  bare?: boolean;
}

type Render = (value: string) => readonly LetterPart[];

const plain: Render = (value) => [{ text: escapeMarkup(value) }];
/** A heading with a place of its own, and the value. */
const headed =
  (heading: number): Render =>
  (value) => [{ text: lang(heading) }, ...plain(value)];

/** Letters count these in their own way. */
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

/** What the values of a letter are in its text, by their kinds; all other kinds are those of the logs. */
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
