import type { HeroVo } from '../../heroes/HeroVo';
import { RoleAllData } from '../../heroes/RoleAllData';
import { RoleData } from '../../heroes/RoleData';
import { BagData } from '../inventory/BagData';
import { EquipData, EXP_ITEMS, expOfItem } from './EquipData';
import type { EquipVo } from './EquipDefinition';
import { SLOTS } from './EquipListData';

/** The red dot for feeding needs at least this many pieces. */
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
    const price = EquipData.instance.getReward(item);
    exp += held * expOfItem(item);
    if (exp < need) copper += held * price;
    else if (copper + Math.ceil(need / expOfItem(item)) * price <= RoleData.instance.copper) return true;
  }
  return false;
}

/** Whether automatic choosing would find enough pieces in the bag, and the player has the copper to feed them. */
function isPileHigh(): boolean {
  const equipment = EquipData.instance;
  let copper = 0;
  const paid = equipment.bagEquipList.filter((piece) => {
    if (!equipment.getXuanzhSet(piece.quality)) return false;
    copper += equipment.costOf(piece);
    return copper <= RoleData.instance.copper;
  });
  return paid.length >= PILE;
}

/** Like `isPileHigh`, but cached, because the result is the same for all heroes. */
function hasPile(): boolean {
  const store = EquipData.instance;
  const of = `${store.update} ${store.saveValue} ${RoleData.instance.copper}`;
  if (store.pile.of !== of) store.pile = { of, isHigh: isPileHigh() };
  return store.pile.isHigh;
}

/** Whether the player has enough pieces or items to feed to this piece. */
export const feedNote = (piece: EquipVo): boolean =>
  (piece.enhanceLv < piece.level_max && hasPile()) || equipLvNote(piece);

/** Whether the bag has a better piece for this place, or the worn one can be fed. */
export function slotWaits(hero: number, slot: number): boolean {
  const worn = EquipData.instance.getEquipBuyTypeHid(hero, slot);
  return (!!worn && feedNote(worn)) || EquipData.instance.getTypeBetterEquip(hero, slot);
}

export const equipNote = (hero: HeroVo): boolean =>
  RoleAllData.instance.getBol1(hero) && SLOTS.some((slot) => slotWaits(hero.id, slot));
