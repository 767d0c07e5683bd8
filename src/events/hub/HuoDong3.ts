import { OfferPage } from '../../activity/offers/OfferPage';
import { HuoDong3Render } from './HuoDong3Render';

/** The page with goods for event tokens. */
export class HuoDong3 extends OfferPage {
  static override readonly cell = HuoDong3Render;
}
