import { lang } from '../../../core/text/lang';
import { ShopData } from '../../../shop/ShopData';
import type { ShopVo } from '../../../shop/ShopDefinition';
import { tint } from '../../../ui/kit';
import { ShiChangData } from '../../ShiChangData';
import { WareRow } from './WareRow';
import { exchangesOf, heldOf, riseOf, worthOf } from './wares';

const TODAY = 1002731;

/**
 * Goods that a stall buys today, at a higher or lower price than usual, or a special offer of which it takes only a
 * few.
 */
export class ShiChangShopRender2 extends WareRow {
  protected override draw(goods: ShopVo): void {
    super.draw(goods);
    const stall = ShiChangData.instance.shopList;
    const rise = riseOf(goods, stall);
    const isOffer = !!goods.random;
    this.showValue(worthOf(goods, stall));
    this.num1.text = isOffer ? '' : `${rise > 0 ? '+' : ''}${rise}%`;
    this.num1.color = rise < 0 ? tint.bad : rise > 0 ? tint.good : tint.inkSoft;
    this.img1.visible = !isOffer && rise !== 0;
    this.img1.source = rise > 0 ? '273_json.rise' : '273_json.fall';
    this.img0.visible = this.today.visible = isOffer;
    this.num2.visible = isOffer && goods.buy_type > 0;
    this.num2.text = lang(TODAY, `${ShopData.instance.bought(goods)}/${goods.buy_number}`);
    this.allow(isOffer ? exchangesOf(goods) > 0 : heldOf(goods) > 0);
  }
}
