import { mvcEvent } from '../../core/mvc/MvcEvent';
import type { Hall } from '../CountryData';

/** A hall, and the id of its job. */
interface At {
  workType: Hall;
  param: number;
}

/** Begins a job. */
export class CountryWorkEvent extends mvcEvent<At>('core.CountryWorkEvent') {}

/** Takes the pay of a job that is done. One that is not is stopped, and brings nothing. */
export class CountryWorkRwEvent extends mvcEvent<At>('core.CountryWorkRwEvent') {}

/** Has a job done at once. */
export class CountryWorkRwEvent1 extends mvcEvent<Pick<At, 'workType'>>('core.CountryWorkRwEvent1') {}
