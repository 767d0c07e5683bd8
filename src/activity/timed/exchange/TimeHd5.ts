import { withPanel } from '../../../core/panels';
import { lacksVip } from '../../../shop/buying';
import { type Exchange, ExchangePage } from '../../offers/ExchangePage';
import { Can, type Offer } from '../../offers/Offer';
import { TimeHd5Render } from './TimeHd5Render';

/** The exchange shop of an event: goods for what the player has brought home. */
export class TimeHd5 extends ExchangePage {
  constructor(event: Exchange) {
    super(event);
    this.list.cellClass = TimeHd5Render;
    this.list.layout = { type: 'tile', columns: 2, gapX: 12, gapY: 10 };
  }
}

/** A shop that is open for a time: the player chooses how many he buys. */
export class TimeHd3 extends TimeHd5 {
  protected override take({ goods, can }: Offer): void {
    if (can === Can.exchange && !lacksVip(goods)) withPanel('ShopUsePanel', (popup) => popup.show(goods));
  }
}
