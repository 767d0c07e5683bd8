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

/** With this many idle islands, a red dot calls the player. */
const MANY_IDLE = 3;

/** An event at sea, as the server sends it. `endSec` is when it ends. */
export interface HappeningEntry {
  eventId: number;
  pos: number;
  endSec?: number;
}

/** An event that is happening at sea. */
export class Happening extends HaiYuEventVo {
  pos = 0;
  endSec = 0;

  get end(): number {
    return this.endSec * SECOND;
  }
}

/** The state of the sea, as the server sends it. */
export interface SeaReply extends TeamReply {
  expeditionLevel?: number;
  recreationExp?: number;
  /** How many islands have to be explored, and how many are. */
  pro?: number;
  curPro?: number;
  dispatchNum?: number;
  updateIslandNum?: number;
  /** The islands by their places. */
  islandEntityMap?: Record<number, IslandEntry>;
}

/** The player's voyage from sea to sea, with the islands and the events on it. */
export class HaiYuData extends Data {
  static get instance(): HaiYuData {
    return only(HaiYuData);
  }

  /** The level of the sea, and the stars that the player has won in it. */
  haiyLv = 1;
  haiyExp = 0;
  /** How many islands have to be explored for the next sea, and how many are. */
  taskNum = 0;
  taskNum1 = 0;
  /** The islands, in the order of their places. */
  allList: readonly Island[] = [];
  /** On how many islands heroes are under way, and how many islands were replaced today. */
  paiqianNum = 0;
  daoyuNum = 0;
  /** The islands that have a higher level in this sea than in the last one. */
  islandIds: readonly Readonly<HaiYuWfVo>[] = [];
  /** Which of the two pictures of the sea is shown. */
  bagNum = 0;
  /** Whether a tap on an idle island replaces it. */
  daoyuBol = false;

  /** The shared island where the player takes part: its place, its id, its owner, and when it ends. */
  islandPoint = 0;
  islandId = 0;
  inPid = 0;
  islandEndTime = 0;
  /** The last known state of another player's shared island. */
  taskVo?: Island;
  /** Whether the shared island opens as soon as the map is there. */
  haiYuFriendBol1 = false;

  /** The events at sea, and the places about which the player has been told. */
  eventInfoDtoList: readonly Happening[] = [];
  eventInfoDtoListId: readonly number[] = [];

  /** Rises when an island or the sea has changed. */
  @watched update = 0;
  /** Rises when the server has refused the heroes chosen for an island. */
  @watched roleUpdate = 0;
  /** Rises when the player has come to the next sea. */
  @watched nextUpdate = 0;
  /** Rises when an event has begun or ended. */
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

  /** Moves on to the next sea. `raised` are the islands with a higher level. */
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

  /** The player no longer takes part in a shared exploration. */
  leaveTeam(): void {
    this.takeTeam({});
    this.changed();
  }

  /** Takes in another player's shared island, where the player takes part. */
  visit(island: Island): void {
    askCrews([island]);
    this.taskVo = island;
    this.changed();
  }

  /** Wakes the player's own shared island, with the player on it. */
  wake(): void {
    const island = this.allList.find(({ isShared }) => isShared);
    if (!island) return;
    island.taskType = IslandState.gathering;
    island.inPid = [Number(RoleData.instance.pid)];
    this.changed();
  }

  /** The other player's shared island. Until the server has sent it, only what the invitation says is known. */
  get visited(): Island {
    const { taskVo, islandId, inPid, islandPoint } = this;
    const known = { islandId, inPid: [inPid], taskType: IslandState.gathering };
    return taskVo ?? Island.of(known, islandPoint);
  }

  /** Whether the player helps on another player's island. */
  get isGuest(): boolean {
    return this.islandId > 0 && this.inPid > 0 && this.inPid !== Number(RoleData.instance.pid);
  }

  at(point: number): Island | undefined {
    return this.allList.find(({ posID }) => posID === Number(point));
  }

  /** Replaces an island with its new state. */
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

  /** The `heroId`s of heroes on islands, without those on `except`. Two copies of the same hero cannot be under way. */
  busyHeroes(except?: number): Set<number> {
    const ids = this.allList.flatMap(({ posID, heroPids }) => (posID === except ? [] : heroPids));
    return kindsOf(ids);
  }

  /** The heroes on the island, filled up with the best free ones. */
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

  // Events at sea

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

  /** The event on a place, until it ends. */
  getInfo(point: number): Happening | undefined {
    return this.eventInfoDtoList.find(({ pos, end }) => pos === Number(point) && end > serverNow());
  }

  delInfo(point: number): void {
    this.eventInfoDtoList = this.eventInfoDtoList.filter(({ pos }) => pos !== Number(point));
    this.eventupdate++;
  }
}

/** Loads the players on shared islands, because their portraits are shown. */
function askCrews(islands: readonly Island[]): void {
  const own = Number(RoleData.instance.pid);
  const crews = islands.flatMap(({ isShared, inPid }) => (isShared ? inPid : []));
  SingleRoleData.instance.getsinglexx(crews.filter((pid) => pid && pid !== own));
}

/** The `heroId`s of the player's heroes with these ids. */
function kindsOf(ids: readonly number[]): Set<number> {
  const own = new Map<number, HeroVo>(RoleData.instance.heroList.map((hero) => [hero.id, hero]));
  return new Set(ids.flatMap((id) => own.get(id)?.heroId ?? []));
}
