import type { GoodsChange } from '../core/CoreEvents';
import { Data } from '../core/mvc/Data';
import { DebrisDefinition } from '../core/tables/DebrisDefinition';
import type { DebrisVo } from '../core/tables/DebrisVo';
import { ItemDefinition } from '../core/tables/ItemDefinition';
import type { ItemVo } from '../core/tables/ItemVo';
import { only } from '../core/util/only';

/** Kind of the items that hold others. */
const PACK = 5;

/** The items and fragments that the player holds. */
export class BagData extends Data {
  static get instance(): BagData {
    return only(BagData);
  }

  /** `redStatus` is not 0 for what the player has not looked at yet. */
  readonly itemList: (ItemVo & { redStatus?: number })[] = [];
  readonly debrisList: DebrisVo[] = [];
  /** Fragments are being composed one after another; the bag keeps its tab meanwhile. */
  chipBol = false;

  getCount(itemId: number): number {
    return this.itemList.find((item) => item.itemId === itemId)?.num ?? 0;
  }

  getDebrisCount(itemId: number): number {
    return this.debrisList.find((chip) => chip.itemId === itemId)?.num ?? 0;
  }

  /** Whether something new lies in the bag. */
  getNote(): boolean {
    return this.itemList.some((item) => !!item.redStatus);
  }

  /** The packs on a page of the bag, which wait to be opened. */
  getitem2(page: number): ItemVo[] {
    return this.itemList.filter((item) => item.page === page && item.lbtype === PACK);
  }

  /** Takes in the new count of one thing. */
  changeBag({ type, itemId = 0, number }: GoodsChange): void {
    if (type === 'item') change(this.itemList, itemId, number, () => ItemDefinition.instance.getVo(itemId));
    if (type === 'chip')
      change(this.debrisList, itemId, number, () => DebrisDefinition.instance.getVo(itemId));
  }
}

function change<T extends { itemId: number; num: number }>(
  list: T[],
  itemId: number,
  count: number,
  make: () => T,
): void {
  const at = list.findIndex((thing) => thing.itemId === itemId);
  if (count <= 0) {
    if (at >= 0) list.splice(at, 1);
    return;
  }
  const thing = list[at] ?? make();
  thing.num = count;
  if (at < 0) list.push(thing);
}
