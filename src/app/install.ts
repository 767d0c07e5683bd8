import type { Feature } from '../core/features';
import { begin } from './begin';

// Without a type in front of the bracket: the tests' cache knows by `glob(` that the list may grow.
const files = import.meta.glob('../**/feature.ts', { eager: true }) as Record<string, { feature: Feature }>;

/** All parts of the game. Each folder says in its `feature.ts` how it joins in. */
export const features: readonly Feature[] = Object.values(files).map(({ feature }) => feature);

/** Puts them together. */
export function install(): true {
  begin(features);
  return true;
}
