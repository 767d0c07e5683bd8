import { lang } from '../../../core/text/lang';
import { only } from '../../../core/util/only';
import type { Parts } from '../../../engine';
import { Popup } from '../../../ui/popups/Popup';
import { VeskerPanelSkin } from './skins';
import { money } from './VeskerData';

const JOY = 1007611;
/** The text "Day one's packet" has this id plus 1. The texts of the other days follow. */
const DAY = 1007619;

export interface VeskerPanel extends Parts<typeof VeskerPanelSkin> {}

/** An opened packet with the amount that was in it. */
export class VeskerPanel extends Popup {
  static override readonly skin = VeskerPanelSkin;
  override readonly above = true;

  static get instance(): VeskerPanel {
    return only(VeskerPanel);
  }

  constructor() {
    super();
    this.lb0.text = lang(JOY);
    this.btn.on('tap', this.close, this);
  }

  /** Shows the packet of a day that was just opened. */
  show(amount: number, day: number): void {
    this.fill(amount, 1007612);
    this.day.text = lang(DAY + day);
    this.open();
  }

  protected fill(amount: number, outcome: number): void {
    this.num.text = money(amount);
    this.lb1.text = lang(outcome);
  }
}
