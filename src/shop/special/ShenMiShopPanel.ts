/*
 * Sells goods for dragon coins, with one of the player's heroes shown large beside the list.
 * `show` fills both lists and restores the selection, and `choose` passes the selected goods to
 * `showGoods`, which draws price, limit and remaining time. Changes to the shop or the activity
 * run `show` again, while a changed purchase count redraws the details alone. When the selected
 * goods expire, the shop is asked again, which renews the page.
 */
import { ActivityData } from '../../activity/ActivityData';
import { Channel } from '../../core/boot/Channel';
import { Constants } from '../../core/Constants';
import { hear, watch } from '../../core/mvc/life';
import { lang } from '../../core/text/lang';
import type { Parts } from '../../engine';
import type { HeroVo } from '../../heroes/HeroVo';
import { RoleData } from '../../heroes/RoleData';
import { AutoUtil } from '../../ui/AutoUtil';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { RolePic } from '../../ui/cells/RolePic';
import { RolePic3Skin } from '../../ui/cells/skins';
import { amountOf, frameOf, iconOf, thingsOf } from '../../ui/cells/things';
import { countdown, eventTime } from '../../ui/countdown';
import { ask } from '../../ui/dialogs/ask';
import { UIComponent } from '../../ui/managers/UIComponent';
import { pointBeside } from '../../ui/moreBelow';
import { onRecordTap, showRecords } from '../../ui/records';
import { openWindow } from '../../ui/window/openWindow';
import { askShop } from '../askShop';
import { affords, purchase } from '../buying';
import { limitText, priceOf } from '../prices';
import { ShopData } from '../ShopData';
import type { ShopVo } from '../ShopDefinition';
import { COIN_TAB } from './GoodsPage';
import { DRAGON_SHOP, ShenMiShopData } from './ShenMiShopData';
import { SaleCellSkin, ShenMiShopPanelSkin } from './skins';

/** The hero shown until the player selects another. */
const FIRST_HERO = 1006;

export interface HeroCell extends Parts<typeof RolePic3Skin> {}

/** One of the player's heroes, in the list of those who can be shown in the shop. */
export class HeroCell extends RolePic {
  static override readonly skin = RolePic3Skin;
}

export interface SaleCell extends Parts<typeof SaleCellSkin> {}

/** Goods for dragon coins, with a ribbon if they are discounted or sold for a limited time. */
export class SaleCell extends ListRenderer<ShopVo> {
  static override readonly skin = SaleCellSkin;

  protected override draw(goods: ShopVo): void {
    const [thing] = thingsOf(goods.reward);
    // Goods without a recognisable reward get the frame of quality 1 and no icon.
    this.bg.source = frameOf(thing?.quality ?? 1);
    this.pic.source = thing && iconOf(thing);
    const isTimed = ShenMiShopData.instance.endOf(goods) > 0;
    this.sub.visible = goods.discount > 0 || isTimed;
    // A discount takes precedence over the time limit in the ribbon. A `discount` of 80 is put
    // into the text as 8.
    if (goods.discount > 0) this.lb.text = lang(1002728, goods.discount / 10);
    else this.lb.text = isTimed ? lang(1002727) : '';
  }
}

export interface ShenMiShopPanel extends Parts<typeof ShenMiShopPanelSkin> {}

/** The shop for dragon coins. One of the player's heroes is shown behind the selected goods. */
export class ShenMiShopPanel extends UIComponent {
  static override readonly skin = ShenMiShopPanelSkin;

  /**
   * Kept between redraws so that `show` can find the same goods in a new list.
   */
  private goods: ShopVo | undefined;
  private hero: HeroVo | undefined;

  protected override childrenCreated(): void {
    this.heros.cellClass = HeroCell;
    this.heros0.cellClass = SaleCell;
    pointBeside(this.bar);
    pointBeside(this.bar0);
    onRecordTap(this.heros, this.chooseHero, this);
    onRecordTap(this.heros0, this.choose, this);
    this.btn.on('tap', this.buy, this);
    this.btn0.visible = Channel.showGold;
    this.btn0.on('tap', () => openWindow(Constants.UI_ID_SHENMISHOP, COIN_TAB));
    hear(this, ShopData.instance, 'update', this.show);
    // The activity determines which goods are on sale, and until when.
    hear(this, ActivityData.instance, 'update', this.show);
    // Purchases change what is left, not which goods are on sale, so the lists stay as they are.
    hear(this, ShopData.instance, 'changeUpdate', this.showGoods);
    watch(this, RoleData.instance, 'dragon_coin', (coins) => {
      this.count.text = AutoUtil.getNumberStr(coins);
    });
  }

  override create(): void {
    this.show();
    this.askForGoods();
  }

  private askForGoods(): void {
    askShop(DRAGON_SHOP);
  }

  /** Redraws the page. The player's selection stays while it is still available. */
  private show(): void {
    const role = RoleData.instance;
    // Entries without a positive id are left out of the list.
    const heroes = role.onRearHeroList.filter(({ id }) => id > 0);
    showRecords(this.heros, heroes);
    // The player's choice comes first, then the default hero, then the first in the list. A player
    // without heroes sees none.
    const hero = this.hero ?? role.getHeroByHeroId(FIRST_HERO) ?? heroes[0];
    if (hero) this.chooseHero(hero);

    const sale = ShenMiShopData.instance.getList();
    showRecords(this.heros0, sale, this.none);
    // Looks the goods up by id, as the list may hold new objects. If they are no longer on sale,
    // the first goods are selected, or nothing if the list is empty.
    this.choose(sale.find(({ id }) => id === this.goods?.id) ?? sale[0]);
  }

  private chooseHero(hero: HeroVo): void {
    this.hero = hero;
    // Marks cells that exist already, so the list has to be filled first.
    for (const cell of this.heros.cellsOf(HeroCell)) cell.select.visible = cell.vo?.id === hero.id;
    this.mc.show(`${hero.pic}_l`);
  }

  private choose(goods: ShopVo | undefined): void {
    this.goods = goods;
    // Comparing objects works because `goods` comes from the list that fills the cells.
    for (const cell of this.heros0.cellsOf(SaleCell)) cell.select.visible = cell.vo === goods;
    this.showGoods();
  }

  private showGoods(): void {
    const { goods } = this;
    const price = goods && priceOf(goods);
    // Without selected goods, or without a price for them, the details disappear together.
    for (const part of [this.price, this.cost, this.num, this.time, this.btn, this.nameLb])
      part.visible = !!price;
    this.cost0.visible = this.xian.visible = !!price && goods.discount > 0;
    if (!price) return;
    this.nameLb.text = thingsOf(goods.reward)[0]?.name;
    this.cost.text = amountOf(price);
    // The price before the discount. It is computed from a copy, so the shop's record keeps its
    // discount, and it exists because `price` does.
    this.cost0.text = amountOf(priceOf({ ...goods, discount: 0 })!);
    // Follows the text set above: a text 60 wide gives 68.
    this.xian.width = this.cost0.textWidth + 8;
    this.num.text = limitText(goods);
    const isLeft = ShopData.instance.left(goods) > 0;
    this.btn.enabled = isLeft;
    this.btn.label = lang(isLeft ? 1005309 : 1005319);
    const end = ShenMiShopData.instance.endOf(goods);
    // Goods without an end time return 0 and show no countdown.
    this.time.visible = end > 0;
    countdown(this.time, end, {
      ...eventTime,
      before: 1005328,
      endedAlone: true,
      // By then `getList` leaves the expired goods out, so the redraw after the reply selects
      // others.
      onEnd: () => this.askForGoods(),
    });
  }

  private buy(): void {
    const { goods } = this;
    const price = goods && priceOf(goods);
    // Stops before the question if there is nothing to buy or the player can't pay.
    if (!price || !affords(price)) return;
    // `goods` is held in a constant, so confirming buys what the question was about, even if a
    // redraw has changed the selection meanwhile.
    ask(lang(1005329, amountOf(price)), { ok: () => purchase(goods, 1) });
  }
}
