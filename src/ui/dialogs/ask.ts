import { panel } from '../../core/panels';
import type { TextRun } from '../../engine';
import type { Question } from './Alert';

/**
 * Asks the player a question, or only tells them something with `onlyOk`. While one question is open, the next ones
 * wait.
 */
export function ask(text: string | TextRun[] | undefined, question: Question = {}): void {
  panel('Alert')?.show(text, question);
}
