/*
 * Lets a level be stepped up and down and sends it with `CountryGhJrXzhEvent` when `btn` is
 * tapped. Until then the chosen level lives only in this popup, so closing it another way changes
 * nothing.
 */
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { lang } from '../../core/text/lang';
import { only } from '../../core/util/only';
import type { Parts } from '../../engine';
import { stepWhileHeld } from '../../ui/hold';
import { Popup } from '../../ui/popups/Popup';
import { CountryData } from '../CountryData';
import { CountryGhJrXzhEvent } from '../CountryEvents';
import { levelRange } from './levelRange';
import { CountryRhYqPanelSkin } from './skins';

export interface CountryRhYqPanel extends Parts<typeof CountryRhYqPanelSkin> {}

/** Lets the leader set the lowest level for applications. */
export class CountryRhYqPanel extends Popup {
  static override readonly skin = CountryRhYqPanelSkin;

  static get instance(): CountryRhYqPanel {
    return only(CountryRhYqPanel);
  }

  private level = 1;

  constructor() {
    super();
    stepWhileHeld(this.btn0, () => this.choose(this.level + 1));
    stepWhileHeld(this.btn1, () => this.choose(this.level - 1));
    this.btn.on('tap', () => {
      this.close();
      dispatch(new CountryGhJrXzhEvent({ level: this.level }));
    });
  }

  show(): void {
    // Starts from the stored level and drops what was chosen before but not sent.
    this.choose(CountryData.instance.ghLv);
    this.open();
  }

  private choose(level: number): void {
    const [least, most] = levelRange();
    // With a range of 30 to 100, a step to 101 stays at 100 and one to 29 stays at 30.
    this.level = Math.min(most, Math.max(least, level));
    this.num.text = lang(1008423, this.level);
  }
}
