import { table } from '../../core/tables/Definition';
import { num, record, text } from '../../core/tables/record';

/** Something that the player may do a number of times a day, whoever he is. */
export class WanjNumVo extends record({
  id: num(),
  /** 1: a limited number can be bought each day. 2: as many as the player likes. */
  buy_type: num(),
  base_num: num(),
  /** What the first, second, … purchase of the day costs: 1,[gold:0:50];2,[gold:0:100] */
  param1: text(),
  buy_num: num(),
  /** More for the owner of a monthly card. */
  add_buy_num: num(),
}) {}

export class WanjNumDefinition extends table('permission', WanjNumVo, 'id') {}
