import { expOfItem } from '../../bag/equipment/EquipData';
import { BagData } from '../../bag/inventory/BagData';
import { tuning } from '../../core/tables/ConfigDefinition';
import type { HeroVo } from '../../heroes/HeroVo';
import { RoleAllData } from '../../heroes/RoleAllData';
import { RoleData } from '../../heroes/RoleData';
import type { JadeInfo } from './HeroJadeDefinition';
import { JADE_SLOTS, JadeData } from './JadeData';

/** Items that give jades experience, the smallest first. */
export const JADE_STONES = [144, 145, 146, 147] as const;

/** Tuning value: copper for each point of experience, in ten-thousandths. */
const COPPER_PER_EXP = 520;
/** The red dot for feeding needs at least this many jades. */
const PILE = 20;

/** The copper that feeding this much experience costs. Not rounded. */
export const copperFor = (exp: number): number => (exp * tuning(COPPER_PER_EXP)) / 10000;

/** Whether automatic choosing would find enough jades in the bag, and the player has the copper to feed them. */
function hasPile(): boolean {
  const { count, exp } = JadeData.instance.pile;
  return count >= PILE && copperFor(exp) <= RoleData.instance.copper;
}

/** Whether the player has the items and the copper for the next level of a jade. */
function hasStones({ jadeVo, level, levelExp }: JadeInfo): boolean {
  const need = Math.max(jadeVo.expOfLevel(level) - levelExp, expOfItem(JADE_STONES[0]));
  if (copperFor(need) > RoleData.instance.copper) return false;
  const held = JADE_STONES.reduce((sum, item) => sum + BagData.instance.getCount(item) * expOfItem(item), 0);
  return held >= need;
}

/** Whether the jade can gain a level. It cannot rise above the player's level. */
export const canRise = ({ id, level, jadeVo }: JadeInfo) =>
  id > 0 && level < RoleData.instance.level && level < jadeVo.level_max;

/** Whether the player has enough jades or items to feed to this jade. */
export const swallowNote = (jade: JadeInfo): boolean => canRise(jade) && (hasPile() || hasStones(jade));

/**
 * Whether the bag has a better jade for this place, or the worn one can gain a level or a star. `slot` counts from 1.
 */
export function jadeSlotWaits(hero: number, slot: number): boolean {
  const store = JadeData.instance;
  const worn = store.getRoleJadeList(hero)[slot - 1];
  if (store.betterFor(hero, slot)) return true;
  return !!worn && canRise(worn) && (swallowNote(worn) || store.ifStarup(worn));
}

export const jadeNote = (hero: HeroVo): boolean =>
  RoleAllData.instance.getBol1(hero) && JADE_SLOTS.some((slot) => jadeSlotWaits(hero.id, slot));
