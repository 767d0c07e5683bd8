import { mvcEvent } from '../core/mvc/MvcEvent';
import { pushEvent } from '../core/net/pushes';
import type { MarketShopVo } from '../market/ShiChangData';

/** Numbers by goods id. */
export type Counts = Partial<Record<number, number>>;

/** The server's reply for a shop. */
export interface ShopReply {
  shopId: number;
  /** How often the player has refreshed the offer, and how many refreshes are free. */
  resetNum?: number;
  resetTotalNum?: number;
  /** The group of goods that the shop sells at present. */
  groupId?: number;
  /** The player's amount of the currency of shop 17. */
  value?: number;
  /** When the shop resets by itself, in seconds. 0 if it does not. */
  nextAutoResetTime?: number;
  /** Ids of the goods in a random offer, and of those that the player has bought. */
  goodsInfo?: number[];
  buyGoodsInfo?: number[];
  /** How many of each of the goods the player has bought: today, ever, this week, this month. */
  limitDailyReset?: Counts;
  limitNeverReset?: Counts;
  limitWeekReset?: Counts;
  limitMonthReset?: Counts;
  /** The market stall of a player. */
  marketShopVo?: MarketShopVo;
}

/** Requests the goods of a shop. For a market stall, `targetPid` is its owner. */
export class ShopInfoEvent extends mvcEvent('core.ShopInfoEvent') {
  constructor(
    readonly id: number,
    readonly targetPid: string | number = 0,
  ) {
    super();
  }
}

/** Buys goods for in-game currencies or items. For real money see `ActivityPayEvent`. */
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

/** Draws a new random offer. */
export class ShopUpdateInfoEvent1 extends mvcEvent('core.ShopUpdateInfoEvent1') {
  constructor(readonly id: number) {
    super();
  }
}

/** The goods of a shop have changed. */
export class ShopUpdateInfoEvent extends pushEvent<ShopReply>('war.ShopUpdateInfoEvent') {}
