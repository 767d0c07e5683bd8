import { mvcEvent } from '../../core/mvc/MvcEvent';

/** Asks about a pack that is offered for a short time: 280 or 281. */
export class TimelimitHdQueryEvent extends mvcEvent<{ shopType: number }>('TimelimitHdQueryEvent') {}
/** Claims what was paid for of one. */
export class TimelimitHdRecEvent extends mvcEvent<{ shopType: number }>('TimelimitHdRecEvent') {}

/** Asks which rewards for the total top-up were claimed, and claims one by its goods. */
export class RBchongzh1Event extends mvcEvent('RBchongzh1Event') {}
export class RBchongzh1Event1 extends mvcEvent<{ id: number }>('RBchongzh1Event1') {}
/** Asks which rewards for single top-ups are open, and claims one. */
export class RBchongzh2Event extends mvcEvent('RBchongzh2Event') {}
export class RBchongzh2Event1 extends mvcEvent<{ id: number }>('RBchongzh2Event1') {}
