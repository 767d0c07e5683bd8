/*
 * Adds up the lengths of the lists that count towards the bag's space and compares the sum with a
 * capacity read through `tuning` on each call.
 */
import { tuning } from '../../core/tables/ConfigDefinition';
import { ShenChongData } from '../../gear/pets/ShenChongData';
import { EquipData } from '../equipment/EquipData';
import { BagData, ChipKind, ItemPage } from './BagData';

/**
 * The key of the tuning value, not the number of places.
 */
const CAPACITY = 310;
const NEARLY_FULL = 0.95;

/** How many places of the bag are taken, one for each stack, and how many it has. */
export function fullness(): { taken: number; capacity: number; isNearlyFull: boolean } {
  const bag = BagData.instance;
  const pages = [ItemPage.others, ItemPage.boxes, ItemPage.materials].map((page) => bag.getitem1(page));
  const chips = [ChipKind.pet, ChipKind.treasure].map((kind) => bag.getdebris(kind));
  const pieces = EquipData.instance.bagEquipList;
  const lists = [bag.getitem3(), pieces, ...pages, ...chips, ShenChongData.instance.shenChBagList];
  const taken = lists.reduce((sum, list) => sum + list.length, 0);
  const capacity = tuning(CAPACITY);
  // The sum is not capped at the capacity. With 200 places, 190 taken is nearly full and 189 is
  // not.
  return { taken, capacity, isNearlyFull: taken >= capacity * NEARLY_FULL };
}
