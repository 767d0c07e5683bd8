/*
 * Draws one choice of the box: frame, picture, name, amount and the tick. The tick comes from the
 * choice in `BagData`, so the list must be refreshed after that changes.
 */
import { DebrisVo } from '../../core/tables/DebrisDefinition';
import { ItemVo } from '../../core/tables/ItemDefinition';
import { lang } from '../../core/text/lang';
import type { Parts } from '../../engine';
import { AutoUtil } from '../../ui/AutoUtil';
import { showHeroEffect } from '../../ui/cells/heroEffect';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { amountOf, frameOf, iconOf, type Thing, writeNameBelow } from '../../ui/cells/things';
import { showVoucher } from '../../ui/cells/voucher';
import { holdingOf } from '../../ui/holdings';
import { BagData } from './BagData';
import { BagRwRenderSkin } from './skins';

export interface BagRwRender extends Parts<typeof BagRwRenderSkin> {}

/** One of the things in a choice box, and how many the player already has. */
export class BagRwRender extends ListRenderer<Thing> {
  static override readonly skin = BagRwRenderSkin;

  protected override draw(thing: Thing): void {
    this.bg.source = frameOf(thing.quality);
    this.pic.source = iconOf(thing);
    writeNameBelow(this.nameLb, thing);
    // Needs the name written first, since its height sets the place: a name at 100 that is 20 high
    // puts this line at 122.
    this.lb.y = this.nameLb.y + this.nameLb.textHeight + 2;
    this.count.text = `x${amountOf(thing)}`;
    // Compares the object itself, so an equal copy gets no tick.
    this.select.visible = BagData.instance.xuanzhong[0] === thing;
    showVoucher(this, thing);
    showHeroEffect(this.icon, thing.quality);
    const isCounted = thing instanceof ItemVo || thing instanceof DebrisVo;
    // The empty text clears the count that an earlier thing may have left here.
    this.lb.text = isCounted ? `${lang(1001509)}${AutoUtil.getNumberStr1(holdingOf(thing))}` : '';
  }
}
