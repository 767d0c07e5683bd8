import { lang } from '../../../core/text/lang';
import { AutoUtil } from '../../../ui/AutoUtil';

/** The first ranking. Texts and pictures go by the place after it. */
export const FIRST = 101;
const NAMES = 1004300;
const VALUES = 1004318;
const ORDINALS = 1004326;

export const titleOf = (ranking: number): string => lang(NAMES + ranking - FIRST);

/** What players are ranked by, in words: "30级". */
export const valueText = (ranking: number, value: number): string =>
  lang(VALUES + ranking - FIRST, AutoUtil.getNumberStr(value));

/** A day in words: "四". */
export const dayText = (day: number): string => lang(ORDINALS).split(';')[day - 1] ?? String(day);
