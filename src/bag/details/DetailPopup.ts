import type { DisplayObject, Parts } from '../../engine';
import { Popup } from '../../ui/popups/Popup';
import type { GemMessagePanelSkin } from './skins';

const FOOT = 34;

export interface DetailPopup extends Pick<Parts<typeof GemMessagePanelSkin>, 'body'> {}

/** All about one thing that heroes wear, in blocks of which only some show. */
export abstract class DetailPopup extends Popup {
  /** Puts the blocks that show one below the other, and the box around them in the middle of the screen. */
  protected arrange(blocks: readonly DisplayObject[]): void {
    let y = 0;
    for (const block of blocks) {
      if (!block.visible) continue;
      block.y = y;
      y += block.height;
    }
    this.body.height = y + FOOT;
    this.body.y = (this.height - this.body.height) / 2;
  }
}
