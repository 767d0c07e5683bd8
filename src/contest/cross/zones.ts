import { lang } from '../../core/text/lang';
import type { TextRun } from '../../engine';

/** The text with a zone and its servers. */
export function zoneRuns(zone: number, range: readonly [number, number] | undefined): TextRun[] {
  if (!range) return [];
  return [{ text: lang(1005201), bold: true }, { text: lang(1005202, zone, ...range) }];
}
