import { offered } from '../core/features';
import type { MvcEvent } from '../core/mvc/MvcEvent';
import { ShopHallDefinition } from '../core/tables/ShopHallDefinition';
import type { ShopVo } from '../shop/ShopDefinition';
import { type Activity, ActivityData, Step } from './ActivityData';
import { ActivityDrawEvent } from './ActivityEvents';
import type { Which } from './TimeHdData';

/**
 * What a feature does when one of its activities changes. Pages need none of this: they watch `ActivityData.update`.
 * Two features can own the same activity, then both are called.
 */
export type Owner = Which & {
  /** The activity starts, perhaps for another round: state of the last round must be reset. */
  begins?(): void;
  /** Runs when the server has sent the activity, because it started or changed. */
  changed?(activity: Activity): void;
  /**
   * Runs when the server has called off the activity. Goods that are paid for but not claimed then arrive in another
   * way, such as by mail.
   */
  gone?(): void;
  /** Runs when the player has claimed goods of the activity. */
  claimed?(goodsId: number): void;
  /** A real-money payment for goods of the activity went through. */
  paid?(goods: ShopVo): void;
  /** The reward that a claim brought, if it is not the `reward` of the goods. Return undefined if the page shows it. */
  reward?(goodsId: number): string | undefined;
  /** State of the goods, if the server's values are not those of `Step`. */
  stepOf?(goods: ShopVo, isReached: boolean): Step;
  /** The event that claims the goods, if it is not `ActivityDrawEvent`. */
  claim?(goods: ShopVo): MvcEvent;
  /** Records a claim, if that takes more than setting the state of the goods. */
  draw?(goodsId: number): void;
};

declare module '../core/features' {
  interface Feature {
    activities?: readonly Owner[];
  }
}

export function ownersOf(id: number): readonly Owner[] {
  const halls = ShopHallDefinition.instance;
  const kind = halls.row(id).s_type;
  const isOfKind = halls.getShopBuyType(kind).includes(id);
  const fits = (which: Which) => ('kind' in which ? isOfKind && which.kind === kind : which.activity === id);
  return offered('activities').filter(fits);
}

/** The rule from the first owner of the activity that has one. */
export function ruleOf<K extends 'reward' | 'stepOf' | 'claim' | 'draw'>(id: number, rule: K): Owner[K] {
  return ownersOf(id).find((owner) => owner[rule])?.[rule];
}

/**
 * State of goods of an activity. Set `isReached` if the player has reached the goods, because the server may not have
 * recorded it yet.
 */
export function stepOf(goods: ShopVo, isReached = false): Step {
  const rule = ruleOf(goods.shopId, 'stepOf');
  if (rule) return rule(goods, isReached);
  const state = ActivityData.instance.actList[goods.shopId]?.goodsMap?.[goods.id];
  if (state === undefined) return isReached ? Step.waits : Step.running;
  return state === Step.taken ? Step.taken : Step.waits;
}

/** The event that claims these goods. */
export const claimOf = (goods: ShopVo): MvcEvent =>
  ruleOf(goods.shopId, 'claim')?.(goods) ?? new ActivityDrawEvent(goods.shopId, goods.id);

/** Records a claim at once, without waiting for the server's push. */
export function noteClaim(id: number, goodsId: number): void {
  const draw = ruleOf(id, 'draw');
  if (draw) draw(goodsId);
  else ActivityData.instance.draw(id, goodsId);
}
