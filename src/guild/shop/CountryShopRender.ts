import type { ShopVo } from '../../core/tables/ShopDefinition';
import { lang } from '../../core/text/lang';
import { AutoUtil } from '../../core/util/AutoUtil';
import type { Parts } from '../../engine';
import { limitText, priceOf } from '../../shop/prices';
import { ShopData } from '../../shop/ShopData';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { amountOf, iconOf, thingsOf } from '../../ui/cells/things';
import { fitText } from '../../ui/placing';
import { CountryData } from '../CountryData';
import { isLocked } from './goods';
import { CountryShopRenderSkin } from './skins';

const FROM_LEVEL = 1006442;

export interface CountryShopRender extends Parts<typeof CountryShopRenderSkin> {}

/** Something that the guild sells to its members, when it has grown enough. */
export class CountryShopRender extends ListRenderer<ShopVo> {
  static override readonly skin = CountryShopRenderSkin;

  protected override draw(goods: ShopVo): void {
    const [thing] = thingsOf(goods.reward);
    this.thing.data = thing;
    if (thing && amountOf(thing) <= 1) this.thing.count.text = '';
    this.nameLb.text = thing?.name ?? '';
    fitText(this.nameLb, 20, 14);
    this.badge.show(goods.pic);
    this.drawPrice(goods);
  }

  private drawPrice(goods: ShopVo): void {
    const locked = isLocked(goods, CountryData.instance.countrylv);
    const isOut = !locked && ShopData.instance.left(goods) <= 0;
    const price = priceOf(goods);
    this.lock.visible = this.lockLb.visible = locked;
    this.plate.visible = this.qian.visible = this.cost.visible = !locked;
    this.btn.visible = !locked && !isOut;
    this.out.visible = isOut;
    this.lockLb.text = lang(FROM_LEVEL, goods.group);
    this.num.text = locked ? '' : limitText(goods);
    this.qian.source = price && iconOf(price);
    this.cost.text = price ? AutoUtil.getNumberStr(amountOf(price)) : '';
  }
}
