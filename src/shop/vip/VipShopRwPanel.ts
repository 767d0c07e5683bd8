/*
 * Shows one pack in a popup and, on a tap of the button, sends a payment for a priced pack or a
 * claim for a free one. A single shared instance serves all packs, so `show` stores the pack and
 * refills the parts before it opens.
 */
import { ActivityDrawEvent, ActivityPayEvent } from '../../activity/ActivityEvents';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { only } from '../../core/util/only';
import type { Parts } from '../../engine';
import { Popup } from '../../ui/popups/Popup';
import { showCentredRewards } from '../../ui/rewards';
import { limitText } from '../prices';
import type { ShopVo } from '../ShopDefinition';
import { showPackPrice } from './packPrice';
import { VipShopRwPanelSkin } from './skins';

export interface VipShopRwPanel extends Parts<typeof VipShopRwPanelSkin> {}

/** The contents of a pack, with the button to buy or claim it. */
export class VipShopRwPanel extends Popup {
  static override readonly skin = VipShopRwPanelSkin;

  static get instance(): VipShopRwPanel {
    return only(VipShopRwPanel);
  }

  private pack: ShopVo | undefined;

  constructor() {
    super();
    // Attached once for the shared instance. `buy` finds the current pack in the field.
    this.btn1.on('tap', this.buy, this);
  }

  show(pack: ShopVo): void {
    this.pack = pack;
    this.title.text = pack.name;
    this.img.source = `213_json.${pack.pic2}`;
    this.note0.text = limitText(pack);
    showCentredRewards(this.list, pack.reward, this.bar.width);
    showPackPrice(this.btn1, pack);
    this.open();
  }

  private buy(): void {
    if (!this.pack) return;
    const { shopId, id, rmb } = this.pack;
    const event = rmb > 0 ? new ActivityPayEvent(shopId, id) : new ActivityDrawEvent(shopId, id);
    dispatch(event);
    // Closes right after sending the event, without waiting for its outcome.
    this.close();
  }
}
