import { Constants } from '../../core/Constants';
import { dispatchOn } from '../../core/mvc/MvcEventDispatcher';

/** Asks something around boss rooms; see `BossEvents`. */
export const tellBoss = dispatchOn(Constants.UI_ID_BOSS);
