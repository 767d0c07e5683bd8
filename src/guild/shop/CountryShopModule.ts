/*
 * Runs the guild's shop window: it lists the goods in the order for the guild's level, shows the
 * contribution and starts a purchase. Opening the window draws what `ShopData` already holds and
 * then calls `askShop`. Later changes arrive as events of `ShopData` and `CountryData`, which
 * redraw the list or the amount.
 */
import { hear, watch } from '../../core/mvc/life';
import { Button, closest, type Parts } from '../../engine';
import { askShop } from '../../shop/askShop';
import { chooseHowMany } from '../../shop/buying';
import { ShopData } from '../../shop/ShopData';
import type { ShopVo } from '../../shop/ShopDefinition';
import { showGoods } from '../../shop/showGoods';
import { AutoUtil } from '../../ui/AutoUtil';
import { BossRWRender } from '../../ui/cells/BossRWRender';
import { pointBelow } from '../../ui/moreBelow';
import { ShowRewardPanel } from '../../ui/popups/ShowRewardPanel';
import { showWayToGet } from '../../ui/window/currency';
import { Module } from '../../ui/window/Module';
import { CountryData } from '../CountryData';
import { CountryShopRender } from './CountryShopRender';
import { GUILD_SHOP, inGuildOrder } from './goods';
import { CountryShopModuleSkin } from './skins';

const CURRENCY = 'devote';

/**
 * Merges with the class below, so that the skin's parts, such as `list` and `bar`, are typed as
 * its fields.
 */
export interface CountryShopModule extends Parts<typeof CountryShopModuleSkin> {}

/** The guild's shop, where members spend their contribution. */
export class CountryShopModule extends Module {
  static override readonly skin = CountryShopModuleSkin;

  protected override background = 'room_vault_jpg';
  protected override readonly hasTabs = false;

  constructor() {
    super();
    this.topUi.title.source = 'wz_json.53';
  }

  override childrenCreated(): void {
    super.childrenCreated();
    this.list.cellClass = CountryShopRender;
    pointBelow(this.bar);
    this.more.on('tap', () => showWayToGet(CURRENCY));
    // One handler on the list serves all cells, and looks up the goods at the moment of the tap.
    this.list.on('tap', ({ target }) => {
      const goods = closest(target, CountryShopRender)?.vo;
      const thing = closest(target, BossRWRender)?.vo;
      // The item's picture goes first, because a tap on it can find the surrounding goods as well.
      // Elsewhere in a cell, only a tap on a button starts a purchase.
      if (thing) ShowRewardPanel.instance.show(thing);
      else if (goods && closest(target, Button)) this.choose(goods);
    });
    hear(this, ShopData.instance, 'update', this.showGoods);
    // Each level of the guild unlocks more goods.
    hear(this, CountryData.instance, 'countrylv', this.showGoods);
    // This refreshes the cells without sorting the goods again.
    hear(this, ShopData.instance, 'changeUpdate', () => this.list.refresh());
    watch(this, CountryData.instance, 'devote', (amount) => {
      this.devote.text = AutoUtil.getNumberStr(amount);
    });
  }

  override showPanel(): void {
    this.bar.scrollV = 0;
    this.showGoods();
    askShop(GUILD_SHOP);
  }

  private showGoods(): void {
    // The order depends on the level, so it is worked out at each call. At level 2, goods of group
    // 3 are locked and come after all goods of groups 0 to 2.
    const goods = inGuildOrder(ShopData.instance.goodsOf(GUILD_SHOP), CountryData.instance.countrylv);
    showGoods(this.list, GUILD_SHOP, this.none, goods);
  }

  private choose(goods: ShopVo): void {
    chooseHowMany(goods, CURRENCY);
  }
}
