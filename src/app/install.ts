import type { Feature } from '../core/features';
import { begin } from './begin';

const files = import.meta.glob<{ feature: Feature }>('../**/feature.ts', { eager: true });

/** All parts of the game. Each folder says in its `feature.ts` how it joins in. */
export const features: readonly Feature[] = Object.values(files).map(({ feature }) => feature);

/** Puts them together. */
export function install(): true {
  begin(features);
  return true;
}
