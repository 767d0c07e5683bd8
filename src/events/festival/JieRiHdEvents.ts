import { mvcEvent } from '../../core/mvc/MvcEvent';
import { pushEvent } from '../../core/net/pushes';
import type { Tasks } from './JieRiHdData';

/** Asks for the second list of tasks; the first one comes by itself. */
export class JieRiHdEvent1 extends mvcEvent('JieRiHdEvent1') {}

/** Claims a task of the first list, or of the second. */
export class JieRiHdRwEvent extends mvcEvent<{ id: number }>('JieRiHdRwEvent') {}
export class JieRiHdRwEvent1 extends mvcEvent<{ id: number }>('JieRiHdRwEvent1') {}

/** A list has changed: the first, or the second. */
export class JieRiHdChangeEvent extends pushEvent<Tasks>('core.JieRiHdChangeEvent') {}
export class JieRiHdChangeEvent1 extends pushEvent<Tasks>('core.JieRiHdChangeEvent1') {}
