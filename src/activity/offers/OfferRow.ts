import { lang } from '../../core/text/lang';
import type { Parts } from '../../engine';
import { showPrice } from '../../shop/realMoney';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { showRewards } from '../../ui/rewards';
import { Can, type Offer } from './Offer';
import { OfferRowSkin } from './skins';

const PRICE = 1004809;
const HAD = 1004709;
const TOP_UP = 1006349;
/** Cards of so many colours take turns. */
const COLOURS = 5;

export interface OfferRow extends Parts<typeof OfferRowSkin> {}

/** Something that an event sells or gives: all that is in it, and what the player can do about it. */
export class OfferRow extends ListRenderer<Offer> {
  static override readonly skin = OfferRowSkin;

  protected override draw({ goods, name, can, count = '', note = '', hasOthers }: Offer): void {
    this.bg.source = `247_json.card${goods.id % COLOURS}`;
    this.lb.text = name;
    showRewards(this.list, goods.reward);
    this.num.text = count;
    this.btn1.visible = !!hasOthers && can === Can.buy;
    this.btn0.visible = can === Can.claim;
    this.done.visible = can === Can.nothing;
    this.note.visible = can === Can.wait;
    this.note.text = note;
    this.drawButton(can, goods.rmb);
    this.drawProgress();
  }

  private drawButton(can: Can, price: number): void {
    const { btn } = this;
    btn.visible = [Can.buy, Can.topUp, Can.soldOut].includes(can);
    btn.enabled = can !== Can.soldOut;
    btn.xb.visible = false;
    if (can === Can.buy) showPrice(btn, price, PRICE);
    else btn.label = lang(can === Can.topUp ? TOP_UP : HAD);
  }

  private drawProgress(): void {
    const { reached = 0, needed = 0 } = this.vo!;
    this.track.visible = this.fill.visible = needed > 0;
    if (needed === 0) return;
    this.fill.width = Math.max(1, 148 * Math.min(1, reached / needed));
    this.fill.visible = reached > 0;
  }
}
