/*
 * Keeps one chosen item, its price for a single unit and a quantity, and redraws the popup when
 * any of them changes. `show` stores the goods and draws everything before opening; pushed updates
 * then refresh the balances and the limit. Each change of the quantity ends in `choose`, which
 * keeps it in range and writes the number and the total. The buy button closes the popup, checks
 * the balance and hands over to `purchase`.
 */
import { hear } from '../core/mvc/life';
import { panel } from '../core/panels';
import { DebrisVo } from '../core/tables/DebrisDefinition';
import { Fun } from '../core/tables/Fun';
import { FunVo } from '../core/tables/FunVo';
import { GoodsDefinition } from '../core/tables/GoodsDefinition';
import { lang } from '../core/text/lang';
import { only } from '../core/util/only';
import type { Parts } from '../engine';
import { HeroVo } from '../heroes/HeroVo';
import { HongDianData } from '../mainscreen/HongDianData';
import { AutoUtil } from '../ui/AutoUtil';
import { amountOf, frameOf, iconOf, type Thing, thingsOf } from '../ui/cells/things';
import { openVipShop } from '../ui/dialogs/Dialog';
import { stepWhileHeld } from '../ui/hold';
import { holdingOf } from '../ui/holdings';
import { Popup } from '../ui/popups/Popup';
import { affords, lacksVip, purchase } from './buying';
import { limitText, priceOf } from './prices';
import { ShopData } from './ShopData';
import type { ShopVo } from './ShopDefinition';
import { ShopUsePanelSkin } from './skins';

const MOST = 99;
const MOST_FRAGMENTS = 999;
/** Ids of goods that players buy in large numbers, recruiting cards and orders. They get buttons for steps of ten. */
const BY_TENS = [101, 102];
const HELD_STEP = 60;

/** Error code for each currency when the player has too little of it. */
const TOO_LITTLE: Partial<Record<string, number>> = { devote: 100194, hd_gold1: 100218 };
const TOO_LITTLE_MONEY = 13610;

/**
 * Skin parts for each balance: amount, icon, plate and plus button. The position of a row is also
 * the index into `currencies`, so both must keep the same order.
 */
const WALLETS = [
  ['gold', 'gold0', 'gold1', 'addBtn'],
  ['copper', 'copper0', 'copper1', 'addBtn0'],
] as const;

/**
 * Merges with the class below, so that the parts of the skin are typed as its members without
 * being declared one by one.
 */
export interface ShopUsePanel extends Parts<typeof ShopUsePanelSkin> {}

/** The popup where the player chooses how many of some goods to buy. */
export class ShopUsePanel extends Popup {
  static override readonly skin = ShopUsePanelSkin;

  static get instance(): ShopUsePanel {
    return only(ShopUsePanel);
  }

  private goods: ShopVo | undefined;
  private price: Thing | undefined;
  private currencies = ['gold', 'copper'];
  private quantity = 1;
  /**
   * Upper bound for `quantity`. It is 0 when the goods are sold out, while `quantity` itself stays
   * at 1.
   */
  private max = MOST;
  /** Whether the error message was already shown during the current press of a button. */
  private warned = false;

  constructor() {
    super();
    stepWhileHeld(this.btn0, () => this.add(1), HELD_STEP);
    stepWhileHeld(this.btn4, () => this.add(-1), HELD_STEP);
    this.btn1.on('tap', () => this.add(10));
    this.btn2.on('tap', () => this.add(-10));
    for (const plus of [this.btn0, this.btn1]) plus.on('begin', () => this.endWarning());
    this.btn.on('tap', this.useBag, this);
    for (const [i, [amount, icon, plate, more]] of WALLETS.entries()) {
      // Reads `currencies` at the time of the tap, so these handlers, registered once, follow the
      // currencies of the latest `show`.
      const tell = () => panel('ShowRewardPanel')?.show(GoodsDefinition.instance.getVo(this.currencies[i]!));
      for (const part of [amount, icon, plate] as const) this[part].on('tap', tell);
      this[more].on('tap', this.toShop, this);
    }
    hear(this, HongDianData.instance, 'update', this.showWallets);
    hear(this, ShopData.instance, 'update', this.showLimit);
  }

  /** Opens the popup. The two currencies are those whose balance is shown. */
  show(goods: ShopVo, currency1 = 'gold', currency2 = 'copper'): void {
    const [thing] = thingsOf(goods.reward);
    this.price = priceOf(goods);
    // `lacksVip` comes last because it shows a message itself; goods without a reward or a price
    // return silently.
    if (!thing || !this.price || lacksVip(goods)) return;
    this.goods = goods;
    this.currencies = [currency1, currency2];
    // Must precede `showLimit`, which applies the limit to the current quantity and writes the
    // labels.
    this.quantity = 1;
    this.describe(thing);
    this.pic0.source = iconOf(this.price);
    this.btn1.visible = this.btn2.visible = BY_TENS.includes(goods.id);
    this.showWallets();
    this.showLimit();
    this.open();
  }

  /** Updates the limit. It may reset at midnight while the popup is open. */
  private showLimit(): void {
    const { goods } = this;
    if (!goods) return;
    const most = thingsOf(goods.reward)[0] instanceof DebrisVo ? MOST_FRAGMENTS : MOST;
    // `left` is Infinity for goods without a limit, so the cap decides. With a limit of 5 and 2
    // bought, `max` is 3.
    this.max = Math.min(ShopData.instance.left(goods), most);
    this.lb5.text = limitText(goods);
    this.btn.enabled = this.max > 0;
    // Applies the new bound to the quantity already chosen: 5 becomes 3 if only 3 are left.
    this.choose(this.quantity);
  }

  private describe(thing: Thing): void {
    this.lb0.text = thing.name;
    this.lb3.text = thing.intro;
    this.pic.source = iconOf(thing);
    this.pic1.visible = thing instanceof DebrisVo;
    this.itembg.source = frameOf(thing.quality);
    this.count.text = amountOf(thing) > 1 ? `x${amountOf(thing)}` : '';
    const isOne = thing instanceof HeroVo || thing.kind === 'equip';
    this.lb1.text = isOne ? '' : `${lang(1001509)}${AutoUtil.getNumberStr(holdingOf(thing))}`;
    AutoUtil.showQualityEff(thing.quality, this.item, 45, 45);
  }

  private showWallets(): void {
    for (const [i, [amount, icon]] of WALLETS.entries()) {
      // Builds a reward text for the currency, so that its balance and icon come from the same
      // helpers as for other things.
      const [wallet] = thingsOf(`[${this.currencies[i]}:0:1]`);
      if (!wallet) continue;
      this[amount].text = AutoUtil.getNumberStr(holdingOf(wallet));
      this[icon].source = iconOf(wallet);
    }
  }

  /** How many the player can afford. */
  private get affordable(): number {
    const each = this.price ? amountOf(this.price) : 0;
    // With 100 owned and a price of 30 this gives 3. A price of 0 would divide by zero, so then
    // only `max` counts.
    return each > 0 ? Math.floor(holdingOf(this.price!) / each) : this.max;
  }

  private add(step: number): void {
    const { affordable } = this;
    // From 5, a step of 10 with money for 8 gives 8; `choose` then applies `max`. The error below
    // appears only when raising the number and not even one is affordable.
    this.choose(Math.min(this.quantity + step, affordable));
    if (step < 0 || affordable > 0 || this.warned) return;
    this.warned = true;
    panel('ErrorCode')?.addCode(this.shortCode);
  }

  private endWarning(): void {
    this.warned = false;
  }

  private choose(quantity: number): void {
    // The lower bound is applied last, so the result is 1 even if `max` or the affordable number
    // is 0.
    this.quantity = Math.max(1, Math.min(quantity, this.max));
    this.numLb.text = this.quantity;
    this.lb4.text = this.price ? amountOf(this.price) * this.quantity : '';
  }

  private get shortCode(): number {
    const { price } = this;
    return TOO_LITTLE[price && 'coding' in price ? String(price.coding) : ''] ?? TOO_LITTLE_MONEY;
  }

  useBag(): void {
    this.close();
    const { goods, price, quantity } = this;
    // The quantity can be 1 without the money for it, so the balance is checked here; `affords`
    // tells the player what is missing.
    if (goods && price && affords(price, quantity)) purchase(goods, quantity);
  }

  /** Leads to the shop that sells gold. */
  private toShop(): void {
    // Checked before closing, so the popup stays open if the shop is not available yet.
    if (!FunVo.checkCondition(Fun.shop)) return;
    this.close();
    openVipShop(0);
  }
}
