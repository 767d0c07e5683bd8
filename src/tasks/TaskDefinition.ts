import { table } from '../core/tables/Definition';
import { num, record, text } from '../core/tables/record';

export enum TaskState {
  running = 1,
  claimable,
  claimed,
}

/** The server's task type for achievements. */
export const ACHIEVEMENT = 2;

/** The server's task type for guide tasks. Other features' tasks have this type or a higher one. */
export const GUIDE = 3;

/** Tasks that reset: each day, or each week. */
export enum TaskKind {
  daily = 1,
  weekly,
}

/** A task with the player's progress. */
export class TaskVo extends record({
  taskId: num('id'),
  name: text(),
  reward: text(),
  /** The description, with a placeholder for `value`. */
  intro: text(),
  value: num(),
  type: num(),
  function_id: num(),
  /** Where the task is done, for `GuideManager`. */
  guide: text(),
  /** The activity points that the task gives, as a reward string. */
  active: text(),
  /** 1: the progress is shown as done or not done, without counting. */
  progress_bar: num(),
  /** The day of the server's first week to which the task belongs, or 0. */
  group: num(),
  /** Not 0: the task is a step of a chain. The steps of a chain have the same `value`. */
  quantity: num(),
}) {
  taskState = TaskState.running;
  /** The player's progress towards `value`. */
  judge = 0;
}

/** Id of a row that is not a task. */
const RESERVED = 3;

/** The daily and weekly tasks, and the tasks that other features list. */
export class TaskDefinition extends table('task_daily', TaskVo, 'taskId') {
  protected override add(task: TaskVo): void {
    if (task.taskId !== RESERVED) super.add(task);
  }
}

/** The guide tasks, which the player does one after the other. */
export class GuideTaskDefinition extends table('guide_task', TaskVo, 'taskId') {}
