import { mvcEvent } from '../../core/mvc/MvcEvent';

/** Asks for a ranking. */
export class PaiHangEvent extends mvcEvent<{ type: number }>('PaiHangEvent') {}
