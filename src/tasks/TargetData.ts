import { ActivityData } from '../activity/ActivityData';
import { Data, watched } from '../core/mvc/Data';
import { Fun } from '../core/tables/Fun';
import { FunVo } from '../core/tables/FunVo';
import { initObject } from '../core/tables/record';
import { TaskBoxDefinition, type TaskBoxVo } from '../core/tables/TaskBoxDefinition';
import { serverNow } from '../core/time/serverNow';
import { only } from '../core/util/only';
import { clock } from '../engine';
import { LanesVo } from './LanesVo';
import {
  GUIDE,
  GuideTaskDefinition,
  TaskDefinition,
  TaskKind,
  TaskState,
  type TaskVo,
} from './TaskDefinition';

/** The activity that is the pass. */
export const PASS = 103;

/** What the server tells of a task. */
export type TaskEntry = Partial<TaskVo> & { taskId: number; taskType?: number };

/** So late the client may learn that it is past midnight, in ms. */
const LATE = 10_000;

const ORDER = [TaskState.claimable, TaskState.running, TaskState.claimed];

/** Tasks, and the boxes that their points open. */
export class TargetData extends Data {
  static get instance(): TargetData {
    return only(TargetData);
  }

  @watched update = 0;
  achieveLv = 0;
  /** The stage of the last chapter reward that was claimed; 0 for none. */
  hasRewardId = 0;
  /** 0: today's salary of the player's office waits. */
  @watched officeState = 1;
  /** The last campaign battle won the next stage, or brought the player into another chapter. */
  dungeonChange = false;
  areaChange = false;
  /** A task's red dot may have changed. */
  @watched noteChange = 0;

  private readonly tasks = new Map<number, TaskVo>();
  /** When each was last heard of, in ms of the engine's clock. */
  private readonly heard = new Map<number, number>();
  /** How a task or a box stands has changed. */
  @watched taskUpdate = 0;
  /** The server has told of the points and the boxes. */
  isKnown = false;
  /** The activity points of this week. */
  @watched active = 0;
  /** The kind of the free boxes; those of the pass are of the next one. */
  type = 0;
  /** The boxes that were opened, free ones and those of the pass. */
  taskLvs: number[] = [];
  taskLvs1: number[] = [];
  /** When the tasks and boxes begin anew, by the server's clock. */
  ends: Partial<Record<TaskPeriod, number>> = {};

  /** The task that guides the player just now. */
  guideTask: TaskVo | undefined;

  /** Takes in how some tasks stand. What the tables lack is nobody's task. */
  merge(entries: readonly TaskEntry[]): void {
    for (const entry of entries) {
      // Their numbers are those of daily tasks, too.
      if (entry.taskType === GUIDE && GuideTaskDefinition.instance.list[entry.taskId]) {
        const task = GuideTaskDefinition.instance.getVo(entry.taskId);
        initObject(task, entry);
        task.taskState = task.judge >= task.value ? TaskState.claimable : TaskState.running;
        this.guideTask = task;
        continue;
      }
      const task = TaskDefinition.instance.getVo(entry.taskId);
      if (!task.taskId) continue;
      initObject(task, entry);
      this.tasks.set(task.taskId, task);
      this.heard.set(task.taskId, clock.now);
    }
    this.changed();
  }

  /**
   * A new day: what is to be done each day begins anew, and with a new week what is to be done in one. The client hears
   * of the day some seconds late, and the server may have told of the new tasks by then. Of those that nobody has
   * begun yet it need not tell.
   */
  initTask(): void {
    const weekEnded = this.ends[TaskPeriod.weekly] ?? Infinity;
    for (const [id, { type }] of this.tasks) {
      const age = clock.now - (this.heard.get(id) ?? 0);
      const isOfLastWeek = weekEnded <= serverNow() && serverNow() - age < weekEnded;
      const isOver = type === TaskKind.daily || (type === TaskKind.weekly && isOfLastWeek);
      if (isOver && age > LATE) this.tasks.delete(id);
    }
    this.changed();
  }

  changed(): void {
    this.taskUpdate++;
    this.noteChange++;
  }

  getTask(id: number): TaskVo {
    return this.tasks.get(id) ?? TaskDefinition.instance.getVo(id);
  }

  /** The tasks of a kind that the player has got to: those to claim first, those that are done last. */
  setTask(kind: number): TaskVo[] {
    const rows = TaskDefinition.instance.by('type', kind).filter((row) => FunVo.isOpen(row.function_id));
    const place = ({ taskState }: TaskVo) => ORDER.indexOf(taskState);
    return rows
      .map((row) => this.getTask(row.taskId))
      .sort((a, b) => place(a) - place(b) || a.taskId - b.taskId);
  }

  private all(field: 'type' | 'group', value: number): TaskVo[] {
    return TaskDefinition.instance.by(field, value).map(({ taskId }) => this.getTask(taskId));
  }

  /** All tasks of a kind, whichever functions are open: those to claim first, those that are done last. */
  getTaskListByType(kind: number): TaskVo[] {
    return this.all('type', kind).sort((a, b) => ORDER.indexOf(a.taskState) - ORDER.indexOf(b.taskState));
  }

  /** The tasks of a kind, and of each chain only the step to do now, or the last one when all are done. */
  getTaskListByType2(kind: number): TaskVo[] {
    const tasks = this.all('type', kind);
    return tasks.filter((task) => {
      if (task.quantity === 0) return true;
      const chain = tasks.filter(({ quantity, value }) => quantity !== 0 && value === task.value);
      return (
        task === (chain.find(({ taskState }) => taskState !== TaskState.claimed) ?? chain[chain.length - 1])
      );
    });
  }

  /** The tasks of a day of the server's first week: those to claim first, those that are done last. */
  getDailyGroup(day: number): TaskVo[] {
    if (day === 0) return [];
    const tasks = this.all('group', day);
    const inState = (state: TaskState) => tasks.filter(({ taskState }) => taskState === state);
    // Of what is still to be had the later ones stand above the earlier.
    const open = [TaskState.claimable, TaskState.running].flatMap((state) => inState(state).reverse());
    return [...open, ...inState(TaskState.claimed)];
  }

  /** The free boxes, and those of the pass beside them. */
  get taskList1(): TaskBoxVo[] {
    return this.type ? TaskBoxDefinition.instance.getVosByType(this.type) : [];
  }
  get taskList2(): TaskBoxVo[] {
    return this.type ? TaskBoxDefinition.instance.getVosByType(this.type + 1) : [];
  }

  get salaryWaits(): boolean {
    return this.officeState === 0;
  }

  get hasPass(): boolean {
    return Number(ActivityData.instance.actList[PASS]?.useCnt) > 0;
  }

  get lanes(): LanesVo {
    const { active, taskList1, taskList2, taskLvs, taskLvs1, hasPass } = this;
    return new LanesVo(active, taskList1, taskList2, [...taskLvs, ...taskLvs1], hasPass);
  }

  /** Whether a task of a kind can be claimed. */
  setNote1(kind: TaskKind): boolean {
    if (!FunVo.isOpen(Fun.activityPoints)) return false;
    return [...this.tasks.values()].some(
      ({ type, taskState, function_id }) =>
        type === kind && taskState === TaskState.claimable && FunVo.isOpen(function_id),
    );
  }

  /** Whether a box can be opened. */
  setNote2(): boolean {
    return FunVo.isOpen(Fun.activityPoints) && this.lanes.firstWaiting >= 0;
  }
}

/** What begins anew. */
export enum TaskPeriod {
  daily = 1,
  weekly,
  boxes,
}
