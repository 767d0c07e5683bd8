/*
 * Advertises one event in a popup and leads to its page. `show` fills the popup and loads its
 * pictures; `greet` opens it once they are loaded and the main screen has been free long enough.
 * The daily popups form a chain: `back`, or an event that has ended, passes on to the next one,
 * while `go` leaves the chain for the event's window.
 */
import { ShopHallDefinition } from '../../core/tables/ShopHallDefinition';
import { only } from '../../core/util/only';
import type { Parts } from '../../engine';
import { HuoDongData } from '../../events/HuoDongData';
import { ShopDefinition } from '../../shop/ShopDefinition';
import { clipFiles, loadAll } from '../../ui/anim/loadAll';
import { thingsOf } from '../../ui/cells/things';
import { countdown, eventTime } from '../../ui/countdown';
import { atLeisure, Popup } from '../../ui/popups/Popup';
import { showCentredRewards } from '../../ui/rewards';
import { colourOf, type HubPage } from '../../ui/window/HubPageVo';
import { openWindow } from '../../ui/window/openWindow';
import { type DailyPopup, showNextPopup } from '../dailyPopups';
import { TimeHdData } from '../TimeHdData';
import { AdvertSkin } from './skins';

const MOST = 4;
/**
 * ms for which the main screen must be free before an advert opens. The welcome waits for a shorter time, so it comes
 * first.
 */
const AFTER_WELCOME = 1000;

/** The rarest rewards of an event. */
function bestOf(activity: number) {
  const rewards = ShopDefinition.instance.getShopBuyType(activity).map(({ reward }) => reward);
  // Joins the rewards of all rows into one list before sorting, so the best four are chosen across
  // the whole event. Items of equal quality keep their order.
  return thingsOf(rewards.join(';'))
    .sort((a, b) => b.quality - a.quality)
    .slice(0, MOST);
}

export interface Advert extends Parts<typeof AdvertSkin> {}

/** Advertises a running event, once a day. */
export class Advert extends Popup {
  static override readonly skin = AdvertSkin;

  static get instance(): Advert {
    return only(Advert);
  }

  private advert: DailyPopup | undefined;
  private event: HubPage | undefined;

  constructor() {
    super();
    this.btn0.on('tap', this.go, this);
  }

  show(advert: DailyPopup, event: HubPage, activity: number): void {
    // `back` and `go` run later without arguments, so what they need is kept here.
    Object.assign(this, { advert, event });
    const host = `${event.hero}_l`;
    const pictures = [`advert${colourOf(event)}_png`, `eventname_${activity}_png`] as const;
    [this.picture.source, this.title.source] = pictures;
    this.hero.source = host;
    this.lb.text = ShopHallDefinition.instance.row(activity).intro;
    showCentredRewards(this.list, bestOf(activity), this.bar.width);
    countdown(this.time, HuoDongData.instance.endOf(activity), eventTime);
    // Loads the same names that were just set as sources, so that the popup does not open with
    // gaps.
    loadAll([...pictures, ...clipFiles(host)], () => atLeisure(() => this.greet(activity), AFTER_WELCOME));
  }

  /** The event may have ended while the advert waited. */
  private greet(activity: number): void {
    // Without the second branch, an event that ended during the wait would also hold up the popups
    // after it.
    if (!TimeHdData.instance.isOver(activity)) this.open();
    else if (this.advert) showNextPopup(this.advert);
  }

  override back(): void {
    super.back();
    if (this.advert) showNextPopup(this.advert);
  }

  private go(): void {
    // Calls `close` and not `back`, which would also ask for the next daily popup while the
    // event's window opens.
    this.close();
    if (this.event) openWindow(this.event.window, this.event.tab);
  }
}
