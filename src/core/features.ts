/**
 * What one part of the game gives to the others: the windows it opens, the pages it adds to theirs, what it
 * hears and asks. Each folder has a `feature.ts` that says so:
 *
 *     export const feature: Feature = {
 *       windows: {
 *         [Constants.UI_ID_EMAIL]: { load: () => import('./EmailModule').then((m) => m.EmailModule) },
 *       },
 *     };
 *
 * Whoever shows a list declares it here by declaration merging, and reads it with `offered` when he needs it.
 * Each is an array, or a record of names that stand for one thing each.
 */
// biome-ignore lint/suspicious/noEmptyInterface: filled by declaration merging, beside each owner
export interface Feature {}

let features: readonly Feature[] = [];
const merged = new Map<keyof Feature, unknown>();

/** From now on these are the features of the game. */
export function setFeatures(all: readonly Feature[]): void {
  features = all;
  merged.clear();
}

export const allFeatures = () => features;

/** What all features give under a key. */
export function offered<K extends keyof Feature>(key: K): NonNullable<Feature[K]> {
  if (!merged.has(key)) merged.set(key, merge(key));
  return merged.get(key) as NonNullable<Feature[K]>;
}

function merge(key: keyof Feature): unknown {
  const parts = features.map((feature) => feature[key] as unknown).filter((part) => part !== undefined);
  if (parts.every(Array.isArray)) return parts.flat();
  const all: Record<string, unknown> = {};
  for (const [name, value] of parts.flatMap((part) => Object.entries(part as object))) {
    if (name in all) throw new Error(`Two features offer "${name}" among their ${key}`);
    all[name] = value;
  }
  return all;
}
