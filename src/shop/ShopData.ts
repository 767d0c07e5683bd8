import { Data, watched } from '../core/mvc/Data';
import { only } from '../core/util/only';
import { sessionMemory } from '../core/util/storage';
import { RoleData } from '../heroes/RoleData';
import type { ShopVo } from './ShopDefinition';
import type { Counts, ShopReply } from './ShopEvents';

/** The shop with a random offer. Each item in it can be bought once. */
export const OFFER_SHOP = 2;

/** The field of `ShopReply` that counts the purchases, by `buy_type`. */
const PERIODS = [
  undefined,
  'limitDailyReset',
  'limitNeverReset',
  'limitWeekReset',
  'limitMonthReset',
] as const;

/**
 * Key in the session storage for this player. A purchase that waits for a top-up must survive a new login and a
 * reload of the page.
 */
const own = (name: string) => `${name}_${RoleData.instance.pid}`;
const remembered = (name: string) => Number(sessionMemory.get(own(name)));
const remember = (name: string, value: number) => void sessionMemory.set(own(name), String(value));

/** The fields that identify goods and their limit. */
export type Limited = Pick<ShopVo, 'id' | 'shopId' | 'buy_type' | 'buy_number'>;

/** State of the shops. Reading and paying prices is in `prices.ts` and `buying.ts`. */
export class ShopData extends Data {
  static get instance(): ShopData {
    return only(ShopData);
  }

  /** Rises when the server has sent the goods of a shop and how many are left. */
  @watched update = 0;
  /** Rises when the player has bought something, so that fewer are left. */
  @watched changeUpdate = 0;
  /** The shop with new goods that the player has not looked at, or 0. */
  @watched noteShopId = 0;

  private readonly shops = new Map<number, { goods: readonly ShopVo[]; reply: ShopReply }>();
  /** How many of each of the goods the player has bought in the period of their limit. */
  private readonly counts = new Map<number, number>();

  /** The tab to open in the shop window. */
  curIdx = -1;
  /** The player's amount of the currency of shop 17. */
  value = 0;
  @watched ploy_res1 = 0;
  /** Start of the name of the goods that the player was sent to the shop for. The shop scrolls to them. */
  sought = '';
  /** Thanks for payments that the player has not confirmed yet. */
  thanks: string[] = [];

  /** The goods, and their shop, that are bought once the player has topped up. */
  get buyId(): number {
    return remembered('buyId');
  }
  set buyId(id: number) {
    remember('buyId', id);
  }
  get buyType(): number {
    return remembered('buyType');
  }
  set buyType(id: number) {
    remember('buyType', id);
  }
  /** The goods that a shop sells at present, as last sent by the server. Request them with `ShopInfoEvent`. */
  goodsOf(shopId: number): readonly ShopVo[] {
    return this.shops.get(shopId)?.goods ?? [];
  }

  /** The server's last reply for a shop, for example with its refreshes and next reset. */
  replyOf(shopId: number): ShopReply | undefined {
    return this.shops.get(shopId)?.reply;
  }

  /** Stores the server's reply for a shop, and the goods that it sells now. */
  setShop(reply: ShopReply, goods: readonly ShopVo[]): void {
    const shopId = Number(reply.shopId);
    this.shops.set(shopId, { goods, reply });
    for (const { id, buy_type } of goods) {
      const period = PERIODS[buy_type];
      // None of a newly drawn offer was bought yet.
      if (period) this.counts.set(id, reply.goodsInfo?.length ? 0 : (reply[period]?.[id] ?? 0));
    }
    if (shopId !== OFFER_SHOP) return;
    for (const { id } of goods)
      this.counts.set(id, reply.buyGoodsInfo?.some((sold) => Number(sold) === id) ? 1 : 0);
  }

  /** Sets the counts of goods that the server does not send with their shop. */
  setCounts(counts: Counts | undefined): void {
    for (const [id, count] of Object.entries(counts ?? {})) {
      if (Number(count) >= 0) this.counts.set(Number(id), Number(count));
    }
  }

  /** Resets the daily limits. */
  beginDay(): void {
    for (const { goods } of this.shops.values())
      for (const { id, buy_type } of goods)
        if (PERIODS[buy_type] === 'limitDailyReset') this.counts.delete(id);
  }

  /** Forgets a shop and its purchases, because its event has started again. */
  forget(shopId: number): void {
    for (const { id } of this.goodsOf(shopId)) this.counts.delete(id);
    this.shops.delete(shopId);
  }

  /** Counts a purchase, up to the limit. */
  changeBuySingle(goods: Limited, count: number): void {
    const left = this.left(goods);
    if (Number.isFinite(left)) this.counts.set(goods.id, this.bought(goods) + Math.min(count, left));
  }

  /** How many of these goods the player has bought in the period of their limit. */
  bought({ id }: Limited): number {
    return this.counts.get(id) ?? 0;
  }

  /** How many of these goods the player may still buy. Infinity without a limit. */
  left(goods: Limited): number {
    const { shopId, buy_type, buy_number } = goods;
    const limit = shopId === OFFER_SHOP ? 1 : buy_type && buy_number;
    return limit ? Math.max(0, limit - this.bought(goods)) : Number.POSITIVE_INFINITY;
  }
}
