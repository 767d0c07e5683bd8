import { OfferPage } from '../../../activity/offers/OfferPage';
import { TimeHd9Render } from '../../../activity/offers/TimeHd9Render';
import { BossRWRender } from '../../../ui/cells/BossRWRender';
import type { Thing } from '../../../ui/cells/things';
import { haveAndNeedOnDark } from '../../../ui/holdings';
import { SummerRWRender } from './SummerHdPanel';

/** What has to be given, and how much of it the player has. */
class SummerHdShopRender extends BossRWRender {
  protected override draw(thing: Thing): void {
    super.draw(thing);
    this.count.text = haveAndNeedOnDark(thing);
    this.count.visible = true;
  }
}

/** So much wider a price is than in other exchanges: it takes up to three things, and brings one. */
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

/** The shop of the summer: all prices are things from the beach. */
export class SummerHdPanel3 extends OfferPage {
  static override readonly cell = SummerHdRender3;
}
