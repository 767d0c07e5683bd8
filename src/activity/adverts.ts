/*
 * Declares the adverts as data for the daily greeting, which walks the list in order and stops
 * once one has been offered. The quiet entries have no `place`, so they only note the day and the
 * walk goes on. When an advert is closed, `next` decides instead of the list order: summer leads
 * to monthly, monthly to limited, and limited to the dragon treasure, where the chain ends.
 */
import { Constants } from '../core/Constants';
import { Fun } from '../core/tables/Fun';
import { ShopHallDefinition } from '../core/tables/ShopHallDefinition';
import { HuoDongData } from '../events/HuoDongData';
import { RoleData } from '../heroes/RoleData';
import { DRAGON_TREASURE } from './ActivityData';
import type { DailyPopup } from './dailyPopups';

const DRAGON_DAYS = 2;
/**
 * This key and the next serve both as `memo` and as the target of a `next`, so both uses must stay
 * equal.
 */
const LIMITED = 'AnyzhchHdTime';
const MONTHLY = 'HuoDong17Time';

/** The dragon treasure is advertised only in the first days after it has opened. */
function dragonIsNew(): boolean {
  // The limit is inclusive: with an `open_day` of 5, login day 7 still passes and day 8 does not.
  const lastDay = ShopHallDefinition.instance.row(DRAGON_TREASURE).open_day + DRAGON_DAYS;
  return HuoDongData.instance.getLongBol() && RoleData.instance.loginDay <= lastDay;
}

/** Packs and exchanges without an advert. Only the day is noted for them. */
const QUIET: readonly DailyPopup[] = (
  [
    ['TimeHd3Time', 18, Fun.directPacks],
    ['TimeHd3Time1', 130, Fun.directPacks],
    ['TimeHd3Time2', 131, Fun.directPacks],
    ['TimeHd3Time3', 132, Fun.directPacks],
    ['TimeHd5Time', 136, Fun.timedExchange],
  ] as const
).map(([memo, kind, gate]) => ({ memo, runs: [{ kind, gate }] }));

/** The adverts of the activities. */
export const ADVERTS: readonly DailyPopup[] = [
  ...QUIET,
  {
    memo: 'SummerHdTime',
    runs: [{ kind: 33, gate: Fun.summer }],
    place: { window: Constants.UI_ID_SUMMERHDONG, tab: 0 },
    next: MONTHLY,
  },
  {
    memo: 'HuoDong8Time',
    runs: [{ activity: DRAGON_TREASURE }],
    due: dragonIsNew,
    place: { window: Constants.UI_ID_HUODONG, tab: 6 },
  },
  {
    memo: LIMITED,
    runs: [
      { kind: 48, gate: Fun.timedExchange2 },
      { kind: 47, gate: Fun.timedPacks },
    ],
    place: { window: Constants.UI_ID_TIMEHUODONG, tab: 11 },
    next: 'HuoDong8Time',
  },
  {
    memo: MONTHLY,
    runs: [{ activity: 17, gate: Fun.lottery }],
    place: { window: Constants.UI_ID_ACTIVITY, tab: 0 },
    next: LIMITED,
  },
];
