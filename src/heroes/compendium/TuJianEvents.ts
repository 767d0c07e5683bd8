import { mvcEvent } from '../../core/mvc/MvcEvent';

/** Asks which heroes the player has collected. */
export class TuJianRoleInfoEvent extends mvcEvent('core.TuJianRoleInfoEvent') {}

/** Asks which equipment the player has collected. */
export class TuJianEquipInfoEvent extends mvcEvent('core.TuJianEquipInfoEvent') {}
