import { mvcEvent } from '../../core/mvc/MvcEvent';
import type { Hall } from '../CountryData';

/** A hall, and the id of a job in it. */
interface At {
  workType: Hall;
  param: number;
}

/** Begins a job. */
export class CountryWorkEvent extends mvcEvent<At>('core.CountryWorkEvent') {}

/** Claims the pay of a job that is done. A job that is still running is stopped, and brings nothing. */
export class CountryWorkRwEvent extends mvcEvent<At>('core.CountryWorkRwEvent') {}

/** Ends a job at once, with its pay. */
export class CountryWorkRwEvent1 extends mvcEvent<Pick<At, 'workType'>>('core.CountryWorkRwEvent1') {}
