import { table } from '../../core/tables/Definition';
import { num, record, text } from '../../core/tables/record';

export class JieRitaskVo extends record({
  id: num(),
  name: text(),
  /** How often, or for how many minutes. */
  value: num(),
  reward: text(),
  /** The activity to whose list it belongs. */
  type: num(),
}) {}

/** The tasks of the festivals. */
export class JieRitaskDefinition extends table('hd_task', JieRitaskVo, 'id') {}
