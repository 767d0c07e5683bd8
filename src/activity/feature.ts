import { Constants } from '../core/Constants';
import type { Feature } from '../core/features';
import { dispatch } from '../core/mvc/MvcEventDispatcher';
import { Fun } from '../core/tables/Fun';
import { RoleData } from '../heroes/RoleData';
import { askShop } from '../shop/askShop';
import { ActivityController } from './ActivityController';
import { ActivityData } from './ActivityData';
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
import { showDailyPopups } from './dailyPopups';
import { markPages, unmarkMissingPages } from './dayFlags';
import { DrawCommand, DrawEvent } from './draws/DrawCommand';
import { hubEvents } from './hub/events';
import { ActivityPayCommand, buyWhatWaited } from './payments/payCommands';
import {
  ActiveChangeCommand,
  ActiveChangeCommand2,
  ActiveDelCommand,
  ActivityDrawCommand,
  ActivityDrawCommand2,
  TimeHdChangeCommand,
} from './registryCommands';
import { timedEvents } from './timed/events';
import { openingOwner } from './timed/openingDays';
import { rebateOwners } from './timed/rebates';

/** The exchange shop of the first days. */
const EXCHANGE_SHOP = 14;

/** Marks the page of the exchange shop as not yet looked at, once per login. */
function markExchangeShop(): void {
  const activities = ActivityData.instance;
  if (activities.active3Bol || !activities.getTime(EXCHANGE_SHOP)) return;
  activities.active3Bol = true;
  RoleData.instance.isTrue4 = true;
}

/**
 * The shared part of all events that run for a limited time. The server registers them in `ActivityData`. Each event
 * is a row made by one of the functions in `offers/kinds.ts`. The rows of the two shared windows are in
 * `timed/events.ts` and `hub/events.ts`, all others in `events/`. Purchases for real money go through `payments/`.
 */
export const feature: Feature = {
  timeChecks: [markPages, showDailyPopups, unmarkMissingPages, markExchangeShop, buyWhatWaited],
  resets: [() => ActivityData.instance.beginDay()],
  windows: {
    [Constants.UI_ID_TIMEHUODONG]: {
      load: () => import('./timed/TimeHdModule').then((m) => m.TimeHdModule),
    },
    [Constants.UI_ID_ACTIVITY]: { load: () => import('./hub/ActivityModule').then((m) => m.ActivityModule) },
  },
  hubPages: [...timedEvents, ...hubEvents],
  panels: { Advert: () => import('./offers/Advert').then((m) => m.Advert) },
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
    [DrawEvent, DrawCommand],
  ],
  activities: [
    openingOwner,
    ...rebateOwners,
    // The activity of an exchange does not list its goods, so they are requested from its shop.
    ...[136, 137, 138, 139].map((kind) => ({ kind, changed: ({ shopId = 0 }) => askShop(shopId) })),
  ],
};
