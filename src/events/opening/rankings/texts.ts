import { lang } from '../../../core/text/lang';
import { AutoUtil } from '../../../ui/AutoUtil';

/** Id of the first ranking. Texts and pictures are numbered by the distance from it. */
export const FIRST = 101;
const NAMES = 1004300;
const VALUES = 1004318;
const ORDINALS = 1004326;

export const titleOf = (ranking: number): string => lang(NAMES + ranking - FIRST);

/** The ranked value with its unit, such as "30级". */
export const valueText = (ranking: number, value: number): string =>
  lang(VALUES + ranking - FIRST, AutoUtil.getNumberStr(value));

/** A day as a Chinese numeral, such as "四". */
export const dayText = (day: number): string => lang(ORDINALS).split(';')[day - 1] ?? String(day);
