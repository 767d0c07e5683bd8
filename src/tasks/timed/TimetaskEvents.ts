import { mvcEvent } from '../../core/mvc/MvcEvent';
import { pushEvent } from '../../core/net/pushes';
import type { Orders } from './TimetaskData';

/** Loads the orders. */
export class TimetaskEvent extends mvcEvent('war.TimetaskEvent') {}

/** Exchanges those that are not done for others. */
export class TimetaskShXEvent extends mvcEvent('war.TimetaskShXEvent') {}

/** Claims what waits of an order. */
export class TimetaskLQEvent extends mvcEvent<{ id: number }>('war.TimetaskLQEvent') {}

/** One of them is done. */
export class TimetaskWanChEvent extends pushEvent<Orders>('war.TimetaskWanChEvent') {}

/** They are other ones, or stand differently; from when to when they last, in seconds. */
export class TimetaskChangeEvent extends pushEvent<Orders & { startTime?: number; endTime?: number }>(
  'core.TimetaskChangeEvent',
) {}
