import { Data, watched } from '../core/mvc/Data';
import { only } from '../core/util/only';
import { sessionMemory } from '../core/util/storage';
import { RoleData } from '../heroes/RoleData';
import type { ShopVo } from './ShopDefinition';
import type { Counts, ShopReply } from './ShopEvents';

/** Each piece on offer here is sold once. */
export const OFFER_SHOP = 2;

/** Which purchases the limit of `buy_type` counts. */
const PERIODS = [
  undefined,
  'limitDailyReset',
  'limitNeverReset',
  'limitWeekReset',
  'limitMonthReset',
] as const;

/** Session memory: a purchase that waits outlives a new login, also one for which the page loads anew. */
const own = (name: string) => `${name}_${RoleData.instance.pid}`;
const remembered = (name: string) => Number(sessionMemory.get(own(name)));
const remember = (name: string, value: number) => void sessionMemory.set(own(name), String(value));

/** What tells goods and their limit: any record of the catalogue, also one of the caller's own. */
export type Limited = Pick<ShopVo, 'id' | 'shopId' | 'buy_type' | 'buy_number'>;

/** The shops. How a price is read and paid stands in `buying.ts`. */
export class ShopData extends Data {
  static get instance(): ShopData {
    return only(ShopData);
  }

  /** The server has told what a shop sells, and how much of it is left. */
  @watched update = 0;
  /** The player has bought something: of that less is left. */
  @watched changeUpdate = 0;
  /** The shop that has new goods which the player has not looked at; 0 for none. */
  @watched noteShopId = 0;

  private readonly shops = new Map<number, { goods: readonly ShopVo[]; reply: ShopReply }>();
  /** How many the player has bought within the period that their limit counts, by goods. */
  private readonly counts = new Map<number, number>();

  /** The tab of the shop window. */
  curIdx = -1;
  /** What shop 17 takes. */
  value = 0;
  @watched ploy_res1 = 0;
  /** The name of what the player is sent to the shop for: it comes into view. */
  sought = '';
  /** What the player reads of payments that he has not confirmed yet. */
  thanks: string[] = [];

  /** The goods, and their shop, whose purchase waits until the player has topped up. */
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
  /** What a shop sells just now, as the server last told it; ask for it with `ShopInfoEvent`. */
  goodsOf(shopId: number): readonly ShopVo[] {
    return this.shops.get(shopId)?.goods ?? [];
  }

  /** What else the server told about a shop: its refreshes, its next reset. */
  replyOf(shopId: number): ShopReply | undefined {
    return this.shops.get(shopId)?.reply;
  }

  /** Takes in what the server tells about a shop, with the goods that it sells now. */
  setShop(reply: ShopReply, goods: readonly ShopVo[]): void {
    const shopId = Number(reply.shopId);
    this.shops.set(shopId, { goods, reply });
    for (const { id, buy_type } of goods) {
      const period = PERIODS[buy_type];
      // Of pieces that were drawn anew nothing was bought.
      if (period) this.counts.set(id, reply.goodsInfo?.length ? 0 : (reply[period]?.[id] ?? 0));
    }
    if (shopId !== OFFER_SHOP) return;
    for (const { id } of goods)
      this.counts.set(id, reply.buyGoodsInfo?.some((sold) => Number(sold) === id) ? 1 : 0);
  }

  /** The server counts some goods apart from their shop. */
  setCounts(counts: Counts | undefined): void {
    for (const [id, count] of Object.entries(counts ?? {})) {
      if (Number(count) >= 0) this.counts.set(Number(id), Number(count));
    }
  }

  /** What may be bought so often a day may be bought again. */
  beginDay(): void {
    for (const { goods } of this.shops.values())
      for (const { id, buy_type } of goods)
        if (PERIODS[buy_type] === 'limitDailyReset') this.counts.delete(id);
  }

  /** An event begins anew, and its shop with it. */
  forget(shopId: number): void {
    for (const { id } of this.goodsOf(shopId)) this.counts.delete(id);
    this.shops.delete(shopId);
  }

  /** Counts a purchase, up to the limit. */
  changeBuySingle(goods: Limited, count: number): void {
    const left = this.left(goods);
    if (Number.isFinite(left)) this.counts.set(goods.id, this.bought(goods) + Math.min(count, left));
  }

  /** How many of these goods the player has bought, of those that their limit counts. */
  bought({ id }: Limited): number {
    return this.counts.get(id) ?? 0;
  }

  /** How many of them he may still buy; infinitely many without a limit. */
  left(goods: Limited): number {
    const { shopId, buy_type, buy_number } = goods;
    const limit = shopId === OFFER_SHOP ? 1 : buy_type && buy_number;
    return limit ? Math.max(0, limit - this.bought(goods)) : Number.POSITIVE_INFINITY;
  }
}
