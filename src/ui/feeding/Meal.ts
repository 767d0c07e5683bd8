import type { CommandNumber } from '../../core/net/RmList';
import type { Thing } from '../cells/things';
import type { Growth } from './project';

/** Why something cannot be fed, as the error table tells it. */
export enum Refusal {
  topLevel = 1501,
  tooLittleCopper = 100335,
  nothing = 100350,
}

/**
 * What is chosen to feed something with: others of its kind, and items that give experience. Each kind of gear says
 * here what it takes and what that costs; `FeedPopup` is the screen for it.
 */
export interface Meal<T, F extends Thing> {
  /** The request that feeds. What is chosen before its answer waits for that. */
  readonly request: CommandNumber;
  /** All that there is to choose, the least first. */
  all(target: T): F[];
  /** It has not been used up. */
  isThere(fodder: F): boolean;
  isChosen(fodder: F): boolean;
  /** How many of an item are chosen. */
  countOf(fodder: F): number;
  readonly isEmpty: boolean;
  /** The experience that all of it gives, and the copper that it costs. */
  readonly exp: number;
  readonly copper: number;
  clear(): void;
  /** Chooses something, or no longer. Tells whether it is chosen now, or the number of the reason why not. */
  tap(target: T, fodder: F): number | boolean;
  /** Chooses by itself. Tells why nothing fits. */
  choose(target: T): number | undefined;
  growthOf(target: T): Growth;
  /** Its highest level. What goes beyond comes back. */
  topOf(target: T): number;
  /** There is something among it that the player may rather keep. */
  isPrecious(target: T): boolean;
}
