import { only, onlyIfMade } from '../util/only';
import { getXML } from './dataFiles';
import { initObject, type RecordClass, readRow } from './record';

export type Key = string | number;

/**
 * Reads one data table into records, by their key. Rows of whole-number keys come in ascending order, others in
 * the order of the table; a later row with an equal key takes the place of the earlier one.
 */
export abstract class Table<V extends object> {
  readonly list: Record<Key, V | undefined> = Object.create(null);
  private readonly key: (keyof V)[];

  /** Several key fields make one key, joined by "_": level 12 and type 3 lie under "12_3". */
  constructor(
    private readonly table: string,
    protected readonly type: RecordClass<V>,
    ...key: (keyof V & string)[]
  ) {
    this.key = key;
  }

  /** Reads the table. Again after new data came: new rows replace the old ones, rows that are gone stay. */
  show(): void {
    for (const row of getXML(this.table) ?? []) this.add(readRow(row, this.type.columns, new this.type()));
  }

  protected add(vo: V): void {
    this.list[this.key.map((field) => vo[field]).join('_')] = vo;
  }

  /** The stored records themselves. */
  protected get rows(): V[] {
    return Object.values(this.list) as V[];
  }

  /** A record of the caller's own; an empty one for a key that the table lacks. */
  protected copy(key: Key): V {
    const copy = new this.type();
    initObject(copy, this.list[key]);
    return copy;
  }
}

/** The usual reader: hands out copies by key. */
export abstract class Definition<V extends object> extends Table<V> {
  /** A record of the caller's own; an empty one for a key that the table lacks. */
  getVo(key: Key): V {
    return this.copy(key);
  }
}

/** The one reader of a class, which reads its table at its first use. */
export function reader<T extends { show(): void }>(type: new () => T): T {
  const known = onlyIfMade(type);
  if (known) return known;
  const made = only(type);
  made.show();
  return made;
}
