import { table } from '../core/tables/Definition';
import { num, record, text } from '../core/tables/record';

export enum TaskState {
  running = 1,
  claimable,
  claimed,
}

/** The kind under which the server knows achievements. */
export const ACHIEVEMENT = 2;

/** The kind of the tasks that guide the player; other features' tasks are of it too, and of later ones. */
export const GUIDE = 3;

/** When a task begins anew, or whose it is. */
export enum TaskKind {
  daily = 1,
  weekly,
}

/** A task, and how far the player is. */
export class TaskVo extends record({
  taskId: num('id'),
  name: text(),
  reward: text(),
  /** What is to be done, with a place for `value`. */
  intro: text(),
  value: num(),
  type: num(),
  function_id: num(),
  /** Where it is done. */
  guide: text(),
  /** The activity points that it gives, as a reward. */
  active: text(),
  /** 1: it is done or not, however much there is to count. */
  progress_bar: num(),
  /** The day of the server's first week that it belongs to; 0: none. */
  group: num(),
  /** Not 0: a step of the chain of tasks that have the same `value`. */
  quantity: num(),
}) {
  taskState = TaskState.running;
  /** How much of `value` is done. */
  judge = 0;
}

/** A row of the table that is nobody's task. */
const RESERVED = 3;

/** The tasks of each day and week, and those that other features list. */
export class TaskDefinition extends table('task_daily', TaskVo, 'taskId') {
  protected override add(task: TaskVo): void {
    if (task.taskId !== RESERVED) super.add(task);
  }
}

/** The tasks that guide the player, one after the other. */
export class GuideTaskDefinition extends table('guide_task', TaskVo, 'taskId') {}
