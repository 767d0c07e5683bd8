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
export class Gem1950Event extends mvcEvent('Gem1950Event') {
  constructor(
    readonly jPid: number,
    readonly hids: readonly number[],
    /** What they are, and what they become, as in the table. */
    readonly from: number,
    readonly to: number,
    /** Where the new one goes; it stays in the bag without it. */
    readonly home?: { readonly hid: number; readonly hole: number },
  ) {
    super();
  }
}

/** A hero puts a gem into one of his holes, maybe one that another hero wears. */
export class Gem1951Event extends mvcEvent('Gem1951Event') {
  constructor(
    readonly hid: number,
    readonly jPid: number,
    readonly hole: number,
    readonly oldHPid = 0,
  ) {
    super();
  }
}

/** A hero takes a gem off. */
export class Gem1952Event extends mvcEvent('Gem1952Event') {
  constructor(
    readonly jPid: number,
    readonly hid: number,
  ) {
    super();
  }
}

/** Makes one gem out of lesser ones of several levels. */
export class Gem1953Event extends mvcEvent('Gem1953Event') {
  constructor(
    /** How many of each. */
    readonly jewelPidNumMAP: Readonly<Record<number, number>>,
    /** What it becomes, as in the table. */
    readonly tjewelId: number,
  ) {
    super();
  }
}

/** Merges all gems of the bag up to a level. */
export class Gem1954Event extends mvcEvent('Gem1954Event') {
  constructor(readonly tp: number) {
    super();
  }
}

/** A hero takes off all his gems. */
export class Gem1955Event extends mvcEvent('Gem1955Event') {
  constructor(readonly heroPid: number) {
    super();
  }
}

/** Puts gems into the holes of a hero, all at once. */
export class Gem1956Event extends mvcEvent('Gem1956Event') {
  constructor(readonly params: readonly Gem1956Param[]) {
    super();
  }
}
export interface Gem1956Param {
  heroPid: number;
  jewelPid: number;
  /** 1 to 4 */
  hole: number;
  /** The hero from whom it is taken; 0 for the bag. */
  oldHeroPid: number;
}
