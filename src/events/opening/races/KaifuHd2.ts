import { OfferPage } from '../../../activity/offers/OfferPage';
import type { Parts } from '../../../engine';
import { KaifuHdData } from '../KaifuHdData';
import { KaifuHd2Children1Panel } from './KaifuHd2Children1Panel';
import { KaifuHd2Skin } from './skins';

export interface KaifuHd2 extends Parts<typeof KaifuHd2Skin> {}

/** The races of the first days and the tasks beside them, with a button to the rewards of each rank. */
export class KaifuHd2 extends OfferPage {
  static override readonly skin = KaifuHd2Skin;

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.rankInfoBtn.on('tap', () => KaifuHd2Children1Panel.instance.show());
  }

  override create(): void {
    KaifuHdData.instance.outdateRaces();
    super.create();
  }
}
