/*
 * Creates seven day cells and a button to buy the fund, then refills them whenever `ActivityData`
 * changes. The id of the activity is looked up from the event's runs on each use, while the pack
 * to pay for is fixed by the event. A day's own tap is handled by its cell, through the offer it
 * was given.
 */
import { watch } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { lang } from '../../core/text/lang';
import { serverNow } from '../../core/time/serverNow';
import type { Parts } from '../../engine';
import { HuoDongData } from '../../events/HuoDongData';
import { showPrice } from '../../shop/realMoney';
import { ShopDefinition } from '../../shop/ShopDefinition';
import { UIComponent } from '../../ui/managers/UIComponent';
import { colourOf } from '../../ui/window/HubPageVo';
import { ActivityData } from '../ActivityData';
import { ActivityPayEvent } from '../ActivityEvents';
import { TimeHdData } from '../TimeHdData';
import { showFace } from './face';
import { HuoDong8Render, HuoDong8Render1 } from './HuoDong8Render';
import type { FundEvent } from './kinds';
import { HuoDong8Skin } from './skins';

const BOUGHT = 1004611;

/** Positions of the days: four in the upper row, three in the lower one, where the last is wider. */
const LEFT = 16;
const TOP = 378;
const [STEP_X, STEP_Y] = [154, 314];
const IN_ROW = 4;
const DAYS = 7;

export interface HuoDong8 extends Parts<typeof HuoDong8Skin> {}

/** A fund: the player pays once and can claim a reward on each of seven days. */
export class HuoDong8 extends UIComponent {
  static override readonly skin = HuoDong8Skin;

  private readonly days: readonly HuoDong8Render[];

  constructor(private readonly event: FundEvent) {
    super();
    this.days = Array.from({ length: DAYS }, (_, i) => {
      // The last day has its own class, with a wider skin and a halo.
      const day = i === DAYS - 1 ? new HuoDong8Render1() : new HuoDong8Render();
      // Day 5, counted from 0, lands in column 1 of row 1: x = 16 + 154 = 170 and y = 378 + 314 =
      // 692.
      day.x = LEFT + STEP_X * (i % IN_ROW);
      day.y = TOP + STEP_Y * Math.floor(i / IN_ROW);
      day.bg.source = `234_json.${i === DAYS - 1 ? 'last' : 'day'}${colourOf(event)}`;
      this.addChild(day);
      return day;
    });
    // Reads the activity at the time of the tap, so the payment names the run that is current
    // then.
    this.btn.on('tap', () => dispatch(new ActivityPayEvent(this.activity, event.pack)));
  }

  protected override childrenCreated(): void {
    // No other code here calls `show`, so all drawing of the page depends on this.
    watch(this, ActivityData.instance, 'update', this.show);
  }

  private get activity(): number {
    return TimeHdData.instance.idOf(...this.event.runs);
  }

  private show(): void {
    const { activity, event } = this;
    showFace(this, event, activity);
    const offers = event.days(activity);
    // There may be fewer offers than cells. The cells left over get undefined instead of keeping
    // an old offer.
    for (const [i, day] of this.days.entries()) day.data = offers[i];
    const isBought = ActivityData.instance.fundDay(activity) > 0;
    // Once the event has ended, an unbought fund still shows its price but can no longer be paid
    // for.
    this.btn.enabled = !isBought && HuoDongData.instance.endOf(activity) > serverNow();
    if (isBought) this.btn.label = lang(BOUGHT);
    else showPrice(this.btn, ShopDefinition.instance.row(event.pack).rmb);
  }
}
