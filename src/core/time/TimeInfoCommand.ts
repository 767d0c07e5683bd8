import { ActivityData } from '../../activity/ActivityData';
import { CrossServiceData } from '../../contest/CrossServiceData';
import { HuoDongData } from '../../events/panels/HuoDongData';
import { YtTianxiaData } from '../../expedition/YtTianxiaData';
import { RoleData } from '../../heroes/RoleData';
import { ShopData } from '../../shop/ShopData';
import { GongGaoData } from '../../social/notice/GongGaoData';
import { Constants } from '../Constants';
import { TimeInfoEvent } from '../CoreEvents';
import { MvcEventDispatcher } from '../mvc/MvcEventDispatcher';
import { RmList } from '../net/RmList';
import { ServerCommand } from '../net/ServerCommand';
import { tuning } from '../tables/ConfigDefinition';
import { showDailyPopups, showRedPackets } from './dailyPopups';
import { markPages, unmarkMissingPages } from './dayFlags';
import { sameDay } from './memo';
import { beginNewDay } from './newDay';
import { TimerUtil } from './TimerUtil';

/** Seconds after which the clock asks the server again. */
const ASK_EVERY = 6;
const SEVEN_DAYS = 14;

const SATURDAY = 6;
const FINALS_FROM = 21;

/** Asks for the server's time. From the first answer on the clock runs by itself and keeps asking. */
export class TimeInfoCommand extends ServerCommand<TimeInfoEvent, number | undefined> {
  private static ticks = 0;

  command = RmList.WAR_TIME;

  override payload() {
    return {};
  }

  done(time: number | undefined): void {
    if (!time) return;
    const shop = ShopData.instance;
    shop.mvcTime = Number(time);
    markPages();
    if (shop.lastTime && !sameDay(shop.lastTime, shop.mvcTime)) beginNewDay();
    shop.lastTime = shop.mvcTime;
    TimerUtil.addFun(TimeInfoCommand.tick);
    YtTianxiaData.instance.openchange++;

    showDailyPopups();
    unmarkMissingPages();
    showRedPackets();
    showHubPopups();
    markSevenDays();
    GongGaoData.instance.countDown();
  }

  private static tick(): void {
    const shop = ShopData.instance;
    shop.mvcTime = shop.now + 1000;
    openFinals(new Date(shop.mvcTime));
    TimeInfoCommand.ticks++;
    if (TimeInfoCommand.ticks < ASK_EVERY) return;
    TimeInfoCommand.ticks = 0;
    MvcEventDispatcher.dispatch(Constants.CORE, new TimeInfoEvent());
  }
}

/** On Saturday evenings the finals across servers are on for the first minutes of each hour. */
function openFinals(now: Date): void {
  const [ready = 0, fight = 0, rounds = 0] = [123, 124, 125].map((id) => tuning(id));
  const minutes = ((ready + fight) * rounds) / 60;
  const open = now.getDay() === SATURDAY && now.getHours() >= FINALS_FROM && now.getMinutes() <= minutes;
  const contest = CrossServiceData.instance;
  // The server may have set a state of its own for the time that they are on.
  if (open && contest.openState === 0) contest.openState = 1;
  if (!open) contest.openState = 0;
}

function showHubPopups(): void {
  const hub = HuoDongData.instance;
  if (hub.huodong3Bol) return;
  hub.huodong3Bol = true;
  hub.gethuodong3();
}

/** Once a login the page of the first seven days counts as not yet looked at. */
function markSevenDays(): void {
  const activities = ActivityData.instance;
  if (activities.active3Bol || !activities.getTime(SEVEN_DAYS)) return;
  activities.active3Bol = true;
  RoleData.instance.isTrue4 = true;
}
