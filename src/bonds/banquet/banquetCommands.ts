/*
 * Sends the banquet requests and writes the replies into `BanquetData`, from which the panels
 * draw. Replies with seats go through `takeIn`, and the command then raises a counter such as
 * `yhupdate`, last of all, so that listeners find complete data. After several kinds of refusal a
 * fresh query follows, because the player's view may be out of date. A `pid` of 0 stands for the
 * player's own banquet.
 */
import { BossData } from '../../campaign/BossData';
import type { ICommand } from '../../core/mvc/ICommand';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { RmList } from '../../core/net/RmList';
import { PageQuery, ServerCommand, ServerQuery } from '../../core/net/ServerCommand';
import { panel } from '../../core/panels';
import { ItemDefinition } from '../../core/tables/ItemDefinition';
import { UnitDefinition } from '../../core/tables/UnitDefinition';
import { serverNow } from '../../core/time/serverNow';
import { after } from '../../engine';
import { RoleData } from '../../heroes/RoleData';
import { HongDianData } from '../../mainscreen/HongDianData';
import { SingleRoleData } from '../../social/profile/SingleRoleData';
import { firstOf } from '../../ui/cells/things';
import { ShowRwPanel } from '../../ui/popups/ShowRwPanel';
import { GetGameTishiPanel } from '../../ui/prompts/GetGameTishiPanel';
import { askTries, triesUsed } from '../../ui/tries/counters';
import {
  BanquetData,
  type BanquetLog,
  type Host,
  hasEnough,
  INVITATIONS,
  Invited,
  type JiBanRoles,
  stranger,
} from './BanquetData';
import {
  type JiBanchargeEvent1,
  JiBanYhEvent,
  type JiBanYhEvent1,
  type JiBanYhEvent2,
  type JiBanYhEvent3,
  type JiBanYhEvent4,
  JiBanYhEvent5,
  type JiBanYhEvent6,
  type JiBanYhEvent7,
} from './BanquetEvents';

const SEEN_OFF = 1008285;
/** The notice type for a gift from a friend. It is shown `NAME_COMES` ms later, when the friend's name has arrived. */
const BROUGHT = 11;
const NAME_COMES = 200;

/** The seats of a banquet, and the player's chests. */
export interface BanquetReply {
  heroInfos?: JiBanRoles[];
  sendAwards?: number[];
  sendValue?: number;
}

/**
 * Fills the gaps in a seat from the server: `{ heroId: 203, skinId: 1 }` gets 0 for favour and
 * award. Without a `skinId` the seat counts as empty.
 */
const nobody: JiBanRoles = { heroId: 0, skinId: 0, heartBeat: 0, heartBeatAward: 0 };

/** Stores the seats of a banquet and the player's chests. */
function takeIn(host: number, { heroInfos = [], sendAwards = [], sendValue = 0 }: BanquetReply): void {
  // Raises none of the banquet's own counters, because the callers announce the change with
  // different ones.
  const banquet = BanquetData.instance;
  banquet.seat(
    host,
    heroInfos.map((seat) => ({ ...nobody, ...seat })),
  );
  // A reply without these fields clears the old values, since the defaults are an empty list and
  // 0.
  banquet.rwList = sendAwards;
  banquet.rwnum = Number(sendValue);
  // Must follow `seat`, so that the choice is made with the new seats in place.
  banquet.chooseGuest();
  HongDianData.instance.update++;
}

export class JiBanYhCommand extends ServerQuery<
  JiBanYhEvent,
  (BanquetReply & { banquetHeroIdNumMap?: Record<number, Invited> }) | undefined
> {
  command = RmList.WAR_JIBANYANHCHAX;
  /** After a refusal, requests the friends with a banquet again, because the friendship may have ended. */
  override recheck = () => new JiBanYhEvent5();

  done(
    reply: (BanquetReply & { banquetHeroIdNumMap?: Record<number, Invited> }) | undefined,
    event: JiBanYhEvent,
  ) {
    if (!reply) return;
    const banquet = BanquetData.instance;
    const { pid } = event.data;
    // The map describes the player's own heroes, so a reply about a friend's banquet must not
    // replace it. The copy turns a missing map into an empty one, to which `JiBanYhCommand1` can
    // add entries.
    if (pid === 0) banquet.banquetHeroIdNumMap = { ...reply.banquetHeroIdNumMap };
    takeIn(pid, reply);
    banquet.yhupdate++;
  }

  /** If the player is not let in at a friend's banquet, returns to their own. */
  override refused({ data: { pid } }: JiBanYhEvent): void {
    const banquet = BanquetData.instance;
    // The player may have moved on before the refusal arrives, and then the banquet now on screen
    // stays.
    if (pid && pid === banquet.host) banquet.visit();
  }
}

export class JiBanYhCommand1 extends ServerCommand<JiBanYhEvent1, BanquetReply | undefined> {
  command = RmList.WAR_JIBANYANHROLE;

  done(reply: BanquetReply | undefined, { data: { heroPids } }: JiBanYhEvent1): void {
    if (!reply) return;
    const banquet = BanquetData.instance;
    // Counts the heroes in the request: three heroes use three invitations.
    triesUsed(INVITATIONS, heroPids.length);
    // Has to happen before `yhupdate`, because `JiBanRolePanel` uses this map to drop seated
    // heroes from its selection.
    for (const heroId of heroPids) banquet.banquetHeroIdNumMap[heroId] = Invited.seated;
    takeIn(0, reply);
    banquet.yhupdate++;
  }

  override refused(): void {
    // Both the number of invitations and the seats may be out of date after a refusal, so both are
    // requested.
    askTries(INVITATIONS);
    dispatch(new JiBanYhEvent({ pid: 0 }));
  }
}

export class JiBanYhCommand2 extends ServerCommand<JiBanYhEvent2, BanquetReply | undefined> {
  command = RmList.WAR_JIBANYANHROLERW;
  /** After a refusal, requests the seats again, because the guest may have left. */
  override recheck = ({ data: { pid } }: JiBanYhEvent2) => new JiBanYhEvent({ pid });

  done(reply: BanquetReply | undefined, { data: { heroId, itemId, pid } }: JiBanYhEvent2): void {
    if (!reply) return;
    const banquet = BanquetData.instance;
    // A gift is worth the amount of the first reward in its item row, or 0 if there is none.
    const worth = firstOf(ItemDefinition.instance.row(itemId).reward)?.num ?? 0;
    if (pid) banquet.valueSum += worth;
    // The friend's sum grows only while that friend is still the current one. A gift worth 2
    // raises a `value` of 3 to 5.
    if (pid && banquet.jibanFriend?.pid === pid) banquet.jibanFriend.value += worth;
    takeIn(pid, reply);
    // The seats are stored in any case, but the gift is announced only if its banquet is still the
    // current one. `given` is set before the counter, so that listeners find it.
    if (pid !== banquet.host) return;
    banquet.given = { heroId, itemId };
    banquet.yhupdate2++;
  }
}

interface Present extends BanquetReply {
  award?: string;
}

export class JiBanYhCommand3 extends ServerCommand<JiBanYhEvent3, Present | undefined> {
  command = RmList.WAR_JIBANYANHREWARD;
  override recheck = () => new JiBanYhEvent({ pid: 0 });

  done(reply: Present | undefined): void {
    if (!reply) return;
    ShowRwPanel.instance.show(reply.award);
    takeIn(0, reply);
    BanquetData.instance.yhupdate++;
  }
}

export class JiBanYhCommand4 extends ServerCommand<JiBanYhEvent4, Present | undefined> {
  command = RmList.WAR_JIBANYANHREWARDLQ;

  done(reply: Present | undefined, { data: { pid } }: JiBanYhEvent4): void {
    if (!reply) return;
    ShowRwPanel.instance.show(reply.award);
    takeIn(pid, reply);
    // Unlike `JiBanYhCommand3`, this stores the seats under the `pid` of the event and signals
    // through `yhupdate3`, so a listener to `yhupdate` alone is not told.
    BanquetData.instance.yhupdate3++;
  }
}

interface HostEntry extends Partial<Host> {
  friendInfo?: Partial<Host> & { roleBaseInfoDto?: Partial<Host> };
}

interface HostsReply {
  valueSum?: number;
  FetterBanquetFriendInfo?: HostEntry[];
}

function hostOf({ friendInfo = {}, ...entry }: HostEntry): Host {
  // Takes the nested record out, so that its fields are merged below instead of the object itself
  // ending up in the host.
  const { roleBaseInfoDto, ...friend } = friendInfo;
  // Later spreads win: the role info overrides the friend, the friend overrides the entry, and
  // `stranger` supplies what all of them lack.
  const host = { ...stranger, ...entry, ...friend, ...roleBaseInfoDto };
  // For offline friends the server sends when they left, but rows show how long ago that was.
  return host.isOnline ? host : { ...host, offlineTime: serverNow() - host.offlineTime };
}

/** Most guests first, then friends who can still get gifts, then friends who are online. */
function byGuests(a: Host, b: Host): number {
  // Each `||` goes on to the next rule only on a tie. `hasEnough` is subtracted the other way
  // round, so that false comes first. Among equals, online friends are ordered by `pid` and
  // offline ones by the shortest absence, 60 before 600.
  return (
    b.heroNum - a.heroNum ||
    Number(hasEnough(a)) - Number(hasEnough(b)) ||
    Number(b.isOnline) - Number(a.isOnline) ||
    (a.isOnline ? a.pid - b.pid : a.offlineTime - b.offlineTime)
  );
}

export class JiBanYhCommand5 extends ServerQuery<JiBanYhEvent5, HostsReply | undefined> {
  command = RmList.WAR_JIBANYANHFRIEND;

  done(reply: HostsReply | undefined): void {
    if (!reply) return;
    const banquet = BanquetData.instance;
    const entries = reply.FetterBanquetFriendInfo;
    banquet.valueSum = Number(reply.valueSum ?? 0);
    // `hostOf` runs before the sort, because `byGuests` compares lengths of absence, not points in
    // time. Anything but an array gives an empty list.
    banquet.hosts = Array.isArray(entries) ? entries.map(hostOf).sort(byGuests) : [];
    // Converted because the strict comparison below would never match a `pid` held as a string.
    const own = Number(RoleData.instance.pid);
    SingleRoleData.instance.getsinglexx(banquet.hosts.map(({ pid }) => pid).filter((pid) => pid !== own));
    banquet.yhupdate1++;
  }
}

export class JiBanYhCommand6 extends PageQuery<JiBanYhEvent6, { logs?: BanquetLog[] } | undefined> {
  command = RmList.WAR_JIBANYANHRZH;

  done(reply: { logs?: BanquetLog[] } | undefined): void {
    // An empty reply is not skipped here: it clears the entries and still raises the counter, so
    // the guest book can show that there are none.
    BanquetData.instance.logs = reply?.logs ?? [];
    BanquetData.instance.logupdate++;
  }
}

export class JiBanYhCommand7 extends ServerCommand<JiBanYhEvent7> {
  command = RmList.WAR_JIBANYANHEEND;
  override recheck = () => new JiBanYhEvent({ pid: 0 });

  done(_: unknown, { data: { heroId } }: JiBanYhEvent7): void {
    // Without a registered `ErrorCode` panel the message is skipped, and the requests below still
    // go out.
    panel('ErrorCode')?.addLanguage(SEEN_OFF, UnitDefinition.instance.getHero(heroId).name);
    // The reply is not read, so the seats and the number of invitations are both requested again.
    dispatch(new JiBanYhEvent({ pid: 0 }));
    BossData.instance.reqNum([INVITATIONS]);
  }
}

/** Updates the player's own banquet after a push, and shows a notice if a friend has given a gift. */
export class JiBanChangeCommand1 implements ICommand<JiBanchargeEvent1> {
  execute({ data }: JiBanchargeEvent1): void {
    if (!data) return;
    const pid = Number(data.snedPid ?? 0);
    takeIn(0, data);
    BanquetData.instance.yhupdate++;
    // Without a sender the push only updates the seats and chests, with no notice.
    if (!pid) return;
    SingleRoleData.instance.getsinglexx([pid]);
    after(NAME_COMES, () => GetGameTishiPanel.instance.show(pid, BROUGHT, pid));
  }
}
