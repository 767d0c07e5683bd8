import { mvcEvent } from '../../../core/mvc/MvcEvent';

/** Requests the player's time online today. */
export class HDZaiXianEvent extends mvcEvent('HDZaiXianEvent') {}

/** Claims a gift. */
export class HDZaiXianLingQEvent extends mvcEvent<{ id: number }>('HDZaiXianLingQEvent') {}
