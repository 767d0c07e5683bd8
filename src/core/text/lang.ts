import type { Words } from '../../engine';
import { type Argument, LanguageManager } from './LanguageManager';

/**
 * A text of the game by its number. The values replace `{1}`, `{2}` in it. If the game's tables have no such text,
 * pass the words themselves: `lang('第{1}关', stage)`.
 *
 * Texts that never change belong in the skin, by number or in words: `heading({ lang: 1006008 })`,
 * `heading({ lang: '更换' })`.
 */
export function lang(id: Words, ...values: Argument[]): string {
  return LanguageManager.getInstance().getLanguage(id, ...values);
}

/** Words in a colour, for a label's `html`. Use `escapeMarkup` first on what players have written. */
export const coloured = (color: string, value: string | number) => `<font color='${color}'>${value}</font>`;
/** A value within a text on parchment, in a green that stands out there. */
export const green = (value: string | number) => coloured('#148711', value);
/** Like `green`, for dark grounds. */
export const greenOnDark = (value: string | number) => coloured('#9dff8a', value);
