import { mvcEvent } from '../../../core/mvc/MvcEvent';

/** Asks how one of the day rankings stands. */
export class HDRankingEvent extends mvcEvent<{ rankId: number }>('HDRankingEvent') {}
