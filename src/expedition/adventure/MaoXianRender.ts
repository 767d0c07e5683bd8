/*
 * Fills a list cell for one kind of pet from its `PetCount`: frame by quality, picture by name,
 * and the tally in the corner.
 */
import type { Parts } from '../../engine';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { frameOf } from '../../ui/cells/things';
import { tint } from '../../ui/kit';
import { MaoXianRenderSkin } from './cellSkins';
import type { PetCount } from './MaoXianData';

const COLOR = { left: 0xffffff, none: tint.lack };

export interface MaoXianRender extends Parts<typeof MaoXianRenderSkin> {}

/** A kind of pet on the board, and how many of them are caught. */
export class MaoXianRender extends ListRenderer<PetCount> {
  static override readonly skin = MaoXianRenderSkin;

  protected override draw({ pet, count, caught }: PetCount): void {
    this.bg.source = frameOf(pet.quality);
    this.pic.source = `${pet.pic}_png`;
    this.count.text = `${caught}/${count}`;
    // White while some are still to be caught, `tint.lack` once none are: 1/3 stays white, 3/3
    // changes colour.
    this.count.color = caught < count ? COLOR.left : COLOR.none;
  }
}
