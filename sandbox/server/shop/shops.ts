import type { ShopReply } from '../../../src/shop/ShopEvents';
import { findRow, findRows, type Row } from '../../tables/pack';
import { holdsCard, LIFETIME_CARD, sellsTo } from '../activities';
import { midnight, nextMonday } from '../clock';
import { did } from '../deeds';
import { pick } from '../dice';
import { type Feature, refuse } from '../Feature';
import { count, gain, spend, times } from '../goods';
import { dailyState, type Player } from '../Player';
import { tuning, tuningText } from '../tuning';
import { bought, purchases } from './purchases';

enum Refused {
  notForSale = 109001,
  notRunning = 100225,
  allBought = 100116,
  needsVip = 109002,
}

/** Shop 2 offers a random choice of its goods. Each can be bought once. */
const OFFER = { shop: 2, pieces: 8 };
const REFRESH_PRICES = 448;
const FREE_REFRESHES = 15;
/** Tuning values: the goods of which players with the lifetime card may buy more, and how many more. */
const [RAISED, BONUS] = [413, 414];
const TOKEN_SHOP = 17;

function draw(): number[] {
  const all = findRows('shop_list', { shop_id: OFFER.shop });
  const drawn = new Set<Row>();
  while (drawn.size < Math.min(OFFER.pieces, all.length))
    drawn.add(pick(all.filter((row) => !drawn.has(row))));
  return [...drawn].map((row) => Number(row.id)).sort((a, b) => a - b);
}

const offer = dailyState(() => ({ goods: draw(), sold: [] as number[], refreshes: 0 }));

/** The group of goods that a shop sells to a player, if it has several. */
const groups: Partial<Record<number, (player: Player) => number>> = { 27: () => 1 };

/** Refuses goods that a shop does not sell to everybody: `gates[31] = (player, row) => { … refuse(…) }`. */
export const gates: Partial<Record<number, (player: Player, goods: Row) => void>> = {};

/** Adds to a shop's answer: `more[251] = (player, targetPid) => ({ marketShopVo: … })`. */
export const more: Partial<Record<number, (player: Player, targetPid: number) => object>> = {
  [TOKEN_SHOP]: (player) => ({ value: count(player, 'ploy_res', TOKEN_SHOP) }),
};

/** When the next limit of the shop begins anew, in seconds, or 0 if none does. */
function nextReset(shopId: number): number {
  const kinds = findRows('shop_list', { shop_id: shopId }).map((row) => row.buy_type);
  if (shopId === OFFER.shop || kinds.includes('1')) return midnight(1) / 1000;
  return kinds.includes('3') ? nextMonday() / 1000 : 0;
}

function state(player: Player, shopId: number, targetPid = 0): ShopReply {
  const { goods, sold, refreshes } = offer(player);
  const isOffer = shopId === OFFER.shop;
  return {
    shopId,
    groupId: groups[shopId]?.(player) ?? 1,
    resetNum: isOffer ? refreshes : 0,
    resetTotalNum: isOffer ? freeRefreshes() : 0,
    nextAutoResetTime: nextReset(shopId),
    ...(isOffer && { goodsInfo: goods, buyGoodsInfo: sold }),
    ...purchases(player),
    ...more[shopId]?.(player, targetPid),
  };
}

/** Tells a player that a shop has new goods: its tab gets a red dot. */
export function tellShop(player: Player, shopId: number): void {
  player.push(2304, state(player, shopId));
}

const freeRefreshes = () => Number(findRow('vip_permission', { id: FREE_REFRESHES })?.base_num);

function refresh(player: Player): void {
  const mine = offer(player);
  const paid = mine.refreshes - freeRefreshes();
  const prices = tuningText(REFRESH_PRICES).split(';');
  if (paid >= 0) spend(player, `[gold:0:${prices[Math.min(paid, prices.length - 1)]}]`);
  Object.assign(mine, { goods: draw(), sold: [], refreshes: mine.refreshes + 1 });
}

/** How many of these goods the player can still buy. */
export function left(player: Player, row: Row): number {
  if (row.shop_id === String(OFFER.shop)) {
    const { goods, sold } = offer(player);
    return goods.includes(Number(row.id)) && !sold.includes(Number(row.id)) ? 1 : 0;
  }
  // Nobody needs the same card twice.
  if (holdsCard(player, Number(row.id))) return 0;
  const counted = bought(player, row);
  if (!counted) return Number.POSITIVE_INFINITY;
  const raised = holdsCard(player, LIFETIME_CARD) && tuningText(RAISED).split(/\D+/).includes(row.id!);
  const limit = Number(row.buy_number) + (raised ? tuning(BONUS) : 0);
  return limit - (counted[Number(row.id)] ?? 0);
}

/**
 * Counts a purchase. Call it also for goods that are paid for in another way. `counted` lets an order count for the
 * day on which it was made.
 */
export function countPurchase(player: Player, row: Row, num = 1, counted = bought(player, row)): void {
  const id = Number(row.id);
  if (counted) counted[id] = (counted[id] ?? 0) + num;
  if (row.shop_id === String(OFFER.shop)) offer(player).sold.push(id);
}

/** What one piece costs, with its discount. */
export function priceOf(row: Row): string {
  const percent = Number(row.discount) || 100;
  return (row.price ?? '').replace(
    /:(\d+)\]/g,
    (_, price) => `:${Math.ceil((Number(price) * percent) / 100)}]`,
  );
}

function buy(player: Player, shopId: number, goodsId: number, num: number): Row {
  const row = findRow('shop_list', { id: goodsId, shop_id: shopId });
  if (!row?.price || !Number.isInteger(num) || num < 1) return refuse(Refused.notForSale);
  if (!sellsTo(player, shopId)) refuse(Refused.notRunning);
  if (Number(row.vip) > player.vip) refuse(Refused.needsVip);
  gates[shopId]?.(player, row);
  if (num > left(player, row)) refuse(Refused.allBought);
  spend(player, times(priceOf(row), num));
  countPurchase(player, row, num);
  return row;
}

interface Exchange {
  shopId: number;
  goodsId: number;
  num: number;
  /** Whose stall it is, or 0 in other shops. */
  targetPid?: number;
}

/**
 * What a shop gives and answers when its goods are paid for. Without an entry the player gets what the table says.
 *
 *     deals[251] = (player, { goods, num, targetPid }) => ({ award: pay(player, goods, num), marketShopVo: … });
 */
export const deals: Partial<Record<number, (player: Player, deal: Deal) => unknown>> = {
  27: (player, deal) => handOver(player, deal).award,
};

export interface Deal {
  goods: Row;
  num: number;
  targetPid: number;
}

function handOver(player: Player, { goods, num }: Deal): { award: string } {
  const award = times(goods.reward, num);
  gain(player, award);
  return { award };
}

/** The shops, where players pay with what they have in the game. */
export const feature: Feature = {
  veteran(player) {
    gain(
      player,
      '[friendly:0:860];[gongxun:0:2400];[hero_point:0:1260];[skin_ticket:0:400];[skin_ticket_s:0:35];[dragon_coin:0:3200]',
    );
  },
  replies: {
    WAR_SHOP: (player, { shopId, targetPid }: { shopId: number; targetPid: number }) =>
      state(player, shopId, targetPid),
    WAR_SHOPEXCHANGE(player, { shopId, goodsId, num, targetPid = 0 }: Exchange) {
      const goods = buy(player, shopId, goodsId, num);
      did(player, 'shop.buy', num);
      return (deals[shopId] ?? handOver)(player, { goods, num, targetPid });
    },
    WAR_SHOPUPDATE(player, { shopId }: { shopId: number }) {
      if (shopId !== OFFER.shop) refuse(Refused.notForSale);
      refresh(player);
      return state(player, shopId);
    },
  },
};
