import { table } from '../../core/tables/Definition';
import { num, record, text } from '../../core/tables/record';

/** A level of the guild. */
export class CountryMainVo extends record({
  id: num(),
  /** To the next level; 0 at the last. */
  contry_exp: num(),
  contry_reward: text(),
  /** So many members fit in, which is told where `show_munber` is set. */
  munber: num(),
  show_munber: num(),
}) {}

/** The levels of a guild. */
export class CountryDefinition extends table('contry', CountryMainVo, 'id') {}
