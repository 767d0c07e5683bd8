import { OfferPage } from '../../activity/offers/OfferPage';
import { HuoDong4Render } from './HuoDong4Render';

/** Packs with heroes on display. */
export class HuoDong4 extends OfferPage {
  static override readonly cell = HuoDong4Render;
}
