import { ActivityData } from '../../activity/ActivityData';
import { TimeHdData } from '../../activity/TimeHdData';
import { HuoDongData } from '../../events/panels/HuoDongData';
import { SummerHdData } from '../../events/seasonal/SummerHdData';
import { VeskerData } from '../../events/seasonal/VeskerData';
import { RoleData } from '../../heroes/RoleData';
import { GuideData } from '../../mainscreen/guide/GuideData';
import { Common } from '../Common';
import { Constants } from '../Constants';
import { hasPanel, type LazyPanels, withPanel } from '../panels';
import { FunVo } from '../tables/FunVo';
import { ShopHallDefinition } from '../tables/ShopHallDefinition';
import { doneToday, noteToday } from './memo';

interface Advert {
  show(): void;
}

declare module '../panels' {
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

/** An advert that greets the player once a day while its event runs. */
interface DailyPopup {
  tip: keyof LazyPanels & (`TimeHd${string}` | 'SummerHdTip' | 'HuoDong8Tip');
  /** Local storage: when it was last shown. */
  memo: string;
  /** The running activity that it advertises, or 0. */
  activity(): number;
  /** Takes the seconds that the activity still runs. */
  countdown(seconds: number): void;
}

/** The running activity of a group, as long as a function is open. */
function running(group: number, fun: number): number {
  const activity = TimeHdData.instance.getBol(group);
  return activity && FunVo.isOpen(fun) ? activity : 0;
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

const POPUPS: DailyPopup[] = [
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

/** Shows the adverts of the day, one at a time. Those that find no room are tried again every few seconds. */
export function showDailyPopups(): void {
  for (const { tip, memo, activity, countdown } of POPUPS) {
    const id = activity();
    if (!id || doneToday(memo)) continue;
    countdown(ActivityData.instance.getLastTime(id) / 1000);
    if (!hasPanel(tip) || !GuideData.instance.isEnd() || HuoDongData.instance.huodongArr.length > 0) continue;
    noteToday(memo);
    withPanel(tip, (advert) => advert.show());
  }
}

const RED_PACKETS = 'VekrHdTime';

/** The red packets open by themselves once a day, but not into a battle. */
export function showRedPackets(): void {
  if (!running(62, 145) || Common.scene.nowSceneId === Constants.SCENE_ID_WAR || doneToday(RED_PACKETS))
    return;
  noteToday(RED_PACKETS);
  VeskerData.instance.anNiu = 0;
  Common.ui.showUI(Constants.UI_ID_VESKERHB);
}
