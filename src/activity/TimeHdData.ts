import { Main } from '../core/boot/Main';
import { Data, watched } from '../core/mvc/Data';
import { Fun } from '../core/tables/Fun';
import { FunVo } from '../core/tables/FunVo';
import { GoodsVo } from '../core/tables/GoodsDefinition';
import { ItemVo } from '../core/tables/ItemDefinition';
import { ShopDefinition, type ShopVo } from '../core/tables/ShopDefinition';
import { ShopHallDefinition } from '../core/tables/ShopHallDefinition';
import { only } from '../core/util/only';
import { canBuy, priceOf } from '../shop/prices';
import { ShopData } from '../shop/ShopData';
import { amountOf, thingsOf } from '../ui/cells/things';
import { isHeld } from '../ui/holdings';
import { ActivityData, GoodsState } from './ActivityData';

/** What the window of the timed events may have to show: kinds of events, behind the function that opens them. */
const SHOWN: readonly (readonly [gate: number, ...kinds: number[]])[] = [
  [Fun.topUpTiers, 26, 134, 135],
  // This kind opens with a function of another feature.
  [Fun.share, 133],
  [Fun.directPacks, 18, 130, 131, 132],
  [Fun.timedExchange, 28, 137, 138, 139],
  [Fun.valuePacks, 31, 140, 141, 142],
  [Fun.editionEggs, 38],
  [Fun.editionWheel, 39],
  [Fun.editionDirectPacks, 44],
  [Fun.editionDayPacks, 42],
  [Fun.timedPacks, 47],
  [Fun.timedExchange2, 48],
  [Fun.luckyDraw2, 27, 999999],
  [Fun.timedTopUp, 50],
  [Fun.wishTree, 55],
  ...[64, 65, 66, 67, 68, 69, 70].map((kind, i) => [Fun.celebrationWheels + i, kind] as const),
  [Fun.celebrationWheels + 6, 81, 82],
  [Fun.spendingRebate, 88],
  [Fun.spendingRebate2, 89],
  [171, 90],
  [172, 91],
  [Fun.dailyPacks, 143, 144],
  [Fun.festivalTasks, 61],
  [Fun.festivalTasks2, 87],
  [Fun.recruitRanking1, 222],
  [Fun.recruitRanking2, 223],
];
/** The purchases of the server's first days stand in the other registry. */
export const DAY_PURCHASES = 36;

const SHOWCASE = 30;
const REBATE_KINDS: Partial<Record<number, number>> = { 114: 88, 115: 89 };
/** One edition offers nothing dearer. */
const HIGHEST_PRICE = 648;

const kindsOf = (kind: number) => ShopHallDefinition.instance.getShopBuyType(kind);
const goodsOf = (activity: number) => ShopDefinition.instance.getShopBuyType(activity);

/** The timed events: which of them run, and what their pages share. */
export class TimeHdData extends Data {
  static get instance(): TimeHdData {
    return only(TimeHdData);
  }

  /** The server has answered to a wish, whatever it said. */
  @watched timeHd7update = 0;

  // What runs

  /** The first activity of a kind that is registered, or 0. It may have ended: see `getBol1`. */
  getBol(kind: number): number {
    const { actList } = ActivityData.instance;
    return kindsOf(kind).find((id) => actList[id]) ?? 0;
  }

  /** Whether an activity of the kind runs. */
  getBol1(kind: number): boolean {
    const activities = ActivityData.instance;
    return kindsOf(kind).some((id) => !activities.getState1(id) && activities.getLastTime(id) > 0);
  }

  /** The same for the purchases of the server's first days. */
  getBol2(kind: number): boolean {
    const activities = ActivityData.instance;
    const runs = (id: number) => activities.endOf(id) > ShopData.instance.now;
    return kindsOf(kind).some((id) => !!activities.actList2[id] && !activities.getState1(id) && runs(id));
  }

  /** Whether the window of the timed events has nothing to show. */
  getDelAll(): boolean {
    const runs = SHOWN.some(
      ([gate, ...kinds]) => FunVo.isOpen(gate) && kinds.some((kind) => this.getBol1(kind)),
    );
    return !runs && !(FunVo.isOpen(Fun.openingPurchases) && this.getBol2(DAY_PURCHASES));
  }

  /** How many of these goods the player has paid for. */
  getState(activity: number, goodsId: number): number {
    return Math.max(0, ActivityData.instance.actList[activity]?.limitMap?.[goodsId] ?? 0);
  }

  /** The `GoodsState`, or -1 without one. */
  getState1(activity: number, goodsId: number): number {
    return Math.max(-1, ActivityData.instance.actList[activity]?.goodsMap?.[goodsId] ?? -1);
  }

  // Red dots

  /** Something of the showcase can be bought. Goods without a limit light no dot: it would never go out. */
  setNote1(): boolean {
    return ShopData.instance.goodsOf(SHOWCASE).some((goods) => goods.buy_type > 0 && canBuy(goods));
  }

  /** A pack of the day is reached and not claimed. */
  setNote2(kind: number): boolean {
    const id = this.getBol(kind);
    const { dayMaxNum = 0 } = ActivityData.instance.actList[id] ?? {};
    const waits = (goods: ShopVo) =>
      goods.condition <= dayMaxNum && this.getState1(id, goods.id) <= GoodsState.waiting;
    return id > 0 && goodsOf(id).some(waits);
  }

  /** A pack that was paid for waits. */
  setNote3(kind: number): boolean {
    const id = this.getBol(kind);
    return id > 0 && goodsOf(id).some((goods) => this.getState1(id, goods.id) === GoodsState.waiting);
  }

  /** Something can be exchanged for tokens, or for items. */
  setNote28(kind: number): boolean {
    const id = this.getBol(kind);
    return (
      id > 0 &&
      goodsOf(id).some((goods) => {
        const price = priceOf(goods);
        return (price instanceof GoodsVo || price instanceof ItemVo) && canBuy(goods);
      })
    );
  }

  /** Enough was spent for a step of a rebate. */
  setNote8(activity = 114): boolean {
    if (!this.getBol1(REBATE_KINDS[activity] ?? 0)) return false;
    const spent = Object.entries(ActivityData.instance.actList[activity]?.consumeMap ?? {});
    return spent.some(([id, rebate]) => {
      const step = ShopDefinition.instance.list[id];
      const [price] = thingsOf(step?.price);
      const { consume = 0, takeCnt = 0 } = rebate ?? {};
      return !!step && !!price && takeCnt < step.buy_number && consume >= amountOf(price) * (takeCnt + 1);
    });
  }

  // Goods

  /** Whether the player can exchange goods now: he has all of the price, and may still have some. */
  xianshiduihuan(goods: ShopVo): boolean {
    const canHave = goods.buy_type <= 4 && ShopData.instance.left(goods) > 0;
    return canHave && thingsOf(goods.price).every((thing) => isHeld(thing));
  }

  /** Of the goods that share a place: the one that is paid for and waits, or else the given one. */
  getHuodong6Bol(goods: ShopVo): ShopVo {
    const { shopId, group } = goods;
    const bought = ActivityData.instance.actList[shopId]?.limitMap ?? {};
    const waits = ({ id }: ShopVo) =>
      (bought[id] ?? -1) >= 0 && this.getState1(shopId, id) === GoodsState.waiting;
    return ShopDefinition.instance.getShopBuyType1(shopId, group).find(waits) ?? goods;
  }

  /** The packs that a kind of event sells: one for each place. */
  getHuoDong5List(kind = 18): ShopVo[] {
    const packs: ShopVo[] = [];
    for (const goods of goodsOf(this.getBol(kind))) {
      const pack = this.getHuodong6Bol(goods);
      const isOffered = !Main.VERSION(Main.PF_TARN_PLUME) || pack.rmb <= HIGHEST_PRICE;
      if (isOffered && pack.group !== (packs[packs.length - 1]?.group ?? 0)) packs.push(pack);
    }
    return packs.sort((a, b) => a.group - b.group || a.id - b.id);
  }
}
