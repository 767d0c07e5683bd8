/*
 * Lets the player pick an amount of one gift and passes it to the shared `give` function, which
 * handles an empty choice and the question at the highest level. Each opening starts again at 1.
 */
import { BagData } from '../../bag/inventory/BagData';
import { only } from '../../core/util/only';
import type { Parts } from '../../engine';
import type { Thing } from '../../ui/cells/things';
import { stepWhileHeld } from '../../ui/hold';
import { ThingPopup } from '../../ui/popups/ThingPopup';
import { hallOf } from './CountryJxData';
import { give } from './giving';
import { CountryUsePanlSkin } from './skins';

const MOST = 99;

export interface CountryUsePanl extends Parts<typeof CountryUsePanlSkin> {}

/** Describes a gift for a hall, and lets the player choose how many to give. */
export class CountryUsePanl extends ThingPopup {
  static override readonly skin = CountryUsePanlSkin;

  static get instance(): CountryUsePanl {
    return only(CountryUsePanl);
  }

  private quantity = 1;

  constructor() {
    super();
    stepWhileHeld(this.minusBtn, () => this.choose(this.quantity - 1));
    stepWhileHeld(this.plusBtn, () => this.choose(this.quantity + 1));
    this.btn1.on('tap', this.give, this);
  }

  show(gift: Thing): void {
    this.describe(gift);
    this.choose(1);
    this.open();
  }

  private get gift() {
    return BagData.instance.itemList.find(({ itemId }) => itemId === this.vo?.itemId);
  }

  private choose(quantity: number): void {
    // The amount stays between 1 and the stock, with MOST as the upper limit. With 5 held, nine
    // steps up from 1 end at 5. With none held it is still 1, and giving then sends an empty map.
    this.quantity = Math.max(1, Math.min(quantity, this.gift?.num ?? 1, MOST));
    this.num.text = this.quantity;
  }

  private give(): void {
    // Read before closing, because the gift is looked up through `vo`.
    const { gift, quantity, vo } = this;
    this.close();
    give(hallOf(vo?.itemId ?? 0), gift && gift.num >= quantity ? { [gift.id]: quantity } : {});
  }
}
