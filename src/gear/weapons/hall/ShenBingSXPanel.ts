import { powerOf } from '../../../core/tables/AttributeDefinition';
import { getAttributesArray } from '../../../core/tables/attributes';
import { only } from '../../../core/util/only';
import type { Parts } from '../../../engine';
import { AutoUtil } from '../../../ui/AutoUtil';
import { Popup } from '../../../ui/popups/Popup';
import type { ShenBingVo } from '../ShenBingDefinition';
import { ShenBingSXPanelSkin } from './skins';

/** Height of the popup without its lines, and height of a line. */
const FRAME = 152;
const LINE = 52;

export interface ShenBingSXPanel extends Parts<typeof ShenBingSXPanelSkin> {}

/** The attributes that a famed weapon gives its hero, and the power that they add. */
export class ShenBingSXPanel extends Popup {
  static override readonly skin = ShenBingSXPanelSkin;

  static get instance(): ShenBingSXPanel {
    return only(ShenBingSXPanel);
  }

  show(weapon: ShenBingVo): void {
    const attributes = getAttributesArray(weapon.star_effect);
    const lines = [this.lb0, this.lb1, this.lb2, this.lb3];
    for (const [i, line] of lines.entries()) line.show(attributes[i]);
    this.box.height = FRAME + LINE * Math.min(lines.length, attributes.length);
    this.zdl.text = AutoUtil.getNumberStr(powerOf(attributes));
    this.open();
  }
}
