import { mvcEvent } from '../../core/mvc/MvcEvent';
import { pushEvent } from '../../core/net/pushes';

/** A jade as the server sends it. The tables add the rest. */
export interface JadeEntry {
  id: number;
  itemId: number;
  level: number;
  levelExp: number;
  starLv: number;
  /** The hero that wears it; 0 in the bag. */
  belongPid: number;
  lockState: number;
  /** 1, or 0 if the player no longer has it. */
  num: number;
}

/** The server sends new, changed and lost jades. */
export class BagJadeInfoEvent extends pushEvent<JadeEntry[]>('core.BagJadeInfoEvent') {}

interface Worn {
  heroPid: number;
  jadePids: number[];
}

/** Puts jades on a hero, from the bag or from other heroes. */
export class Gem1231Event extends mvcEvent<Worn>('Gem1231Event') {}

/** Takes jades off a hero. */
export class Gem1232Event extends mvcEvent<Worn>('Gem1232Event') {}

/**
 * What is fed to a jade: the ids of other jades, and of stacks of items. The server takes from the stacks only what it
 * needs.
 */
export interface Swallowed {
  jade?: number[];
  item?: number[];
}

/** Feeds jades and items to a jade, to raise its level. */
export class Gem1233Event extends mvcEvent<{ jadePid: number; swallowPids: Swallowed }>('Gem1233Event') {
  constructor(
    data: { jadePid: number; swallowPids: Swallowed },
    /** The experience beyond the highest level. It comes back as items. */
    readonly left = 0,
  ) {
    super(data);
  }
}

/** Uses up jades of the same kind for a star. */
export class Gem1234Event extends mvcEvent<{ jadePid: number; swallowPids: number[] }>('Gem1234Event') {}

/** Locks a jade (1), so that it is not used up, or unlocks it (0). */
export class Gem1235Event extends mvcEvent<{ jadePid: number; lockState: number }>('Gem1235Event') {}
