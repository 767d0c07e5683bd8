import { Data, watched } from '../core/mvc/Data';
import { only } from '../core/util/only';

/** What players are ranked by, as the server numbers it. */
export enum Ranking {
  power = 1,
  arena,
  level,
  campaign = 110,
  /** The campaign for the realm. */
  realm = 1004,
}

/** A place in a ranking, and who holds it. */
export interface BillVo {
  /** From 1; 0 or nothing for a player who has no place. */
  rank: number;
  pid: number | string;
  name: string;
  level: number;
  pictureId: number;
  titleId: number;
  /** What he is ranked by: his power, his stage, … */
  value: number;
  /** 1: he stands higher than the last time, 0: as high. */
  rankChange?: number;
  sid?: number;
  /** His profile may be opened. */
  show?: boolean | number;
}

interface Ranked {
  list: readonly BillVo[];
  /** The player's own place. */
  myPaiMing?: BillVo;
}

const UNKNOWN: Ranked = { list: [] };

/** The rankings of the server. */
export class PaiHangData extends Data {
  static get instance(): PaiHangData {
    return only(PaiHangData);
  }

  /** Whether a milestone's reward waits, by the ranking's type. */
  rewBol: Partial<Record<number, boolean>> = {};
  /** Rises with each ranking that has come. */
  @watched update = 0;
  private readonly rankings: Partial<Record<number, Ranked>> = {};

  /** A ranking as it came last; an empty one before. `askRanking` asks for it. */
  of(type: number): Ranked {
    return this.rankings[type] ?? UNKNOWN;
  }

  /** Files a ranking, also one that another request has brought, under a type that is its own. */
  take(type: number, list: readonly BillVo[] = [], myPaiMing?: BillVo): void {
    this.rankings[type] = { list, myPaiMing };
    this.update++;
  }
}
