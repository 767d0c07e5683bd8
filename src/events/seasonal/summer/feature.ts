/*
 * Registers the summer event with the rest of the game: its window, its battle, the three pages of
 * the window and the keepers of its item codes. The window and the pages are loaded through
 * dynamic imports, so their code is fetched only when a loader is called. `SummerHdData` is
 * imported directly, but each keeper gets a function that returns the instance instead of the
 * instance itself.
 */
import { exchange, own } from '../../../activity/offers/kinds';
import { WarType } from '../../../battle/WarType';
import { Constants } from '../../../core/Constants';
import type { Feature } from '../../../core/features';
import { dispatch } from '../../../core/mvc/MvcEventDispatcher';
import { Fun } from '../../../core/tables/Fun';
import { ShopExchangeInfoEvent } from '../../../shop/ShopEvents';
import { canPay } from '../../../ui/holdings';
import { keptIn } from '../../../ui/keepers';
import { beachBattle } from './beachBattle';
import { SummerHdData } from './SummerHdData';

/** Codes of the event's items. */
const ITEMS = ['hd_item1', 'hd_item2', 'hd_item3', 'hd_item4', 'hd_item5', 'hd_zhuanpan'] as const;
const TOO_FEW = 13610;
/**
 * Hides the browser's global `window` in this module, so that the pages below can name it in
 * shorthand.
 */
const window = Constants.UI_ID_SUMMERHDONG;

/** The summer event: a beach with monsters and boxes, a wheel, and a shop for the items from the beach. */
export const feature: Feature = {
  windows: {
    [window]: { fun: Fun.summer, load: () => import('./SummerHdModule').then((m) => m.SummerHdModule) },
  },
  battles: { [WarType.TYPE18]: beachBattle },
  hubPages: [
    {
      window,
      tab: 0,
      runs: [{ kind: 33, gate: Fun.summer }],
      icon: '255_json.255_1',
      name: 1006931,
      background: '233_3bg_jpg',
      flag: 'isTrue12',
      hero: 'sunce',
      // This page tests kind 33 itself, in its own `EVENT`, so a change of `runs` above must be
      // made there too.
      page: () => import('./SummerHdPanel1').then((m) => m.SummerHdPanel1),
    },
    own({
      window,
      tab: 1,
      runs: [{ kind: 34 }],
      icon: '255_json.255_2',
      name: 1006921,
      hero: 'xiaoqiao',
      page: () => import('./SummerHdPanel2').then((m) => m.SummerHdPanel2),
    }),
    exchange({
      window,
      tab: 2,
      runs: [{ kind: 35 }],
      icon: '255_json.255_3',
      name: 1006932,
      hero: 'ganning',
      cells: 'swaps',
      page: () => import('./SummerHdPanel3').then((m) => m.SummerHdPanel3),
      // The price is checked first, so an exchange that the player can't pay sends no request.
      buy({ shopId, id, price }) {
        if (canPay(price, TOO_FEW)) dispatch(new ShopExchangeInfoEvent(shopId, id, 1));
      },
    }),
  ],
  keepers: Object.fromEntries(ITEMS.map((code) => [code, keptIn(() => SummerHdData.instance, code)])),
};
