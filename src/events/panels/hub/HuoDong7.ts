import type { OfferEvent } from '../../../activity/offers/kinds';
import { OfferPage } from '../../../activity/offers/OfferPage';
import { HuoDong7Render } from './HuoDong7Render';

/** Gifts that are sold from a level on. */
export class HuoDong7 extends OfferPage {
  constructor(event: OfferEvent) {
    super(event);
    this.drawWith(HuoDong7Render);
  }
}
