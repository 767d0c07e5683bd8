import { lang } from '../../core/text/lang';
import type { TextRun } from '../../engine';
import type { CrossServiceData } from './CrossServiceData';

/** The zone and the servers that belong to it. */
export function zoneRuns({ zone, zoneRange }: CrossServiceData): TextRun[] {
  if (!zoneRange) return [];
  return [{ text: lang(1005201), bold: true }, { text: lang(1005202, zone, ...zoneRange) }];
}
