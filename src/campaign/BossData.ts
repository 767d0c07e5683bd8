import { Data, watched } from '../core/mvc/Data';
import { dispatch } from '../core/mvc/MvcEventDispatcher';
import { panel } from '../core/panels';
import type { MonsterGroupVo } from '../core/tables/MonsterGroupDefinition';
import { serverNow } from '../core/time/serverNow';
import { only } from '../core/util/only';
import { RoleData } from '../heroes/RoleData';
import { HongDianData } from '../mainscreen/HongDianData';
import { TriesQuery } from '../ui/tries/TriesQuery';
import { WanjNumEvent } from '../ui/tries/triesEvents';
import { WanjNumDefinition } from '../ui/tries/WanjNumDefinition';
import { BossFjEndEvent } from './BossEvents';
import type { Players, RoomType, Seat } from './boss/bossRooms';
import { PeopleBossDefinition, type PeopleBossVo } from './boss/PeopleBossDefinition';
import { WorldBossDefinition, type WorldBossVo } from './worldboss/WorldBossDefinition';

/** Number of the world boss's icon. The server switches it on and off. */
const WORLD_BOSS = 6;
/** Counter of the daily fights in boss rooms. */
export const ROOM_FIGHTS = 100;
/** How many rows of the ranking show beside the world boss. */
export const RANKS = 7;
/** `rank` of the player's own row when they are not among the best. */
const OWN = -1;

const TOO_EARLY = 1764;
const NONE_ALONE = 100319;
const NONE_LEFT = 100320;

/** The server's answer about the player's boss rooms. Times are in seconds. */
export interface HallReply {
  type: number;
  openBossType?: number[];
  maxBossLevel: number;
  levelStatus: number;
  /** Kind of the room that the player is in; 0: none. */
  status?: RoomType | 0;
  teamNum: number;
  battleEndTime: number;
  battleStatus: number;
}

/** A row of the world boss's ranking. */
export interface RankInfos {
  rank: number;
  name: string;
  pid: number;
  dmg: number;
}

export interface WorldBossReply {
  bossLv: number;
  /** Whether the boss is there. */
  start: boolean;
  curHp: number;
  maxHp: number;
  /** Steps of inspiration that the player has bought. */
  inspireCnt?: number;
  /** How long the boss stays, in ms. */
  subTime: number;
  rankInfos?: RankInfos[];
}

/** The bosses, and the counters of daily attempts for everything in the game. */
export class BossData extends Data {
  static get instance(): BossData {
    return only(BossData);
  }

  // Attempts

  /** Counters by id, as the server last sent them. */
  readonly timesList: Partial<Record<number, [left: number, bought: number, base: number]>> = {};
  private readonly query = new TriesQuery((ids) => dispatch(new WanjNumEvent(ids)));
  @watched numChange = 0;
  @watched numChange1 = 0;

  /** Asks the server for counters. Screens do so when they open. */
  reqNum(ids: number[]): void {
    this.query.request(ids);
  }

  /** Attempts left. */
  getWanjNum(id: number): number {
    return this.timesList[id]?.[0] ?? WanjNumDefinition.instance.list[id]?.base_num ?? 0;
  }

  // Boss rooms

  /** The kind of boss that the hall shows, and the kinds that are open to the player. */
  anNiu: number | undefined;
  typeList: number[] = [];
  /** Level of the boss that the hall shows, and the level last fought for each kind. */
  anNiu1 = 0;
  readonly anNiu1a: Partial<Record<number, number>> = {};
  /** Bosses up to this `open_level` are open to the player. `istrue`: the last of them is new. */
  maxLv = 0;
  istrue = false;
  /** How many fights with a partner are left after the daily ones are used up. */
  zuduiNum = 0;
  /** When the pause after a fight ends, in ms of the server's clock. */
  battleEndTime = 0;
  /** Rises when the server has sent the hall. */
  @watched hallUpdate = 0;

  /** The room that the player is in. */
  @watched room: Players | undefined = undefined;
  /** Kind of the room that the player is in. It may be known before the room itself. */
  @watched inside: RoomType | 0 = 0;
  /** The room that the server did not let the player leave. */
  kept: Players | undefined;
  /** Id of the room that the player is leaving. The server still sends news of it until it has got the request. */
  leaving = 0;
  /** Whether quick matching is looking for a partner. */
  @watched zuduiBol = false;
  /** Whether the room fights one battle after the other. A player who comes back from one then goes into the next. */
  @watched isZhdou = false;
  /** Id of the room in which the player last fought, for the next battle. */
  zhdouId = 0;
  /** Whether the player has just come back from a fight. */
  isBack = false;
  /** Report of the room's next battle, if it came while the player was still watching the last one. */
  nextReport: unknown;
  /** Rooms to join, the oldest first. */
  @watched fangjList: readonly Players[] = [];

  /** Takes in the server's answer about a kind of boss. The hall shows that kind from now on. */
  setHall(reply: HallReply): void {
    this.choose(reply.type);
    this.typeList = [...(reply.openBossType ?? [])];
    this.maxLv = reply.maxBossLevel;
    this.istrue = reply.levelStatus === 1;
    this.zuduiNum = reply.teamNum;
    this.battleEndTime = serverNow() + reply.battleEndTime * 1000;
    this.isZhdou = reply.battleStatus > 0;
    // The room may be gone after its fight, or the server did not let the player leave.
    this.room = reply.status ? (this.room ?? this.kept) : undefined;
    this.inside = reply.status ?? 0;
    this.kept = undefined;
    this.hallUpdate++;
  }

  private choose(kind: number): void {
    this.anNiu = kind;
    const { level } = RoleData.instance;
    const highest = PeopleBossDefinition.instance
      .getVo1(kind)
      .filter((boss) => boss.boss_level <= level)
      .pop();
    this.anNiu1 = this.anNiu1a[kind] ?? highest?.boss_level ?? this.anNiu1;
  }

  /** The boss that the hall shows. */
  get chosen(): PeopleBossVo | undefined {
    const bosses = PeopleBossDefinition.instance.getVo1(this.anNiu);
    return bosses.find(({ boss_level }) => boss_level === this.anNiu1) ?? bosses[0];
  }

  get isOwner(): boolean {
    return this.room?.pid === Number(RoleData.instance.pid);
  }

  /** The player's seat in the room. */
  get ownSeat(): Seat | undefined {
    return this.room?.players.find(({ id }) => id === Number(RoleData.instance.pid));
  }

  /** Whether the player waits for the room's owner to begin. Until then they cannot change anything. */
  get isReady(): boolean {
    return !this.isOwner && this.ownSeat?.status === 1;
  }

  /** Whether the player may fight in a room now. If not, a message says why. */
  mayFight(alone = false, none = NONE_LEFT): boolean {
    const hasFights = this.getWanjNum(ROOM_FIGHTS) > 0;
    let why = 0;
    if (this.battleEndTime > serverNow()) why = TOO_EARLY;
    else if (!hasFights && this.zuduiNum <= 0) why = none;
    else if (!hasFights && alone) why = NONE_ALONE;
    if (why) panel('ErrorCode')?.addCode(why);
    return !why;
  }

  /** Clears everything about the room, because the player is out of it. */
  leaveRoom(): void {
    Object.assign(this, { room: undefined, inside: 0, isZhdou: false, zhdouId: 0, nextReport: undefined });
  }

  /** Leaves the room without waiting for the answer, which would come too late for a battle that may follow. */
  quitRoom(): void {
    const { room } = this;
    this.leaveRoom();
    this.leaving = room?.roomId ?? 0;
    dispatch(new BossFjEndEvent(room));
  }

  // World boss

  /** Whether the next world boss has yet to be announced. */
  bossBol = true;
  /** What the server last sent about the world boss, and the table row for its level. */
  worldBoss: (WorldBossVo & WorldBossReply) | undefined;
  /** When the world boss leaves, in ms of the server's clock. */
  worldEnd = 0;
  /** The best rows of the world boss's ranking, and the player's own row when they are not among them. */
  bossList: readonly RankInfos[] = [];
  harnvo: RankInfos | undefined;

  /** Rises when the attempts against the world boss are known, or the player's heroes were inspired. */
  @watched worldupdate = 0;
  /** Rises when the world boss's health, time or ranking has changed. */
  @watched worldChangeupdate = 0;
  /** Rises when the ranking has changed during the fight. */
  @watched harmrank = 0;

  /** How long the world boss still stays, in seconds. */
  get bosstime(): number {
    return Math.max(0, Math.ceil((this.worldEnd - serverNow()) / 1000));
  }

  /** Whether the world boss is there. */
  setNote1(): boolean {
    const status = HongDianData.instance.getIconInfo(WORLD_BOSS)?.status ?? -1;
    return status !== -1 && this.bosstime > 0;
  }

  setWorldBoss(reply: WorldBossReply): void {
    this.worldBoss = Object.assign(WorldBossDefinition.instance.getVo(reply.bossLv), reply);
    this.worldEnd = reply.subTime > 0 ? serverNow() + reply.subTime : 0;
    const ranking = reply.rankInfos ?? [];
    this.bossList = ranking
      .filter(({ rank }) => rank !== OWN)
      .sort((a, b) => a.rank - b.rank)
      .slice(0, RANKS);
    this.harnvo = ranking.find(({ rank }) => rank === OWN);
  }

  /** The monster that gives a group's battle its name: the first one with several lines of health, or 0. */
  getBossID1(group: MonsterGroupVo): number {
    for (const [id, { boss_hp_line }] of group.getMonsters()) if (boss_hp_line > 0) return id;
    return 0;
  }
}
