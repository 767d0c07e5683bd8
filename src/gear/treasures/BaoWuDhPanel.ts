/*
 * Shows the exchanges of one shop in a popup, each with its price, its reward and a button that
 * buys one. The panel fills the list again when the bag or the shop changes, so the counts of what
 * the player has stay current after a purchase. Each row checks the price itself before it buys.
 */
import { BagData } from '../../bag/inventory/BagData';
import { hear, watch } from '../../core/mvc/life';
import { only } from '../../core/util/only';
import type { Parts } from '../../engine';
import { purchase } from '../../shop/buying';
import { ShopData } from '../../shop/ShopData';
import { ShopDefinition, type ShopVo } from '../../shop/ShopDefinition';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { type Thing, thingsOf } from '../../ui/cells/things';
import { canPay, haveAndNeed } from '../../ui/holdings';
import { Popup } from '../../ui/popups/Popup';
import { ShowRewardPanel } from '../../ui/popups/ShowRewardPanel';
import { showRecords } from '../../ui/records';
import { BaoWuDhPanelSkin, BaoWuDhRenderSkin } from './skins';

const SHOP = 9;
const TOO_FEW = 100117;

export interface BaoWuDhPanel extends Parts<typeof BaoWuDhPanelSkin> {}

/** Exchanges things that the player does not need for pieces of treasures. */
export class BaoWuDhPanel extends Popup {
  static override readonly skin = BaoWuDhPanelSkin;

  static get instance(): BaoWuDhPanel {
    return only(BaoWuDhPanel);
  }

  constructor() {
    super();
    this.list.cellClass = BaoWuDhRender;
    // `show` just opens the popup. The rows come from `showGoods`, which these two lines connect
    // to the bag and the shop.
    watch(this, BagData.instance, 'update', this.showGoods);
    hear(this, ShopData.instance, 'changeUpdate', this.showGoods);
  }

  show(): void {
    this.open();
  }

  private showGoods(): void {
    showRecords(this.list, ShopDefinition.instance.getShopBuyType(SHOP), this.none);
  }
}

export interface BaoWuDhRender extends Parts<typeof BaoWuDhRenderSkin> {}

/** An exchange: what the player gives, and what they get. */
export class BaoWuDhRender extends ListRenderer<ShopVo> {
  static override readonly skin = BaoWuDhRenderSkin;

  override childrenCreated(): void {
    // Must come first, because the handlers below need the parts of the skin.
    super.childrenCreated();
    for (const cell of [this.price, this.goods])
      cell.on('tap', () => ShowRewardPanel.instance.show(cell.vo as Thing));
    // Reads `vo` at the time of the tap, so the purchase matches the row drawn last. Without a
    // row, or if the price cannot be paid, nothing is bought.
    this.btn.on('tap', () => {
      if (this.vo && canPay(this.vo.price, TOO_FEW)) purchase(this.vo, 1);
    });
  }

  /**
   * Shows the first thing of the price and of the reward. The price cell hides its own count,
   * because `count` shows what the player has beside what is needed. A row without a price leaves
   * `count` empty.
   */
  protected override draw(row: ShopVo): void {
    const [price] = thingsOf(row.price);
    [this.goods.data] = thingsOf(row.reward);
    this.price.data = price;
    this.price.count.visible = false;
    this.count.runs = price ? haveAndNeed(price) : [];
  }
}
