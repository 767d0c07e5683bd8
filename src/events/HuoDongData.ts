import { ActivityData, DRAGON_TREASURE, Step } from '../activity/ActivityData';
import { stepOf } from '../activity/owners';
import { Data } from '../core/mvc/Data';
import { Fun } from '../core/tables/Fun';
import { FunVo } from '../core/tables/FunVo';
import { ShopHallDefinition } from '../core/tables/ShopHallDefinition';
import { serverNow } from '../core/time/serverNow';
import { DAY, SECOND } from '../core/time/units';
import { only } from '../core/util/only';
import { RoleData } from '../heroes/RoleData';
import { priceOf } from '../shop/prices';
import { ShopData } from '../shop/ShopData';
import { ShopDefinition, type ShopVo } from '../shop/ShopDefinition';
import { amountOf } from '../ui/cells/things';

const LEVEL_GIFTS = 32;
/** The event that runs through the month, and its exchange shop. */
const MONTHLY = 17;

/** What the event pages share. */
export class HuoDongData extends Data {
  static get instance(): HuoDongData {
    return only(HuoDongData);
  }

  /** Holds an entry while a popup of the day is open, so that no other one opens over it. */
  readonly huodongArr: unknown[] = [];

  /** The player has seen in this login that packs to be paid for and claimed (18) are sold. */
  huodong4bol = false;

  /** The seconds that an activity still runs, or one of the server's first days; not above 0 when it does not. */
  getTime(id: number): number {
    if (ActivityData.instance.actList[id]) return ActivityData.instance.getLastTime(id) / 1000;
    const { type, open_day = 0, run_day = 0 } = ShopHallDefinition.instance.list[id] ?? {};
    const { openDay, getMvcTime: passed } = RoleData.instance;
    if (type !== 2 || open_day > Math.max(1, openDay)) return 0;
    return ((open_day + run_day - 1) * DAY) / SECOND - passed;
  }

  /** When it ends, in ms of the server's clock, for `countdown`; 0 for what does not run. */
  endOf(id: number): number {
    const left = this.getTime(id);
    return ActivityData.instance.endOf(id) || (left > 0 ? serverNow() + left * 1000 : 0);
  }

  /** How many of these goods the player has paid for. */
  getState({ id, shopId }: ShopVo): number {
    return Math.max(0, ActivityData.instance.actList[shopId]?.limitMap?.[id] ?? 0);
  }

  /** How many of the goods that share their place. */
  getState1({ shopId, group }: ShopVo): number {
    const goods = ShopDefinition.instance.getShopBuyType1(shopId, group);
    return goods.reduce((sum, one) => sum + this.getState(one), 0);
  }

  /** What was claimed comes last. */
  readonly sort = (a: ShopVo, b: ShopVo): number =>
    Number(stepOf(a) === Step.taken) - Number(stepOf(b) === Step.taken) ||
    (a.sort > 0 && b.sort > 0 ? b.sort - a.sort : a.id - b.id);

  /** Whether the exchange shop has something that the player can pay. */
  setNote1(): boolean {
    const shop = ShopData.instance;
    return shop.goodsOf(MONTHLY).some((goods) => {
      const price = priceOf(goods);
      return !!price && shop.left(goods) > 0 && shop.value >= amountOf(price);
    });
  }

  /** Whether a gift for the player's level is paid for and waits. */
  setNote3(): boolean {
    if (!FunVo.isOpen(Fun.levelGifts)) return false;
    return ShopDefinition.instance.getShopBuyType(LEVEL_GIFTS).some((goods) => stepOf(goods) === Step.waits);
  }

  /** The gifts for levels: what waits or can be bought, and the next one. All of them once each was claimed. */
  getRoleLw(): readonly ShopVo[] {
    const gifts = ShopDefinition.instance.getShopBuyType(LEVEL_GIFTS);
    const open = gifts.filter((goods) => stepOf(goods) !== Step.taken);
    const isAhead = (goods: ShopVo) =>
      stepOf(goods) === Step.running && goods.group > RoleData.instance.level;
    const next = open.find(isAhead);
    return open.length > 0 ? open.filter((goods) => goods === next || !isAhead(goods)) : gifts;
  }

  /** Whether the player has bought all that he may of these goods of the exchange shop. */
  getBol(goodsId: number): boolean {
    const goods = ShopData.instance.goodsOf(MONTHLY).find(({ id }) => id === goodsId);
    return !!goods && ShopData.instance.left(goods) <= 0;
  }

  /** The dragon event is worth a visit: it runs, or a day of it can be claimed. */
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
