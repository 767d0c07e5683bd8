import type { Feature } from '../core/features';
import { begin } from './begin';

// Don't add a type argument to `glob(`: the tests' cache recognises by this text that the list of files may grow.
const files = import.meta.glob('../**/feature.ts', { eager: true }) as Record<string, { feature: Feature }>;

/** All features of the game, from the `feature.ts` of each folder. */
export const features: readonly Feature[] = Object.values(files).map(({ feature }) => feature);

/** Starts the whole game with all its features. */
export function install(): true {
  begin(features);
  return true;
}
