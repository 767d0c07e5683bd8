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

/** What the server says of a stack, beside what its table knows. */
export interface Stack {
  /** The stack's own id, a number or its text. */
  id: number | string;
  num: number;
  /** Not 0 until the player has looked at it. */
  redStatus: number;
  bagType: BagType;
}

export enum BagType {
  item = 1,
  chip = 2,
}

export type HeldItem = ItemVo &
  Stack & {
    /** Of a voucher for a look: 1 if the hero has that look for a time, 2 if for ever. */
    heroSkinStatus?: number;
  };
export type HeldChip = DebrisVo & Stack;

/** Where the tables put an item. */
export enum ItemPage {
  items = 1,
  heroItems = 2,
  gear = 3,
  boxes = 4,
  materials = 5,
  others = 9,
  /** What the workshops of the market use, and what they make. */
  marketMaterials = 10,
  marketWares = 11,
}

/** The bag shows no others: those lie in the market's warehouse, or where they are used. */
const PAGES_OF_THE_BAG: readonly ItemPage[] = [
  ItemPage.items,
  ItemPage.heroItems,
  ItemPage.gear,
  ItemPage.boxes,
  ItemPage.materials,
  ItemPage.others,
];

/** Kinds of fragments, and the types of the table that belong to each. */
export enum ChipKind {
  pet = 2,
  weapon = 3,
  hero = 4,
  treasure = 7,
}
/** What the player makes of them is of use from then on. */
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

/** Lists of items for screens that show one kind of them. */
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

/** What takes its time, and can be done at once for items or gold. */
export enum Wait {
  building = 0,
  recruiting = 1,
  forging = 2,
  voyage = 3,
}
/** The items that shorten it, and the goods of the shop that say what one costs. */
const SPEED_UPS: Record<Wait, { item: number; goods: number }> = {
  [Wait.building]: { item: 135, goods: 137 },
  [Wait.recruiting]: { item: 136, goods: 138 },
  [Wait.forging]: { item: 138, goods: 140 },
  [Wait.voyage]: { item: 137, goods: 139 },
};
export type SpeedUp = [item: ItemVo, items: number, gold: number];

/** Whether the player has yet to look at it. */
export const isNew = ({ redStatus }: Stack): boolean => !!redStatus;

/** Whether there are enough fragments to compose what they are of. */
export const isComplete = ({ num, requirement }: DebrisVo): boolean => num >= requirement;

/** The items and fragments that the player holds. */
export class BagData extends Data {
  static get instance(): BagData {
    return only(BagData);
  }

  readonly itemList: HeldItem[] = [];
  readonly debrisList: HeldChip[] = [];

  /** The thing that the player chooses from a box. */
  readonly xuanzhong: Thing[] = [];
  /** The items that he chooses to decompose, by their ids in the table. */
  readonly xuanzhong1: number[] = [];
  /** Fragments are being composed one after another: the bag window stays as it is meanwhile. */
  chipBol = false;

  /** Raised after changes; both lists are in order by the time anybody hears of it. */
  get update(): number {
    return this._update;
  }
  set update(value: number) {
    this.itemList.sort(this.sort1);
    this.debrisList.sort(this.sort2);
    this.changeValue('update', '_update', value);
  }
  private _update = 0;

  /** The player has looked at something new. */
  @watched hdianupdate = 0;
  /** Red dots may have changed. */
  @watched Chaangeupdate = 0;

  // What there is

  getCount(itemId: number): number {
    return this.itemList.find((item) => item.itemId === itemId)?.num ?? 0;
  }

  getDebrisCount(itemId: number): number {
    return this.getdebris1(itemId)?.num ?? 0;
  }

  getdebris1(itemId: number): HeldChip | undefined {
    return this.debrisList.find((chip) => chip.itemId === itemId);
  }

  /** The stack of an item; an empty one when there is none. */
  getItem1(itemId: number): HeldItem {
    return this.itemList.find((item) => item.itemId === itemId) ?? itemStack(itemId);
  }

  getitem(filter: ItemFilter): HeldItem[] {
    return this.itemsWhere(FILTERS[filter]);
  }

  /** The items of a page. */
  getitem1(page: ItemPage): HeldItem[] {
    return this.itemsWhere((item) => item.page === page);
  }

  /** The boxes of a page from which the player may choose. */
  getitem2(page: ItemPage): HeldItem[] {
    return this.itemsWhere((item) => item.page === page && item.lbtype === ItemType.choiceBox);
  }

  /** What the first tab of the bag shows. */
  getitem3(): HeldItem[] {
    return this.itemsWhere(({ page }) => page === ItemPage.items || page === ItemPage.heroItems);
  }

  getdebris(kind: ChipKind): HeldChip[] {
    return this.debrisList.filter((chip) => chip.chiptype === CHIP_TYPES[kind]).sort(this.sort2);
  }

  /** Whether there is something of a kind to compose, which the player can already make use of. */
  canCompose(kind: ChipKind): boolean {
    return FunVo.isOpen(USED_BY[kind] ?? 0) && this.getdebris(kind).some(isComplete);
  }

  private itemsWhere(test: (item: ItemVo) => boolean): HeldItem[] {
    return this.itemList.filter(test).sort(this.sort1);
  }

  /** What is new first, then the best; blueprints come last, by what they make. */
  readonly sort1 = (a: HeldItem, b: HeldItem): number => {
    const plans = Number(isBlueprint(a)) - Number(isBlueprint(b));
    if (plans !== 0) return plans;
    const rank = isBlueprint(a)
      ? b.e_stage - a.e_stage || a.e_type - b.e_type
      : Number(isNew(b)) - Number(isNew(a));
    return rank || b.quality - a.quality || a.itemId - b.itemId;
  };

  /** What can be composed first, then the best. */
  readonly sort2 = (a: HeldChip, b: HeldChip): number =>
    Number(isComplete(b)) - Number(isComplete(a)) || b.quality - a.quality || a.chiptype - b.chiptype;

  /**
   * What it takes to end a wait at once: the item, how many of them, and gold for those that are missing. With the
   * result for another wait as `before` it is what both take together.
   */
  getGold(wait: Wait, minutes = 0, before?: SpeedUp): SpeedUp {
    const { item, goods } = SPEED_UPS[wait];
    const [, planned, gold] = before ?? [undefined, 0, 0];
    const vo = ItemDefinition.instance.getVo(item);
    const needed = Math.ceil(minutes / vo.param1) || 0;
    const short = Math.max(0, needed - Math.max(0, this.getCount(item) - planned));
    return [vo, needed + planned, gold + short * getRewardNum(ShopDefinition.instance.row(goods).price)];
  }

  /** Opens where to get more of an item, or with 1 of a pet. */
  getGuide(id: number, kind: 0 | 1 = 0): void {
    const { guide, name } = (kind ? ShenChongDefinition : ItemDefinition).instance.row(id);
    panel('GetFromPanel')?.show(guide, name);
  }

  /** The same for a currency. */
  getGuide1(coding: string): void {
    const { guide_2, name } = GoodsDefinition.instance.getVo(coding);
    panel('GetFromPanel')?.show(guide_2, name);
  }

  // What changes

  /** Whether something new lies in the bag. */
  getNote(): boolean {
    return this.itemList.some((item) => isNew(item) && PAGES_OF_THE_BAG.includes(item.page));
  }

  /** The player has looked at a stack. */
  xiugItem(id: Stack['id']): void {
    for (const item of this.itemList) if (isSame(item.id, id)) item.redStatus = 0;
  }

  /** Takes in the new count of one thing. Raise `update` after the last one. */
  changeBag(change: GoodsChange): void {
    const { type, itemId = 0 } = change;
    if (type === 'item') changeStack(this.itemList, change, () => itemStack(itemId));
    if (type === 'hero' && Number(change.number) === 0) RoleData.instance.delHero(Number(change.pid));
    if (type === 'chip') changeStack(this.debrisList, change, () => chipStack(itemId));
    offered('keepers')[type]?.change?.(change);
    this.setNote();
  }

  /** Lets everybody work out again what waits for the player. */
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
