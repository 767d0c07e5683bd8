/*
 * Sells the goods of one shop. Opening the popup asks for the shop's state, and each update from
 * the shop's data fills the list again. A cell shows the reward, the price and what is left to
 * buy, and passes a purchase on to the shared dialog for amounts.
 */
import { watch } from '../../../core/mvc/life';
import { DebrisVo } from '../../../core/tables/DebrisDefinition';
import { only } from '../../../core/util/only';
import type { Parts } from '../../../engine';
import { askShop } from '../../../shop/askShop';
import { chooseHowMany } from '../../../shop/buying';
import { limitText, priceOf } from '../../../shop/prices';
import { ShopData } from '../../../shop/ShopData';
import type { ShopVo } from '../../../shop/ShopDefinition';
import { showGoods } from '../../../shop/showGoods';
import { AutoUtil } from '../../../ui/AutoUtil';
import { ListRenderer } from '../../../ui/cells/ListRenderer';
import { amountOf, frameOf, iconOf, thingsOf } from '../../../ui/cells/things';
import { fitText } from '../../../ui/placing';
import { Popup } from '../../../ui/popups/Popup';
import { ShowRewardPanel } from '../../../ui/popups/ShowRewardPanel';
import { showCurrencies } from '../../../ui/window/currency';
import { toMainScreen } from '../../../ui/window/toMainScreen';
import { endsWithRun } from './endsWithRun';
import { MiJingShopPanelSkin, MiJingShopRenderSkin } from './skins';

/**
 * The question and the list must use the same id, or the list would show a shop that was not asked
 * for.
 */
const SHOP = 95;
/**
 * The order matters: the constructor takes the first as gold and the second as medals.
 */
const CURRENCIES = ['gold', 'ms_medal'] as const;

export interface MiJingShopRender extends Parts<typeof MiJingShopRenderSkin> {}

/** Goods in the realm's shop. */
export class MiJingShopRender extends ListRenderer<ShopVo> {
  static override readonly skin = MiJingShopRenderSkin;

  constructor() {
    super();
    this.item.on('tap', () => ShowRewardPanel.instance.show(thingsOf(this.vo?.reward)[0]));
    // `vo` is read at the tap, so the button sells what the cell holds at that moment. An empty
    // cell does nothing.
    this.btn.on('tap', () => {
      const { vo } = this;
      if (vo) chooseHowMany(vo, ...CURRENCIES);
    });
  }

  /**
   * The button, the limit, the picture and the price do not depend on the reward, so they are
   * drawn before the early return for goods without one.
   */
  protected override draw(goods: ShopVo): void {
    const [thing] = thingsOf(goods.reward);
    const price = priceOf(goods);
    this.btn.visible = ShopData.instance.left(goods) > 0;
    // The two share one state: with 3 left `btn` shows, and with 0 left `btn0` takes its place.
    this.btn0.visible = !this.btn.visible;
    this.num.text = limitText(goods);
    this.mc.show(goods.pic);
    if (price) {
      this.qian.source = iconOf(price);
      this.cost.text = amountOf(price);
    }
    if (!thing) return;
    this.nameLb.text = thing.name;
    fitText(this.nameLb, 20, 14);
    this.bg.source = frameOf(thing.quality);
    this.pic.source = iconOf(thing);
    this.sui.visible = thing instanceof DebrisVo;
    // A single piece shows no number.
    this.count.text = amountOf(thing) > 1 ? `x${AutoUtil.getNumberStr(amountOf(thing))}` : '';
    AutoUtil.showQualityEff(thing.quality, this.item, 45, 45, 2);
  }
}

export interface MiJingShopPanel extends Parts<typeof MiJingShopPanelSkin> {}

/** The shop on the realm's map. Goods cost medals. */
export class MiJingShopPanel extends Popup {
  static override readonly skin = MiJingShopPanelSkin;

  static get instance(): MiJingShopPanel {
    return only(MiJingShopPanel);
  }

  constructor() {
    super();
    endsWithRun(this);
    const [gold, medals] = CURRENCIES;
    this.list.cellClass = MiJingShopRender;
    this.mainBtn.on('tap', toMainScreen);
    // Medals take the place that the currency bar has for copper.
    showCurrencies(this, undefined, { gold, copper: medals });
    watch(this, ShopData.instance, ['update', 'changeUpdate'], this.showGoods);
  }

  show(): void {
    askShop(SHOP);
    // The popup is a single instance, so it would otherwise open where the player last scrolled
    // to.
    this.bar.scrollV = 0;
    this.open();
  }

  /**
   * The call inside goes to the imported function of the same name, not back to this method.
   */
  private showGoods(): void {
    showGoods(this.list, SHOP, this.none);
  }
}
