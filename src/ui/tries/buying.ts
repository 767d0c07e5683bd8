import { BossData } from '../../campaign/BossData';
import { tuning } from '../../core/tables/ConfigDefinition';
import { getRewardNum } from '../../core/tables/rewards';
import { WelfareData } from '../../tasks/welfare/WelfareData';
import { VipData } from './VipData';
import type { VipPowerVo } from './VipPowerDefinition';
import { WanjNumVo } from './WanjNumDefinition';

/** Something of which the player can buy more. */
export type Attempt = WanjNumVo | VipPowerVo;

const REALM = 13;
const REALM_MOST = 10;
/** Counters of which the owner of a `card` may buy more. `more` is the id of the tuning value that says how many. */
const CARDS: Partial<Record<number, { card: number; more: number }>> = {
  // The world boss, with the lifetime card.
  6: { card: 1901, more: 513 },
  // Energy for adventures, with the monthly card.
  20: { card: 1900, more: 510 },
};
/** Counters that sell energy. It gets dearer with everything bought earlier in the day. */
const ENERGY = [20, 22];
/** Counters of which the monthly card lets its owner buy more. */
const WITH_CARD = [100, 101, 103];
const MOST_AT_ONCE = 999;

/** Whether the player can buy any number in a day. A single purchase still has a limit. */
export function isUnlimited(attempt: Attempt): boolean {
  return attempt instanceof WanjNumVo && attempt.buy_type === 2;
}

/** How many more the player may buy today. */
export function buysLeft(attempt: Attempt): number {
  const { id } = attempt;
  const welfare = WelfareData.instance;
  if (attempt instanceof WanjNumVo) {
    const more = WITH_CARD.includes(id) && welfare.getVipYueKa() ? attempt.add_buy_num : 0;
    return attempt.buy_num + more - boughtToday(id);
  }
  if (id === REALM) return REALM_MOST;
  const bonus = CARDS[id];
  const more = bonus && welfare.getVipYueKa(bonus.card) ? tuning(bonus.more) : 0;
  return VipData.instance.getMaxBuyTimes(id) + more;
}

/** Limits a quantity to what the player can really buy. */
export function allowed(attempt: Attempt, quantity: number): number {
  const most = isUnlimited(attempt) ? MOST_AT_ONCE : buysLeft(attempt);
  return Math.max(1, Math.min(quantity, most));
}

export function priceOf(attempt: Attempt, quantity: number): number {
  if (!(attempt instanceof WanjNumVo)) {
    // Each unit costs more than the one before. For energy, those that were bought earlier today count too.
    const earlier = ENERGY.includes(attempt.id) ? (VipData.instance.timesList[attempt.id]?.[1] ?? 0) : 0;
    const first = attempt.price + earlier * attempt.price_add;
    return quantity * first + (attempt.price_add * quantity * (quantity - 1)) / 2;
  }
  const from = boughtToday(attempt.id);
  let price = 0;
  for (let k = from; k < from + quantity; k++) price += getRewardNum(priceAt(attempt, k));
  return price;
}

/** What the next attempt costs today, as a reward string. */
export const nextPrice = (attempt: WanjNumVo): string => priceAt(attempt, boughtToday(attempt.id));

/** How much energy a purchase brings, or 0 if it brings attempts. */
export function gainOf(attempt: Attempt, quantity: number): number {
  return attempt instanceof WanjNumVo ? 0 : getRewardNum(attempt.base_reward) * quantity;
}

function boughtToday(id: number): number {
  return BossData.instance.timesList[id]?.[1] ?? 0;
}

/**
 * Reads the price of one purchase from "1,[gold:0:50];2,[gold:0:100]", which lists the day's first, second, …
 * purchase. The last price holds for all further ones.
 */
function priceAt({ param1 }: WanjNumVo, earlier: number): string {
  const steps = param1.split(';').filter(Boolean);
  const step = steps[Math.min(earlier, steps.length - 1)] ?? '';
  return step.slice(step.indexOf(',') + 1);
}
