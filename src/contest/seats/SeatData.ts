import { Data, watched } from '../../core/mvc/Data';
import { serverNow } from '../../core/time/serverNow';
import { only } from '../../core/util/only';

/** How far the fight for the seats is. */
export enum SeatPhase {
  none = 0,
  results = 1,
  waiting = 2,
  fighting = 3,
}

/** A seat. Times are moments of the server's clock, in ms. */
export interface CrossAllRoleVo {
  /** Where its card lies, from 1. */
  lo: number;
  rank: number;
  /** Who holds it; 0: nobody. */
  pid: number | string;
  sid?: number;
  name?: string;
  picture?: number;
  level?: number;
  titleId?: number;
  fighting?: number;
  /** Nobody may challenge its holder before that. */
  proTime?: number;
  /** It is being fought over. */
  battle?: boolean;
}

/** Who held a seat at the end, and what others think of him. */
export interface CrossAllVo {
  rank: number;
  sid?: number;
  name?: string;
  picture?: number;
  titleId?: number;
  /** Likes, and whether the player's own is among them. */
  num?: number;
  like?: boolean;
}

/** What a tap on a seat leads to: words about why not, or what to do. */
export type SeatTap = { error: number } | 'take' | 'fight';

export const SEATS = 24;
const PODIUM = 3;
const [OWN, WORSE, PROTECTED, EMBATTLED] = [100235, 100236, 100232, 100231];

/** The fight for the seats of a zone: twenty-four cards, face down. */
export class SeatData extends Data {
  static get instance(): SeatData {
    return only(SeatData);
  }

  /** When the fight begins, in ms of the server's clock; 0 while that is not known. */
  @watched endTime = 0;
  @watched allType = SeatPhase.none;
  /** Whether the opening of the fight is set. */
  status = 0;
  /** Whether he has lined up who defends his seat. */
  zhrBol = 0;
  @watched allUpdate = 0;

  /** The player's seat by its rank; 0: none. */
  loc = 0;
  /** His place in the ranking, and the best he has had. */
  curRank = 0;
  log_rank = 0;
  /** When the phase ends, until when nobody may challenge him, and until when he must rest. */
  phaseEnd = 0;
  baohTime = 0;
  cdTime = 0;
  roleList: CrossAllRoleVo[] = [];
  /** Cards that lie open. */
  readonly numList = new Set<number>();
  /** The seat that he challenges. */
  xuanZhvo: CrossAllRoleVo | undefined;

  /** His zone with its first and last server, as the server writes them. */
  ar: readonly string[] = [];
  zoneList1: number[] = [];
  dateStr = '';
  /** The zone whose ranking shows, all seats of it by their rank. */
  sid = 0;
  ranking: CrossAllVo[] = [];
  /** Likes given today, and whether their reward is claimed. */
  dzNum = 0;
  award = 0;
  @watched paihAll = 0;

  get isWaiting(): boolean {
    return this.allType === SeatPhase.waiting;
  }

  isOpen({ lo }: CrossAllRoleVo): boolean {
    return this.numList.has(lo);
  }

  /** Fills the ranking: who holds no seat is missing in what the server tells. */
  rankAll(rows: readonly CrossAllVo[]): void {
    const held = new Map(rows.map((row) => [row.rank, row]));
    this.ranking = Array.from({ length: SEATS }, (_, i) => held.get(i + 1) ?? { rank: i + 1 });
  }

  get podium(): CrossAllVo[] {
    return this.ranking.slice(0, PODIUM);
  }

  get others(): CrossAllVo[] {
    return this.ranking.slice(PODIUM);
  }

  /** What the player can do about a seat; `wasOpen`: he knew whose it is before he tapped it. */
  tapOf(seat: CrossAllRoleVo, wasOpen: boolean, ownPid: number | string): SeatTap {
    const { pid, rank, proTime = 0, battle } = seat;
    if (!Number(pid)) return 'take';
    if (Number(pid) === Number(ownPid)) return { error: OWN };
    const isWorse = this.loc > 0 && rank > this.loc;
    if (isWorse && wasOpen) return { error: WORSE };
    if (proTime > serverNow()) return { error: PROTECTED };
    if (battle) return { error: EMBATTLED };
    // The server notes that he has seen it.
    return isWorse ? 'take' : 'fight';
  }
}
