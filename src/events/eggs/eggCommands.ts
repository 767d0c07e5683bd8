/*
 * Sends the egg requests and stores their replies in `ZaJinDanData`. `eggEvent` picks the command
 * number for the state and for a single smash, so both events share these classes. After the board
 * is stored, the counter in `HongDianData` rises, so whatever reacts to it finds the new board.
 */
import { RmList } from '../../core/net/RmList';
import { ServerCommand, ServerQuery } from '../../core/net/ServerCommand';
import { sameDay } from '../../core/time/serverDay';
import { serverNow } from '../../core/time/serverNow';
import { HongDianData } from '../../mainscreen/HongDianData';
import { eggEvent } from './eggEvents';
import type { HuoDong5Event, HuoDong5FiveEvent, HuoDong5OneEvent } from './HuoDong5Events';
import { ZaJinDanData } from './ZaJinDanData';

interface State {
  freeUpdate?: number;
  goodsRewarded?: number[];
}

/** All eggs after the smash. Some events also send the reward. */
type Smashed = number[] | { award?: string; goods?: number[] } | undefined;

/**
 * A moment later than the server's clock does not count as an earlier day.
 */
const isEarlierDay = (moment: number) => moment < serverNow() && !sameDay(moment, serverNow());

export class HuoDong5Command extends ServerQuery<HuoDong5Event, State | undefined> {
  command = ({ data }: HuoDong5Event) => eggEvent(data!.activity).see;
  override payload = () => ({});

  done(reply: State | undefined, { data }: HuoDong5Event): void {
    if (!reply) return;
    const { freeUpdate = 0, goodsRewarded = [] } = reply;
    const { activity } = data!;
    const since = Number(freeUpdate);
    // 0 means that the free smash is unused. For the hub's eggs a time from yesterday also makes
    // it free, and one from earlier today does not. For the feast any other number means used.
    const isFree = since === 0 || (!!eggEvent(activity).tellsMoment && isEarlierDay(since));
    ZaJinDanData.instance.tell(activity, { eggs: goodsRewarded.map(Number), isFree });
    HongDianData.instance.update++;
  }
}

/**
 * An empty reply leaves the board as it was. A bare list of goods has no award, so its prizes fly
 * into the bag. Without `place`, `smashed` finds the new places by comparing the boards.
 */
function takeIn(reply: Smashed, activity: number, place?: number): void {
  if (!reply) return;
  const { goods = [], award } = Array.isArray(reply) ? { goods: reply } : reply;
  ZaJinDanData.instance.smashed(activity, goods.map(Number), place, award);
  HongDianData.instance.update++;
}

export class HuoDong5OneCommand extends ServerCommand<HuoDong5OneEvent, Smashed> {
  command = ({ data }: HuoDong5OneEvent) => eggEvent(data!.activity).one;
  // A second tap would use up a hammer that the player did not mean to spend.
  override readonly goesOut = 'alone';

  override payload({ data }: HuoDong5OneEvent) {
    return { position: data!.num };
  }

  done(reply: Smashed, { data }: HuoDong5OneEvent): void {
    takeIn(reply, data!.activity, data!.num);
  }
}

export class HuoDong5FiveCommand extends ServerCommand<HuoDong5FiveEvent, Smashed> {
  /**
   * Fixed, because only the hub's eggs have `hasAll`.
   */
  command = RmList.WAR_HUODONGWUFIVE;
  override payload = () => ({});

  done(reply: Smashed, { data }: HuoDong5FiveEvent): void {
    takeIn(reply, data!.activity);
  }
}
