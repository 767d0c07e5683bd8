import { table } from '../../core/tables/Definition';
import { num, record, text } from '../../core/tables/record';

/** An office at court: what it gives its holder, and what promotion from it costs. */
export class OfficeVo extends record({
  id: num(),
  name: text(),
  /** Lord level that it takes. */
  level: num(),
  pic: text(),
  pic_name: text(),
  effect: text(),
  consume: text(),
  /** The daily salary. */
  reward: text(),
}) {}

export class OfficeDefinition extends table('position', OfficeVo, 'id') {}
