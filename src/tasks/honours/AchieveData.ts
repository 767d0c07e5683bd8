import { Data, watched } from '../../core/mvc/Data';
import { table } from '../../core/tables/Definition';
import { initObject, num, record, text } from '../../core/tables/record';
import { TaskBoxDefinition } from '../../core/tables/TaskBoxDefinition';
import { only } from '../../core/util/only';
import { TargetData } from '../TargetData';
import { TaskState } from '../TaskDefinition';

/** Type of the achievement chests in the table. */
const BOXES = 2;

/** An achievement. The achievements of a group follow one another. */
export class AchieveVo extends record({
  taskId: num('id'),
  name: text(),
  reward: text(),
  intro: text(),
  value: num(),
  guide: text(),
  /** The page that lists it, counted from 1. */
  tabs: num(),
  group: num(),
  /** The achievement points that it gives, as a reward string. */
  active: text('achieve'),
  /** 1: the progress is shown as done or not done, without counting. */
  progress_bar: num(),
}) {
  taskState = TaskState.running;
  judge = 0;
}

export class AchieveDefinition extends table('task_achieve', AchieveVo, 'taskId') {}

export const isClaimable = ({ taskState }: AchieveVo) => taskState === TaskState.claimable;

/** State of the achievements and their chests. */
export class AchieveData extends Data {
  static get instance(): AchieveData {
    return only(AchieveData);
  }

  /** Points in the current level, and points in total. */
  achieve = 0;
  totalAchieve = 0;
  /** The levels whose chest was opened. */
  achieveLvs: number[] = [];
  /** Rises when an achievement, the points or a chest has changed. */
  @watched achieveInfoChange = 0;

  /** The current achievement of each group. */
  private readonly reached = new Map<number, AchieveVo>();

  merge(entries: readonly (Partial<AchieveVo> & { taskId: number })[]): void {
    for (const entry of entries) {
      const one = AchieveDefinition.instance.getVo(entry.taskId);
      initObject(one, entry);
      if (one.name) this.reached.set(one.group, one);
    }
    this.achieveInfoChange++;
  }

  /** The achievements of a page: the current one of each group, claimable ones first. */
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

  /** The first level whose chest is not opened yet. Once all are opened, the last level. */
  getNowAchieveBox(): number {
    let level = 1;
    while (this.achieveLvs.includes(level) && this.rewardOf(level + 1)) level++;
    return level;
  }

  /** The points needed to complete a level. */
  needOf(level: number): number {
    return TaskBoxDefinition.instance.row(level, BOXES).value;
  }

  rewardOf(level: number): string {
    return TaskBoxDefinition.instance.row(level, BOXES).reward;
  }

  /** Whether an achievement can be claimed or a chest can be opened. */
  get waits(): boolean {
    return [...this.reached.values()].some(isClaimable) || this.canOpen(this.getNowAchieveBox());
  }

  canOpen(level: number): boolean {
    const { achieveLv } = TargetData.instance;
    if (this.achieveLvs.includes(level) || !this.rewardOf(level)) return false;
    return achieveLv > level || (achieveLv === level && this.achieve >= this.needOf(level));
  }
}
