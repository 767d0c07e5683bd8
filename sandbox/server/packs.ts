import { findRow, findRows, type Row } from '../tables/pack';
import { activity, endActivity, tellActivities } from './activities';
import { hearDeeds } from './deeds';
import { type Feature, refuse } from './Feature';
import { gain } from './goods';
import { dailyState, type Player, playerState } from './Player';
import { sellers } from './payments';

/** Packs for a short time. The order "activity|280" offers one. */
const LIMITED = [280, 281];
/** Two packs with red equipment, one after the other. */
const RED = 22;
/** Rewards for all that is topped up while an event runs, and for each single time. */
const TOTAL = 81;
const SINGLE = 82;
const NOT_REACHED = 109003;

const goodsOf = (shop: number) => findRows('shop_list', { shop_id: shop });

/** The offer as long as it runs, with what was bought of it and how many of those wait to be claimed. */
function packOf(player: Player, shopType: number) {
  const offer = activity(player, shopType);
  const goods = goodsOf(shopType)[0];
  if (!LIMITED.includes(shopType) || !offer || !goods) return refuse(NOT_REACHED);
  return { offer, goods, buy: Number(offer.buy ?? 0), waits: Number(offer.waits ?? 0) };
}

for (const id of LIMITED)
  sellers[id] = (player) => {
    const { offer, buy, waits } = packOf(player, id);
    Object.assign(offer, { buy: buy + 1, waits: waits + 1, status: 1 });
    tellActivities(player, id);
  };

const counters = () => new Map<number, number>();
const add = (counts: Map<number, number>, id: number, num = 1) => counts.set(id, (counts.get(id) ?? 0) + num);

sellers[RED] = (player, goods) => {
  gain(player, goods.reward ?? '');
  const one = activity(player, RED);
  if (one) one.goodsMap[Number(goods.id)] = 1;
  tellActivities(player, RED);
};

const claimed = playerState(() => new Set<number>());
/** Rewards for single top-ups: open ones, and those that were claimed today. */
const open = playerState(counters);
const today = dailyState(counters);

hearDeeds((player, what, paid) => {
  if (what !== 'pay') return;
  const total = activity(player, TOTAL);
  if (total) {
    total.rmb = Number(total.rmb ?? 0) + paid;
    tellActivities(player, TOTAL);
  }
  const reached = goodsOf(SINGLE).filter(({ condition }) => Number(condition) <= paid);
  const best = reached.sort((a, b) => Number(b.condition) - Number(a.condition))[0];
  if (!best || !activity(player, SINGLE)) return;
  add(open(player), Number(best.id));
  tellActivities(player, SINGLE);
});

function reward(id: number, shop: number): Row {
  return findRow('shop_list', { id, shop_id: shop }) ?? refuse(NOT_REACHED);
}

/** Packs that are sold for some time, and rewards for topping up meanwhile. */
export const feature: Feature = {
  replies: {
    WAR_LIMITHDQUERY(player, { shopType }: { shopType: number }) {
      const { goods, buy, waits } = packOf(player, shopType);
      return { shopListId: Number(goods.id), buy, status: Math.sign(waits) };
    },
    WAR_LIMITHDREC(player, { shopType }: { shopType: number }) {
      const { offer, goods, buy, waits } = packOf(player, shopType);
      if (waits === 0) refuse(NOT_REACHED);
      const status = Math.sign(waits - 1);
      Object.assign(offer, { waits: waits - 1, status });
      gain(player, goods.reward ?? '');
      const isSoldOut = status === 0 && buy >= Number(goods.buy_number);
      if (isSoldOut) queueMicrotask(() => endActivity(player, shopType));
      return { award: goods.reward, buy, status };
    },
    WAR_RBCHONGZHONECHAX: (player) => ({ ids: [...claimed(player)] }),
    WAR_RBCHONGZHONEREWARD(player, { id }: { id: number }) {
      const step = reward(id, TOTAL);
      const paid = Number(activity(player, TOTAL)?.rmb ?? 0);
      if (claimed(player).has(id) || paid < Number(step.condition)) refuse(NOT_REACHED);
      claimed(player).add(id);
      gain(player, step.reward ?? '');
      return {};
    },
    WAR_RBCHONGZHTWOCHAX: (player) => ({
      draw: Object.fromEntries(open(player)),
      award: Object.fromEntries(today(player)),
    }),
    WAR_RBCHONGZHTWOREWARD(player, { id }: { id: number }) {
      const { buy_number, reward: award = '' } = reward(id, SINGLE);
      if (!open(player).get(id) || (today(player).get(id) ?? 0) >= Number(buy_number)) refuse(NOT_REACHED);
      add(open(player), id, -1);
      add(today(player), id);
      gain(player, award);
      return {};
    },
  },
};
