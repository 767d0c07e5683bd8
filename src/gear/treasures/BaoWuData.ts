import { Data, watched } from '../../core/mvc/Data';
import { only } from '../../core/util/only';

/** The progress of a tier: `treasureNum` of `treasureSunNum` pieces are restored. */
export interface TierState {
  type: number;
  treasureNum: number;
  treasureSunNum: number;
  isNew?: boolean;
}

/** The progress of a treasure: `typeTreasureNum` pieces are restored. */
export interface TreasureState {
  treasureId: number;
  typeTreasureNum: number;
  /** The numbers of the restored pieces, counted from 1. */
  list?: number[];
}

/** One line in the list of bonuses from all restored treasures. */
export interface TreasureBonus {
  id: number;
  country_effect?: string;
  country?: number | string;
  skill_vaule1?: number | string;
  skill_vaule2?: string;
}

/** The treasures: pictures in pieces, grouped in tiers. A tier opens when the one before is complete. */
export class BaoWuData extends Data {
  static get instance(): BaoWuData {
    return only(BaoWuData);
  }

  allList: TierState[] = [];
  /** The tier in progress. Lower tiers are complete, and higher ones are closed. */
  type = 0;
  /** How many pieces are restored, and how many there are in all tiers. */
  baowuNum1 = 0;
  baowuNum = 0;
  /** The treasures of the tier that was asked for last, and the treasure that was asked for last. */
  typeList: TreasureState[] = [];
  baowVo: TreasureState | undefined;
  shuxlist: TreasureBonus[] = [];
  /** Rises when the server has sent tiers or treasures. */
  @watched update = 0;
  /** The number of the piece that was restored last. `fyupdate` rises with it. */
  suiNum = 0;
  @watched fyupdate = 0;
  @watched shxupdate = 0;

  tier(type: number): TierState | undefined {
    return this.allList.find((tier) => tier.type === type);
  }

  /** The progress of a treasure. Undefined until the server has sent its tier. */
  stateOf(treasureId: number): TreasureState | undefined {
    return this.typeList.find((one) => one.treasureId === treasureId);
  }
}
