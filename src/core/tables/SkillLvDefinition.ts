/*
 * Holds one record for each pair of skill and level, and looks a record up by that pair.
 */
import { reader, Table } from './Definition';
import { num, record, text } from './record';

/** A skill at one level. */
export class SkillLvVo extends record({
  skill_id: num(),
  level: num(),
  skill_type: num(),
  skill_pro: num(),
  skill_act_percent: text(),
  buff_pro: text(),
  buff_target_num: text(),
  buff_act_percent: text(),
  buff_time: text(),
  intro: text(),
  buff_id: text(),
}) {}

/** The levels of all skills. */
export class SkillLvDefinition extends Table<SkillLvVo> {
  static get instance() {
    return reader(SkillLvDefinition);
  }

  constructor() {
    // The order of these fields must match the key that `getVo` builds: skill 12 at level 3 is
    // "12_3".
    super('skill_level', SkillLvVo, ['skill_id', 'level']);
  }

  /** The stored record itself. */
  getVo(skillId: number | string, level: number | string): SkillLvVo | undefined {
    return this.list[`${skillId}_${level}`];
  }
}
