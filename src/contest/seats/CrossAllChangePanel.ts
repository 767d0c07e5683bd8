/*
 * Shows a popup with the player's seat before and after a change; `show` fills both texts first,
 * then opens it and starts the effect.
 */
import { lang } from '../../core/text/lang';
import { only } from '../../core/util/only';
import type { Parts, TouchInput } from '../../engine';
import { Popup } from '../../ui/popups/Popup';
import { placeText } from '../../ui/ranks';
import { CrossAllChangePanelSkin } from './changeSkins';
import { SEATS } from './SeatData';

export interface CrossAllChangePanel extends Parts<typeof CrossAllChangePanelSkin> {}

/** Tells the player about their new seat. */
export class CrossAllChangePanel extends Popup {
  static override readonly skin = CrossAllChangePanelSkin;

  static get instance(): CrossAllChangePanel {
    return only(CrossAllChangePanel);
  }

  show(now: number, before: number): void {
    this.last.text = lang(1007428, placeText(before, SEATS));
    this.now.text = lang(1007428, now);
    this.open();
    this.eft.play('daiji');
  }

  /**
   * A tap closes the popup wherever it lands, unless another part has already handled it; without
   * this check one tap could act twice.
   */
  protected override onTap({ handled }: TouchInput): void {
    if (!handled) this.back();
  }
}
