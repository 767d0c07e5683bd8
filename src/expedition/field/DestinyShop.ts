/*
 * Lists the goods of one shop in a popup. `show` stores the shop's number, opens the popup, draws
 * the goods and then calls `askShop`, and later changes in `ShopData` draw the list again. A tap
 * on a record leads on to the choice of an amount.
 */
import { hear, watch } from '../../core/mvc/life';
import { ShopHallDefinition } from '../../core/tables/ShopHallDefinition';
import { only } from '../../core/util/only';
import type { Parts } from '../../engine';
import { askShop } from '../../shop/askShop';
import { chooseHowMany } from '../../shop/buying';
import { GoodsCell } from '../../shop/GoodsCell';
import { ShopData } from '../../shop/ShopData';
import type { ShopVo } from '../../shop/ShopDefinition';
import { showGoods } from '../../shop/showGoods';
import { Popup } from '../../ui/popups/Popup';
import { onRecordTap } from '../../ui/records';
import { DestinyShopSkin } from './boardSkins';

export interface DestinyShop extends Parts<typeof DestinyShopSkin> {}

/** A shop on the board. */
export class DestinyShop extends Popup {
  static override readonly skin = DestinyShopSkin;

  static get instance(): DestinyShop {
    return only(DestinyShop);
  }

  private shop = 0;

  constructor() {
    super();
    this.btn1.on('tap', this.close, this);
    this.list.cellClass = GoodsCell;
    onRecordTap(this.list, (goods: ShopVo) => {
      // Goods of which nothing is left ignore the tap.
      if (ShopData.instance.left(goods) > 0) chooseHowMany(goods);
    });
    watch(this, ShopData.instance, 'update', this.showGoods);
    // `changeUpdate` only refreshes the cells in place, while `update` fills the list anew through
    // `showGoods`.
    hear(this, ShopData.instance, 'changeUpdate', () => this.list.refresh());
  }

  show(shop: number): void {
    // Must come before `showGoods`, which reads the shop from this field.
    this.shop = shop;
    this.title.text = ShopHallDefinition.instance.row(shop).name;
    this.bar.scrollV = 0;
    this.open();
    this.showGoods();
    askShop(shop);
  }

  private showGoods(): void {
    showGoods(this.list, this.shop, this.none);
  }
}
