import { mvcEvent } from '../../core/mvc/MvcEvent';
import { pushEvent } from '../../core/net/pushes';

/** Factors by which the cards raise what idling brings: 1.2 means 20 % more. */
export interface CardFactors {
  mcardAdd?: number;
  lcardAdd?: number;
}

/** The content of the idle chest. */
export interface Chest {
  award?: string;
  /** Seconds for which it has been filling. */
  timeNum?: number;
}

/** The server sends what lies in the chest. */
export class OffLineRewardEvent extends pushEvent<Chest & CardFactors>('core.OffLineRewardEvent') {}

/** What idling has brought while the player was away. */
export interface Absence extends CardFactors {
  award?: string;
  /** Seconds for which the player was away. */
  offlineTime?: number;
}
export class OffLineExpEvent extends pushEvent<Absence>('core.OffLineExpEvent') {}

/** News of idle battles, which nothing shows. */
export class GuajZhdEvent extends pushEvent<unknown>('core.GuajZhdEvent') {}

/** Asks what lies in the chest. Opens its popup unless `bol` is false. */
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
