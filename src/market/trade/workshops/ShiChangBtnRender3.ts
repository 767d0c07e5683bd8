/*
 * Draws one button of the row that switches between workshops of a kind. The button keeps no state
 * of its own: colours and selection frame follow `isShown` in the record, and the panel that lists
 * the buttons handles their taps.
 */
import { lang } from '../../../core/text/lang';
import type { Parts } from '../../../engine';
import { ListRenderer } from '../../../ui/cells/ListRenderer';
import type { Place } from '../../town/places';
import { ShiChangTabRenderSkin } from './skins';

export interface ShiChangBtnRender3 extends Parts<typeof ShiChangTabRenderSkin> {}

/** A button that changes to another workshop. */
export class ShiChangBtnRender3 extends ListRenderer<{ place: Place; isShown: boolean }> {
  static override readonly skin = ShiChangTabRenderSkin;

  protected override draw({ place, isShown }: { place: Place; isShown: boolean }): void {
    this.nameLb.text = lang(place.name);
    this.nameLb.color = isShown ? 0xffffff : 0xe2b580;
    this.nameLb.strokeColor = isShown ? 0xc75f0b : 0x261204;
    this.img0.source = `273_json.${place.pic}`;
    this.img1.visible = isShown;
  }
}
