import { BaseEvent, Dispatcher } from '../Dispatcher';

declare module '../Dispatcher' {
  interface EventMap {
    /** Records of a collection changed. */
    records: RecordsEvent;
  }
}

export class RecordsEvent extends BaseEvent {
  constructor(
    /** The first record that is another one now, or has changed, and the last; −1 for the end. */
    readonly from = 0,
    readonly to = -1,
  ) {
    super('records');
  }
}

/**
 * The records of a list, over the caller's own array: after changing that in place, call `refresh`.
 * The other operations change the array too and tell the list by themselves.
 */
export class Collection<T = unknown> extends Dispatcher {
  constructor(private array: T[] = []) {
    super();
  }

  get source(): T[] {
    return this.array;
  }
  set source(value: T[]) {
    this.array = value;
    this.refresh();
  }

  get length(): number {
    return this.array.length;
  }

  itemAt(index: number): T | undefined {
    return this.array[index];
  }

  indexOf(item: T): number {
    return this.array.indexOf(item);
  }

  /** Every cell draws its record again, changed or not. */
  refresh(): void {
    this.emit(new RecordsEvent());
  }

  add(item: T): void {
    this.addAt(item, this.array.length);
  }

  addAt(item: T, index: number): void {
    const at = Math.max(0, Math.min(index, this.array.length));
    this.array.splice(at, 0, item);
    this.emit(new RecordsEvent(at));
  }

  replaceAt(item: T, index: number): void {
    if (!(index in this.array)) return;
    this.array[index] = item;
    this.emit(new RecordsEvent(index, index));
  }

  /** Returns the record, or nothing when there is none. */
  removeAt(index: number): T | undefined {
    if (!(index in this.array)) return undefined;
    const [item] = this.array.splice(index, 1);
    this.emit(new RecordsEvent(index));
    return item;
  }

  removeAll(): void {
    this.array.length = 0;
    this.refresh();
  }
}
