import { mvcEvent } from '../../../core/mvc/MvcEvent';

/** Asks how long the player has been there today. */
export class HDZaiXianEvent extends mvcEvent('HDZaiXianEvent') {}

/** Claims a gift by its id. */
export class HDZaiXianLingQEvent extends mvcEvent<{ id: number }>('HDZaiXianLingQEvent') {}
