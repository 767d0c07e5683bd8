import { table } from '../../core/tables/Definition';
import { num, record, text } from '../../core/tables/record';

/** A board, with its monsters and the rewards for beating them. */
export class MaoXianVo extends record({
  id: num(),
  /** Monster groups: the weak ones, the strong ones, the boss. */
  monster1_group: num(),
  monster2_group: num(),
  monster3_group: num(),
  monster1_reward: text(),
  monster2_reward: text(),
  monster3_reward: text(),
  /** How many heroes may fight. */
  pre_type: num(),
  map: num('map_pic'),
}) {}

export class MaoXianDefinition extends table('forest_main', MaoXianVo, 'id') {}
