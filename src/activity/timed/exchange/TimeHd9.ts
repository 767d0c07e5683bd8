/*
 * Draws exchanges that take several things at once, with everything to give in one list and
 * everything to get in another. `offers` corrects the state that the base page worked out, and
 * both the cell and `take` go by that corrected `can`.
 */
import { lang } from '../../../core/text/lang';
import type { Parts } from '../../../engine';
import { purchase } from '../../../shop/buying';
import { ShopData } from '../../../shop/ShopData';
import { ListRenderer } from '../../../ui/cells/ListRenderer';
import { showRewards } from '../../../ui/rewards';
import { type Exchange, ExchangePage } from '../../offers/ExchangePage';
import { Can, type Offer } from '../../offers/Offer';
import { TimeHdData } from '../../TimeHdData';
import { TimeHd9RenderSkin } from './skins';

/** By what a limit counts: a day's exchanges, all, a week's, a month's. */
const LIMITS = [0, 1006365, 1006366, 1006370, 1006371];

export interface TimeHd9Render extends Parts<typeof TimeHd9RenderSkin> {}

/** All that has to be given, and all that comes for it. */
export class TimeHd9Render extends ListRenderer<Offer> {
  static override readonly skin = TimeHd9RenderSkin;

  protected override draw({ goods, can }: Offer): void {
    // Type 0 gives 0 and an unlisted type gives undefined; both leave the limit text empty. Type 2
    // gives text 1006366, filled with the number bought and the number allowed.
    const limit = LIMITS[goods.buy_type];
    this.bg.source = `247_json.card${goods.id % 5}`;
    this.num.text = limit ? lang(limit, ShopData.instance.bought(goods), goods.buy_number) : '';
    showRewards(this.list, goods.price);
    showRewards(this.list0, goods.reward);
    this.btn.visible = can === Can.exchange;
    this.img.visible = can === Can.soldOut;
    this.lb.visible = can === Can.wait;
  }
}

/** Exchanges several things at once for others. */
export class TimeHd9 extends ExchangePage {
  constructor(event: Exchange) {
    super(event);
    this.list.cellClass = TimeHd9Render;
  }

  protected override offers(): Offer[] {
    return super.offers().map((offer) => {
      // Only an offer that could be exchanged is held back, so sold-out ones keep their state. The
      // offer is copied rather than changed, and as `wait` it is also refused by `take`.
      const lacks = offer.can === Can.exchange && !TimeHdData.instance.xianshiduihuan(offer.goods);
      return lacks ? { ...offer, can: Can.wait } : offer;
    });
  }

  protected override take({ goods, can }: Offer): void {
    if (can === Can.exchange) purchase(goods, 1);
  }
}
