/*
 * Lists the goods that can be sold, with the total for each kind and the sum of them all, and
 * sells them with one event. `show` fixes which goods take part, and `sell` sends the amounts held
 * at the moment of the tap. The popup does not close on the tap but when `ShopData` reports a
 * change.
 */
import { hear } from '../../../core/mvc/life';
import { dispatch } from '../../../core/mvc/MvcEventDispatcher';
import { only } from '../../../core/util/only';
import type { Parts } from '../../../engine';
import { ShopData } from '../../../shop/ShopData';
import type { ShopVo } from '../../../shop/ShopDefinition';
import { AutoUtil } from '../../../ui/AutoUtil';
import { iconOf } from '../../../ui/cells/things';
import { Popup } from '../../../ui/popups/Popup';
import { showRecords } from '../../../ui/records';
import { ShiChangAllEvent } from '../../ShiChangEvents';
import { ShiChangShopUsePanelSkin } from './skins';
import { WareRow } from './WareRow';
import { exchangesOf, givenFor, heldOf, worthOf } from './wares';

/** What the player gets for all that they have of some goods. */
const totalOf = (goods: ShopVo) => worthOf(goods) * exchangesOf(goods);

/** A row of goods that are sold completely. */
class ShiChangShopRender1 extends WareRow {
  /**
   * Set once, since drawing a row changes neither of these two.
   */
  constructor() {
    super();
    this.btn.visible = false;
    this.total.visible = true;
  }

  protected override draw(goods: ShopVo): void {
    super.draw(goods);
    this.showValue(worthOf(goods));
    this.total.text = AutoUtil.getNumberStr(totalOf(goods));
  }
}

export interface ShiChangShopUsePanel extends Parts<typeof ShiChangShopUsePanelSkin> {}

/** Sells everything that the supply shop takes on one of its tabs. */
export class ShiChangShopUsePanel extends Popup {
  static override readonly skin = ShiChangShopUsePanelSkin;

  static get instance(): ShiChangShopUsePanel {
    return only(ShiChangShopUsePanel);
  }

  private goods: readonly ShopVo[] = [];

  constructor() {
    super();
    this.list.cellClass = ShiChangShopRender1;
    this.btn.on('tap', this.sell, this);
    this.btn0.on('tap', this.close, this);
    hear(this, ShopData.instance, 'changeUpdate', this.close);
  }

  show(goods: readonly ShopVo[]): void {
    // Kinds that do not allow a single exchange are dropped; if none is left, the popup stays
    // closed and keeps its earlier goods.
    const sold = goods.filter((one) => exchangesOf(one) > 0);
    const [first] = sold;
    if (!first) return;
    this.goods = sold;
    showRecords(this.list, sold);
    this.bar.scrollV = 0;
    // One icon stands for the whole sum, so the goods passed in must all bring the same thing. Two
    // kinds worth 20 and 5, with 3 and 10 exchanges, show 60 + 50 = 110.
    this.img0.source = iconOf(givenFor(first)!);
    this.num.text = AutoUtil.getNumberStr(sold.reduce((sum, one) => sum + totalOf(one), 0));
    this.open();
  }

  private sell(): void {
    const [first] = this.goods;
    if (!first) return;
    // Maps the id of each kind to the amount held, not to the number of exchanges that the totals
    // are counted in. The shop is taken from the first kind, so all must belong to the same one.
    const goodsNumMap = Object.fromEntries(this.goods.map((one) => [one.id, heldOf(one)]));
    dispatch(new ShiChangAllEvent({ id: first.shopId, goodsNumMap }));
  }
}
