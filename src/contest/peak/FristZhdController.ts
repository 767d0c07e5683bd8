/*
 * Turns the events of the peak contest into server requests and writes the answers into the shared
 * `FristZhdData`. The controller at the end pairs an event with a command; the command's `payload`
 * shapes the request, `done` stores the answer, and `refused` tidies up where a rejection would
 * leave the screen stale. Pages get no answer directly but watch counters such as `update` and
 * `duelUpdate`, so a change to an unwatched field shows after its counter rises. The log is the
 * exception: its lines go to a callback that the event carries.
 */
import { startBattle } from '../../battle/startBattle';
import { WarType } from '../../battle/WarType';
import { Constants } from '../../core/Constants';
import { FrontController } from '../../core/mvc/FrontController';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { RmList } from '../../core/net/RmList';
import { ServerCommand, ServerQuery } from '../../core/net/ServerCommand';
import { panel } from '../../core/panels';
import { TaskBoxDefinition } from '../../core/tables/TaskBoxDefinition';
import { HongDianData } from '../../mainscreen/HongDianData';
import { thingsOf } from '../../ui/cells/things';
import type { LogLineVo } from '../../ui/log/LogLineVo';
import { ShowRwPanel } from '../../ui/popups/ShowRwPanel';
import { ErrorCode } from '../../ui/text/ErrorCode';
import { CHESTS, DuelStage, FristZhdData, type FristZhdRole1 } from './FristZhdData';
import {
  FristZhdBoxEvent,
  FristZhdEvent,
  FristZhdEvent1,
  FristZhdEvent2,
  FristZhdEvent3,
  FristZhdEvent4,
  FristZhdJfEvent,
  FristZhdJfEvent1,
  FristZhdPhEvent,
  FristZhdppEvent,
  FristZhdRoleEvent,
  FristZhdRoleEvent1,
  FristZhdRoleEvent2,
  FristZhdRoleEvent3,
  FristZhdRzhEvent,
} from './FristZhdEvents';

const [REGISTERED, CANCELLED] = [100241, 100265];
/** The land of all duels. */
export const MAP = 11;

const contest = () => FristZhdData.instance;
/**
 * For requests that send no fields of their own.
 */
const nothing = () => ({});

interface Info {
  open?: boolean;
  code?: number;
  num?: number;
  winNum?: number;
  boxIds?: number[];
  heroIds?: number[];
}

class FristZhdCommand extends ServerQuery<FristZhdEvent, Info | undefined> {
  command = RmList.WAR_FRISTZHDCHAX;
  override payload = nothing;

  /**
   * Missing fields fall back to 0, false or an empty list, so an answer without a body resets the
   * standing instead of leaving old values in place.
   */
  done({ open = false, code = 0, num = 0, winNum = 0, boxIds = [], heroIds = [] }: Info = {}): void {
    // The points have changed already, but the result has yet to show the change.
    if (contest().stage === DuelStage.fight) return;
    // Two names hide their meaning here: `num` counts the duels that matter for the chests, and
    // `boxIds` holds levels of opened chests.
    Object.assign(contest(), { open, code, useChallengeNum: num, lianshNum: winNum, reward: boxIds });
    contest().setRoles(heroIds);
    contest().update++;
  }
}

class FristZhdRoleCommand extends ServerQuery<FristZhdRoleEvent, number[]> {
  command = RmList.WAR_FRISTZHDROLECHAX;
  override payload = nothing;

  /**
   * No counter is raised here, because `setRoles` raises `roleupdate` itself.
   */
  done(ids: number[] = []): void {
    contest().setRoles(ids);
  }
}

class FristZhdRoleCommand1 extends ServerCommand<FristZhdRoleEvent1, number[]> {
  command = RmList.WAR_FRISTZHDROLEDENGJ;

  done(ids: number[] = []): void {
    ErrorCode.addCode(REGISTERED);
    // `setRoles` merges the list with the choice on the screen. With 1 and 2 registered and 2 and
    // 3 chosen, an answer of 2 and 3 leaves exactly 2 and 3 in both lists.
    contest().setRoles(ids);
  }
}

class FristZhdppCommand extends ServerCommand<FristZhdppEvent, number> {
  command = RmList.WAR_FRISTZHDPIPEI;
  override payload = nothing;

  done(end: number): void {
    // An opponent may have been found before this answer.
    if (contest().stage !== DuelStage.none) return;
    // `isSearching` compares this time with the server's clock, so it is stored as a number.
    contest().pptime = Number(end);
    // The player may have left the page between the request and this answer. The leave handler saw
    // no search then and sent nothing, so the search is ended here, without a message.
    if (contest().hasLeft) dispatch(new FristZhdEvent4({ isQuiet: true }));
  }

  /** The contest may have closed meanwhile. */
  override recheck = () => new FristZhdEvent();
}

class FristZhdCommand4 extends ServerCommand<FristZhdEvent4> {
  command = RmList.WAR_FRISTZHDEND;
  /**
   * `isQuiet` is not sent. It stays in the event, where `done` reads it.
   */
  override payload = nothing;

  done(_: unknown, { data }: FristZhdEvent4): void {
    // An opponent may have been found first.
    if (!data.isQuiet && contest().stage === DuelStage.none) ErrorCode.addCode(CANCELLED);
    // An end time of 0 makes `isSearching` false, and as `pptime` is watched, the page redraws its
    // button and countdown.
    contest().pptime = 0;
  }
}

/** The hero under the card comes as a push. */
class FristZhdCommand1 extends ServerCommand<FristZhdEvent1> {
  command = RmList.WAR_FRISTZHDROLEXUANZ;

  done(): void {}

  /**
   * The stored duel is unchanged, but raising the counter lets its watchers draw that state again
   * after the rejected tap.
   */
  override refused(): void {
    contest().duelUpdate++;
  }
}

class FristZhdRoleCommand2 extends ServerQuery<FristZhdRoleEvent2, Record<string, number>> {
  command = RmList.WAR_FRISTZHDROLECHAXPOS;
  override payload = nothing;

  /**
   * The answer replaces the whole map of places; an empty one clears it.
   */
  done(places: Record<string, number> = {}): void {
    contest().rolePos = places;
    contest().duelUpdate++;
  }
}

class FristZhdRoleCommand3 extends ServerCommand<FristZhdRoleEvent3> {
  command = RmList.WAR_FRISTZHDROLEHUAN;

  /**
   * The server gets the hero and the target place. `fromId` stays here for the swap in `done`.
   */
  override payload({ data }: FristZhdRoleEvent3) {
    return { heroPid: data.heroPid, pos: data.toId };
  }

  /**
   * The move is made locally after the server has agreed. It is a swap: with hero A at 1 and hero
   * B at 4, moving from 1 to 4 puts A at 4 and B at 1. An empty target just receives the hero.
   */
  done(_: unknown, { data }: FristZhdRoleEvent3): void {
    contest().changePos(data.fromId, data.toId);
  }
}

class FristZhdCommand2 extends ServerCommand<FristZhdEvent2> {
  command = RmList.WAR_FRISTZHDSTART;
  override payload = nothing;
  done(): void {}
}

/**
 * Asks for the duel's report. Without one the player is back in the contest, where the points and the log show the
 * outcome.
 */
class FristZhdCommand3 extends ServerCommand<FristZhdEvent3, { reports?: unknown } | undefined> {
  command = RmList.WAR_FRISTZHDZHANBAO;
  override payload = nothing;

  /**
   * The duel ends in either case, which frees the player to leave. The counter rises only without
   * a report, because it makes `FristZhdModule` go back to the contest page. With a report the
   * last page has to stay until the battle shows.
   */
  done({ reports }: { reports?: unknown } = {}): void {
    contest().endDuel();
    if (!reports) contest().duelUpdate++;
  }

  override opens({ reports }: { reports?: unknown } = {}): void {
    if (reports) startBattle(WarType.TYPE25, { report: reports, map: MAP });
  }

  /**
   * A refusal must end the duel too. Otherwise the stage would remain `fight`, the standing would
   * go on being ignored by `FristZhdCommand`, and the module would stay on the duel.
   */
  override refused(): void {
    contest().endDuel();
    contest().duelUpdate++;
  }
}

class FristZhdBoxCommand extends ServerCommand<FristZhdBoxEvent> {
  command = RmList.WAR_FRISTZHDLJRW;

  done(_: unknown, { data }: FristZhdBoxEvent): void {
    // The set keeps a level from being listed twice. The next chest is the first one whose level
    // is missing here: with levels 1, 2 and 3 and a list of 1 and 2, it is the third.
    contest().reward = [...new Set([...contest().reward, data.rewardId])];
    ShowRwPanel.instance.show(TaskBoxDefinition.instance.row(data.rewardId, CHESTS).reward);
    contest().update++;
  }
}

class FristZhdPhCommand extends ServerQuery<FristZhdPhEvent, FristZhdRole1[]> {
  command = RmList.WAR_FRISTZHDPAIH;
  override payload = nothing;

  done(rows: FristZhdRole1[] = []): void {
    contest().ranks = rows;
    contest().phUpdate++;
  }
}

interface Points {
  maxCode?: number;
  /** Ids of the chests claimed in the free lane, and in the paid one. */
  to?: number[];
  pre?: number[];
  /** 1: the player has the paid lane. */
  ac?: number;
}

export class FristZhdJfCommand extends ServerQuery<FristZhdJfEvent, Points | undefined> {
  command = RmList.WAR_FRISTZHDJFCHAX;
  override payload = nothing;

  /**
   * `to` and `pre` become the claimed chests of the free and the paid lane. The second counter
   * belongs to `HongDianData`, which is told as well because a reward may now be waiting or no
   * longer waiting.
   */
  done({ maxCode = 0, to = [], pre = [], ac = 0 }: Points = {}): void {
    Object.assign(contest(), { jifen: maxCode, taskLvs: to, taskLvs1: pre, type: ac });
    contest().taskInfoChange++;
    HongDianData.instance.update++;
  }
}

class FristZhdJfCommand1 extends ServerCommand<FristZhdJfEvent1, readonly number[]> {
  command = RmList.WAR_FRISTZHDJFRW;

  /**
   * The answer is a pair of table ids, free lane first, although the request names a level. A list
   * with one id leaves `paid` at 0, and an id for which the table has no box is skipped.
   */
  done([free = 0, paid = 0]: readonly number[] = []): void {
    for (const [id, taken] of [
      [free, contest().taskLvs],
      [paid, contest().taskLvs1],
    ] as const) {
      const box = TaskBoxDefinition.instance.getVo1(id);
      if (!box) continue;
      // `taken` is the array inside `FristZhdData`, so the push changes the shared state. Nothing
      // watches that array, hence the counter after the loop.
      if (!taken.includes(box.id)) taken.push(box.id);
      panel('BagUseData')?.getRewardFromBack(thingsOf(box.reward));
    }
    contest().taskInfoChange++;
    HongDianData.instance.update++;
  }
}

class FristZhdRzhCommand extends ServerQuery<FristZhdRzhEvent, LogLineVo[]> {
  command = RmList.WAR_FRISTZHDRZCHAX;
  override payload = nothing;

  /**
   * Nothing is kept: the lines go straight to whoever opened the log.
   */
  done(lines: LogLineVo[] = [], { take }: FristZhdRzhEvent): void {
    take(lines);
  }
}

/** Sends the requests of the peak contest. */
export class FristZhdController extends FrontController {
  /**
   * `FristZhdModule` calls `listen` before its pages send anything. A new request needs an event,
   * a command and a line here.
   */
  constructor() {
    super(Constants.UI_ID_FRISTZHD);
    this.addCommand(FristZhdEvent, FristZhdCommand);
    this.addCommand(FristZhdRoleEvent, FristZhdRoleCommand);
    this.addCommand(FristZhdRoleEvent1, FristZhdRoleCommand1);
    this.addCommand(FristZhdppEvent, FristZhdppCommand);
    this.addCommand(FristZhdEvent4, FristZhdCommand4);
    this.addCommand(FristZhdEvent1, FristZhdCommand1);
    this.addCommand(FristZhdRoleEvent2, FristZhdRoleCommand2);
    this.addCommand(FristZhdRoleEvent3, FristZhdRoleCommand3);
    this.addCommand(FristZhdEvent2, FristZhdCommand2);
    this.addCommand(FristZhdEvent3, FristZhdCommand3);
    this.addCommand(FristZhdBoxEvent, FristZhdBoxCommand);
    this.addCommand(FristZhdPhEvent, FristZhdPhCommand);
    this.addCommand(FristZhdJfEvent, FristZhdJfCommand);
    this.addCommand(FristZhdJfEvent1, FristZhdJfCommand1);
    this.addCommand(FristZhdRzhEvent, FristZhdRzhCommand);
  }
}
