import { mvcEvent } from '../../../core/mvc/MvcEvent';

/** Requests the standings of a day ranking. */
export class HDRankingEvent extends mvcEvent<{ rankId: number }>('HDRankingEvent') {}
