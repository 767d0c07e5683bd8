/*
 * Lets the player pick a number of extra attempts, shows the price and sends the purchase off as
 * an event. `show` keeps the attempt and starts at 1; each tap on plus or minus goes through
 * `choose`, which limits the quantity and updates number and price together. `buy` then sends what
 * `choose` has stored. The rules for limits and prices are in `attempts`.
 */
import { Component, type DisplayObject, type Label, type Parts, type TouchInput } from '../../engine';
import { RoleData } from '../../heroes/RoleData';
import { isDacePfWidth } from '../boot/page';
import { Common } from '../Common';
import { Constants } from '../Constants';
import { VipBuyNumInfoEvent, WanjNumBuyEvent } from '../CoreEvents';
import { BindUtil } from '../mvc/BindUtil';
import { MvcEventDispatcher } from '../mvc/MvcEventDispatcher';
import { panel } from '../panels';
import { Fun } from '../tables/Fun';
import { FunVo } from '../tables/FunVo';
import { GoodsDefinition, type GoodsVo } from '../tables/GoodsDefinition';
import { AutoUtil } from '../util/AutoUtil';
import { only } from '../util/only';
import { type Attempt, allowed, buysLeft, isUnlimited, priceOf } from './attempts';
import { BuyTimesPanelSkin } from './skins';
import { WanjNumVo } from './WanjNumDefinition';

/**
 * Gives `panel()` the types of these names. The last two list just the method that is called here,
 * so their files needn't be imported.
 */
declare module '../panels' {
  interface Panels {
    BuyTimesPanel: BuyTimesPanel;
    ShowRewardPanel: { show(goods: GoodsVo): void };
    GuideManager: { show(link: string): void };
  }
}

const RECHARGE = `1,${Constants.UI_ID_VIPSHOP},0`;

/**
 * Merges with the class below and makes the parts of the skin known as fields, for the type
 * checker only.
 */
export interface BuyTimesPanel extends Parts<typeof BuyTimesPanelSkin> {}

/** Sells more attempts for today: the player chooses how many and sees the price. */
export class BuyTimesPanel extends Component {
  static override readonly skin = BuyTimesPanelSkin;

  static get instance(): BuyTimesPanel {
    return only(BuyTimesPanel);
  }

  private attempt: Attempt | undefined;
  private quantity = 1;

  constructor() {
    super();
    const { language } = Common;
    this.title.text = language.getLanguage(1002016);
    this.caption.text = language.getLanguage(1002018);
    this.buyBtn.label = language.getLanguage(1002227);
    // Each name is both a label of this panel and a field of the role, so one loop binds the two.
    for (const currency of ['gold', 'copper'] as const) {
      const show = (amount: number) => {
        this[currency].text = AutoUtil.getNumberStr(amount);
      };
      BindUtil.bindSetter(show, RoleData.instance, currency, undefined, true);
    }
    this.on('tap', this.tap, this);
  }

  /** Says so instead when nothing more can be bought today. */
  show(attempt: Attempt): void {
    const left = buysLeft(attempt);
    // An unlimited attempt may have nothing left by count and still be sold.
    if (left <= 0 && !isUnlimited(attempt)) {
      panel('ErrorCode')?.addLanguage(Common.language.getLanguage(1002233));
      return;
    }
    // Must come before `choose`, which does nothing without an attempt.
    this.attempt = attempt;
    this.note.text = Common.language.getLanguage(1002348, left);
    this.note.visible = left > 0;
    // The panel is reused, so this also clears the quantity of the last visit.
    this.choose(1);
    this.y = isDacePfWidth() ? -100 : 0;
    Common.stage.addChild(this);
    AutoUtil.showTip(this);
  }

  private choose(quantity: number): void {
    if (!this.attempt) return;
    // Plus and minus pass on any number, even 0; `allowed` has the last word, and the price
    // follows its result.
    this.quantity = allowed(this.attempt, quantity);
    this.num.text = this.quantity;
    this.price.text = priceOf(this.attempt, this.quantity);
  }

  private tap({ target }: TouchInput): void {
    if (target === this.plusBtn) this.choose(this.quantity + 1);
    else if (target === this.minusBtn) this.choose(this.quantity - 1);
    else if (target === this.buyBtn) this.buy();
    else if (target === this.closeBtn || target === this.img) AutoUtil.desTip(this);
    else if (target === this.addBtn || target === this.addBtn0) this.recharge();
    else this.showCurrency(target);
  }

  private buy(): void {
    const { attempt, quantity } = this;
    if (!attempt) return;
    AutoUtil.desTip(this);
    // Two kinds of attempts share the panel, and the class of the attempt decides which event
    // carries the id and quantity.
    const Event = attempt instanceof WanjNumVo ? WanjNumBuyEvent : VipBuyNumInfoEvent;
    MvcEventDispatcher.dispatch(Constants.CORE, new Event(attempt.id, quantity));
  }

  private recharge(): void {
    // While the shop is closed to the player, the panel stays open.
    if (!FunVo.checkCondition(Fun.shop)) return;
    AutoUtil.remove(this);
    panel('GuideManager')?.show(RECHARGE);
  }

  private showCurrency(tapped: DisplayObject): void {
    const is = (...parts: (Label | DisplayObject)[]) => parts.includes(tapped);
    // Each currency has two parts that react; a tap on anything else gives '' and shows nothing.
    const code = is(this.gold, this.gold0) ? 'gold' : is(this.copper, this.copper0) ? 'copper' : '';
    if (code) panel('ShowRewardPanel')?.show(GoodsDefinition.instance.getVo(code));
  }
}
