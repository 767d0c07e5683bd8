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

/** The state of the map from the server: all of it, or only what has changed. */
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

/** Where a walk leads: the point that the player wants to reach, what is there, and the points on the way. */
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
  /** Above 0, the hero stands in the realm's line-up. */
  pos?: number;
}

/** Whose boss or monsters the player fights: those of a friend's run, or of their own. */
export enum Side {
  friend = 1,
  own = 2,
}

/** How a run has ended, and whether the player was told about it. */
export enum RunEnd {
  outside = 0,
  inBattle = 1,
  told = 100,
}

/** The secret realm: a run through the map of a chapter. Heroes keep their wounds during the run. */
export class MiJingData extends Data {
  static get instance(): MiJingData {
    return only(MiJingData);
  }

  /** The chapter of the run, counted from 2. 0 without a run. */
  @watched startNum = 0;
  /** The difficulty of the run, from 1 to 3. */
  type1 = 1;
  /** How many difficulties of each chapter are open. */
  listObj: Record<number, number> = {};
  /** When the period ends, on the server's clock. */
  endTime = 0;
  /** The highest chapter that the player has reached. */
  maxstage = 0;
  endBol: number = RunEnd.told;

  /** The 60 points of the map in their order. Empty without a run. */
  allList: readonly MapPoint[] = [];
  /** The points that the player may go to. */
  posList1: ReadonlySet<number> = new Set();
  /** The id of the point where the player stands. */
  myPos = 0;
  /** The chapter and difficulty behind the gate that a beaten boss leaves. Undefined until the boss is beaten. */
  isNext: readonly [stage: number, type: number] | undefined;
  /** How often friends have fought against the summoned boss. */
  battleNum = 0;

  /** The last walk: the points on its way, the point that it leads to, and the `PointKind` there. */
  pos1: readonly number[] = [];
  posID = 0;
  posTypeID = 0;
  /** The monster group at the end of the walk, for points that don't name it. */
  eventID = 0;
  /** The reward of the monster that was last beaten without a fight. */
  reward = '';

  /** The heroes' health by `HeroVo.id`. */
  roleHplist: Record<number, Health> = {};
  /** The buffs that the player holds. */
  kzhList: readonly Readonly<MiJingEffVo>[] = [];
  /** The buff that the player has just taken. */
  @watched taken: Readonly<MiJingEffVo> | undefined;
  /** Friends who have been called for help. */
  friendList1: readonly number[] = [];

  type = Side.own;
  /** The chapter and difficulty of the friend's run in which the player helps. */
  startNum1 = 0;
  type2 = 0;

  /** Rises when the server has said whether a run is under way, or the map has changed. */
  @watched update = 0;
  /** Rises when the player has come to a new map, or to another place on it. */
  @watched update1 = 0;
  /** Rises when the player begins to walk. */
  @watched moveChange = 0;
  /** Rises when the player has beaten a monster without a fight. */
  @watched effChange = 0;
  @watched kzhUpdate = 0;
  @watched friendUpdate = 0;
  /** Rises when the heroes' health has arrived. */
  @watched roleUpdate = 0;

  /** The table row for the chapter of the run. An empty record without a run. */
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

  /** A hero's health now, and when unhurt. A hero whom the server has not mentioned cannot fight. */
  getRoleHp(id: number): readonly [now: number, most: number] {
    const { hp = 0, maxHp = 0 } = this.roleHplist[id] ?? {};
    return [hp, maxHp || 1];
  }

  /** Shows the player on a map, at the place that the server has sent. */
  enter(map: MapReply): void {
    this.takeMap({ enter: [], userPaths: [], ...map });
    this.update++;
    this.update1++;
  }

  /** Takes in the state of the map. What the server leaves out stays as it was. */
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

/** The server sends [chapter, difficulty] or { chapter: difficulty }. */
function gateOf(enter: number[] | Record<number, number>): MiJingData['isNext'] {
  const [stage, type] = Array.isArray(enter) ? enter : (Object.entries(enter)[0] ?? []).map(Number);
  return stage && type ? [stage, type] : undefined;
}
