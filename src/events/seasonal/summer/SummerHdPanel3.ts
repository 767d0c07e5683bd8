import { OfferPage } from '../../../activity/offers/OfferPage';
import { TimeHd9Render } from '../../../activity/offers/TimeHd9Render';
import { BossRWRender } from '../../../ui/cells/BossRWRender';
import type { Thing } from '../../../ui/cells/things';
import { haveAndNeedOnDark } from '../../../ui/holdings';
import { SummerRWRender } from './SummerHdPanel';

/** An item of the price, with the amounts held and needed. */
class SummerHdShopRender extends BossRWRender {
  protected override draw(thing: Thing): void {
    super.draw(thing);
    this.count.text = haveAndNeedOnDark(thing);
    this.count.visible = true;
  }
}

/** How much wider the price is than in other exchanges. It has up to three items, the reward only one. */
const WIDER = 54;

class SummerHdRender3 extends TimeHd9Render {
  protected override readonly priceCell = SummerHdShopRender;
  protected override readonly rewardCell = SummerRWRender;

  constructor() {
    super();
    this.bar.width += WIDER;
    this.bar0.width -= WIDER;
    for (const part of [this.lb0, this.arrow, this.bar0]) part.x += WIDER;
  }
}

/** The shop of the summer event. All prices are items from the beach. */
export class SummerHdPanel3 extends OfferPage {
  static override readonly cell = SummerHdRender3;
}
