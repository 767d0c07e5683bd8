import { OfferPage } from '../../activity/offers/OfferPage';
import { HuoDong4Render } from './HuoDong4Render';

/** The page with packs that contain heroes. */
export class HuoDong4 extends OfferPage {
  static override readonly cell = HuoDong4Render;
}
