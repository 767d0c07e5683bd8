import { Common } from '../../core/Common';
import { Constants } from '../../core/Constants';
import { openPanel } from '../../core/panels';
import { Fun } from '../../core/tables/Fun';
import { FunVo } from '../../core/tables/FunVo';
import type { DisplayObject, TouchInput } from '../../engine';
import { GuideData } from '../../mainscreen/guide/GuideData';
import { Popup } from '../popups/Popup';
import { type CurrencyParts, showTappedCurrency } from '../window/currency';
import { Module } from '../window/Module';

const EARLY_TUTORIAL = 14;

/** What a dialog does for its caller. */
export interface DialogAnswers {
  ok?: (() => void) | undefined;
  cancel?: (() => void) | undefined;
  /** The player went to the shop instead. */
  leave?: (() => void) | undefined;
}

/** A dialog above everything else. There is one of each kind. */
export abstract class Dialog extends Popup {
  override readonly above = true;
  protected answers: DialogAnswers = {};

  protected abstract override onTap(event: TouchInput): void;

  override back(): void {
    this.answer('cancel');
  }

  /** Closes, then tells the caller, who may well ask the next question with the same dialog. */
  protected answer(kind: 'ok' | 'cancel' | 'leave'): void {
    this.close();
    this.answers[kind]?.();
  }

  /** While the player is still led by the hand, any tap on a question means yes. */
  protected get anyTapConfirms(): boolean {
    return !!openPanel('GuidePanel') && !GuideData.instance.isGuideComplete(EARLY_TUTORIAL);
  }

  /** Taps on the currency bar: a balance tells about itself, a plus leads to the shop. */
  protected tapOnBalances(parts: CurrencyParts, target: DisplayObject): void {
    if (showTappedCurrency(parts, target)) return;
    if (target !== parts.addBtn && target !== parts.addBtn0) return;
    if (!FunVo.checkCondition(Fun.shop)) return;
    this.answer('leave');
    openVipShop(0);
  }
}

export function openVipShop(tab: number): void {
  Module.curIdx = tab;
  Common.ui.showUI(Constants.UI_ID_VIPSHOP);
}
