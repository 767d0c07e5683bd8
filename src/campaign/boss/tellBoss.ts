import { Constants } from '../../core/Constants';
import type { MvcEvent } from '../../core/mvc/MvcEvent';
import { MvcEventDispatcher } from '../../core/mvc/MvcEventDispatcher';

/** Asks something around boss rooms; see `BossEvents`. */
export const tellBoss = (event: MvcEvent) => MvcEventDispatcher.dispatch(Constants.UI_ID_BOSS, event);
