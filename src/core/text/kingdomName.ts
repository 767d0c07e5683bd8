import { lang } from './lang';

/** The name of the first kingdom is the next text. As the label of a tab it has blanks between its characters. */
const KINGDOMS = 1001194;

/** The kingdom of a hero, a monster or a tower, 1 to 4, for running text: "魏国". */
export const kingdomName = (country: number | string): string =>
  lang(KINGDOMS + Number(country)).replace(/\s/g, '');
