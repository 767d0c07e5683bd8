import { ShopHallDefinition } from '../../core/tables/ShopHallDefinition';
import type { Parts } from '../../engine';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { DestinyIconRenderSkin } from './boardSkins';

export interface DestinyIconRender extends Parts<typeof DestinyIconRenderSkin> {}

/** Leads back into a shop that the player has come by. */
export class DestinyIconRender extends ListRenderer<number> {
  static override readonly skin = DestinyIconRenderSkin;

  protected override draw(shop: number): void {
    this.btn.label = ShopHallDefinition.instance.row(shop).name;
  }
}
