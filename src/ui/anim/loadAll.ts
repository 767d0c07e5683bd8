import { resources } from '../../engine';

/**
 * Runs `done` when all resources have loaded, at once if they already have. With `first` they load before all others,
 * because a screen waits for them.
 */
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

/** What a screen still waits for, or undefined if everything is there. */
export type Coming = Promise<unknown> | undefined;

/** Loads resources that a screen needs before it opens, see `furnish` of `UIComponent`. */
export function fetchFirst(...keys: string[]): Coming {
  const missing = keys.filter((key) => resources.has(key) && !resources.isLoaded(key));
  return missing.length > 0 ? new Promise<void>((done) => loadAll(missing, done, true)) : undefined;
}

/** Waits for several things, some of which may be there already. */
export function together(...coming: Coming[]): Coming {
  return coming.some((one) => one) ? Promise.all(coming) : undefined;
}

export const clipFiles = (name: string) => [`${name}_ske_json`, `${name}_tex_json`, `${name}_tex_png`];

/** Loads clips ahead that must play the moment they are needed. What the screen shows earlier loads first. */
export function fetchClips(...names: string[]): void {
  for (const file of names.flatMap(clipFiles)) resources.loadLast(file);
}
