import { Data, watched } from '../../core/mvc/Data';
import { only } from '../../core/util/only';
import {
  type MilestoneList,
  MilestoneState,
  PaiHangRwDefinition,
  type PaiHangRwVo,
} from './PaiHangRwDefinition';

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
  level?: number;
  pictureId?: number;
  titleId?: number;
  /** What he is ranked by: his power, his stage, … */
  value: number;
  /** 1: he stands higher than the last time, 0: as high. */
  rankChange?: number;
  sid?: number;
  /** His profile may be opened. */
  show?: boolean | number;
}

/** What the server tells of a milestone. */
export type MilestoneEntry = Partial<PaiHangRwVo> & { id: number };

interface Ranked {
  list: readonly BillVo[];
  /** The player's own place. */
  myPaiMing?: BillVo;
}

/** The rankings of the server. */
export class PaiHangData extends Data {
  static get instance(): PaiHangData {
    return only(PaiHangData);
  }

  /** Rises with each ranking that has come. */
  @watched update = 0;
  /** Rises with the milestones of each ranking that have come, or were claimed. */
  @watched rwupdate = 0;
  private readonly rankings: Partial<Record<number, Ranked>> = {};
  private readonly milestones: Partial<Record<number, readonly PaiHangRwVo[]>> = {};

  /** A ranking as it came last; nothing before. `askRanking` asks for it. */
  of(type: number): Ranked | undefined {
    return this.rankings[type];
  }

  /** Files a ranking, also one that another request has brought, under a type that is its own. */
  take(type: number, list: readonly BillVo[] = [], myPaiMing?: BillVo): void {
    this.rankings[type] = { list, myPaiMing };
    this.update++;
  }

  /** The milestones of a ranking, by the number that it has for them. */
  milestonesOf(rankType: number, list?: MilestoneList): readonly PaiHangRwVo[] {
    const all = this.milestones[rankType] ?? [];
    return list ? all.filter(({ type }) => type === list) : all;
  }

  /** Whether one of them can be claimed. */
  waits(rankType: number, list?: MilestoneList): boolean {
    return this.milestonesOf(rankType, list).some(({ isTrue }) => isTrue === MilestoneState.claimable);
  }

  takeMilestones(rankType: number, entries: readonly MilestoneEntry[]): void {
    this.milestones[rankType] = entries
      .map((entry) => Object.assign(PaiHangRwDefinition.instance.getVo(entry.id), entry, { rankType }))
      .sort((a, b) => a.id - b.id);
    this.rwupdate++;
  }
}
