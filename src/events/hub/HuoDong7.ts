import { OfferPage } from '../../activity/offers/OfferPage';
import { HuoDong7Render } from './HuoDong7Render';

/** Gifts that are sold from a level on. */
export class HuoDong7 extends OfferPage {
  static override readonly cell = HuoDong7Render;
}
