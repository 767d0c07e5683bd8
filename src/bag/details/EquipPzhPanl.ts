import { only } from '../../core/util/only';
import type { Parts } from '../../engine';
import { AutoUtil } from '../../ui/AutoUtil';
import { Popup } from '../../ui/popups/Popup';
import { EquipPzhPanlSkin } from './skins';

export interface EquipPzhPanl extends Parts<typeof EquipPzhPanlSkin> {}

/** Explains the attributes of equipment. Any tap closes it. */
export class EquipPzhPanl extends Popup {
  static override readonly skin = EquipPzhPanlSkin;

  static get instance(): EquipPzhPanl {
    return only(EquipPzhPanl);
  }

  /** `y` is the top of the text. */
  show(y = 400): void {
    this.note.y = y;
    this.open();
  }

  protected override onTap(): void {
    AutoUtil.remove(this);
  }
}
