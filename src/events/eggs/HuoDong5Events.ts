import { mvcEvent } from '../../core/mvc/MvcEvent';

/** Requests the state of an event's eggs. */
export class HuoDong5Event extends mvcEvent<{ activity: number }>('HuoDong5Event') {}

/** Smashes one egg. `num` is its place. */
export class HuoDong5OneEvent extends mvcEvent<{ activity: number; num: number }>('HuoDong5OneEvent') {}

/** Smashes all remaining eggs. */
export class HuoDong5FiveEvent extends mvcEvent<{ activity: number }>('HuoDong5FiveEvent') {}
