/*
 * Draws an offer as a row whose controls follow from `can`, so one layout serves goods, steps and
 * tasks. `draw` sets texts and visibility, then leaves the main button and the progress bar to two
 * helpers. Taps on the switch button lead to `other`, while the rest is left to the base class.
 */
import type { DisplayObject, Parts } from '../../engine';
import { showCost, showPrice } from '../../shop/realMoney';
import { showRewards } from '../../ui/rewards';
import { Can, type Offer } from './Offer';
import { OfferCell } from './OfferCell';
import { OfferRowSkin } from './skins';

const PRICE = 1004809;

export interface OfferRow extends Parts<typeof OfferRowSkin> {}

/** A row for an offer: its rewards and a button for what the player can do. */
export class OfferRow extends OfferCell {
  static override readonly skin = OfferRowSkin;

  override actAt(target: DisplayObject): (() => void) | undefined {
    return this.btn1.contains(target) ? this.vo?.other : super.actAt(target);
  }

  protected override draw(offer: Offer): void {
    const { name, reward, can, count = '', note = '', other } = offer;
    this.bg.source = `247_json.card${this.colour}`;
    this.lb.text = name;
    showRewards(this.list, reward);
    this.num.text = count;
    // Switching is offered only while the goods can be bought or exchanged, not while a reward
    // waits to be claimed.
    this.btn1.visible = !!other && (can === Can.buy || can === Can.exchange);
    this.btn0.visible = can === Can.claim;
    this.done.visible = can === Can.nothing;
    this.note.visible = can === Can.wait;
    this.note.text = note;
    this.drawButton(offer);
    this.drawProgress(offer);
  }

  private drawButton({ can, label, goods }: Offer): void {
    const { btn } = this;
    btn.visible = [Can.buy, Can.exchange, Can.go, Can.soldOut].includes(can);
    btn.enabled = can !== Can.soldOut;
    btn.xb.visible = false;
    // A label from the offer wins over a price, which is how sold-out goods show their text here.
    if (label) btn.label = label;
    else if (can === Can.buy && goods) showPrice(btn, goods.rmb, PRICE);
    else if (can === Can.exchange && goods) showCost(btn, goods);
  }

  private drawProgress({ reached = 0, needed = 0 }: Offer): void {
    this.track.visible = this.fill.visible = needed > 0;
    // Offers without progress stop here, before a division by zero.
    if (needed === 0) return;
    // Progress of 5 out of 20 gives 148 * 0.25 = 37, and anything beyond the goal stays at 148.
    // The minimum of 1 would leave a sliver at zero, so the next line hides the bar then.
    this.fill.width = Math.max(1, 148 * Math.min(1, reached / needed));
    this.fill.visible = reached > 0;
  }
}
