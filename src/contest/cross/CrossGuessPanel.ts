/*
 * Shows one match of the finals from `CrossServiceData` and lets the player bet tokens on one side
 * of it. The popup keeps no match itself: `CrossWatchCommand` fills the data, and `showMatch`
 * paints both sides again when the match or the player's bet changes. A tap on a side leads to
 * `CrossGuessPanel1` if there are tokens in the bag, otherwise to buying some. When the finals
 * change, it asks for the same match again to get the new bets or the winner.
 */
import { BagData } from '../../bag/inventory/BagData';
import { hear, watch } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { tuning } from '../../core/tables/ConfigDefinition';
import { ItemDefinition } from '../../core/tables/ItemDefinition';
import { NO_GOLD } from '../../core/text/errorTexts';
import { lang } from '../../core/text/lang';
import { only } from '../../core/util/only';
import type { Parts } from '../../engine';
import { chooseHowMany } from '../../shop/buying';
import { AutoUtil } from '../../ui/AutoUtil';
import { countdown } from '../../ui/countdown';
import { canPay } from '../../ui/holdings';
import { Popup } from '../../ui/popups/Popup';
import { CrossWatchEvent, CrossWatchWarEvent } from './CrossEvents';
import { CrossGuessPanel1 } from './CrossGuessPanel1';
import { CrossServiceData, type Id, Stage } from './CrossServiceData';
import { CrossGuessPanelSkin } from './popupSkins';

/**
 * Item id for the bag count and the name. `CrossGuessPanel1` has its own copy, and the two must
 * agree, since the count checked here is the one that limits the bet there.
 */
const TOKEN = 107;
/** The goods with the tokens, and two tuning values: the price of a token, and the most tokens for one match. */
const [GOODS, PRICE, MOST] = [128, 126, 127];
/** Texts for the stage of a match, and for the time that is left. */
const STAGES = { [Stage.settled]: 1005229, [Stage.betting]: 1005212, [Stage.fighting]: 1005213 };
/**
 * The stage is added to this id, so betting (1) gives 1005214 and fighting (2) gives 1005215.
 */
const TIMES = 1005213;

export interface CrossGuessPanel extends Parts<typeof CrossGuessPanelSkin> {}

/** A match of the finals: the two players, all bets on them, and the winner. */
export class CrossGuessPanel extends Popup {
  static override readonly skin = CrossGuessPanelSkin;

  static get instance(): CrossGuessPanel {
    return only(CrossGuessPanel);
  }

  private readonly contest = CrossServiceData.instance;
  /**
   * Index 0 is `atk` and 1 is `def`, as in `pids`. The parts are read right after `super()`, so
   * the skin must be built by then.
   */
  private readonly sides = [
    { role: this.role0, head: this.head0, name: this.name0, zdl: this.zdl0 },
    { role: this.role1, head: this.head1, name: this.name1, zdl: this.zdl1 },
  ].map((side, i) => ({
    ...side,
    btn: [this.btn0, this.btn1][i]!,
    all: [this.all0, this.all1][i]!,
    own: [this.own0, this.own1][i]!,
    won: [this.won0, this.won1][i]!,
    hit: [this.hit0, this.hit1][i]!,
  }));

  constructor() {
    super();
    for (const [i, { btn }] of this.sides.entries()) btn.on('tap', () => this.bet(i));
    this.addBtn.on('tap', () => chooseHowMany(GOODS));
    this.watchBtn.on('tap', () => {
      const { match } = this.contest;
      this.close();
      if (match) dispatch(new CrossWatchWarEvent(match));
    });
    // A bet that was taken changes `guessNum` but not `matchUpdate`, so both are needed.
    watch(this, this.contest, ['matchUpdate', 'guessNum'], this.showMatch);
    // The next stage has begun, so the bets are closed, or there is a winner.
    hear(this, this.contest, 'finalUpdate', () => {
      const { match } = this.contest;
      // With `isOpen`, `CrossWatchCommand` stores the answer without opening the popup again.
      if (match) dispatch(new CrossWatchEvent({ ...match, isOpen: true }));
    });
    watch(this, BagData.instance, 'update', this.showTokens);
  }

  show(): void {
    this.open();
  }

  private get pids(): Id[] {
    const { match } = this.contest;
    return match ? [match.atk, match.def] : [];
  }

  private showMatch(): void {
    const { contest, pids } = this;
    const { state, stageEnd, isCurrent, takesBets, guessNum } = contest;
    const isOpen = takesBets && guessNum < tuning(MOST);
    this.stageLb.text = lang(1005235, lang(STAGES[isCurrent ? state : Stage.settled]));
    for (const [i, side] of this.sides.entries()) {
      const pid = pids[i] ?? 0;
      // Ids come as numbers or strings, so 12 and '12' count as the same. 0 stands for nobody and
      // matches nothing, not even another 0.
      const same = (other: Id) => !!Number(other) && Number(other) === Number(pid);
      const player = contest.getVo(pid);
      const hasWon = !isCurrent && same(contest.winPid);
      if (player) {
        side.role.show(AutoUtil.getMovieClipStr(player.pictureId));
        side.head.noNameData = player;
        side.name.text = player.name;
        side.zdl.text = AutoUtil.getNumberStr(player.fighting ?? 0);
      }
      if (hasWon) side.role.repeat('shengli');
      side.won.visible = hasWon;
      side.hit.visible = hasWon && same(contest.guessPid);
      // The bets of a match go to one player: after 3 tokens on the first, only the first button
      // stays enabled, and only until the limit is reached.
      side.btn.enabled = isOpen && (guessNum === 0 || same(contest.guessPid));
      side.all.text = lang(1005216, contest.result[String(pid)] ?? 0);
      side.own.text = guessNum > 0 && same(contest.guessPid) ? lang(1005217, guessNum) : '';
    }
    this.watchBtn.enabled = !takesBets;
    this.time.visible = isCurrent;
    countdown(this.time, isCurrent ? stageEnd : 0, { before: TIMES + state });
  }

  private showTokens(): void {
    const { name } = ItemDefinition.instance.row(TOKEN);
    this.tokens.text = `${name}：${BagData.instance.getCount(TOKEN)}`;
  }

  private bet(side: number): void {
    // `showMatch` enables the buttons only for a current match, so `pids` has both ids then.
    // Without tokens, the gold for a single one is what has to be there before buying.
    if (BagData.instance.getCount(TOKEN) > 0) CrossGuessPanel1.instance.show(this.pids[side]!);
    else if (canPay(`[gold:0:${tuning(PRICE)}]`, NO_GOLD, { ways: false })) chooseHowMany(GOODS);
  }
}
