/*
 * An offer page that differs from its base class only in drawing its entries with HuoDong4Render.
 */
import type { OfferEvent } from '../../../activity/offers/kinds';
import { OfferPage } from '../../../activity/offers/OfferPage';
import { HuoDong4Render } from './HuoDong4Render';

/** Packs with heroes on display. */
export class HuoDong4 extends OfferPage {
  constructor(event: OfferEvent) {
    super(event);
    this.drawWith(HuoDong4Render);
  }
}
