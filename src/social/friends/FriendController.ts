import { Channel } from '../../core/boot/Channel';
import { page } from '../../core/boot/page';
import { Constants } from '../../core/Constants';
import { FrontController } from '../../core/mvc/FrontController';
import type { ICommand } from '../../core/mvc/ICommand';
import type { MvcEvent } from '../../core/mvc/MvcEvent';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { type CommandNumber, RmList } from '../../core/net/RmList';
import { ServerCommand, ServerQuery } from '../../core/net/ServerCommand';
import { serverNow } from '../../core/time/serverNow';
import { DAY } from '../../core/time/units';
import { MaoXianData } from '../../expedition/adventure/MaoXianData';
import { RoleData } from '../../heroes/RoleData';
import { HongDianData, RedDot } from '../../mainscreen/HongDianData';
import { ErrorCode } from '../../ui/text/ErrorCode';
import { SingleRoleData } from '../profile/SingleRoleData';
import { FriendData, type FriendVo } from './FriendData';
import {
  Friend80Event,
  FriendApplyEvent,
  FriendApplyInfoEvent,
  FriendChaXEvent,
  FriendDelEvent,
  FriendEvent,
  FriendFindEvent,
  FriendIntroEvent,
  FriendLingQEvent,
  FriendLingQEvent1,
  FriendOperateEvent,
  FriendSongLEvent,
  FriendSongLEvent1,
  Reply,
} from './FriendEvents';

const ASKED = 1003828;
const REMOVED = 1003830;
const BECAME_FRIEND = 1003832;
const GIFT_SENT = 100160;
const GIFT_RECEIVED = 100159;

type Entry = FriendVo & { roleBaseInfoDto?: Partial<FriendVo> };

/**
 * The server's `offlineTime` is the moment when a friend left. For other players it may be that, or the time since
 * then.
 */
const since = (moment: number) => serverNow() - moment;
const LONGEST = 10_000 * DAY;
const sinceOrFor = (told: number) => (told > LONGEST ? since(told) : told);

/** The players in an answer, or nothing if the answer is no list. */
function playersOf(entries: Entry[] | object, awayFor = sinceOrFor): FriendVo[] | undefined {
  if (!Array.isArray(entries)) return undefined;
  const unknown = { fightingScore: 0, isOnline: false, offlineTime: 0 };
  const players = (entries as Entry[]).map(({ roleBaseInfoDto, ...entry }) => {
    const player = { ...unknown, ...entry, ...roleBaseInfoDto };
    return { ...player, offlineTime: awayFor(player.offlineTime) };
  });
  const own = Number(RoleData.instance.pid);
  SingleRoleData.instance.getsinglexx(players.map(({ pid }) => pid).filter((pid) => pid !== own));
  return players;
}

/** Players who are online come first, then those who left last. */
const order = (a: FriendVo, b: FriendVo) =>
  Number(b.isOnline) - Number(a.isOnline) || (a.isOnline ? a.pid - b.pid : a.offlineTime - b.offlineTime);

class FriendCommand extends ServerQuery<FriendEvent, Entry[] | object> {
  command = RmList.FRIEND_INFO;

  done(entries: Entry[] | object): void {
    const friends = playersOf(entries, since);
    if (!friends) return;
    FriendData.instance.list = friends.sort(order);
    FriendData.instance.update++;
  }
}

/** Loads players who may become friends: recommended ones, or the results of a search by name. */
class FriendIntroCommand extends ServerQuery<MvcEvent, Entry[] | object> {
  command: CommandNumber = RmList.FRIEND_INTRO;

  done(entries: Entry[] | object): void {
    const players = playersOf(entries);
    if (!players) return;
    FriendData.instance.introList = players;
    FriendData.instance.update++;
  }
}

class FriendFindCommand extends FriendIntroCommand {
  override command = RmList.FRIEND_FIND;
}

class FriendApplyInfoCommand extends ServerQuery<FriendApplyInfoEvent, Entry[] | object> {
  command = RmList.FRIEND_APPLY_LIST;

  done(entries: Entry[] | object): void {
    const players = playersOf(entries);
    if (!players) return;
    Object.assign(FriendData.instance, { applyList: players, knowsApplicants: true });
    showApplications();
  }
}

/** Shows the applications. The tab has a dot as long as there are any. */
function showApplications(): void {
  const dots = HongDianData.instance;
  if (FriendData.instance.applyList.length === 0) dots.delHongdian(RedDot.friendRequests);
  else if (!dots.getState(RedDot.friendRequests)) dots.hongDianList.push(RedDot.friendRequests);
  dots.update++;
  FriendData.instance.update++;
}

class FriendApplyCommand extends ServerCommand<FriendApplyEvent> {
  command = RmList.FRIEND_APPLY;

  override execute(event: FriendApplyEvent): void {
    whoMayBeAsked(event.data ?? [], (players) => {
      if (players.length > 0) super.execute(new FriendApplyEvent(players));
    });
  }

  override payload({ data = [] }: FriendApplyEvent) {
    return { pidArr: data.map(({ pid }) => pid) };
  }

  done(_reply: unknown, { data = [] }: FriendApplyEvent): void {
    for (const { pid } of data) FriendData.instance.appList.add(pid);
    FriendData.instance.addupdate++;
    ErrorCode.addLanguage(ASKED);
  }
}

const BLOCKED = 'ブラックリストに登録されているため、友達追加できません。';

/** A function on the page of one publisher. It knows whom the player has blocked there. */
type IsIgnored = (
  player: { target?: string; pid: number },
  answer: (result?: { ignore: boolean; pid: number }) => void,
) => void;

/** Leaves out players whom the player has blocked, and calls `then` once with the others. */
function whoMayBeAsked(
  players: NonNullable<FriendApplyEvent['data']>,
  then: (players: NonNullable<FriendApplyEvent['data']>) => void,
): void {
  const { nt_isignore: isIgnored } = globalThis as { nt_isignore?: IsIgnored };
  if (page.JPpf !== 'G' || !isIgnored) {
    then(players);
    return;
  }
  let open = players.length;
  const free: (typeof players)[number][] = [];
  for (const player of players)
    isIgnored({ target: player.openid, pid: player.pid }, (result) => {
      if (result && !result.ignore) free.push(player);
      else ErrorCode.addLanguage(BLOCKED);
      if (--open === 0) then(free);
    });
}

class FriendOperateCommand extends ServerCommand<FriendOperateEvent> {
  command = RmList.FRIEND_OPERATE;

  override payload({ players, reply }: FriendOperateEvent) {
    return { type: reply, pidArr: players.map(({ pid }) => pid) };
  }

  done(_reply: unknown, { players, reply }: FriendOperateEvent): void {
    const friends = FriendData.instance;
    for (const player of players) {
      friends.delApply(player.pid);
      if (reply !== Reply.accept) continue;
      if (!friends.find(player.pid)) friends.list = [...friends.list, player];
      ErrorCode.addLanguage(BECAME_FRIEND, player.nickname);
    }
    showApplications();
  }

  /**
   * A refusal may mean that the other player is a friend by now, because they accepted an application of this player.
   */
  override recheck = () => new FriendApplyInfoEvent();
}

class FriendDelCommand extends ServerCommand<FriendDelEvent> {
  command = RmList.FRIEND_DEL;

  done(_reply: unknown, { data }: FriendDelEvent): void {
    for (const pid of data.pidArr) FriendData.instance.delFriend(pid);
    FriendData.instance.update++;
    ErrorCode.addLanguage(REMOVED);
  }
}

interface Gifts {
  /** The player's friendship points. */
  pp?: number;
  /** Friends whose gift waits, friends who got one today, and friends whose gift was received today. */
  log?: number[];
  sendPids?: number[];
  aw?: number[];
}

class FriendChaXCommand extends ServerQuery<FriendChaXEvent, Gifts> {
  command = RmList.FRIEND_CHAXUN;
  override payload = () => ({});

  done({ pp, log, sendPids, aw }: Gifts = {}): void {
    const friends = FriendData.instance;
    const pids = (told: readonly (number | string)[] = []) => new Set(told.map(Number));
    friends.arrNum = pids(log);
    friends.arrNum1 = pids(sendPids);
    friends.arrNum2 = pids(aw);
    if (pp) RoleData.instance.friendly = pp;
    HongDianData.instance.delHongdian(RedDot.friendLog);
    MaoXianData.instance.liwupdate++;
    HongDianData.instance.update++;
  }
}

class FriendSongLCommand extends ServerCommand<FriendSongLEvent> {
  command = RmList.FRIEND_ZENGSONG;
  /** A refusal may mean that the other player has ended the friendship. */
  override recheck = () => new FriendEvent();

  done(_reply: unknown, { data }: FriendSongLEvent): void {
    FriendData.instance.arrNum1.add(data.id);
    ErrorCode.addCode(GIFT_SENT);
    MaoXianData.instance.songliwupdate++;
  }
}

class FriendLingQCommand extends ServerCommand<FriendLingQEvent> {
  command = RmList.FRIEND_LINGQU;
  override recheck = () => new FriendEvent();

  done(_reply: unknown, { data }: FriendLingQEvent): void {
    const { arrNum, arrNum2 } = FriendData.instance;
    arrNum.delete(data.id);
    arrNum2.add(data.id);
    ErrorCode.addCode(GIFT_RECEIVED);
    MaoXianData.instance.songliwupdate++;
    HongDianData.instance.update++;
  }
}

/**
 * Sends a gift to all friends, or receives those of all. The answer doesn't name them, so the gifts are loaded again.
 */
class FriendSongLCommand1 extends ServerCommand {
  command: CommandNumber = RmList.FRIEND_ONEZENGS;
  protected readonly told: number = GIFT_SENT;

  override payload = () => ({});

  done(): void {
    ErrorCode.addCode(this.told);
    dispatch(new FriendChaXEvent());
  }
}

class FriendLingQCommand1 extends FriendSongLCommand1 {
  override command = RmList.FRIEND_ONELINGQ;
  protected override readonly told = GIFT_RECEIVED;
}

/** Reports the player's 80th friend to the phone app. */
class Friend80Command implements ICommand<Friend80Event> {
  execute(): void {
    Channel.startFun('getNativeFun', 'customevent_friend');
  }
}

/** Loads and changes the player's friends, applications and gifts. */
export class FriendController extends FrontController {
  constructor() {
    super(Constants.UI_ID_FRIEND);
    this.addCommand(FriendEvent, FriendCommand);
    this.addCommand(FriendIntroEvent, FriendIntroCommand);
    this.addCommand(FriendFindEvent, FriendFindCommand);
    this.addCommand(FriendApplyEvent, FriendApplyCommand);
    this.addCommand(FriendApplyInfoEvent, FriendApplyInfoCommand);
    this.addCommand(FriendOperateEvent, FriendOperateCommand);
    this.addCommand(FriendDelEvent, FriendDelCommand);
    this.addCommand(FriendSongLEvent, FriendSongLCommand);
    this.addCommand(FriendSongLEvent1, FriendSongLCommand1);
    this.addCommand(FriendLingQEvent, FriendLingQCommand);
    this.addCommand(FriendLingQEvent1, FriendLingQCommand1);
    this.addCommand(FriendChaXEvent, FriendChaXCommand);
    this.addCommand(Friend80Event, Friend80Command);
  }
}
