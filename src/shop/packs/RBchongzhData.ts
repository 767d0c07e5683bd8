import { ActivityData, Step, toppedUp } from '../../activity/ActivityData';
import { TimeHdData } from '../../activity/TimeHdData';
import { Data } from '../../core/mvc/Data';
import { only } from '../../core/util/only';
import { ShopDefinition, type ShopVo } from '../ShopDefinition';
import type { Counts } from '../ShopEvents';

/** Kinds of events: one rewards all that was topped up meanwhile, the other each single top-up. */
export const TOTAL = 81;
export const SINGLE = 82;

/** The rewards for topping up while an event runs. */
export class RBchongzhData extends Data {
  static get instance(): RBchongzhData {
    return only(RBchongzhData);
  }

  /** The steps of the total that were claimed. */
  query: number[] = [];
  /** How often each reward for a single top-up can be claimed, and how often it was. */
  query1: Counts = {};
  list: Counts = {};
  rewardsOf(kind: number): ShopVo[] {
    const activity = TimeHdData.instance.idOf({ kind });
    return activity ? ShopDefinition.instance.getShopBuyType(activity) : [];
  }

  /** What was topped up while the event runs. */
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
