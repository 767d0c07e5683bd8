import { findRow, findRows } from '../../tables/pack';
import { activities, activity, claims, starts, tellActivities } from '../activities';
import { hearDeeds } from '../deeds';
import { pick } from '../dice';
import { type Feature, refuse } from '../Feature';
import { amountIn, gain, spend } from '../goods';
import type { Player } from '../Player';
import { countsOf } from '../shop/purchases';

const NOT_REACHED = 109003;
const NOT_RUNNING = 100225;

/** Events that pay back what the player spends, by currency. */
const REBATES: Record<string, number> = { gold: 114, copper: 115 };

interface Rebate {
  consume: number;
  takeCnt: number;
}

for (const id of Object.values(REBATES)) {
  starts[id] = () => {
    const steps = findRows('shop_list', { shop_id: id });
    return { consumeMap: Object.fromEntries(steps.map((row) => [row.id, { consume: 0, takeCnt: 0 }])) };
  };
  claims.push({
    activity: id,
    claim(_, one, goods) {
      const { [Number(goods.id)]: rebate = refuse(NOT_REACHED) } = one.consumeMap as Record<number, Rebate>;
      const isReached = rebate.consume >= amountIn(goods.price) * (rebate.takeCnt + 1);
      if (!isReached || rebate.takeCnt >= Number(goods.buy_number)) refuse(NOT_REACHED);
      rebate.takeCnt++;
    },
  });
}

hearDeeds((player, what, spent) => {
  const id = REBATES[what.replace('spend.', '')];
  const one = id && what.startsWith('spend.') ? activity(player, id) : undefined;
  if (!one) return;
  for (const rebate of Object.values(one.consumeMap as Record<number, Rebate>)) rebate.consume += spent;
  tellActivities(player, one.shopId);
});

/** The event with the wishing tree. Each token brings one of the prizes that hang on it. */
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

/** The wishing tree, events that pay back spending, and what begins anew each day in all events. */
export const feature: Feature = {
  replies: {
    WAR_XUYUANSHUXY: (player, { num }: { num: number }) => wish(player, num),
  },
  newDay(player) {
    for (const one of activities(player)) {
      if (Object.keys(one.limitMap).length === 0 && !one.dayNum) continue;
      // The daily limits of purchases begin anew.
      Object.assign(one, { limitMap: countsOf(player, one.shopId), dayNum: 0 });
      tellActivities(player, one.shopId);
    }
  },
};
