type Made<T> = new () => T;

const made = new Map<Made<unknown>, unknown>();

/** The single object of a class, made at its first use: `static get instance() { return only(RulePanel); }`. */
export function only<T>(type: Made<T>): T {
  let one = made.get(type) as T | undefined;
  if (one === undefined) {
    one = new type();
    made.set(type, one);
  }
  return one;
}

/** Like `only`, but undefined if the object has not been used yet. */
export function onlyIfMade<T>(type: Made<T>): T | undefined {
  return made.get(type) as T | undefined;
}

/** All single objects made so far that are instances of a class. */
export function allMade<T>(type: abstract new () => T): T[] {
  return [...made.values()].filter((one): one is T => one instanceof type);
}

/** The single object of the class with this name; undefined if it has not been used yet. */
export function madeNamed(name: string): unknown {
  for (const [type, one] of made) if (type.name === name) return one;
  return undefined;
}

/** For tests that need fresh state: the next use of each class makes a new object. */
export function forgetAll(): void {
  made.clear();
}
