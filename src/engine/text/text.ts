import type { TextRun } from './markup';

export type TextAlign = 'left' | 'center' | 'right';
export type TextValign = 'top' | 'middle' | 'bottom';

/** How much of the free room lies before the text. */
export const SHARE = { left: 0, top: 0, center: 0.5, middle: 0.5, right: 1, bottom: 1 };

/** What a label can show: plain text, a number, styled runs or nothing. */
export type TextValue = string | number | readonly TextRun[] | null | undefined;

export function isRuns(value: TextValue): value is readonly TextRun[] {
  return Array.isArray(value);
}

export function plainText(value: TextValue): string {
  if (isRuns(value)) return value.map((run) => run.text).join('');
  return value === null || value === undefined ? '' : String(value);
}
