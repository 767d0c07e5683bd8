import { only, onlyIfMade } from '../util/only';
import { getXML, timesOpened } from './dataFiles';
import { initObject, type RecordClass, readRow } from './record';

export type Key = string | number;

/**
 * One data table as records, by their key. Rows of whole-number keys come in ascending order, others in the order
 * of the table; a later row with an equal key takes the place of the earlier one.
 */
export abstract class Table<V extends object> {
  private readonly records: Record<Key, V | undefined> = Object.create(null);
  private kept: readonly V[] | undefined;
  private found = false;
  /** A table that is not there is looked for again when another data file has come. */
  private searched = -1;
  private readonly key: (keyof V)[];

  /** Several key fields make one key, joined by "_": level 12 and type 3 lie under "12_3". */
  constructor(
    private readonly table: string,
    protected readonly type: RecordClass<V>,
    ...key: (keyof V & string)[]
  ) {
    this.key = key;
  }

  /** The stored records by their key; nothing for a key that the table lacks. */
  get list(): Readonly<Record<Key, V | undefined>> {
    if (!this.found && this.searched !== timesOpened()) this.show();
    return this.records;
  }

  /** All stored records, for reading only. */
  get rows(): readonly V[] {
    const { list } = this;
    this.kept ??= Object.values(list) as V[];
    return this.kept;
  }

  /** A stored record, for reading only; an empty one for a key that the table lacks. */
  row(...key: Key[]): Readonly<V> {
    return this.list[key.join('_')] ?? new this.type();
  }

  /** Reads the table. Again after new data came: new rows replace the old ones, rows that are gone stay. */
  show(): void {
    const rows = getXML(this.table);
    this.found = !!rows;
    this.searched = timesOpened();
    this.kept = undefined;
    for (const row of rows ?? []) this.add(readRow(row, this.type.columns, new this.type()));
  }

  protected add(vo: V): void {
    this.records[this.key.map((field) => vo[field]).join('_')] = vo;
  }

  /** The same as `row`, but a record of the caller's own. */
  protected copy(...key: Key[]): V {
    const copy = new this.type();
    initObject(copy, this.list[key.join('_')]);
    return copy;
  }
}

/** The usual reader: also hands out copies by key. */
export abstract class Definition<V extends object> extends Table<V> {
  /** A record of the caller's own; an empty one for a key that the table lacks. Who only reads takes `row`. */
  getVo(...key: Key[]): V {
    return this.copy(...key);
  }
}

/**
 * The reader of a table that needs nothing of its own, in one line beside its record:
 *
 *     export class DropDefinition extends table('drop_list', DropVo, 'id') {}
 *     DropDefinition.instance.row(7).client_reward
 */
export function table<V extends object>(name: string, type: RecordClass<V>, ...key: (keyof V & string)[]) {
  return class extends Definition<V> {
    static get instance(): Definition<V> {
      return only(this);
    }

    constructor() {
      super(name, type, ...key);
    }
  };
}

/** The one reader of a class, which reads its table at its first use. */
export function reader<T extends { show(): void }>(type: new () => T): T {
  const known = onlyIfMade(type);
  if (known) return known;
  const made = only(type);
  made.show();
  return made;
}
