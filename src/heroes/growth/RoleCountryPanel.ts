/*
 * Builds one rich-text sentence from a tuned percentage and opens a popup that its button closes.
 */
import { tuning } from '../../core/tables/ConfigDefinition';
import { coloured, lang } from '../../core/text/lang';
import { only } from '../../core/util/only';
import type { Parts } from '../../engine';
import { Popup } from '../../ui/popups/Popup';
import { RoleCountryPanelSkin } from './tipSkins';

const ADVANTAGE = 217;

export interface RoleCountryPanel extends Parts<typeof RoleCountryPanelSkin> {}

/** Explains which country has an advantage over which, and how large it is. */
export class RoleCountryPanel extends Popup {
  static override readonly skin = RoleCountryPanelSkin;

  static get instance(): RoleCountryPanel {
    return only(RoleCountryPanel);
  }

  constructor() {
    super();
    this.btn1.on('tap', this.close, this);
  }

  show(): void {
    const percent = `${tuning(ADVANTAGE)}%`;
    // Both places in the sentence get the same number and differ only in colour: a tuned value of
    // 20 gives a bold `20%` twice.
    const strong = (color: string) => `<b>${coloured(color, percent)}</b>`;
    this.lb0.html = lang(1001885, strong('#a9281b'), strong('#006684'));
    this.open();
  }
}
