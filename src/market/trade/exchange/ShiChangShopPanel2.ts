/*
 * Shows the goods of one shop as tiles, with the player's level there and a bar for the experience
 * towards the next. Goods come from `ShopData`, the level from `ShiChangData` and the experience
 * from `RoleData`, and each redraw reads them afresh. A change in the shop redraws at once; a gain
 * of experience lets the bar grow first and then runs the same redraw. A tap leads either to the
 * popup for buying or to a message about the level needed.
 */
import { hear, watch } from '../../../core/mvc/life';
import { tuning } from '../../../core/tables/ConfigDefinition';
import { lang } from '../../../core/text/lang';
import { only } from '../../../core/util/only';
import { ease, type Parts, type Picture, stopTweens, tween } from '../../../engine';
import { RoleData } from '../../../heroes/RoleData';
import { askShop } from '../../../shop/askShop';
import { ShopController } from '../../../shop/ShopController';
import { ShopData } from '../../../shop/ShopData';
import type { ShopVo } from '../../../shop/ShopDefinition';
import { ShopUsePanel } from '../../../shop/ShopUsePanel';
import { AutoUtil } from '../../../ui/AutoUtil';
import { onRecordTap, showRecords } from '../../../ui/records';
import { ErrorCode } from '../../../ui/text/ErrorCode';
import { MarketPopup } from '../../MarketPopup';
import { ShiChangData } from '../../ShiChangData';
import { ShiChangShopRender3 } from './ShiChangShopRender3';
import { FULL_BAR, ShiChangShopPanel2Skin } from './skins';

const EXCHANGE = 261;
const [EXPERIENCE, LEVEL, HOW, LOCKED] = [1009504, 1009505, 1009506, 1009507];
/** Tuning value: the experience for each ticket spent. */
const EACH = 561;
const FILLS = 500;

export interface ShiChangShopPanel2 extends Parts<typeof ShiChangShopPanel2Skin> {}

/**
 * The exchange shop. It sells treasures for the market's tickets, and better ones the more the player has spent
 * there.
 */
export class ShiChangShopPanel2 extends MarketPopup {
  static override readonly skin = ShiChangShopPanel2Skin;

  static get instance(): ShiChangShopPanel2 {
    return only(ShiChangShopPanel2);
  }

  constructor() {
    super();
    ShopController.listen();
    this.conLb0.text = lang(HOW, 1, tuning(EACH));
    this.list.cellClass = ShiChangShopRender3;
    onRecordTap(this.list, this.buy, this);
    watch(this, ShopData.instance, 'update', this.update);
    hear(this, ShopData.instance, 'changeUpdate', this.update);
    hear(this, RoleData.instance, 'zbg_exp', this.grow);
  }

  /**
   * Draws from the goods already held before the shop is asked for, so the panel need not wait to
   * open. Later changes in `ShopData` redraw it through the watchers set in the constructor.
   */
  show(): void {
    this.update();
    this.bar.scrollV = 0;
    this.open();
    askShop(EXCHANGE);
  }

  private buy(goods: ShopVo): void {
    // The group of goods is the level they need, and an equal level is enough: at level 3, group 3
    // can be bought and group 4 brings the message. The cell only marks locked goods, so the
    // refusal has to happen here.
    if (goods.group > ShiChangData.instance.getZbgLevelInfo().level)
      ErrorCode.addLanguage(lang(LOCKED, goods.group));
    else ShopUsePanel.instance.show(goods, 'market_material', 'market_ticket');
  }

  private update(): void {
    const goods = ShopData.instance.goodsOf(EXCHANGE);
    showRecords(this.list, goods, this.none);
    this.showLevel();
  }

  private showLevel(): void {
    const { zbg_exp } = RoleData.instance;
    const { level, next } = ShiChangData.instance.getZbgLevelInfo();
    this.levelLb.text = lang(LEVEL, level);
    this.expLb.text = lang(EXPERIENCE, zbg_exp, AutoUtil.getNumberStr(next));
    // A growth still running would go on changing the width after it is set below.
    stopTweens(this.expBar);
    this.expBar.width = this.filled;
    this.expBar.visible = this.filled > 0;
  }

  /** Width of the experience bar. At the highest level the player can have more experience than it shows. */
  private get filled(): number {
    // With 150 experience of 600 the bar is 300 × 0.25 = 75 wide. A `next` of 0 gives an empty bar
    // instead of a division by zero.
    const { next } = ShiChangData.instance.getZbgLevelInfo();
    return next > 0 ? FULL_BAR * Math.min(1, RoleData.instance.zbg_exp / next) : 0;
  }

  /**
   * The bar may be hidden at zero width, so it is shown before it grows. Level, numbers and goods
   * follow only when `update` runs at the end. A further gain stops the present growth and starts
   * anew from the width reached so far.
   */
  private grow(): void {
    this.expBar.visible = true;
    stopTweens(this.expBar);
    tween<Picture>(this.expBar).to({ width: this.filled }, FILLS, ease.quartIn).call(this.update, this);
  }
}
