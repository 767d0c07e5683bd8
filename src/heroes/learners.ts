import { EquipData } from '../bag/equipment/EquipData';
import { BagData } from '../bag/inventory/BagData';
import type { HeroVo } from './HeroVo';
import { BOOKS, mustBreakThrough } from './levelDots';
import { RoleData } from './RoleData';

// The lessons after a defeat lead to heroes for whom these are true. Red dots follow other rules.

/** Whether the bag has better equipment for the hero. */
export const canDress = ({ id }: HeroVo): boolean => EquipData.instance.getBetterEquips(id).length > 0;

/** Whether the player has books for the hero's next level. */
export const canStudy = (hero: HeroVo): boolean =>
  hero.level < RoleData.instance.level &&
  !mustBreakThrough(hero) &&
  BOOKS.some((book) => BagData.instance.getCount(book) > 0);
