/*
 * Draws a level gift, with the level taken from the group of the goods. The state in can decides
 * which one of four parts shows at the right: price button, claim button, note or stamp.
 */
import { Can, type GoodsOffer } from '../../activity/offers/Offer';
import { OfferCell } from '../../activity/offers/OfferCell';
import type { Parts } from '../../engine';
import { showPrice } from '../../shop/realMoney';
import { showRewards } from '../../ui/rewards';
import { HuoDong7RenderSkin } from './skins';

const PRICE = 1004809;

export interface HuoDong7Render extends Parts<typeof HuoDong7RenderSkin> {}

/** A level gift: its contents and the level from which it is sold. */
export class HuoDong7Render extends OfferCell<GoodsOffer> {
  static override readonly skin = HuoDong7RenderSkin;

  protected override draw({ goods, reward, can, note = '' }: GoodsOffer): void {
    this.bg.source = `247_json.card${this.colour}`;
    this.medal.source = `234_json.medal${this.colour}`;
    // Grey until the player reaches the level.
    this.medal.grey = can === Can.wait;
    this.level.text = goods.group;
    showRewards(this.list, reward);
    this.btn.visible = can === Can.buy;
    this.btn0.visible = can === Can.claim;
    this.note.visible = can === Can.wait;
    this.note.text = note;
    this.done.visible = can === Can.soldOut;
    // Written in every state, which does no harm while the button is hidden.
    showPrice(this.btn, goods.rmb, PRICE);
  }
}
