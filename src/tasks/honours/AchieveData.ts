import { Data, watched } from '../../core/mvc/Data';
import { table } from '../../core/tables/Definition';
import { initObject, num, record, text } from '../../core/tables/record';
import { TaskBoxDefinition } from '../../core/tables/TaskBoxDefinition';
import { only } from '../../core/util/only';
import { TargetData } from '../TargetData';
import { TaskState } from '../TaskDefinition';

/** The chests that points of achievements open. */
const BOXES = 2;

/** Something that the player achieves once. Those of a group come one after the other. */
export class AchieveVo extends record({
  taskId: num('id'),
  name: text(),
  reward: text(),
  intro: text(),
  value: num(),
  guide: text(),
  /** The page that lists it, from 1. */
  tabs: num(),
  group: num(),
  /** The points that it gives, as a reward. */
  active: text('achieve'),
  /** 1: it is done or not, however much there is to count. */
  progress_bar: num(),
}) {
  taskState = TaskState.running;
  judge = 0;
}

export class AchieveDefinition extends table('task_achieve', AchieveVo, 'taskId') {}

export const isClaimable = ({ taskState }: AchieveVo) => taskState === TaskState.claimable;

/** What the player has achieved for good, and the chests that it opens. */
export class AchieveData extends Data {
  static get instance(): AchieveData {
    return only(AchieveData);
  }

  /** Points of the level, and all of them. */
  achieve = 0;
  totalAchieve = 0;
  /** The levels whose chests were opened. */
  achieveLvs: number[] = [];
  /** An achievement, the points or a chest has changed. */
  @watched achieveInfoChange = 0;

  /** Where the player is in each group. */
  private readonly reached = new Map<number, AchieveVo>();

  merge(entries: readonly (Partial<AchieveVo> & { taskId: number })[]): void {
    for (const entry of entries) {
      const one = AchieveDefinition.instance.getVo(entry.taskId);
      initObject(one, entry);
      if (one.name) this.reached.set(one.group, one);
    }
    this.achieveInfoChange++;
  }

  /** What a page lists: of each group the one to achieve now, those to claim first. */
  list(tab: number): AchieveVo[] {
    const order = [TaskState.claimable, TaskState.running, TaskState.claimed];
    const place = ({ taskState }: AchieveVo) => order.indexOf(taskState);
    const groups = new Map<number, AchieveVo>();
    for (const row of AchieveDefinition.instance.rows)
      if (!groups.has(row.group)) groups.set(row.group, this.reached.get(row.group) ?? row);
    return [...groups.values()]
      .filter(({ tabs }) => tabs === tab)
      .sort((a, b) => place(a) - place(b) || a.taskId - b.taskId);
  }

  /** The first level whose chest is closed; once all are open, the last. */
  getNowAchieveBox(): number {
    let level = 1;
    while (this.achieveLvs.includes(level) && this.rewardOf(level + 1)) level++;
    return level;
  }

  /** The points that a level takes. */
  needOf(level: number): number {
    return TaskBoxDefinition.instance.row(level, BOXES).value;
  }

  rewardOf(level: number): string {
    return TaskBoxDefinition.instance.row(level, BOXES).reward;
  }

  /** Something can be claimed. */
  get waits(): boolean {
    return [...this.reached.values()].some(isClaimable) || this.canOpen(this.getNowAchieveBox());
  }

  canOpen(level: number): boolean {
    const { achieveLv } = TargetData.instance;
    if (this.achieveLvs.includes(level) || !this.rewardOf(level)) return false;
    return achieveLv > level || (achieveLv === level && this.achieve >= this.needOf(level));
  }
}
