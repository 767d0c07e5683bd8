import { Data, watched } from '../../../core/mvc/Data';
import { serverNow } from '../../../core/time/serverNow';
import { only } from '../../../core/util/only';
import { ShopDefinition, type ShopVo } from '../../../shop/ShopDefinition';

/** The state of a shop, as the server sends it. */
export interface Rebates {
  /** Ids of the goods that were bought, and of the goods whose payout was claimed after the last purchase. */
  rewardlqs1?: number[];
  rewardwclqs1?: number[];
  /** How often the payout of each pack was claimed. */
  rewardList1?: Record<number, number>;
  /** Until when the packs are sold, in ms of the server's clock. */
  endTime?: number;
}

interface Shop {
  bought: Set<number>;
  claimed: Set<number>;
  claims: Record<number, number>;
  sellsUntil: number;
}

export enum Rebate {
  forSale,
  waits,
  claimed,
  finished,
}

/** Packs that pay out after each purchase, up to `weight` times. Shops are stored by activity id. */
export class JieRiRBHdData extends Data {
  static get instance(): JieRiRBHdData {
    return only(JieRiRBHdData);
  }

  @watched update = 0;

  private readonly shops: Record<number, Shop> = {};

  private of(activity: number): Shop {
    this.shops[activity] ??= { bought: new Set(), claimed: new Set(), claims: {}, sellsUntil: 0 };
    return this.shops[activity];
  }

  take(activity: number, reply: Rebates): void {
    const { rewardlqs1 = [], rewardwclqs1 = [], rewardList1 = {}, endTime } = reply;
    const sellsUntil = endTime || this.of(activity).sellsUntil;
    this.shops[activity] = {
      bought: new Set(rewardlqs1.map(Number)),
      claimed: new Set(rewardwclqs1.map(Number)),
      claims: { ...rewardList1 },
      sellsUntil,
    };
    this.update++;
  }

  bought(goodsId: number): void {
    const { bought, claimed } = this.of(shopOf(goodsId));
    bought.add(goodsId);
    claimed.delete(goodsId);
    this.update++;
  }

  /** Records that the payout of a pack was claimed. */
  claimed(goodsId: number): void {
    const { bought, claimed, claims } = this.of(shopOf(goodsId));
    bought.add(goodsId);
    claimed.add(goodsId);
    claims[goodsId] = (claims[goodsId] ?? 0) + 1;
    this.update++;
  }

  /** Until when the shop sells its packs, in ms of the server's clock. 0 until the server has sent it. */
  sellsUntil(activity: number): number {
    return this.of(activity).sellsUntil;
  }

  isSelling(activity: number): boolean {
    return this.sellsUntil(activity) > serverNow();
  }

  claims({ id, shopId, weight }: ShopVo): number {
    return Math.min(weight, this.of(shopId).claims[id] ?? 0);
  }

  stateOf(goods: ShopVo): Rebate {
    const { bought, claimed } = this.of(goods.shopId);
    if (this.claims(goods) >= goods.weight) return Rebate.finished;
    if (!bought.has(goods.id)) return Rebate.forSale;
    return claimed.has(goods.id) ? Rebate.claimed : Rebate.waits;
  }
}

export const shopOf = (goodsId: number): number => ShopDefinition.instance.getVo(goodsId).shopId;
