import { ShopHallDefinition } from '../../core/tables/ShopHallDefinition';
import type { Parts } from '../../engine';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { DestinyIconRenderSkin } from './boardSkins';

export interface DestinyIconRender extends Parts<typeof DestinyIconRenderSkin> {}

/** A button that leads back to a shop where the player has been. */
export class DestinyIconRender extends ListRenderer<number> {
  static override readonly skin = DestinyIconRenderSkin;

  protected override draw(shop: number): void {
    this.btn.label = ShopHallDefinition.instance.row(shop).name;
  }
}
