import { followEvent } from '../../../activity/offers/face';
import type { EventRow } from '../../../activity/offers/kinds';
import { TimeHdData } from '../../../activity/TimeHdData';
import { hear, later, watch } from '../../../core/mvc/life';
import { dispatch } from '../../../core/mvc/MvcEventDispatcher';
import { tuningText } from '../../../core/tables/ConfigDefinition';
import { lang } from '../../../core/text/lang';
import { ease, type Parts, stopTweens, tween } from '../../../engine';
import { ShopDefinition } from '../../../shop/ShopDefinition';
import { GoodRender2 } from '../../../ui/cells/GoodRender2';
import { thingsOf } from '../../../ui/cells/things';
import { canPay } from '../../../ui/holdings';
import { UIComponent } from '../../../ui/managers/UIComponent';
import { onCircle } from '../../../ui/placing';
import { ShowRewardPanel } from '../../../ui/popups/ShowRewardPanel';
import { ShowRwPanel } from '../../../ui/popups/ShowRwPanel';
import { SummerHdData } from './SummerHdData';
import { SummerHdRWEvent } from './SummerHdEvents';
import { SummerHdPanel2Skin, WHEEL } from './skins';

const HELD = 1006918;
const TOO_FEW = 1358;
/** Tuning value: the price of a turn. */
const PRICE = 167;
const PLACES = 10;
/** Degrees that the hand turns before it goes on to the prize. */
const WHIRL = 7200;
const SPIN = 3000;
const REST = 600;

export interface SummerHdPanel2 extends Parts<typeof SummerHdPanel2Skin> {}

/** The wheel of the summer event. Its hand stops at the prize. */
export class SummerHdPanel2 extends UIComponent {
  static override readonly skin = SummerHdPanel2Skin;

  private isTurning = false;
  private readonly cells = onCircle(PLACES, WHEEL).map((place) => {
    const cell = Object.assign(new GoodRender2(), place);
    cell.on('tap', () => ShowRewardPanel.instance.show(thingsOf(cell.vo?.reward)[0]));
    return this.addChild(cell);
  });

  constructor(private readonly event: EventRow) {
    super();
    this.btn.on('tap', this.turn, this);
  }

  protected override childrenCreated(): void {
    hear(this, SummerHdData.instance, 'lingQupdate', this.spin);
    followEvent(this, this.event, [this.btn]);
    watch(this, SummerHdData.instance, 'hd_zhuanpan', (tickets) => {
      this.tit.text = lang(HELD, tickets);
    });
    // If the player leaves while the hand turns, the reward window opens at once.
    this.on('removed', this.reveal, this);
  }

  override create(): void {
    const { runs } = this.event;
    const goods = ShopDefinition.instance.getShopBuyType(TimeHdData.instance.faceOf(...runs));
    this.cells.forEach((cell, i) => {
      cell.data = goods[i];
      cell.visible = !!goods[i];
    });
    // The reply may have arrived after the player had left the page.
    this.reveal();
  }

  private turn(): void {
    if (this.isTurning || !canPay(tuningText(PRICE), TOO_FEW)) return;
    this.isTurning = true;
    dispatch(new SummerHdRWEvent());
  }

  private spin(): void {
    const place = this.cells.findIndex(({ vo }) => vo?.id === SummerHdData.instance.shopId);
    if (place < 0) {
      this.reveal();
      return;
    }
    tween(this.img)
      .to({ rotation: WHIRL + (360 / PLACES) * place }, SPIN, ease.cubicInOut)
      .call(() => later(this, REST, this.reveal));
  }

  /** Shows the prize, if there is one, and resets the wheel. */
  private reveal(): void {
    const { shopId } = SummerHdData.instance;
    stopTweens(this.img);
    this.img.rotation = 0;
    this.isTurning = false;
    if (!shopId) return;
    SummerHdData.instance.shopId = 0;
    ShowRwPanel.instance.show(ShopDefinition.instance.getVo(shopId).reward);
  }
}
