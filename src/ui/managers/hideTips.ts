import { TipManager } from '../popups/TipManager';
import { TipManager1 } from '../popups/TipManager1';

/** Takes both kinds of tooltips off the screen. */
export function hideTips(): void {
  TipManager.hideTip();
  TipManager1.hideTip();
}
