/*
 * Lists the goods of one shop and starts a purchase when a record is tapped. Opening the page asks
 * for that shop; 'update' from ShopData then fills the list, while 'changeUpdate' only refreshes
 * it. The goods are listed without the pass too, and buy checks for it at each tap.
 */
import { hear, watch } from '../../core/mvc/life';
import type { Parts } from '../../engine';
import { askShop } from '../../shop/askShop';
import { chooseHowMany } from '../../shop/buying';
import { GoodsCell } from '../../shop/GoodsCell';
import { ShopData } from '../../shop/ShopData';
import type { ShopVo } from '../../shop/ShopDefinition';
import { showGoods } from '../../shop/showGoods';
import { UIComponent } from '../../ui/managers/UIComponent';
import { onRecordTap } from '../../ui/records';
import { ErrorCode } from '../../ui/text/ErrorCode';
import { TargetData } from '../TargetData';
import { TargetDailyPanel3Skin } from './skins';

const SHOP = 104;
const NO_PASS = 100252;

export interface TargetDailyPanel3 extends Parts<typeof TargetDailyPanel3Skin> {}

/** The shop for players who have the pass. */
export class TargetDailyPanel3 extends UIComponent {
  static override readonly skin = TargetDailyPanel3Skin;

  override childrenCreated(): void {
    super.childrenCreated();
    this.list.cellClass = GoodsCell;
    onRecordTap(this.list, buy);
    watch(this, ShopData.instance, 'update', this.showGoods);
    hear(this, ShopData.instance, 'changeUpdate', () => this.list.refresh());
  }

  override create(): void {
    this.bar.scrollV = 0;
    askShop(SHOP);
  }

  private showGoods(): void {
    showGoods(this.list, SHOP, this.none);
  }
}

/**
 * The pass is checked first, so a player without it gets the error code even for goods that are
 * sold out. With the pass, a tap on sold-out goods does nothing.
 */
function buy(goods: ShopVo): void {
  if (!TargetData.instance.hasPass) ErrorCode.addCode(NO_PASS);
  else if (ShopData.instance.left(goods) > 0) chooseHowMany(goods);
}
