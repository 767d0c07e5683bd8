import { BossData } from '../../campaign/BossData';
import { Data, watched } from '../../core/mvc/Data';
import { tuning } from '../../core/tables/ConfigDefinition';
import { Fun } from '../../core/tables/Fun';
import { FunVo } from '../../core/tables/FunVo';
import { TaskBoxDefinition, type TaskBoxVo } from '../../core/tables/TaskBoxDefinition';
import { UnitDefinition } from '../../core/tables/UnitDefinition';
import { only } from '../../core/util/only';
import type { HeroVo } from '../../heroes/HeroVo';
import { RoleData } from '../../heroes/RoleData';
import type { FriendVo } from '../../social/friends/FriendData';

/** The counter for today's invitations. */
export const INVITATIONS = 108;
/** Type of the banquet's chests in the table. */
const BOXES = 18;
/** Tuning values: the highest favour of a guest, and the favour needed for each present. */
export const MOST = 386;
const STEP = 388;
export const SEATS = 4;

/** A seat at a banquet. It is free while `skinId` is 0. */
export interface JiBanRoles {
  /** Table id of the guest, and the skin that they wear. */
  heroId: number;
  skinId: number;
  /** The guest's favour, and how many presents the player has claimed. */
  heartBeat: number;
  heartBeatAward: number;
}

/** A friend with a banquet. */
export interface Host extends FriendVo {
  /** Number of guests. */
  heroNum: number;
  /** Worth of the player's gifts at this friend's banquet today. */
  value: number;
}

/** Default values for a player who is not in the list of friends. */
export const stranger: Host = {
  pid: 0,
  nickname: '',
  level: 0,
  fightingScore: 0,
  isOnline: false,
  offlineTime: 0,
  heroNum: 0,
  value: 0,
};

/** Tuning value: how much the player's gifts at one friend's banquet may be worth each day. */
const FOR_ONE = 394;
/** Whether the player can give no more gifts at this friend's banquet today. */
export const hasEnough = ({ value }: Host): boolean => value >= tuning(FOR_ONE);

/** An entry in the guest book. */
export interface BanquetLog {
  id: number;
  /** Values for the text, separated by "#". */
  params: string;
  timeSec: number;
  /** Id of the player whom the entry is about. */
  pid: number;
}

export enum Invited {
  free = 0,
  seated = -1,
  /** The hero was a guest today, and can't be invited again. */
  attended = 1,
}

/** State of the player's own banquet, and of the friend's banquet that they visit. */
export class BanquetData extends Data {
  static get instance(): BanquetData {
    return only(BanquetData);
  }

  private own: readonly JiBanRoles[] = [];
  private visited: readonly JiBanRoles[] = [];
  /** The friend whose banquet the player visits. Undefined at the player's own banquet. */
  jibanFriend: Host | undefined;
  /** The guest who gets the gifts. */
  jibanRole: HeroVo | undefined;
  /** Worth of all the player's gifts at friends' banquets today. */
  valueSum = 0;

  /** Ids of the opened chests, and the points towards the next ones. */
  rwList: readonly number[] = [];
  rwnum = 0;
  /** For each hero, by table id: whether they can be invited. */
  banquetHeroIdNumMap: Record<number, Invited | undefined> = {};

  /** Friends with a banquet, those with the most guests first. */
  hosts: readonly Host[] = [];
  logs: readonly BanquetLog[] = [];
  /** The gift that was just given, and the guest who got it. */
  given: { heroId: number; itemId: number } | undefined;

  /** Rises when seats have changed. */
  @watched yhupdate = 0;
  /** Rises when the server has sent the friends with a banquet. */
  @watched yhupdate1 = 0;
  /** Rises when a guest has got a gift. */
  @watched yhupdate2 = 0;
  /** Rises when a chest was opened. */
  @watched yhupdate3 = 0;
  /** Rises when the server has sent the guest book. */
  @watched logupdate = 0;

  /** Whether the player is at their own banquet. */
  get isSingle(): boolean {
    return !this.jibanFriend;
  }

  /** The host's id for requests. 0 for the player's own banquet. */
  get host(): number {
    return this.jibanFriend?.pid ?? 0;
  }

  /** The seats of the banquet that the player sees. */
  get yhList(): readonly JiBanRoles[] {
    return this.isSingle ? this.own : this.visited;
  }

  /** Moves to a friend's banquet, or without `friend` back to the player's own. The caller requests the seats. */
  visit(friend?: Host): void {
    this.jibanFriend = friend;
    this.visited = [];
    this.given = undefined;
    this.chooseGuest();
    this.yhupdate++;
  }

  /** Stores the seats of a banquet. They are ignored if the player has moved on to another friend's. */
  seat(host: number, seats: readonly JiBanRoles[]): void {
    if (host === 0) this.own = seats;
    else if (host === this.host) this.visited = seats;
  }

  /** Keeps the selected guest if they are present, otherwise selects the first one. */
  chooseGuest(): void {
    const taken = this.yhList.filter(({ skinId }) => skinId);
    const chosen = taken.find(({ heroId }) => heroId === this.jibanRole?.heroId) ?? taken[0];
    this.jibanRole = chosen && UnitDefinition.instance.getHero(chosen.heroId);
  }

  getBanquetHeroIdNumMap(heroId: number): Invited {
    return this.banquetHeroIdNumMap[heroId] ?? Invited.free;
  }

  /** How many presents the player can claim from a guest. */
  presentsOf({ skinId, heartBeat, heartBeatAward }: JiBanRoles): number {
    const earned = Math.floor(Math.min(heartBeat, tuning(MOST)) / tuning(STEP));
    return skinId ? Math.max(0, earned - heartBeatAward) : 0;
  }

  /** Whether the guest has given all presents, so that the player can say goodbye to them. */
  isDone({ skinId, heartBeatAward }: JiBanRoles): boolean {
    return skinId > 0 && heartBeatAward >= Math.floor(tuning(MOST) / tuning(STEP));
  }

  /** The chests, in the order in which they open. */
  get boxes(): TaskBoxVo[] {
    return TaskBoxDefinition.instance.getVosByType(BOXES).sort((a, b) => a.level - b.level);
  }

  /** Whether the player's own banquet needs attention. */
  setNote(): boolean {
    if (!FunVo.isOpen(Fun.banquet)) return false;
    return this.canInvite() || this.own.some((seat) => this.presentsOf(seat) > 0) || this.setNote1();
  }

  /** Whether there is a free seat, an invitation left, and a hero to invite. */
  private canInvite(): boolean {
    if (BossData.instance.getWanjNum(INVITATIONS) <= 0) return false;
    if (this.own.filter(({ skinId }) => skinId).length >= SEATS) return false;
    return RoleData.instance.heroList.some(
      ({ heroId }) => this.getBanquetHeroIdNumMap(heroId) === Invited.free,
    );
  }

  /** Whether a chest can be opened. */
  setNote1(): boolean {
    return this.boxes.some(({ id, value }) => value <= this.rwnum && !this.rwList.includes(id));
  }
}
