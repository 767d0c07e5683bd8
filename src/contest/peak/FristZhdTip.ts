/*
 * Offers the paid lane for real money and dispatches the payment event when the button is tapped.
 * The goods are looked up through `paidLane` both when showing and when buying, so the popup keeps
 * no copy of them.
 */
import { ActivityPayEvent } from '../../activity/ActivityEvents';
import { Channel } from '../../core/boot/Channel';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { only } from '../../core/util/only';
import type { Parts } from '../../engine';
import { showPrice } from '../../shop/realMoney';
import { Popup } from '../../ui/popups/Popup';
import { paidLane } from './FristZhdData';
import { FristZhdTipSkin } from './popupSkins';

const PRICE = 1005318;

export interface FristZhdTip extends Parts<typeof FristZhdTipSkin> {}

/** Sells the paid lane of the rewards for points. */
export class FristZhdTip extends Popup {
  static override readonly skin = FristZhdTipSkin;

  static get instance(): FristZhdTip {
    return only(FristZhdTip);
  }

  constructor() {
    super();
    this.btn.on('tap', this.buy, this);
  }

  show(): void {
    // The popup silently stays shut unless the channel shows gold and `is_sh` is off.
    if (!Channel.showGold || Channel.is_sh) return;
    showPrice(this.btn, paidLane()?.rmb ?? 0, PRICE);
    this.open();
  }

  private buy(): void {
    // Without a paid lane, the price was shown from 0 and the tap only closes the popup.
    const goods = paidLane();
    this.close();
    if (goods) dispatch(new ActivityPayEvent(goods.shopId, goods.id));
  }
}
