import { RmList } from '../../core/net/RmList';
import { ItemDefinition, type ItemVo } from '../../core/tables/ItemDefinition';
import { RoleData } from '../../heroes/RoleData';
import { type Meal, Refusal } from '../../ui/feeding/Meal';
import { BagData } from '../inventory/BagData';
import { EquipData, EXP_ITEMS, growthOf } from './EquipData';
import type { EquipVo } from './EquipDefinition';

/** What can be fed to a piece: items with experience, and pieces in the bag that are not locked. */
export type Fodder = EquipVo | ItemVo;

/** Automatic choosing takes at most this many pieces. By hand the player can choose more. */
const MOST_PIECES = 10;

const store = () => EquipData.instance;
const isPiece = (fodder: Fodder): fodder is EquipVo => 'enhanceLv' in fodder;

/** Everything that can be fed: items first, then pieces, the worst first. */
function allFodder(): Fodder[] {
  const items = EXP_ITEMS.filter((item) => BagData.instance.getCount(item) > 0)
    .map((item) => ItemDefinition.instance.getVo(item))
    .sort((a, b) => a.quality - b.quality);
  const pieces = store().bagEquipList.filter(({ lockState }) => Number(lockState) !== 1);
  return [...items, ...pieces.sort(store().sort4)];
}

const isEnough = (target: EquipVo) => store().upEquip1(target, store().fodderExp) >= target.level_max;

function drop<T>(list: T[], one: T): boolean {
  const at = list.indexOf(one);
  if (at >= 0) list.splice(at, 1);
  return at >= 0;
}

/** Chooses a piece or item, or removes it again. Returns whether it is chosen now, or why it cannot be. */
function tapFodder(target: EquipVo, fodder: Fodder): Refusal | boolean {
  const { xuanzhEquipIds: pieces, xuanzhEquipIds1: items, xuanzhNum: counts } = store();
  if (target.enhanceLv >= target.level_max) return Refusal.topLevel;
  if (isPiece(fodder)) {
    if (drop(pieces, fodder.id)) return false;
    if (isEnough(target)) return Refusal.topLevel;
    if (RoleData.instance.copper < store().costOf(fodder)) return Refusal.tooLittleCopper;
    pieces.push(fodder.id);
    return true;
  }
  const { itemId } = fodder;
  if (drop(items, itemId)) {
    counts[itemId] = 0;
    return false;
  }
  if (isEnough(target)) return Refusal.topLevel;
  return chooseItem(target, itemId) || Refusal.tooLittleCopper;
}

/** Chooses as many of an item as the piece can use and the player can pay for. */
function chooseItem(target: EquipVo, item: number): boolean {
  store().upEquip2(target, item);
  const count = Math.max(0, store().xuanzhNum[item] ?? 0);
  store().xuanzhNum[item] = count;
  if (count > 0) store().xuanzhEquipIds1.push(item);
  return count > 0;
}

/**
 * Chooses automatically: first items, unless `isTrue` excludes them, then pieces of the qualities in `saveValue`.
 * Returns a refusal if nothing could be chosen.
 */
function chooseFodder(target: EquipVo): Refusal | undefined {
  if (target.enhanceLv >= target.level_max) return Refusal.topLevel;
  if (store().hasFodder) return undefined;
  const { copper } = RoleData.instance;
  const { xuanzhEquipIds: chosen, isTrue: onlyPieces } = store();
  let refusal = Refusal.nothing;
  if (!onlyPieces) {
    for (const item of EXP_ITEMS) {
      if (BagData.instance.getCount(item) === 0) continue;
      if (!chooseItem(target, item)) refusal = Refusal.tooLittleCopper;
    }
  }
  for (const piece of allFodder()) {
    if (!isPiece(piece) || !store().getXuanzhSet(piece.quality)) continue;
    if (chosen.length >= MOST_PIECES || isEnough(target)) break;
    if (store().getCopperCos() + store().costOf(piece) <= copper) chosen.push(piece.id);
    else refusal = Refusal.tooLittleCopper;
  }
  return store().hasFodder ? undefined : refusal;
}

/** The rules of feeding, for `FeedPopup`. */
export const equipMeal: Meal<EquipVo, Fodder> = {
  request: RmList.EQUIP_UP,
  all: allFodder,
  isThere: (fodder) => !isPiece(fodder) || !!store().getEquip(fodder.id),
  isChosen: (fodder) =>
    isPiece(fodder)
      ? store().xuanzhEquipIds.includes(fodder.id)
      : store().xuanzhEquipIds1.includes(fodder.itemId),
  countOf: (fodder) => (isPiece(fodder) ? 0 : (store().xuanzhNum[fodder.itemId] ?? 0)),
  get isEmpty() {
    return !store().hasFodder;
  },
  get exp() {
    return store().fodderExp;
  },
  get copper() {
    return store().getCopperCos();
  },
  clear: () => store().forgetFodder(),
  tap: tapFodder,
  choose: chooseFodder,
  growthOf,
  topOf: ({ level_max }) => level_max,
  isPrecious: ({ enhanceLv }) => store().getEnhanceTips(enhanceLv),
};
