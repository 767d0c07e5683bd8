/** Keeps objects that are not needed at the moment, so that the next use need not make new ones. */
export class Pool<T> {
  private readonly idle: T[] = [];

  constructor(private readonly make: () => T) {}

  take(): T {
    return this.idle.pop() ?? this.make();
  }

  give(one: T): void {
    if (!this.idle.includes(one)) this.idle.push(one);
  }
}
