import { Data, watched } from '../../core/mvc/Data';
import { only } from '../../core/util/only';
import {
  type MilestoneList,
  MilestoneState,
  PaiHangRwDefinition,
  type PaiHangRwVo,
} from './PaiHangRwDefinition';

/** The rankings, with the server's numbers for them. */
export enum Ranking {
  power = 1,
  arena,
  level,
  campaign = 110,
  /** The campaign for the realm. */
  realm = 1004,
}

/** A player's place in a ranking. */
export interface BillVo {
  /** Counts from 1. 0 or undefined is no place. */
  rank: number;
  pid: number | string;
  name: string;
  level?: number;
  pictureId?: number;
  titleId?: number;
  /** What the ranking compares: power, the furthest stage, … */
  value: number;
  /** 1: the player has risen since the last ranking. 0: the place is the same. */
  rankChange?: number;
  sid?: number;
  /** Whether the player's profile can be opened. */
  show?: boolean | number;
}

/** A milestone as the server sends it. */
export type MilestoneEntry = Partial<PaiHangRwVo> & { id: number };

interface Ranked {
  list: readonly BillVo[];
  /** The player's own place. */
  myPaiMing?: BillVo;
}

/** The rankings of the server, and their milestones. */
export class PaiHangData extends Data {
  static get instance(): PaiHangData {
    return only(PaiHangData);
  }

  /** Rises when a ranking has arrived. */
  @watched update = 0;
  /** Rises when the milestones of a ranking have arrived, or one was claimed. */
  @watched rwupdate = 0;
  private readonly rankings: Partial<Record<number, Ranked>> = {};
  private readonly milestones: Partial<Record<number, readonly PaiHangRwVo[]>> = {};

  /** The last answer for a ranking, or undefined before the first one. `askRanking` asks for it. */
  of(type: number): Ranked | undefined {
    return this.rankings[type];
  }

  /** Stores a ranking. One that comes with another request needs a `type` of its own. */
  take(type: number, list: readonly BillVo[] = [], myPaiMing?: BillVo): void {
    this.rankings[type] = { list, myPaiMing };
    this.update++;
  }

  /** The milestones of a ranking. `rankType` is the ranking's number for milestones, not its `Ranking`. */
  milestonesOf(rankType: number, list?: MilestoneList): readonly PaiHangRwVo[] {
    const all = this.milestones[rankType] ?? [];
    return list ? all.filter(({ type }) => type === list) : all;
  }

  /** Whether a milestone of a ranking can be claimed. */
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
