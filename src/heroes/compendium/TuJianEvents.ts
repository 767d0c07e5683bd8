import { mvcEvent } from '../../core/mvc/MvcEvent';

/** Which heroes the player has collected. */
export class TuJianRoleInfoEvent extends mvcEvent('core.TuJianRoleInfoEvent') {}

/** Which equipment he has collected. */
export class TuJianEquipInfoEvent extends mvcEvent('core.TuJianEquipInfoEvent') {}
