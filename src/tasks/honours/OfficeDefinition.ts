import { table } from '../../core/tables/Definition';
import { num, record, text } from '../../core/tables/record';

/** An office at court, with its benefits and the cost of the promotion to the next one. */
export class OfficeVo extends record({
  id: num(),
  name: text(),
  /** Player level needed for the office. */
  level: num(),
  pic: text(),
  pic_name: text(),
  effect: text(),
  consume: text(),
  /** The daily salary. */
  reward: text(),
}) {}

export class OfficeDefinition extends table('position', OfficeVo, 'id') {}
