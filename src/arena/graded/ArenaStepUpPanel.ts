/*
 * Fills a badge with a grade and its stars and opens as a popup, with one shared instance for all
 * callers.
 */
import { only } from '../../core/util/only';
import type { Parts } from '../../engine';
import { Popup } from '../../ui/popups/Popup';
import { ArenaStepUpPanelSkin } from './skins';

export interface ArenaStepUpPanel extends Parts<typeof ArenaStepUpPanelSkin> {}

/** Tells the player about a higher grade. Any tap closes it. */
export class ArenaStepUpPanel extends Popup {
  static override readonly skin = ArenaStepUpPanelSkin;

  static get instance(): ArenaStepUpPanel {
    return only(ArenaStepUpPanel);
  }

  show(grade: number, stars: number): void {
    // Drawn before opening, because the shared instance may still carry the badge of an earlier
    // rise.
    this.stepPic.setData(grade, stars);
    this.open();
  }

  protected override onTap(): void {
    this.back();
  }
}
