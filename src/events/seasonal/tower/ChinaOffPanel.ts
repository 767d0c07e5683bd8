/*
 * Shows a message for three seconds after a floor was cleared, with one pair of texts for the top
 * and another for the floors below.
 */
import { later } from '../../../core/mvc/life';
import { lang } from '../../../core/text/lang';
import { only } from '../../../core/util/only';
import type { Parts } from '../../../engine';
import { Popup } from '../../../ui/popups/Popup';
import { ChinaHdData } from './ChinaHdData';
import { ChinaOffPanelSkin } from './skins';

const SHOWN = 3000;
const CLIMBED = { title: 1005817, note: 1005818 };
const AT_TOP = { title: 1005833, note: 1005832 };

export interface ChinaOffPanel extends Parts<typeof ChinaOffPanelSkin> {}

/** Briefly tells the player that they are a floor higher, or at the top. */
export class ChinaOffPanel extends Popup {
  static override readonly skin = ChinaOffPanelSkin;

  static get instance(): ChinaOffPanel {
    return only(ChinaOffPanel);
  }

  show(floor: number, isAtTop: boolean): void {
    const { title, note } = isAtTop ? AT_TOP : CLIMBED;
    this.title.text = lang(title);
    // Both numbers go to the text: the cleared floor and the current level, for example 12 and 13.
    this.note.text = lang(note, floor, ChinaHdData.instance.level);
    this.open();
    later(this, SHOWN, this.close);
  }
}
