import { type Row, readRows, tableNames } from '../tables/pack';

export type { Row };

const read = new Map<string, readonly Row[]>();

/** The rows of a sandbox table. Empty when there is no such table. */
export function rows(table: string): readonly Row[] {
  let known = read.get(table);
  if (!known) {
    known = readRows(table);
    read.set(table, known);
  }
  return known;
}

/** A row that names a picture, and the table that has it. */
export interface Depicted {
  table: string;
  row: Row;
}

const columns = ['pic', 'icon', 'mc', 'background'];
let depicted: ReadonlyMap<string, Depicted> | undefined;

/**
 * Rows by the name of their picture. Heroes, pets and treasures come first, because their fragments name the same
 * picture.
 */
export function records(): ReadonlyMap<string, Depicted> {
  if (depicted) return depicted;
  const found = new Map<string, Depicted>();
  const first = ['hero_list', 'monster_model', 'hero_skin', 'pet_main', 'treasure_main'];
  for (const table of [...first, ...tableNames().filter((name) => !first.includes(name))])
    for (const row of rows(table))
      for (const column of columns) {
        const name = row[column];
        if (name && /^\w+$/.test(name) && !/^\d+$/.test(name) && !found.has(name))
          found.set(name, { table, row });
      }
  depicted = found;
  return found;
}
