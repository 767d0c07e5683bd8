import { getXML } from '../tables/dataFiles';
import { lineBreaks } from './LanguageManager';

/** Error code for too little gold. Its text leads to where gold can be bought. */
export const NO_GOLD = 1352;

let known: Map<number, string> | undefined;

/** The text of an error code of the server or the client; undefined for a code that has none. */
export function errorText(code: number | string): string | undefined {
  return (known ?? readErrorTexts()).get(Number(code));
}

/** Reads the table again. `errorText` calls it until the table is there. */
export function readErrorTexts(): Map<number, string> {
  const rows = getXML('client_error');
  const texts = new Map<number, string>();
  for (const row of rows ?? []) {
    // The order of the two columns is fixed, their names are not.
    const [code, text] = Object.values(row);
    if (text) texts.set(Number(code), lineBreaks(text));
  }
  if (rows) known = texts;
  return texts;
}
