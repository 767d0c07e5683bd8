import { Data, watched } from '../../core/mvc/Data';
import { initObject } from '../../core/tables/record';
import { serverNow } from '../../core/time/serverNow';
import { SECOND } from '../../core/time/units';
import { only } from '../../core/util/only';
import type { HeroVo } from '../../heroes/HeroVo';
import { RoleAllData } from '../../heroes/RoleAllData';
import { RoleData } from '../../heroes/RoleData';
import { dotsChangeAt } from '../../mainscreen/dots';
import { HongDianData } from '../../mainscreen/HongDianData';
import { SingleRoleData } from '../../social/profile/SingleRoleData';
import {
  HaiYuEventDefinition,
  HaiYuEventVo,
  HaiYuWfDefinition,
  type HaiYuWfVo,
  SHARED,
} from './HaiYuDefinition';
import type { TeamReply } from './HaiYuEvents';
import { Island, type IslandEntry, IslandState } from './IslandVo';

/** So many idle islands call for the player. */
const MANY_IDLE = 3;

/** What happens at a place, as the server tells; `endSec` is when it is over. */
export interface HappeningEntry {
  eventId: number;
  pos: number;
  endSec?: number;
}

/** Something that happens at sea just now. */
export class Happening extends HaiYuEventVo {
  pos = 0;
  endSec = 0;

  get end(): number {
    return this.endSec * SECOND;
  }
}

/** How the sea stands, as the server tells. */
export interface SeaReply extends TeamReply {
  expeditionLevel?: number;
  recreationExp?: number;
  /** How many islands are to be explored, and how many are. */
  pro?: number;
  curPro?: number;
  dispatchNum?: number;
  updateIslandNum?: number;
  /** By their places. */
  islandEntityMap?: Record<number, IslandEntry>;
}

/** The player's way over the sea, from island to island. */
export class HaiYuData extends Data {
  static get instance(): HaiYuData {
    return only(HaiYuData);
  }

  /** The sea, and the stars won in it. */
  haiyLv = 1;
  haiyExp = 0;
  /** How many islands are to be explored before the next sea, and how many are. */
  taskNum = 0;
  taskNum1 = 0;
  /** The islands, in the order of their places. */
  allList: readonly Island[] = [];
  /** On how many of them heroes are under way, and how many were replaced today. */
  paiqianNum = 0;
  daoyuNum = 0;
  /** The islands that are a level higher in this sea. */
  islandIds: readonly Readonly<HaiYuWfVo>[] = [];
  /** Two pictures of the sea take turns. */
  bagNum = 0;
  /** A tap on an idle island replaces it. */
  daoyuBol = false;

  /** The shared island on which the player is: its place, which it is, whose, and until when. */
  islandPoint = 0;
  islandId = 0;
  inPid = 0;
  islandEndTime = 0;
  /** That of another player, as last told. */
  taskVo?: Island;
  /** It is to be shown as soon as the map is there. */
  haiYuFriendBol1 = false;

  /** What happens at sea, and where the player has been told of something before. */
  eventInfoDtoList: readonly Happening[] = [];
  eventInfoDtoListId: readonly number[] = [];

  /** Rises when an island, or the sea, stands otherwise. */
  @watched update = 0;
  /** Rises when the server has not taken the heroes chosen for an island. */
  @watched roleUpdate = 0;
  /** Rises when the player has come to the next sea. */
  @watched nextUpdate = 0;
  /** Rises when something happens, or is over. */
  @watched eventupdate = 0;
  /** Rises when a shared island where the player took part has been explored. */
  @watched effUpdate2 = 0;
  /** The place of the last island that was replaced. */
  shuaxPos = 0;
  @watched shuaxUpdate = 0;

  take(reply: SeaReply): void {
    this.haiyLv = reply.expeditionLevel ?? 1;
    this.haiyExp = reply.recreationExp ?? 0;
    this.taskNum = reply.pro ?? 0;
    this.taskNum1 = reply.curPro ?? 0;
    this.allList = Object.entries(reply.islandEntityMap ?? {}).map(([point, entry]) =>
      Island.of(entry, Number(point)),
    );
    askCrews(this.allList);
    this.takeTeam(reply);
    this.changed();
  }

  /** The next sea; `raised` are the islands of a higher level. */
  sailOn(reply: SeaReply, raised: readonly number[] = []): void {
    this.bagNum = 1 - this.bagNum;
    this.islandIds = raised
      .map((id) => HaiYuWfDefinition.instance.row(id))
      .filter(({ type }) => type !== SHARED);
    this.nextUpdate++;
    this.take(reply);
  }

  takeTeam({ islandPoint = 0, islandId = 0, inPid = 0, islandEndTime = 0 }: TeamReply): void {
    if (inPid !== this.inPid) this.taskVo = undefined;
    Object.assign(this, { islandPoint, islandId, inPid, islandEndTime });
  }

  /** The shared exploration is over for him. */
  leaveTeam(): void {
    this.takeTeam({});
    this.changed();
  }

  /** Another player's shared island, on which he is. */
  visit(island: Island): void {
    askCrews([island]);
    this.taskVo = island;
    this.changed();
  }

  /** His own shared island is awake, with him on it. */
  wake(): void {
    const island = this.allList.find(({ isShared }) => isShared);
    if (!island) return;
    island.taskType = IslandState.gathering;
    island.inPid = [Number(RoleData.instance.pid)];
    this.changed();
  }

  /** The same, or as much of it as is known before the server has told more. */
  get visited(): Island {
    const { taskVo, islandId, inPid, islandPoint } = this;
    const known = { islandId, inPid: [inPid], taskType: IslandState.gathering };
    return taskVo ?? Island.of(known, islandPoint);
  }

  /** Whether he helps another player. */
  get isGuest(): boolean {
    return this.islandId > 0 && this.inPid > 0 && this.inPid !== Number(RoleData.instance.pid);
  }

  at(point: number): Island | undefined {
    return this.allList.find(({ posID }) => posID === Number(point));
  }

  /** Puts an island, as it is now, in its place. */
  put(island: Island): void {
    askCrews([island]);
    this.allList = this.allList.map((old) => (old.posID === island.posID ? island : old));
    this.changed();
  }

  changed(): void {
    this.update++;
    HongDianData.instance.update++;
    dotsChangeAt(
      this,
      this.allList.map(({ endTime }) => endTime),
    );
  }

  getNote(): boolean {
    const idle = this.allList.filter(({ state }) => state === IslandState.idle);
    return idle.length >= MANY_IDLE || this.allList.some(({ waits }) => waits);
  }

  // Heroes

  /** Which heroes are on islands, others than this one. No hero can be on two, whatever he looks like. */
  busyHeroes(except?: number): Set<number> {
    const ids = this.allList.flatMap(({ posID, heroPids }) => (posID === except ? [] : heroPids));
    return kindsOf(ids);
  }

  /** Those on the island, and the best of the free ones beside them until it has enough. */
  getHeroIds({ heroPids, hero_num, sort_type }: Island): number[] {
    const busy = this.busyHeroes();
    const { sort, sort2 } = RoleAllData.instance;
    const chosen = heroPids.filter(Boolean);
    for (const { id, heroId } of [...RoleData.instance.heroList].sort(sort_type === 1 ? sort : sort2)) {
      if (chosen.length >= hero_num) break;
      if (busy.has(heroId)) continue;
      busy.add(heroId);
      chosen.push(id);
    }
    return chosen;
  }

  // What happens at sea

  takeEvents(entries: readonly HappeningEntry[]): void {
    this.eventInfoDtoList = entries.map((entry) => {
      const event = new Happening();
      initObject(event, HaiYuEventDefinition.instance.row(entry.eventId));
      initObject(event, entry);
      return event;
    });
    const places = entries.map(({ pos }) => pos);
    this.eventInfoDtoListId = [...new Set([...this.eventInfoDtoListId, ...places])];
    this.eventupdate++;
  }

  /** What happens at a place, as long as it does. */
  getInfo(point: number): Happening | undefined {
    return this.eventInfoDtoList.find(({ pos, end }) => pos === Number(point) && end > serverNow());
  }

  delInfo(point: number): void {
    this.eventInfoDtoList = this.eventInfoDtoList.filter(({ pos }) => pos !== Number(point));
    this.eventupdate++;
  }
}

/** Who explores an island with others is shown with his face. */
function askCrews(islands: readonly Island[]): void {
  const own = Number(RoleData.instance.pid);
  const crews = islands.flatMap(({ isShared, inPid }) => (isShared ? inPid : []));
  SingleRoleData.instance.getsinglexx(crews.filter((pid) => pid && pid !== own));
}

/** Who they are, by the heroes' table. */
function kindsOf(ids: readonly number[]): Set<number> {
  const own = new Map<number, HeroVo>(RoleData.instance.heroList.map((hero) => [hero.id, hero]));
  return new Set(ids.flatMap((id) => own.get(id)?.heroId ?? []));
}
