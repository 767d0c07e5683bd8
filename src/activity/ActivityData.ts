import { Data, watched } from '../core/mvc/Data';
import { ShopHallDefinition } from '../core/tables/ShopHallDefinition';
import { midnightOf } from '../core/time/serverDay';
import { serverNow } from '../core/time/serverNow';
import { DAY, SECOND } from '../core/time/units';
import { only } from '../core/util/only';
import { RoleData } from '../heroes/RoleData';
import { ShopDefinition, type ShopVo } from '../shop/ShopDefinition';
import type { Counts } from '../shop/ShopEvents';

/** Id of the packs that are sold on each of the server's first days. Their state is in `actList2`. */
export const DAILY_PACK = 48;
export const SEVEN_DAYS = 11;
/** The activity that holds the state of the monthly cards. */
export const MONTHLY_CARDS = 19;
export const DRAGON_TREASURE = 72;

/** State of goods that can be claimed, as in `goodsMap`. Goods without a state are not reached or not paid for yet. */
export enum Step {
  running = -1,
  waits = 0,
  taken = 1,
}

/** State of one of the seven days' gifts. */
export enum Gift {
  claimed,
  waiting,
  /** Can be claimed tomorrow. */
  next,
  later,
}

/** An activity that runs for the player. Each has only some of these fields. */
export interface Activity {
  shopId?: number;
  /** When the activity ends, in seconds or in ms depending on the activity. Read it with `ActivityData.endOf`. */
  endTime: number;
  /** When the activity began, in ms. Only activities that count days have it. */
  startTime?: number;
  /** When the activity stops counting, see `countsUntil`. */
  showTime?: number;
  /**
   * State of each of the goods, usually a `Step`. Exceptions:
   * - dragon coin packs (25) and VIP packs (127 to 129): how many were bought
   * - monthly cards (19): number of days claimed, negative once today's reward is claimed
   * - welfare shop (285): 1 when the goods can be claimed
   */
  goodsMap?: Counts;
  /** How many of each of the goods were bought. */
  limitMap?: Counts;
  /** For each of the goods of a spending rebate: how much was spent, and how often the rebate was claimed. */
  consumeMap?: Partial<Record<number, { consume: number; takeCnt?: number }>>;
  /** 1 while a limited-time pack (280, 281) is paid for but not claimed. */
  status?: number;
  /** Current stage of the activity. */
  group?: number;
  num?: number;
  /** Draws left, and draws used. */
  cnt?: number;
  useCnt?: number;
  /** Total topped up while the activity runs, under either name: read it with `toppedUp`. */
  payAmount?: number;
  rmb?: number;
  /** Number of days with a top-up, and the highest top-up of a single day. */
  dayNum?: number;
  dayMaxNum?: number;
  /** When the fund was bought, in seconds. Missing if it was not bought. */
  payTime?: number;
  paramMap?: Partial<Record<string, unknown>>;
  /** Goods on display in the dragon shop, and until when each is there, in ms. */
  swid?: number[];
  swTime?: Counts;
}

/** Total topped up while the activity runs. Servers send it as `payAmount` or as `rmb`. */
export const toppedUp = ({ payAmount = 0, rmb = 0 }: Activity): number => Math.max(payAmount, rmb);

/** State of the packs that are sold in the server's first days. */
export interface DayActivity {
  shopid?: number;
  endTime?: number;
  openServerDay?: number;
  /** For each of the goods: 1 when paid for, 0 when claimed. */
  buy?: Counts;
  limitNum?: Counts;
}

/** Converts a time in seconds or ms to ms. A time in ms has as many digits as the current time. */
function inMs(time: number): number {
  const digits = (value: number) => String(Math.trunc(value)).length;
  return digits(time) === digits(serverNow()) ? time : time * 1000;
}

/** The activities that run at present, by their shop id. */
export class ActivityData extends Data {
  static get instance(): ActivityData {
    return only(ActivityData);
  }

  actList: Partial<Record<number, Activity | null>> = {};
  actList2: Partial<Record<number, DayActivity | null>> = {};
  /** Activities that the server has called off. */
  delArr: number[] = [];
  /**
   * Rises when an activity starts, ends or changes, or when the player claims something. All activity pages watch it.
   */
  @watched update = 0;

  /**
   * The day since the server opened, counted from 1, for the daily packs. `lastDay` is what it was after the last
   * midnight.
   */
  mvcDay = 0;
  private lastDay = 0;
  /** Days on which the player has logged in, for the seven days' gifts. Undefined until the server has sent it. */
  signDays: number | undefined;
  /** Ids of the seven days' gifts that were claimed. */
  signGiftReward: number[] = [];
  /**
   * Rise when the seven days' gifts are received, when one is claimed, and when one is claimed by a screen that shows
   * the reward itself.
   */
  @watched active1Update = 0;
  @watched activeReward1Update = 0;
  @watched active1Reward1Update = 0;
  /** Whether the exchange shop of the first days was already marked as new in this login. */
  active3Bol = false;

  /** When the next of the seven days' gifts can be claimed, in ms. */
  signGiftUpdateTime = 0;

  /** Starts a new day for the seven days' gifts and the daily packs. */
  beginDay(): void {
    if (this.signDays) this.signDays++;
    // The server may have sent the new day before the clock reached midnight.
    if (this.mvcDay === this.lastDay && this.actList2[DAILY_PACK]) this.mvcDay++;
    this.lastDay = this.mvcDay;
    this.update++;
  }

  /** Stores the day that the server has sent. */
  tellDay(day: number): void {
    this.mvcDay = day;
    this.lastDay = Math.min(this.lastDay || day, day);
  }

  /** The seven days' gifts. */
  get gifts(): ShopVo[] {
    return ShopDefinition.instance.getShopBuyType(SEVEN_DAYS);
  }

  /** State of the gift of a day, counted from 0. While `signDays` is 0, every gift can be claimed. */
  giftState(day: number): Gift {
    const { signDays } = this;
    if (this.panDuan(this.gifts[day]?.id)) return Gift.claimed;
    if (signDays === 0 || day < (signDays ?? 0)) return Gift.waiting;
    return day === signDays ? Gift.next : Gift.later;
  }

  /** Whether one of the seven days' gifts can be claimed. */
  get giftWaits(): boolean {
    return !!this.signDays && this.gifts.some((_, day) => this.giftState(day) === Gift.waiting);
  }

  /** Whether this one of the seven days' gifts was claimed. */
  panDuan(goodsId: number | undefined): boolean {
    return goodsId !== undefined && this.signGiftReward.includes(goodsId);
  }

  /** Index of the first gift of the seven days that is unclaimed, or 0 when all are claimed. */
  panDuanId(): number {
    const gift = this.gifts.find(({ id }) => !this.panDuan(id));
    return gift ? gift.id - 100 * SEVEN_DAYS : 0;
  }

  /** 1 if the goods were claimed or bought, else 0. */
  getState(id: number, goodsId: number): 0 | 1 {
    return this.actList[id]?.goodsMap?.[goodsId] === Step.taken ? 1 : 0;
  }

  /** Whether the server has called off this activity. */
  getState1(id: number): boolean {
    return this.delArr.includes(id);
  }

  /** When the activity ends, in ms of the server's clock, ready for `countdown`. 0 if it does not run. */
  endOf(id: number): number {
    const activity = this.actList[id] ?? this.actList2[id];
    return activity?.endTime ? inMs(activity.endTime) : 0;
  }

  /** Whether the last known round of the activity is over. */
  isRoundOver(id: number): boolean {
    const end = this.endOf(id);
    return !this.actList[id] || (end > 0 && end <= serverNow());
  }

  /** Time left in ms, negative once the activity has ended. 0 if it does not run. */
  getLastTime(id: number): number {
    return this.actList[id] ? this.endOf(id) - serverNow() : 0;
  }

  /** Until when the activity counts what players do, in ms. A race can stop counting before its page disappears. */
  countsUntil(id: number): number {
    const { showTime } = this.actList[id] ?? {};
    return showTime ? inMs(showTime) : this.endOf(id);
  }

  /** Seconds until an activity or an event of the server's first days ends. 0 or less if it does not run. */
  getTime(id: number): number {
    if (this.actList[id]) return this.getLastTime(id) / 1000;
    const { type, open_day = 0, run_day = 0 } = ShopHallDefinition.instance.list[id] ?? {};
    const { openDay, getMvcTime: passed } = RoleData.instance;
    if (type !== 2 || open_day > Math.max(1, openDay)) return 0;
    return Math.max(0, ((open_day + run_day - 1) * DAY) / SECOND - passed);
  }

  /** Day of a bought fund: 1 on the day of purchase, one more after each midnight. 0 if it was not bought. */
  fundDay(id: number): number {
    const { payTime = 0 } = this.actList[id] ?? {};
    if (payTime <= 0) return 0;
    return Math.ceil((serverNow() - midnightOf(payTime * SECOND)) / DAY);
  }

  // Claims

  /**
   * Marks goods as claimed. Call `noteClaim` instead, which first checks whether the activity has its own way to
   * count.
   */
  draw(id: number, goodsId: number): void {
    this.actList[id] ??= { endTime: 0 };
    this.actList[id].goodsMap = { ...this.actList[id].goodsMap, [goodsId]: Step.taken };
  }

  /** How many of a daily pack were bought. */
  getZDLnum({ id, shopId }: ShopVo): number {
    return Math.max(0, this.actList2[shopId]?.limitNum?.[id] ?? 0);
  }

  /** Whether a daily pack is paid for but not claimed. */
  getNote2({ id, shopId }: ShopVo): boolean {
    return this.actList2[shopId]?.buy?.[id] === 1;
  }

  // Red dots

  /** Whether any daily pack is paid for but not claimed. */
  setNote4(): boolean {
    return ShopDefinition.instance.getShopBuyType(DAILY_PACK).some((goods) => this.getNote2(goods));
  }

  /** Whether any goods of the activity can be claimed. */
  setNote2(id: number): boolean {
    const states = this.actList[id]?.goodsMap ?? {};
    const count = ShopDefinition.instance.getShopBuyType(id).length;
    return Array.from({ length: count }, (_, i) => states[100 * id + i] ?? -1).some((state) => state >= 0);
  }

  /** Whether a day of a bought fund can be claimed. */
  setNote13(id = 13): boolean {
    if (!this.actList[id]?.goodsMap) return false;
    const today = this.fundDay(id);
    // The list also contains the fund itself, whose `group` is 0.
    const days = ShopDefinition.instance.getShopBuyType(id).filter(({ group }) => group > 0);
    return today > 0 && days.some(({ id: goods, group }) => group <= today && !this.getState(id, goods));
  }
}
