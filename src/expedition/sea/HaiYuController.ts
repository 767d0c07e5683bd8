/*
 * Ties the events of the sea to commands for the server and writes the answers into `HaiYuData`,
 * whose watched counters tell the views what changed. Commands about one island share
 * `IslandCommand`, which builds the island from the answer, lets the subclass react in `changed`,
 * and only then puts it into the list. Where an answer has no island, or touches more than one can
 * tell, a `HaiYuEvent` is dispatched and the whole sea is loaded again. Counts that change between
 * two such loads are kept in step by hand.
 */
import { Common } from '../../core/Common';
import { Constants } from '../../core/Constants';
import { FrontController } from '../../core/mvc/FrontController';
import type { MvcEvent } from '../../core/mvc/MvcEvent';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { RmList } from '../../core/net/RmList';
import { ServerCommand, ServerQuery } from '../../core/net/ServerCommand';
import { withPanel } from '../../core/panels';
import { lang } from '../../core/text/lang';
import { serverNow } from '../../core/time/serverNow';
import { MINUTE } from '../../core/time/units';
import { tutorial } from '../../mainscreen/guide/tutorial';
import { FriendData } from '../../social/friends/FriendData';
import { EffectUtil } from '../../ui/anim/EffectUtil';
import { ShowRwPanel } from '../../ui/popups/ShowRwPanel';
import { ErrorCode } from '../../ui/text/ErrorCode';
import { openWindow } from '../../ui/window/openWindow';
import { HaiYuData, type Happening, type HappeningEntry, type SeaReply } from './HaiYuData';
import { EventKind } from './HaiYuDefinition';
import {
  HaiYuChFEvent,
  HaiYuChFEvent1,
  HaiYuChFEvent2,
  HaiYuChFEvent3,
  HaiYuChFEvent4,
  HaiYuChFEvent5,
  HaiYuEndEvent,
  HaiYuEndEvent1,
  HaiYuEvent,
  HaiYuEventEvent,
  HaiYuEventEvent1,
  HaiYuFriendEvent,
  HaiYuFriendEvent1,
  HaiYuHeroEvent,
  HaiYuJhEvent,
  HaiYuNextEvent,
  HaiYuShXEvent,
  type Place,
} from './HaiYuEvents';
import { Island, type IslandEntry } from './IslandVo';

/**
 * Adds two popups to the names that `withPanel` knows, so that the calls below are type-checked
 * without importing the panel classes.
 */
declare module '../../core/panels' {
  interface LazyPanels {
    /** Shows how far an island was explored before, and how far it is now. */
    HaiYuJduPanel: { show(island: Island, before?: number): void };
    /** The popup with a question at sea. */
    HaiYuEvent1Panel: { answered(event: Happening, option: number): void };
  }
}

/**
 * `WOKEN` and `INVITED` are handed to `ErrorCode.addCode` as numbers, while `LEFT` is a text id
 * that has to go through `lang` first.
 */
const [WOKEN, INVITED, LEFT] = [100281, 100255, 1008181];
const MIDDLE = { x: 320, y: 420 };

const sea = () => HaiYuData.instance;

/** Plays an effect over the sea, if the player is looking at it. */
export function announce(clip: string): void {
  // The clip is dropped, not kept for later, when the window of the sea is not shown.
  if (Common.ui.shows(Constants.UI_ID_YUANZHHAIYU)) EffectUtil.playMc(clip, MIDDLE.x, MIDDLE.y);
}

class HaiYuCommand extends ServerQuery<HaiYuEvent, SeaReply | undefined> {
  command = RmList.WAR_YUANZHHAIYUCHAX;

  done(reply: SeaReply | undefined): void {
    if (!reply) return;
    const { dispatchNum = 0, updateIslandNum = 0 } = reply;
    // `take` does not set these two counts but raises `update` at its end, so they are written
    // first. A count that the answer leaves out becomes 0.
    Object.assign(sea(), { paiqianNum: dispatchNum, daoyuNum: updateIslandNum });
    sea().take(reply);
  }
}

/**
 * A command about one of the player's islands. The answer has its new state. Without one, the whole sea is loaded
 * again.
 */
abstract class IslandCommand<E extends MvcEvent<Place>> extends ServerCommand<E, IslandEntry | undefined> {
  /** A refusal may mean that another player has left the island, or that its time is over. */
  override recheck = () => new HaiYuEvent();

  done(entry: IslandEntry | undefined, { data: { pointId } }: E): void {
    if (!entry?.islandId) {
      dispatch(new HaiYuEvent());
      return;
    }
    // Has to be read before `put`, which replaces the island on this place. It is undefined if the
    // list has no island there, and then `put` leaves the list as it is.
    const before = sea().at(pointId);
    const island = Island.of(entry, pointId);
    this.changed(island, before);
    // Comes after `changed`, so that changes which a subclass makes to the island or to the counts
    // are in place when `put` raises `update`.
    sea().put(island);
  }

  /**
   * Hook for what a command does besides storing the island. While it runs, the list still holds
   * the old island.
   */
  protected changed(_island: Island, _before: Island | undefined): void {}
}

class HaiYuChFCommand extends ServerQuery<HaiYuChFEvent, IslandEntry | undefined> {
  command = RmList.WAR_YUANZHHAIYWANF;

  /**
   * Without an `inPid` the island is the player's own and goes into the list. Otherwise it belongs
   * to another player, and the answer is kept only while the player still takes part with that
   * owner. A late answer, after leaving or joining someone else, is ignored.
   */
  done(entry: IslandEntry | undefined, { data: { pointId, inPid } }: HaiYuChFEvent): void {
    if (!entry?.islandId) return;
    const island = Island.of(entry, pointId);
    if (!inPid) sea().put(island);
    else if (sea().inPid === inPid) sea().visit(island);
  }
}

class HaiYuChFCommand1 extends IslandCommand<HaiYuChFEvent1> {
  command = RmList.WAR_YUANZHHAIYPAIQ;

  protected override changed(island: Island): void {
    // The countdown shows whole minutes, until the next answer has the exact time.
    const left = Math.floor((island.endTime - serverNow()) / MINUTE);
    // With 150 seconds left, `left` is 2 and the end moves to 120 seconds from now. An end that
    // has passed becomes the present moment, and an `endTime` of 0 stays 0.
    if (island.endTime) island.endTime = serverNow() + MINUTE * Math.max(0, left);
    // Counted here until the next load of the sea brings the server's own number.
    sea().paiqianNum++;
    announce('tansuo');
    tutorial.did('island.start');
  }
}

class HaiYuChFCommand2 extends IslandCommand<HaiYuChFEvent2> {
  command = RmList.WAR_YUANZHHAIYEND;

  protected override changed(): void {
    // Takes back the one that was added when the heroes set out.
    sea().paiqianNum--;
  }
}

class HaiYuChFCommand3 extends IslandCommand<HaiYuChFEvent3> {
  command = RmList.WAR_YUANZHHAIYTASK;

  protected override changed({ isShared }: Island): void {
    sea().paiqianNum--;
    // The player's own island is finished with just a clip. A shared one also raises `effUpdate2`
    // and loads the sea again, which refreshes the data about the team.
    if (!isShared) {
      announce('tansuowancheng');
      return;
    }
    // The reward comes by mail.
    sea().effUpdate2++;
    dispatch(new HaiYuEvent());
  }
}

class HaiYuChFCommand4 extends IslandCommand<HaiYuChFEvent4> {
  command = RmList.WAR_YUANZHHAIYEWANCH;

  /**
   * Leaves `paiqianNum` alone, because the load that it asks for sets that count.
   */
  protected override changed(island: Island, before: Island | undefined): void {
    // The heroes are free for other islands now, so the sea is loaded again.
    dispatch(new HaiYuEvent());
    // A player who has left the window finds the island explored, and claims the reward with the next tap on it.
    if (!Common.ui.shows(Constants.UI_ID_YUANZHHAIYU)) return;
    // An island that was not in the list before counts as 0 explored.
    withPanel('HaiYuJduPanel', (popup) => popup.show(island, before?.percentage ?? 0));
  }
}

interface Claimed extends IslandEntry {
  award?: string;
}

class HaiYuChFCommand5 extends IslandCommand<HaiYuChFEvent5> {
  command = RmList.WAR_YUANZHHAIYRW;

  /**
   * The award is part of the raw answer, and `changed` gets only the island, so `done` itself is
   * extended.
   */
  override done(entry: Claimed | undefined, event: HaiYuChFEvent5): void {
    super.done(entry, event);
    if (entry?.award) ShowRwPanel.instance.show(entry.award);
    dispatch(new HaiYuEvent());
  }
}

class HaiYuHeroCommand extends IslandCommand<HaiYuHeroEvent> {
  command = RmList.WAR_YUANZHHAIYPAIQHEROTRUE;
  override readonly goesOut = 'newest';

  override refused(): void {
    // No island changes here, so `update` would not rise. This counter is what tells a view about
    // the refusal.
    sea().roleUpdate++;
  }
}

interface NextReply extends SeaReply {
  islandIds?: number[];
}

class HaiYuNextCommand extends ServerCommand<HaiYuNextEvent, NextReply | undefined> {
  command = RmList.WAR_YUANZHHAIYNEXT;
  /**
   * The request carries nothing from the event.
   */
  override payload = () => ({});

  done(reply: NextReply | undefined): void {
    // `sailOn` ends in `take`, but first switches the picture, notes the raised islands and raises
    // `nextUpdate`. A missing `islandIds` counts as no raised islands.
    if (reply) sea().sailOn(reply, reply.islandIds);
  }
}

class HaiYuEndCommand extends ServerCommand<HaiYuEndEvent> {
  command = RmList.WAR_YUANZHHAIYENDPANEL;

  /**
   * The answer changes nothing in the data.
   */
  done(): void {}
}

class HaiYuEndCommand1 extends ServerCommand<HaiYuEndEvent1> {
  command = RmList.WAR_YUANZHXWOEND;
  override recheck = () => new HaiYuEvent();

  done(): void {
    ErrorCode.addLanguage(lang(LEFT));
    // Sets `inPid` back to 0, so an answer about the left island that is still on its way no
    // longer passes the check in `HaiYuChFCommand`.
    sea().leaveTeam();
  }
}

class HaiYuShXCommand extends IslandCommand<HaiYuShXEvent> {
  command = RmList.WAR_YUANZHDAOYSHUAX;

  protected override changed({ posID }: Island): void {
    sea().daoyuNum++;
    // Set before the counter rises, because whoever watches `shuaxUpdate` needs the place of the
    // new island.
    sea().shuaxPos = posID;
    sea().shuaxUpdate++;
  }
}

class HaiYuJhCommand extends ServerCommand<HaiYuJhEvent> {
  command = RmList.WAR_YUANZHDAOYJH;

  done(): void {
    ErrorCode.addCode(WOKEN);
    // The answer is not read; `wake` itself sets the player's shared island to gathering, with
    // only the player on it.
    sea().wake();
  }
}

class HaiYuFriendCommand extends ServerCommand<HaiYuFriendEvent> {
  command = RmList.WAR_HAIYUYAOQFRIEND;

  done(_reply: unknown, { data }: HaiYuFriendEvent): void {
    FriendData.instance.noteInvited(data.pids);
    ErrorCode.addCode(INVITED);
  }
}

class HaiYuFriendCommand1 extends ServerCommand<HaiYuFriendEvent1> {
  command = RmList.WAR_HAIYUYAOQJIARU;

  /**
   * Only the owner's id is sent. The place and the island id stay in the event for `done`.
   */
  override payload({ data: { inPid } }: HaiYuFriendEvent1) {
    return { inPid };
  }

  done(_reply: unknown, { data: { pointId, inPid, islandId } }: HaiYuFriendEvent1): void {
    // Taken from the event, not from the answer. The end time is not known yet and becomes 0, and
    // `visited` builds a provisional island from these values until the server has sent the real
    // one.
    sea().takeTeam({ islandPoint: pointId, inPid, islandId });
    sea().haiYuFriendBol1 = true;
  }

  override opens(): void {
    openWindow(Constants.UI_ID_YUANZHHAIYU);
  }
}

class HaiYuEventCommand extends ServerCommand<HaiYuEventEvent> {
  command = RmList.WAR_COUNTRY_EVENT;
  override readonly goesOut = 'alone';
  /**
   * Holds a single event, so two requests at once on the same command would mix up their events.
   */
  private event?: Happening;

  /** Remembers the event, because the server may report its end before it answers. */
  override execute(event: HaiYuEventEvent): void {
    // Searches the list directly, because `getInfo` would leave out an event whose time has just
    // run out.
    this.event = sea().eventInfoDtoList.find(({ pos }) => pos === event.data.pos);
    super.execute(event);
  }

  done(_reply: unknown, { data: { pos, param } }: HaiYuEventEvent): void {
    const { event } = this;
    // A fight is not removed here, and nothing can be shown for a place that had no event when the
    // command went out.
    if (!event || event.type === EventKind.fight) return;
    sea().delInfo(pos);
    // For a question `param` is the number of the chosen answer, so 3 means the third. For a
    // trade, 1 shows the reward and 0 shows nothing.
    if (event.type === EventKind.question)
      withPanel('HaiYuEvent1Panel', (popup) => popup.answered(event, param));
    // The player gets a gift even after choosing to leave it.
    else if (event.type === EventKind.gift || param > 0) ShowRwPanel.instance.show(event.win_reward);
  }
}

class HaiYuEventCommand1 extends ServerCommand<HaiYuEventEvent1, HappeningEntry[] | undefined> {
  command = RmList.WAR_YUANZHEVENTEND;

  done(left: HappeningEntry[] | undefined, { data: { pos } }: HaiYuEventEvent1): void {
    // A list in the answer replaces all events, and an empty one clears them. Without a list, only
    // the event on this place goes.
    if (left) sea().takeEvents(left);
    else sea().delInfo(pos);
  }
}

/** The commands of the sea. */
export class HaiYuController extends FrontController {
  constructor() {
    super(Constants.UI_ID_YUANZHHAIYU);
    // Pairs an event class with its command. A new event of the sea needs its own line here, or
    // this controller has no command for it.
    this.addCommand(HaiYuEvent, HaiYuCommand);
    this.addCommand(HaiYuChFEvent, HaiYuChFCommand);
    this.addCommand(HaiYuChFEvent1, HaiYuChFCommand1);
    this.addCommand(HaiYuChFEvent2, HaiYuChFCommand2);
    this.addCommand(HaiYuChFEvent3, HaiYuChFCommand3);
    this.addCommand(HaiYuChFEvent4, HaiYuChFCommand4);
    this.addCommand(HaiYuChFEvent5, HaiYuChFCommand5);
    this.addCommand(HaiYuHeroEvent, HaiYuHeroCommand);
    this.addCommand(HaiYuNextEvent, HaiYuNextCommand);
    this.addCommand(HaiYuEndEvent, HaiYuEndCommand);
    this.addCommand(HaiYuEndEvent1, HaiYuEndCommand1);
    this.addCommand(HaiYuShXEvent, HaiYuShXCommand);
    this.addCommand(HaiYuJhEvent, HaiYuJhCommand);
    this.addCommand(HaiYuFriendEvent, HaiYuFriendCommand);
    this.addCommand(HaiYuFriendEvent1, HaiYuFriendCommand1);
    this.addCommand(HaiYuEventEvent, HaiYuEventCommand);
    this.addCommand(HaiYuEventEvent1, HaiYuEventCommand1);
  }
}
