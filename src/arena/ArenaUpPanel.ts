import { only } from '../core/util/only';
import type { Parts, TouchInput } from '../engine';
import { Popup } from '../ui/popups/Popup';
import { showCentredRewards } from '../ui/rewards';
import type { RankRise } from './ArenaData';
import { placeOf } from './places';
import { ArenaUpPanelSkin } from './skins';

export interface ArenaUpPanel extends Parts<typeof ArenaUpPanelSkin> {}

/** Tells the player about their best place so far, and the reward for it. */
export class ArenaUpPanel extends Popup {
  static override readonly skin = ArenaUpPanelSkin;

  static get instance(): ArenaUpPanel {
    return only(ArenaUpPanel);
  }

  show({ curRank, hrank, gold }: RankRise): void {
    // `now` is the place before the rise, on the left, and `last` the new one.
    this.now.text = placeOf(hrank);
    this.last.text = placeOf(curRank);
    showCentredRewards(this.list, `[gold:-1:${gold}]`, 640);
    this.open();
    this.eft.play('daiji');
  }

  protected override onTap({ handled }: TouchInput): void {
    if (!handled) this.back();
  }
}
