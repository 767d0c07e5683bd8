/*
 * Fills in what the market's lists of wanted goods have in common. A subclass calls `draw` first,
 * then adds the price with `showValue`, and can overrule the grey look with a later `allow`.
 */
import type { Parts } from '../../../engine';
import type { ShopVo } from '../../../shop/ShopDefinition';
import { AutoUtil } from '../../../ui/AutoUtil';
import { ListRenderer } from '../../../ui/cells/ListRenderer';
import { iconOf } from '../../../ui/cells/things';
import { tint } from '../../../ui/kit';
import { fitText } from '../../../ui/placing';
import { WareRowSkin } from './rowSkin';
import { askedOf, givenFor, heldOf } from './wares';

export interface WareRow extends Parts<typeof WareRowSkin> {}

/** Goods that the market buys: how much the player has of them, and what they bring. Grey if the player has none. */
export class WareRow extends ListRenderer<ShopVo> {
  static override readonly skin = WareRowSkin;

  protected override draw(goods: ShopVo): void {
    const [asked, given] = [askedOf(goods), givenFor(goods)];
    if (!asked || !given) return;
    const held = heldOf(goods);
    this.thing.data = asked;
    // The count on the icon appears only if one exchange takes more than one piece; a missing
    // number counts as 0 and hides it.
    this.thing.count.visible = (asked.num ?? 0) > 1;
    this.nameLb.text = asked.name;
    fitText(this.nameLb, 22);
    this.num.text = AutoUtil.getNumberStr(held);
    this.img.source = iconOf(given);
    this.allow(held > 0);
  }

  protected showValue(value: number): void {
    this.num0.text = AutoUtil.getNumberStr(value);
  }

  /**
   * Sets every part for both cases, so a row can turn grey and recover. Without touch on the row
   * and its children, a tap cannot open the popup for selling. The last call wins.
   */
  protected allow(canSell: boolean): void {
    for (const part of [this.thing, this.img, this.img1, this.btn]) part.grey = !canSell;
    this.nameLb.color = this.num.color = this.num0.color = canSell ? tint.ink : tint.inkSoft;
    this.touchEnabled = this.touchChildren = canSell;
  }
}
