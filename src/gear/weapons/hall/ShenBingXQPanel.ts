/*
 * Fills a popup with one weapon's name and figure before it opens, and closes it again when the
 * button is tapped.
 */
import { only } from '../../../core/util/only';
import type { Parts } from '../../../engine';
import { Popup } from '../../../ui/popups/Popup';
import type { ShenBingVo } from '../ShenBingDefinition';
import { ShenBingXQPanelSkin } from './skins';

export interface ShenBingXQPanel extends Parts<typeof ShenBingXQPanelSkin> {}

/** Shows a famed weapon. */
export class ShenBingXQPanel extends Popup {
  static override readonly skin = ShenBingXQPanelSkin;

  static get instance(): ShenBingXQPanel {
    return only(ShenBingXQPanel);
  }

  constructor() {
    super();
    this.btn.on('tap', this.close, this);
  }

  show(weapon: ShenBingVo): void {
    // Each `[br]` in the name becomes a line break, so `A[br]B` takes two lines.
    this.nameLb.text = weapon.name.replaceAll('[br]', '\n');
    this.pic.show(weapon.pic);
    this.open();
  }
}
