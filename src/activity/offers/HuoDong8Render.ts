import type { Parts } from '../../engine';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { showCentredRewards, showRewards } from '../../ui/rewards';
import { Can, type Offer } from './Offer';
import { HuoDong8Render1Skin, HuoDong8RenderSkin } from './skins';

export interface HuoDong8Render extends Parts<typeof HuoDong8RenderSkin> {}

/** A day of a fund with its rewards. Once the day has come, a tap anywhere on it claims them. */
export class HuoDong8Render extends ListRenderer<Offer> {
  static override readonly skin = HuoDong8RenderSkin;

  constructor() {
    super();
    this.on('tap', () => this.vo?.act?.());
  }

  protected override clear(): void {
    this.visible = false;
  }

  protected override draw({ name, reward, can, note = '' }: Offer): void {
    this.visible = true;
    this.nameLb.text = name;
    this.showThings(reward);
    const isDue = can === Can.claim;
    const isClaimed = can === Can.nothing;
    // While the day can be claimed, a tap on a reward claims the day instead of showing details.
    this.list.touchChildren = !isDue;
    this.btn0.visible = this.select.visible = isDue;
    this.note.visible = can === Can.wait;
    this.note.text = note;
    this.done.visible = isClaimed;
    this.bg.grey = this.list.grey = isClaimed;
  }

  protected showThings(reward: string): void {
    showRewards(this.list, reward);
  }
}

/** The last day of a fund, which gives the most. */
export class HuoDong8Render1 extends HuoDong8Render {
  static override readonly skin = HuoDong8Render1Skin;

  protected override draw(offer: Offer): void {
    super.draw(offer);
    this.halo.visible = offer.can !== Can.nothing;
  }

  protected override showThings(reward: string): void {
    showCentredRewards(this.list, reward, this.width);
  }
}
