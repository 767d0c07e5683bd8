/*
 * Draws a shop's card from its `ShopVo`: the first thing of the reward, a badge, the price and
 * what is left to buy. Each part is set again on every draw, with visibility or text switched both
 * ways, so that a card can take another record.
 */
import { DebrisVo } from '../core/tables/DebrisDefinition';
import { lang } from '../core/text/lang';
import type { Parts } from '../engine';
import { RoleData } from '../heroes/RoleData';
import { AutoUtil } from '../ui/AutoUtil';
import { ListRenderer } from '../ui/cells/ListRenderer';
import { amountOf, frameOf, iconOf, type Thing, thingsOf } from '../ui/cells/things';
import { showVoucher } from '../ui/cells/voucher';
import { fitText } from '../ui/placing';
import { limitText, priceOf } from './prices';
import { ShopData } from './ShopData';
import type { ShopVo } from './ShopDefinition';
import { GoodsCellSkin } from './skins';

export interface GoodsCell extends Parts<typeof GoodsCellSkin> {}

/** A card with goods that a shop sells. A tap anywhere on it buys them. */
export class GoodsCell extends ListRenderer<ShopVo> {
  static override readonly skin = GoodsCellSkin;

  protected override draw(goods: ShopVo): void {
    const [thing] = thingsOf(goods.reward);
    if (thing) this.drawThing(thing);
    this.rate.visible = this.rate0.visible = goods.discount > 0 || !!goods.intro;
    // A discount wins over the intro text. The value is divided by ten for display: 85 reads as
    // 8.5.
    this.rate0.text = goods.discount > 0 ? lang(1002728, goods.discount / 10) : goods.intro;
    this.drawPrice(goods);
    this.num.text = limitText(goods);
    this.out.visible = this.dim.visible = ShopData.instance.left(goods) <= 0;
  }

  private drawThing(thing: Thing): void {
    this.nameLb.text = thing.name;
    fitText(this.nameLb, 18, 12);
    this.bg.source = frameOf(thing.quality);
    this.pic.source = iconOf(thing);
    this.pic1.visible = thing instanceof DebrisVo;
    // A single item shows no number.
    this.count.text = amountOf(thing) > 1 ? `x${AutoUtil.getNumberStr(amountOf(thing))}` : '';
    showVoucher(this, thing);
    AutoUtil.showQualityEff(thing.quality, this.item, 45, 45, 2);
  }

  private drawPrice(goods: ShopVo): void {
    const price = priceOf(goods);
    // Below the required VIP level, that level is shown in place of the price.
    const isLocked = goods.vip > RoleData.instance.vip;
    this.qian.visible = this.cost.visible = !isLocked && !!price;
    this.xiangou.text = isLocked ? `${lang(1002713)}${goods.vip}` : '';
    if (!price) return;
    this.qian.source = iconOf(price);
    this.cost.text = AutoUtil.getNumberStr(amountOf(price));
    fitText(this.cost, 21, 13);
  }
}
