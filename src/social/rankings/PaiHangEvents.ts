import { mvcEvent } from '../../core/mvc/MvcEvent';

/** Requests a ranking. */
export class PaiHangEvent extends mvcEvent<{ type: number }>('PaiHangEvent') {}

/** Requests the milestones of a ranking. */
export class PaiHangRwEvent extends mvcEvent<{ type: number }>('PaiHangRwEvent') {}

/** Claims the reward of a milestone. */
export class PaiHangRwEvent1 extends mvcEvent<{ id: number; type: number }>('PaiHangRwEvent1') {}
