import { mvcEvent } from '../core/mvc/MvcEvent';

/** Asks who these players are. */
export class SingleXXEvent extends mvcEvent<{ pidList: number[] }>('SingleXXEvent') {}

/** Loads the profile of a player. */
export class SingleRoleEvent extends mvcEvent<{ pid: number }>('SingleRoleEvent') {}

/** Gives the player another name. */
export class SingleNameEvent extends mvcEvent<{ name: string }>('SingleNameEvent') {}

/** Loads what a hero of another player wears. */
export class SingleRoleEquipEvent extends mvcEvent<{ heroPid: number; pid: number }>(
  'SingleRoleEquipEvent',
) {}

/** Loads which jades a hero of another player wears. */
export class SingleRoleJadeEvent extends mvcEvent<{ heroPid: number; pid: number }>('SingleRoleJadeEvent') {}
