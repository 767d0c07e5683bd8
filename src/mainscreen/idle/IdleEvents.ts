import { mvcEvent } from '../../core/mvc/MvcEvent';
import { pushEvent } from '../../core/net/pushes';

/** Factors by which the cards raise what idling brings: 1.2 for 20 % more. */
export interface CardFactors {
  mcardAdd?: number;
  lcardAdd?: number;
}

/** What lies in the idle chest now. */
export interface Chest {
  award?: string;
  /** Seconds gathered. */
  timeNum?: number;
}

/** The server tells what lies in the chest. */
export class OffLineRewardEvent extends pushEvent<Chest & CardFactors>('core.OffLineRewardEvent') {}

/** What the absence brought, for the player who comes back. */
export interface Absence extends CardFactors {
  award?: string;
  /** Seconds. */
  offlineTime?: number;
}
export class OffLineExpEvent extends pushEvent<Absence>('core.OffLineExpEvent') {}

/** News of idle battles, which nothing shows. */
export class GuajZhdEvent extends pushEvent<unknown>('core.GuajZhdEvent') {}

/** Looks into the chest, and opens its popup unless `bol` is false. */
export class OffLineRewardEvent2 extends mvcEvent('war.OffLineRewardEvent2') {
  constructor(readonly bol = true) {
    super();
  }
}

/** Claims all that lies in the chest. */
export class OffLineRewardEvent1 extends mvcEvent('war.OffLineRewardEvent1') {}

/** Buys hours of idling. */
export class QuickFightEvent extends mvcEvent('war.QuickFightEvent') {
  constructor(readonly hours: number) {
    super();
  }
}

/** Claims the reward of one idle battle. */
export class GuajZhdEvent1 extends mvcEvent('war.GuajZhdEvent1') {
  constructor(readonly id: number) {
    super();
  }
}
