import { ActivityData, toppedUp } from '../../activity/ActivityData';
import { Data, watched } from '../../core/mvc/Data';
import { tuning } from '../../core/tables/ConfigDefinition';
import { serverNow } from '../../core/time/serverNow';
import { only } from '../../core/util/only';
import { TaskTypeDefinition, TimetaskDefinition, type TimetaskVo } from './TimetaskDefinition';

/** Id of the activity with the timed tasks. */
export const TIMED_TASKS = 74;
/** Tuning value: how much the player must top up for the second rewards. */
const TOP_UP = 199;
const FREE_REFRESHES = 200;
const THE_LESS_THE_BETTER = 2;

/**
 * The state of the timed tasks, as the server sends it. `reward`, `ll` (progress) and `l` (starting values) are
 * stored by task id.
 */
export interface Orders {
  ids?: number[];
  /** Ids of the tasks whose first reward can be claimed, and of those where it was claimed. */
  rid?: number[];
  lid?: number[];
  /** Like `rid` and `lid`, but for the second rewards. */
  rmdIds?: number[];
  mid?: number[];
  reward?: Record<number, string>;
  ll?: Record<number, number>;
  l?: Record<number, number>;
}

/** State of the timed tasks. They run for a few days, and players who have topped up get each reward twice. */
export class TimetaskData extends Data {
  static get instance(): TimetaskData {
    return only(TimetaskData);
  }

  titles: readonly Readonly<TimetaskVo>[] = [];
  /** Whether the server has sent the tasks. */
  isKnown = false;
  /** Ids of the tasks whose first reward can be claimed, and of those where it was claimed. */
  rewardId: number[] = [];
  rewardIds: number[] = [];
  /** Like `rewardId` and `rewardIds`, but for the second rewards. */
  rewardId1: number[] = [];
  rewardIds1: number[] = [];
  rewards: Record<number, string> = {};
  /** Progress of each task, and the value from which it counts. */
  jindut: Record<number, number> = {};
  jindutNum: Record<number, number> = {};
  /** How often the tasks were refreshed today. */
  vipNum = 0;
  /** Rises when the tasks, their state or the amount topped up has changed. */
  @watched update = 0;

  /** When the tasks end if the activity does not say it, in ms. */
  private ownEnd = 0;

  take({ ids = [], rid = [], lid = [], rmdIds = [], mid = [], reward = {}, ll = {}, l = {} }: Orders): void {
    this.isKnown = true;
    this.titles = ids.map((id) => TimetaskDefinition.instance.row(id));
    Object.assign(this, { rewardId: rid, rewardIds: lid, rewardId1: rmdIds, rewardIds1: mid });
    Object.assign(this, { rewards: reward, jindut: ll, jindutNum: l });
    this.update++;
  }

  /** Sets how long the tasks last, in seconds. Only used if the activity does not say it. */
  last(seconds: number): void {
    this.ownEnd = serverNow() + seconds * 1000;
  }

  /** When the tasks end, in ms of the server's clock. 0 if there are none. */
  get end(): number {
    return ActivityData.instance.actList[TIMED_TASKS]
      ? ActivityData.instance.endOf(TIMED_TASKS)
      : this.ownEnd;
  }

  /** Seconds until the tasks end. */
  get time1(): number {
    return Math.max(0, (this.end - serverNow()) / 1000);
  }

  /** Whether a reward of a task can be claimed. The second reward comes only after the first. */
  canClaim(id: number): boolean {
    return this.rewardId.includes(id) || (this.rewardId1.includes(id) && this.rewardIds.includes(id));
  }

  /** Records that the rewards of a task were claimed, and returns how many there were: one or two. */
  claimed(id: number): number {
    const count = Number(this.rewardId.includes(id)) + Number(this.rewardId1.includes(id));
    if (this.rewardId.includes(id)) this.rewardIds = [...this.rewardIds, id];
    if (this.rewardId1.includes(id)) this.rewardIds1 = [...this.rewardIds1, id];
    this.rewardId = this.rewardId.filter((one) => one !== id);
    this.rewardId1 = this.rewardId1.filter((one) => one !== id);
    this.update++;
    return count;
  }

  /** The goal that is shown in the task's description. */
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

  /** Whether the tasks can be refreshed. They can while any first reward is unclaimed. */
  get canRefresh(): boolean {
    return this.titles.length > this.rewardIds.length;
  }

  get freeRefreshes(): number {
    return Math.max(0, tuning(FREE_REFRESHES) - this.vipNum);
  }
}
