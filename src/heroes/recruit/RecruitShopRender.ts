import { lang } from '../../core/text/lang';
import type { Parts } from '../../engine';
import { priceOf } from '../../shop/prices';
import type { ShopVo } from '../../shop/ShopDefinition';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { amountOf, frameOf, iconOf, thingsOf } from '../../ui/cells/things';
import { holdingOf } from '../../ui/holdings';
import { fitText } from '../../ui/placing';
import { RoleData } from '../RoleData';
import { RecruitShopRenderSkin } from './popupSkins';

const SHORT = 0xff5f5f;
/** Goods of this quality and above have a gleaming frame. */
const GLEAMING = 6;

export interface RecruitShopRender extends Parts<typeof RecruitShopRenderSkin> {}

/** Goods that are sold for points. */
export class RecruitShopRender extends ListRenderer<ShopVo> {
  static override readonly skin = RecruitShopRenderSkin;

  protected override draw(goods: ShopVo): void {
    const [thing] = thingsOf(goods.reward);
    const price = priceOf(goods);
    const mayBuy = RoleData.instance.vip >= goods.vip;
    this.btn.visible = mayBuy;
    // The note stands in the place of the button.
    this.note.visible = !mayBuy;
    this.note.text = lang(1002923, goods.vip);
    if (price) {
      this.countPic.source = iconOf(price);
      this.count.text = amountOf(price);
      this.count.color = amountOf(price) > holdingOf(price) ? SHORT : 0xffffff;
    }
    if (!thing) return;
    this.bg.source = frameOf(thing.quality);
    this.pic.source = iconOf(thing);
    this.nameLb.text = thing.name;
    fitText(this.nameLb, 18, 12);
    this.num.text = amountOf(thing) > 1 ? `x${amountOf(thing)}` : '';
    this.glow.show(thing.quality >= GLEAMING ? `qualityEft${thing.quality}` : '');
  }
}
