import { mvcEvent } from '../../core/mvc/MvcEvent';

/** Asks whether famed weapons may be shown. The weapons themselves come from the tables. */
export class ShenBingEvent extends mvcEvent('ShenBingEvent') {}

/** Requests the setting `shenbJnBol`: whether rerolls are sent without a question. */
export class ShenBingChxEvent extends mvcEvent('ShenBingChxEvent') {}

/** Saves the setting `shenbJnBol`. 0: ask before a reroll; 1: do not ask. */
export class ShenBingChxEvent1 extends mvcEvent('ShenBingChxEvent1') {
  constructor(readonly id: 0 | 1) {
    super();
  }
}

/** Raises a hero's weapon by one level. */
export class ShenBingLvEvent extends mvcEvent<{ heroId: number }>('war.ShenBingLvEvent') {}

interface Hole {
  heroId: number;
  hole: number;
}

/** Rerolls the lines of a hole. The result replaces them only if the player keeps it. */
export class ShenBingXiLEvent extends mvcEvent<Hole>('ShenBingXiLEvent') {}

/** Keeps the result of the last reroll. */
export class ShenBingBaoCEvent extends mvcEvent<Hole>('ShenBingBaoCEvent') {}

/** Locks or unlocks a line, counted from 0. */
export class ShenBingSuoEvent extends mvcEvent<Hole & { lock: number }>('war.ShenBingSuoEvent') {}
