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

/** Id of the pass's activity. */
export const PASS = 103;

/** The state of a task, as the server sends it. */
export type TaskEntry = Partial<TaskVo> & { taskId: number; taskType?: number };

/** How late the client may notice midnight, in ms. */
const LATE = 10_000;

const ORDER = [TaskState.claimable, TaskState.running, TaskState.claimed];

/** State of the tasks, and of the chests that their points open. */
export class TargetData extends Data {
  static get instance(): TargetData {
    return only(TargetData);
  }

  @watched update = 0;
  achieveLv = 0;
  /** The campaign stage of the last milestone reward that was claimed, or 0. */
  hasRewardId = 0;
  /** 0 while today's salary of the player's office can be drawn. */
  @watched officeState = 1;
  /**
   * Set until the main screen has reacted: the player has won a campaign stage, and has reached another chapter by
   * it.
   */
  dungeonChange = false;
  areaChange = false;
  /** Rises when the red dot of a task may have changed. */
  @watched noteChange = 0;

  private readonly tasks = new Map<number, TaskVo>();
  /** When the server last sent each task, in ms of the engine's clock. */
  private readonly heard = new Map<number, number>();
  /** Rises when a task or a chest has changed. */
  @watched taskUpdate = 0;
  /** Whether the server has sent the points and the chests. */
  isKnown = false;
  /** The activity points of this week. */
  @watched active = 0;
  /** Type of the free chests in the table. The chests of the pass have the next type. */
  type = 0;
  /** Ids of the opened chests: free ones, and those of the pass. */
  taskLvs: number[] = [];
  taskLvs1: number[] = [];
  /** When the tasks and chests reset, in ms of the server's clock. */
  ends: Partial<Record<TaskPeriod, number>> = {};

  /** The current guide task. */
  guideTask: TaskVo | undefined;

  /** Stores the state of tasks. Tasks that are missing in the tables are ignored. */
  merge(entries: readonly TaskEntry[]): void {
    for (const entry of entries) {
      // Guide tasks have the same ids as daily tasks.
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
   * Resets the daily tasks at midnight, and the weekly ones when the week has ended. The client notices midnight some
   * seconds late, so tasks that the server has sent in the meantime are kept. The server does not send new tasks that
   * have no progress yet.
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

  /** The tasks of a kind whose function is open. Claimable tasks come first, claimed ones last. */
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

  /** All tasks of a kind, even if their function is locked. Claimable tasks come first, claimed ones last. */
  getTaskListByType(kind: number): TaskVo[] {
    return this.all('type', kind).sort((a, b) => ORDER.indexOf(a.taskState) - ORDER.indexOf(b.taskState));
  }

  /** The tasks of a kind. Of each chain, only the current step is included, or the last one when all are claimed. */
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

  /** The tasks of a day of the server's first week. Claimable tasks come first, claimed ones last. */
  getDailyGroup(day: number): TaskVo[] {
    if (day === 0) return [];
    const tasks = this.all('group', day);
    const inState = (state: TaskState) => tasks.filter(({ taskState }) => taskState === state);
    // Unclaimed tasks are listed in reverse order.
    const open = [TaskState.claimable, TaskState.running].flatMap((state) => inState(state).reverse());
    return [...open, ...inState(TaskState.claimed)];
  }

  /** The free chests, and the chests of the pass beside them. */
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

  /** Whether a chest can be opened. */
  setNote2(): boolean {
    return FunVo.isOpen(Fun.activityPoints) && this.lanes.firstWaiting >= 0;
  }
}

/** The parts that reset at different times. */
export enum TaskPeriod {
  daily = 1,
  weekly,
  boxes,
}
