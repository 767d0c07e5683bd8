import type { ShopVo } from '../../core/tables/ShopDefinition';
import { lang } from '../../core/text/lang';
import type { Parts } from '../../engine';
import { showCost, showPrice } from '../../shop/realMoney';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { showRewards } from '../../ui/rewards';
import { Can, type Offer } from './Offer';
import { OfferRowSkin } from './skins';

const PRICE = 1004809;
const HAD = 1004709;
const SOLD_OUT = 1002717;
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
    this.drawButton(can, goods);
    this.drawProgress();
  }

  private drawButton(can: Can, goods: ShopVo): void {
    const { btn } = this;
    btn.visible = [Can.buy, Can.exchange, Can.topUp, Can.soldOut].includes(can);
    btn.enabled = can !== Can.soldOut;
    btn.xb.visible = false;
    if (can === Can.buy) showPrice(btn, goods.rmb, PRICE);
    else if (can === Can.exchange) showCost(btn, goods);
    else if (can === Can.topUp) btn.label = lang(TOP_UP);
    else btn.label = lang(goods.rmb > 0 ? HAD : SOLD_OUT);
  }

  private drawProgress(): void {
    const { reached = 0, needed = 0 } = this.vo!;
    this.track.visible = this.fill.visible = needed > 0;
    if (needed === 0) return;
    this.fill.width = Math.max(1, 148 * Math.min(1, reached / needed));
    this.fill.visible = reached > 0;
  }
}
