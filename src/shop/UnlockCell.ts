/*
 * Draws one item of a list either as locked, with a padlock and the condition, or as on sale, with
 * price, discount and button. `draw` fills in the item and then calls `drawPrice`, which asks the
 * subclass's `lock` which of the two applies.
 */
import { lang } from '../core/text/lang';
import type { Parts } from '../engine';
import { AutoUtil } from '../ui/AutoUtil';
import { ListRenderer } from '../ui/cells/ListRenderer';
import { amountOf, iconOf, thingsOf } from '../ui/cells/things';
import { fitText } from '../ui/placing';
import { limitText, priceOf } from './prices';
import { ShopData } from './ShopData';
import type { ShopVo } from './ShopDefinition';
import { UnlockCellSkin } from './unlockSkin';

const DISCOUNT = 1002728;

export interface UnlockCell extends Parts<typeof UnlockCellSkin> {}

/** Goods that are sold once the player meets a condition. `lock` returns its text, or undefined once it is met. */
export abstract class UnlockCell extends ListRenderer<ShopVo> {
  static override readonly skin = UnlockCellSkin;

  /** Text ids for the button: while some are left, and when sold out. */
  protected readonly words: readonly [number, number] = [1005309, 1005319];

  protected abstract lock(goods: ShopVo): string | undefined;

  /**
   * Overriding this changes only the text; whether the goods are sold out still comes from
   * `ShopData`.
   */
  protected limit(goods: ShopVo): string {
    return limitText(goods);
  }

  protected override draw(goods: ShopVo): void {
    const [thing] = thingsOf(goods.reward);
    this.thing.data = thing;
    if (thing && amountOf(thing) <= 1) this.thing.count.text = '';
    this.nameLb.text = thing?.name ?? '';
    fitText(this.nameLb, 20, 14);
    this.badge.show(goods.pic);
    this.drawPrice(goods);
  }

  private drawPrice(goods: ShopVo): void {
    const lock = this.lock(goods);
    const isOut = ShopData.instance.left(goods) <= 0;
    const price = priceOf(goods);
    // Both states are set on every draw, so a cell that receives other goods keeps nothing from
    // the previous ones.
    this.padlock.visible = this.lockLb.visible = !!lock;
    this.plate.visible = this.qian.visible = this.cost.visible = !lock;
    this.btn.visible = !lock;
    this.btn.enabled = !isOut;
    this.btn.label = lang(this.words[isOut ? 1 : 0]);
    this.rate.visible = this.rate0.visible = !lock && goods.discount > 0;
    // `discount` is the percent still paid, turned into tenths and rounded up: 80 gives 8, 85
    // gives 9.
    this.rate0.text = lang(DISCOUNT, Math.ceil(goods.discount / 10));
    this.lockLb.text = lock;
    this.num.text = lock ? '' : this.limit(goods);
    this.qian.source = price && iconOf(price);
    this.cost.text = price ? AutoUtil.getNumberStr(amountOf(price)) : '';
  }
}
