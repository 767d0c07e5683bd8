import { mvcEvent } from '../../core/mvc/MvcEvent';

/** Loads which days of the month were signed. */
export class QianDaoEvent extends mvcEvent('QianDaoEvent') {}

/** Signs a day: today, or for gold one that was missed. */
export class QianDaoLQEvent extends mvcEvent<{ signDay: number }>('QianDaoLQEvent') {}

/** Opens a chest for signed days. */
export class QianDaoRWLQEvent extends mvcEvent<{ signRewardId: number }>('QianDaoRWLQEvent') {}

/** Asks which goods of a shop are new, and tells which the player has looked at. */
export class Welfare2Note6037Event extends mvcEvent('Welfare2Note6037Event') {
  constructor(
    readonly tp: number,
    readonly notes: readonly number[],
  ) {
    super();
  }
}

/** Exchanges a gift code. */
export class Welfare4Event extends mvcEvent<{ code: string }>('Welfare4Event') {}

/** Loads the cat's draws of today. */
export class Welfare5Event4366 extends mvcEvent('Welfare5Event4366') {}

/** Draws once or ten times. */
export class Welfare5Event4364 extends mvcEvent<{ num: number }>('Welfare5Event4364') {}

/** Opens a chest for draws. */
export class Welfare5Event4365 extends mvcEvent<{ id: number }>('Welfare5Event4365') {}

/** Loads which rewards for levels were claimed. */
export class LevelRewardEvent extends mvcEvent('LevelRewardEvent') {}

/** Claims one of them. */
export class LevelRewardLQEvent extends mvcEvent<{ id: number }>('LevelRewardLQEvent') {}
