import { OfferPage } from '../../activity/offers/OfferPage';
import { HuoDong3Render } from './HuoDong3Render';

/** Goods for the tokens of the event. */
export class HuoDong3 extends OfferPage {
  static override readonly cell = HuoDong3Render;
}
