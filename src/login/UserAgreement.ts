/*
 * A popup that fits its scrolled area to the given text before it opens.
 */
import { only } from '../core/util/only';
import type { Parts } from '../engine';
import { Popup } from '../ui/popups/Popup';
import { UserAgreementSkin } from './skins';

export interface UserAgreement extends Parts<typeof UserAgreementSkin> {}

/** Shows the text of an agreement between the player and the channel. */
export class UserAgreement extends Popup {
  static override readonly skin = UserAgreementSkin;

  static get instance(): UserAgreement {
    return only(UserAgreement);
  }

  constructor() {
    super();
    this.btn.on('tap', this.close, this);
  }

  show(text: string): void {
    this.txt.text = text;
    // Measured after the text is set: 400 gives 408.
    const height = this.txt.textHeight + 8;
    this.txt.height = height;
    this.body.height = height;
    // The one instance is reused and would otherwise keep the last reader's scroll position.
    this.bar.scrollV = 0;
    this.open();
  }
}
