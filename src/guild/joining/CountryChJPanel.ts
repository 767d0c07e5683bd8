/*
 * Lets a player found a guild for a price in goods. The price comes from the tuning values and is
 * compared with the bag, and the display follows the bag while the panel watches it. Confirming
 * checks the name and then sends the event, or offers the missing goods for sale.
 */
import { BagData } from '../../bag/inventory/BagData';
import { watch } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { panel } from '../../core/panels';
import { tuning, tuningText } from '../../core/tables/ConfigDefinition';
import { checkText, readsOpenTexts } from '../../core/text/checkText';
import { lang } from '../../core/text/lang';
import { only } from '../../core/util/only';
import type { Parts } from '../../engine';
import { chooseHowMany } from '../../shop/buying';
import { firstOf, frameOf, iconOf, type Thing } from '../../ui/cells/things';
import { haveAndNeed, isHeld } from '../../ui/holdings';
import { Popup } from '../../ui/popups/Popup';
import { ErrorCode } from '../../ui/text/ErrorCode';
import { CountryGhChjEvent } from '../CountryEvents';
import { CountryChJPanelSkin } from './skins';

const [COST, NAME_LENGTH] = [330, 331];
/** The shop goods that pay for founding a guild. */
const GOODS = 103;
const NO_NAME = 100186;

export interface CountryChJPanel extends Parts<typeof CountryChJPanelSkin> {}

/** Founds a guild. */
export class CountryChJPanel extends Popup {
  static override readonly skin = CountryChJPanelSkin;

  static get instance(): CountryChJPanel {
    return only(CountryChJPanel);
  }

  constructor() {
    super();
    this.txt.text = lang(1008411, tuning(NAME_LENGTH));
    this.text.maxLength = tuning(NAME_LENGTH);
    this.btn.on('tap', this.clearName, this);
    this.sureBtn.on('tap', this.found, this);
    // The price is read at the tap, not when the panel is built.
    this.cost.on('tap', () => panel('ShowRewardPanel')?.show(this.price));
    watch(this, BagData.instance, 'update', this.showCost);
  }

  /**
   * The first thing in the tuning text, or undefined if there is none, which is why `showCost` may
   * stop early.
   */
  private get price(): Thing | undefined {
    return firstOf(tuningText(COST));
  }

  show(): void {
    // The instance is reused, so a name typed last time would otherwise still be there.
    this.clearName();
    this.open();
  }

  private clearName(): void {
    this.text.text = '';
  }

  private showCost(): void {
    const { price } = this;
    if (!price) return;
    this.itembg.source = frameOf(price.quality);
    this.pic.source = iconOf(price);
    this.num.runs = haveAndNeed(price);
  }

  /**
   * The name comes first: a blank one gets a message even if the goods are missing. Without the
   * goods, the purchase opens and the name stays in the field for another try.
   */
  private found(): void {
    const name = this.text.text.trim();
    if (!name) ErrorCode.addCode(NO_NAME);
    else if (isHeld(this.price))
      checkText(name, () => dispatch(new CountryGhChjEvent({ name })), readsOpenTexts());
    else chooseHowMany(GOODS);
  }
}
