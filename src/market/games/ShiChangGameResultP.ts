/*
 * Shows how a round has ended, then asks for the game's state again. `show` remembers the game,
 * opens the popup, fills it from the shared `ShiChangGameData`, and lets three lines and the
 * button move in one after another. `fill` also runs on `update3`, so an end that arrives while
 * the popup stands open replaces what it says. Until the game is over, a different sign stands in
 * place of the one for the end.
 */
import { hear } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { only } from '../../core/util/only';
import { ease, type Parts, stopTweens, tween } from '../../engine';
import { tutorial } from '../../mainscreen/guide/tutorial';
import { thingsOf } from '../../ui/cells/things';
import { RulePanel } from '../../ui/popups/RulePanel';
import { showCentredRewards } from '../../ui/rewards';
import { SoundManager } from '../../ui/sound/SoundManager';
import { MarketGame } from '../MarketGame';
import { MarketPopup } from '../MarketPopup';
import { leap } from './juice';
import { KINDS, showPlace } from './kinds';
import { ShiChangGameData } from './ShiChangGameData';
import { ShiChangGame1Pop2Skin } from './skins';

const PLACES = 7;
/** ms from one line to the next, and until a line has moved in. */
const [STEP, ARRIVAL] = [240, 260];
/** How long the points count up, in ms. */
const COUNT = 700;

export interface ShiChangGameResultP extends Parts<typeof ShiChangGame1Pop2Skin> {}

/** The result of a game: the points, the best so far, and what it has brought. */
export class ShiChangGameResultP extends MarketPopup {
  static override readonly skin = ShiChangGame1Pop2Skin;

  static get instance(): ShiChangGameResultP {
    return only(ShiChangGameResultP);
  }

  private readonly data = ShiChangGameData.instance;
  private game = MarketGame.woodcutting;

  constructor() {
    super();
    this.ruleBtn.on('tap', () => RulePanel.instance.show(KINDS[this.game].rules, PLACES));
    this.btn.on('tap', this.done, this);
    this.data.attend(this);
    // A player who has left early learns here how the game has ended.
    hear(this, this.data, 'update3', this.fill);
  }

  show(game: MarketGame): void {
    this.game = game;
    showPlace(this, game);
    this.open();
    this.fill();
    [this.show0, this.show1, this.show2, this.btn].forEach((part, i) => {
      stopTweens(part);
      const { y } = part;
      // Hidden at once, because the shift down by 30 waits for the part's turn. The turns begin at
      // 0, 240, 480 and 720 ms, so the button has arrived after 980 ms.
      Object.assign(part, { alpha: 0 });
      tween(part)
        .wait(STEP * i)
        .set({ y: y + 30 })
        .to({ alpha: 1, y }, ARRIVAL, ease.quadOut);
    });
  }

  private fill(): void {
    const { bestScore, curScore, rewards, gameOver } = this.data;
    // The rewards are shown here, so the lobby must not tell them again when it is removed.
    this.data.untold = '';
    // The best in the data may lag behind this round: with a best of 40 and 55 points now, it
    // shows 55.
    this.num0.text = Math.max(bestScore, curScore);
    this.over.visible = gameOver;
    this.goesOn.visible = !gameOver;
    if (gameOver) {
      this.over.show('youxijieshu');
      this.over.play('daiji');
      SoundManager.instance.play('win_mp3');
    }
    this.countUp(curScore);
    showCentredRewards(this.list, rewards, this.bar.width);
    this.noRewards.visible = thingsOf(rewards).length === 0;
    // Reaching the old best again counts too, but a round without points does not, even if the
    // best is also 0.
    this.best.visible = gameOver && curScore > 0 && curScore >= bestScore;
    if (this.best.visible) leap(this.best, 2, 400);
  }

  private countUp(points: number): void {
    const counter = { value: 0 };
    stopTweens(this.num1);
    tween(counter)
      .to({ value: points }, COUNT, ease.quadOut)
      .onStep(() => {
        this.num1.text = Math.round(counter.value);
      });
  }

  private done(): void {
    this.close();
    tutorial.did('marketGame.result');
    const { info } = KINDS[this.game];
    dispatch(info());
  }
}
