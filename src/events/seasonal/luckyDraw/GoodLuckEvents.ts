import { mvcEvent } from '../../../core/mvc/MvcEvent';

/** Requests the state of a lucky draw. `kind` is the kind of its event, here and below. */
export class GoodLuckChaXEvent extends mvcEvent<{ kind: number }>('GoodLuckChaXEvent') {}

/** Prays, which gives the right to turn a card. */
export class GoodLuckEvent extends mvcEvent<{ kind: number }>('GoodLuckEvent') {}

/** Turns a card. */
export class GoodLuckRWEvent extends mvcEvent<{ kind: number }>('GoodLuckRWEvent') {}
