/*
 * Checks how numbered texts and error texts are looked up, filled with arguments and broken into
 * lines. The first test asks before any table is there, so it must see that a miss isn't
 * remembered.
 */
import { expect, test } from 'vitest';
import { useTables } from '../../../sandbox/tables/useTables';
import { escapeMarkup, parseMarkup } from '../../engine';
import { errorText } from './errorTexts';
import { LanguageManager, lineBreaks } from './LanguageManager';

test('texts are found by id, with their arguments, once the table is there', () => {
  expect([LanguageManager.getInstance().getLanguage(1000002), errorText(1352)]).toEqual(['', undefined]);
  useTables({
    client_language: [
      { id: 1000002, value: '确定' },
      { id: 1000003, value: '{2}胜{1}[br]{1}败，{3}$&' },
    ],
    client_error: [
      { nr: 1352, words: '元宝[br]不足' },
      { nr: 1353, words: '' },
    ],
  });
  const language = LanguageManager.getInstance();
  expect(language.getLanguage('1000002')).toBe('确定');
  // The argument '$&' must appear as it is, which a plain replacement string would not ensure.
  // `{3}` has no argument and becomes empty.
  expect(language.getLanguage(1000003, '$&', 5)).toBe('5胜$&\n$&败，$&');
  expect(language.getLanguage(1000003)).toContain('{1}');
  expect(language.getLanguage(1)).toBe('');
  expect([errorText(1352), errorText('1353'), errorText(1)]).toEqual(['元宝\n不足', undefined, undefined]);
});

test("a text that a player has written can't add a line break", () => {
  // Escaping comes first, so `lineBreaks` finds only the last '[br]'.
  const [run, ...others] = parseMarkup(lineBreaks(`${escapeMarkup('<b>[br]&amp;')}[br]`));
  expect([run, others]).toEqual([{ text: '<b>[br]&amp;\n' }, []]);
});
