import { reader, Table } from './Definition';
import { SkillLvVo } from './SkillLvVo';

/** The levels of all skills. */
export class SkillLvDefinition extends Table<SkillLvVo> {
  static get instance() {
    return reader(SkillLvDefinition);
  }

  constructor() {
    super('skill_level', SkillLvVo, 'skill_id', 'level');
  }

  /** The stored record itself. */
  getVo(skillId: number | string, level: number | string): SkillLvVo | undefined {
    return this.list[`${skillId}_${level}`];
  }
}
