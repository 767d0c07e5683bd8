import { Data, watched } from '../../core/mvc/Data';
import { only } from '../../core/util/only';

/** How far a tier is: pieces restored, and all of them. */
export interface TierState {
  type: number;
  treasureNum: number;
  treasureSunNum: number;
  isNew?: boolean;
}

/** How far a treasure is. */
export interface TreasureState {
  treasureId: number;
  typeTreasureNum: number;
  /** The pieces restored, by their numbers from 1. */
  list?: number[];
}

/** A line of what all restored treasures bring. */
export interface TreasureBonus {
  id: number;
  country_effect?: string;
  country?: number | string;
  skill_vaule1?: number | string;
  skill_vaule2?: string;
}

/** The treasures: pictures in pieces, in tiers that open one after another. */
export class BaoWuData extends Data {
  static get instance(): BaoWuData {
    return only(BaoWuData);
  }

  allList: TierState[] = [];
  /** The tier in progress: those below are whole, those above closed. */
  type = 0;
  /** Pieces restored, and all there are. */
  baowuNum1 = 0;
  baowuNum = 0;
  /** The treasures of the tier last asked for, and the one last asked for. */
  typeList: TreasureState[] = [];
  baowVo: TreasureState | undefined;
  shuxlist: TreasureBonus[] = [];
  /** Something of this is new. */
  @watched update = 0;
  /** A piece was restored, the one with this number. */
  suiNum = 0;
  @watched fyupdate = 0;
  @watched shxupdate = 0;

  tier(type: number): TierState | undefined {
    return this.allList.find((tier) => tier.type === type);
  }

  /** Nothing until the server has told. */
  stateOf(treasureId: number): TreasureState | undefined {
    return this.typeList.find((one) => one.treasureId === treasureId);
  }
}
