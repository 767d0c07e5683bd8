import { type Activity, ActivityData } from '../../activity/ActivityData';
import { Data, watched } from '../../core/mvc/Data';
import { Fun } from '../../core/tables/Fun';
import { FunVo } from '../../core/tables/FunVo';
import { serverNow } from '../../core/time/serverNow';
import { only } from '../../core/util/only';
import { ShopData } from '../ShopData';
import { ShopDefinition, type ShopVo } from '../ShopDefinition';

/** Sells dragon coins for real money. */
export const COIN_SHOP = 25;
export const DRAGON_SHOP = 63;
export const DRAGON_RECRUITING = 73;
/** `sell_type` of goods that are sold until a moment of their own. */
const TIMED = 1;

/** The special shops. */
export class ShenMiShopData extends Data {
  static get instance(): ShenMiShopData {
    return only(ShenMiShopData);
  }

  /** The server has answered for them; it told about the hero for dragon coins; his recruiting began or changed. */
  @watched update = 0;
  @watched roleupdate = 0;
  @watched roleupdate1 = 0;
  /** Which of its five groups shop 24 shows, from 1. */
  groupId = 1;

  /** Goods of which the first thing is the hero for dragon coins, and their `condition` the recruits he takes. */
  heroId = 0;
  /** Recruits that count towards him. */
  roleNum = 0;
  /** When another hero takes his place, in ms; 0 when nobody knows. */
  changeTime = 0;

  /** The activity as long as it runs and its function is open. */
  private running(id: number, gate: number): Activity | undefined {
    const activities = ActivityData.instance;
    const activity = activities.actList[id];
    const isOn = serverNow() > 0 && !activities.getState1(id) && FunVo.isOpen(gate);
    return activity && isOn ? activity : undefined;
  }

  /** What the shop for dragon coins sells just now. */
  getList(): ShopVo[] {
    const { swid, swTime = {} } = this.running(DRAGON_SHOP, Fun.dragonShop) ?? {};
    const isSold = ({ id, sell_type }: ShopVo) =>
      !!swid?.some((sold) => Number(sold) === id) && (sell_type !== TIMED || (swTime[id] ?? 0) > serverNow());
    return ShopDefinition.instance.getShopBuyType(DRAGON_SHOP).filter(isSold);
  }

  /** Whether that shop has something to sell. */
  getBol(): boolean {
    return this.getList().length > 0;
  }

  /** Whether heroes can be recruited for dragon coins. */
  getBol1(): boolean {
    const runs = !!this.running(DRAGON_RECRUITING, Fun.dragonRecruiting);
    return runs && ActivityData.instance.getLastTime(DRAGON_RECRUITING) > 0;
  }

  /** Until when the goods are sold, in ms; 0 for ever. */
  endOf({ id, sell_type }: ShopVo): number {
    return sell_type === TIMED ? (ActivityData.instance.actList[DRAGON_SHOP]?.swTime?.[id] ?? 0) : 0;
  }

  /** The goods of shop 27 under one of its tabs, from 1. */
  getlist(tab: number): ShopVo[] {
    return ShopData.instance.goodsOf(27).filter((goods) => goods.tab === tab);
  }
}
