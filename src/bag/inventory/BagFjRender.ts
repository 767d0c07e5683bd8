import type { Parts } from '../../engine';
import { BagData, type HeldItem } from './BagData';
import { ItemRender1 } from './ItemRender1';
import { BagFjRenderSkin } from './skins';

export interface BagFjRender extends Parts<typeof BagFjRenderSkin> {}

/** An item that can be decomposed. It is marked when chosen. */
export class BagFjRender extends ItemRender1 {
  static override readonly skin = BagFjRenderSkin;

  protected override draw(item: HeldItem): void {
    super.draw(item);
    // Hides the mark for new items, because the tick stands in its place.
    this.pic3.visible = false;
    this.select.visible = this.tick.visible = BagData.instance.xuanzhong1.includes(item.itemId);
  }
}
