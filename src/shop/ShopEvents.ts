import { mvcEvent } from '../core/mvc/MvcEvent';
import { pushEvent } from '../core/net/pushes';
import type { MarketShopVo } from '../market/ShiChangData';

/** Numbers by goods id. */
export type Counts = Partial<Record<number, number>>;

/** What the server tells about a shop. */
export interface ShopReply {
  shopId: number;
  /** How often the player has had the offer refreshed, and how many refreshes are free. */
  resetNum?: number;
  resetTotalNum?: number;
  /** Which group of its goods the shop sells. */
  groupId?: number;
  /** What the player has of the currency of shop 17. */
  value?: number;
  /** Seconds; 0 when it does not reset by itself. */
  nextAutoResetTime?: number;
  /** The goods of a drawn offer, and those of them that the player has bought. */
  goodsInfo?: number[];
  buyGoodsInfo?: number[];
  /** What the player has bought: today, ever, this week, this month. */
  limitDailyReset?: Counts;
  limitNeverReset?: Counts;
  limitWeekReset?: Counts;
  limitMonthReset?: Counts;
  /** The stall of a player on the market. */
  marketShopVo?: MarketShopVo;
}

/** Asks what a shop sells. The market's stalls are asked for by the id of their owner. */
export class ShopInfoEvent extends mvcEvent('core.ShopInfoEvent') {
  constructor(
    readonly id: number,
    readonly targetPid: string | number = 0,
  ) {
    super();
  }
}

/** Buys goods for what the player has. For real money see `ActivityPayEvent`. */
export class ShopExchangeInfoEvent extends mvcEvent('core.ShopExchangeInfoEvent') {
  constructor(
    readonly shopId: number,
    readonly goodsId: number,
    readonly num: number,
    readonly targetPid: string | number = 0,
  ) {
    super();
  }
}

/** Has a new offer drawn. */
export class ShopUpdateInfoEvent1 extends mvcEvent('core.ShopUpdateInfoEvent1') {
  constructor(readonly id: number) {
    super();
  }
}

/** A shop has other goods than before. */
export class ShopUpdateInfoEvent extends pushEvent<ShopReply>('war.ShopUpdateInfoEvent') {}
