import { table } from '../../core/tables/Definition';
import { num, record, text } from '../../core/tables/record';

/** A job that a hall offers. */
export class CountryWorkVo extends record({
  workId: num('id'),
  /** The hall. */
  type: num(),
  /** In seconds. */
  time: num(),
  /** The strength it takes. */
  work: text(),
  /** The gold it takes besides while another job is under way. */
  special_cost: text(),
  client_reward: text(),
}) {}

/** The jobs of the guild's halls. */
export class CountryWorkDefinition extends table('contry_work', CountryWorkVo, 'workId') {}

/** Those of a hall, the longest first: it brings more for the same strength. */
export const jobsOf = (hall: number): readonly CountryWorkVo[] =>
  CountryWorkDefinition.instance.by('type', hall);
