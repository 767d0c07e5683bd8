import { Fun } from '../core/tables/Fun';
import { ShopHallDefinition } from '../core/tables/ShopHallDefinition';
import { type DailyPopup, running } from '../core/time/dailyPopups';
import { HuoDongData } from '../events/panels/HuoDongData';
import { SummerHdData } from '../events/seasonal/SummerHdData';
import { RoleData } from '../heroes/RoleData';
import { ActivityData } from './ActivityData';

interface Advert {
  show(): void;
}

declare module '../core/panels' {
  interface LazyPanels {
    TimeHdAddTip: Advert;
    SummerHdTip: Advert;
    HuoDong8Tip: Advert;
  }
}

const DRAGON = 72;
const DRAGON_DAYS = 2;

function dragon(): number {
  if (!ActivityData.instance.actList[DRAGON] || !HuoDongData.instance.getLongBol()) return 0;
  const lastDay = (ShopHallDefinition.instance.list[DRAGON]?.open_day ?? 0) + DRAGON_DAYS;
  return RoleData.instance.loginDay <= lastDay ? DRAGON : 0;
}

/** Packs and exchanges that come without an advert: only their day is noted. */
const QUIET: readonly DailyPopup[] = (
  [
    ['TimeHd3Time', 18, Fun.directPacks],
    ['TimeHd3Time1', 130, Fun.directPacks],
    ['TimeHd3Time2', 131, Fun.directPacks],
    ['TimeHd3Time3', 132, Fun.directPacks],
    ['TimeHd5Time', 136, Fun.timedExchange],
  ] as const
).map(([memo, kind, gate]) => ({ memo, activity: () => running(kind, gate) }));

/** What the activities greet the player with. */
export const ADVERTS: readonly DailyPopup[] = [
  ...QUIET,
  {
    tip: 'SummerHdTip',
    memo: 'SummerHdTime',
    activity: () => running(33, 100),
    countdown: (seconds) => {
      SummerHdData.instance.time = seconds;
    },
  },
  {
    tip: 'HuoDong8Tip',
    memo: 'HuoDong8Time',
    activity: dragon,
    countdown: (seconds) => {
      HuoDongData.instance.time = seconds;
    },
  },
  {
    tip: 'TimeHdAddTip',
    memo: 'AnyzhchHdTime',
    activity: () => running(48, 131) || running(47, 130),
  },
];
