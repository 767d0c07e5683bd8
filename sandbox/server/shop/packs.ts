import { findRows } from '../../tables/pack';
import { activity, claimGoods, claims, endActivity, paidFor, tellActivities } from '../activities';
import { afterAnswer } from '../allOrNothing';
import { now } from '../clock';
import { hearDeeds } from '../deeds';
import { type Feature, refuse } from '../Feature';
import { gain } from '../goods';
import type { Player } from '../Player';
import { sellers } from './payments';

/** Packs for a short time. The command "activity|280" offers one. */
const LIMITED = [280, 281];
/** Two packs with red equipment, one after the other. */
const RED = 22;
/** Rewards for the sum of all top-ups while an event runs, and for each single one. */
const TOTAL = 81;
const SINGLE = 82;
const NOT_REACHED = 109003;

const goodsOf = (shop: number) => findRows('shop_list', { shop_id: shop });

/**
 * A limited offer while it runs: its goods, how many of them the player has bought, and whether some wait to be
 * claimed.
 */
function packOf(player: Player, shopType: number) {
  const offer = activity(player, shopType);
  const goods = goodsOf(shopType)[0];
  if (!LIMITED.includes(shopType) || !offer || !goods) return refuse(NOT_REACHED);
  const id = Number(goods.id);
  offer.status = Math.sign(offer.waits[id] ?? 0);
  return { goods, buy: offer.limitMap[id] ?? 0, status: Number(offer.status) };
}

for (const id of LIMITED)
  sellers[id] = (player, goods) => {
    paidFor(player, goods);
    packOf(player, id);
    tellActivities(player, id);
  };

sellers[RED] = (player, goods) => {
  gain(player, goods.reward ?? '');
  const one = activity(player, RED);
  if (one) one.goodsMap[Number(goods.id)] = 1;
  tellActivities(player, RED);
};

// Rewards for topping up: how often each can be claimed stands in `waits`

hearDeeds((player, what, paid) => {
  if (what !== 'pay') return;
  const total = activity(player, TOTAL);
  if (total) total.rmb = Number(total.rmb ?? 0) + paid;
  const reached = goodsOf(SINGLE).filter(({ condition }) => Number(condition) <= paid);
  const best = reached.sort((a, b) => Number(b.condition) - Number(a.condition))[0];
  const single = activity(player, SINGLE);
  if (best && single) single.waits[Number(best.id)] = (single.waits[Number(best.id)] ?? 0) + 1;
  tellActivities(player, TOTAL, SINGLE);
});

claims.push(
  {
    activity: TOTAL,
    claim(_, one, goods) {
      const id = Number(goods.id);
      if (one.goodsMap[id] || Number(one.rmb ?? 0) < Number(goods.condition)) refuse(NOT_REACHED);
      one.goodsMap[id] = 1;
    },
  },
  {
    activity: SINGLE,
    claim(_, one, goods) {
      const id = Number(goods.id);
      const [waits, today] = [one.waits[id] ?? 0, one.limitMap[id] ?? 0];
      // Only so many can be claimed a day. When the event ends, all that are left come at once.
      const isOver = one.endTime <= now() / 1000;
      if (waits === 0 || (!isOver && today >= Number(goods.buy_number))) refuse(NOT_REACHED);
      one.waits[id] = waits - 1;
      one.limitMap[id] = today + 1;
    },
  },
);

const claimReward =
  (shop: number) =>
  (player: Player, { id }: { id: number }) => {
    claimGoods(player, shop, id);
    return {};
  };

/** Packs that are only sold for some time, and rewards for topping up meanwhile. */
export const feature: Feature = {
  replies: {
    WAR_LIMITHDQUERY(player, { shopType }: { shopType: number }) {
      const { goods, buy, status } = packOf(player, shopType);
      return { shopListId: Number(goods.id), buy, status };
    },
    WAR_LIMITHDREC(player, { shopType }: { shopType: number }) {
      const { goods } = packOf(player, shopType);
      const award = claimGoods(player, shopType, Number(goods.id));
      const { buy, status } = packOf(player, shopType);
      const isSoldOut = status === 0 && buy >= Number(goods.buy_number);
      if (isSoldOut) afterAnswer(() => endActivity(player, shopType));
      return { award, buy, status };
    },
    WAR_RBCHONGZHONECHAX: (player) => ({
      ids: Object.keys(activity(player, TOTAL)?.goodsMap ?? {}).map(Number),
    }),
    WAR_RBCHONGZHONEREWARD: claimReward(TOTAL),
    WAR_RBCHONGZHTWOCHAX(player) {
      const { waits, limitMap } = activity(player, SINGLE) ?? {};
      return { draw: waits, award: limitMap };
    },
    WAR_RBCHONGZHTWOREWARD: claimReward(SINGLE),
  },
};
