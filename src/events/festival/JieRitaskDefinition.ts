import { table } from '../../core/tables/Definition';
import { num, record, text } from '../../core/tables/record';

export class JieRitaskVo extends record({
  id: num(),
  name: text(),
  /** How many times the task must be done, or for how many minutes. */
  value: num(),
  reward: text(),
  /** Id of the activity that the task belongs to. */
  type: num(),
}) {}

/** The tasks of the festivals. */
export class JieRitaskDefinition extends table('hd_task', JieRitaskVo, 'id') {}
