import { mvcEvent } from '../../core/mvc/MvcEvent';
import type { Stage } from './bydRoleVo';

interface Group {
  group: number;
}

interface Service extends Group {
  type: number;
}

/** Requests the whole courtyard. */
export class Backyard6500Event extends mvcEvent('backyard.Backyard6500Event') {}

/** Welcomes a guest: one of the player's heroes. */
export class Backyard6502Event extends mvcEvent('backyard.Backyard6502Event') {}

/** Tells the server how far a guest has come. */
export class Backyard6503Event extends mvcEvent<{ heroPid: number; point: Stage }>(
  'backyard.Backyard6503Event',
) {}

/** Requests one building. */
export class Backyard6504Event extends mvcEvent<Group>('backyard.Backyard6504Event') {}

/** Sees off all guests of a service who are done, and collects their gifts. */
export class Backyard6505Event extends mvcEvent<Service>('backyard.Backyard6505Event') {}

/** Opens a building, or raises its level. */
export class Backyard6509Event extends mvcEvent<Group>('backyard.Backyard6509Event') {}

/** Pays for a place that too few guests have come for. */
export class Backyard6510Event extends mvcEvent<Service>('backyard.Backyard6510Event') {}

/** Opens a place that enough guests have come for. */
export class Backyard6511Event extends mvcEvent<Service>('backyard.Backyard6511Event') {}

/** Requests the task. */
export class Backyard6512Event extends mvcEvent('backyard.Backyard6512Event') {}

/** Claims the reward of the task. */
export class Backyard6513Event extends mvcEvent<{ id: number }>('backyard.Backyard6513Event') {}

/** Pays for another task in place of this one. */
export class Backyard6514Event extends mvcEvent<{ id: number }>('backyard.Backyard6514Event') {}

/** Picks up what a guest has lost. */
export class Backyard6515Event extends mvcEvent<{ index: number }>('backyard.Backyard6515Event') {}
