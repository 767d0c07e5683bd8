import { GoodsVo } from '../../core/tables/GoodsDefinition';
import type { ShopVo } from '../../core/tables/ShopDefinition';
import { lang } from '../../core/text/lang';
import type { Parts } from '../../engine';
import { RoleData } from '../../heroes/RoleData';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { amountOf, iconOf } from '../../ui/cells/things';
import { showRewards } from '../../ui/rewards';
import { limitText, priceOf } from '../prices';
import { showPrice } from '../realMoney';
import { ShopData } from '../ShopData';
import { PackRowSkin } from './skins';

const SOLD_OUT = 1005319;
const NEEDS_VIP = 1005312;

export interface PackRow extends Parts<typeof PackRowSkin> {}

/** A pack with all that is in it, for real money or for what the player has. */
export class PackRow extends ListRenderer<ShopVo> {
  static override readonly skin = PackRowSkin;

  protected override draw(goods: ShopVo): void {
    this.lb.text = goods.name || goods.intro;
    showRewards(this.list, goods.reward);
    this.num.text = limitText(goods);
    this.btn.enabled = ShopData.instance.left(goods) > 0;
    this.btn.xb.visible = false;
    if (!this.btn.enabled) this.btn.label = lang(SOLD_OUT);
    else if (goods.vip > RoleData.instance.vip) this.btn.label = lang(NEEDS_VIP, goods.vip);
    else this.drawPrice(goods);
  }

  private drawPrice(goods: ShopVo): void {
    const price = priceOf(goods);
    if (goods.rmb > 0 || !price) {
      showPrice(this.btn, goods.rmb);
      return;
    }
    this.btn.label = amountOf(price);
    this.btn.xb.visible = price instanceof GoodsVo;
    this.btn.xb.source = iconOf(price);
  }
}
