/*
 * Sends the gift code typed by the player as an event, and clears the field when the page is
 * created.
 */
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import type { Parts } from '../../engine';
import { UIComponent } from '../../ui/managers/UIComponent';
import { Welfare4Skin } from './skins';
import { Welfare4Event } from './WelfareEvents';

export interface Welfare4 extends Parts<typeof Welfare4Skin> {}

/** The page where gift codes are redeemed. */
export class Welfare4 extends UIComponent {
  static override readonly skin = Welfare4Skin;

  override childrenCreated(): void {
    super.childrenCreated();
    this.btn.on('tap', () => {
      // Spaces around a pasted code are dropped, and a field with nothing else in it sends no
      // request.
      const code = this.txt.text.trim();
      if (code) dispatch(new Welfare4Event({ code }));
    });
  }

  override create(): void {
    this.txt.text = '';
  }
}
