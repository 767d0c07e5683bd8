import { findRow, findRows } from '../tables/pack';
import { activities, activity, beginActivity, claims, standing, tellActivities } from './activities';
import { hearDeeds } from './deeds';
import { pick } from './dice';
import { type Feature, refuse } from './Feature';
import { amountIn, gain, spend } from './goods';
import type { Player } from './Player';
import { countsOf } from './shops';

const NOT_REACHED = 109003;
const NOT_RUNNING = 100225;

/** A newcomer finds these, once he may. */
const FIRST_EVENTS = [2031, 2143];
standing.push(...FIRST_EVENTS);

/** Whoever has played for months finds all that there are. */
const EVENTS = [15, 29, 30, 2136, 2137, 2138, 2139, 2018, 2130, 2131, 2132, 2140, 2141, 2142, 2144];

/** Spending rebates, by what has to be spent. */
const REBATES: Record<string, number> = { gold: 114, copper: 115 };

interface Rebate {
  consume: number;
  takeCnt: number;
}

export function beginRebate(player: Player, id: number): void {
  const steps = findRows('shop_list', { shop_id: id });
  const consumeMap = Object.fromEntries(steps.map((row) => [row.id, { consume: 0, takeCnt: 0 }]));
  beginActivity(player, id, { consumeMap });
}

const rebateOf = (one: Record<string, unknown>, goodsId: number) =>
  (one.consumeMap as Record<number, Rebate> | undefined)?.[goodsId];

for (const id of Object.values(REBATES)) {
  claims[id] = (_, one, goods) => {
    const rebate = rebateOf(one, Number(goods.id)) ?? refuse(NOT_REACHED);
    const isReached = rebate.consume >= amountIn(goods.price) * (rebate.takeCnt + 1);
    if (!isReached || rebate.takeCnt >= Number(goods.buy_number)) refuse(NOT_REACHED);
    rebate.takeCnt++;
  };
}

hearDeeds((player, what, spent) => {
  const id = REBATES[what.replace('spend.', '')];
  const one = id && what.startsWith('spend.') ? activity(player, id) : undefined;
  if (!one) return;
  for (const rebate of Object.values(one.consumeMap as Record<number, Rebate>)) rebate.consume += spent;
  tellActivities(player, one.shopId);
});

/** What one token brings: one of the prizes that hang on the tree. */
const WISH_TREE = 2055;
const PRIZES = 4;

function wish(player: Player, times: number): string {
  if (!activity(player, WISH_TREE)) refuse(NOT_RUNNING);
  if (!Number.isInteger(times) || times < 1) refuse(NOT_REACHED);
  spend(player, `[hd_xuyuan:0:${times}]`);
  const prizes = findRow('drop_list', { id: PRIZES })?.random_reward?.split(';') ?? [];
  const won = Array.from({ length: times }, () => pick(prizes)).join(';');
  gain(player, won);
  return won;
}

/** The events that run for a time, each on a page of its own. */
export const feature: Feature = {
  veteran(player) {
    for (const id of EVENTS) beginActivity(player, id);
    for (const id of Object.values(REBATES)) beginRebate(player, id);
  },
  replies: {
    WAR_XUYUANSHUXY: (player, { num }: { num: number }) => wish(player, num),
  },
  newDay(player) {
    for (const one of activities(player)) {
      if (![...FIRST_EVENTS, ...EVENTS].includes(one.shopId)) continue;
      // What may be bought so often a day can be bought again.
      Object.assign(one, { limitMap: countsOf(player, one.shopId), dayNum: 0 });
      tellActivities(player, one.shopId);
    }
  },
};
