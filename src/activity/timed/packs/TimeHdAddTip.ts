/*
 * Offers a running limited event to the player as a popup that appears by itself. show() picks the
 * exchange or the packs, quits early when there is nothing to offer, fills in the picture and the
 * countdown, and calls open() only once the files are loaded. A tap on the button leads through
 * go() to the event's tab. The picture and the countdown depend on the same activity id, so both
 * are set in one pass before loading starts.
 */
import { Main } from '../../../core/boot/Main';
import { Constants } from '../../../core/Constants';
import { Fun } from '../../../core/tables/Fun';
import { ShopHallDefinition } from '../../../core/tables/ShopHallDefinition';
import { running } from '../../../core/time/dailyPopups';
import { only } from '../../../core/util/only';
import type { Parts } from '../../../engine';
import { HuoDongData } from '../../../events/panels/HuoDongData';
import { clipFiles, loadAll } from '../../../ui/anim/loadAll';
import { countdown, eventTime } from '../../../ui/countdown';
import { Popup } from '../../../ui/popups/Popup';
import { openWindow } from '../../../ui/window/openWindow';
import { ActivityData } from '../../ActivityData';
import { TimeHdAddTipSkin } from '../../offers/skins';

const PACKS = 47;
const EXCHANGE = 48;
const TAB = 11;
/**
 * Used twice: as the source of the hero clip, and in show() to find the clip files to load first.
 * Both must name the same clip, or the popup would open before its hero is there.
 */
const HOST = 'dongzhuo_l';

export interface TimeHdAddTip extends Parts<typeof TimeHdAddTipSkin> {}

/** Greets the player once a day while limited packs are sold or exchanged. */
export class TimeHdAddTip extends Popup {
  static override readonly skin = TimeHdAddTipSkin;

  static get instance(): TimeHdAddTip {
    return only(TimeHdAddTip);
  }

  constructor() {
    super();
    this.hero.source = HOST;
    this.btn0.on('tap', this.go, this);
  }

  show(): void {
    // The exchange wins over the packs: the packs are looked up only when it yields no id.
    const exchange = running(EXCHANGE, Fun.timedExchange2);
    const id = exchange || running(PACKS, Fun.timedPacks);
    if (!Main.showGold || Main.is_sh || ActivityData.instance.getLastTime(id) <= 0) return;
    // The place in the shop list chooses the picture: the first activity has index 0 and gets
    // 247_47_bg1_png, the third gets 247_47_bg3_png. Exchanges use the same 247_47 prefix, so
    // reordering the list changes the pictures.
    const place = ShopHallDefinition.instance.getShopBuyType(exchange ? EXCHANGE : PACKS).indexOf(id);
    const picture = `247_47_bg${place + 1}_png`;
    this.picture.source = picture;
    countdown(this.time, ActivityData.instance.endOf(id), eventTime);
    HuoDongData.instance.huodongArr.push(id);
    // It comes by itself: not before it is all there.
    loadAll([picture, ...clipFiles(HOST)], () => this.open());
  }

  private go(): void {
    this.close();
    openWindow(Constants.UI_ID_TIMEHUODONG, TAB);
  }
}
