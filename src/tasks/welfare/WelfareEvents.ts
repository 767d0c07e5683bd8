import { mvcEvent } from '../../core/mvc/MvcEvent';

/** Requests the signed days of the month. */
export class QianDaoEvent extends mvcEvent('QianDaoEvent') {}

/** Signs a day. `signDay` is its row id. Today is free, a missed day costs gold. */
export class QianDaoLQEvent extends mvcEvent<{ signDay: number }>('QianDaoLQEvent') {}

/** Opens a chest for signed days. */
export class QianDaoRWLQEvent extends mvcEvent<{ signRewardId: number }>('QianDaoRWLQEvent') {}

/** Asks which goods of a shop are new, and sends which ones the player has looked at. */
export class Welfare2Note6037Event extends mvcEvent('Welfare2Note6037Event') {
  constructor(
    readonly tp: number,
    readonly notes: readonly number[],
  ) {
    super();
  }
}

/** Redeems a gift code. */
export class Welfare4Event extends mvcEvent<{ code: string }>('Welfare4Event') {}

/** Requests today's draws at the fortune cat. */
export class Welfare5Event4366 extends mvcEvent('Welfare5Event4366') {}

/** Draws at the fortune cat, once or ten times. */
export class Welfare5Event4364 extends mvcEvent<{ num: number }>('Welfare5Event4364') {}

/** Opens a chest for the fortune cat's draws. */
export class Welfare5Event4365 extends mvcEvent<{ id: number }>('Welfare5Event4365') {}

/** Requests the claimed rewards for levels. */
export class LevelRewardEvent extends mvcEvent('LevelRewardEvent') {}

/** Claims a reward for a level. */
export class LevelRewardLQEvent extends mvcEvent<{ id: number }>('LevelRewardLQEvent') {}
