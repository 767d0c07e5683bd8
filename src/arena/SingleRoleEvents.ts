import { mvcEvent } from '../core/mvc/MvcEvent';

/** Asks who these players are. */
export class SingleXXEvent extends mvcEvent<{ pidList: number[] }>('SingleXXEvent') {}
