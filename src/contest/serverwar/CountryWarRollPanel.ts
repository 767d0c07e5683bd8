import { hear, watch } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { tuning } from '../../core/tables/ConfigDefinition';
import { NO_GOLD } from '../../core/text/errorTexts';
import { only } from '../../core/util/only';
import type { Parts } from '../../engine';
import { canPay } from '../../ui/holdings';
import { Popup } from '../../ui/popups/Popup';
import { CountryWarData } from './CountryWarData';
import { CountryWarSeqEvent } from './CountryWarEvents';
import { CountryWarRollPanelSkin } from './popupSkins';

/** Tuning value: the price of another number. */
const PRICE = 144;

export interface CountryWarRollPanel extends Parts<typeof CountryWarRollPanelSkin> {}

/** The player's number in the order of the fights. The dice can roll again for gold. */
export class CountryWarRollPanel extends Popup {
  static override readonly skin = CountryWarRollPanelSkin;

  static get instance(): CountryWarRollPanel {
    return only(CountryWarRollPanel);
  }

  private readonly digits = [this.num0, this.num1, this.num2];

  constructor() {
    super();
    const war = CountryWarData.instance;
    this.btn.on('tap', () => {
      if (canPay(`[gold:0:${tuning(PRICE)}]`, NO_GOLD, { ways: false })) dispatch(new CountryWarSeqEvent());
    });
    watch(this, war, 'stageChange', this.showNumber);
    hear(this, war, 'seqNum', this.roll);
  }

  show(): void {
    this.cost.text = tuning(PRICE);
    this.open();
    this.rest();
  }

  /** Shows the dice at rest, even if they were still rolling when the popup was closed. */
  private rest(): void {
    this.dice.show();
    this.btn.enabled = true;
    this.showNumber();
  }

  private showNumber(): void {
    const { seqNum } = CountryWarData.instance;
    for (const [i, digit] of this.digits.entries()) {
      digit.visible = true;
      digit.text = Math.floor(seqNum / 10 ** i) % 10;
    }
  }

  private roll(): void {
    // The next round has begun, and the player has not signed up for it.
    if (CountryWarData.instance.seqNum === 0) {
      this.close();
      return;
    }
    for (const digit of this.digits) digit.visible = false;
    this.btn.enabled = false;
    this.dice.show('touzi');
    this.dice.play('daiji', () => this.rest());
  }
}
