import { isDacePfWidth } from '../../core/boot/page';
import { Common } from '../../core/Common';
import { Constants } from '../../core/Constants';
import { openPanel } from '../../core/panels';
import { FunVo } from '../../core/tables/FunVo';
import { Component, type DisplayObject, type TouchInput } from '../../engine';
import { GuideData } from '../../mainscreen/guide/GuideData';
import { type CurrencyParts, showTappedCurrency } from '../window/currency';
import { Module } from '../window/Module';

const SHOP_FUNCTION = 19;
const EARLY_TUTORIAL = 14;

export type Callback = (() => void) | null | undefined;

/** What a dialog does for its caller; each runs with the caller as its receiver. */
export interface DialogAnswers {
  ok?: Callback;
  cancel?: Callback;
  /** The player went to the shop instead. */
  leave?: Callback;
  self?: unknown;
}

/** A dialog above everything else. There is one of each kind: showing it again replaces what it asks. */
export abstract class Dialog extends Component {
  protected answers: DialogAnswers = {};

  constructor(skin: string) {
    super();
    this.skinName = skin;
    this.on('tap', this.onTap, this);
  }

  protected abstract onTap(event: TouchInput): void;

  protected open(): void {
    this.y = isDacePfWidth() ? -100 : 0;
    Common.stage.addChild(this);
  }

  close(): void {
    this.parent?.removeChild(this);
  }

  /** Closes, then tells the caller, who may well ask the next question with the same dialog. */
  protected answer(kind: 'ok' | 'cancel' | 'leave'): void {
    this.close();
    this.answers[kind]?.call(this.answers.self);
  }

  /** While the player is still led by the hand, any tap on a question means yes. */
  protected get anyTapConfirms(): boolean {
    return !!openPanel('GuidePanel') && !GuideData.instance.isGuideComplete(EARLY_TUTORIAL);
  }

  /** Taps on the currency bar: a balance tells about itself, a plus leads to the shop. */
  protected tapOnBalances(parts: CurrencyParts, target: DisplayObject): void {
    if (showTappedCurrency(parts, target)) return;
    if (target !== parts.addBtn && target !== parts.addBtn0) return;
    if (!FunVo.checkCondition(SHOP_FUNCTION)) return;
    this.answer('leave');
    openVipShop(0);
  }
}

export function openVipShop(tab: number): void {
  Module.curIdx = tab;
  Common.ui.showUI(Constants.UI_ID_VIPSHOP);
}
