/*
 * Fills a wheel cell from a shop row. Setting the inherited `data` runs `clear`, which hides the
 * marks and the rare sign, and then `draw` if there is a row. `draw` takes the first thing of the
 * row's reward and hands it to `drawPrize`, which writes amount, frame, icon and marks.
 */
import type { Parts } from '../../engine';
import type { ShopVo } from '../../shop/ShopDefinition';
import { AutoUtil } from '../AutoUtil';
import { ListRenderer } from './ListRenderer';
import { type Marks, showMarks } from './marks';
import { GoodRender2Skin } from './skins';
import { amountOf, frameOf, iconOf, type Thing, thingsOf } from './things';

/** Rows of this group are the great prizes. */
const RARE = 1;

export interface GoodRender2 extends Parts<typeof GoodRender2Skin> {}

/** A prize of a wheel: the first reward of a shop row, marked when it is rare. */
export class GoodRender2 extends ListRenderer<ShopVo> {
  static override readonly skin = GoodRender2Skin;

  constructor() {
    super();
    this.touchChildren = false;
  }

  private get marks(): Marks {
    return { fragment: this.pic1, stage: this.lb1, stagePlate: this.img, set: this.pic0 };
  }

  protected override clear(): void {
    showMarks(this.marks, undefined);
    this.rare.visible = this.lb.visible = false;
  }

  protected override draw(row: ShopVo): void {
    // Set from the group on each draw, so a reused cell drops the sign when its new row is not
    // rare.
    this.rare.visible = this.lb.visible = row.group === RARE;
    const prize = thingsOf(row.reward)[0];
    if (prize) this.drawPrize(prize);
  }

  private drawPrize(prize: Thing): void {
    const amount = amountOf(prize);
    this.count.text = `x${AutoUtil.getNumberStr(amount)}`;
    this.count.visible = amount !== 0;
    this.bg.source = frameOf(prize.quality);
    this.pic.source = iconOf(prize);
    showMarks(this.marks, prize);
  }
}
