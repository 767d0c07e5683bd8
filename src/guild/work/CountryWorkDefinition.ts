import { table } from '../../core/tables/Definition';
import { num, record, text } from '../../core/tables/record';

/** A job that a hall offers. */
export class CountryWorkVo extends record({
  workId: num('id'),
  /** The hall. */
  type: num(),
  /** The job's length in seconds. */
  time: num(),
  /** The energy that the job costs. */
  work: text(),
  /** The gold that it also costs while another job is running. */
  special_cost: text(),
  client_reward: text(),
}) {}

/** The jobs of the guild's halls. */
export class CountryWorkDefinition extends table('contry_work', CountryWorkVo, 'workId') {}

/** The jobs of a hall, the longest first. Longer jobs bring more for the same energy. */
export const jobsOf = (hall: number): readonly CountryWorkVo[] =>
  CountryWorkDefinition.instance.by('type', hall);
