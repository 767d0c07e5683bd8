import { ActivityData, DRAGON_TREASURE, Step } from '../activity/ActivityData';
import { stepOf } from '../activity/owners';
import { Data } from '../core/mvc/Data';
import { Fun } from '../core/tables/Fun';
import { FunVo } from '../core/tables/FunVo';
import { serverNow } from '../core/time/serverNow';
import { only } from '../core/util/only';
import { RoleData } from '../heroes/RoleData';
import { priceOf } from '../shop/prices';
import { ShopData } from '../shop/ShopData';
import { ShopDefinition, type ShopVo } from '../shop/ShopDefinition';
import { amountOf } from '../ui/cells/things';

const LEVEL_GIFTS = 32;
/** The monthly event and its exchange shop. */
const MONTHLY = 17;

/** State and rules that the event pages share. */
export class HuoDongData extends Data {
  static get instance(): HuoDongData {
    return only(HuoDongData);
  }

  /**
   * Ids of the events whose advert was shown in this login. After the first advert, each further one opens only when
   * the player closes the one before.
   */
  readonly huodongArr: unknown[] = [];

  /** Whether the page with the packs to claim (activity 18) was already marked as new in this login. */
  huodong4bol = false;

  /** When the event ends, in ms of the server's clock, ready for `countdown`. 0 if it does not run. */
  endOf(id: number): number {
    const left = ActivityData.instance.getTime(id);
    return ActivityData.instance.endOf(id) || (left > 0 ? serverNow() + left * 1000 : 0);
  }

  /** How many of these goods the player has paid for. */
  getState({ id, shopId }: ShopVo): number {
    return Math.max(0, ActivityData.instance.actList[shopId]?.limitMap?.[id] ?? 0);
  }

  /** Like `getState`, but adds up all goods that share their place. */
  getState1({ shopId, group }: ShopVo): number {
    const goods = ShopDefinition.instance.getShopBuyType1(shopId, group);
    return goods.reduce((sum, one) => sum + this.getState(one), 0);
  }

  /** Sorts claimed goods to the end. */
  readonly sort = (a: ShopVo, b: ShopVo): number =>
    Number(stepOf(a) === Step.taken) - Number(stepOf(b) === Step.taken) ||
    (a.sort > 0 && b.sort > 0 ? b.sort - a.sort : a.id - b.id);

  /** Whether the exchange shop has something that the player can afford. */
  setNote1(): boolean {
    const shop = ShopData.instance;
    return shop.goodsOf(MONTHLY).some((goods) => {
      const price = priceOf(goods);
      return !!price && shop.left(goods) > 0 && shop.value >= amountOf(price);
    });
  }

  /** Whether a level gift is paid for but not claimed. */
  setNote3(): boolean {
    if (!FunVo.isOpen(Fun.levelGifts)) return false;
    return ShopDefinition.instance.getShopBuyType(LEVEL_GIFTS).some((goods) => stepOf(goods) === Step.waits);
  }

  /**
   * The level gifts to show: those that can be bought or claimed, and the next one. All of them once every gift is
   * claimed.
   */
  getRoleLw(): readonly ShopVo[] {
    const gifts = ShopDefinition.instance.getShopBuyType(LEVEL_GIFTS);
    const open = gifts.filter((goods) => stepOf(goods) !== Step.taken);
    const isAhead = (goods: ShopVo) =>
      stepOf(goods) === Step.running && goods.group > RoleData.instance.level;
    const next = open.find(isAhead);
    return open.length > 0 ? open.filter((goods) => goods === next || !isAhead(goods)) : gifts;
  }

  /** Whether these goods of the exchange shop are sold out for the player. */
  getBol(goodsId: number): boolean {
    const goods = ShopData.instance.goodsOf(MONTHLY).find(({ id }) => id === goodsId);
    return !!goods && ShopData.instance.left(goods) <= 0;
  }

  /** Whether the dragon treasure is worth a visit: it runs, or a day of it can be claimed. */
  getLongBol(): boolean {
    const activities = ActivityData.instance;
    if (
      !activities.actList[DRAGON_TREASURE] ||
      activities.getState1(DRAGON_TREASURE) ||
      !FunVo.isOpen(Fun.dragonTreasure)
    )
      return false;
    return activities.setNote13(DRAGON_TREASURE) || activities.getLastTime(DRAGON_TREASURE) > 0;
  }
}
