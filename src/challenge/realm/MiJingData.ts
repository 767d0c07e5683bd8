import { Data, watched } from '../../core/mvc/Data';
import { only } from '../../core/util/only';
import { MiJingDefinition, type MiJingVo } from './MiJingDefinition';
import type { MiJingEffVo } from './MiJingEffDefinition';
import { MiJingPosDefinition, type MiJingPosVo, pointIds } from './MiJingPosDefinition';
import { MiJingWfDefinition, type MiJingWfVo, type PointState } from './MiJingWfDefinition';

/** A point of the map, and what stands there. */
export interface MapPoint {
  pos: Readonly<MiJingPosVo>;
  type: MiJingWfVo;
}

/** What the server tells of the map, all of it or what has changed. */
export interface MapReply {
  stage?: number;
  type?: number;
  typeMap?: Record<number, number>;
  userPaths?: number[];
  point?: number;
  enter?: number[] | Record<number, number>;
  battleNum?: number;
  idMap?: { bossInfoMap?: Record<number, PointState> };
}

/** Where a walk leads: who waits at its end, and the points on the way. */
export interface WalkReply {
  tarId: number;
  obstacle: number;
  eventId?: number;
  path?: number[];
  userPaths?: number[];
}

export interface Health {
  hp: number;
  maxHp: number;
  /** Above 0: he stands in the realm's line-up. */
  pos?: number;
}

/** For whom the player fights. */
export enum Side {
  friend = 1,
  own = 2,
}

/** How a run has ended, and whether the player has been told. */
export enum RunEnd {
  outside = 0,
  inBattle = 1,
  told = 100,
}

/** The secret realm: the run through one of its chapters, with a map on which wounds last. */
export class MiJingData extends Data {
  static get instance(): MiJingData {
    return only(MiJingData);
  }

  /** The chapter under way, from 2; 0: none. */
  @watched startNum = 0;
  /** Its difficulty, 1 to 3. */
  type1 = 1;
  /** How many difficulties of each chapter are open. */
  listObj: Record<number, number> = {};
  /** When the period ends, on the server's clock. */
  endTime = 0;
  /** The highest chapter that the player has reached. */
  maxstage = 0;
  endBol: number = RunEnd.told;

  /** The map: 60 points in their order, or none. */
  allList: readonly MapPoint[] = [];
  /** The points that the player may go to. */
  posList1: ReadonlySet<number> = new Set();
  /** Where he stands. */
  myPos = 0;
  /** Chapter and difficulty behind the beaten boss; nothing as long as he stands there. */
  isNext: readonly [stage: number, type: number] | undefined;
  /** How often friends have fought against the summoned boss. */
  battleNum = 0;

  /** The last walk: its points, and where and which `PointKind` waits at its end. */
  pos1: readonly number[] = [];
  posID = 0;
  posTypeID = 0;
  /** The monsters there, where the point itself does not say. */
  eventID = 0;
  /** What the monster had that was beaten without a fight. */
  reward = '';

  /** What is left of the heroes' health, by their own ids. */
  roleHplist: Record<number, Health> = {};
  /** The buffs that the player holds. */
  kzhList: readonly Readonly<MiJingEffVo>[] = [];
  /** The one that he has just taken. */
  @watched taken: Readonly<MiJingEffVo> | undefined;
  /** Friends who have been called for help. */
  friendList1: readonly number[] = [];

  type = Side.own;
  /** Chapter and difficulty of the friend whom the player helps. */
  startNum1 = 0;
  type2 = 0;

  /** It is known whether a run is under way, or the map has changed. */
  @watched update = 0;
  /** The player stands on a new map, or somewhere else on it. */
  @watched update1 = 0;
  /** He walks. */
  @watched moveChange = 0;
  /** He has beaten somebody without a fight. */
  @watched effChange = 0;
  @watched kzhUpdate = 0;
  @watched friendUpdate = 0;
  /** It is known how the heroes are. */
  @watched roleUpdate = 0;

  /** The row of the chapter under way; an empty one without a run. */
  get chapter(): Readonly<MiJingVo> {
    return MiJingDefinition.instance.getVo1(this.startNum, this.type1);
  }

  /** How many difficulties of a chapter are open. */
  getNum(stage: number): number {
    return this.listObj[stage] ?? 0;
  }

  /** What stands on a point of the map. */
  getShJian(id: number): MiJingWfVo | undefined {
    return this.allList.find(({ pos }) => pos.id === id)?.type;
  }

  /** What is left of a hero's health, and all of it. Who is not known cannot fight. */
  getRoleHp(id: number): readonly [now: number, most: number] {
    const { hp = 0, maxHp = 0 } = this.roleHplist[id] ?? {};
    return [hp, maxHp || 1];
  }

  /** The player comes onto a map, or is shown where he stands on it. */
  enter(map: MapReply): void {
    this.takeMap({ enter: [], userPaths: [], ...map });
    this.update++;
    this.update1++;
  }

  /** Takes in what the server tells of the map; what it leaves out stays as it was. */
  takeMap({ stage, type, typeMap, userPaths, point, enter, battleNum = 0, idMap }: MapReply): void {
    if (stage !== undefined) this.startNum = stage;
    if (type) this.type1 = type;
    if (typeMap) this.listObj = typeMap;
    if (userPaths) this.posList1 = new Set(userPaths);
    if (enter) this.isNext = gateOf(enter);
    if (point) this.myPos = point;
    this.battleNum = battleNum;
    if (idMap) this.allList = this.pointsOf(idMap.bossInfoMap ?? {});
  }

  private pointsOf(states: Record<number, PointState>): MapPoint[] {
    return pointIds(this.startNum, this.type1).map((id) => {
      const state = states[id];
      const type = MiJingWfDefinition.instance.getVo(state?.typeId ?? 0);
      return { pos: MiJingPosDefinition.instance.row(id), type: Object.assign(type, state) };
    });
  }

  takeWalk({ tarId, obstacle, eventId = 0, path, userPaths }: WalkReply): void {
    if (userPaths) this.posList1 = new Set(userPaths);
    Object.assign(this, { posID: tarId, posTypeID: obstacle, eventID: eventId, pos1: path ?? [] });
    this.myPos = this.pos1[this.pos1.length - 1] ?? this.myPos;
    this.moveChange++;
  }
}

/** The server writes [chapter, difficulty], or { chapter: difficulty }. */
function gateOf(enter: number[] | Record<number, number>): MiJingData['isNext'] {
  const [stage, type] = Array.isArray(enter) ? enter : (Object.entries(enter)[0] ?? []).map(Number);
  return stage && type ? [stage, type] : undefined;
}
