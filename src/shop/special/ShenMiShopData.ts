import { type Activity, ActivityData } from '../../activity/ActivityData';
import { Data, watched } from '../../core/mvc/Data';
import { Fun } from '../../core/tables/Fun';
import { FunVo } from '../../core/tables/FunVo';
import { serverNow } from '../../core/time/serverNow';
import { only } from '../../core/util/only';
import { RoleData } from '../../heroes/RoleData';
import { ShopData } from '../ShopData';
import { ShopDefinition, type ShopVo } from '../ShopDefinition';

/** The shop that sells dragon coins for real money. */
export const COIN_SHOP = 25;
export const DRAGON_SHOP = 63;
export const DRAGON_RECRUITING = 73;
/** `sell_type` of goods that have their own end time. */
const TIMED = 1;
/** With this many recruiting points, red dots lead to the shop that takes them. */
const ENOUGH_POINTS = 50;

/** State of the special shops. */
export class ShenMiShopData extends Data {
  static get instance(): ShenMiShopData {
    return only(ShenMiShopData);
  }

  /**
   * Rise when the limits were refreshed, when the featured hero was received, and when the recruiting event has
   * changed.
   */
  @watched update = 0;
  @watched roleupdate = 0;
  @watched roleupdate1 = 0;
  /** The group of goods that shop 24 shows, from 1 to 5. */
  groupId = 1;

  /**
   * Id of the goods for the featured hero. Their first reward is the hero, their `condition` the number of recruits
   * needed.
   */
  heroId = 0;
  /** Recruits that count towards the featured hero. */
  roleNum = 0;
  /** When the featured hero changes, in ms. 0 if unknown. */
  changeTime = 0;

  /** The activity, if it runs and its function is open. */
  private running(id: number, gate: number): Activity | undefined {
    const activities = ActivityData.instance;
    const activity = activities.actList[id];
    const isOn = serverNow() > 0 && !activities.getState1(id) && FunVo.isOpen(gate);
    return activity && isOn ? activity : undefined;
  }

  /** The goods that are on sale for dragon coins at present. */
  getList(): ShopVo[] {
    const { swid, swTime = {} } = this.running(DRAGON_SHOP, Fun.dragonShop) ?? {};
    const isSold = ({ id, sell_type }: ShopVo) =>
      !!swid?.some((sold) => Number(sold) === id) && (sell_type !== TIMED || (swTime[id] ?? 0) > serverNow());
    return ShopDefinition.instance.getShopBuyType(DRAGON_SHOP).filter(isSold);
  }

  /** Whether the shop for dragon coins has goods on sale. */
  getBol(): boolean {
    return this.getList().length > 0;
  }

  /** Whether heroes can be recruited for dragon coins. */
  getBol1(): boolean {
    const runs = !!this.running(DRAGON_RECRUITING, Fun.dragonRecruiting);
    return runs && ActivityData.instance.getLastTime(DRAGON_RECRUITING) > 0;
  }

  /** Whether the player has enough recruiting points for a red dot. */
  get hasPoints(): boolean {
    return RoleData.instance.hero_point >= ENOUGH_POINTS;
  }

  /** Until when the goods are on sale, in ms. 0 if there is no end. */
  endOf({ id, sell_type }: ShopVo): number {
    return sell_type === TIMED ? (ActivityData.instance.actList[DRAGON_SHOP]?.swTime?.[id] ?? 0) : 0;
  }

  /** The goods of shop 27 on one of its tabs, counted from 1. */
  getlist(tab: number): ShopVo[] {
    return ShopData.instance.goodsOf(27).filter((goods) => goods.tab === tab);
  }
}
