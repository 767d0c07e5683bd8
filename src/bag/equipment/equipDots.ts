import type { HeroVo } from '../../heroes/HeroVo';
import { RoleAllData } from '../../heroes/RoleAllData';
import { RoleData } from '../../heroes/RoleData';
import { BagData } from '../inventory/BagData';
import { EquipData, EXP_ITEMS, expOfItem } from './EquipData';
import type { EquipVo } from './EquipDefinition';
import { SLOTS } from './EquipListData';

/** So many pieces that may be used up are worth a red dot. */
const PILE = 20;

/** Whether the player has the items and the copper for the next level of a piece. */
export function equipLvNote(piece: EquipVo): boolean {
  const { enhanceLv, enhanceLvExp, level_max } = piece;
  if (enhanceLv >= level_max) return false;
  const need = piece.expOfLevel(enhanceLv) - enhanceLvExp;
  let exp = 0;
  let copper = 0;
  for (const item of EXP_ITEMS) {
    const held = BagData.instance.getCount(item);
    if (!held) continue;
    // An item without a price cannot be fed.
    const price = EquipData.instance.getReward(item) || Number.POSITIVE_INFINITY;
    exp += held * expOfItem(item);
    if (exp < need) copper += held * price;
    else if (copper + Math.ceil(need / expOfItem(item)) * price <= RoleData.instance.copper) return true;
  }
  return false;
}

/** Whether there are enough pieces in the bag that may be used up, and the copper to feed them. */
function isPileHigh(): boolean {
  const equipment = EquipData.instance;
  let copper = 0;
  const paid = equipment.bagEquipList.filter((piece) => {
    if (!equipment.getXuanzhSet(piece.quality)) return false;
    copper += equipment.getEquipCost(piece.id);
    return copper <= RoleData.instance.copper;
  });
  return paid.length >= PILE;
}

let pile = { of: '', isHigh: false };

/** The same for all heroes, so it is worked out once. */
function hasPile(): boolean {
  const { update, saveValue } = EquipData.instance;
  const of = `${update} ${saveValue} ${RoleData.instance.copper}`;
  if (pile.of !== of) pile = { of, isHigh: isPileHigh() };
  return pile.isHigh;
}

/** A hero could wear something better, or what he wears could be raised. */
export function equipNote(hero: HeroVo): boolean {
  if (!RoleAllData.instance.getBol1(hero)) return false;
  const equipment = EquipData.instance;
  return SLOTS.some((slot) => {
    const worn = equipment.getEquipBuyTypeHid(hero.id, slot);
    if (worn && ((worn.enhanceLv < worn.level_max && hasPile()) || equipLvNote(worn))) return true;
    return equipment.getTypeBetterEquip(hero.id, slot);
  });
}
