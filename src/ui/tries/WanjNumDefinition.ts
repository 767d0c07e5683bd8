import { table } from '../../core/tables/Definition';
import { num, record, text } from '../../core/tables/record';

/** Something that every player may do the same number of times a day. */
export class WanjNumVo extends record({
  id: num(),
  /** 1 if a limited number can be bought each day, 2 if there is no limit. */
  buy_type: num(),
  base_num: num(),
  /** Prices of the first, second, … purchase of the day: 1,[gold:0:50];2,[gold:0:100] */
  param1: text(),
  buy_num: num(),
  /** How many more the owner of a monthly card can buy. */
  add_buy_num: num(),
}) {}

export class WanjNumDefinition extends table('permission', WanjNumVo, 'id') {}
