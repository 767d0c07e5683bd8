import { Figure } from '../../../ui/anim/Figure';
import type { GoodsOffer } from '../../offers/Offer';
import { OfferPage } from '../../offers/OfferPage';
import { TimeHd5Render } from '../../offers/TimeHd5Render';

/** Goods at a discount, with an animated badge for bestsellers. */
export class TimeHd3Render extends TimeHd5Render {
  private readonly badge = Object.assign(new Figure(), { x: 58, y: 66 });

  constructor() {
    super();
    this.addChild(this.badge);
  }

  protected override draw(offer: GoodsOffer): void {
    super.draw(offer);
    this.badge.show(offer.goods.pic);
  }
}

/** The holiday shop. */
export class TimeHd3 extends OfferPage {
  static override readonly cell = TimeHd3Render;
}
