import { table } from '../../core/tables/Definition';
import { num, record, text } from '../../core/tables/record';

/** An order of the court: something to do while the event lasts. */
export class TimetaskVo extends record({
  id: num(),
  /** Its grade, from 2. */
  quality: num(),
  task_type_id: num(),
  /** What is to be done, with a place for the goal. */
  intro: text(),
  /** Where it is done. */
  guide: text(),
}) {}

export class TimetaskDefinition extends table('hd_challenge', TimetaskVo, 'id') {}

/** How what is to be done is counted. */
export class TaskTypeVo extends record({
  id: num(),
  /** 2: the less the better, such as a place in a ranking. */
  type: num(),
  /** How much of it there is to do. */
  value: num(),
}) {}

export class TaskTypeDefinition extends table('task_type', TaskTypeVo, 'id') {}
