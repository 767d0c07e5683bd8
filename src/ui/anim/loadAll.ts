import { resources } from '../../engine';

/** Runs at once when everything is loaded, else when the last resource has come. */
export function loadAll(keys: readonly string[], done: () => void): void {
  const missing = keys.filter((key) => !resources.isLoaded(key));
  if (missing.length === 0) {
    done();
    return;
  }
  let left = missing.length;
  for (const key of missing) {
    resources.load(key, () => {
      if (--left === 0) done();
    });
  }
}

export const clipFiles = (name: string) => [`${name}_ske_json`, `${name}_tex_json`, `${name}_tex_png`];

/** Fetches clips that will play the moment they are asked for. What the screen shows before comes first. */
export function fetchClips(...names: string[]): void {
  for (const file of names.flatMap(clipFiles)) resources.loadLast(file);
}
