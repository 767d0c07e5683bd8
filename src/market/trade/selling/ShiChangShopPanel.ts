/*
 * Lists what the supply shop buys, split over two tabs, and leads to the popups that sell it. A
 * tap on a row opens the popup for one kind; the button hands the whole tab to the popup that
 * sells everything. The present tab is the only state kept here: the goods are filtered and sorted
 * again from `ShopData` at each redraw. Changes in the shop or the bag run that redraw.
 */
import { BagData } from '../../../bag/inventory/BagData';
import { watch } from '../../../core/mvc/life';
import { withPanel } from '../../../core/panels';
import { only } from '../../../core/util/only';
import type { Parts } from '../../../engine';
import { whenDotsMayChange } from '../../../mainscreen/dots';
import { tutorial } from '../../../mainscreen/guide/tutorial';
import { askShop } from '../../../shop/askShop';
import { ShopController } from '../../../shop/ShopController';
import { ShopData } from '../../../shop/ShopData';
import type { ShopVo } from '../../../shop/ShopDefinition';
import { onRecordTap, showRecords } from '../../../ui/records';
import { onSubTab, showSubTabs } from '../../../ui/window/subTabs';
import { MarketPopup } from '../../MarketPopup';
import { ShiChangController } from '../../ShiChangController';
import { ShiChangData } from '../../ShiChangData';
import { ShiChangShopUsePanel } from './ShiChangShopUsePanel';
import { ShiChangShopUsePanel1 } from './ShiChangShopUsePanel1';
import { ShiChangShopPanelSkin } from './skins';
import { WareRow } from './WareRow';
import { byHolding, exchangesOf, worthOf } from './wares';

/**
 * Used both to ask for the shop and to read its goods, so the two cannot drift apart.
 */
const SUPPLIES = 251;
/** The tabs: goods that workshops make, and materials that they take. */
const TABS = [1008922, 1008921];

/** A row of goods that the supply shop buys. */
class ShiChangShopRender extends WareRow {
  /**
   * The base row leaves the value empty, because it depends on the buyer. No stall is passed here,
   * so the fixed price counts.
   */
  protected override draw(goods: ShopVo): void {
    super.draw(goods);
    this.showValue(worthOf(goods));
  }
}

export interface ShiChangShopPanel extends Parts<typeof ShiChangShopPanelSkin> {}

/** The supply shop. It buys the player's goods at fixed prices, one kind or all at once. */
export class ShiChangShopPanel extends MarketPopup {
  static override readonly skin = ShiChangShopPanelSkin;

  static get instance(): ShiChangShopPanel {
    return only(ShiChangShopPanel);
  }

  private tab = 0;

  constructor() {
    super();
    ShiChangController.listen();
    ShopController.listen();
    this.list.cellClass = ShiChangShopRender;
    onSubTab(this.list0, (place) => this.turnTo(place));
    onRecordTap(this.list, (goods: ShopVo) => ShiChangShopUsePanel1.instance.show(goods));
    // The goods are read at the tap, so the popup gets the tab as it is then. It leaves out what
    // cannot be sold.
    this.btn.on('tap', () => ShiChangShopUsePanel.instance.show(this.goods));
    this.btn0.on('tap', () => withPanel('ShiChangTaskPanel', (tasks) => tasks.show()));
    watch(this, ShopData.instance, ['update', 'changeUpdate'], this.update);
    // What the player holds decides the order of the rows, their grey look and whether the button
    // shows, so the bag matters as much as the shop.
    watch(this, BagData.instance, 'update', this.update);
    whenDotsMayChange(this, () => {
      this.btn0.note.visible = ShiChangData.instance.setNote();
    });
  }

  show(): void {
    this.turnTo(0);
    this.open();
    askShop(SUPPLIES);
    tutorial.did('supplies.open');
  }

  /**
   * The tab has to be set before `update`, which picks the goods by it. Only a turn scrolls back
   * to the top; a redraw after a sale leaves the player's place in the list alone.
   */
  private turnTo(tab: number): void {
    this.tab = tab;
    this.update();
    this.bar.scrollV = 0;
  }

  /** The goods on the present tab. */
  private get goods(): ShopVo[] {
    // Tabs count from 0 and groups from 1: tab 0 shows group 1, tab 1 shows group 2. `filter`
    // makes a new array, so the sorting does not disturb the shop's own list.
    return ShopData.instance
      .goodsOf(SUPPLIES)
      .filter(({ group }) => Number(group) === this.tab + 1)
      .sort(byHolding);
  }

  private update(): void {
    // Read once, as each access to the getter filters and sorts again.
    const { goods } = this;
    showRecords(this.list, goods, this.none);
    this.lb2.visible = goods.length === 0;
    // One kind that allows an exchange is enough. Without any, the popup would refuse to open, so
    // the button is hidden.
    this.btn.visible = goods.some((one) => exchangesOf(one) > 0);
    showSubTabs(this.list0, TABS, this.tab);
  }

  override back(): void {
    super.back();
    tutorial.did('supplies.close');
  }
}
