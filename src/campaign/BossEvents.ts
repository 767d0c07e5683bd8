import { mvcEvent } from '../core/mvc/MvcEvent';

/** The player leaves the boss room. */
export class BossFjEndEvent extends mvcEvent('core.BossFjEndEvent') {}
