import { resources } from '../../engine';

/** Runs at once when everything is loaded, else when the last resource has come. A screen that waits for it goes `first`. */
export function loadAll(keys: readonly string[], done: () => void, first = false): void {
  const missing = keys.filter((key) => !resources.isLoaded(key));
  if (missing.length === 0) {
    done();
    return;
  }
  let left = missing.length;
  const arrived = () => {
    if (--left === 0) done();
  };
  for (const key of missing) {
    if (first) resources.loadFirst(key, arrived);
    else resources.load(key, arrived);
  }
}

/** What a screen still waits for: nothing when all of it is there. */
export type Coming = Promise<unknown> | undefined;

/** Fetches what a screen begins with, see `furnish` of `UIComponent`. */
export function fetchFirst(...keys: string[]): Coming {
  const missing = keys.filter((key) => resources.has(key) && !resources.isLoaded(key));
  return missing.length > 0 ? new Promise<void>((done) => loadAll(missing, done, true)) : undefined;
}

/** All of what may have to come. */
export function together(...coming: Coming[]): Coming {
  return coming.some((one) => one) ? Promise.all(coming) : undefined;
}

export const clipFiles = (name: string) => [`${name}_ske_json`, `${name}_tex_json`, `${name}_tex_png`];

/** Fetches clips that will play the moment they are asked for. What the screen shows before comes first. */
export function fetchClips(...names: string[]): void {
  for (const file of names.flatMap(clipFiles)) resources.loadLast(file);
}
