/*
 * Shows the result of a synthesis in a popup with a short delay. The new popup starts with a glow
 * and an effect, and the details and the button follow a little later.
 */
import { later } from '../../../core/mvc/life';
import { only } from '../../../core/util/only';
import type { Parts } from '../../../engine';
import { EffectUtil } from '../../../ui/anim/EffectUtil';
import { Popup } from '../../../ui/popups/Popup';
import type { EquipVo } from '../../equipment/EquipDefinition';
import { LianLuHCh1PanelSkin } from './popupSkins';

/**
 * Milliseconds from opening to the details.
 */
const REVEAL = 600;

export interface LianLuHCh1Panel extends Parts<typeof LianLuHCh1PanelSkin> {}

/** Celebrates a synthesis: the piece before, and what it has become. */
export class LianLuHCh1Panel extends Popup {
  static override readonly skin = LianLuHCh1PanelSkin;

  static get instance(): LianLuHCh1Panel {
    return only(LianLuHCh1Panel);
  }

  constructor() {
    super();
    this.btn.on('tap', this.back, this);
  }

  show(before: EquipVo, after: EquipVo): void {
    this.before.data = before;
    this.after.data = after;
    this.lb0.text = before.title;
    this.lb1.text = after.title;
    // Hidden before the popup opens, since the instance is shared and they are still visible from
    // the last time.
    this.group.visible = this.btn.visible = false;
    this.glow.show('equipLvGuang');
    this.open();
    EffectUtil.showEft('equipup_mc1', 320, 476);
    // Shows the button together with the details, so it cannot be tapped during the first 600
    // milliseconds.
    later(this, REVEAL, () => {
      this.group.visible = this.btn.visible = true;
    });
  }
}
