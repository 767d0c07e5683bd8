/*
 * Presents the goods of a shop as offers. `create` requests them, and `show` runs again whenever
 * `ShopData` reports a change, so the reply reaches the page through the store.
 */
import { hear } from '../../core/mvc/life';
import { askShop } from '../../shop/askShop';
import { ShopData } from '../../shop/ShopData';
import { exchangeOffer, type Offer } from './Offer';
import { type Look, OfferPage } from './OfferPage';

export interface Exchange extends Look {
  /** The activity, which is a shop. */
  activity(): number;
}

/** An event that sells goods for what the player has. */
export class ExchangePage extends OfferPage {
  constructor(private readonly event: Exchange) {
    super(event);
  }

  protected get activity(): number {
    return this.event.activity();
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    hear(this, ShopData.instance, ['update', 'changeUpdate'], this.show);
  }

  override create(): void {
    const { activity } = this;
    // With an activity of 0 there is no shop to ask, so only the request is skipped.
    if (activity) askShop(activity);
    super.create();
  }

  protected offers(): Offer[] {
    return ShopData.instance.goodsOf(this.activity).map(exchangeOffer);
  }
}
