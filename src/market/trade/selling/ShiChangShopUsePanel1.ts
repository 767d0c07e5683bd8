/*
 * Lets the player choose a number of exchanges for one kind of goods and sends the sale. `show`
 * stores the goods, the owner and the value of one exchange; `choose` keeps the quantity within
 * its limits and shows what it brings; `sell` sends the result. Both the supply shop and the
 * stalls use it, and differ only in the owner and the price they pass.
 */
import { dispatch } from '../../../core/mvc/MvcEventDispatcher';
import { lang } from '../../../core/text/lang';
import { only } from '../../../core/util/only';
import type { Parts } from '../../../engine';
import { ShopController } from '../../../shop/ShopController';
import type { ShopVo } from '../../../shop/ShopDefinition';
import { ShopExchangeInfoEvent } from '../../../shop/ShopEvents';
import { AutoUtil } from '../../../ui/AutoUtil';
import { frameOf, iconOf } from '../../../ui/cells/things';
import { stepWhileHeld } from '../../../ui/hold';
import { Popup } from '../../../ui/popups/Popup';
import { ErrorCode } from '../../../ui/text/ErrorCode';
import type { MarketShopVo } from '../../ShiChangData';
import { ShiChangShopUsePanel1Skin } from './skins';
import { askedOf, exchangesOf, givenFor, heldOf, worthOf } from './wares';

const HELD = 1008978;
const SHORT = 100345;
const HELD_STEP = 60;

export interface ShiChangShopUsePanel1 extends Parts<typeof ShiChangShopUsePanel1Skin> {}

/** Asks how many of some goods the player wants to sell. */
export class ShiChangShopUsePanel1 extends Popup {
  static override readonly skin = ShiChangShopUsePanel1Skin;

  static get instance(): ShiChangShopUsePanel1 {
    return only(ShiChangShopUsePanel1);
  }

  private goods: ShopVo | undefined;
  /** What one exchange brings. */
  private value = 0;
  /** Owner of the stall; 0: the supply shop. */
  private owner: number | string = 0;
  private quantity = 1;

  constructor() {
    super();
    ShopController.listen();
    // Steps may run past either end while the button is held, because `choose` corrects the
    // quantity.
    stepWhileHeld(this.plusBtn, () => this.choose(this.quantity + 1), HELD_STEP);
    stepWhileHeld(this.minusBtn, () => this.choose(this.quantity - 1), HELD_STEP);
    this.btn.on('tap', this.sell, this);
    this.btn1.on('tap', this.close, this);
  }

  /**
   * Opens the popup, or tells the player that they have too little for a single exchange. At a stall the price of the
   * day counts.
   */
  show(goods: ShopVo, owner: number | string = 0, stall?: MarketShopVo): void {
    const [asked, given] = [askedOf(goods), givenFor(goods)];
    // Goods that lack either side of the exchange open nothing, and no message appears.
    if (!asked || !given) return;
    if (exchangesOf(goods) === 0) {
      ErrorCode.addCode(SHORT);
      return;
    }
    // Has to come before `choose(1)`, which does nothing without goods and multiplies by this
    // value. The price is fixed here for as long as the popup is open.
    Object.assign(this, { goods, owner, value: worthOf(goods, stall) });
    this.itembg.source = frameOf(asked.quality);
    this.pic.source = iconOf(asked);
    this.nameLb.text = asked.name;
    this.heldLb.text = `${lang(HELD)}${heldOf(goods)}`;
    this.pic0.source = iconOf(given);
    this.choose(1);
    this.open();
  }

  private choose(quantity: number): void {
    if (!this.goods) return;
    // If 7 exchanges are possible, asking for 8 gives 7 and asking for 0 gives 1. The limit is
    // worked out at each step, so it follows what the player holds.
    this.quantity = Math.max(1, Math.min(quantity, exchangesOf(this.goods)));
    this.num.text = this.quantity;
    this.lb4.text = AutoUtil.getNumberStr(this.value * this.quantity);
  }

  private sell(): void {
    const { goods, quantity, owner } = this;
    // The quantity counts exchanges, not pieces. The owner is sent as `show` received it, with 0
    // for the supply shop.
    if (goods) dispatch(new ShopExchangeInfoEvent(goods.shopId, goods.id, quantity, owner));
    // Closes at once, without waiting for an answer, unlike the popup that sells everything.
    this.close();
  }
}
