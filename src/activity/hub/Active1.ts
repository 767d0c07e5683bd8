/*
 * Shows the gift days as a strip and the details of one selected day below it. `create` draws at
 * once from `ActivityData` and then dispatches a query. The reply and a successful claim come back
 * as raised counters, `active1Update` and `activeReward1Update`, and each of them redraws the
 * page. While `chosen` is undefined, the selection follows the stored claims; a tap pins it to one
 * day.
 */
import { hear, later } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { UnitVo } from '../../core/tables/UnitVo';
import { lang } from '../../core/text/lang';
import type { Parts } from '../../engine';
import { revealRows } from '../../ui/anim/revealRows';
import { thingsOf } from '../../ui/cells/things';
import { countdown } from '../../ui/countdown';
import { UIComponent } from '../../ui/managers/UIComponent';
import { onRecordTap, showRecords } from '../../ui/records';
import { showCentredRewards } from '../../ui/rewards';
import type { HubRow } from '../../ui/window/HubPageVo';
import { ActivityData, Gift, SEVEN_DAYS } from '../ActivityData';
import { Activity1Event, ActivityReward1Event } from '../ActivityEvents';
import { showFace } from '../offers/face';
import { Active1Render, type GiftDay } from './Active1Render';
import { Active1Skin } from './skins';

const CLAIM = 1004623;
const CLAIMED = 1004650;
const NEXT_GIFT = 1004311;
/** How much later the server's day begins than the clock's, in ms. */
const LATE = 3000;
/**
 * Picture for gifts that contain no hero.
 */
const HOST = 'xiaoqiao';
const WIDTH = 560;
/**
 * Days that fit wholly into the strip: the fourth ends at 542 of 640 pixels, the fifth would end
 * at 676.
 */
const IN_VIEW = 4;
/**
 * Width of a day cell, 126, plus the list's gap of 8. Both are set in `skins.ts` and must change
 * together with this.
 */
const STEP = 134;

export interface Active1 extends Parts<typeof Active1Skin> {}

/** The page with the gifts of the first seven login days. */
export class Active1 extends UIComponent {
  static override readonly skin = Active1Skin;

  /** The day that the player has tapped. */
  private chosen: number | undefined;

  constructor(event: HubRow) {
    super();
    showFace(this, event, SEVEN_DAYS);
    this.list.cellClass = Active1Render;
  }

  protected override childrenCreated(): void {
    const activities = ActivityData.instance;
    hear(this, activities, 'active1Update', this.update);
    hear(this, activities, 'activeReward1Update', this.showNext);
    onRecordTap(this.list, ({ day }: GiftDay) => this.select(day));
    this.btn.on('tap', this.claim, this);
  }

  override create(): void {
    this.chosen = undefined;
    this.update();
    revealRows(this.list, { slide: 640, ms: 260, apart: 80 });
    this.ask();
  }

  private ask(): void {
    dispatch(new Activity1Event());
  }

  /** The selected day. Until the player taps one, it is the day of the first unclaimed gift. */
  private get selected(): number {
    return this.chosen ?? ActivityData.instance.panDuanId();
  }

  private update(): void {
    this.show();
    if (this.chosen !== undefined) return;
    later(this, 60, () => {
      // Puts the selected day last among the four in view. Day 5 gives 134 * (5 - 4 + 1) = 268, so
      // days 2 to 5 are seen; days 0 to 3 give 0.
      this.bar.scrollH = STEP * Math.max(0, this.selected - IN_VIEW + 1);
    });
  }

  /** After a claim, moves on to the next gift, unless the player has selected another day meanwhile. */
  private showNext(): void {
    if (ActivityData.instance.giftState(this.selected) === Gift.claimed) this.chosen = undefined;
    this.update();
  }

  private select(day: number): void {
    this.chosen = day;
    this.show();
  }

  private show(): void {
    const activities = ActivityData.instance;
    const days = activities.gifts.map((goods, day) => ({
      goods,
      day,
      state: activities.giftState(day),
      isSelected: day === this.selected,
    }));
    showRecords(this.list, days);
    const gift = activities.gifts[this.selected];
    if (!gift) return;
    const things = thingsOf(gift.reward);
    this.day.text = gift.name;
    showCentredRewards(this.list0, things, WIDTH);
    const hero = things.find((thing) => thing instanceof UnitVo);
    this.hero.source = `${hero?.pic ?? HOST}_l`;
    const state = activities.giftState(this.selected);
    this.btn.visible = state === Gift.waiting || state === Gift.claimed;
    this.btn.enabled = state === Gift.waiting;
    this.btn.label = lang(this.btn.enabled ? CLAIM : CLAIMED);
    this.next.visible = state === Gift.next;
    const end = activities.signGiftUpdateTime;
    // A time of 0 means that no midnight is known yet, so nothing is counted down. The extra 3
    // seconds make the query arrive after the server's day has begun; its reply redraws the page
    // and starts the next countdown.
    if (end) countdown(this.next, end + LATE, { before: NEXT_GIFT, onEnd: () => this.ask() });
  }

  private claim(): void {
    const gift = ActivityData.instance.gifts[this.selected];
    // `true` makes the command show the reward and raise `activeReward1Update`, the counter this
    // page listens to. With `false` another counter is raised and the page would not move on.
    if (gift) dispatch(new ActivityReward1Event(gift.id, true));
  }
}
