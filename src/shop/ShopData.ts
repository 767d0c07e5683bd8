import { Data, watched } from '../core/mvc/Data';
import { ConfigDefinition, tuning } from '../core/tables/ConfigDefinition';
import type { ShopVo } from '../core/tables/ShopDefinition';
import { only } from '../core/util/only';
import { WelfareData } from '../tasks/WelfareData';

const SHOP_CARD = 1901;
const CARD_ROWS = 413;
const CARD_BONUS = 414;

/** Goods with the purchases that count against their limit, by what the limit counts. */
export interface SoldGoods extends ShopVo {
  limitDailyReset?: number;
  limitNeverReset?: number;
  limitWeekReset?: number;
  limitMonthReset?: number;
}

/** The shops, and the server's clock. */
export class ShopData extends Data {
  static get instance(): ShopData {
    return only(ShopData);
  }

  /** The server's time in ms. It stands still until the server has told it, then runs second by second. */
  mvcTime?: number;
  /** What the server last said itself: a new day is told by it. */
  lastTime?: number;

  /** A shop's goods are known; the player bought something. */
  @watched update = 0;
  @watched changeUpdate = 0;
  /** What the exchange shop sells, with how many the player has bought. */
  shopList17: SoldGoods[] = [];

  /** The tab of the shop window. */
  curIdx = 0;
  /** What shop 17 takes. */
  value = 0;
  @watched ploy_res1 = 0;
  /** A purchase that waits until the player has topped up. */
  buyId = 0;
  buyType = 0;

  /** The server's time in ms, 0 as long as nobody knows it. */
  get now(): number {
    return this.mvcTime ?? 0;
  }

  /** The monthly card lets the player buy more of some goods. Changes the row that it is given. */
  getShopNum<T extends { id: number; buy_type: number; buy_number: number }>(row: T): T {
    if (row.buy_type === 0 || !WelfareData.instance.getVipYueKa(SHOP_CARD)) return row;
    const rows = (ConfigDefinition.instance.getValueById(CARD_ROWS) ?? '').split(/\D+/);
    if (rows.includes(String(row.id))) row.buy_number += tuning(CARD_BONUS);
    return row;
  }
}
