import { offered } from '../core/features';
import type { MvcEvent } from '../core/mvc/MvcEvent';
import { ShopHallDefinition } from '../core/tables/ShopHallDefinition';
import type { ShopVo } from '../shop/ShopDefinition';
import { type Activity, ActivityData, Step } from './ActivityData';
import { ActivityDrawEvent } from './ActivityEvents';
import type { Which } from './TimeHdData';

/**
 * What a feature does about activities of its own, besides drawing them: pages just watch `ActivityData.update`. Two
 * features can have an activity in common. Both are told.
 */
export type Owner = Which & {
  /** It begins, perhaps anew: nothing of its last round counts any more. */
  begins?(): void;
  /** The server told of it: it began or changed. */
  changed?(activity: Activity): void;
  /** The server has called it off. What was paid for and not claimed it sends in another way. */
  gone?(): void;
  /** The player has claimed something of it. */
  claimed?(goodsId: number): void;
  /** Something of it was paid for with real money. */
  paid?(goods: ShopVo): void;
  /** What a claim brought, where that is not the reward of the goods. Nothing: the page shows it. */
  reward?(goodsId: number): string | undefined;
  /** How its goods stand, where their states mean something else than `Step`. */
  stepOf?(goods: ShopVo, isReached: boolean): Step;
  /** What claims its goods, where that is not `ActivityDrawEvent`. */
  claim?(goods: ShopVo): MvcEvent;
  /** Notes that goods were claimed, where that is more than their state. */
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

/** The first answer that an owner of the activity has to give. */
export function ruleOf<K extends 'reward' | 'stepOf' | 'claim' | 'draw'>(id: number, rule: K): Owner[K] {
  return ownersOf(id).find((owner) => owner[rule])?.[rule];
}

/** How goods of an activity stand. `isReached` is for steps on the player's way: the server may not have noted it yet. */
export function stepOf(goods: ShopVo, isReached = false): Step {
  const rule = ruleOf(goods.shopId, 'stepOf');
  if (rule) return rule(goods, isReached);
  const state = ActivityData.instance.actList[goods.shopId]?.goodsMap?.[goods.id];
  if (state === undefined) return isReached ? Step.waits : Step.running;
  return state === Step.taken ? Step.taken : Step.waits;
}

/** Claims goods of an activity. */
export const claimOf = (goods: ShopVo): MvcEvent =>
  ruleOf(goods.shopId, 'claim')?.(goods) ?? new ActivityDrawEvent(goods.shopId, goods.id);

/** Notes at once what the player has claimed. */
export function noteClaim(id: number, goodsId: number): void {
  const draw = ruleOf(id, 'draw');
  if (draw) draw(goodsId);
  else ActivityData.instance.draw(id, goodsId);
}
