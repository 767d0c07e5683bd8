import { OfferPage } from '../../activity/offers/OfferPage';
import { HuoDong7Render } from './HuoDong7Render';

/** The page with gifts that can be bought from a certain level. */
export class HuoDong7 extends OfferPage {
  static override readonly cell = HuoDong7Render;
}
