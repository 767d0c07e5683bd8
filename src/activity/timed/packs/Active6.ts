/*
 * Shows the opening packs one day at a time, with a row of days above them. `day` is the day on
 * view, while `mvcDay` in the activity data is the day the server has reached and decides what is
 * locked. `select` changes the former and redraws; `show` then rebuilds the row, and `offers`
 * supplies the packs of that day.
 */
import { dispatch } from '../../../core/mvc/MvcEventDispatcher';
import { panel } from '../../../core/panels';
import { ShopDefinition, type ShopVo } from '../../../core/tables/ShopDefinition';
import { lang } from '../../../core/text/lang';
import type { Parts } from '../../../engine';
import { limitText } from '../../../shop/prices';
import { ListRenderer } from '../../../ui/cells/ListRenderer';
import { onRecordTap, showRecords } from '../../../ui/records';
import { ActivityData, DAILY_PACK } from '../../ActivityData';
import { ActivityDrawEvent2 } from '../../ActivityEvents';
import { Can, type Offer } from '../../offers/Offer';
import { OfferPage } from '../../offers/OfferPage';
import { Active6Render1Skin, Active6Skin } from '../../offers/skins';

const DAY = 1004622;
const NOT_YET = 100209;

interface Day {
  day: number;
  isSelected: boolean;
}

const goodsOf = (day: number) => ShopDefinition.instance.getShopBuyType1(DAILY_PACK, day);

export interface Active6Render1 extends Parts<typeof Active6Render1Skin> {}

/** One of the server's first days: locked until it comes. */
export class Active6Render1 extends ListRenderer<Day> {
  static override readonly skin = Active6Render1Skin;

  protected override draw({ day, isSelected }: Day): void {
    const activities = ActivityData.instance;
    this.lb.text = lang(DAY, day);
    this.bg.visible = isSelected;
    this.bg0.visible = activities.mvcDay < day;
    this.pic.visible = goodsOf(day).some((goods) => activities.getNote2(goods));
  }
}

export interface Active6 extends Parts<typeof Active6Skin> {}

/** Packs for each of the server's first days. */
export class Active6 extends OfferPage {
  static override readonly skin = Active6Skin;

  private day = 1;

  constructor() {
    super({ banner: 'opening', hero: 'liubei' });
    this.list0.cellClass = Active6Render1;
    onRecordTap(this.list0, ({ day }: Day) => this.select(day));
  }

  protected get activity(): number {
    return DAILY_PACK;
  }

  override create(): void {
    const activities = ActivityData.instance;
    // Opens on the current day, or on day 1 when there are no data yet. It is set before
    // `super.create`, because `offers` reads `day` as soon as the page draws.
    activities.mvcDay = this.day = activities.actList2[DAILY_PACK]?.openServerDay ?? 1;
    super.create();
  }

  private select(day: number): void {
    // On day 2 a tap on day 3 only brings the message and leaves the view as it is; day 1 can
    // still be opened.
    if (ActivityData.instance.mvcDay < day) {
      panel('ErrorCode')?.addCode(NOT_YET);
      return;
    }
    this.day = day;
    // Returns to the top, since the scroll position belonged to the packs of another day.
    this.bar.scrollV = 0;
    this.show();
  }

  protected override show(): void {
    super.show();
    // Many packs can share a day, so the set reduces them to one cell for each day.
    const days = new Set(ShopDefinition.instance.getShopBuyType(DAILY_PACK).map(({ group }) => group));
    showRecords(
      this.list0,
      [...days].sort((a, b) => a - b).map((day) => ({ day, isSelected: day === this.day })),
    );
  }

  protected offers(): Offer[] {
    return goodsOf(this.day).map((goods) => {
      const bought = ActivityData.instance.getZDLnum(goods);
      // A `buy_type` of 0 means no limit, so such packs never sell out, whatever was bought.
      const isSoldOut = goods.buy_type > 0 && bought >= goods.buy_number;
      const waits = ActivityData.instance.getNote2(goods);
      // A waiting claim comes before the limit: a pack bought 1 of 1 times but not yet collected
      // must still offer the claim.
      const can = waits ? Can.claim : isSoldOut ? Can.soldOut : Can.buy;
      return { goods, name: goods.intro || goods.name, can, count: limitText(goods, bought) };
    });
  }

  protected override claim({ shopId, id }: ShopVo): void {
    dispatch(new ActivityDrawEvent2(shopId, id));
  }
}
