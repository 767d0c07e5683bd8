import { missing } from '../util/missing';
import { only, onlyIfMade } from '../util/only';
import { files, getXML } from './dataFiles';
import { initObject, type RecordClass, readRow } from './record';

export type Key = string | number;
/** One value for each key field. */
type Keys<K extends string[]> = { [I in keyof K]: Key };

/**
 * The records of one data table, by their key. They come in ascending order if the keys are whole numbers, otherwise
 * in the order of the table. A later row with the same key replaces the earlier one.
 */
export abstract class Table<V extends object, K extends string[] = string[]> {
  /** The stored records. With several key fields, the values are joined by "_": "12_3" is level 12 and type 3. */
  readonly list: Record<Key, V | undefined> = Object.create(null);
  private all: readonly V[] | undefined;
  private readonly groups = new Map<keyof V, Map<unknown, V[]>>();

  constructor(
    readonly table: string,
    readonly type: RecordClass<V>,
    private readonly key: K,
  ) {}

  /** All stored records. Don't change them. */
  get rows(): readonly V[] {
    this.all ??= Object.values(this.list) as V[];
    return this.all;
  }

  /** A stored record. Don't change it. A key that the table lacks gives an empty record. */
  row(...key: Keys<K>): Readonly<V> {
    const row = this.list[key.join('_')];
    // With several key fields, one is often a level. Screens also ask for the level after the last one, which is no
    // fault.
    if (!row && key.length === 1 && Number(key[0])) missing(`row ${key[0]} of ${this.table}`);
    return row ?? new this.type();
  }

  /** The stored records with this value in a field: `by('shopId', 5)`. */
  by<F extends keyof V>(field: F, value: V[F]): readonly V[] {
    let groups = this.groups.get(field);
    if (!groups) {
      groups = new Map();
      for (const vo of this.rows) {
        const group = groups.get(vo[field]);
        if (group) group.push(vo);
        else groups.set(vo[field], [vo]);
      }
      this.groups.set(field, groups);
    }
    return groups.get(value) ?? [];
  }

  /**
   * Reads the table, and reads it again after the server has sent new data. New rows replace old ones. Rows that are
   * gone from the table stay.
   */
  show(): void {
    for (const row of getXML(this.table) ?? []) this.add(readRow(row, this.type.columns, new this.type()));
    this.all = undefined;
    this.groups.clear();
  }

  protected add(vo: V): void {
    this.list[this.key.map((field) => vo[field as keyof V]).join('_')] = vo;
  }
}

/** The usual reader of a table. It can also hand out copies of its records. */
export abstract class Definition<V extends object, K extends string[]> extends Table<V, K> {
  /** A copy that the caller may change; an empty record for a key that the table lacks. Use `row` to read only. */
  getVo(...key: Keys<K>): V {
    const copy = new this.type();
    initObject(copy, this.list[key.join('_')]);
    return copy;
  }
}

/**
 * Makes the reader of a table, in one line beside its record:
 *
 *     export class DropDefinition extends table('drop_list', DropVo, 'id') {}
 *
 *     DropDefinition.instance.row(7).client_reward
 *
 * A reader with methods of its own also needs `declare static readonly instance: DropDefinition`.
 */
export function table<V extends object, K extends (keyof V & string)[]>(
  name: string,
  type: RecordClass<V>,
  ...key: K
) {
  return class extends Definition<V, K> {
    static get instance(): Definition<V, K> {
      return reader(this);
    }

    constructor() {
      super(name, type, key);
    }
  };
}

/** Readers whose table was missing when they read it, each with the number of files that were open by then. */
const early = new WeakMap<object, number>();

/**
 * The single reader of a class. It reads its table at its first use, and again if the table was missing and another
 * file has been opened since.
 */
export function reader<T extends { show(): void }>(type: new () => T): T {
  const known = onlyIfMade(type);
  if (known && (early.get(known) ?? files.opened) === files.opened) return known;
  const made = only(type);
  const { missed } = files;
  made.show();
  if (files.missed > missed) early.set(made, files.opened);
  else early.delete(made);
  return made;
}
