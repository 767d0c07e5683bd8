import { mvcEvent } from '../core/mvc/MvcEvent';
import { pushEvent } from '../core/net/pushes';
import type { End } from './report/reportItems';

/**
 * Where the player goes from the result: to the next battle, out of it, or to a window that helps them get stronger.
 */
export type WayOut = 'next' | 'exit' | (() => void);

/** The player leaves the battle. Without a `way` they break it off. */
export class WarExitEvent extends mvcEvent('war.WarExitEvent') {
  constructor(readonly way?: WayOut) {
    super();
  }
}

/** The scene is ready, and the battle can begin. */
export class WarInfoEvent extends mvcEvent('war.WarInfoEvent') {}

/** The battle's result shows. */
export class WarEndEvent1 extends mvcEvent('war.WarEndEvent1') {}

/** Requests the speed that the player chose last. */
export class WarBeisuEvent extends mvcEvent('war.WarBeisuEvent') {}

/** The player has chosen speed 1, 2 or 3. */
export class WarBeisuEvent1 extends mvcEvent('war.WarBeisuEvent1') {
  constructor(readonly num: number) {
    super();
  }
}

/** Skips to the end of a battle in the simulator. */
export class WarPassEvent extends mvcEvent('war.WarPassEvent') {}

/** Pushes with one second of a battle, with a whole battle, and with its end. */
export class WarUpdateEvent extends pushEvent<unknown>('WarUpdateEvent') {}
export class WarUpdateEvent1 extends pushEvent<unknown>('WarUpdateEvent1') {}
export class WarEndEvent extends pushEvent<End>('WarEndEvent') {}

/** The battle is over, and the heroes fight at home again. */
export class WarHangUpEvent extends mvcEvent('war.WarHangUpEvent') {}
