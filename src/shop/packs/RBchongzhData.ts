import { ActivityData } from '../../activity/ActivityData';
import { TimeHdData } from '../../activity/TimeHdData';
import { Data, watched } from '../../core/mvc/Data';
import { ShopDefinition, type ShopVo } from '../../core/tables/ShopDefinition';
import { only } from '../../core/util/only';
import type { Counts } from '../ShopEvents';

/** Kinds of events: one rewards all that was topped up meanwhile, the other each single top-up. */
export const TOTAL = 81;
export const SINGLE = 82;

export enum Reward {
  ahead,
  waits,
  claimed,
}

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
  /** The server has told of them, or one was claimed. */
  @watched update = 0;

  rewardsOf(kind: number): ShopVo[] {
    const activity = TimeHdData.instance.getBol(kind);
    return activity ? ShopDefinition.instance.getShopBuyType(activity) : [];
  }

  /** What was topped up while the event runs. */
  get total(): number {
    return ActivityData.instance.actList[TimeHdData.instance.getBol(TOTAL)]?.rmb ?? 0;
  }

  stateOf(kind: number, { id, condition, buy_type, buy_number }: ShopVo): Reward {
    if (kind === TOTAL) {
      if (this.query.includes(id)) return Reward.claimed;
      return condition <= this.total ? Reward.waits : Reward.ahead;
    }
    if (buy_type > 0 && (this.list[id] ?? 0) >= buy_number) return Reward.claimed;
    return this.query1[id] ? Reward.waits : Reward.ahead;
  }

  claimed(kind: number, id: number): void {
    if (kind === TOTAL) this.query = [...new Set([...this.query, id])];
    else {
      this.query1 = { ...this.query1, [id]: Math.max(0, (this.query1[id] ?? 0) - 1) };
      this.list = { ...this.list, [id]: (this.list[id] ?? 0) + 1 };
    }
  }

  isWaiting(kind: number): boolean {
    return this.rewardsOf(kind).some((goods) => this.stateOf(kind, goods) === Reward.waits);
  }
}
