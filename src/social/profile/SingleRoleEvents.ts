import { mvcEvent } from '../../core/mvc/MvcEvent';
import { pushEvent } from '../../core/net/pushes';

/** Asks who these players are. */
export class SingleXXEvent extends mvcEvent<{ pidList: number[] }>('SingleXXEvent') {}

/** Loads the profile of a player. */
export class SingleRoleEvent extends mvcEvent<{ pid: number }>('SingleRoleEvent') {}

/** Gives the player another name. */
export class SingleNameEvent extends mvcEvent<{ name: string }>('SingleNameEvent') {}

/** Makes a hero the player's portrait; 0 is his own figure. */
export class SingleTouxEvent extends mvcEvent<{ id: number }>('SingleTouxEvent') {}

/** The portrait looks different: its hero wears another skin. */
export class SinglePfEvent extends pushEvent<{ skinId: number | string }>('core.SinglePfEvent') {}

/** Loads what a hero of another player wears. */
export class SingleRoleEquipEvent extends mvcEvent<{ heroPid: number; pid: number }>(
  'SingleRoleEquipEvent',
) {}

/** Loads which jades a hero of another player wears. */
export class SingleRoleJadeEvent extends mvcEvent<{ heroPid: number; pid: number }>('SingleRoleJadeEvent') {}
