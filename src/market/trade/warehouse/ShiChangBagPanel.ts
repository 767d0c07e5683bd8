/*
 * Shows the stacks of one tab on shelves and offers to raise the warehouse's level. update
 * rebuilds everything from the bag and the market data, and runs when the tab, the bag or the
 * player's material changes. A tap on the button only dispatches an event; the panel closes once
 * the market data reports 'raised'.
 */
import { BagController } from '../../../bag/inventory/BagController';
import { BagData } from '../../../bag/inventory/BagData';
import { BagUseController } from '../../../bag/inventory/BagUseController';
import { hear, watch } from '../../../core/mvc/life';
import { dispatch } from '../../../core/mvc/MvcEventDispatcher';
import { lang } from '../../../core/text/lang';
import { only } from '../../../core/util/only';
import type { Parts } from '../../../engine';
import { RoleData } from '../../../heroes/RoleData';
import { BossRWRender } from '../../../ui/cells/BossRWRender';
import { ListRenderer } from '../../../ui/cells/ListRenderer';
import { iconOf } from '../../../ui/cells/things';
import { canPay, haveAndNeedOnDark } from '../../../ui/holdings';
import { tint } from '../../../ui/kit';
import { showRecords } from '../../../ui/records';
import { showRewards } from '../../../ui/rewards';
import { onSubTab, showSubTabs } from '../../../ui/window/subTabs';
import { MarketPopup } from '../../MarketPopup';
import { ShiChangController } from '../../ShiChangController';
import { ShiChangData } from '../../ShiChangData';
import { ShiChangBagLvEvent } from '../../ShiChangEvents';
import { FULL_BAR, ShelfSkin, ShiChangBagPanelSkin } from './skins';
import { isHighest, moreRoom, PAGES, raisePrice, roomAt, stacksOn, taken } from './stacks';

const TABS = [1008921, 1008922];
const [UPGRADE, WAREHOUSE, GAIN, SHORT] = [1008919, 1008909, 1008923, 1008963];
/** How many stacks stand on a shelf, and how many shelves there are at least. */
const [COLUMNS, SHELVES] = [5, 6];
/**
 * Must equal the height of ShelfSkin, or the scrolled area no longer fits the shelves in it.
 */
const SHELF = 134;

/**
 * Needs no drawing of its own: its record is just an index, and the shelves look alike.
 */
class Shelf extends ListRenderer {
  static override readonly skin = ShelfSkin;
}

export interface ShiChangBagPanel extends Parts<typeof ShiChangBagPanelSkin> {}

/** The warehouse: raw materials and goods on their shelves, how much room there is, and the price of more. */
export class ShiChangBagPanel extends MarketPopup {
  static override readonly skin = ShiChangBagPanelSkin;

  static get instance(): ShiChangBagPanel {
    return only(ShiChangBagPanel);
  }

  private readonly market = ShiChangData.instance;
  private tab = 0;

  constructor() {
    super();
    ShiChangController.listen();
    BagController.listen();
    BagUseController.listen();
    this.btn.label = `${lang(UPGRADE)}${lang(WAREHOUSE)}`;
    this.shelves.cellClass = Shelf;
    onSubTab(this.list0, (place) => this.turnTo(place));
    this.btn.on('tap', this.raise, this);
    watch(this, BagData.instance, 'update', this.update);
    watch(this, RoleData.instance, 'market_material', this.update);
    hear(this, this.market, 'raised', this.close);
  }

  show(): void {
    // Fills the first tab before opening, whichever tab was left last.
    this.turnTo(0);
    this.open();
  }

  private turnTo(tab: number): void {
    this.tab = tab;
    this.update();
    this.bar.scrollV = 0;
  }

  private update(): void {
    const stacks = stacksOn(PAGES[this.tab] ?? PAGES[0]);
    showRewards(this.list, stacks, BossRWRender);
    this.none.visible = stacks.length === 0;
    // Up to 30 stacks keep the 6 shelves, some perhaps empty; 31 stacks need a seventh.
    const rows = Math.max(SHELVES, Math.ceil(stacks.length / COLUMNS));
    showRecords(
      this.shelves,
      Array.from({ length: rows }, (_, i) => i),
    );
    // The skin gives room0 no height, so it is set here: 7 shelves make 7 × 134 + 10 = 948.
    this.room0.height = rows * SHELF + 10;
    showSubTabs(this.list0, TABS, this.tab);
    this.showRoom();
  }

  private showRoom(): void {
    const { bagLv } = this.market;
    const [used, room] = [taken(), roomAt(bagLv)];
    this.num.text = `${lang(WAREHOUSE)} ${used}/${room}`;
    // A warehouse that is exactly full already counts as bad.
    this.num.color = used < room ? tint.ink : tint.bad;
    // 45 stacks in 60 places give 180 of 240. More stacks than places still stop at the full
    // width.
    this.hp.width = FULL_BAR * Math.min(1, used / room);
    this.hp.visible = used > 0;
    const price = raisePrice(bagLv);
    // num0 lies outside the group next, so both are switched. They hide at the highest level and
    // when there is no price; without a price the old texts may stay, since nobody sees them.
    this.next.visible = this.num0.visible = !!price && !isHighest(bagLv);
    if (!price) return;
    this.num0.text = `${lang(GAIN, bagLv + 1)}${moreRoom()}`;
    this.img1.source = iconOf(price);
    this.count.runs = haveAndNeedOnDark(price);
  }

  private raise(): void {
    // The price is read again at the tap, and nothing is dispatched if there is none or the player
    // can't pay it.
    const price = raisePrice(this.market.bagLv);
    if (price && canPay([price], lang(SHORT, price.name))) dispatch(new ShiChangBagLvEvent());
  }
}
