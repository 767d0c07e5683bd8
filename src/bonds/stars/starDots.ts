import { BagData } from '../../bag/inventory/BagData';
import type { HeroVo } from '../../heroes/HeroVo';
import { RoleData } from '../../heroes/RoleData';
import { LifeStarData } from './LifeStarData';
import { LifeStarDefinition, type LifeStarVo } from './LifeStarDefinition';

/** Id of the astrolabe, the item for reading the sky. */
export const ASTROLABE = 804;
/** Stardust needed for each level of a worn star. */
export const DUST = 11;
const PLACES = [1, 2, 3, 4, 5, 6] as const;

export const strongest = (): HeroVo | undefined => RoleData.instance.bagHeroList[0];

/** The heroes in the player's line-up, in order. */
export const team = (): HeroVo[] => RoleData.instance.onRearHeroList.filter(({ teamPos }) => teamPos > 0);

export const isHighest = ({ type, level }: LifeStarVo): boolean =>
  level >= LifeStarDefinition.instance.getMaxLevel(type);

/** Whether the hero can wear a star in this place if it is empty, or a better one of the same type. */
export function placeWaits(hero: number, place: number): boolean {
  const stars = LifeStarData.instance;
  const worn = stars.wornAt(hero, place);
  return worn ? stars.hasBebetter(worn) : stars.hasNotOn(hero);
}

export const heroPlacesWait = ({ id }: HeroVo): boolean => PLACES.some((place) => placeWaits(id, place));
export const placesWait = (): boolean => team().some(heroPlacesWait);
export const canRead = (): boolean => BagData.instance.getCount(ASTROLABE) > 0;
