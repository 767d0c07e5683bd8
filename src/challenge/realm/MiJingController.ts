/*
 * Carries the player's actions in the secret realm to the server and stores the outcome in
 * `MiJingData`, whose watched counters tell the views to redraw. Commands also set off one another
 * through events: the chapter query leads to the map query, and a new chapter or the result of an
 * event also asks for the heroes' health. State is written before a counter rises or a further
 * event goes out, so that whoever reacts finds the new values. The controller at the end ties the
 * events to their commands.
 */
import { Constants } from '../../core/Constants';
import { FrontController } from '../../core/mvc/FrontController';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { RmList } from '../../core/net/RmList';
import { ServerCommand, ServerQuery } from '../../core/net/ServerCommand';
import { withPanel } from '../../core/panels';
import { UnitDefinition } from '../../core/tables/UnitDefinition';
import { lang } from '../../core/text/lang';
import { HongDianData } from '../../mainscreen/HongDianData';
import { thingsOf } from '../../ui/cells/things';
import { ShowRwPanel } from '../../ui/popups/ShowRwPanel';
import { ErrorCode } from '../../ui/text/ErrorCode';
import { type Health, type MapReply, MiJingData, type WalkReply } from './MiJingData';
import { MiJingEffDefinition } from './MiJingEffDefinition';
import {
  MiJingChFEvent,
  MiJingEvent,
  MiJingEvent1,
  MiJingEvent2,
  MiJingEvent3,
  MiJingFriendEvent1,
  MiJingFriendEvent2,
  MiJingKzhEvent,
  MiJingMoveEvent,
  MiJingRoleHpEvent,
  MiJingStageEvent,
  MiJingXzEvent,
  MiJingZhdEvent,
} from './MiJingEvents';
import { MiJingShJDefinition } from './MiJingShJDefinition';
import { PointKind } from './MiJingWfDefinition';
import { helpFriend } from './realmBattle';

/**
 * Merges the popup into the list of lazy panels, so that `withPanel` accepts its name and knows
 * its `show`.
 */
declare module '../../core/panels' {
  interface LazyPanels {
    /** The popup with the result of an event. */
    MiJingTshPanel2: { show(text: string): void };
  }
}

const INVITED = 100255;
const HEALED = 1007739;

interface ChapterReply extends MapReply {
  endTime?: number;
}

/** Loads which chapter is under way, and then its map. */
class MiJingCommand1 extends ServerQuery<MiJingEvent1, ChapterReply> {
  command = RmList.WAR_MIJINGZHJIECHAX;

  /**
   * A reply without a stage means that no run is under way. An empty reply therefore counts as
   * stage 0 at difficulty 1.
   */
  done({ stage = 0, type = 1, typeMap = {}, endTime = 0 }: ChapterReply = {}): void {
    const realm = MiJingData.instance;
    Object.assign(realm, { type1: type, listObj: typeMap, endTime, startNum: stage });
    // `update` rises either way: here by way of the map query, whose answer goes through `enter`,
    // and otherwise directly below.
    if (stage) dispatch(new MiJingEvent());
    else {
      // Drops the points of the last run before `update` tells the watchers to look.
      realm.allList = [];
      realm.update++;
    }
    HongDianData.instance.update++;
  }
}

class MiJingCommand extends ServerQuery<MiJingEvent, MapReply> {
  command = RmList.WAR_MIJINGCHAX;

  done(map: MapReply): void {
    // `enter` also clears the gate and the reachable points if the answer leaves them out, so
    // nothing remains from an earlier map.
    MiJingData.instance.enter(map);
  }
}

class MiJingStageCommand extends ServerCommand<MiJingStageEvent> {
  command = RmList.WAR_MIJINGZHANGJ;

  done(_reply: unknown, { data: { stage, type } }: MiJingStageEvent): void {
    // The chapter and difficulty come from the event, not from the answer. They must be in place
    // before the map arrives, because its points are looked up by both, and the map reply may omit
    // them.
    Object.assign(MiJingData.instance, { type1: type, startNum: stage });
    HongDianData.instance.update++;
    dispatch(new MiJingEvent());
    dispatch(new MiJingRoleHpEvent());
  }
}

/** Goes through the gate. The answer is the map of the next chapter. */
class MiJingCommand2 extends ServerCommand<MiJingEvent2, MapReply> {
  command = RmList.WAR_MIJINGXIAZHANG;

  done(map: MapReply): void {
    MiJingData.instance.enter(map);
    dispatch(new MiJingRoleHpEvent());
  }
}

class MiJingMoveCommand extends ServerCommand<MiJingMoveEvent, WalkReply | undefined> {
  command = RmList.WAR_MIJINGYDONG;

  done(walk: WalkReply | undefined): void {
    // Without a walk in the answer, the player's place and `moveChange` stay as they were.
    if (walk) MiJingData.instance.takeWalk(walk);
  }
}

/** The result of an event without a fight. */
interface Found extends MapReply {
  /**
   * The reward for `ShowRwPanel`. A chance meeting has its own `res`, which goes into the text of
   * the popup.
   */
  res?: string;
  random?: Chance;
}

/** A chance meeting: its reward, or the hero who joins, and whether the heroes were healed as well. */
interface Chance {
  randomId: number;
  res?: string;
  heroId?: number;
  type?: number;
}

/** The points that have their own text for the result. */
const TALKS: readonly (number | undefined)[] = [PointKind.traveller, PointKind.hermit, PointKind.summons];

/**
 * Builds the text from a template. Names of things fill the first gap, joined by commas, and the
 * hero's name takes it only if there are no things. A `type` other than 0 adds the words about
 * healing in the second gap.
 */
function wordsOf({ randomId, res, heroId, type }: Chance, at: number): string {
  const point = MiJingData.instance.getShJian(at);
  // A point that is not on the map has no id, so it falls through to the table row for `randomId`.
  const text = TALKS.includes(point?.id) ? point?.talk2 : MiJingShJDefinition.instance.row(randomId).talk;
  const things = thingsOf(res).map(({ name }) => name);
  const hero = heroId ? UnitDefinition.instance.getHero(heroId).name : '';
  return lang(text ?? '', things.join(',') || hero, type ? lang(HEALED) : '');
}

class MiJingChFCommand extends ServerCommand<MiJingChFEvent, Found> {
  command = RmList.WAR_MIJINGSHIJIANCHF;

  /** The text about the result. */
  private words = '';

  done({ res, random, ...map }: Found = {}, { data }: MiJingChFEvent): void {
    const realm = MiJingData.instance;
    if (res) ShowRwPanel.instance.show(res);
    // The text needs the point as it was. The new map no longer has the event.
    if (random) this.words = wordsOf(random, data.endPoint);
    // `map` holds what is left of the reply without `res` and `random`. An omitted list of points
    // keeps the old one.
    realm.takeMap(map);
    realm.update++;
    // Asks for the chapter again, since the event may have changed the run. If one is still under
    // way, its map follows.
    dispatch(new MiJingEvent1());
    dispatch(new MiJingRoleHpEvent());
  }

  override opens(): void {
    // Relies on `done` having stored the text. Without a chance meeting it is empty and no popup
    // appears.
    if (this.words) withPanel('MiJingTshPanel2', (popup) => popup.show(this.words));
  }
}

class MiJingCommand3 extends ServerCommand<MiJingEvent3, MapReply & { award?: string }> {
  command = RmList.WAR_MIJINGMIAOSHA;

  done({ award = '', ...map }: MapReply & { award?: string } = {}): void {
    const realm = MiJingData.instance;
    realm.takeMap(map);
    // `reward` is not watched itself, so it must be set before `effChange` rises.
    realm.reward = award;
    realm.effChange++;
  }
}

class MiJingXzCommand extends ServerCommand<MiJingXzEvent> {
  command = RmList.WAR_MIJINGQIANGHXZ;

  done(_reply: unknown, { data }: MiJingXzEvent): void {
    // The answer carries nothing that is used here. The buff is looked up by the id in the event.
    MiJingData.instance.taken = MiJingEffDefinition.instance.getVo(data.id);
    dispatch(new MiJingEvent());
  }
}

class MiJingKzhCommand extends ServerQuery<MiJingKzhEvent, number[]> {
  command = RmList.WAR_MIJINGKEZHICHAX;

  done(buffs: number[] = []): void {
    const realm = MiJingData.instance;
    // The server sends only ids, and the table supplies the rest. A missing answer leaves an empty
    // list.
    realm.kzhList = buffs.map((id) => MiJingEffDefinition.instance.row(id));
    realm.kzhUpdate++;
  }
}

class MiJingRoleHpCommand extends ServerQuery<MiJingRoleHpEvent, { herInfoMap?: Record<number, Health> }> {
  command = RmList.WAR_HEROSCHAX;
  override payload = () => ({});

  done({ herInfoMap = {} }: { herInfoMap?: Record<number, Health> } = {}): void {
    // Replaces the whole record. A hero missing from the answer then counts as having 0 of 1
    // health.
    MiJingData.instance.roleHplist = herInfoMap;
    MiJingData.instance.roleUpdate++;
  }
}

class MiJingFriendCommand1 extends ServerQuery<MiJingFriendEvent1, number[]> {
  command = RmList.WAR_MIJINGFRIENDCHAX;

  done(called: number[] = []): void {
    MiJingData.instance.friendList1 = called;
    MiJingData.instance.friendUpdate++;
  }
}

class MiJingFriendCommand2 extends ServerCommand<MiJingFriendEvent2> {
  command = RmList.WAR_MIJINGFRIENDLIST;

  done(_reply: unknown, { data }: MiJingFriendEvent2): void {
    const realm = MiJingData.instance;
    // Merges without duplicates: friends 1 and 2 called before, and 2 and 3 now, give 1, 2 and 3.
    realm.friendList1 = [...new Set([...realm.friendList1, ...data.uids])];
    realm.friendUpdate++;
    ErrorCode.addCode(INVITED);
  }
}

/** Asks whether the friend's boss is still there, and then opens the line-up against it. */
class MiJingZhdCommand extends ServerCommand<MiJingZhdEvent> {
  command = RmList.WAR_MIJINGFRIENDZHAND;

  override payload({ data }: MiJingZhdEvent) {
    // Only the id of the event is sent. Its stage and difficulty stay behind for `opens`.
    return { id: data.id, type: 2 };
  }

  /**
   * Nothing to store: the line-up needs only what the event already holds.
   */
  done(): void {}

  override opens(_reply: unknown, { data: { id, stage, hard } }: MiJingZhdEvent): void {
    helpFriend(id, stage, hard);
  }
}

/** Everything that the player does in the secret realm. */
export class MiJingController extends FrontController {
  constructor() {
    super(Constants.UI_ID_COPY);
    this.addCommand(MiJingStageEvent, MiJingStageCommand);
    this.addCommand(MiJingEvent, MiJingCommand);
    this.addCommand(MiJingEvent1, MiJingCommand1);
    this.addCommand(MiJingEvent2, MiJingCommand2);
    this.addCommand(MiJingEvent3, MiJingCommand3);
    this.addCommand(MiJingMoveEvent, MiJingMoveCommand);
    this.addCommand(MiJingChFEvent, MiJingChFCommand);
    this.addCommand(MiJingXzEvent, MiJingXzCommand);
    this.addCommand(MiJingKzhEvent, MiJingKzhCommand);
    this.addCommand(MiJingRoleHpEvent, MiJingRoleHpCommand);
    this.addCommand(MiJingFriendEvent1, MiJingFriendCommand1);
    this.addCommand(MiJingFriendEvent2, MiJingFriendCommand2);
    this.addCommand(MiJingZhdEvent, MiJingZhdCommand);
  }
}
