/*
 * Carries the requests of the board to the server and writes the replies into DestinyData. A query
 * loads the whole state, two commands throw a die, one settles the event of a place and one takes
 * a chest. The throws share a guard that allows one at a time. After a change the commands raise
 * counters such as destinyUpdate, so the data has to be written before them.
 */
import { Common } from '../../core/Common';
import type { MvcEvent } from '../../core/mvc/MvcEvent';
import { RmList } from '../../core/net/RmList';
import { ServerCommand, ServerQuery } from '../../core/net/ServerCommand';
import { HongDianData } from '../../mainscreen/HongDianData';
import { ShowRwPanel } from '../../ui/popups/ShowRwPanel';
import { DestinyData } from './DestinyData';
import type {
  DestinyDrawEvent,
  DestinyRandomEvent,
  DestinyResultEvent,
  DestinySelectEvent,
  YewaiDestinyEvent,
} from './DestinyEvents';
import { PlaceKind } from './YewaiDestinyDefinition';

/** The die that always shows one. The dice for two to six have the next ids. */
export const FIRST_DIE = 11901;

/** The kinds of places whose rewards are shown at once. */
const REWARDED: readonly number[] = [PlaceKind.thing, PlaceKind.box];

const board = () => DestinyData.instance;

/**
 * Every field may be absent. The query then assumes place 1, no throws, status 0 and empty lists.
 */
interface BoardReply {
  pos?: number;
  goNum?: number;
  posStatus?: number;
  takedBox?: number[];
  shopType?: number[];
}

export class YewaiDestinyCommand extends ServerQuery<YewaiDestinyEvent, BoardReply | undefined> {
  command = RmList.DESTINY_INFO;

  /**
   * The lists are copied, because a drawn chest is later pushed into takedBox and must not change
   * the reply.
   */
  done(reply: BoardReply | undefined): void {
    if (!reply) return;
    const { pos = 1, goNum = 0, posStatus = 0, takedBox = [], shopType = [] } = reply;
    Object.assign(board(), {
      nowIdx: pos,
      destinyTimes: goNum,
      posStatus,
      takedBox: [...takedBox],
      shopType: [...shopType],
    });
    board().destinyUpdate++;
    board().told++;
    HongDianData.instance.update++;
  }
}

/**
 * A new throw is ignored until the last one is over. Otherwise the player would pass by the place where that one
 * ends.
 */
abstract class ThrowCommand<E extends MvcEvent, R = unknown> extends ServerCommand<E, R> {
  override execute(event: E): void {
    // Covers the time until the reply, for both kinds of throw. The check of addStep covers the
    // time after it, while the figure still has steps to go.
    const isThrown = Common.service.isWaiting(RmList.DESTINY_RANDOM, RmList.DESTINY_SELECT);
    if (!isThrown && board().addStep === 0) super.execute(event);
  }
}

export class DestinyRandomCommand extends ThrowCommand<DestinyRandomEvent, { stepNum?: number } | undefined> {
  command = RmList.DESTINY_RANDOM;
  override payload = () => ({});

  done(reply: { stepNum?: number } | undefined): void {
    // The server chooses the number here. A reply without steps moves nothing.
    if (reply?.stepNum) board().go(reply.stepNum, true);
  }
}

export class DestinySelectCommand extends ThrowCommand<DestinySelectEvent> {
  command = RmList.DESTINY_SELECT;

  override payload({ data: { idx } }: DestinySelectEvent) {
    // Turns the number of steps into the id of the die: 4 gives 11901 + 4 - 1 = 11904.
    return { stepNum: FIRST_DIE + idx - 1 };
  }

  done(_: unknown, { data: { idx } }: DestinySelectEvent): void {
    // The player chose the steps, so they come from the event and not from the reply.
    board().go(idx, false);
  }
}

interface ResultReply {
  /** A `PlaceKind`. */
  eventType?: number;
  reward?: string;
}

export class DestinyResultCommand extends ServerCommand<DestinyResultEvent, ResultReply | undefined> {
  command = RmList.DESTINY_RESULT;

  done(reply: ResultReply | undefined): void {
    if (!reply) return;
    const { eventType = 0, reward } = reply;
    board().posStatus = 1;
    board().destinyUpdate++;
    // Without an eventType the place counts as nothing, so no reward is shown.
    if (REWARDED.includes(eventType)) ShowRwPanel.instance.show(reward);
  }
}

export class DestinyDrawCommand extends ServerCommand<DestinyDrawEvent> {
  command = RmList.DESTINY_DRAW;

  done(_: unknown, { data: { id } }: DestinyDrawEvent): void {
    // The id of a chest is its level, which is also what takedBox stores.
    ShowRwPanel.instance.show(board().chests.find(({ level }) => level === id)?.reward);
    board().takedBox.push(id);
    board().destinyUpdate++;
    HongDianData.instance.update++;
  }
}
