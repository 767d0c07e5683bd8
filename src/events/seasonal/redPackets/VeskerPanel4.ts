/*
 * Shows today's closed packet as a popup that, when tapped, requests its opening and closes
 * without waiting for the answer.
 */
import { dispatch } from '../../../core/mvc/MvcEventDispatcher';
import { only } from '../../../core/util/only';
import type { Parts } from '../../../engine';
import { Popup } from '../../../ui/popups/Popup';
import { VeskerPanel3Skin } from './skins';
import { VeskerEvent1 } from './VeskerEvents';

export interface VeskerPanel4 extends Parts<typeof VeskerPanel3Skin> {}

/** Today's packet, still closed. A tap anywhere opens it. */
export class VeskerPanel4 extends Popup {
  static override readonly skin = VeskerPanel3Skin;
  override readonly above = true;

  static get instance(): VeskerPanel4 {
    return only(VeskerPanel4);
  }

  show(): void {
    // The sign-in page calls this again at each update while the packet is closed.
    if (!this.isOpen) this.open();
  }

  protected override onTap(): void {
    dispatch(new VeskerEvent1());
    this.close();
  }
}
