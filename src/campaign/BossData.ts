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

/** Its icon among those that the server switches on and off. */
const WORLD_BOSS = 6;
/** The daily fights in boss rooms. */
export const ROOM_FIGHTS = 100;
/** So many of the ranking show beside the world boss. */
export const RANKS = 7;
/** The server's word for the player's own row, when it is not among them. */
const OWN = -1;

const TOO_EARLY = 1764;
const NONE_ALONE = 100319;
const NONE_LEFT = 100320;

/** What the server tells of the player's boss rooms. Times are in seconds. */
export interface HallReply {
  type: number;
  openBossType?: number[];
  maxBossLevel: number;
  levelStatus: number;
  /** The kind of the room that he is in; 0: none. */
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
  /** It is there. */
  start: boolean;
  curHp: number;
  maxHp: number;
  /** Steps of inspiration that the player has bought. */
  inspireCnt?: number;
  /** ms that it stays. */
  subTime: number;
  rankInfos?: RankInfos[];
}

/** The bosses, and how often the player may still do today what is the same for everybody. */
export class BossData extends Data {
  static get instance(): BossData {
    return only(BossData);
  }

  // Attempts

  /** As the server last told; counters that it never told are missing. */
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

  /** The kind of boss that the hall shows, and the kinds that the player has opened. */
  anNiu: number | undefined;
  typeList: number[] = [];
  /** The level that it shows, and the one last fought of each kind. */
  anNiu1 = 0;
  readonly anNiu1a: Partial<Record<number, number>> = {};
  /** How far the player has come, and whether that is news. */
  maxLv = 0;
  istrue = false;
  /** Fights for two that are left when the daily ones are used up. */
  zuduiNum = 0;
  /** The pause after a fight lasts until then. */
  battleEndTime = 0;
  /** Rises when the server has told of all this. */
  @watched hallUpdate = 0;

  /** The room that the player is in. */
  @watched room: Players | undefined = undefined;
  /** The kind of room that the server has him in, also before it tells of the room itself. */
  @watched inside: RoomType | 0 = 0;
  /** The one that the server did not let him leave. */
  kept: Players | undefined;
  /** The id of the one that he is leaving: until the server has heard of it, it still tells of that room. */
  leaving = 0;
  /** Quick matching looks for a partner. */
  @watched zuduiBol = false;
  /** The room fights on and on; the player, back from a fight, goes into the next one. */
  @watched isZhdou = false;
  /** The room that he has last fought in, for that. */
  zhdouId = 0;
  /** He has just come back from a fight. */
  isBack = false;
  /** What the room has fought while he was still watching the last battle. */
  nextReport: unknown;
  /** Rooms to join, the oldest first. */
  @watched fangjList: readonly Players[] = [];

  /** Takes in what the server tells of a kind of boss: from now on the hall shows that one. */
  setHall(reply: HallReply): void {
    this.choose(reply.type);
    this.typeList = [...(reply.openBossType ?? [])];
    this.maxLv = reply.maxBossLevel;
    this.istrue = reply.levelStatus === 1;
    this.zuduiNum = reply.teamNum;
    this.battleEndTime = serverNow() + reply.battleEndTime * 1000;
    this.isZhdou = reply.battleStatus > 0;
    // A room may be gone after its fight, or keep him.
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

  /** Where the player sits in it. */
  get ownSeat(): Seat | undefined {
    return this.room?.players.find(({ id }) => id === Number(RoleData.instance.pid));
  }

  /** He waits for the owner to begin, and changes nothing. */
  get isReady(): boolean {
    return !this.isOwner && this.ownSeat?.status === 1;
  }

  /** Whether the player may fight in a room just now; tells him when he may not. */
  mayFight(alone = false, none = NONE_LEFT): boolean {
    const hasFights = this.getWanjNum(ROOM_FIGHTS) > 0;
    let why = 0;
    if (this.battleEndTime > serverNow()) why = TOO_EARLY;
    else if (!hasFights && this.zuduiNum <= 0) why = none;
    else if (!hasFights && alone) why = NONE_ALONE;
    if (why) panel('ErrorCode')?.addCode(why);
    return !why;
  }

  /** The player is out of his room. */
  leaveRoom(): void {
    Object.assign(this, { room: undefined, inside: 0, isZhdou: false, zhdouId: 0, nextReport: undefined });
  }

  /** He leaves it at once: with the answer it would be too late for the battle that may follow. */
  quitRoom(): void {
    const { room } = this;
    this.leaveRoom();
    this.leaving = room?.roomId ?? 0;
    dispatch(new BossFjEndEvent(room));
  }

  // World boss

  /** The next world boss is announced. */
  bossBol = true;
  /** What the server last told of it, with the row of its level. */
  worldBoss: (WorldBossVo & WorldBossReply) | undefined;
  /** When it goes away, in ms of the server's clock. */
  worldEnd = 0;
  /** The best of its ranking, and the player's own row when he is not among them. */
  bossList: readonly RankInfos[] = [];
  harnvo: RankInfos | undefined;

  /** His attempts are known, or he was inspired. */
  @watched worldupdate = 0;
  /** Its health, time or ranking are known anew. */
  @watched worldChangeupdate = 0;
  /** The ranking during the fight. */
  @watched harmrank = 0;

  /** Seconds that it still stays. */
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

  /** The monster that a group's battle is named after: the first with a health bar of its own, or 0. */
  getBossID1(group: MonsterGroupVo): number {
    for (const [id, { boss_hp_line }] of group.getMonsters()) if (boss_hp_line > 0) return id;
    return 0;
  }
}
