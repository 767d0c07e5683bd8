import { table } from '../../core/tables/Definition';
import { num, record, text } from '../../core/tables/record';

/** A timed task, which must be done while its event runs. */
export class TimetaskVo extends record({
  id: num(),
  /** Grade of the task. The lowest is 2. */
  quality: num(),
  task_type_id: num(),
  /** The description, with a placeholder for the goal. */
  intro: text(),
  /** Where the task is done, for `GuideManager`. */
  guide: text(),
}) {}

export class TimetaskDefinition extends table('hd_challenge', TimetaskVo, 'id') {}

/** How the progress of a task is counted. */
export class TaskTypeVo extends record({
  id: num(),
  /** 2: a lower value is better, such as a rank. */
  type: num(),
  /** The progress needed. */
  value: num(),
}) {}

export class TaskTypeDefinition extends table('task_type', TaskTypeVo, 'id') {}
