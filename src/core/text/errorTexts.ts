import { getXML } from '../tables/dataFiles';
import { lineBreaks } from './LanguageManager';

/** Too little gold. This text leads to where it can be bought. */
export const NO_GOLD = 1352;

let known: Map<number, string> | undefined;

/** The text of an error code of the server or the client, or nothing for a code that has none. */
export function errorText(code: number | string): string | undefined {
  return (known ?? readErrorTexts()).get(Number(code));
}

/** Reads the table again; `errorText` does so by itself until it is there. */
export function readErrorTexts(): Map<number, string> {
  const rows = getXML('client_error');
  const texts = new Map<number, string>();
  for (const row of rows ?? []) {
    // Only the order of its two columns is fixed, not their names.
    const [code, text] = Object.values(row);
    if (text) texts.set(Number(code), lineBreaks(text));
  }
  if (rows) known = texts;
  return texts;
}
