import { table } from '../../core/tables/Definition';
import { num, record, text } from '../../core/tables/record';

/** A level of the guild. */
export class CountryMainVo extends record({
  id: num(),
  /** Experience to the next level. 0 at the last level. */
  contry_exp: num(),
  contry_reward: text(),
  /** How many members the guild can have. The list of levels mentions it where `show_munber` is set. */
  munber: num(),
  show_munber: num(),
}) {}

/** The levels of a guild. */
export class CountryDefinition extends table('contry', CountryMainVo, 'id') {}
