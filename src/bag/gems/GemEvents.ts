import { mvcEvent } from '../../core/mvc/MvcEvent';
import { pushEvent } from '../../core/net/pushes';

// Fields named `...Pid` hold the server's ids for heroes and gems, not those of the tables.

/** The server sends new counts of gems, in the bag or on heroes. */
export class BagGemInfoEvent extends pushEvent<Record<string, GemEntry | string>>('core.BagGemInfoEvent') {}
export interface GemEntry {
  /** The server's id for the gem, and its table id. */
  id: number;
  itemId: number;
  bagType: number;
  /** The hero that wears it; 0 or less in the bag. */
  heroPid: number;
  hole: number;
  num: number;
}

/** Merges three equal gems: those that the given heroes wear, and the rest from the bag. */
export class Gem1950Event extends mvcEvent<{ jewelPid: number; heroPids: number[] }>('Gem1950Event') {
  constructor(
    data: { jewelPid: number; heroPids: number[] },
    /** Table ids of the three gems, and of the gem that they merge into. */
    readonly from: number,
    readonly to: number,
    /** The hero and hole that the new gem goes to. Without it, the gem stays in the bag. */
    readonly home?: { readonly heroPid: number; readonly hole: number },
  ) {
    super(data);
  }
}

/** Puts a gem into a hole of a hero, from the bag or from another hero. */
export class Gem1951Event extends mvcEvent<Gem1956Param>('Gem1951Event') {}

/** Takes a gem off a hero. */
export class Gem1952Event extends mvcEvent<{ heroPid: number; jewelPid: number }>('Gem1952Event') {}

/** Merges lower gems of several levels into one gem. */
export class Gem1953Event extends mvcEvent<{
  /** How many of each gem to use. */
  jewelPidNumMAP: Record<number, number>;
  /** Table id of the new gem. */
  tjewelId: number;
}>('Gem1953Event') {}

/** Merges all gems in the bag up to a level. */
export class Gem1954Event extends mvcEvent<{ targetLv: number }>('Gem1954Event') {}

/** Takes all gems off a hero. */
export class Gem1955Event extends mvcEvent<{ heroPid: number }>('Gem1955Event') {}

/** Puts several gems on a hero at once. */
export class Gem1956Event extends mvcEvent<{ JewelOnDtos: Gem1956Param[] }>('Gem1956Event') {}
export interface Gem1956Param {
  heroPid: number;
  jewelPid: number;
  /** Number of the hole, from 1 to 4. */
  hole: number;
  /** The hero that wears the gem now; 0 for the bag. */
  oldHeroPid: number;
}
