import { Component, image, type Parts, skin } from '../../../engine';
import { centred, outlined, tint } from '../../../ui/kit';
import type { Tier } from './tiers';

const TierMarkSkin = skin(80, 66, {
  seal: image('273g1_json.mark', { x: 20, width: 40, height: 40 }),
  need: outlined({ x: 20, width: 40, height: 40, size: 18, ...centred }),
  bonus: outlined({ y: 40, width: 80, height: 24, size: 18, color: tint.gold, ...centred }),
});
export interface TierMark extends Parts<typeof TierMarkSkin> {}

/** A number of catches in a row, and the bonus for it. Grey until the player has got there. */
export class TierMark extends Component {
  static override readonly skin = TierMarkSkin;

  constructor() {
    super();
    this.touchEnabled = this.touchChildren = false;
  }

  show({ need, bonus }: Tier): void {
    this.need.text = need;
    this.bonus.text = `+${bonus}`;
  }
}
