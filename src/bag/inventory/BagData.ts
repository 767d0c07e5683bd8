import type { GoodsChange } from '../../core/CoreEvents';
import { offered } from '../../core/features';
import { Data, watched } from '../../core/mvc/Data';
import { panel } from '../../core/panels';
import { DebrisDefinition, type DebrisVo } from '../../core/tables/DebrisDefinition';
import { Fun } from '../../core/tables/Fun';
import { FunVo } from '../../core/tables/FunVo';
import { GoodsDefinition } from '../../core/tables/GoodsDefinition';
import { ItemDefinition, ItemType, type ItemVo } from '../../core/tables/ItemDefinition';
import { getRewardNum } from '../../core/tables/rewards';
import { only } from '../../core/util/only';
import { ShenChongDefinition } from '../../gear/pets/ShenChongDefinition';
import { RoleData } from '../../heroes/RoleData';
import { ShopDefinition } from '../../shop/ShopDefinition';
import type { Thing } from '../../ui/cells/things';

/** A stack in the bag, as the server sends it. */
export interface Stack {
  /** The server's id for the stack, as a number or text. */
  id: number | string;
  num: number;
  /** Above 0 until the player has looked at the stack. */
  redStatus: number;
  bagType: BagType;
}

export enum BagType {
  item = 1,
  chip = 2,
}

export type HeldItem = ItemVo &
  Stack & {
    /** For skin vouchers: 1 if the player has the skin for a time, 2 if for ever. */
    heroSkinStatus?: number;
  };
export type HeldChip = DebrisVo & Stack;

/** The page that the tables give an item. */
export enum ItemPage {
  items = 1,
  heroItems = 2,
  gear = 3,
  boxes = 4,
  materials = 5,
  others = 9,
  /** Materials and products of the market's workshops. */
  marketMaterials = 10,
  marketWares = 11,
}

/** The pages that the bag shows. Items of other pages show in the market's warehouse or where they are used. */
const PAGES_OF_THE_BAG: readonly ItemPage[] = [
  ItemPage.items,
  ItemPage.heroItems,
  ItemPage.gear,
  ItemPage.boxes,
  ItemPage.materials,
  ItemPage.others,
];

/** Kinds of fragments. `CHIP_TYPES` has the table's types for them. */
export enum ChipKind {
  pet = 2,
  weapon = 3,
  hero = 4,
  treasure = 7,
}
/** The function that uses composed things of a kind. Until it is open, no red dot asks the player to compose them. */
const USED_BY: Partial<Record<ChipKind, number>> = {
  [ChipKind.pet]: Fun.pets,
  [ChipKind.treasure]: Fun.treasures,
};
const CHIP_TYPES: Partial<Record<number, number>> = {
  [ChipKind.pet]: 5,
  [ChipKind.weapon]: 6,
  [ChipKind.hero]: 1,
  [ChipKind.treasure]: 7,
};

/** Filters for screens that list one kind of items. */
export enum ItemFilter {
  all = 0,
  weapons = 1,
  blueprints = 2,
  realm = 3,
  gifts = 4,
}

const isForWeapons = ({ itemId }: ItemVo) => itemId >= 901 && itemId <= 914;
const FILTERS: Record<ItemFilter, (item: ItemVo) => boolean> = {
  [ItemFilter.all]: (item) => !isForWeapons(item) && item.lbtype !== ItemType.realm,
  [ItemFilter.weapons]: isForWeapons,
  [ItemFilter.blueprints]: (item) => !isForWeapons(item) && item.lbtype === ItemType.blueprint,
  [ItemFilter.realm]: (item) => !isForWeapons(item) && item.lbtype === ItemType.realm,
  [ItemFilter.gifts]: (item) => !isForWeapons(item) && item.lbtype === ItemType.present,
};

/** Waits that the player can end at once for items or gold. */
export enum Wait {
  building = 0,
  recruiting = 1,
  forging = 2,
  voyage = 3,
}
/** For each wait: the item that shortens it, and the shop row with the item's price. */
const SPEED_UPS: Record<Wait, { item: number; goods: number }> = {
  [Wait.building]: { item: 135, goods: 137 },
  [Wait.recruiting]: { item: 136, goods: 138 },
  [Wait.forging]: { item: 138, goods: 140 },
  [Wait.voyage]: { item: 137, goods: 139 },
};
export type SpeedUp = [item: ItemVo, items: number, gold: number];

/** Whether the player has not looked at the stack yet. */
export const isNew = ({ redStatus }: Stack): boolean => !!redStatus;

/** Whether there are enough fragments to compose. */
export const isComplete = ({ num, requirement }: DebrisVo): boolean => num >= requirement;

/** The player's items and fragments. */
export class BagData extends Data {
  static get instance(): BagData {
    return only(BagData);
  }

  readonly itemList: HeldItem[] = [];
  readonly debrisList: HeldChip[] = [];

  /** The thing that the player has chosen from a box. */
  readonly xuanzhong: Thing[] = [];
  /** Table ids of the items that the player has chosen to decompose. */
  readonly xuanzhong1: number[] = [];
  /** Whether fragments are being composed one after another. The bag window does not react to taps meanwhile. */
  chipBol = false;

  /** Rises after changes. Both lists are already sorted when watchers run. */
  get update(): number {
    return this._update;
  }
  set update(value: number) {
    this.itemList.sort(this.sort1);
    this.debrisList.sort(this.sort2);
    this.changeValue('update', '_update', value);
  }
  private _update = 0;

  /** Rises when the player has looked at a new stack. */
  @watched hdianupdate = 0;
  /** Rises when red dots may have changed. */
  @watched Chaangeupdate = 0;

  // Queries

  getCount(itemId: number): number {
    return this.itemList.find((item) => item.itemId === itemId)?.num ?? 0;
  }

  getDebrisCount(itemId: number): number {
    return this.getdebris1(itemId)?.num ?? 0;
  }

  getdebris1(itemId: number): HeldChip | undefined {
    return this.debrisList.find((chip) => chip.itemId === itemId);
  }

  /** The stack of an item, or an empty one if the player has none. */
  getItem1(itemId: number): HeldItem {
    return this.itemList.find((item) => item.itemId === itemId) ?? itemStack(itemId);
  }

  getitem(filter: ItemFilter): HeldItem[] {
    return this.itemsWhere(FILTERS[filter]);
  }

  /** The items of a page of the tables. */
  getitem1(page: ItemPage): HeldItem[] {
    return this.itemsWhere((item) => item.page === page);
  }

  /** The choice boxes of a page. */
  getitem2(page: ItemPage): HeldItem[] {
    return this.itemsWhere((item) => item.page === page && item.lbtype === ItemType.choiceBox);
  }

  /** The items on the first tab of the bag. */
  getitem3(): HeldItem[] {
    return this.itemsWhere(({ page }) => page === ItemPage.items || page === ItemPage.heroItems);
  }

  getdebris(kind: ChipKind): HeldChip[] {
    return this.debrisList.filter((chip) => chip.chiptype === CHIP_TYPES[kind]).sort(this.sort2);
  }

  /** Whether the player can compose something of this kind, and make use of it. */
  canCompose(kind: ChipKind): boolean {
    return FunVo.isOpen(USED_BY[kind] ?? 0) && this.getdebris(kind).some(isComplete);
  }

  private itemsWhere(test: (item: ItemVo) => boolean): HeldItem[] {
    return this.itemList.filter(test).sort(this.sort1);
  }

  /** New items first, then the best. Blueprints come last, sorted by stage and type of equipment. */
  readonly sort1 = (a: HeldItem, b: HeldItem): number => {
    const plans = Number(isBlueprint(a)) - Number(isBlueprint(b));
    if (plans !== 0) return plans;
    const rank = isBlueprint(a)
      ? b.e_stage - a.e_stage || a.e_type - b.e_type
      : Number(isNew(b)) - Number(isNew(a));
    return rank || b.quality - a.quality || a.itemId - b.itemId;
  };

  /** Complete fragments first, then the best. */
  readonly sort2 = (a: HeldChip, b: HeldChip): number =>
    Number(isComplete(b)) - Number(isComplete(a)) || b.quality - a.quality || a.chiptype - b.chiptype;

  /**
   * The cost of ending a wait at once: the item, how many of it, and the gold for missing ones. To sum up several waits,
   * pass the cost so far as `before`.
   */
  getGold(wait: Wait, minutes = 0, before?: SpeedUp): SpeedUp {
    const { item, goods } = SPEED_UPS[wait];
    const [, planned, gold] = before ?? [undefined, 0, 0];
    const vo = ItemDefinition.instance.getVo(item);
    const needed = Math.ceil(minutes / vo.param1) || 0;
    const short = Math.max(0, needed - Math.max(0, this.getCount(item) - planned));
    return [vo, needed + planned, gold + short * getRewardNum(ShopDefinition.instance.row(goods).price)];
  }

  /** Shows where to get more of an item, or of a pet if `kind` is 1. */
  getGuide(id: number, kind: 0 | 1 = 0): void {
    const { guide, name } = (kind ? ShenChongDefinition : ItemDefinition).instance.row(id);
    panel('GetFromPanel')?.show(guide, name);
  }

  /** Shows where to get more of a currency. */
  getGuide1(coding: string): void {
    const { guide_2, name } = GoodsDefinition.instance.getVo(coding);
    panel('GetFromPanel')?.show(guide_2, name);
  }

  /** Whether the bag shows a stack that the player has not looked at yet. */
  getNote(): boolean {
    return this.itemList.some((item) => isNew(item) && PAGES_OF_THE_BAG.includes(item.page));
  }

  // Changes

  /** Marks a stack as seen. */
  xiugItem(id: Stack['id']): void {
    for (const item of this.itemList) if (isSame(item.id, id)) item.redStatus = 0;
  }

  /** Stores the new count of one thing. Raise `update` after the last one. */
  changeBag(change: GoodsChange): void {
    const { type, itemId = 0 } = change;
    if (type === 'item') changeStack(this.itemList, change, () => itemStack(itemId));
    if (type === 'hero' && Number(change.number) === 0) RoleData.instance.delHero(Number(change.pid));
    if (type === 'chip') changeStack(this.debrisList, change, () => chipStack(itemId));
    offered('keepers')[type]?.change?.(change);
    this.setNote();
  }

  /** Updates the red dots. */
  setNote(): void {
    RoleData.instance.noteChange++;
    this.Chaangeupdate++;
  }
}

const isBlueprint = ({ lbtype }: ItemVo): boolean => lbtype === ItemType.blueprint;
const isSame = (a: Stack['id'], b: Stack['id']): boolean => String(a) === String(b);

const stack = (bagType: BagType): Stack => ({ id: 0, num: 0, redStatus: 0, bagType });
export const itemStack = (itemId: number): HeldItem =>
  Object.assign(ItemDefinition.instance.getVo(itemId), stack(BagType.item));
export const chipStack = (itemId: number): HeldChip =>
  Object.assign(DebrisDefinition.instance.getVo(itemId), stack(BagType.chip));

function changeStack<S extends Stack>(list: S[], change: GoodsChange, make: () => S): void {
  const { pid = 0, redStatus = 0 } = change;
  const num = Number(change.number);
  const at = list.findIndex(({ id }) => isSame(id, pid));
  const changed = list[at] ?? make();
  Object.assign(changed, { id: pid, num, redStatus });
  if (at < 0 && num > 0) list.push(changed);
  else if (at >= 0 && num <= 0) list.splice(at, 1);
}
