import { mvcEvent } from '../../core/mvc/MvcEvent';
import { pushEvent } from '../../core/net/pushes';

/** A jade as the server tells of it; the tables know the rest. */
export interface JadeEntry {
  id: number;
  itemId: number;
  level: number;
  levelExp: number;
  starLv: number;
  /** The hero who wears it; 0 in the bag. */
  belongPid: number;
  lockState: number;
  /** 1, or 0 for one that is gone. */
  num: number;
}

/** Jades that are new, have changed or are gone. */
export class BagJadeInfoEvent extends pushEvent<JadeEntry[]>('core.BagJadeInfoEvent') {}

interface Worn {
  heroPid: number;
  jadePids: number[];
}

/** Lets a hero put on jades. They may come from others. */
export class Gem1231Event extends mvcEvent<Worn>('Gem1231Event') {}

/** Takes jades off. */
export class Gem1232Event extends mvcEvent<Worn>('Gem1232Event') {}

/** What a jade is fed: others, and stacks of items in the bag. What it does not take is left out. */
export interface Swallowed {
  jade?: number[];
  item?: number[];
}

/** Feeds a jade for levels. */
export class Gem1233Event extends mvcEvent<{ jadePid: number; swallowPids: Swallowed }>('Gem1233Event') {
  constructor(
    data: { jadePid: number; swallowPids: Swallowed },
    /** The experience that goes beyond the highest level, and comes back. */
    readonly left = 0,
  ) {
    super(data);
  }
}

/** Uses up others of its kind for a star. */
export class Gem1234Event extends mvcEvent<{ jadePid: number; swallowPids: number[] }>('Gem1234Event') {}

/** Locks a jade (1), so that it is never used up, or unlocks it (0). */
export class Gem1235Event extends mvcEvent<{ jadePid: number; lockState: number }>('Gem1235Event') {}
