/*
 * Shows the goods of one shop, with a `GoodsList` deciding where they come from and how they look.
 * Opening the page draws what `ShopData` already holds and then asks the server, and an `update`
 * of that data draws the page again. Taps on the list lead either to a description or to `buy`,
 * which picks the way of paying.
 */
import { ActivityData } from '../../activity/ActivityData';
import { ActivityPayEvent, LogUpdateEvent } from '../../activity/ActivityEvents';
import { Channel } from '../../core/boot/Channel';
import { Constants } from '../../core/Constants';
import { hear, watch } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { ShopHallDefinition } from '../../core/tables/ShopHallDefinition';
import { lang } from '../../core/text/lang';
import { midnightOf } from '../../core/time/serverDay';
import { serverNow } from '../../core/time/serverNow';
import { DAY } from '../../core/time/units';
import { Button, closest, type Parts } from '../../engine';
import { RoleData } from '../../heroes/RoleData';
import { AutoUtil } from '../../ui/AutoUtil';
import { countdown } from '../../ui/countdown';
import { UIComponent } from '../../ui/managers/UIComponent';
import { pointBelow } from '../../ui/moreBelow';
import { RulePanel } from '../../ui/popups/RulePanel';
import { openWindow } from '../../ui/window/openWindow';
import { askShop } from '../askShop';
import { buyOne, chooseHowMany } from '../buying';
import { ShopData } from '../ShopData';
import type { ShopVo } from '../ShopDefinition';
import { showGoods } from '../showGoods';
import { PackRow } from './PackRow';
import { COIN_SHOP } from './ShenMiShopData';
import { ShenMiShopEvent } from './ShenMiShopEvents';
import { ShenMiShopRender } from './ShenMiShopRender';
import { GoodsPageSkin } from './skins';

/** The tab with dragon coins. */
export const COIN_TAB = 6;
/** The first tab whose goods cost dragon coins. */
const DAILY_TAB = 7;
const ABOUT = 1005323;

export interface GoodsList {
  shopId: number;
  /**
   * Called again on each redraw, so it has to read current data and not return a list made
   * earlier.
   */
  goods(): readonly ShopVo[];
  /** Whether the goods are packs. These are listed in rows with their contents, and other goods as tiles. */
  packs?: boolean;
  /** Whether the goods change each day. */
  daily?: boolean;
  /** Runs each time the page opens, before the goods are requested. */
  begin?(): void;
  /** The number under which the server counts visits to the page. */
  label(): number | undefined;
}

export interface GoodsPage extends Parts<typeof GoodsPageSkin> {}

/** A page of the special shops with a list of goods. */
export class GoodsPage extends UIComponent {
  static override readonly skin = GoodsPageSkin;

  constructor(private readonly shown: GoodsList) {
    super();
    // Layout and cell class are set once, since `packs` is fixed for the life of the page. They
    // belong together: the tap handler recognises these two cell classes.
    this.list.layout = shown.packs
      ? { type: 'vertical', gap: 10 }
      : { type: 'tile', columns: 4, gapX: 8, gapY: 10 };
    this.list.cellClass = shown.packs ? PackRow : ShenMiShopRender;
    this.lb0.text = ShopHallDefinition.instance.row(shown.shopId).intro;
    // The coin shop shows `btn1` of these three buttons, which leads to the daily tab. Other shops
    // can show `btn`, which refreshes the limits, and `btn0`, which leads to the coin tab.
    this.btn.visible = Channel.showGold && !Channel.is_jp && shown.shopId !== COIN_SHOP;
    this.btn1.visible = shown.shopId === COIN_SHOP;
    this.btn0.visible = Channel.showGold && shown.shopId !== COIN_SHOP;
  }

  protected override childrenCreated(): void {
    pointBelow(this.bar);
    this.list.on('tap', ({ target }) => {
      const row = closest(target, PackRow);
      // A tile reacts to a tap anywhere on it, a row only to a tap on one of its buttons. A tap
      // elsewhere in a row yields no cell and ends below.
      const cell = closest(target, ShenMiShopRender) ?? (closest(target, Button) && row);
      if (!cell?.vo) return;
      // The row's `more` button opens the description. Its other buttons buy.
      if (row && closest(target, Button) === row.more)
        RulePanel.instance.show(0, 0, lang(ABOUT), cell.vo.intro);
      else this.buy(cell.vo);
    });
    this.btn.on('tap', () => dispatch(new ShenMiShopEvent()));
    this.btn1.on('tap', () => openWindow(Constants.UI_ID_SHENMISHOP, DAILY_TAB));
    this.btn0.on('tap', () => openWindow(Constants.UI_ID_SHENMISHOP, COIN_TAB));
    // A full redraw, because the set of goods may differ. The two listeners below refresh just the
    // cells.
    hear(this, ShopData.instance, 'update', this.show);
    // Purchases for real money are counted by the activities.
    hear(this, ShopData.instance, 'changeUpdate', () => this.list.refresh());
    hear(this, ActivityData.instance, 'update', () => this.list.refresh());
    watch(this, RoleData.instance, 'dragon_coin', (coins) => {
      this.count.text = AutoUtil.getNumberStr(coins);
    });
  }

  override create(): void {
    const { shopId, begin, label } = this.shown;
    // Must run before `show`, because it may set state that belongs to the page, such as the group
    // of shop 24.
    begin?.();
    this.bar.scrollV = 0;
    // Draws the goods already held, so that the page need not wait for the reply.
    this.show();
    askShop(shopId);
    const labelId = label();
    // The number can come from the first of the goods. While there are none it is undefined, and
    // the visit is not logged.
    if (labelId) dispatch(new LogUpdateEvent(labelId));
  }

  private show(): void {
    const { shopId, goods, daily } = this.shown;
    showGoods(this.list, shopId, this.none, goods());
    if (!daily) return;
    // Counts to the end of the server's day: from 15:00, nine hours remain.
    countdown(this.time, midnightOf(serverNow()) + DAY, { before: 1004311 });
  }

  private buy(goods: ShopVo): void {
    // Sold out goods ignore the tap.
    if (ShopData.instance.left(goods) <= 0) return;
    // Real money applies to packs alone. Packs with `rmb` 0 are bought singly for a currency, and
    // tiles ask for the quantity whatever their `rmb`.
    if (this.shown.packs && goods.rmb > 0) dispatch(new ActivityPayEvent(goods.shopId, goods.id));
    else if (this.shown.packs) buyOne(goods);
    else chooseHowMany(goods);
  }
}
