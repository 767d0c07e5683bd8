import { mvcEvent } from '../../../core/mvc/MvcEvent';

/** Requests the state of the sign-in packets. */
export class VeskerEvent extends mvcEvent('VeskerEvent') {}

/** Opens today's sign-in packet. */
export class VeskerEvent1 extends mvcEvent('VeskerEvent1') {}

/** Withdraws the money from the sign-in packets. */
export class VeskerTxEvent extends mvcEvent('VeskerTxEvent') {}

/** Requests the state of the welfare packets. */
export class VeskerFlEvent extends mvcEvent('VeskerFlEvent') {}

/** Takes the packet of a welfare day. */
export class VeskerTxEvent1 extends mvcEvent<{ num: number }>('VeskerTxEvent1') {}
