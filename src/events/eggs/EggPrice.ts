import { GoodsVo } from '../../core/tables/GoodsDefinition';
import type { Parts } from '../../engine';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { amountOf, iconOf, type Thing } from '../../ui/cells/things';
import { haveAndNeedOnDark } from '../../ui/holdings';
import { EggPriceSkin } from './skins';

export interface EggPrice extends Parts<typeof EggPriceSkin> {}

/** The price above a smash button: an amount of gold, or the hammers held and needed. */
export class EggPrice extends ListRenderer<Thing> {
  static override readonly skin = EggPriceSkin;

  protected override draw(price: Thing): void {
    const amount = amountOf(price);
    this.pic.source = iconOf(price);
    this.count.text = price instanceof GoodsVo ? `${amount}` : haveAndNeedOnDark(price);
    this.width = this.count.x + this.count.textWidth;
  }
}
