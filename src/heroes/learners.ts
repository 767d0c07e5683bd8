import { EquipData } from '../bag/equipment/EquipData';
import { BagData } from '../bag/inventory/BagData';
import type { HeroVo } from './HeroVo';
import { BOOKS, mustBreakThrough } from './levelDots';
import { RoleData } from './RoleData';

// Whom the lessons after a defeat can help. A red dot may mean something else.

/** Something better than what he wears lies in the bag. */
export const canDress = ({ id }: HeroVo): boolean => EquipData.instance.getBetterEquips(id).length > 0;

/** There are books for his next level. */
export const canStudy = (hero: HeroVo): boolean =>
  hero.level < RoleData.instance.level &&
  !mustBreakThrough(hero) &&
  BOOKS.some((book) => BagData.instance.getCount(book) > 0);
