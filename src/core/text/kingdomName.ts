import { lang } from './lang';

/**
 * Id of the text before the first kingdom's name. The names are made for tabs, with blanks between their characters.
 */
const KINGDOMS = 1001194;

/** The name of a kingdom, 1 to 4, for running text: "魏国". */
export const kingdomName = (country: number | string): string =>
  lang(KINGDOMS + Number(country)).replace(/\s/g, '');
