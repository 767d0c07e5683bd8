import { mvcEvent } from '../../../core/mvc/MvcEvent';

/** Asks how it stands with the packets of the visits. */
export class VeskerEvent extends mvcEvent('VeskerEvent') {}

/** Opens today's. */
export class VeskerEvent1 extends mvcEvent('VeskerEvent1') {}

/** Has the money paid out. */
export class VeskerTxEvent extends mvcEvent('VeskerTxEvent') {}

/** Asks how it stands with the welfare. */
export class VeskerFlEvent extends mvcEvent('VeskerFlEvent') {}

/** Takes the packet of a welfare day. */
export class VeskerTxEvent1 extends mvcEvent<{ num: number }>('VeskerTxEvent1') {}
