/*
 * Takes the activity from the `kind` of the event and makes a real-money offer from each of its
 * goods.
 */
import { ShopDefinition } from '../../core/tables/ShopDefinition';
import { TimeHdData } from '../TimeHdData';
import { type Offer, packOffer } from './Offer';
import { type Look, OfferPage } from './OfferPage';

/** Packs for real money, each with a count of its own. */
export class TimeHdAdd extends OfferPage {
  constructor(protected readonly event: Look & { kind: number }) {
    super(event);
  }

  protected get activity(): number {
    return TimeHdData.instance.getBol(this.event.kind);
  }

  protected offers(): Offer[] {
    // The arrow function matters: passed directly, `packOffer` would receive the index from `map`
    // as `bought`.
    return ShopDefinition.instance.getShopBuyType(this.activity).map((goods) => packOffer(goods));
  }
}
