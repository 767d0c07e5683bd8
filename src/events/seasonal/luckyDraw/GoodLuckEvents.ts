import { mvcEvent } from '../../../core/mvc/MvcEvent';

/** Asks how a lucky draw stands. All name it by the kind of its event. */
export class GoodLuckChaXEvent extends mvcEvent<{ kind: number }>('GoodLuckChaXEvent') {}

/** Prays, for the right to turn a card. */
export class GoodLuckEvent extends mvcEvent<{ kind: number }>('GoodLuckEvent') {}

/** Turns a card. */
export class GoodLuckRWEvent extends mvcEvent<{ kind: number }>('GoodLuckRWEvent') {}
