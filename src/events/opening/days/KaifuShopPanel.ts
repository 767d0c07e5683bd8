/*
 * Sells the goods of one shop for the points that the daily tasks give. Opening the popup asks for
 * the shop's goods, and the grid is drawn from `ShopData` when one of its two counters changes. A
 * tap on a cell goes to `buy`, which lets the player choose an amount.
 */
import { watch } from '../../../core/mvc/life';
import { only } from '../../../core/util/only';
import type { Parts } from '../../../engine';
import { askShop } from '../../../shop/askShop';
import { chooseHowMany } from '../../../shop/buying';
import { GoodsCell } from '../../../shop/GoodsCell';
import { ShopData } from '../../../shop/ShopData';
import type { ShopVo } from '../../../shop/ShopDefinition';
import { showGoods } from '../../../shop/showGoods';
import { Popup } from '../../../ui/popups/Popup';
import { onRecordTap } from '../../../ui/records';
import { toMainScreen } from '../../../ui/window/toMainScreen';
import { showPoints } from './points';
import { KaifuShopPanelSkin, POINTS } from './skins';

/**
 * Used both to ask for the goods and to pick those that are drawn, so the two must agree.
 */
const SHOP = 201;

export interface KaifuShopPanel extends Parts<typeof KaifuShopPanelSkin> {}

/** The shop for the points from the tasks of the first seven days. */
export class KaifuShopPanel extends Popup {
  static override readonly skin = KaifuShopPanelSkin;

  static get instance(): KaifuShopPanel {
    return only(KaifuShopPanel);
  }

  constructor() {
    super();
    this.list.cellClass = GoodsCell;
    onRecordTap(this.list, buy);
    this.mainBtn.on('tap', toMainScreen);
    showPoints(this);
    watch(this, ShopData.instance, ['update', 'changeUpdate'], this.showGoods);
  }

  show(): void {
    askShop(SHOP);
    // The one panel is reused, so without this it would reopen where the player last scrolled to.
    this.bar.scrollV = 0;
    this.open();
  }

  private showGoods(): void {
    showGoods(this.list, SHOP, this.none);
  }
}

function buy(goods: ShopVo): void {
  // Sold-out goods ignore the tap.
  if (ShopData.instance.left(goods) > 0) chooseHowMany(goods, 'gold', POINTS);
}
