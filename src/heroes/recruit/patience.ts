import { lang } from '../../core/text/lang';
import type { TextRun } from '../../engine';
import { tint } from '../../ui/kit';

/** "再招12次必得神将", with the number in gold. Empty while the number is unknown. */
export function patience(draws: number | undefined): TextRun[] {
  if (!draws) return [];
  const [before = '', after = ''] = lang(1002903, '\n').split('\n');
  return [{ text: before }, { text: ` ${draws} `, color: tint.gold }, { text: after }];
}
