import { BaseEvent, Dispatcher } from '../Dispatcher';

declare module '../Dispatcher' {
  interface EventMap {
    /** The records of a collection have changed. */
    records: BaseEvent;
  }
}

/** The records of a list, over the caller's own array: after changing that in place, call `refresh`. */
export class Collection<T = unknown> extends Dispatcher {
  constructor(private array: readonly T[] = []) {
    super();
  }

  get source(): readonly T[] {
    return this.array;
  }
  set source(value: readonly T[]) {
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
    this.emit(new BaseEvent('records'));
  }
}
