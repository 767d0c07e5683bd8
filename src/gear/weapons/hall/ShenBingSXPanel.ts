import { getAttributesArray, powerOf } from '../../../core/config/attributes';
import { AttributeDefinition } from '../../../core/tables/AttributeDefinition';
import { AutoUtil } from '../../../core/util/AutoUtil';
import { only } from '../../../core/util/only';
import type { Parts } from '../../../engine';
import { Popup } from '../../../ui/popups/Popup';
import type { ShenBingVo } from '../ShenBingDefinition';
import { ShenBingSXPanelSkin } from './skins';

export interface ShenBingSXPanel extends Parts<typeof ShenBingSXPanelSkin> {}

/** What a famed weapon gives its hero, and how much power that is. */
export class ShenBingSXPanel extends Popup {
  static override readonly skin = ShenBingSXPanelSkin;

  static get instance(): ShenBingSXPanel {
    return only(ShenBingSXPanel);
  }

  show(weapon: ShenBingVo): void {
    const attributes = getAttributesArray(weapon.star_effect);
    [this.lb0, this.lb1, this.lb2, this.lb3].forEach((label, i) => {
      const [code = '', value = 0] = attributes[i] ?? [];
      label.text = code && AttributeDefinition.instance.getNameAtt2(code, value);
    });
    this.zdl.text = AutoUtil.getNumberStr(powerOf(attributes));
    this.open();
  }
}
