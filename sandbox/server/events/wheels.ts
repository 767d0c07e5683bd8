import type { Which } from '../../../src/activity/TimeHdData';
import { findRows } from '../../tables/pack';
import {
  type Activity,
  activities,
  activity,
  activityOf,
  claims,
  isOf,
  starts,
  tellActivities,
} from '../activities';
import { afterAnswer } from '../allOrNothing';
import { hearDeeds } from '../deeds';
import { pick } from '../dice';
import { type Feature, refuse } from '../Feature';
import { gain, spend, times } from '../goods';
import type { Player } from '../Player';
import { tuning, tuningText } from '../tuning';

const NOT_RUNNING = 100225;
const NOT_REACHED = 109003;
const NO_TICKET = 100222;
/** Tuning value: how much must be topped up for a ticket. */
const TICKET = 178;
/** How many times rarer the great prizes are. They are the goods of group 1. */
const RARITY = 8;

interface Wheel {
  which: Which;
  /** The `shop_id` of the wheel's chests. */
  chests: number;
  /** Id of the tuning value with the price of a draw. Without it a draw takes a ticket. */
  price?: number;
}

const withTickets: Which[] = [];

/** Lets a request draw prizes: `RIBENZHUANPAN_DRAW: wheel({ which: { activity: 56 }, chests: 56 })`. */
function wheel({ which, chests, price }: Wheel) {
  if (!price) withTickets.push(which);
  claims.push({
    ...which,
    goods: () => findRows('hd_luckbox', { shop_id: chests }),
    claim(_, one, { id, times: needed }) {
      const chest = Number(id);
      if (one.goodsMap[chest] !== undefined || Number(one.useCnt ?? 0) < Number(needed)) refuse(NOT_REACHED);
      one.goodsMap[chest] = 1;
    },
  });
  return (player: Player, { num, type = num }: { num?: number; type?: number }) => {
    const one = activityOf(player, which) ?? refuse(NOT_RUNNING);
    const count = Number(type);
    if (!Number.isInteger(count) || count < 1) refuse(NOT_REACHED);
    if (price) spend(player, times(tuningText(price), count));
    else useTickets(one, count);
    one.useCnt = Number(one.useCnt ?? 0) + count;
    const prizes = findRows('shop_list', { shop_id: one.shopId });
    const won = Array.from({ length: count }, () =>
      pick(prizes, ({ group }) => (group === '1' ? 1 : RARITY)),
    );
    gain(player, won.map(({ reward }) => reward).join(';'));
    // The client counts the draws itself, so the new numbers must not arrive before the answer.
    afterAnswer(() => tellActivities(player, one.shopId));
    return won.map(({ id }) => Number(id));
  };
}

function useTickets(one: Activity, count: number): void {
  const left = Number(one.cnt ?? 0) - count;
  if (left < 0) refuse(NO_TICKET);
  one.cnt = left;
}

/** The player gets a ticket each time they have topped up a certain sum. */
hearDeeds((player, what, paid) => {
  if (what !== 'pay') return;
  for (const one of activities(player).filter(({ shopId }) =>
    withTickets.some((which) => isOf(which, shopId)),
  )) {
    const before = Number(one.rmb ?? 0);
    one.rmb = before + paid;
    const tickets = Math.floor((before + paid) / tuning(TICKET)) - Math.floor(before / tuning(TICKET));
    one.cnt = Number(one.cnt ?? 0) + tickets;
    tellActivities(player, one.shopId);
  }
});

const [EDITION, LOTTERY] = [56, 21];
for (const id of [EDITION, LOTTERY]) starts[id] = () => ({ cnt: 1 });

/** The wheels of the events. */
export const feature: Feature = {
  veteran(player) {
    for (const id of [EDITION, LOTTERY]) Object.assign(activity(player, id)!, { useCnt: 45, cnt: 8 });
  },
  replies: {
    RIBENZHUANPAN_DRAW: wheel({ which: { activity: EDITION }, chests: EDITION }),
    HUODONG2_DRAW: wheel({ which: { activity: LOTTERY }, chests: LOTTERY }),
    // The wheels of festivals.
    WAR_ZHUANPANONE: wheel({ which: { kind: 57 }, chests: 81, price: 218 }),
    WAR_ZHUANPANTWO: wheel({ which: { kind: 58 }, chests: 82, price: 219 }),
    WAR_ZHUANPANTHERE: wheel({ which: { kind: 59 }, chests: 83, price: 220 }),
    WAR_ZHUANPANFOUR: wheel({ which: { kind: 86 }, chests: 112, price: 292 }),
    WAR_RBZHUANPANONE: wheel({ which: { kind: 64 }, chests: 88, price: 250 }),
    WAR_RBZHUANPANTWO: wheel({ which: { kind: 65 }, chests: 89, price: 251 }),
    WAR_RBZHUANPANTHERE: wheel({ which: { kind: 66 }, chests: 90, price: 252 }),
    WAR_RBZHUANPANFOUR: wheel({ which: { kind: 67 }, chests: 91, price: 253 }),
  },
};
