import { mvcEvent } from '../../core/mvc/MvcEvent';

/** Requests the state of a limited-time pack. `shopType` is 280 or 281. */
export class TimelimitHdQueryEvent extends mvcEvent<{ shopType: number }>('TimelimitHdQueryEvent') {}
/** Claims a limited-time pack that is paid for. */
export class TimelimitHdRecEvent extends mvcEvent<{ shopType: number }>('TimelimitHdRecEvent') {}

/** Request the claimed rewards for the total top-up, and claim one of them. */
export class RBchongzh1Event extends mvcEvent('RBchongzh1Event') {}
export class RBchongzh1Event1 extends mvcEvent<{ id: number }>('RBchongzh1Event1') {}
/** Request the available rewards for single top-ups, and claim one of them. */
export class RBchongzh2Event extends mvcEvent('RBchongzh2Event') {}
export class RBchongzh2Event1 extends mvcEvent<{ id: number }>('RBchongzh2Event1') {}
