import { mvcEvent } from '../../core/mvc/MvcEvent';
import { pushEvent } from '../../core/net/pushes';

/** Requests the base data of players. */
export class SingleXXEvent extends mvcEvent<{ pidList: number[] }>('SingleXXEvent') {}

/** Requests the profile of a player. */
export class SingleRoleEvent extends mvcEvent<{ pid: number }>('SingleRoleEvent') {}

/** Changes the player's name. */
export class SingleNameEvent extends mvcEvent<{ name: string }>('SingleNameEvent') {}

/** Makes a hero the player's portrait. 0 is the player's own figure. */
export class SingleTouxEvent extends mvcEvent<{ id: number }>('SingleTouxEvent') {}

/** The hero in the player's portrait wears another skin. */
export class SinglePfEvent extends pushEvent<{ skinId: number | string }>('core.SinglePfEvent') {}

/** Requests the equipment of another player's hero. */
export class SingleRoleEquipEvent extends mvcEvent<{ heroPid: number; pid: number }>(
  'SingleRoleEquipEvent',
) {}

/** Requests the jades of another player's hero. */
export class SingleRoleJadeEvent extends mvcEvent<{ heroPid: number; pid: number }>('SingleRoleJadeEvent') {}
