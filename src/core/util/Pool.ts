/** Keeps what comes and goes all the time, so that it need not be made anew. */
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
