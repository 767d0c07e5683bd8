/** Gives a class or the like: at once, or with `import()` for what has a script of its own. */
export type Load<T> = () => T | Promise<T>;

const loaded = new Map<Load<unknown>, unknown>();

/** What has come already, or nothing; asking loads nothing. */
export function ifLoaded<T>(load: Load<T>): T | undefined {
  return loaded.get(load) as T | undefined;
}

/** Runs `then` in the same call when nothing has to be fetched, otherwise when it has come; or `failed`. */
export function whenLoaded<T>(load: Load<T>, then: (it: T) => void, failed?: (error: unknown) => void): void {
  const it = ifLoaded(load) ?? load();
  if (!(it instanceof Promise)) {
    loaded.set(load, it);
    then(it);
    return;
  }
  it.then((value) => {
    loaded.set(load, value);
    then(value);
  }, failed ?? console.error);
}
