import { Definition, reader } from './Definition';
import { MonsterGroupVo } from './MonsterGroupVo';

/** All enemy line-ups by id. */
export class MonsterGroupDefinition extends Definition<MonsterGroupVo> {
  static get instance() {
    return reader(MonsterGroupDefinition);
  }

  constructor() {
    super('monster_group', MonsterGroupVo, 'id');
  }
}
