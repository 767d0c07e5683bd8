import { mvcEvent } from '../../core/mvc/MvcEvent';

/** Exchanges a gift code. */
export class Welfare4Event extends mvcEvent<{ code: string }>('Welfare4Event') {}
