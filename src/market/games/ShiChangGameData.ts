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

/** How long nothing can hit the lumberjack once he has struck so often in a row. */
const SAFE_TIME = 468;
/** The last second is the server's: a stroke must get there in time. */
const RESERVE = 1;

/** A tree as the server plants it: the pieces with something on them count from 1 on. */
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
  /** The title that he wears. */
  picFrame: number;
  lv: number;
  value: number;
}

/** How a game begins, or goes on: seconds until the start, and of play. */
export interface Clocks {
  readyTime: number;
  subTime: number;
}

/** A game of lumbering or of the lasso: its clock, its points and what it has brought, and the ranking. */
export class ShiChangGameData extends Data {
  static get instance(): ShiChangGameData {
    return only(ShiChangGameData);
  }

  /** The game that the player has come to. */
  gameType: MarketGame | undefined;
  /** Its screens that are open. */
  private readonly screens = new Set<object>();
  rankLists: scg1RankVo[] = [];

  /** Moments of the phone's clock in ms. */
  begins = 0;
  ends = 0;
  safeUntil = 0;
  /** The server has ended it, or a branch has, which has hit the lumberjack. */
  gameOver = false;
  isHit = false;
  curScore = 0;
  bestScore = 0;
  /** Strokes or catches in a row. */
  doubleHit = 0;
  /** What the latest stroke has brought, and the whole game. */
  reward = '';
  rewards = '';
  /** What a game has brought that is over, until the player reads it. */
  untold = '';
  /** The pieces of all trees, from the foot up, and how many of them are cut. */
  treeList: scg1TreeListVo[] = [];
  cutNodes = 0;

  /** A game begins or goes on; a stroke or throw is judged; there is a ranking; the game has ended. */
  @watched update = 0;
  @watched update1 = 0;
  @watched update2 = 0;
  @watched update3 = 0;

  /** Whether the player is there. Answers to other games come too late. */
  isOpen(game: MarketGame): boolean {
    return this.gameType === game && this.screens.size > 0;
  }

  /** As long as a screen is there, the player is. */
  attend(screen: DisplayObject): void {
    whileOnStage(
      screen,
      () => this.screens.add(screen),
      () => this.screens.delete(screen),
    );
  }

  /** The player has come to a game. */
  enter(game: MarketGame): void {
    Object.assign(this, { gameType: game, rankLists: [], ends: 0 });
  }

  /** Nothing is left of the last game. */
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

  /** The server has judged a stroke or a throw. Once it has told how the game has ended, that holds. */
  judge(curScore: number, doubleHit: number): void {
    if (!this.gameOver) Object.assign(this, { curScore, doubleHit });
  }

  /** Who leaves early sees what he has by then. */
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

  /** Strokes and throws count. */
  get isPlaying(): boolean {
    return !this.gameOver && TimeUtil.getTime() >= this.begins && TimeUtil.getTime() < this.ends;
  }

  /** It has begun and the server has not ended it: who starts now goes on with it. */
  get isRunning(): boolean {
    return !this.gameOver && TimeUtil.getTime() < this.ends;
  }

  get isSafe(): boolean {
    return TimeUtil.getTime() < this.safeUntil;
  }

  /** Whether the piece that comes down with the next stroke hits somebody on that side. */
  isDeadly(side: Branch): boolean {
    return !this.isSafe && this.treeList[this.cutNodes + 1]?.node === side;
  }

  /** The server names the time only in the moment in which it is granted, or goes on counting it. */
  grant(invincibleTime: number): void {
    if (invincibleTime === tuning(SAFE_TIME)) this.safeUntil = TimeUtil.getTime() + invincibleTime * SECOND;
  }

  /** Only when no game runs there is one. */
  takeRanking(ranking: Record<string, scg1RankVo> = {}): void {
    this.ends = 0;
    this.rankLists = Object.values(ranking);
    this.bestScore = this.rankLists[this.rankLists.length - 1]?.value ?? 0;
    this.update2++;
  }
}
