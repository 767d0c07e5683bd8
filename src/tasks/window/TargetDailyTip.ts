/*
 * Offers the pass for real money. The constructor puts the price on the button, show opens the
 * popup, and a tap on the button closes it before the payment event goes out.
 */
import { ActivityPayEvent } from '../../activity/ActivityEvents';
import { Channel } from '../../core/boot/Channel';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { only } from '../../core/util/only';
import type { Parts } from '../../engine';
import { showPrice } from '../../shop/realMoney';
import { ShopDefinition } from '../../shop/ShopDefinition';
import { Popup } from '../../ui/popups/Popup';
import { PASS } from '../TargetData';
import { TargetDailyTipSkin } from './skins';

const GOODS = 30001;
const PRICE = 1005318;

export interface TargetDailyTip extends Parts<typeof TargetDailyTipSkin> {}

/** The popup that sells the pass. */
export class TargetDailyTip extends Popup {
  static override readonly skin = TargetDailyTipSkin;

  static get instance(): TargetDailyTip {
    return only(TargetDailyTip);
  }

  constructor() {
    super();
    showPrice(this.btn, ShopDefinition.instance.row(GOODS).rmb, PRICE);
    this.btn.on('tap', this.buy, this);
  }

  /**
   * Stays closed, without a message, unless showGold is set and is_sh is not, so callers can't
   * count on an open popup afterwards.
   */
  show(): void {
    if (Channel.showGold && !Channel.is_sh) this.open();
  }

  /**
   * Orders the same GOODS row whose price the constructor showed; the two must stay together.
   */
  private buy(): void {
    this.close();
    dispatch(new ActivityPayEvent(PASS, GOODS));
  }
}
