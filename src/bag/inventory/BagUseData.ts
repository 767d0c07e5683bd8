import { Data, watched } from '../../core/mvc/Data';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { panel } from '../../core/panels';
import { GoodsVo } from '../../core/tables/GoodsDefinition';
import { only } from '../../core/util/only';
import type { Thing } from '../../ui/cells/things';
import type { HeldChip, HeldItem } from './BagData';
import { BagUseInfoEvent } from './BagEvents';

/** Where the top bar shows a currency. */
const BALANCES: Partial<Record<string, number>> = { copper: 1, gold: 2 };

/** What the player is using just now, and the way of what he gains into the bag. */
export class BagUseData extends Data {
  static get instance(): BagUseData {
    return only(BagUseData);
  }

  /** The item that is being used, or the fragment that is being composed. */
  heChenId = 0;
  /** Something has been used. */
  @watched update = 0;

  /** Uses so many items of a stack, or composes its fragments so many times. */
  use({ id, itemId, bagType }: HeldItem | HeldChip, count: number): void {
    this.heChenId = itemId;
    dispatch(new BagUseInfoEvent(id, count, bagType));
  }

  /** Lets the icons of new things fly to where they are kept. It changes no counts. */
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
