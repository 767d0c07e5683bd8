import { mvcEvent } from '../../../core/mvc/MvcEvent';

/** What of the beach is asked for. */
export enum Ask {
  all = 1,
  lane = 3,
}

/** Asks how the beach stands: all of it, or one lane, `lo`. */
export class SummerHdEvent extends mvcEvent<{ Type: Ask; lo: number }>('SummerHdEvent') {}

/** Has the beach laid out anew, for gold. */
export class SummerHdRenewEvent extends mvcEvent('SummerHdRenewEvent') {}

/** Turns the wheel. */
export class SummerHdRWEvent extends mvcEvent('SummerHdRWEvent') {}

/** Opens a box, by its location. */
export class SummerHdRewardEvent extends mvcEvent<{ id: number }>('SummerHdRewardEvent') {}
