/*
 * Draws one gift cell with its frame, its picture and the amount held. `draw` follows the list
 * data, while the `xuanzh` mark is switched from outside through `mark`, so drawing the cell again
 * does not clear the mark.
 */
import type { ItemVo } from '../../core/tables/ItemDefinition';
import type { Parts } from '../../engine';
import { AutoUtil } from '../../ui/AutoUtil';
import { showHeroEffect } from '../../ui/cells/heroEffect';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { frameOf } from '../../ui/cells/things';
import { holdingOf } from '../../ui/holdings';
import { JiBanRwRenderSkin } from './skins';

export interface Gift {
  item: ItemVo;
  /** Whether the selected guest likes it more than other gifts. */
  isLiked: boolean;
}

export interface JiBanRwRender extends Parts<typeof JiBanRwRenderSkin> {}

/** A gift for a guest, with the amount that the player has. */
export class JiBanRwRender extends ListRenderer<Gift> {
  static override readonly skin = JiBanRwRenderSkin;

  constructor() {
    super();
    this.touchChildren = false;
    this.xuanzh.visible = false;
  }

  protected override draw({ item, isLiked }: Gift): void {
    const held = holdingOf(item);
    this.bg.source = frameOf(item.quality);
    this.pic.source = `${item.pic}_png`;
    // A gift that the player has run out of turns grey and loses its count, but `draw` does not
    // hide the cell.
    this.bg.grey = this.pic.grey = held === 0;
    showHeroEffect(this, item.quality);
    this.time.visible = isLiked;
    this.count.text = held ? `x${AutoUtil.getNumberStr(held)}` : '';
  }

  mark(isGiven: boolean): void {
    this.xuanzh.visible = isGiven;
  }
}
