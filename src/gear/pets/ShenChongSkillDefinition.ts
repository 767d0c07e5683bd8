import { table } from '../../core/tables/Definition';
import { num, record, text } from '../../core/tables/record';

/** Something that a pet can learn. */
export class ShenChongSkillVo extends record({
  id: num(),
  level: num(),
  effect: text(),
  /** Its icon on the pets' sheet. */
  pic: text(),
}) {}

export class ShenChongSkillDefinition extends table('pet_skill', ShenChongSkillVo, 'id') {}
