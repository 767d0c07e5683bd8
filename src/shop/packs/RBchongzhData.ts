import { ActivityData, Step, toppedUp } from '../../activity/ActivityData';
import { TimeHdData } from '../../activity/TimeHdData';
import { Data } from '../../core/mvc/Data';
import { only } from '../../core/util/only';
import { ShopDefinition, type ShopVo } from '../ShopDefinition';
import type { Counts } from '../ShopEvents';

/** Event kinds: `TOTAL` rewards the sum of all top-ups, `SINGLE` each top-up on its own. */
export const TOTAL = 81;
export const SINGLE = 82;

/** State of the rewards for topping up while an event runs. */
export class RBchongzhData extends Data {
  static get instance(): RBchongzhData {
    return only(RBchongzhData);
  }

  /** Ids of the claimed rewards for the total. */
  query: number[] = [];
  /** For each single top-up reward: how often it can be claimed, and how often it was. */
  query1: Counts = {};
  list: Counts = {};
  rewardsOf(kind: number): ShopVo[] {
    const activity = TimeHdData.instance.idOf({ kind });
    return activity ? ShopDefinition.instance.getShopBuyType(activity) : [];
  }

  /** Total topped up since the event started. */
  get total(): number {
    const event = ActivityData.instance.actList[TimeHdData.instance.idOf({ kind: TOTAL })];
    return event ? toppedUp(event) : 0;
  }

  stateOf(kind: number, { id, condition, buy_type, buy_number }: ShopVo): Step {
    if (kind === TOTAL) {
      if (this.query.includes(id)) return Step.taken;
      return condition <= this.total ? Step.waits : Step.running;
    }
    if (buy_type > 0 && (this.list[id] ?? 0) >= buy_number) return Step.taken;
    return this.query1[id] ? Step.waits : Step.running;
  }

  claimed(kind: number, id: number): void {
    if (kind === TOTAL) this.query = [...new Set([...this.query, id])];
    else {
      this.query1 = { ...this.query1, [id]: Math.max(0, (this.query1[id] ?? 0) - 1) };
      this.list = { ...this.list, [id]: (this.list[id] ?? 0) + 1 };
    }
  }

  isWaiting(kind: number): boolean {
    return this.rewardsOf(kind).some((goods) => this.stateOf(kind, goods) === Step.waits);
  }
}
