import { BossData } from '../../campaign/BossData';
import { hear, watch } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { FunVo } from '../../core/tables/FunVo';
import { lang } from '../../core/text/lang';
import { only } from '../../core/util/only';
import type { Parts } from '../../engine';
import { tutorial } from '../../mainscreen/guide/tutorial';
import { RulePanel } from '../../ui/popups/RulePanel';
import { ShowRwPanel } from '../../ui/popups/ShowRwPanel';
import { showRecords } from '../../ui/records';
import { buyTries, needTry, triesLeft } from '../../ui/tries/tries';
import { MarketGame } from '../MarketGame';
import { MarketPopup } from '../MarketPopup';
import { ShiChangEvent } from '../ShiChangEvents';
import { KINDS, showPlace } from './kinds';
import { ShiChangGame2P1 } from './lasso/ShiChangGame2P1';
import { ShiChangGame1P1 } from './lumbering/ShiChangGame1P1';
import { MineData } from './mine/MineData';
import { ShiChangGame3P1 } from './mine/ShiChangGame3P1';
import type { RoundField } from './RoundField';
import { ShiChangGame1Render2 } from './ShiChangGame1Render2';
import { ShiChangGameController } from './ShiChangGameController';
import { ShiChangGameData } from './ShiChangGameData';
import { ShiChangGameResultP } from './ShiChangGameResultP';
import { ShiChangGame1Pop1Skin } from './skins';

const PLACES = 7;
/** How far the attempts move to the right when there is no button beside them to skip the game. */
const ALONE = 115;

export interface ShiChangGameRankP extends Parts<typeof ShiChangGame1Pop1Skin> {}

/** The lobby of a game: its ranking, the attempts left, and the buttons to play the game or to skip it. */
export class ShiChangGameRankP extends MarketPopup {
  static override readonly skin = ShiChangGame1Pop1Skin;

  static get instance(): ShiChangGameRankP {
    return only(ShiChangGameRankP);
  }

  private readonly data = ShiChangGameData.instance;
  private gameType = MarketGame.woodcutting;
  /** The parts that show the attempts, each with its x beside the button to skip the game. */
  private readonly triesRow = [this.triesBg, this.tries, this.addBtn].map((part) => [part, part.x] as const);

  constructor() {
    super();
    ShiChangGameController.listen();
    this.list.cellClass = ShiChangGame1Render2;
    this.ruleBtn.on('tap', () => RulePanel.instance.show(this.kind.rules, PLACES));
    this.addBtn.on('tap', () => buyTries(this.kind.tries));
    this.btn0.on('tap', this.sweep, this);
    this.btn.on('tap', this.play, this);
    watch(this, this.data, 'update2', this.showRanking);
    watch(this, BossData.instance, 'numChange', this.showTries);
    hear(this, this.data, 'update', this.startGame);
    hear(this, this.data, 'update3', this.showEnd);
    hear(this, MineData.instance, 'update', this.enterMine);
    this.data.attend(this);
    this.on('removed', this.tellRewards, this);
  }

  /** Shows what a game has brought that ended below another window, if the player then went home from there. */
  private tellRewards(): void {
    const { untold } = this.data;
    this.data.untold = '';
    ShowRwPanel.instance.show(untold);
  }

  private get kind() {
    return KINDS[this.gameType];
  }

  show(game: MarketGame): void {
    this.gameType = game;
    this.data.enter(game);
    showPlace(this, game);
    const { start, points, sweep, actor } = this.kind;
    this.actor.show(actor);
    this.btn.label = lang(start);
    this.chLb.text = lang(points);
    this.btn0.visible = !!sweep;
    for (const [part, x] of this.triesRow) part.x = x + (sweep ? 0 : ALONE);
    this.open();
    this.ask();
    if (game === MarketGame.lasso) tutorial.did('lasso.open');
  }

  private ask(): void {
    dispatch(this.kind.info());
    BossData.instance.reqNum([this.kind.tries]);
  }

  private showTries(): void {
    this.tries.text = `${lang(this.kind.triesLabel)}${triesLeft(this.kind.tries)}`;
  }

  /** Shows the ranking. Its last entry is the player's own. */
  private showRanking(): void {
    const others = this.data.rankLists.slice(0, -1);
    showRecords(this.list, others, this.none);
    // Until the server has answered, it is not known whether there is a ranking.
    if (this.data.rankLists.length === 0) this.none.visible = false;
    this.own.visible = others.length > 0;
    this.own.data = this.data.rankLists[others.length];
  }

  private sweep(): void {
    const { fun, sweep } = this.kind;
    if (sweep && FunVo.checkCondition(fun)) dispatch(sweep());
  }

  private play(): void {
    const { info, begin, tries } = this.kind;
    // A player who has left a running game goes on with it.
    if (this.data.isRunning) dispatch(info());
    else if (this.gameType === MarketGame.mining || needTry(tries)) dispatch(begin());
  }

  private get field(): RoundField {
    return this.gameType === MarketGame.lasso ? ShiChangGame2P1.instance : ShiChangGame1P1.instance;
  }

  /** Opens the field, unless the game has ended while the player was in another window. */
  private startGame(): void {
    if (this.data.isRunning) this.field.show();
    BossData.instance.reqNum([this.kind.tries]);
  }

  private enterMine(): void {
    if (!ShiChangGame3P1.instance.isOpen) ShiChangGame3P1.instance.show();
  }

  /** Shows the result. An open field does so itself. */
  private showEnd(): void {
    if (!this.field.isOpen && !ShiChangGameResultP.instance.isOpen)
      ShiChangGameResultP.instance.show(this.gameType);
  }

  override back(): void {
    super.back();
    tutorial.did('marketGame.close');
    dispatch(new ShiChangEvent());
  }
}
