import { mvcEvent } from '../../core/mvc/MvcEvent';

/** Asks for the famed weapons. All of them stand in the tables: what comes back only says that they may be shown. */
export class ShenBingEvent extends mvcEvent('ShenBingEvent') {}

/** Asks whether the player wants to be asked before each reroll. */
export class ShenBingChxEvent extends mvcEvent('ShenBingChxEvent') {}

/** Whether to ask before a reroll: 0 yes, 1 no. */
export class ShenBingChxEvent1 extends mvcEvent('ShenBingChxEvent1') {
  constructor(readonly id: 0 | 1) {
    super();
  }
}

/** Raises the weapon of a hero. */
export class ShenBingLvEvent extends mvcEvent<{ heroId: number }>('war.ShenBingLvEvent') {}

interface Hole {
  heroId: number;
  hole: number;
}

/** Rerolls a hole. What comes of it waits until the player keeps it. */
export class ShenBingXiLEvent extends mvcEvent<Hole>('ShenBingXiLEvent') {}

/** Keeps it. */
export class ShenBingBaoCEvent extends mvcEvent<Hole>('ShenBingBaoCEvent') {}

/** Locks a line, from 0 on, or unlocks it. */
export class ShenBingSuoEvent extends mvcEvent<Hole & { lock: number }>('war.ShenBingSuoEvent') {}
