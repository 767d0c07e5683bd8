/*
 * Turns the player's total spending into progress on each step of the rebate. The total is not
 * reset by a claim, so `offer` subtracts what earlier claims have used up.
 */
import { ShopDefinition, type ShopVo } from '../../../core/tables/ShopDefinition';
import { lang } from '../../../core/text/lang';
import { amountOf, thingsOf } from '../../../ui/cells/things';
import { ActivityData } from '../../ActivityData';
import { Can, type Offer } from '../../offers/Offer';
import { type Look, OfferPage } from '../../offers/OfferPage';

const TAKEN = 1006342;
const NOT_YET = 1004314;

/** A rebate for what the player spends: each step on the way can be taken several times. */
export class TimeHd8 extends OfferPage {
  constructor(private readonly event: Look & { id: number }) {
    super(event);
  }

  protected get activity(): number {
    return this.event.id;
  }

  protected offers(): Offer[] {
    return ShopDefinition.instance.getShopBuyType(this.activity).map((goods) => this.offer(goods));
  }

  private offer(goods: ShopVo): Offer {
    const [price] = thingsOf(goods.price);
    const step = price ? amountOf(price) : 0;
    const { consume = 0, takeCnt = 0 } =
      ActivityData.instance.actList[this.activity]?.consumeMap?.[goods.id] ?? {};
    const taken = Math.max(0, takeCnt);
    const name = goods.intro || `${price?.name ?? ''} ${step}`;
    const count = `${lang(TAKEN)}${taken}/${goods.buy_number}`;
    // Fully taken steps end here, before any progress is worked out.
    if (taken >= goods.buy_number) return { goods, name, count, can: Can.nothing };
    // With a step of 100, 250 spent and 1 taken, 150 is left and can be claimed; after the second
    // claim 50 is left and the offer waits.
    const reached = consume - step * taken;
    // Without a price the step is 0, and the first check keeps it from being claimable at once.
    const can = step > 0 && reached >= step ? Can.claim : Can.wait;
    return {
      goods,
      name: `${name}  ${reached}/${step}`,
      count,
      can,
      reached,
      needed: step,
      note: lang(NOT_YET),
    };
  }
}
