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

/** How often the player may invite today. */
export const INVITATIONS = 108;
/** The chests of the banquet among all others. */
const BOXES = 18;
/** Tuning values: the most that a guest can be pleased, and how much of it brings a present. */
export const MOST = 386;
const STEP = 388;
export const SEATS = 4;

/** A seat at a banquet; nobody has it while it has no skin. */
export interface JiBanRoles {
  /** The guest, by his id in the table, and the skin that he wears. */
  heroId: number;
  skinId: number;
  /** How pleased he is, and how many presents he has given for it. */
  heartBeat: number;
  heartBeatAward: number;
}

/** A friend with a banquet of his own. */
export interface Host extends FriendVo {
  /** Seats taken. */
  heroNum: number;
  /** What the player's gifts to him were worth today. */
  value: number;
}

/** What is known of somebody of whom nothing was told. */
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

/** What gifts to one friend may be worth a day: a tuning value. */
const FOR_ONE = 394;
/** He gets no more gifts from the player today. */
export const hasEnough = ({ value }: Host): boolean => value >= tuning(FOR_ONE);

/** A line of the guest book. */
export interface BanquetLog {
  id: number;
  /** Separated by "#". */
  params: string;
  timeSec: number;
  /** Whom it is about. */
  pid: number;
}

export enum Invited {
  free = 0,
  seated = -1,
  /** He was here today, and does not come again. */
  attended = 1,
}

/** The player's own banquet, and that of the friend whom he visits. */
export class BanquetData extends Data {
  static get instance(): BanquetData {
    return only(BanquetData);
  }

  private own: readonly JiBanRoles[] = [];
  private visited: readonly JiBanRoles[] = [];
  /** The friend at whose banquet the player is. */
  jibanFriend: Host | undefined;
  /** The guest who gets the gifts. */
  jibanRole: HeroVo | undefined;
  /** What all his gifts of today to friends were worth. */
  valueSum = 0;

  /** The chests: ids of those that are open, and the points for the others. */
  rwList: readonly number[] = [];
  rwnum = 0;
  /** Who may be invited, by heroes' ids in the table. */
  banquetHeroIdNumMap: Record<number, Invited | undefined> = {};

  /** Friends who give a banquet: those with most guests first. */
  hosts: readonly Host[] = [];
  logs: readonly BanquetLog[] = [];
  /** The gift that a guest has just got. */
  given: { heroId: number; itemId: number } | undefined;

  /** Seats have changed. */
  @watched yhupdate = 0;
  /** The hosts are known. */
  @watched yhupdate1 = 0;
  /** A guest has got a gift. */
  @watched yhupdate2 = 0;
  /** A chest is open. */
  @watched yhupdate3 = 0;
  /** The guest book is known. */
  @watched logupdate = 0;

  /** The player is at his own banquet. */
  get isSingle(): boolean {
    return !this.jibanFriend;
  }

  /** Whose banquet it is, as requests say it: 0 for his own. */
  get host(): number {
    return this.jibanFriend?.pid ?? 0;
  }

  /** The seats that he sees. */
  get yhList(): readonly JiBanRoles[] {
    return this.isSingle ? this.own : this.visited;
  }

  /** Goes to a friend's banquet, whose seats are asked for; without one back to his own. */
  visit(friend?: Host): void {
    this.jibanFriend = friend;
    this.visited = [];
    this.given = undefined;
    this.chooseGuest();
    this.yhupdate++;
  }

  /** Takes in the seats of a banquet. The player may have gone on to another one. */
  seat(host: number, seats: readonly JiBanRoles[]): void {
    if (host === 0) this.own = seats;
    else if (host === this.host) this.visited = seats;
  }

  /** Gifts go to the first guest, as long as the player has chosen no other. */
  chooseGuest(): void {
    const taken = this.yhList.filter(({ skinId }) => skinId);
    const chosen = taken.find(({ heroId }) => heroId === this.jibanRole?.heroId) ?? taken[0];
    this.jibanRole = chosen && UnitDefinition.instance.getHero(chosen.heroId);
  }

  getBanquetHeroIdNumMap(heroId: number): Invited {
    return this.banquetHeroIdNumMap[heroId] ?? Invited.free;
  }

  /** How many presents a guest has for the player. */
  presentsOf({ skinId, heartBeat, heartBeatAward }: JiBanRoles): number {
    const earned = Math.floor(Math.min(heartBeat, tuning(MOST)) / tuning(STEP));
    return skinId ? Math.max(0, earned - heartBeatAward) : 0;
  }

  /** He has given all his presents, and the player may see him off. */
  isDone({ skinId, heartBeatAward }: JiBanRoles): boolean {
    return skinId > 0 && heartBeatAward >= Math.floor(tuning(MOST) / tuning(STEP));
  }

  /** The chests, in the order in which they open. */
  get boxes(): TaskBoxVo[] {
    return TaskBoxDefinition.instance.getVosByType(BOXES).sort((a, b) => a.level - b.level);
  }

  /** Whether something waits at the player's own banquet. */
  setNote(): boolean {
    if (!FunVo.isOpen(Fun.banquet)) return false;
    return this.canInvite() || this.own.some((seat) => this.presentsOf(seat) > 0) || this.setNote1();
  }

  /** There are a free seat, an invitation and a hero who could come. */
  private canInvite(): boolean {
    if (BossData.instance.getWanjNum(INVITATIONS) <= 0) return false;
    if (this.own.filter(({ skinId }) => skinId).length >= SEATS) return false;
    return RoleData.instance.heroList.some(
      ({ heroId }) => this.getBanquetHeroIdNumMap(heroId) === Invited.free,
    );
  }

  /** A chest can be opened. */
  setNote1(): boolean {
    return this.boxes.some(({ id, value }) => value <= this.rwnum && !this.rwList.includes(id));
  }
}
