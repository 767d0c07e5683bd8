import { Data, watched } from '../../core/mvc/Data';
import { whileOnStage } from '../../core/mvc/life';
import { tuning } from '../../core/tables/ConfigDefinition';
import { addAllRewards } from '../../core/tables/rewards';
import { TimeUtil } from '../../core/time/TimeUtil';
import { SECOND } from '../../core/time/units';
import { only } from '../../core/util/only';
import type { DisplayObject } from '../../engine';
import type { MarketGame } from '../MarketGame';
import { type Branch, WF_LumberingTreeDefinition } from './lumbering/WF_LumberingTreeDefinition';

/** Tuning value: for how many seconds nothing can hit the lumberjack after enough strokes in a row. */
const SAFE_TIME = 468;
/** Seconds taken off the end of a game, so that the last stroke reaches the server in time. */
const RESERVE = 1;

/** A tree as the server plants it. `dropNodes` are the pieces with something on them, counted from 1. */
export interface Tree {
  treeId: number;
  dropNodes?: number[];
}

/** A piece of the trunk. */
export interface scg1TreeListVo {
  node: Branch;
  hasDrop: boolean;
}

/** A place in the ranking of a game. */
export interface scg1RankVo {
  rank: number;
  name: string;
  pic: number;
  /** The title that the player wears. */
  picFrame: number;
  lv: number;
  value: number;
}

/** The times of a game that begins or goes on: seconds until the start, and seconds of play. */
export interface Clocks {
  readyTime: number;
  subTime: number;
}

/** A game of woodcutting or of the lasso: its clock, its points, its rewards and its ranking. */
export class ShiChangGameData extends Data {
  static get instance(): ShiChangGameData {
    return only(ShiChangGameData);
  }

  /** The game that the player opened last. */
  gameType: MarketGame | undefined;
  /** The open screens of the games. */
  private readonly screens = new Set<object>();
  rankLists: scg1RankVo[] = [];

  /** When play begins and ends, and until when nothing can hit the lumberjack: in ms of the phone's clock. */
  begins = 0;
  ends = 0;
  safeUntil = 0;
  /** Whether the game is over: the server has ended it, or a branch has hit the lumberjack (`isHit`). */
  gameOver = false;
  isHit = false;
  curScore = 0;
  bestScore = 0;
  /** Strokes or catches in a row. */
  doubleHit = 0;
  /** The reward of the latest stroke; `rewards`: those of the whole game. */
  reward = '';
  rewards = '';
  /** The rewards of a finished game, until the player has seen them. */
  untold = '';
  /** The pieces of all trees, from the foot up; `cutNodes`: how many of them are cut. */
  treeList: scg1TreeListVo[] = [];
  cutNodes = 0;

  /**
   * `update` rises when a game begins or goes on, `update1` when a stroke or throw was judged, `update2` when a
   * ranking has come, and `update3` when the game has ended.
   */
  @watched update = 0;
  @watched update1 = 0;
  @watched update2 = 0;
  @watched update3 = 0;

  /** Whether the player is at this game. If not, answers about it are ignored. */
  isOpen(game: MarketGame): boolean {
    return this.gameType === game && this.screens.size > 0;
  }

  /** The player counts as being at the game for as long as this screen is on the stage. */
  attend(screen: DisplayObject): void {
    whileOnStage(
      screen,
      () => this.screens.add(screen),
      () => this.screens.delete(screen),
    );
  }

  /** Runs when the player comes to a game. */
  enter(game: MarketGame): void {
    Object.assign(this, { gameType: game, rankLists: [], ends: 0 });
  }

  /** Clears what is left of the last game, and sets the clock. */
  start({ readyTime, subTime }: Clocks): void {
    this.begins = TimeUtil.getTime() + readyTime * SECOND;
    this.ends = this.begins + Math.max(0, subTime - RESERVE) * SECOND;
    Object.assign(this, {
      safeUntil: 0,
      gameOver: false,
      isHit: false,
      curScore: 0,
      doubleHit: 0,
      reward: '',
      rewards: '',
    });
  }

  /** Takes what the server says about a stroke or throw. Once the game is over, its final result stays. */
  judge(curScore: number, doubleHit: number): void {
    if (!this.gameOver) Object.assign(this, { curScore, doubleHit });
  }

  /** Adds to the rewards, so that a player who leaves early sees what they have by then. */
  addReward(reward: string): void {
    if (reward && !this.gameOver) this.rewards = addAllRewards(`${this.rewards};${reward}`);
  }

  createTreeList(trees: Tree[]): void {
    this.treeList = trees.flatMap(({ treeId, dropNodes = [] }) =>
      WF_LumberingTreeDefinition.instance
        .row(treeId)
        .branches.map((node, i) => ({ node, hasDrop: dropNodes.includes(i + 1) })),
    );
  }

  /** Whether strokes and throws count now. */
  get isPlaying(): boolean {
    return !this.gameOver && TimeUtil.getTime() >= this.begins && TimeUtil.getTime() < this.ends;
  }

  /** Whether the server has not ended the game yet. A player who starts now goes on with it. */
  get isRunning(): boolean {
    return !this.gameOver && TimeUtil.getTime() < this.ends;
  }

  get isSafe(): boolean {
    return TimeUtil.getTime() < this.safeUntil;
  }

  /** Whether the piece that comes down with the next stroke hits a lumberjack on that side. */
  isDeadly(side: Branch): boolean {
    return !this.isSafe && this.treeList[this.cutNodes + 1]?.node === side;
  }

  /**
   * Makes the lumberjack safe when the server sends the full time. Shorter times are what is left of it, and change
   * nothing.
   */
  grant(invincibleTime: number): void {
    if (invincibleTime === tuning(SAFE_TIME)) this.safeUntil = TimeUtil.getTime() + invincibleTime * SECOND;
  }

  /** Takes the ranking. The server sends one only when no game is running. */
  takeRanking(ranking: Record<string, scg1RankVo> = {}): void {
    this.ends = 0;
    this.rankLists = Object.values(ranking);
    this.bestScore = this.rankLists[this.rankLists.length - 1]?.value ?? 0;
    this.update2++;
  }
}
