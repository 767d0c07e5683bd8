import { getXML } from '../tables/dataFiles';
import { lineBreaks } from './LanguageManager';

let texts: Map<number, string> | undefined;

/** The text of an error code of the server or the client, or nothing for a code that has none. */
export function errorText(code: number | string): string | undefined {
  texts ??= readErrorTexts();
  return texts.get(Number(code));
}

/** Reads the table again; the first `errorText` does so by itself. */
export function readErrorTexts(): Map<number, string> {
  texts = new Map();
  for (const row of getXML('client_error') ?? []) {
    // Only the order of its two columns is fixed, not their names.
    const [code, text] = Object.values(row);
    if (text) texts.set(Number(code), lineBreaks(text));
  }
  return texts;
}
