import { Channel } from '../../core/boot/Channel';
import { only } from '../../core/util/only';
import type { Parts } from '../../engine';
import { Popup } from '../../ui/popups/Popup';
import { ShareKind } from './ShareEvents';
import { ShareGuideSkin } from './skins';

export interface ShareGuide extends Parts<typeof ShareGuideSkin> {}

/**
 * Points at the place in the phone app where the player can share the game or follow its account. Any tap closes it.
 */
export class ShareGuide extends Popup {
  static override readonly skin = ShareGuideSkin;

  static get instance(): ShareGuide {
    return only(ShareGuide);
  }

  override readonly above = true;

  constructor() {
    super();
    // One app has its menu further to the left.
    if (Channel.VERSION(Channel.PF_SORREL3)) this.share.x = this.follow.x = 450;
  }

  show(kind = ShareKind.share): void {
    this.share.visible = kind === ShareKind.share;
    this.follow.visible = !this.share.visible;
    this.open();
  }
}
