import { missing } from '../util/missing';
import { only, onlyIfMade } from '../util/only';
import { files, getXML } from './dataFiles';
import { initObject, type RecordClass, readRow } from './record';

export type Key = string | number;
/** One key for each key field. */
type Keys<K extends string[]> = { [I in keyof K]: Key };

/**
 * One data table as records, by their key. Rows of whole-number keys come in ascending order, others in the order
 * of the table; a later row with an equal key takes the place of the earlier one.
 */
export abstract class Table<V extends object, K extends string[] = string[]> {
  /** The stored records. Several key fields make one key, joined by "_": level 12 and type 3 lie under "12_3". */
  readonly list: Record<Key, V | undefined> = Object.create(null);
  private all: readonly V[] | undefined;
  private readonly groups = new Map<keyof V, Map<unknown, V[]>>();

  constructor(
    readonly table: string,
    readonly type: RecordClass<V>,
    private readonly key: K,
  ) {}

  /** All stored records, for reading only. */
  get rows(): readonly V[] {
    this.all ??= Object.values(this.list) as V[];
    return this.all;
  }

  /** A stored record, for reading only; an empty one for a key that the table lacks. */
  row(...key: Keys<K>): Readonly<V> {
    const row = this.list[key.join('_')];
    // Of several keys one is a level or the like, which is also asked for beyond the last.
    if (!row && key.length === 1 && Number(key[0])) missing(`row ${key[0]} of ${this.table}`);
    return row ?? new this.type();
  }

  /** The stored records that have this value in a field: `by('shopId', 5)`. */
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

  /** Reads the table. Again after new data came: new rows replace the old ones, rows that are gone stay. */
  show(): void {
    for (const row of getXML(this.table) ?? []) this.add(readRow(row, this.type.columns, new this.type()));
    this.all = undefined;
    this.groups.clear();
  }

  protected add(vo: V): void {
    this.list[this.key.map((field) => vo[field as keyof V]).join('_')] = vo;
  }
}

/** The usual reader: also hands out copies. */
export abstract class Definition<V extends object, K extends string[]> extends Table<V, K> {
  /** A record of the caller's own; an empty one for a key that the table lacks. Who only reads takes `row`. */
  getVo(...key: Keys<K>): V {
    const copy = new this.type();
    initObject(copy, this.list[key.join('_')]);
    return copy;
  }
}

/**
 * The reader of a table, in one line beside its record:
 *
 *     export class DropDefinition extends table('drop_list', DropVo, 'id') {}
 *
 *     DropDefinition.instance.row(7).client_reward
 *
 * One with methods of its own adds `declare static readonly instance: DropDefinition`.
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

/** Readers that asked for a table before its file had come, and how many files had come by then. */
const early = new WeakMap<object, number>();

/** The one reader of a class. It reads its table at its first use, or as soon as the table is there. */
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
