import { mvcEvent } from '../core/mvc/MvcEvent';
import { pushEvent } from '../core/net/pushes';
import type { TaskEntry } from './TargetData';

/** The state of tasks has changed. */
export class TargetTaskChangeEvent extends pushEvent<TaskEntry[]>('core.TargetTaskChangeEvent') {}

/** Claims a daily task, or a task of another feature. */
export class TargetTaskTakeEvent extends mvcEvent<{ taskId: number; type: number }>(
  'war.TargetTaskTakeEvent',
) {}

/** Claims a weekly task. */
export class TargetTaskTakeEvent1 extends mvcEvent<{ id: number }>('war.TargetTaskTakeEvent1') {}

/** Requests the activity points and the opened chests. */
export class TargetTaskHydEvent1 extends mvcEvent('war.TargetTaskHydEvent1') {}

/** Opens the free chest of a level and, with the pass, the one beside it. */
export class TargetTaskHydEvent extends mvcEvent<{ lv: number }>('war.TargetTaskHydEvent') {}

/** Requests the titles that the player owns. */
export class TargetTitleEvent extends mvcEvent('war.TargetTitleEvent') {}

/** Wears a title instead of the current one. */
export class TargetTitleOnEvent extends mvcEvent<{ titleId: number }>('war.TargetTitleOnEvent') {}

/** Takes the title off. */
export class TargetTitleOffEvent extends mvcEvent<{ titleId: number }>('war.TargetTitleOffEvent') {}
