/*
 * Lets the player pick a number of tokens and sends it as a bet on the player given to `show`. The
 * buttons change the number through `choose`, which keeps it within the limit and the bag. `bet`
 * then joins it with the match that `CrossServiceData` holds at that moment.
 */
import { BagData } from '../../bag/inventory/BagData';
import { hear } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { tuning } from '../../core/tables/ConfigDefinition';
import { ItemDefinition } from '../../core/tables/ItemDefinition';
import { only } from '../../core/util/only';
import type { Parts } from '../../engine';
import { frameOf, iconOf } from '../../ui/cells/things';
import { stepWhileHeld } from '../../ui/hold';
import { Popup } from '../../ui/popups/Popup';
import { CrossGuessEvent } from './CrossEvents';
import { CrossServiceData, type Id } from './CrossServiceData';
import { CrossGuessPanel1Skin } from './popupSkins';

const TOKEN = 107;
/** Tuning value: the most tokens for one match. */
const MOST = 127;

export interface CrossGuessPanel1 extends Parts<typeof CrossGuessPanel1Skin> {}

/** Asks how many tokens to bet on a player. */
export class CrossGuessPanel1 extends Popup {
  static override readonly skin = CrossGuessPanel1Skin;

  static get instance(): CrossGuessPanel1 {
    return only(CrossGuessPanel1);
  }

  private pid: Id = 0;
  private quantity = 1;

  constructor() {
    super();
    stepWhileHeld(this.minusBtn, () => this.choose(this.quantity - 1));
    stepWhileHeld(this.plusBtn, () => this.choose(this.quantity + 1));
    this.btn.on('tap', this.bet, this);
    // Closes when the match has begun.
    hear(this, CrossServiceData.instance, 'finalUpdate', () => {
      // `takesBets` needs a match of the current round, so this also closes the popup when a later
      // round is already taking bets.
      if (!CrossServiceData.instance.takesBets) this.close();
    });
  }

  show(pid: Id): void {
    const token = ItemDefinition.instance.row(TOKEN);
    this.pid = pid;
    this.frame.source = frameOf(token.quality);
    this.pic.source = iconOf(token);
    this.nameLb.text = token.name;
    this.intro.text = token.intro;
    // The instance is used again, so this drops the quantity of an earlier bet.
    this.choose(1);
    this.open();
  }

  private choose(quantity: number): void {
    const left = tuning(MOST) - CrossServiceData.instance.guessNum;
    const most = Math.min(left, BagData.instance.getCount(TOKEN));
    // With a limit of 10, 7 already bet and 5 in the bag, `most` is 3, so asking for 4 gives 3.
    // The lower bound comes last and keeps the result at 1 or more, even if `most` is 0.
    this.quantity = Math.max(1, Math.min(quantity, most));
    this.num.text = this.quantity;
  }

  private bet(): void {
    const { match } = CrossServiceData.instance;
    this.close();
    if (match) dispatch(new CrossGuessEvent({ ...match, guessPid: this.pid, guessNum: this.quantity }));
  }
}
