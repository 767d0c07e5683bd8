import { mvcEvent } from '../../../core/mvc/MvcEvent';

/** Asks how a shop stands, by its activity. */
export class JieRiRBHdEvent extends mvcEvent<{ id: number }>('JieRiRBHdEvent') {}

/** Buys a pack. */
export class JieRiRBHdGmEvent extends mvcEvent<{ goodsId: number }>('JieRiRBHdGmEvent') {}

/** Claims what it pays out. */
export class JieRiRBHdRwEvent extends mvcEvent<{ goodsId: number }>('JieRiRBHdRwEvent') {}
