import { ActivityData, toppedUp } from '../../activity/ActivityData';
import { Data, watched } from '../../core/mvc/Data';
import { tuning } from '../../core/tables/ConfigDefinition';
import { serverNow } from '../../core/time/serverNow';
import { only } from '../../core/util/only';
import { TaskTypeDefinition, TimetaskDefinition, type TimetaskVo } from './TimetaskDefinition';

/** The activity that brings the orders. */
export const TIMED_TASKS = 74;
/** What has to be topped up for the second rewards. */
const TOP_UP = 199;
const FREE_REFRESHES = 200;
const THE_LESS_THE_BETTER = 2;

/** What the server tells of the orders. Rewards, progress and beginnings are kept by the id of the order. */
export interface Orders {
  ids?: number[];
  /** First rewards that wait, and those that were taken. */
  rid?: number[];
  lid?: number[];
  /** The same of the second rewards. */
  rmdIds?: number[];
  mid?: number[];
  reward?: Record<number, string>;
  ll?: Record<number, number>;
  l?: Record<number, number>;
}

/** The orders of the court: things to do within a few days, each rewarded twice for who has topped up. */
export class TimetaskData extends Data {
  static get instance(): TimetaskData {
    return only(TimetaskData);
  }

  titles: readonly Readonly<TimetaskVo>[] = [];
  /** The server has told which there are. */
  isKnown = false;
  /** First rewards that wait, and those that were taken. */
  rewardId: number[] = [];
  rewardIds: number[] = [];
  /** The same of the second rewards. */
  rewardId1: number[] = [];
  rewardIds1: number[] = [];
  rewards: Record<number, string> = {};
  /** How much was done, and from where it counts. */
  jindut: Record<number, number> = {};
  jindutNum: Record<number, number> = {};
  /** How often the orders were exchanged. */
  vipNum = 0;
  /** The orders, how they stand, or what was topped up has changed. */
  @watched update = 0;

  /** When they end where the activity does not tell, in ms. */
  private ownEnd = 0;

  take({ ids = [], rid = [], lid = [], rmdIds = [], mid = [], reward = {}, ll = {}, l = {} }: Orders): void {
    this.isKnown = true;
    this.titles = ids.map((id) => TimetaskDefinition.instance.row(id));
    Object.assign(this, { rewardId: rid, rewardIds: lid, rewardId1: rmdIds, rewardIds1: mid });
    Object.assign(this, { rewards: reward, jindut: ll, jindutNum: l });
    this.update++;
  }

  /** The seconds that they last, where the activity does not tell. */
  last(seconds: number): void {
    this.ownEnd = serverNow() + seconds * 1000;
  }

  /** When they end, by the server's clock; 0 when there are none. */
  get end(): number {
    return ActivityData.instance.actList[TIMED_TASKS]
      ? ActivityData.instance.endOf(TIMED_TASKS)
      : this.ownEnd;
  }

  /** Seconds left for them. */
  get time1(): number {
    return Math.max(0, (this.end - serverNow()) / 1000);
  }

  /** Whether a reward of an order waits. The second one comes after the first. */
  canClaim(id: number): boolean {
    return this.rewardId.includes(id) || (this.rewardId1.includes(id) && this.rewardIds.includes(id));
  }

  /** Notes that what waited of an order was taken: both rewards, if both did. Says how many. */
  claimed(id: number): number {
    const count = Number(this.rewardId.includes(id)) + Number(this.rewardId1.includes(id));
    if (this.rewardId.includes(id)) this.rewardIds = [...this.rewardIds, id];
    if (this.rewardId1.includes(id)) this.rewardIds1 = [...this.rewardIds1, id];
    this.rewardId = this.rewardId.filter((one) => one !== id);
    this.rewardId1 = this.rewardId1.filter((one) => one !== id);
    this.update++;
    return count;
  }

  /** The number that the order's text names. */
  goalOf({ id, task_type_id }: Readonly<TimetaskVo>): number {
    const { type, value } = TaskTypeDefinition.instance.row(task_type_id);
    const from = this.jindutNum[id] ?? 0;
    return type === THE_LESS_THE_BETTER ? from - value : from + value;
  }

  /** Whether the player has topped up enough for the second rewards. */
  get hasSecond(): boolean {
    const event = ActivityData.instance.actList[TIMED_TASKS];
    return !!event && toppedUp(event) >= tuning(TOP_UP);
  }

  /** While a first reward is still to be had, the orders can be exchanged. */
  get canRefresh(): boolean {
    return this.titles.length > this.rewardIds.length;
  }

  get freeRefreshes(): number {
    return Math.max(0, tuning(FREE_REFRESHES) - this.vipNum);
  }
}
