import { mvcEvent } from '../core/mvc/MvcEvent';

/** The player leaves the battle. */
export class WarExitEvent extends mvcEvent('war.WarExitEvent') {}

/** The battle's result is about to show. */
export class WarEndEvent1 extends mvcEvent('war.WarEndEvent1') {}
