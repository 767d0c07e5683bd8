import { mvcEvent } from '../core/mvc/MvcEvent';
import { pushEvent } from '../core/net/pushes';
import type { TaskEntry } from './TargetData';

/** The server tells how tasks stand. */
export class TargetTaskChangeEvent extends pushEvent<TaskEntry[]>('core.TargetTaskChangeEvent') {}

/** Claims a task of the day, or of another feature. */
export class TargetTaskTakeEvent extends mvcEvent<{ taskId: number; type: number }>(
  'war.TargetTaskTakeEvent',
) {}

/** Claims a task of the week. */
export class TargetTaskTakeEvent1 extends mvcEvent<{ id: number }>('war.TargetTaskTakeEvent1') {}

/** Loads the activity points and which boxes were opened. */
export class TargetTaskHydEvent1 extends mvcEvent('war.TargetTaskHydEvent1') {}

/** Opens the boxes of a place, the free one and, with the pass, the other. */
export class TargetTaskHydEvent extends mvcEvent<{ lv: number }>('war.TargetTaskHydEvent') {}

/** Loads which titles the player owns. */
export class TargetTitleEvent extends mvcEvent('war.TargetTitleEvent') {}

/** Wears a title, in place of the last one. */
export class TargetTitleOnEvent extends mvcEvent<{ titleId: number }>('war.TargetTitleOnEvent') {}

/** Takes it off. */
export class TargetTitleOffEvent extends mvcEvent<{ titleId: number }>('war.TargetTitleOffEvent') {}
