/*
 * Draws one prize of the circle. The cell's data names only the goods and the event kind, while
 * the wins are read from `GoodLuckData` when it draws.
 */
import type { Parts } from '../../../engine';
import type { ShopVo } from '../../../shop/ShopDefinition';
import { ListRenderer } from '../../../ui/cells/ListRenderer';
import { GoodLuckData } from './GoodLuckData';
import { GoodLuckRender1Skin } from './skins';

export interface LuckyGoods {
  goods: ShopVo;
  kind: number;
}

export interface GoodLuckRender1 extends Parts<typeof GoodLuckRender1Skin> {}

/** A prize of a lucky draw, with how often it was won. */
export class GoodLuckRender1 extends ListRenderer<LuckyGoods> {
  static override readonly skin = GoodLuckRender1Skin;

  protected override draw({ goods, kind }: LuckyGoods): void {
    const luck = GoodLuckData.instance;
    const isWonOut = luck.isWonOut(kind, goods);
    this.prize.data = goods;
    this.prize.grey = isWonOut;
    this.done.visible = isWonOut;
    // Goods that can be won once need no counter, since the grey cell and the mark say enough.
    // With `buy_number` 3 and one win the text is 1/3, and at 3/3 the prize turns grey.
    this.plate.visible = this.num.visible = goods.buy_number > 1;
    this.num.text = `${luck.getNum(kind, goods)}/${goods.buy_number}`;
  }
}
