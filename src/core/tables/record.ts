import { ObjectUtil } from '../util/ObjectUtil';
import type { Row } from './DataFile';

/** How to turn the text of a column into the value of a field. Without `column`, the column has the field's name. */
export interface Column<T> {
  column?: string;
  read(text: string): T;
  /** The field's value in a record without a row. */
  empty: T;
}

export type Columns = Record<string, Column<unknown>>;
export type Fields<C extends Columns> = {
  -readonly [K in keyof C]: C[K] extends Column<infer T> ? T : never;
};

/** A record class, with the columns that its fields come from. */
export interface RecordClass<V extends object> {
  new (): V;
  readonly columns: Columns;
}

/** A text column. */
export const text = (column?: string): Column<string> => ({ column, read: (value) => value, empty: '' });

/** A number column. An empty text is 0, and letters are NaN. */
export const num = (column?: string): Column<number> => ({ column, read: Number, empty: 0 });

/** A column that holds a share in ten-thousandths: 500 is 0.05. */
export const share = (column?: string): Column<number> => ({
  column,
  read: (value) => Number(value) / 10000,
  empty: 0,
});

type Made<V> = new () => V;

/**
 * The base of a record: `class ChestVo extends record({ id: num(), itemId: num('item') }) {}`. In a record without a
 * row the fields are '' and 0, so a screen shows an empty place.
 */
export function record<C extends Columns>(columns: C): Made<Fields<C>> & { readonly columns: C };
export function record<C extends Columns, B extends object>(
  columns: C,
  base: Made<B>,
): Made<B & Fields<C>> & { readonly columns: C };
export function record(columns: Columns, base: Made<object> = Object) {
  class Record extends base {
    static readonly columns = columns;
  }
  for (const [field, { empty }] of Object.entries(columns)) {
    // Not enumerable, because loops over a record's fields should see only what was set.
    Object.defineProperty(Record.prototype, field, { value: empty, writable: true, configurable: true });
  }
  return Record;
}

/** Fills the fields of a record from a row. */
export function readRow<V extends object>(row: Row, columns: Columns, into: V): V {
  const fields = into as Record<string, unknown>;
  for (const field in columns) {
    const column = columns[field] as Column<unknown>;
    fields[field] = column.read(getXMLByName(row, column.column ?? field));
  }
  return into;
}

/** The text of one column of a row; empty if the row lacks it. */
export function getXMLByName(row: Row | undefined, column: string): string {
  return row?.[column] ?? '';
}

/** Copies all fields of the source to the target. Lists and plain records in them are copied, too. */
export function initObject<T extends object>(target: T | undefined, source: object | undefined): void {
  if (!target || !source) return;
  for (const [field, value] of Object.entries(source)) {
    try {
      (target as Record<string, unknown>)[field] = ObjectUtil.baseClone(value);
    } catch (error) {
      console.warn(`The field ${field} cannot be set`, error);
    }
  }
}
