import { mvcEvent } from '../../core/mvc/MvcEvent';

/** Asks for a ranking. */
export class PaiHangEvent extends mvcEvent<{ type: number }>('PaiHangEvent') {}

/** Asks for the milestones of a ranking. */
export class PaiHangRwEvent extends mvcEvent<{ type: number }>('PaiHangRwEvent') {}

/** Claims one of them. */
export class PaiHangRwEvent1 extends mvcEvent<{ id: number; type: number }>('PaiHangRwEvent1') {}
