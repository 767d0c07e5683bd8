import { randomUUID } from 'node:crypto';
import { findRow, type Row } from '../../tables/pack';
import { isOnSale, paidFor, sellsTo } from '../activities';
import { shared } from '../allOrNothing';
import { now } from '../clock';
import { did } from '../deeds';
import { type Feature, refuse } from '../Feature';
import { count, gain, spend } from '../goods';
import { type Player, playerState } from '../Player';
import { bought } from './purchases';
import { countPurchase, left } from './shops';

const NOT_FOR_SALE = 109001;
const NOT_RUNNING = 100225;
const ALL_BOUGHT = 100116;

/** Orders that are not paid yet, by their id. `time` is when the player last asked for the goods. */
const orders = shared(new Map<string, Order>());

interface Order {
  player: Player;
  goods: Row;
  time: number;
  /** The purchases of the day or week to which the order belongs. */
  counts: ReturnType<typeof bought>;
}

/** Paid goods that the client has not confirmed yet, each with whether the message about them has arrived. */
const unseen = playerState((): Paid[] => []);

interface Paid {
  goodsId: number;
  hasArrived: boolean;
}

function tell(player: Player, paid: Paid): void {
  player.push(4307, { goodsId: paid.goodsId });
  player.connection?.whenArrived(() => {
    paid.hasArrived = true;
  });
}

/**
 * What a shop does with goods that a player has paid for, by the shop's id. Without an entry the player gets them at
 * once. `ordered` is when the player asked for them: the money can come long after that.
 *
 * To count payments, hear the deed "pay". Its number is the amount in the channel's money.
 */
export const sellers: Partial<Record<string, (player: Player, goods: Row, ordered: number) => void>> = {};

/** Delivers the goods of an order for which the phone has taken the money. */
export function pay(id: string): void {
  const order = orders.get(id);
  if (!order) return;
  orders.delete(id);
  const { player, goods, time, counts } = order;
  countPurchase(player, goods, 1, counts);
  const sell = sellers[goods.shop_id ?? ''];
  if (sell && isOnSale(player, Number(goods.shop_id))) sell(player, goods, time);
  else if (!paidFor(player, goods)) gain(player, goods.reward ?? '');
  did(player, 'pay', Number(goods.rmb));
  const paid = { goodsId: Number(goods.id), hasArrived: false };
  unseen(player).push(paid);
  tell(player, paid);
}

/** The latest order of an account that is not paid yet. */
export const lastOrder = (account: string): string | undefined =>
  [...orders]
    .filter(([, { player }]) => player.account === account)
    .sort(([, a], [, b]) => b.time - a.time)[0]?.[0];

/** What a player has topped up in advance. Only one edition has that, and pays from it at once. */
const BALANCE = 'recharge_amount';

/** Real money: players order here, and pay on the phone. */
export const feature: Feature = {
  enter(player) {
    for (const paid of unseen(player)) tell(player, paid);
  },
  back(player) {
    for (const paid of unseen(player)) if (!paid.hasArrived) tell(player, paid);
  },
  replies: {
    ACTIVITTY_PAY(player, { goodsId }: { shopId: number; goodsId: number }) {
      const goods = findRow('shop_list', { id: goodsId });
      if (!goods || !(Number(goods.rmb) > 0)) return refuse(NOT_FOR_SALE);
      if (!sellsTo(player, Number(goods.shop_id))) refuse(NOT_RUNNING);
      if (left(player, goods) <= 0) refuse(ALL_BOUGHT);
      // If the player asks for the same goods again, they have not paid yet. The order keeps its id, so that nobody
      // pays for it twice.
      const [open] = [...orders].find(([, one]) => one.player === player && one.goods.id === goods.id) ?? [];
      const ext = open ?? randomUUID();
      orders.set(ext, { player, goods, time: now(), counts: bought(player, goods) });
      if (count(player, BALANCE) >= Number(goods.rmb)) {
        spend(player, `[${BALANCE}:0:${goods.rmb}]`);
        pay(ext);
      }
      return { ext, sign: 'sandbox', timestamp: Math.floor(now() / 1000) };
    },
    PAY_SURE(player) {
      unseen(player).shift();
    },
  },
};
