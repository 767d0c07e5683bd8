import { OfferPage } from '../../activity/offers/OfferPage';
import { hear, later } from '../../core/mvc/life';
import { MINUTE } from '../../core/time/units';
import { JieRiHdData } from './JieRiHdData';

/** A list of festival tasks. It redraws each minute, because one task counts the minutes online. */
export class JieRiHd2 extends OfferPage {
  protected override childrenCreated(): void {
    super.childrenCreated();
    hear(this, JieRiHdData.instance, 'update', this.show);
  }

  override create(): void {
    super.create();
    later(this, MINUTE, this.goOn);
  }

  private goOn(): void {
    this.show();
    later(this, MINUTE, this.goOn);
  }
}
