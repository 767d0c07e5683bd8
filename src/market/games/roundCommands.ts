/*
 * Carries requests and answers of the market's games between the server and the shared
 * `ShiChangGameData`. A query brings a round or, with `status` false, the ranking; further
 * commands send strokes and throws, and the endings take in a result that the server sends by
 * itself. Handlers that change the shared state first check that their game is still open, then
 * write the fields, and for a round raise an update counter last. A refused stroke or throw loads
 * the round again unless it is over. `preview` and `sweep` build the commands for taking rewards
 * without playing.
 */
import type { ICommand } from '../../core/mvc/ICommand';
import type { MvcEvent } from '../../core/mvc/MvcEvent';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { RmList } from '../../core/net/RmList';
import { ServerCommand, ServerQuery } from '../../core/net/ServerCommand';
import { ShowRwPanel } from '../../ui/popups/ShowRwPanel';
import { askTries, triesUsed } from '../../ui/tries/counters';
import { MarketGame } from '../MarketGame';
import { KINDS } from './kinds';
import { WF_LoopDefinition } from './lasso/WF_LoopDefinition';
import { type Clocks, ShiChangGameData, type scg1RankVo, type Tree } from './ShiChangGameData';
import {
  type End,
  ShiChangGame6900Event,
  type ShiChangGame6902Event,
  ShiChangGame6904Event,
  ShiChangGame6910Event,
  type ShiChangGame6912Event,
  ShiChangGame6914Event,
} from './ShiChangGameEvents';
import { ShiChangGameRewardP } from './ShiChangGameRewardP';

// Woodcutting and the lasso, the two games against the clock. A player who has gone elsewhere meanwhile only hears
// what they have won.

const data = () => ShiChangGameData.instance;
const isOpen = (game: MarketGame) => data().isOpen(game);
const [HIT, CAUGHT] = [1, 1];

type Ranking = Record<string, scg1RankVo>;
/**
 * `status` tells the two shapes apart: true brings a round to resume, false the ranking. Test it
 * before reading `data`, since nothing else marks which one came.
 */
type Info<R> = { status: true; data: R } | { status: false; data: Ranking };

interface Lumbering extends Clocks {
  trees: Tree[];
  cutNode: number;
  curScore?: number;
}

interface Lasso extends Clocks {
  doubleHitCnt: number;
  curScore: number;
  rewards?: string;
}

/**
 * Loads a whole round, both for the query and for the command whose answer is a round. Fields that
 * the server leaves out count as 0, and what remains after the named ones goes to `start` as the
 * clocks. `update` goes up last, so whatever reacts to it finds trees, count and score already in
 * place.
 */
function chop({ trees, cutNode = 0, curScore = 0, ...clocks }: Lumbering): void {
  data().start(clocks);
  data().createTreeList(trees);
  Object.assign(data(), { cutNodes: cutNode, curScore });
  data().update++;
}

/**
 * The lasso's counterpart of `chop`. An absent streak or score becomes 0, which also clears what
 * an earlier round left in the shared data.
 */
function rope({ doubleHitCnt = 0, curScore = 0, rewards = '', ...clocks }: Lasso): void {
  data().start(clocks);
  Object.assign(data(), { doubleHit: doubleHitCnt, curScore, rewards });
  data().update++;
}

export class ShiChangGame6900Command extends ServerQuery<MvcEvent, Info<Lumbering>> {
  command = RmList.SCGAME_6900;
  override payload = () => ({});

  done(info: Info<Lumbering>): void {
    if (!isOpen(MarketGame.woodcutting)) return;
    if (info.status) chop(info.data);
    else data().takeRanking(info.data);
  }
}

export class ShiChangGame6910Command extends ServerQuery<MvcEvent, Info<Lasso>> {
  command = RmList.SCGAME_6910;
  override payload = () => ({});

  done(info: Info<Lasso>): void {
    if (!isOpen(MarketGame.lasso)) return;
    if (info.status) rope(info.data);
    else data().takeRanking(info.data);
  }
}

/**
 * The answer here is the round itself, so unlike 6900 there is no `status` to branch on and no
 * ranking to take.
 */
export class ShiChangGame6901Command extends ServerCommand<MvcEvent, Lumbering> {
  command = RmList.SCGAME_6901;
  override payload = () => ({});

  done(reply: Lumbering): void {
    if (isOpen(MarketGame.woodcutting)) chop(reply);
  }
}

export class ShiChangGame6911Command extends ServerCommand<MvcEvent, Lasso> {
  command = RmList.SCGAME_6911;
  override payload = () => ({});

  done(reply: Lasso): void {
    if (isOpen(MarketGame.lasso)) rope(reply);
  }
}

interface Stroke {
  curScore: number;
  doubleHitCnt: number;
  invincibleTime?: number;
  reward?: string;
  status: number;
}

export class ShiChangGame6902Command extends ServerCommand<ShiChangGame6902Event, Stroke> {
  command = RmList.SCGAME_6902;
  /** Every stroke counts, however fast they come. */
  override readonly goesOut = 'always';

  override payload({ data }: ShiChangGame6902Event) {
    return { cutTree: data.id };
  }

  /**
   * Status 1 sets both `isHit` and `gameOver`. `isHit` is written anew by each stroke, but
   * `gameOver` can only be switched on here: after a 1, a late answer with status 0 makes `isHit`
   * false and leaves the round over. The counter for strokes is `update1`, raised once everything
   * is stored.
   */
  done({ curScore, doubleHitCnt, invincibleTime = 0, reward = '', status }: Stroke): void {
    if (!isOpen(MarketGame.woodcutting)) return;
    data().grant(invincibleTime);
    data().judge(curScore, doubleHitCnt);
    Object.assign(data(), { reward, isHit: status === HIT });
    data().gameOver ||= status === HIT;
    data().addReward(reward);
    data().update1++;
  }

  /**
   * The server's trunk is not the one shown here, so it is loaded again. If the stroke only came too late, nothing
   * happens.
   */
  override refused(): void {
    if (isOpen(MarketGame.woodcutting) && !data().gameOver) dispatch(new ShiChangGame6900Event());
  }
}

export class ShiChangGame6912Command extends ServerCommand<
  ShiChangGame6912Event,
  { curScore: number; doubleHitCnt: number }
> {
  command = RmList.SCGAME_6912;
  override readonly goesOut = 'always';

  override payload({ data }: ShiChangGame6912Event) {
    return { loopId: data.id, result: data.result };
  }

  /**
   * The answer holds only score and streak, so the loop and the outcome are read from the event
   * that was sent. With `result` 1 the reward in that loop's table row is added; with any other
   * value the throw still goes through `judge` but earns nothing.
   */
  done(
    { curScore, doubleHitCnt }: { curScore: number; doubleHitCnt: number },
    { data: { id, result } }: ShiChangGame6912Event,
  ): void {
    if (!isOpen(MarketGame.lasso)) return;
    data().judge(curScore, doubleHitCnt);
    if (result === CAUGHT) data().addReward(WF_LoopDefinition.instance.row(id).reward);
    data().update1++;
  }

  /**
   * Loads the round afresh, as for a refused stroke. Once `gameOver` is set the refusal is
   * ignored, so a throw that crosses with the end of the game does not bring the round back.
   */
  override refused(): void {
    if (isOpen(MarketGame.lasso) && !data().gameOver) dispatch(new ShiChangGame6910Event());
  }
}

/** Shows what can be won without playing. The player may then claim it. */
const preview = (command: 6905 | 6915, claim: () => MvcEvent) =>
  class extends ServerQuery<MvcEvent, { rewards?: string }> {
    command = command;

    override payload() {
      return {};
    }

    /**
     * A preview changes no shared state, so there is nothing to do here; the answer is handled in
     * `opens`.
     */
    done(): void {}

    /**
     * The default `{}` lets this run without an answer, in which case the panel gets undefined
     * rewards. `claim` is a function so that its event is made only when the player claims, not
     * when the preview opens.
     */
    override opens({ rewards }: { rewards?: string } = {}): void {
      ShiChangGameRewardP.instance.show(rewards, () => dispatch(claim()));
    }
  };

/**
 * Builds the command that collects rewards without playing. It does not ask whether the game is
 * open, because it only shows a popup and deals with the tries counter that `KINDS` names for the
 * game; a refusal turns to that same counter.
 */
const sweep = (command: 6904 | 6914, game: MarketGame) =>
  class extends ServerCommand<MvcEvent, { rewards?: string }> {
    command = command;

    override payload() {
      return {};
    }

    done({ rewards }: { rewards?: string }): void {
      ShowRwPanel.instance.show(rewards);
      triesUsed(KINDS[game].tries);
    }

    override refused(): void {
      askTries(KINDS[game].tries);
    }
  };

export const ShiChangGame6905Command = preview(RmList.SCGAME_6905, () => new ShiChangGame6904Event());
export const ShiChangGame6915Command = preview(RmList.SCGAME_6915, () => new ShiChangGame6914Event());
export const ShiChangGame6904Command = sweep(RmList.SCGAME_6904, MarketGame.woodcutting);
export const ShiChangGame6914Command = sweep(RmList.SCGAME_6914, MarketGame.lasso);

/** Takes the result when the server ends a game. */
const ending = (game: MarketGame) =>
  class implements ICommand<MvcEvent<End | undefined>> {
    execute({ data: end }: MvcEvent<End | undefined>): void {
      // The event may come without a result, and then the state must stay as it is.
      if (!end) return;
      const { bestScore, curScore, rewards = '' } = end;
      // With the game closed, the popup is the only sign of the reward, and the shared data is
      // left alone because it may by now serve another game.
      if (!isOpen(game)) {
        ShowRwPanel.instance.show(rewards);
        return;
      }
      // The reward is stored twice, as `rewards` and as `untold`. Setting `gameOver` also matters
      // to the `refused` methods above: from here on they no longer reload the round.
      Object.assign(data(), { bestScore, curScore, rewards, untold: rewards, gameOver: true });
      data().update3++;
    }
  };

export const ShiChangGame6903Command = ending(MarketGame.woodcutting);
export const ShiChangGame6913Command = ending(MarketGame.lasso);

/**
 * Mining has only a ranking to load here, so the answer is taken without a `status`.
 */
export class ShiChangGame6920Command extends ServerQuery<MvcEvent, Ranking> {
  command = RmList.SCGAME_6920;
  override payload = () => ({});

  done(ranking: Ranking): void {
    if (isOpen(MarketGame.mining)) data().takeRanking(ranking);
  }
}
