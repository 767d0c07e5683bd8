/*
 * Ties pages to the tabs of four windows. The rows hold functions instead of values, so pages are
 * imported when they are asked for, and dots and due rules read the state of that moment.
 */
import { Constants } from '../core/Constants';
import { Fun } from '../core/tables/Fun';
import { FunVo } from '../core/tables/FunVo';
import type { HubPage } from '../ui/window/EventHub';
import { ActivityData } from './ActivityData';
import { DAY_PURCHASES, TimeHdData } from './TimeHdData';

type Rule = () => boolean;

/**
 * A function, so that the store is fetched when a rule runs and not while this module loads.
 */
const events = () => TimeHdData.instance;
/**
 * Like the three below it, takes an id once and returns the rule to be called later: `paid(18)` in
 * the table gives a function that calls `setNote3(18)`.
 */
const paid = (kind: number) => () => events().setNote3(kind);
const reached = (kind: number) => () => events().setNote2(kind);
const affordable = (kind: number) => () => events().setNote28(kind);
const spent = (activity: number) => () => events().setNote8(activity);

/**
 * The event and the function it belongs to must both be available; either one alone does not make
 * the tab due.
 */
const limitedPacks = () => events().getBol1(47) && FunVo.isOpen(Fun.timedPacks);
const openingDays = () => events().getBol2(DAY_PURCHASES) && FunVo.isOpen(Fun.openingPurchases);

/** The tabs of the timed events whose pages are here, `timed/pages.ts`: what lights their dots, and when they are due. */
const TIMED: readonly (readonly [tab: number, dot?: Rule, due?: Rule])[] = [
  [0, reached(143)],
  [43, reached(144)],
  [1],
  [2, () => events().setNote1()],
  [3, paid(18)],
  [31, paid(130)],
  [32, paid(131)],
  [33, paid(132)],
  [5, affordable(136)],
  [37, affordable(137)],
  [38, affordable(138)],
  [39, affordable(139)],
  [6, paid(31)],
  [40, paid(140)],
  [41, paid(141)],
  [42, paid(142)],
  [10, undefined, openingDays],
  [11, undefined, limitedPacks],
  [13],
  [14],
  [26, spent(114)],
  [27, spent(115)],
  [28],
  [29],
];

/**
 * The timed pages share one module, which is loaded once however many tabs ask for it.
 */
const timedPages = () => import('./timed/pages');

/** What this feature shows in the windows of the events. */
export const hubPages: readonly HubPage[] = [
  ...TIMED.map(([tab, dot, due]) => ({
    window: Constants.UI_ID_TIMEHUODONG,
    tab,
    // Each tab in `TIMED` needs an entry in `pages`. The `!` keeps the type check from reporting
    // one that is absent.
    page: () => timedPages().then(({ pages }) => pages[tab]!),
    dot,
    due,
  })),
  {
    window: Constants.UI_ID_TIMEHUODONG,
    tab: 11,
    // Tab 11 has a row in `TIMED` as well, due under `limitedPacks`. This one sets neither a dot
    // nor a due rule, so window and tab alone do not tell the two apart.
    page: () => timedPages().then(({ limitedExchange }) => limitedExchange),
  },
  {
    window: Constants.UI_ID_ACTIVITY,
    tab: 3,
    page: () => import('./hub/pages').then((m) => m.Active4),
    dot: () => ActivityData.instance.setNote15(),
  },
  { window: Constants.UI_ID_ACTIVITY, tab: 4, page: () => import('./hub/pages').then((m) => m.Active3) },
  { window: Constants.UI_ID_HUODONG, tab: 1, page: () => import('./hub/Active2').then((m) => m.Active2) },
  {
    window: Constants.UI_ID_WELFARE,
    tab: 0,
    page: () => import('./hub/Active1').then((m) => m.Active1),
    dot: () => ActivityData.instance.giftWaits,
  },
];
