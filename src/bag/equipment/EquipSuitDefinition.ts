import { table } from '../../core/tables/Definition';
import { num, record, text } from '../../core/tables/record';

/** What so many pieces of a set give the hero who wears them. */
export class EquipSuitVo extends record({
  /** The set. */
  type: num(),
  suit_name: text(),
  suit_num: num(),
  effect: text(),
  /** All pieces of the set, separated by ";". */
  suit_equip: text(),
}) {}

/** Sets of equipment by set and number of pieces. */
export class EquipSuitDefinition extends table('equip_suit', EquipSuitVo, 'type', 'suit_num') {}
