import type { Words } from '../../engine';
import { type Argument, LanguageManager } from './LanguageManager';

/**
 * A text of the game by its number; the values take the places of `{1}`, `{2}` in it. Where the game's tables have
 * none, the words stand here: `lang('第{1}关', stage)`. Texts that never change stand in the skin instead, in the
 * same two ways: `heading({ lang: 1006008 })`, `heading({ lang: '更换' })`.
 */
export function lang(id: Words, ...values: Argument[]): string {
  return LanguageManager.getInstance().getLanguage(id, ...values);
}

/** Words in a colour, for a label's `html`. What players have written goes through `escapeMarkup` first. */
export const coloured = (color: string, value: string | number) => `<font color='${color}'>${value}</font>`;
/** What a text fills in, in the green that stands out on parchment. */
export const green = (value: string | number) => coloured('#148711', value);
/** The same on dark grounds. */
export const greenOnDark = (value: string | number) => coloured('#9dff8a', value);
