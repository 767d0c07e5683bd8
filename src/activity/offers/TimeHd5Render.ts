/*
 * Draws goods as a tile, working mostly from the `goods` record and using `can` to tell whether
 * they are sold out. The tap behaviour comes from the base class, so only the button triggers the
 * offer's action.
 */
import { lang } from '../../core/text/lang';
import type { Parts } from '../../engine';
import { RoleData } from '../../heroes/RoleData';
import { showCost } from '../../shop/realMoney';
import { thingsOf } from '../../ui/cells/things';
import { fitText } from '../../ui/placing';
import { showCentredRewards } from '../../ui/rewards';
import { Can, type GoodsOffer } from './Offer';
import { OfferCell } from './OfferCell';
import { TimeHd5RenderSkin } from './skins';

const NEEDS_VIP = 1005312;

export interface TimeHd5Render extends Parts<typeof TimeHd5RenderSkin> {}

/** Goods of an event with contents and price, in a list with two columns. */
export class TimeHd5Render extends OfferCell<GoodsOffer> {
  static override readonly skin = TimeHd5RenderSkin;

  protected override draw({ goods, can, count = '' }: GoodsOffer): void {
    this.bg.source = `247_json.tile${this.colour}`;
    this.lb.text = goods.name || (thingsOf(goods.reward)[0]?.name ?? '');
    // Has to follow the text, since the size depends on it.
    fitText(this.lb, 21, 16);
    showCentredRewards(this.list, goods.reward, this.bar.width);
    this.num.text = can === Can.soldOut ? '' : count;
    this.img.visible = can === Can.soldOut;
    this.btn.visible = !this.img.visible;
    showCost(this.btn, goods);
    // Comes after `showCost` because it replaces the price with the VIP level that the player
    // still lacks.
    if (goods.vip > RoleData.instance.vip) {
      this.btn.xb.visible = false;
      this.btn.label = lang(NEEDS_VIP, goods.vip);
    }
    // For discounted goods `intro` serves as the text of the badge; the badge disappears when
    // there is no text.
    this.zhkou.text = goods.discount > 0 ? goods.intro : '';
    this.group.visible = this.zhkou.text !== '';
  }
}
