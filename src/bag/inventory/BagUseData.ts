import { Data, watched } from '../../core/mvc/Data';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { panel } from '../../core/panels';
import { GoodsVo } from '../../core/tables/GoodsDefinition';
import { only } from '../../core/util/only';
import type { Thing } from '../../ui/cells/things';
import type { HeldChip, HeldItem } from './BagData';
import { BagUseInfoEvent } from './BagEvents';

/** The places of currencies in the top bar. */
const BALANCES: Partial<Record<string, number>> = { copper: 1, gold: 2 };

/** The item that is being used, and the flight of gained things into the bag. */
export class BagUseData extends Data {
  static get instance(): BagUseData {
    return only(BagUseData);
  }

  /** Table id of the item being used, or of the fragment being composed. */
  heChenId = 0;
  /** Rises when something was used. */
  @watched update = 0;

  /** Uses `count` items of a stack, or composes its fragments `count` times. */
  use({ id, itemId, bagType }: HeldItem | HeldChip, count: number): void {
    this.heChenId = itemId;
    dispatch(new BagUseInfoEvent(id, count, bagType));
  }

  /** Lets the icons of gained things fly to the bag or the top bar. It changes no counts. */
  getRewardFromBack(things: Thing[] | undefined): void {
    if (!things) return;
    const flight = panel('ShopBuyShowPanel');
    for (const thing of things) {
      const balance = thing instanceof GoodsVo ? BALANCES[thing.coding] : undefined;
      const count = thing.num ?? 0;
      if (balance) flight?.show1(`${thing.pic}_png`, count, balance);
      else flight?.show(thing, count);
    }
    panel('SoundManager')?.play('drop_mp3');
  }
}
