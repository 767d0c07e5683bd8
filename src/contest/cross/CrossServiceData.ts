import { Data, watched } from '../../core/mvc/Data';
import { TaskBoxDefinition, type TaskBoxVo } from '../../core/tables/TaskBoxDefinition';
import { serverNow } from '../../core/time/serverNow';
import { only } from '../../core/util/only';
import type { HeroVo } from '../../heroes/HeroVo';

export type Id = number | string;

/** A player of the contest. */
export interface CrossRankVo {
  pid: Id;
  name: string;
  /** Number of the player's server. */
  sid: number;
  level: number;
  pictureId: number;
  titleId: number;
  fighting?: number;
  /** Place and score in the selection. */
  rank?: number;
  score?: number;
  /** In the finals: position in the bracket, from 1, and the number of matches won. */
  pos?: number;
  winTime?: number;
}

/** The stages of a round in the finals. */
export enum Stage {
  settled,
  betting,
  fighting,
}

/** A match between two players of the finals, and its round. */
export interface Match {
  zone: number;
  atk: Id;
  def: Id;
  round: number;
}

/** What a match shows in the bracket: it takes bets, it is being fought, or it can be seen again. */
export type Mark = 'bet' | 'fight' | 'view';

/** Type of the chests for selection fights. */
const BOXES = 3;
/** The last round, and how many matches its winner has won in all. */
export const FINAL = 5;
const ALL_WON = 4;
/** The first matches are fought in two rounds: positions up to this one in round 1, the others in round 2. */
const HALF = 8;

/** The contest across servers: a selection for everybody, and finals for the best sixteen players of a zone. */
export class CrossServiceData extends Data {
  static get instance(): CrossServiceData {
    return only(CrossServiceData);
  }

  /** The player's zone, and the numbers of its first and last server. */
  zone = 0;
  zoneRange: readonly [number, number] | undefined;
  score = 0;
  /** 0: none. */
  rank = 0;
  /** Selection fights that are left, and those that were fought today. */
  challengeNum = 0;
  useChallengeNum = 0;
  /** Levels of the chests that were claimed today. */
  reward: number[] = [];
  /** Above 0: the player takes part. */
  isPrimary = 0;
  @watched update = 0;
  @watched buyupdate = 0;
  @watched drawUpdate = 0;

  /** The next opponent in the selection. */
  energyInfo: CrossRankVo | undefined;
  @watched matchChange = 0;
  rankList: CrossRankVo[] = [];
  myRank: CrossRankVo | undefined;
  @watched rankUpdate = 0;
  /** The three teams of the player who was last looked at. */
  armies: readonly HeroVo[][] = [];

  /** Above 0 while the finals are on. -1 if the server has closed them early. */
  @watched openState = 0;
  maxZone = 0;
  /** The zone whose finals are on the screen; 0: the player's own. */
  finalZone = 0;
  finalRange: readonly [number, number] | undefined;
  playerInfo: CrossRankVo[] = [];
  /** The current round, or 0. Rounds 1 and 2 are the first matches of each half. */
  round = 0;
  state = Stage.settled;
  /** When the stage ends, in ms. */
  stageEnd = 0;
  @watched finalUpdate = 0;

  /** The match on the screen: all bets by player, the player's own bet, and the winner. */
  match: Match | undefined;
  result: Partial<Record<string, number>> = {};
  guessPid: Id = 0;
  @watched guessNum = 0;
  winPid: Id = 0;
  @watched matchUpdate = 0;

  /** Whether the player can fight in the selection. */
  get canNote(): boolean {
    return this.isPrimary > 0 && this.challengeNum > 0;
  }

  /** The chests of the selection, the lowest first. */
  get boxes(): TaskBoxVo[] {
    return TaskBoxDefinition.instance.getVosByType(BOXES).sort((a, b) => a.level - b.level);
  }

  /** The next chest, or undefined when all are claimed. */
  get nextBox(): TaskBoxVo | undefined {
    return this.boxes.find(({ level }) => !this.reward.includes(level));
  }

  /** Whether the next chest can be opened. */
  get isBoxReached(): boolean {
    const next = this.nextBox;
    return !!next && next.value <= this.useChallengeNum;
  }

  get champion(): CrossRankVo | undefined {
    const isOver = this.state === Stage.settled;
    return isOver ? this.playerInfo.find(({ winTime = 0 }) => winTime >= ALL_WON) : undefined;
  }

  /** Whether the next stage should have come by now. */
  get isLate(): boolean {
    return this.round > 0 && this.state !== Stage.settled && this.stageEnd <= serverNow();
  }

  getVoByPos(pos: number): CrossRankVo | undefined {
    return this.playerInfo.find((player) => player.pos === pos);
  }

  getVo(pid: Id): CrossRankVo | undefined {
    return this.playerInfo.find((player) => Number(player.pid) === Number(pid));
  }

  /**
   * The match at a place in the bracket, if both players are known. The first matches have level 1 and slots 0 to 7,
   * the final has level 4 and slot 0.
   */
  getPids(slot: number, level: number): Match | undefined {
    const size = 2 ** level;
    const [atk, def] = this.playerInfo
      .filter(({ pos = 0, winTime = 0 }) => Math.ceil(pos / size) === slot + 1 && winTime >= level - 1)
      .sort((a, b) => a.pos! - b.pos!);
    if (!atk || !def) return undefined;
    return {
      zone: this.finalZone,
      atk: atk.pid,
      def: def.pid,
      round: level > 1 ? level + 1 : def.pos! > HALF ? 2 : 1,
    };
  }

  markOf({ round }: Match): Mark | undefined {
    if (round > this.round) return undefined;
    if (round < this.round || (round === FINAL && this.champion)) return 'view';
    if (this.state === Stage.settled && round === FINAL) return undefined;
    return this.state === Stage.betting ? 'bet' : 'fight';
  }

  /** How many wins to show on a player's way through the bracket. The winners of a round show only after it. */
  wayOf({ pos = 0, winTime = 0 }: CrossRankVo): number {
    const { round } = this;
    if (round === FINAL && this.state === Stage.settled) return winTime;
    const decided = round > 2 ? round - 2 : round === 2 && pos <= HALF ? 1 : 0;
    return Math.min(winTime, decided);
  }

  /** Whether the match on the screen belongs to the current round and is not decided yet. */
  get isCurrent(): boolean {
    return this.match?.round === this.round && this.state !== Stage.settled;
  }

  /** Whether the match on the screen takes bets now. */
  get takesBets(): boolean {
    return this.isCurrent && this.state === Stage.betting;
  }
}
