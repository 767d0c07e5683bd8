/*
 * Connects the festival's window, tabs and commands to the app. The tabs for tasks and rebates
 * come from their own modules, and only the exchange shop is defined here. Server pushes and the
 * player's actions arrive as events, and `commands` pairs each with the class that handles it.
 * Those classes write to `JieRiHdData` or `JieRiRBHdData`, from which the pages draw.
 */
import { exchange } from '../../activity/offers/kinds';
import { Constants } from '../../core/Constants';
import type { Feature } from '../../core/features';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { Fun } from '../../core/tables/Fun';
import { ShopExchangeInfoEvent } from '../../shop/ShopEvents';
import { canPay } from '../../ui/holdings';
import {
  JieRiHdChangeEvent,
  JieRiHdChangeEvent1,
  JieRiHdEvent1,
  JieRiHdRwEvent,
  JieRiHdRwEvent1,
} from './JieRiHdEvents';
import { rebateEvents } from './rebates/events';
import { JieRiRBHdEvent, JieRiRBHdGmEvent, JieRiRBHdRwEvent } from './rebates/JieRiRBHdEvents';
import { JieRiRBHdCommand, JieRiRBHdGmCommand, JieRiRBHdRwCommand } from './rebates/rebateCommands';
import {
  JieRiHdChangeCommand,
  JieRiHdChangeCommand1,
  JieRiHdCommand1,
  JieRiHdRwCommand,
  JieRiHdRwCommand1,
} from './taskCommands';
import { taskEvents } from './tasks';

/**
 * Hides the browser's global `window` in this module. The shorthand property in `exchange` depends
 * on this name.
 */
const window = Constants.UI_ID_JIERIHD;
const TOO_FEW = 13610;

/** The festivals: their window, tasks, an exchange shop and packs that pay out. Their wheels are in `wheels`. */
export const feature: Feature = {
  windows: { [window]: { load: () => import('./JieRiHdModule').then((m) => m.JieRiHdModule) } },
  hubPages: [
    ...taskEvents,
    exchange({
      window,
      tab: 2,
      runs: [{ kind: 60, gate: Fun.festivalExchange }],
      name: 1007508,
      icon: '261_json.261_2',
      hero: 'ganning',
      background: 'activityBg_jpg',
      // Nothing is sent unless `canPay` accepts the price. The last argument is 1 for each
      // purchase.
      buy({ shopId, id, price }) {
        if (canPay(price, TOO_FEW)) dispatch(new ShopExchangeInfoEvent(shopId, id, 1));
      },
    }),
    ...rebateEvents,
  ],
  commands: [
    [JieRiHdChangeEvent, JieRiHdChangeCommand],
    [JieRiHdChangeEvent1, JieRiHdChangeCommand1],
    [JieRiHdEvent1, JieRiHdCommand1],
    [JieRiHdRwEvent, JieRiHdRwCommand],
    [JieRiHdRwEvent1, JieRiHdRwCommand1],
    [JieRiRBHdEvent, JieRiRBHdCommand],
    [JieRiRBHdGmEvent, JieRiRBHdGmCommand],
    [JieRiRBHdRwEvent, JieRiRBHdRwCommand],
  ],
};
