import { Data, watched } from '../../core/mvc/Data';
import { serverNow } from '../../core/time/serverNow';
import { only } from '../../core/util/only';

/** Phases of the fight for the seats. */
export enum SeatPhase {
  none = 0,
  results = 1,
  waiting = 2,
  fighting = 3,
}

/** A seat. Times are moments of the server's clock, in ms. */
export interface CrossAllRoleVo {
  /** Number of its card, from 1. */
  lo: number;
  rank: number;
  /** Id of the player who holds it; 0: nobody. */
  pid: number | string;
  sid?: number;
  name?: string;
  picture?: number;
  level?: number;
  titleId?: number;
  fighting?: number;
  /** Nobody may challenge the holder before this. */
  proTime?: number;
  /** Whether the seat is being fought over. */
  battle?: boolean;
}

/** A player who held a seat at the end, with the likes from others. */
export interface CrossAllVo {
  rank: number;
  sid?: number;
  name?: string;
  picture?: number;
  titleId?: number;
  /** The number of likes, and whether one of them is the player's own. */
  num?: number;
  like?: boolean;
}

/** What a tap on a seat leads to: the code of a message that says why not, or an action. */
export type SeatTap = { error: number } | 'take' | 'fight';

export const SEATS = 24;
const PODIUM = 3;
const [OWN, WORSE, PROTECTED, EMBATTLED] = [100235, 100236, 100232, 100231];

/** The fight for the seats of a zone, which are twenty-four cards that lie face down. */
export class SeatData extends Data {
  static get instance(): SeatData {
    return only(SeatData);
  }

  /** When the fight begins, in ms of the server's clock; 0 while that is not known. */
  @watched endTime = 0;
  @watched allType = SeatPhase.none;
  /** 1: the fight is open, or its start is known. 0 during a fight: the player can't take part. */
  status = 0;
  /** Whether the player has set up a team to defend their seat. */
  zhrBol = 0;
  @watched allUpdate = 0;

  /** Rank of the player's seat; 0: none. */
  loc = 0;
  /** The player's place in the ranking, and their best one so far. */
  curRank = 0;
  log_rank = 0;
  /** When the phase ends, until when the player cannot be challenged, and until when they cannot challenge others. */
  phaseEnd = 0;
  baohTime = 0;
  cdTime = 0;
  roleList: CrossAllRoleVo[] = [];
  /** Numbers of the cards that the player has turned over. */
  readonly numList = new Set<number>();
  /** The seat that the player challenges. */
  xuanZhvo: CrossAllRoleVo | undefined;

  /** The player's zone with its first and last server, as the server writes them. */
  ar: readonly string[] = [];
  zoneList1: number[] = [];
  dateStr = '';
  /** The zone whose ranking is on the screen, and its seats by rank. */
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

  /** Fills the ranking. The server leaves out seats that nobody holds. */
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

  /** What the player can do about a seat. `wasOpen`: its card was open before the tap. */
  tapOf(seat: CrossAllRoleVo, wasOpen: boolean, ownPid: number | string): SeatTap {
    const { pid, rank, proTime = 0, battle } = seat;
    if (!Number(pid)) return 'take';
    if (Number(pid) === Number(ownPid)) return { error: OWN };
    const isWorse = this.loc > 0 && rank > this.loc;
    if (isWorse && wasOpen) return { error: WORSE };
    if (proTime > serverNow()) return { error: PROTECTED };
    if (battle) return { error: EMBATTLED };
    // For a worse seat this only tells the server that the player has seen it.
    return isWorse ? 'take' : 'fight';
  }
}
