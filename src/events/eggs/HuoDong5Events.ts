import { mvcEvent } from '../../core/mvc/MvcEvent';

/** Asks how the eggs of an event stand. */
export class HuoDong5Event extends mvcEvent<{ activity: number }>('HuoDong5Event') {}

/** Smashes the egg at a place. */
export class HuoDong5OneEvent extends mvcEvent<{ activity: number; num: number }>('HuoDong5OneEvent') {}

/** Smashes all that are left. */
export class HuoDong5FiveEvent extends mvcEvent<{ activity: number }>('HuoDong5FiveEvent') {}
