import { Constants } from '../core/Constants';
import type { Feature } from '../core/features';
import { dispatch } from '../core/mvc/MvcEventDispatcher';
import { Fun } from '../core/tables/Fun';
import { RoleData } from '../heroes/RoleData';
import { askShop } from '../shop/askShop';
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
import { dayFlags } from './timed/dayFlags';

/** Exchange shops: what can be had of them the shop tells. */
const exchange: ActivityOwner = {
  changed: ({ shopId = 0 }) => askShop(shopId),
};

/** The exchange shop of the first days. */
const EXCHANGE_SHOP = 14;

/** Once a login its page counts as not yet looked at. */
function markExchangeShop(): void {
  const activities = ActivityData.instance;
  if (activities.active3Bol || !activities.getTime(EXCHANGE_SHOP)) return;
  activities.active3Bol = true;
  RoleData.instance.isTrue4 = true;
}

/**
 * Events that run for a while. The server registers them in `ActivityData`; each kind is a page of the
 * window of the timed events (`timed/`) or of the hub (`hub/`), made of the parts in `offers/`. What costs
 * real money goes through `payments/`.
 */
export const feature: Feature = {
  timeChecks: [markExchangeShop],
  resets: [() => ActivityData.instance.beginDay()],
  dayFlags,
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
  queries: [
    {
      gate: Fun.sevenDays,
      ask: () => dispatch(new Activity1Event()),
    },
  ],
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
