/*
 * Shows the offers of its event as HuoDong3Render cells in two columns.
 */
import type { OfferEvent } from '../../../activity/offers/kinds';
import { OfferPage } from '../../../activity/offers/OfferPage';
import { HuoDong3Render } from './HuoDong3Render';

/** Goods for the tokens of the event. */
export class HuoDong3 extends OfferPage {
  constructor(event: OfferEvent) {
    super(event);
    this.drawWith(HuoDong3Render);
    // Set after the base constructor, so that this layout is the one that stays.
    this.list.layout = { type: 'tile', columns: 2, gapX: 12, gapY: 10 };
  }
}
