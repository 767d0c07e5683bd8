import { OfferPage } from '../../../activity/offers/OfferPage';
import type { Parts } from '../../../engine';
import { KaifuShopPanel } from './KaifuShopPanel';
import { showPoints } from './points';
import { KaifuHd1Skin } from './skins';

export interface KaifuHd1 extends Parts<typeof KaifuHd1Skin> {}

/** The tasks of the first seven days, with a button to the shop where their points are spent. */
export class KaifuHd1 extends OfferPage {
  static override readonly skin = KaifuHd1Skin;

  protected override childrenCreated(): void {
    super.childrenCreated();
    showPoints(this);
    this.shopBtn.on('tap', () => KaifuShopPanel.instance.show());
  }
}
