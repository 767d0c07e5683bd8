import { table } from '../../core/tables/Definition';
import { num, record, text } from '../../core/tables/record';

/** A level of one of the five skills of a bond. */
export class JiBanSkillVo extends record({
  id: num(),
  type: num(),
  level: num(),
  /** Experience needed for the next level. */
  exp: num(),
  /** Not 0 for the highest level. */
  max_level: num(),
  /** Attributes that the heroes gain. */
  effect: text(),
}) {}

/** The levels of the skills, by type and level. */
export class JiBanSkiilDefinition extends table('yoke_level', JiBanSkillVo, 'type', 'level') {}
