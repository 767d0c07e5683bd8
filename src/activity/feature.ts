import { Constants } from '../core/Constants';
import type { Feature } from '../core/features';
import { MvcEventDispatcher } from '../core/mvc/MvcEventDispatcher';
import { ShopInfoEvent } from '../shop/ShopEvents';
import { ActivityController } from './ActivityController';
import { ActivityData, DAILY_PACK } from './ActivityData';
import {
  ActiveChangeEvent,
  ActiveChangeEvent2,
  ActiveDelEvent,
  Activity1Event,
  ActivityDrawEvent,
  ActivityDrawEvent2,
  ActivityPayEvent,
  TimeHdChangeEvent,
} from './ActivityEvents';
import { ADVERTS } from './adverts';
import { hubPages } from './hubPages';
import type { ActivityOwner } from './owners';
import { ActivityPayCommand } from './payments/payCommands';
import {
  ActiveChangeCommand,
  ActiveChangeCommand2,
  ActiveDelCommand,
  ActivityDrawCommand,
  ActivityDrawCommand2,
  TimeHdChangeCommand,
} from './registryCommands';

/** Exchange shops: what can be had of them the shop tells. */
const exchange: ActivityOwner = {
  changed: ({ shopId = 0 }) => MvcEventDispatcher.dispatch(Constants.UI_ID_SHOP, new ShopInfoEvent(shopId)),
};

export const feature: Feature = {
  windows: {
    [Constants.UI_ID_TIMEHUODONG]: {
      load: () => import('./timed/TimeHdModule').then((m) => m.TimeHdModule),
    },
    [Constants.UI_ID_ACTIVITY]: { load: () => import('./hub/ActivityModule').then((m) => m.ActivityModule) },
  },
  hubPages,
  panels: { TimeHdAddTip: () => import('./timed/packs/TimeHdAddTip').then((m) => m.TimeHdAddTip) },
  adverts: ADVERTS,
  controllers: [ActivityController],
  queries: { Activity1Event },
  commands: [
    [ActiveChangeEvent, ActiveChangeCommand],
    [ActiveChangeEvent2, ActiveChangeCommand2],
    [ActiveDelEvent, ActiveDelCommand],
    [ActivityDrawEvent, ActivityDrawCommand],
    [ActivityDrawEvent2, ActivityDrawCommand2],
    [ActivityPayEvent, ActivityPayCommand],
    [TimeHdChangeEvent, TimeHdChangeCommand],
  ],
  activities: {
    [DAILY_PACK]: {
      changed({ group = 0 }) {
        ActivityData.instance.mvcDay = group;
      },
    },
  },
  activityKinds: { 136: exchange, 137: exchange, 138: exchange, 139: exchange },
};
