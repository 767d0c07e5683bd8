import { only } from '../../core/util/only';
import type { Parts } from '../../engine';
import { Popup } from '../../ui/popups/Popup';
import { showCentredRewards } from '../../ui/rewards';
import { ShiChangGameRewardSkin } from './skins';

export interface ShiChangGameRewardP extends Parts<typeof ShiChangGameRewardSkin> {}

/** What a game would bring without playing it. The player takes it for an attempt, or keeps the attempt. */
export class ShiChangGameRewardP extends Popup {
  static override readonly skin = ShiChangGameRewardSkin;

  static get instance(): ShiChangGameRewardP {
    return only(ShiChangGameRewardP);
  }

  private callBack = () => {};

  constructor() {
    super();
    this.btn0.on('tap', this.close, this);
    this.btn1.on('tap', () => {
      this.close();
      this.callBack();
    });
  }

  show(rewards: string | undefined, callBack: () => void): void {
    if (!rewards) return;
    this.callBack = callBack;
    showCentredRewards(this.list, rewards, this.bar.width);
    this.open();
  }
}
