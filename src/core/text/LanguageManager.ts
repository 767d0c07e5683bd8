import { texts, type Words } from '../../engine';
import { getXML } from '../tables/dataFiles';
import { missing } from '../util/missing';
import { only } from '../util/only';

export type Argument = string | number | undefined;

/** Puts line breaks into a text from a table, which writes them as "[br]". */
export function lineBreaks(text: string): string {
  return text.replaceAll('[br]', '\n');
}

/**
 * The texts that players read, by number. `{1}` in a text stands for the first argument, `{2}` for the second;
 * a text may use them in any order and more than once.
 */
export class LanguageManager {
  static getInstance(): LanguageManager {
    return only(LanguageManager);
  }

  private texts?: Map<number, string>;

  /**
   * The text with its arguments; empty for an id that the table lacks. An id that is not a number is itself the text.
   */
  getLanguage(id: Words, ...args: Argument[]): string {
    const texts = this.texts ?? this.initLanguage();
    const text = Number.isNaN(Number(id)) ? String(id) : texts.get(Number(id));
    if (text === undefined) missing(`the text ${id}`);
    return this.getReplaceString(text ?? '', ...args);
  }

  /** Puts the arguments into a given text. Without arguments the text stays as it is. */
  getReplaceString(text: string, ...args: Argument[]): string {
    if (args.length === 0) return text;
    return text.replace(/\{(\d+)\}/g, (_, place) => String(args[place - 1] ?? ''));
  }

  /** Reads the texts. `getLanguage` calls it until the table is there. */
  initLanguage(): Map<number, string> {
    const rows = getXML('client_language');
    const texts = new Map(rows?.map(({ id, value }) => [Number(id), lineBreaks(value ?? '')]));
    if (rows) this.texts = texts;
    return texts;
  }
}

texts.byId = (id) => LanguageManager.getInstance().getLanguage(id);
