import { Channel } from '../core/boot/Channel';
import { RmList } from '../core/net/RmList';
import { ServerCommand, ServerQuery } from '../core/net/ServerCommand';
import { learnMidnight } from '../core/time/serverDay';
import { HongDianData } from '../mainscreen/HongDianData';
import { ShopDefinition } from '../shop/ShopDefinition';
import { ShowRwPanel } from '../ui/popups/ShowRwPanel';
import { ActivityData } from './ActivityData';
import type { Activity1Event, ActivityReward1Event } from './ActivityEvents';

interface Gifts {
  signDays?: number;
  /** The midnight at which the next gift can be claimed, in ms. */
  signGiftUpdateTime?: number;
  signGiftReward?: number[];
}

/** Retention days that one channel wants to be told about, by the id of the gift claimed on that day. */
const RETENTION: Partial<Record<number, number>> = { 1101: 2, 1106: 7 };

/** Stores the state of the seven days' gifts. */
export class Activity1Command extends ServerQuery<Activity1Event, Gifts | undefined> {
  command = RmList.WAR_DEMGLULIBAO;
  override payload = () => ({});

  done(gifts: Gifts | undefined): void {
    if (!gifts) return;
    const { signDays = 0, signGiftUpdateTime = 0, signGiftReward } = gifts;
    const claimed = Array.isArray(signGiftReward) ? signGiftReward.map(Number) : [];
    learnMidnight(signGiftUpdateTime);
    Object.assign(ActivityData.instance, { signDays, signGiftUpdateTime, signGiftReward: claimed });
    HongDianData.instance.update++;
    ActivityData.instance.active1Update++;
  }
}

/** Claims one of the seven days' gifts. */
export class ActivityReward1Command extends ServerCommand<ActivityReward1Event> {
  command = RmList.WAR_DEMGLULIBAOLQ;

  override payload({ num }: ActivityReward1Event) {
    return { id: num };
  }

  done(_: unknown, { num, bol }: ActivityReward1Event): void {
    const day = RETENTION[num];
    if (day && Channel.VERSION(Channel.PF_CALDER))
      Channel.startFun('getNativeFun', `customevent_d${day}retention`);
    const activities = ActivityData.instance;
    activities.signGiftReward = [...activities.signGiftReward, num];
    if (bol) {
      ShowRwPanel.instance.show(ShopDefinition.instance.row(num).reward);
      activities.activeReward1Update++;
    } else activities.active1Reward1Update++;
    HongDianData.instance.update++;
  }
}
