/*
 * Draws an ordinary goods cell and then, if the goods need a higher level than the player has,
 * covers it with a lock and puts the level needed in place of the price.
 */
import { lang } from '../../../core/text/lang';
import { Picture } from '../../../engine';
import { GoodsCell } from '../../../shop/GoodsCell';
import type { ShopVo } from '../../../shop/ShopDefinition';
import { tint } from '../../../ui/kit';
import { ShiChangData } from '../../ShiChangData';

const LOCKED = 1009508;

/** Goods of the exchange shop. Those of a higher level are locked, and say which level opens them. */
export class ShiChangShopRender3 extends GoodsCell {
  private readonly lock = this.addChild(new Picture('ui_json.lock'));

  constructor() {
    super();
    Object.assign(this.lock, { x: 54, y: 56, width: 38, height: 46, touchEnabled: false });
  }

  protected override draw(goods: ShopVo): void {
    super.draw(goods);
    const isLocked = goods.group > ShiChangData.instance.getZbgLevelInfo().level;
    // Set for open goods too, so that a cell drawn again for them loses its lock.
    this.lock.visible = isLocked;
    if (!isLocked) return;
    // The locked look must come after `super.draw`, so that it has the last word on these parts.
    this.dim.visible = true;
    this.num.text = '';
    this.qian.visible = this.cost.visible = false;
    this.xiangou.text = lang(LOCKED, goods.group);
    this.xiangou.color = tint.lack;
  }
}
