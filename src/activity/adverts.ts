import { ShopHallDefinition } from '../core/tables/ShopHallDefinition';
import { type DailyPopup, running } from '../core/time/dailyPopups';
import { HuoDongData } from '../events/panels/HuoDongData';
import { SummerHdData } from '../events/seasonal/SummerHdData';
import { RoleData } from '../heroes/RoleData';
import { ActivityData } from './ActivityData';
import { TimeHdData } from './TimeHdData';

interface Advert {
  show(): void;
}

declare module '../core/panels' {
  interface LazyPanels {
    TimeHd1Tip: Advert;
    TimeHd1Tip1: Advert;
    TimeHd1Tip2: Advert;
    TimeHd1Tip3: Advert;
    TimeHd3Tip: Advert;
    TimeHdAddTip: Advert;
    SummerHdTip: Advert;
    HuoDong8Tip: Advert;
  }
}

const countdown1 = (seconds: number) => {
  TimeHdData.instance.xianshTime1 = seconds;
};

const DRAGON = 72;
const DRAGON_DAYS = 2;

function dragon(): number {
  if (!ActivityData.instance.actList[DRAGON] || !HuoDongData.instance.getLongBol()) return 0;
  const lastDay = (ShopHallDefinition.instance.list[DRAGON]?.open_day ?? 0) + DRAGON_DAYS;
  return RoleData.instance.loginDay <= lastDay ? DRAGON : 0;
}

/** What the activities greet the player with. */
export const ADVERTS: readonly DailyPopup[] = [
  { tip: 'TimeHd1Tip', memo: 'TimeHd3Time', activity: () => running(18, 96), countdown: countdown1 },
  { tip: 'TimeHd1Tip1', memo: 'TimeHd3Time1', activity: () => running(130, 96), countdown: countdown1 },
  { tip: 'TimeHd1Tip2', memo: 'TimeHd3Time2', activity: () => running(131, 96), countdown: countdown1 },
  { tip: 'TimeHd1Tip3', memo: 'TimeHd3Time3', activity: () => running(132, 96), countdown: countdown1 },
  {
    tip: 'TimeHd3Tip',
    memo: 'TimeHd5Time',
    activity: () => running(136, 97),
    countdown: (seconds) => {
      TimeHdData.instance.xianshTime3 = seconds;
    },
  },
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
    countdown: countdown1,
  },
];
