import { lang } from '../../core/text/lang';
import { only } from '../../core/util/only';
import type { Parts } from '../../engine';
import { AutoUtil } from '../../ui/AutoUtil';
import { Popup } from '../../ui/popups/Popup';
import { ErrorCode } from '../../ui/text/ErrorCode';
import { ShenChongSXPanelSkin } from './popupSkins';
import { ShenChongData } from './ShenChongData';
import { ShenChongDefinition } from './ShenChongDefinition';

const NO_PETS = 100172;
/** Where the other attributes start. The plain values have the places before it. */
const OTHERS = 4;
const ROW = 52;

export interface ShenChongSXPanel extends Parts<typeof ShenChongSXPanelSkin> {}

/** The attributes of all the player's pets together, and how many pets and groups there are. */
export class ShenChongSXPanel extends Popup {
  static override readonly skin = ShenChongSXPanelSkin;

  static get instance(): ShenChongSXPanel {
    return only(ShenChongSXPanel);
  }

  show(): void {
    const pets = ShenChongData.instance;
    if (pets.shenChList.length === 0) {
      ErrorCode.addCode(NO_PETS);
      return;
    }
    const { lb0, lb1, lb2, lb3, lb4, lb5, lb6, lb7, lb8, lb9, lb10, lb11 } = this;
    const [base, others] = pets.getSum();
    const lines = [...base, ...Array<undefined>(Math.max(0, OTHERS - base.length)), ...others];
    const tiles = [lb0, lb1, lb2, lb3, lb4, lb5, lb6, lb7, lb8, lb9, lb10, lb11];
    for (const [i, tile] of tiles.entries()) tile.show(lines[i]);
    // The popup is as high as its lines need.
    this.foot.y = lb0.y + Math.ceil(Math.max(OTHERS, lines.length) / 2) * ROW + 12;
    this.box.height = this.foot.y + this.foot.height + 16 - this.box.y;
    this.zdl.text = AutoUtil.getNumberStr(pets.getAllZdl());
    const { rows } = ShenChongDefinition.instance;
    this.lb12.text = lang(1005716, pets.getNum(), ShenChongDefinition.instance.getGroup().length);
    this.lb13.text = lang(1005717, pets.shenChList.length, rows.length);
    this.open();
  }
}
