/*
 * Reads a large XML text and asks for the rows of each table, against the browser's own parser.
 * The text is built once, before the measured function is returned, so only the reading counts.
 * Both sides check a count, which makes an incomplete result fail instead of looking fast.
 */
import { DataFile } from '../../../src/core/tables/DataFile';
import type { Case } from '../case';

const TABLES = 100;
const ROWS = 290;
const COLUMNS = 14;

/** 10 MB with the usual mix of numbers, short texts and marked-up ones. */
function dataFile(): string {
  // Columns 3 and 9 hold item marks, columns 0, 6 and 12 escaped markup, the others numbers: row 2
  // has 8 in column 4.
  const cell = (row: number, column: number) => {
    if (column % 3) return row * column;
    return column % 2 ? `[item:${row}:${column}]` : `&lt;b>武将${row}&lt;/b>的说明`;
  };
  const columns = Array.from({ length: COLUMNS }, (_, i) => i);
  const rows = Array.from({ length: ROWS }, (_, row) => {
    const cells = columns.map((i) => `<column${i}>${cell(row, i)}</column${i}>`);
    return `<row>${cells.join('')}</row>`;
  }).join('\n');
  const tables = Array.from({ length: TABLES }, (_, i) => `<table${i}>\n${rows}\n</table${i}>`);
  return `<root><tables>${tables.join('\n')}</tables></root>`;
}

export default {
  name: 'a data file of 10 MB, every row of it',
  limit: 0.25,
  frames: 1,

  ours() {
    const xml = dataFile();
    return () => {
      const file = new DataFile(xml);
      // Asks for every table, so that work put off until a table is needed is measured too.
      for (let i = 0; i < TABLES; i++) {
        if (file.rows(`table${i}`)?.length !== ROWS) throw new Error('rows are missing');
      }
    };
  },

  bare() {
    const xml = dataFile();
    return () => {
      const tables = new DOMParser().parseFromString(xml, 'text/xml').documentElement.firstElementChild;
      if (tables?.childElementCount !== TABLES) throw new Error('tables are missing');
    };
  },
} satisfies Case;
