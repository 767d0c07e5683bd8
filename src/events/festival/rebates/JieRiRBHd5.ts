import { OfferPage } from '../../../activity/offers/OfferPage';
import { hear } from '../../../core/mvc/life';
import { countdown } from '../../../ui/countdown';
import { JieRiRBHdData } from './JieRiRBHdData';

/** A shop for packs that pay out. It shows how long the packs are still sold. */
export class JieRiRBHd5 extends OfferPage {
  protected override childrenCreated(): void {
    super.childrenCreated();
    hear(this, JieRiRBHdData.instance, 'update', this.show);
  }

  protected override show(): void {
    super.show();
    const until = JieRiRBHdData.instance.sellsUntil(this.activity);
    if (until) countdown(this.total0, until, { before: 1006341, days: 1006345, ended: 1007515 });
  }
}
