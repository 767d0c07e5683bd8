import { mvcEvent } from '../../core/mvc/MvcEvent';
import { pushEvent } from '../../core/net/pushes';
import type { Tasks } from './JieRiHdData';

/** Requests the second task list. The server pushes the first one. */
export class JieRiHdEvent1 extends mvcEvent('JieRiHdEvent1') {}

/** Claim a task of the first or of the second list. */
export class JieRiHdRwEvent extends mvcEvent<{ id: number }>('JieRiHdRwEvent') {}
export class JieRiHdRwEvent1 extends mvcEvent<{ id: number }>('JieRiHdRwEvent1') {}

/** The first or the second list has changed. */
export class JieRiHdChangeEvent extends pushEvent<Tasks>('core.JieRiHdChangeEvent') {}
export class JieRiHdChangeEvent1 extends pushEvent<Tasks>('core.JieRiHdChangeEvent1') {}
