import { type Argument, LanguageManager } from './LanguageManager';

/**
 * A text of the game by its number; the values take the places of `{1}`, `{2}` in it. Texts that never change
 * stand in the skin instead: `heading({ lang: 1006008 })`.
 */
export function lang(id: number | string, ...values: Argument[]): string {
  return LanguageManager.getInstance().getLanguage(id, ...values);
}
