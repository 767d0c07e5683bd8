import { only } from '../../../core/util/only';
import type { Parts } from '../../../engine';
import { Popup } from '../../../ui/popups/Popup';
import { showCentredRewards } from '../../../ui/rewards';
import { BackyardDefinition } from '../BackyardDefinition';
import { BackyardPopPanel3Skin } from './skins';

const ROOM = 440;

export interface bydPopPanel3 extends Parts<typeof BackyardPopPanel3Skin> {}

/** What guests of a service leave. */
export class bydPopPanel3 extends Popup {
  static override readonly skin = BackyardPopPanel3Skin;

  static get instance(): bydPopPanel3 {
    return only(bydPopPanel3);
  }

  show(type: number): void {
    const rows = BackyardDefinition.instance;
    this.title.text = `${rows.getNameByType(type)}谢礼`;
    showCentredRewards(this.list, rows.getRewardByType(type), ROOM);
    this.open();
  }
}
