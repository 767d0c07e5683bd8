/*
 * Draws one skin from a ready-made `Look`, and works out none of the states itself.
 */
import type { HeroPfVo } from '../../core/tables/HeroPfDefinition';
import type { Parts } from '../../engine';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { SkinSlotSkin } from './skinSkins';

export interface Look {
  skin: HeroPfVo;
  isWorn: boolean;
  isOwned: boolean;
  isChosen: boolean;
}

export interface SkinSlot extends Parts<typeof SkinSlotSkin> {}

/** A skin of a hero. It is grey until the player owns it. */
export class SkinSlot extends ListRenderer<Look> {
  static override readonly skin = SkinSlotSkin;

  /**
   * Sets every part for both outcomes, so a cell that is drawn again keeps nothing of the skin
   * before. Worn and chosen are marked separately and may show together.
   */
  protected override draw({ skin, isWorn, isOwned, isChosen }: Look): void {
    this.pic.source = `${skin.pic}_png`;
    this.pic.grey = this.frame.grey = !isOwned;
    this.img.visible = isChosen;
    this.img0.visible = isWorn;
  }
}
