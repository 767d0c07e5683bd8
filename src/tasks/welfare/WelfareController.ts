/*
 * Links the events of the welfare hall to server commands and keeps `WelfareData` in step with the
 * replies. An event is dispatched, its command sends the request, and `done` handles the reply.
 * The three queries replace the stored state as a whole, while claims append just the claimed id,
 * so the two must agree on what the lists hold. After the state is changed, a counter such as
 * `qianDaoupdate` or `welfare5Update` rises, which is what watchers react to.
 */
import { Constants } from '../../core/Constants';
import { FrontController } from '../../core/mvc/FrontController';
import { RmList } from '../../core/net/RmList';
import { ServerCommand, ServerQuery } from '../../core/net/ServerCommand';
import { panel } from '../../core/panels';
import { serverNow } from '../../core/time/serverNow';
import { HongDianData, RedDot } from '../../mainscreen/HongDianData';
import { thingsOf } from '../../ui/cells/things';
import { ShowRwPanel } from '../../ui/popups/ShowRwPanel';
import { triesUsed } from '../../ui/tries/counters';
import { LevelRewardDefinition } from './EveryDayDefinition';
import { floatGain } from './Welfare5TipUnit';
import { FREE_DRAWS, NEW_GOODS, WelfareData } from './WelfareData';
import {
  LevelRewardEvent,
  LevelRewardLQEvent,
  QianDaoEvent,
  QianDaoLQEvent,
  QianDaoRWLQEvent,
  Welfare2Note6037Event,
  Welfare4Event,
  Welfare5Event4364,
  Welfare5Event4365,
  Welfare5Event4366,
} from './WelfareEvents';

interface Month {
  signDay?: number;
  signType?: number;
  signSet?: number[];
  signReward?: number[];
}

interface Award {
  award?: string;
}

/**
 * Opens the popup only for a non-empty award. An undefined reply falls back to `{}` and shows
 * nothing.
 */
function show({ award }: Award = {}): void {
  if (award) ShowRwPanel.instance.show(award);
}

/** Updates everything that depends on the signed days or their chests. */
function signed(): void {
  // With `signDay` 4 and three signed days the dot stays. With four it goes, unless a chest still
  // waits. Deleting it matters because `signWaits` also reads this dot and would otherwise stay
  // true.
  const welfare = WelfareData.instance;
  if (welfare.signDay <= welfare.signSet.length && !welfare.setNote1())
    HongDianData.instance.delHongdian(RedDot.signIn);
  welfare.qianDaoupdate++;
  HongDianData.instance.update++;
}

class QianDaoCommand extends ServerQuery<QianDaoEvent, Month | undefined> {
  command = RmList.WAR_SIGNREWARDCHAXUN;
  override payload = () => ({});

  done(month: Month | undefined): void {
    // Without a reply the old state stays. In a reply, absent fields count as 0 or an empty list.
    if (!month) return;
    const { signDay = 0, signType = 0, signSet = [], signReward = [] } = month;
    // `signDayTold` is stamped on arrival, because `isSignDayOver` compares its date with the
    // current one.
    Object.assign(WelfareData.instance, {
      signDay,
      signDayTold: serverNow(),
      signType,
      signSet,
      signReward,
    });
    signed();
  }
}

class QianDaoLQCommand extends ServerCommand<QianDaoLQEvent, Award> {
  command = RmList.WAR_SIGNREWARDDAY;

  done(reply: Award, { data }: QianDaoLQEvent): void {
    // The event's `signDay` is a row id, unlike the day number in `WelfareData.signDay`. It must
    // be added before `signed()` runs, which compares the length of `signSet` with that number.
    WelfareData.instance.signSet.push(data.signDay);
    show(reply);
    signed();
  }
}

class QianDaoRWLQCommand extends ServerCommand<QianDaoRWLQEvent, Award> {
  command = RmList.WAR_SIGNREWARD;

  done(reply: Award, { data }: QianDaoRWLQEvent): void {
    // Added before `signed()`, so that `setNote1` no longer counts this chest as waiting.
    WelfareData.instance.signReward.push(data.signRewardId);
    show(reply);
    signed();
  }
}

interface Marks {
  type: number;
  childs?: number[];
}

class Welfare2Note6037Command extends ServerCommand<Welfare2Note6037Event, Marks | undefined> {
  command = RmList.WELFARE2NOTE;

  override payload({ tp, notes }: Welfare2Note6037Event) {
    return { type: tp, childs: notes };
  }

  done(marks: Marks | undefined, { notes }: Welfare2Note6037Event): void {
    // Drops a missing reply and replies for other types of marks, so `welfare2Notes` holds ids of
    // the welfare shop only.
    if (marks?.type !== NEW_GOODS) return;
    const welfare = WelfareData.instance;
    welfare.welfare2Notes = marks.childs ?? [];
    // Forgets only the ids sent with this event. One that was added while the request was under
    // way stays in `welfare2Dels` and keeps its mark hidden in `getNoteState`.
    for (const id of notes) welfare.welfare2Dels.delete(id);
    welfare.welfare2Note++;
    HongDianData.instance.update++;
  }
}

class Welfare4Command extends ServerCommand<Welfare4Event, string | undefined> {
  command = RmList.EXCHALLEGE_TAKE;

  done(award: string | undefined): void {
    show({ award });
  }
}

interface Draws {
  num?: number;
  awards?: number[];
}

class Welfare5Command4366 extends ServerQuery<Welfare5Event4366, Draws | undefined> {
  command = RmList.WELFARE5P4366;

  done(draws: Draws | undefined): void {
    if (!draws) return;
    const { num = 0, awards = [] } = draws;
    const welfare = WelfareData.instance;
    Object.assign(welfare, { welfare5Num: num, welfare5Lt1: awards });
    welfare.welfare5Update++;
  }
}

interface Drawn {
  info?: { award: string; pre?: number }[];
}

class Welfare5Command4364 extends ServerCommand<Welfare5Event4364, Drawn | undefined> {
  command = RmList.WELFARE5P4364;
  override readonly goesOut = 'alone';

  done({ info = [] }: Drawn = {}): void {
    const welfare = WelfareData.instance;
    // The index becomes the row, so ten draws fill rows 0 to 9, each 43 lower than the one before.
    // Without `pre` the amount is taken once and no multiplier shows.
    for (const [row, { award, pre = 1 }] of info.entries()) floatGain(award, pre, row);
    // Each entry of `info` counts as one draw, so the total grows without another 4366 request.
    welfare.welfare5Num += info.length;
    triesUsed(FREE_DRAWS, info.length);
    welfare.welfare5Update++;
  }
}

class Welfare5Command4365 extends ServerCommand<Welfare5Event4365, Award> {
  command = RmList.WELFARE5P4365;

  done(reply: Award, { data }: Welfare5Event4365): void {
    const welfare = WelfareData.instance;
    // A 4366 reply replaces this list and may already contain the id, so the check keeps it from
    // being listed twice.
    if (!welfare.welfare5Lt1.includes(data.id)) welfare.welfare5Lt1.push(data.id);
    show(reply);
    welfare.welfare5Update++;
  }
}

interface Levels {
  lv?: number;
  lvRewarded?: number[];
}

class LevelRewardCommand extends ServerQuery<LevelRewardEvent, Levels | undefined> {
  command = RmList.WAR_WELFARELEVEL;
  override payload = () => ({});

  done(levels: Levels | undefined): void {
    if (!levels) return;
    const { lv = 0, lvRewarded = [] } = levels;
    Object.assign(WelfareData.instance, { lv, lingQuList: lvRewarded });
    WelfareData.instance.lingQupdate++;
  }
}

class LevelRewardLQCommand extends ServerCommand<LevelRewardLQEvent> {
  command = RmList.WAR_WELFARELEVELCHAXUN;

  done(_reply: unknown, { data }: LevelRewardLQEvent): void {
    const { id } = data;
    // Once the id is listed, `levelRewards` sorts this reward behind the unclaimed ones.
    WelfareData.instance.lingQuList.push(id);
    // The reply isn't read. The reward comes from the table row of the claimed id.
    panel('BagUseData')?.getRewardFromBack(thingsOf(LevelRewardDefinition.instance.row(id).reward));
    WelfareData.instance.lingQupdate++;
  }
}

/** Sends the requests of the welfare hall. */
export class WelfareController extends FrontController {
  /**
   * Each of the ten events in `WelfareEvents` has its pair here, and a new event needs one too.
   */
  constructor() {
    super(Constants.UI_ID_WELFARE);
    this.addCommand(LevelRewardEvent, LevelRewardCommand);
    this.addCommand(LevelRewardLQEvent, LevelRewardLQCommand);
    this.addCommand(QianDaoEvent, QianDaoCommand);
    this.addCommand(QianDaoLQEvent, QianDaoLQCommand);
    this.addCommand(QianDaoRWLQEvent, QianDaoRWLQCommand);
    this.addCommand(Welfare2Note6037Event, Welfare2Note6037Command);
    this.addCommand(Welfare4Event, Welfare4Command);
    this.addCommand(Welfare5Event4364, Welfare5Command4364);
    this.addCommand(Welfare5Event4365, Welfare5Command4365);
    this.addCommand(Welfare5Event4366, Welfare5Command4366);
  }
}
