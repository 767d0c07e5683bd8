import { mvcEvent } from '../../core/mvc/MvcEvent';
import { pushEvent } from '../../core/net/pushes';

// Heroes and gems are named by the ids that the server gives them, `...Pid`, not by those of the tables.

/** New counts of gems, in the bag or on heroes. */
export class BagGemInfoEvent extends pushEvent<Record<string, GemEntry | string>>('core.BagGemInfoEvent') {}
export interface GemEntry {
  /** By what the server knows the gem, and its number in the table. */
  id: number;
  itemId: number;
  bagType: number;
  /** The hero who wears it; 0 or less in the bag. */
  heroPid: number;
  hole: number;
  num: number;
}

/** Merges three gems of a kind: those that the heroes wear, and for the rest some from the bag. */
export class Gem1950Event extends mvcEvent<{ jewelPid: number; heroPids: number[] }>('Gem1950Event') {
  constructor(
    data: { jewelPid: number; heroPids: number[] },
    /** What they are, and what they become, as in the table. */
    readonly from: number,
    readonly to: number,
    /** Where the new one goes; it stays in the bag without it. */
    readonly home?: { readonly heroPid: number; readonly hole: number },
  ) {
    super(data);
  }
}

/** A hero puts a gem into one of his holes, maybe one that another hero wears. */
export class Gem1951Event extends mvcEvent<Gem1956Param>('Gem1951Event') {}

/** A hero takes a gem off. */
export class Gem1952Event extends mvcEvent<{ heroPid: number; jewelPid: number }>('Gem1952Event') {}

/** Makes one gem out of lesser ones of several levels. */
export class Gem1953Event extends mvcEvent<{
  /** How many of each. */
  jewelPidNumMAP: Record<number, number>;
  /** What it becomes, as in the table. */
  tjewelId: number;
}>('Gem1953Event') {}

/** Merges all gems of the bag up to a level. */
export class Gem1954Event extends mvcEvent<{ targetLv: number }>('Gem1954Event') {}

/** A hero takes off all his gems. */
export class Gem1955Event extends mvcEvent<{ heroPid: number }>('Gem1955Event') {}

/** Puts gems into the holes of a hero, all at once. */
export class Gem1956Event extends mvcEvent<{ JewelOnDtos: Gem1956Param[] }>('Gem1956Event') {}
export interface Gem1956Param {
  heroPid: number;
  jewelPid: number;
  /** 1 to 4 */
  hole: number;
  /** The hero from whom it is taken; 0 for the bag. */
  oldHeroPid: number;
}
