/**
 * A feature is one part of the game, such as the mail. The `feature.ts` in its folder lists what it offers to the
 * rest of the game: windows, red dots, commands and so on.
 *
 *     export const feature: Feature = {
 *       windows: {
 *         [Constants.UI_ID_EMAIL]: { load: () => import('./EmailModule').then((m) => m.EmailModule) },
 *       },
 *     };
 *
 * Each key, such as `windows`, is declared beside the code that uses it:
 *
 *     declare module '../core/features' {
 *       interface Feature {
 *         windows?: Readonly<Record<string, WindowOffer>>;
 *       }
 *     }
 *
 * That code reads the entries of all features with `offered('windows')`. A key holds either an array, or a record in
 * which each name belongs to one feature only.
 */
// biome-ignore lint/suspicious/noEmptyInterface: filled by declaration merging, beside each owner
export interface Feature {}

let features: readonly Feature[] = [];
const merged = new Map<keyof Feature, unknown>();

/** Sets the features of the game, in place of any earlier ones. */
export function setFeatures(all: readonly Feature[]): void {
  features = all;
  merged.clear();
}

export const allFeatures = () => features;

/** The entries of all features under one key, in one array or record. */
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
