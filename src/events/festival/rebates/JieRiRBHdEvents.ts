import { mvcEvent } from '../../../core/mvc/MvcEvent';

/** Requests the state of a shop. `id` is its activity. */
export class JieRiRBHdEvent extends mvcEvent<{ id: number }>('JieRiRBHdEvent') {}

/** Buys a pack. */
export class JieRiRBHdGmEvent extends mvcEvent<{ goodsId: number }>('JieRiRBHdGmEvent') {}

/** Claims the payout of a pack. */
export class JieRiRBHdRwEvent extends mvcEvent<{ goodsId: number }>('JieRiRBHdRwEvent') {}
