import { BossData } from '../../campaign/BossData';
import { hear } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { lang } from '../../core/text/lang';
import { only } from '../../core/util/only';
import type { Parts, Words } from '../../engine';
import { Dialog } from '../dialogs/Dialog';
import { stepWhileHeld } from '../hold';
import { ErrorCode } from '../text/ErrorCode';
import { type Attempt, allowed, buysLeft, gainOf, isUnlimited, priceOf } from '../tries/buying';
import { VipBuyNumInfoEvent, WanjNumBuyEvent } from '../tries/triesEvents';
import { VipData } from '../tries/VipData';
import { WanjNumVo } from '../tries/WanjNumDefinition';
import { showCurrencies } from '../window/currency';
import { BuyTimesPanelSkin } from './skins';

/** Texts for what is sold: the heading, and a line such as "{1} of it in all". */
export interface SaleWords {
  title: Words;
  line: Words;
}

const TITLE = 1002016;

export interface BuyTimesPanel extends Parts<typeof BuyTimesPanelSkin> {}

/** Sells more attempts for today: the player chooses how many and sees the price. */
export class BuyTimesPanel extends Dialog {
  static override readonly skin = BuyTimesPanelSkin;

  static get instance(): BuyTimesPanel {
    return only(BuyTimesPanel);
  }

  private attempt: Attempt | undefined;
  private quantity = 1;
  private words: SaleWords | undefined;

  constructor() {
    super();
    stepWhileHeld(this.plusBtn, () => this.choose(this.quantity + 1));
    stepWhileHeld(this.minusBtn, () => this.choose(this.quantity - 1));
    this.buyBtn.on('tap', this.buy, this);
    showCurrencies(this, () => this.toShop());
    hear(this, BossData.instance, 'numChange', this.follow);
    hear(this, VipData.instance, 'update', this.follow);
  }

  /** Runs when the server has sent how many were bought today, because the price depends on it. */
  private follow(): void {
    if (this.isOpen) this.choose(this.quantity);
  }

  /** Opens the panel, or says that nothing more can be bought today. */
  show(attempt: Attempt, words?: SaleWords): void {
    const left = buysLeft(attempt);
    if (left <= 0 && !isUnlimited(attempt)) {
      ErrorCode.addLanguage(1002233);
      return;
    }
    this.attempt = attempt;
    this.words = words;
    this.title.text = lang(words?.title ?? TITLE);
    this.choose(1);
    this.open();
  }

  private choose(quantity: number): void {
    if (!this.attempt) return;
    const left = buysLeft(this.attempt);
    this.note.text = lang(1002348, left);
    this.note.visible = left > 0;
    this.quantity = allowed(this.attempt, quantity);
    this.num.text = this.quantity;
    this.price.text = priceOf(this.attempt, this.quantity);
    this.gain.text = this.words ? lang(this.words.line, gainOf(this.attempt, this.quantity)) : '';
  }

  private buy(): void {
    const { attempt, quantity } = this;
    if (!attempt) return;
    this.close();
    const Event = attempt instanceof WanjNumVo ? WanjNumBuyEvent : VipBuyNumInfoEvent;
    dispatch(new Event(attempt.id, quantity));
  }
}
