import { Figure } from '../../ui/anim/Figure';
import { GoodsCell } from '../GoodsCell';
import type { ShopVo } from '../ShopDefinition';

/** Rare goods, with an animated badge for bestsellers. */
export class ShenMiShopRender extends GoodsCell {
  private readonly badge = Object.assign(new Figure(), { x: 38, y: 50, scale: 0.8 });

  constructor() {
    super();
    this.addChild(this.badge);
  }

  protected override draw(goods: ShopVo): void {
    super.draw(goods);
    this.badge.show(goods.pic);
  }
}
