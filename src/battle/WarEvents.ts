import { mvcEvent } from '../core/mvc/MvcEvent';
import { pushEvent } from '../core/net/pushes';
import type { End } from './report/reportItems';

/**
 * Where the player goes from the result: on to the next battle, away from it, or to something that would make
 * him stronger.
 */
export type WayOut = 'next' | 'exit' | (() => void);

/** The player leaves the battle. Without a way out he breaks it off. */
export class WarExitEvent extends mvcEvent('war.WarExitEvent') {
  constructor(readonly way?: WayOut) {
    super();
  }
}

/** The scene is ready: the battle may begin. */
export class WarInfoEvent extends mvcEvent('war.WarInfoEvent') {}

/** The battle's result shows. */
export class WarEndEvent1 extends mvcEvent('war.WarEndEvent1') {}

/** Asks how fast the player likes to watch. */
export class WarBeisuEvent extends mvcEvent('war.WarBeisuEvent') {}

/** He chooses 1, 2 or 3. */
export class WarBeisuEvent1 extends mvcEvent('war.WarBeisuEvent1') {
  constructor(readonly num: number) {
    super();
  }
}

/** Shows the end at once, in the simulator. */
export class WarPassEvent extends mvcEvent('war.WarPassEvent') {}

/** A second of the battle, all of it, and its end. */
export class WarUpdateEvent extends pushEvent<unknown>('WarUpdateEvent') {}
export class WarUpdateEvent1 extends pushEvent<unknown>('WarUpdateEvent1') {}
export class WarEndEvent extends pushEvent<End>('WarEndEvent') {}

/** The battle is over, and the heroes fight at home again. */
export class WarHangUpEvent extends mvcEvent('war.WarHangUpEvent') {}
