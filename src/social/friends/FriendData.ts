import { Data, watched } from '../../core/mvc/Data';
import { tuning } from '../../core/tables/ConfigDefinition';
import { lang } from '../../core/text/lang';
import { DAY, HOUR, MINUTE } from '../../core/time/units';
import { only } from '../../core/util/only';
import { HongDianData, RedDot } from '../../mainscreen/HongDianData';

/** Another player in a list of friends, applications or recommendations. */
export interface FriendVo {
  pid: number;
  nickname: string;
  level: number;
  /** The player's power. */
  fightingScore: number;
  isOnline: boolean;
  /** How long the player has been offline, in ms. */
  offlineTime: number;
  /** The player's account on the channel. */
  openid?: string;
  sid?: number;
}

/** Tuning values. */
export const [MOST_FRIENDS, GIFTS_A_DAY] = [95, 275];

/** The player's friends, the applications, and the gifts of today. */
export class FriendData extends Data {
  static get instance(): FriendData {
    return only(FriendData);
  }

  list: FriendVo[] = [];
  /** Players who ask to become friends. */
  applyList: FriendVo[] = [];
  /** Whether the server has sent `applyList` yet. */
  knowsApplicants = false;
  /** Players who may become friends: recommended, or found by name. */
  introList: FriendVo[] = [];
  /** Players who were asked to become friends since the login. */
  appList = new Set<number>();
  /** Friends whose gift waits. */
  arrNum = new Set<number>();
  /** Friends who got a gift today. */
  arrNum1 = new Set<number>();
  /** Friends whose gift was received today. */
  arrNum2 = new Set<number>();

  /** Friends who were invited since the invitation popup opened. */
  invited = new Set<number>();

  /** Rises when the lists have changed. */
  @watched update = 0;
  /** Rises when the player has asked somebody to become a friend. */
  @watched addupdate = 0;
  /** Rises when somebody has asked the player. */
  @watched applied = 0;
  /** Rises when friends were invited. */
  @watched inviteUpdate = 0;

  find(pid: number | string): FriendVo | undefined {
    return this.list.find((friend) => friend.pid === Number(pid));
  }

  noteInvited(pids: readonly number[]): void {
    for (const pid of pids) this.invited.add(pid);
    this.inviteUpdate++;
  }

  delFriend(pid: number): void {
    this.list = this.list.filter((friend) => friend.pid !== pid);
  }

  delApply(pid: number): void {
    this.applyList = this.applyList.filter((player) => player.pid !== pid);
  }

  /** As many of the players as there is room for among the friends. */
  withRoom(players: readonly FriendVo[]): readonly FriendVo[] {
    return players.slice(0, Math.max(0, tuning(MOST_FRIENDS) - this.list.length));
  }

  /** Whether any friend has got no gift today. */
  getZengs(): boolean {
    return this.list.some(({ pid }) => !this.arrNum1.has(pid));
  }

  /** How many friends' gifts the player has received today. */
  getLingq(): number {
    return this.list.filter(({ pid }) => this.arrNum2.has(pid)).length;
  }

  /** Whether the player may receive another gift today. */
  get mayReceive(): boolean {
    return this.getLingq() < tuning(GIFTS_A_DAY);
  }

  /** Whether any friend's gift waits. */
  getLingq1(): boolean {
    return this.list.some(({ pid }) => this.arrNum.has(pid) && !this.arrNum2.has(pid));
  }

  /** Whether a gift waits that the player may still receive today. */
  getLingq2(): boolean {
    return (this.mayReceive && this.getLingq1()) || HongDianData.instance.getState(RedDot.friendGifts);
  }
}

const ONLINE = { text: 1003801, color: 0x148711 };
const AWAY = 0x886640;
const LONG_AWAY = 1003824;

const AGES = [
  { below: HOUR, unit: MINUTE, text: 1003802 },
  { below: DAY, unit: HOUR, text: 1003803 },
  { below: 7 * DAY, unit: DAY, text: 1003804 },
];

/** Says that a player is online, or how long ago they were. */
export function lastSeen({ isOnline, offlineTime }: Pick<FriendVo, 'isOnline' | 'offlineTime'>): {
  text: string;
  color: number;
} {
  if (isOnline) return { text: lang(ONLINE.text), color: ONLINE.color };
  const age = AGES.find(({ below }) => offlineTime < below);
  // The client's clock may be a little behind, which gives a negative time.
  const text = age ? lang(age.text, Math.ceil(Math.max(0, offlineTime) / age.unit)) : lang(LONG_AWAY);
  return { text, color: AWAY };
}
