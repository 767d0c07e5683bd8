import { BossData } from '../../campaign/BossData';
import { tuning } from '../../core/tables/ConfigDefinition';
import { getRewardNum } from '../../core/tables/rewards';
import { WelfareData } from '../../tasks/welfare/WelfareData';
import { VipData } from './VipData';
import type { VipPowerVo } from './VipPowerDefinition';
import { WanjNumVo } from './WanjNumDefinition';

/** What the player can buy more of. */
export type Attempt = WanjNumVo | VipPowerVo;

const REALM = 13;
const REALM_MOST = 10;
/** Counters of which the owner of a card may buy more: how many more is a tuning value. */
const CARDS: Partial<Record<number, { card: number; more: number }>> = {
  // The world boss, for the card for life.
  6: { card: 1901, more: 513 },
  // Strength for adventures, for the monthly one.
  20: { card: 1900, more: 510 },
};
/** What is bought of these is strength, and dearer each time in a day. */
const STRENGTH = [20, 22];
/** The monthly card lets its owner buy more of these. */
const WITH_CARD = [100, 101, 103];
const MOST_AT_ONCE = 999;

/** Whether there is no limit to a day's purchases, only to one. */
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

/** The quantity that can really be bought for the one asked for. */
export function allowed(attempt: Attempt, quantity: number): number {
  const most = isUnlimited(attempt) ? MOST_AT_ONCE : buysLeft(attempt);
  return Math.max(1, Math.min(quantity, most));
}

export function priceOf(attempt: Attempt, quantity: number): number {
  if (!(attempt instanceof WanjNumVo)) {
    // Each costs more than the one before; of strength also than those that were bought earlier today.
    const earlier = STRENGTH.includes(attempt.id) ? (VipData.instance.timesList[attempt.id]?.[1] ?? 0) : 0;
    const first = attempt.price + earlier * attempt.price_add;
    return quantity * first + (attempt.price_add * quantity * (quantity - 1)) / 2;
  }
  const from = boughtToday(attempt.id);
  let price = 0;
  for (let k = from; k < from + quantity; k++) price += getRewardNum(priceAt(attempt, k));
  return price;
}

/** What the next one costs today, as a reward string. */
export const nextPrice = (attempt: WanjNumVo): string => priceAt(attempt, boughtToday(attempt.id));

/** What comes with so many, where they are not attempts but strength. */
export function gainOf(attempt: Attempt, quantity: number): number {
  return attempt instanceof WanjNumVo ? 0 : getRewardNum(attempt.base_reward) * quantity;
}

function boughtToday(id: number): number {
  return BossData.instance.timesList[id]?.[1] ?? 0;
}

/** "1,[gold:0:50];2,[gold:0:100]": what the day's first, second, … purchase costs; the last one goes on. */
function priceAt({ param1 }: WanjNumVo, earlier: number): string {
  const steps = param1.split(';').filter(Boolean);
  const step = steps[Math.min(earlier, steps.length - 1)] ?? '';
  return step.slice(step.indexOf(',') + 1);
}
