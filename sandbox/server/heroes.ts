/*
 * Adds new heroes to a player's roster when goods grant them, and tells the client about them at
 * once and on entering.
 */
import type { Feature } from './Feature';
import { makers } from './goods';
import { tellHeroes } from './power';
import { heroes, newHero } from './roster';

makers.hero = (player, heroId, count) => {
  // Must be read before the push, which would make every hero known.
  const known = heroes(player).some((hero) => hero.heroId === heroId);
  const made = Array.from({ length: count }, () => newHero(heroId));
  heroes(player).push(...made);
  tellHeroes(player, made, known ? [] : [heroId]);
};

/** Heroes, and what their lord makes of them. */
export const feature: Feature = {
  order: 1,
  enter: (player) => tellHeroes(player, heroes(player)),
};
