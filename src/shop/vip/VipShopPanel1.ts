/*
 * Shows the gold amounts as cards and turns a tap on a card's button into a payment event. Whether
 * VipShopData lists an amount as bought decides between the first-purchase bonus and the later
 * one. Opening the page draws the list from what is known so far, swings the cards and then asks
 * for the earlier purchases. A change of `chongzhiupdate` draws the list again.
 */
import { ActivityPayEvent } from '../../activity/ActivityEvents';
import { hear } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { tuning } from '../../core/tables/ConfigDefinition';
import { coloured, lang } from '../../core/text/lang';
import { Button, closest, type Parts, tween } from '../../engine';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { UIComponent } from '../../ui/managers/UIComponent';
import { pointBelow } from '../../ui/moreBelow';
import { showRecords } from '../../ui/records';
import { showPrice } from '../realMoney';
import { ShopDefinition, type ShopVo } from '../ShopDefinition';
import { VipShopPanel1Skin, VipShopRender1Skin } from './skins';
import { GOLD_SHOP, VipShopData } from './VipShopData';
import { VipShopEvent } from './VipShopEvents';

/** Tuning value: above 1, later purchases of the same amount still give a bonus. */
const LATER_BONUS = 187;
const BONUS_COLOR = '#7df0e4';

const marked = (text: number | string) => coloured(BONUS_COLOR, text);

export interface VipShopRender1 extends Parts<typeof VipShopRender1Skin> {}

/** An amount of gold. Its first purchase gives a bonus. */
export class VipShopRender1 extends ListRenderer<ShopVo> {
  static override readonly skin = VipShopRender1Skin;

  protected override draw(goods: ShopVo): void {
    this.bg0.source = `213_json.${goods.pic2}`;
    this.glint.show(Math.random() < 0.5 ? 'shanguang01' : 'shanguang02');
    this.note.text = lang(1008605, goods.pay_give);
    showPrice(this.btn, goods.rmb);
    const isFirst = !VipShopData.instance.getChongzhi(goods.id);
    // A `pic` of 0, or one that is not a number, means that the amount has no badge.
    this.img.visible = isFirst && Number(goods.pic) > 0;
    if (this.img.visible) this.img.source = `213_json.213_${goods.pic}`;
    this.note0.html = isFirst ? this.firstBonus(goods) : this.laterBonus(goods);
  }

  /**
   * `pay_give` is the amount itself, so only the part above it counts: a rate of 3 on 100 gold
   * gives 100 * (3 - 1) = 200. A rate below 1 leaves the line empty.
   */
  private firstBonus({ rate, pay_give }: ShopVo): string {
    return rate >= 1 ? lang(1008604, marked(pay_give * (rate - 1))) : '';
  }

  /**
   * The tuning value only switches this text on or off. The amount shown comes from `intro`.
   */
  private laterBonus({ intro }: ShopVo): string {
    return tuning(LATER_BONUS) > 1 ? lang(1008606, marked(intro)) : '';
  }

  /** Swings the card once to each side. */
  showEff(side: 1 | -1): void {
    // Four steps of 150 each, the last one back to 0 so that the card ends upright.
    const swing = tween(this);
    for (const rotation of [3 * side, 0, -3 * side, 0]) swing.to({ rotation }, 150);
  }
}

export interface VipShopPanel1 extends Parts<typeof VipShopPanel1Skin> {}

/** The page that sells gold for real money. */
export class VipShopPanel1 extends UIComponent {
  static override readonly skin = VipShopPanel1Skin;

  protected override childrenCreated(): void {
    this.list.cellClass = VipShopRender1;
    pointBelow(this.bar);
    this.list.on('tap', ({ target }) => {
      // A tap on the card beside its button finds no Button and buys nothing.
      const goods = closest(target, Button) && closest(target, VipShopRender1)?.vo;
      if (goods) dispatch(new ActivityPayEvent(goods.shopId, goods.id));
    });
    hear(this, VipShopData.instance, 'chongzhiupdate', this.show);
  }

  override create(): void {
    this.bar.scrollV = 0;
    this.show();
    // Needs the cells that `show` has just filled. The direction changes with each row of three:
    // cards 0 to 2 get 1, cards 3 to 5 get -1.
    for (const [i, cell] of this.list.cellsOf(VipShopRender1).entries())
      cell.showEff(Math.floor(i / 3) % 2 ? -1 : 1);
    dispatch(new VipShopEvent());
  }

  private show(): void {
    showRecords(this.list, ShopDefinition.instance.getShopBuyType(GOLD_SHOP), this.none);
  }
}
