/*
 * Sells a fund and lists its days as offers for `OfferPage`. The button and the offers both depend
 * on `fundDay`: at 0 the fund can still be bought, and above 0 it is the last day whose reward is
 * due.
 */
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { ShopDefinition } from '../../core/tables/ShopDefinition';
import { lang } from '../../core/text/lang';
import type { Parts } from '../../engine';
import { HuoDongData } from '../../events/panels/HuoDongData';
import { showPrice } from '../../shop/realMoney';
import { ActivityData } from '../ActivityData';
import { ActivityPayEvent } from '../ActivityEvents';
import { Can, type Offer } from '../offers/Offer';
import { OfferPage } from '../offers/OfferPage';
import { Active2Skin } from './skins';

const FUND = 13;
const FUND_GOODS = 1300;
const BOUGHT = 1004611;
const DAY = 1004622;
const NOT_YET = 1004612;

export interface Active2 extends Parts<typeof Active2Skin> {}

/** A fund: paid for once, it gives something on each of seven days. */
export class Active2 extends OfferPage {
  static override readonly skin = Active2Skin;

  constructor() {
    super({ banner: 'fund', hero: 'huatuo' });
    this.btn.on('tap', () => dispatch(new ActivityPayEvent(FUND, FUND_GOODS)));
  }

  protected get activity(): number {
    return FUND;
  }

  protected override show(): void {
    super.show();
    this.btn.enabled = ActivityData.instance.fundDay(FUND) === 0;
    // The row priced here is the same one that the tap pays for. The label for a bought fund is
    // set afterwards, so that it replaces the price.
    showPrice(this.btn, ShopDefinition.instance.row(FUND_GOODS).rmb);
    if (!this.btn.enabled) this.btn.label = lang(BOUGHT);
  }

  protected offers(): Offer[] {
    const today = ActivityData.instance.fundDay(FUND);
    // `group` serves as the number of the day, so rows without a positive one are left out.
    const days = ShopDefinition.instance.getShopBuyType(FUND).filter(({ group }) => group > 0);
    return days.map((goods) => {
      const isClaimed = HuoDongData.instance.getState2(goods) === 1;
      const isDue = goods.group <= today;
      // Claimed is checked first, because a claimed day is also due. With `today` at 3, unclaimed
      // days 1 to 3 can be claimed and day 4 waits; at 0 all unclaimed days wait.
      const can = isClaimed ? Can.nothing : isDue ? Can.claim : Can.wait;
      return { goods, name: lang(DAY, goods.group), can, note: lang(NOT_YET) };
    });
  }
}
