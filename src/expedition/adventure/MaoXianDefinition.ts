import { table } from '../../core/tables/Definition';
import { num, record, text } from '../../core/tables/record';

/** A board of the woods: who stands there, and what beating them brings. */
export class MaoXianVo extends record({
  id: num(),
  /** Monster groups: the weak ones, the strong ones, the boss. */
  monster1_group: num(),
  monster2_group: num(),
  monster3_group: num(),
  monster1_reward: text(),
  monster2_reward: text(),
  monster3_reward: text(),
  /** So many heroes fight. */
  pre_type: num(),
  map: num('map_pic'),
}) {}

export class MaoXianDefinition extends table('forest_main', MaoXianVo, 'id') {}
