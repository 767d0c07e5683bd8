/*
 * Shows what one kind of pet pays in either outcome. `show` fills both rows from the pet's
 * definition and then opens the shared popup, so a later call replaces the rows of the pet before.
 */
import { only } from '../../core/util/only';
import type { Parts } from '../../engine';
import { ShenChongDefinition } from '../../gear/pets/ShenChongDefinition';
import { Popup } from '../../ui/popups/Popup';
import { showCentredRewards } from '../../ui/rewards';
import { MaoXianRwPanelSkin, ROOM } from './popupSkins';

export interface MaoXianRwPanel extends Parts<typeof MaoXianRwPanelSkin> {}

/** The rewards for a pet: if it is caught, and if it gets away. */
export class MaoXianRwPanel extends Popup {
  static override readonly skin = MaoXianRwPanelSkin;

  static get instance(): MaoXianRwPanel {
    return only(MaoXianRwPanel);
  }

  constructor() {
    super();
    this.btn1.on('tap', () => this.close());
  }

  show(pet: number): void {
    const { win_reward, lose_reward } = ShenChongDefinition.instance.row(pet);
    // `ROOM` is also the width of the scrollers in the skin, so the rewards are centred in exactly
    // the part that is visible.
    showCentredRewards(this.list, win_reward, ROOM);
    showCentredRewards(this.list0, lose_reward, ROOM);
    this.open();
  }
}
