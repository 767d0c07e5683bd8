import { mvcEvent } from '../../core/mvc/MvcEvent';
import { pushEvent } from '../../core/net/pushes';
import type { Orders } from './TimetaskData';

/** Requests the timed tasks. */
export class TimetaskEvent extends mvcEvent('war.TimetaskEvent') {}

/** Replaces the unfinished tasks with new ones. */
export class TimetaskShXEvent extends mvcEvent('war.TimetaskShXEvent') {}

/** Claims the rewards of a task. */
export class TimetaskLQEvent extends mvcEvent<{ id: number }>('war.TimetaskLQEvent') {}

/** A timed task is finished. */
export class TimetaskWanChEvent extends pushEvent<Orders>('war.TimetaskWanChEvent') {}

/** The timed tasks or their state have changed. `startTime` and `endTime` are in seconds. */
export class TimetaskChangeEvent extends pushEvent<Orders & { startTime?: number; endTime?: number }>(
  'core.TimetaskChangeEvent',
) {}
