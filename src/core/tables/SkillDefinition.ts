import { Definition, reader } from './Definition';
import { SkillVo } from './SkillVo';

/** All skills by id. */
export class SkillDefinition extends Definition<SkillVo> {
  static get instance() {
    return reader(SkillDefinition);
  }

  constructor() {
    super('skill_list', SkillVo, 'id');
  }
}
