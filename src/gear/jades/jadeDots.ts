import { expOfItem } from '../../bag/equipment/EquipData';
import { BagData } from '../../bag/inventory/BagData';
import { tuning } from '../../core/tables/ConfigDefinition';
import type { HeroVo } from '../../heroes/HeroVo';
import { RoleAllData } from '../../heroes/RoleAllData';
import { RoleData } from '../../heroes/RoleData';
import type { JadeInfo } from './HeroJadeDefinition';
import { JADE_SLOTS, JadeData } from './JadeData';

/** Items that give jades experience, the least first. */
export const JADE_STONES = [144, 145, 146, 147] as const;

/** Copper for each point of experience, in ten-thousandths. */
const COPPER_PER_EXP = 520;
/** So many jades that may be used up are worth a red dot. */
const PILE = 20;

/** The copper that it costs to feed a jade so much experience, not rounded. */
export const copperFor = (exp: number): number => (exp * tuning(COPPER_PER_EXP)) / 10000;

/** There are enough jades in the bag that may be used up, and the copper to feed them. */
function hasPile(): boolean {
  const { count, exp } = JadeData.instance.pile;
  return count >= PILE && copperFor(exp) <= RoleData.instance.copper;
}

/** The player has the items and the copper for the next level of a jade. */
function hasStones({ jadeVo, level, levelExp }: JadeInfo): boolean {
  const need = Math.max(jadeVo.expOfLevel(level) - levelExp, expOfItem(JADE_STONES[0]));
  if (copperFor(need) > RoleData.instance.copper) return false;
  const held = JADE_STONES.reduce((sum, item) => sum + BagData.instance.getCount(item) * expOfItem(item), 0);
  return held >= need;
}

/** A jade rises no higher than its lord. */
export const canRise = ({ id, level, jadeVo }: JadeInfo) =>
  id > 0 && level < RoleData.instance.level && level < jadeVo.level_max;

/** There is enough to feed a jade with. */
export const swallowNote = (jade: JadeInfo): boolean => canRise(jade) && (hasPile() || hasStones(jade));

/** What a hero wears in a place, from 1 on, could be better: another jade, a level or a star. */
export function jadeSlotWaits(hero: number, slot: number): boolean {
  const store = JadeData.instance;
  const worn = store.getRoleJadeList(hero)[slot - 1];
  if (store.betterFor(hero, slot)) return true;
  return !!worn && canRise(worn) && (swallowNote(worn) || store.ifStarup(worn));
}

export const jadeNote = (hero: HeroVo): boolean =>
  RoleAllData.instance.getBol1(hero) && JADE_SLOTS.some((slot) => jadeSlotWaits(hero.id, slot));
