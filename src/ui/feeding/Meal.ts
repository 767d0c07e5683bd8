import type { CommandNumber } from '../../core/net/RmList';
import type { Thing } from '../cells/things';
import type { Growth } from './project';

/** Reasons why something cannot be fed, by their codes in the error table. */
export enum Refusal {
  topLevel = 1501,
  tooLittleCopper = 100335,
  nothing = 100350,
}

/**
 * What is chosen to feed something with: others of its kind, and items that give experience. Each kind of gear has
 * its own `Meal`, with its rules and costs. `FeedPopup` is the screen for it.
 */
export interface Meal<T, F extends Thing> {
  /** The request that feeds. Until it is answered, the player's next choice waits. */
  readonly request: CommandNumber;
  /** Everything that can be chosen, the least valuable first. */
  all(target: T): F[];
  /** Whether the fodder has not been used up. */
  isThere(fodder: F): boolean;
  isChosen(fodder: F): boolean;
  /** How many of an item are chosen. */
  countOf(fodder: F): number;
  readonly isEmpty: boolean;
  /** The experience that everything chosen gives, and the copper that it costs. */
  readonly exp: number;
  readonly copper: number;
  clear(): void;
  /**
   * Chooses something, or takes that back. Returns whether it is chosen now, or the error code that says why it
   * cannot be.
   */
  tap(target: T, fodder: F): number | boolean;
  /** Chooses automatically. Returns an error code if nothing fits. */
  choose(target: T): number | undefined;
  growthOf(target: T): Growth;
  /** The highest level that the target can reach. Experience beyond it comes back. */
  topOf(target: T): number;
  /** Whether something is chosen that the player may rather keep. */
  isPrecious(target: T): boolean;
}
