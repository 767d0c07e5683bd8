import { mvcEvent } from '../../../core/mvc/MvcEvent';

/** Which part of the beach is requested. */
export enum Ask {
  all = 1,
  lane = 3,
}

/** Requests the whole beach, or the lane `lo`. */
export class SummerHdEvent extends mvcEvent<{ Type: Ask; lo: number }>('SummerHdEvent') {}

/** Pays gold for a new beach. */
export class SummerHdRenewEvent extends mvcEvent('SummerHdRenewEvent') {}

/** Turns the wheel. */
export class SummerHdRWEvent extends mvcEvent('SummerHdRWEvent') {}

/** Opens a box. `id` is its location. */
export class SummerHdRewardEvent extends mvcEvent<{ id: number }>('SummerHdRewardEvent') {}
