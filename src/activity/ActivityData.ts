import { Data, watched } from '../core/mvc/Data';
import { ShopHallDefinition } from '../core/tables/ShopHallDefinition';
import { midnightOf } from '../core/time/serverDay';
import { serverNow } from '../core/time/serverNow';
import { DAY, SECOND } from '../core/time/units';
import { only } from '../core/util/only';
import { RoleData } from '../heroes/RoleData';
import { ShopDefinition, type ShopVo } from '../shop/ShopDefinition';
import type { Counts } from '../shop/ShopEvents';

/** Days of the purchases for the server's first days stand in a registry of their own. */
export const DAILY_PACK = 48;
export const SEVEN_DAYS = 11;
/** Keeps what became of the monthly cards. */
export const MONTHLY_CARDS = 19;
export const DRAGON_TREASURE = 72;

/** How goods stand that somebody can claim, by their state. Without one they are not reached or not paid for. */
export enum Step {
  running = -1,
  waits = 0,
  taken = 1,
}

/** How a gift of the seven days stands. */
export enum Gift {
  claimed,
  waiting,
  /** The next day brings it. */
  next,
  later,
}

/** An activity that runs for the player. Each has only some of these fields. */
export interface Activity {
  shopId?: number;
  /** Seconds, or ms from some: `ActivityData.endOf` knows. */
  endTime: number;
  /** In ms, for those whose days matter. */
  startTime?: number;
  /** When it stops counting, see `countsUntil`. */
  showTime?: number;
  /**
   * By goods: a `Step`. But how many were bought of the packs of dragon coins (25) and of the VIP packs (127 to 129);
   * for the monthly cards (19) the days, below 0 once today's reward is claimed; and 1 for what can be claimed of the
   * welfare shop (285).
   */
  goodsMap?: Counts;
  /** By goods: how many were bought. */
  limitMap?: Counts;
  /** By goods of a spending rebate: what was spent, and how often the rebate was taken. */
  consumeMap?: Partial<Record<number, { consume: number; takeCnt?: number }>>;
  /** 1 while a pack for a short time (280, 281) is paid for and waits. */
  status?: number;
  /** Its stage. */
  group?: number;
  num?: number;
  /** Draws that are left, and those that were used. */
  cnt?: number;
  useCnt?: number;
  /** What was topped up meanwhile, in total: see `toppedUp`. */
  payAmount?: number;
  rmb?: number;
  /** The days on which the player topped up, and the most that he did on one. */
  dayNum?: number;
  dayMaxNum?: number;
  /** When a fund was bought, in seconds; missing for one that was not. */
  payTime?: number;
  paramMap?: Partial<Record<string, unknown>>;
  /** The goods on display in the dragon shop, and until when, in ms. */
  swid?: number[];
  swTime?: Counts;
}

/** What was topped up while it ran: servers tell it under one name or the other. */
export const toppedUp = ({ payAmount = 0, rmb = 0 }: Activity): number => Math.max(payAmount, rmb);

/** A purchase for the server's first days. */
export interface DayActivity {
  shopid?: number;
  endTime?: number;
  openServerDay?: number;
  /** By goods: 1 paid for, 0 claimed. */
  buy?: Counts;
  limitNum?: Counts;
}

/** The moment in ms for one that the server gives in seconds or in ms: of the two, only ms are as long as now. */
function inMs(time: number): number {
  const digits = (value: number) => String(Math.trunc(value)).length;
  return digits(time) === digits(serverNow()) ? time : time * 1000;
}

/** The activities that run at present, by their id among the shops. */
export class ActivityData extends Data {
  static get instance(): ActivityData {
    return only(ActivityData);
  }

  actList: Partial<Record<number, Activity | null>> = {};
  actList2: Partial<Record<number, DayActivity | null>> = {};
  /** Those that the server has called off. */
  delArr: number[] = [];
  /** An activity came, went or changed, or the player claimed something of it. All pages of activities watch this. */
  @watched update = 0;

  /** The day of the packs for the server's first days, and the one on which the last day began. */
  mvcDay = 0;
  private lastDay = 0;
  /** On how many days the player has come for the seven days' gifts; unknown before the server has told. */
  signDays: number | undefined;
  /** Goods of the seven days' gifts that were claimed. */
  signGiftReward: number[] = [];
  /** The seven days' gifts are known, or one of them was claimed. */
  @watched active1Update = 0;
  @watched activeReward1Update = 0;
  @watched active1Reward1Update = 0;
  /** The page of the first seven days was marked as new in this login. */
  active3Bol = false;

  /** When the next gift comes, in ms. */
  signGiftUpdateTime = 0;

  /** Another day of the gifts, and of the packs that are another one on each of the server's first days. */
  beginDay(): void {
    if (this.signDays) this.signDays++;
    // The server may have told of the new day before the clock has come to it.
    if (this.mvcDay === this.lastDay && this.actList2[DAILY_PACK]) this.mvcDay++;
    this.lastDay = this.mvcDay;
    this.update++;
  }

  /** The server has told which of its first days it is. */
  tellDay(day: number): void {
    this.mvcDay = day;
    this.lastDay = Math.min(this.lastDay || day, day);
  }

  /** The gifts of the seven days. */
  get gifts(): ShopVo[] {
    return ShopDefinition.instance.getShopBuyType(SEVEN_DAYS);
  }

  /** How the gift of a day stands, the first being 0. Where no days are counted each can be claimed. */
  giftState(day: number): Gift {
    const { signDays } = this;
    if (this.panDuan(this.gifts[day]?.id)) return Gift.claimed;
    if (signDays === 0 || day < (signDays ?? 0)) return Gift.waiting;
    return day === signDays ? Gift.next : Gift.later;
  }

  /** Whether one of them waits. */
  get giftWaits(): boolean {
    return !!this.signDays && this.gifts.some((_, day) => this.giftState(day) === Gift.waiting);
  }

  /** Whether a gift of the seven days was claimed. */
  panDuan(goodsId: number | undefined): boolean {
    return goodsId !== undefined && this.signGiftReward.includes(goodsId);
  }

  /** The place of the first of these gifts that was not claimed; 0 when all were. */
  panDuanId(): number {
    const gift = this.gifts.find(({ id }) => !this.panDuan(id));
    return gift ? gift.id - 100 * SEVEN_DAYS : 0;
  }

  /** 1 for goods that were claimed or bought. */
  getState(id: number, goodsId: number): 0 | 1 {
    return this.actList[id]?.goodsMap?.[goodsId] === Step.taken ? 1 : 0;
  }

  /** Whether the server has called it off. */
  getState1(id: number): boolean {
    return this.delArr.includes(id);
  }

  /** When it ends, in ms of the server's clock, for `countdown`; 0 for one that does not run. */
  endOf(id: number): number {
    const activity = this.actList[id] ?? this.actList2[id];
    return activity?.endTime ? inMs(activity.endTime) : 0;
  }

  /** Whether its last round, as far as the server has told of one, is over. */
  isRoundOver(id: number): boolean {
    const end = this.endOf(id);
    return !this.actList[id] || (end > 0 && end <= serverNow());
  }

  /** The ms that it still runs, below 0 when it has ended; 0 for one that does not run. */
  getLastTime(id: number): number {
    return this.actList[id] ? this.endOf(id) - serverNow() : 0;
  }

  /** Until when it counts what players do, in ms: a race can end before its page goes. */
  countsUntil(id: number): number {
    const { showTime } = this.actList[id] ?? {};
    return showTime ? inMs(showTime) : this.endOf(id);
  }

  /** The seconds left, or whether one of the server's first days has it open. */
  getTime(id: number): number | boolean {
    if (this.actList[id]) return this.getLastTime(id) / 1000;
    const { type = 0, open_day = 0, run_day = 0 } = ShopHallDefinition.instance.list[id] ?? {};
    const day = RoleData.instance.openDay;
    return type === 2 && open_day <= Math.max(1, day) && day < open_day + run_day;
  }

  /** The day of a fund: 1 when it was bought, one more with each midnight. */
  fundDay(id: number): number {
    const { payTime = 0 } = this.actList[id] ?? {};
    if (payTime <= 0) return 0;
    return Math.ceil((serverNow() - midnightOf(payTime * SECOND)) / DAY);
  }

  // Claims

  /** Goods of an activity count as claimed. `noteClaim` asks first whether its owner counts in another way. */
  draw(id: number, goodsId: number): void {
    this.actList[id] ??= { endTime: 0 };
    this.actList[id].goodsMap = { ...this.actList[id].goodsMap, [goodsId]: Step.taken };
  }

  /** How many of a pack for the server's first days were bought. */
  getZDLnum({ id, shopId }: ShopVo): number {
    return Math.max(0, this.actList2[shopId]?.limitNum?.[id] ?? 0);
  }

  /** Whether such a pack is paid for and waits. */
  getNote2({ id, shopId }: ShopVo): boolean {
    return this.actList2[shopId]?.buy?.[id] === 1;
  }

  // Red dots

  /** Whether a pack for the server's first days is paid for and waits. */
  setNote4(): boolean {
    return ShopDefinition.instance.getShopBuyType(DAILY_PACK).some((goods) => this.getNote2(goods));
  }

  /** Whether some goods of an activity can be claimed. */
  setNote2(id: number): boolean {
    const states = this.actList[id]?.goodsMap ?? {};
    const count = ShopDefinition.instance.getShopBuyType(id).length;
    return Array.from({ length: count }, (_, i) => states[100 * id + i] ?? -1).some((state) => state >= 0);
  }

  /** Whether a day of a fund that the player bought can be claimed. */
  setNote13(id = 13): boolean {
    if (!this.actList[id]?.goodsMap) return false;
    const today = this.fundDay(id);
    // The fund itself stands among them, without a day.
    const days = ShopDefinition.instance.getShopBuyType(id).filter(({ group }) => group > 0);
    return today > 0 && days.some(({ id: goods, group }) => group <= today && !this.getState(id, goods));
  }
}
