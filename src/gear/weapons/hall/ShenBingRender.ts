/*
 * Draws one cell of the hall's strip from a weapon and a flag: a frame for the quality, the icon,
 * and a mark on the chosen one.
 */
import type { Parts } from '../../../engine';
import { ListRenderer } from '../../../ui/cells/ListRenderer';
import { frameOf } from '../../../ui/cells/things';
import type { ShenBingVo } from '../ShenBingDefinition';
import { ShenBingRenderSkin } from './skins';

export interface ShownWeapon {
  weapon: ShenBingVo;
  chosen: boolean;
}

export interface ShenBingRender extends Parts<typeof ShenBingRenderSkin> {}

/** A weapon in the strip. */
export class ShenBingRender extends ListRenderer<ShownWeapon> {
  static override readonly skin = ShenBingRenderSkin;

  protected override draw({ weapon, chosen }: ShownWeapon): void {
    this.bg.source = frameOf(weapon.quality);
    this.pic.source = `${weapon.pic}_png`;
    // The flag comes with the record; the cell itself does not remember a choice.
    this.bg0.visible = chosen;
  }
}
