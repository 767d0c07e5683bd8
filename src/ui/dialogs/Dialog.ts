import { Constants } from '../../core/Constants';
import { openPanel } from '../../core/panels';
import { Fun } from '../../core/tables/Fun';
import { FunVo } from '../../core/tables/FunVo';
import type { DisplayObject, TouchInput } from '../../engine';
import { GuideData } from '../../mainscreen/guide/GuideData';
import { Popup } from '../popups/Popup';
import { openWindow } from '../window/openWindow';

const EARLY_TUTORIAL = 14;

/** The caller's callbacks for the ways in which a dialog can end. */
export interface DialogAnswers {
  ok?: (() => void) | undefined;
  cancel?: (() => void) | undefined;
  /** Runs if the player goes to the shop instead of answering. */
  leave?: (() => void) | undefined;
}

/** A dialog above everything else. There is one of each kind. It closes with the screen on which it was asked. */
export abstract class Dialog extends Popup {
  override readonly above = true;
  protected answers: DialogAnswers = {};

  protected override get hasScreen(): boolean {
    return true;
  }

  override back(): void {
    this.answer('cancel');
  }

  /** Closes the dialog before it runs the callback, because that may ask the next question with the same dialog. */
  protected answer(kind: 'ok' | 'cancel' | 'leave'): void {
    this.close();
    this.answers[kind]?.();
  }

  /**
   * Leads to the shop, because the player wants more gold or copper first:
   * `showCurrencies(this, () => this.toShop())`.
   */
  protected toShop(): void {
    if (!FunVo.checkCondition(Fun.shop)) return;
    this.answer('leave');
    openVipShop(0);
  }
}

/** In the early tutorial a tap on a question means yes, unless it is on one of the `answers`. */
export function helpToConfirm(question: Dialog, answers: DisplayObject[], confirm: () => void): void {
  const help = (touch: TouchInput) => {
    const isLed = openPanel('GuidePanel') && !GuideData.instance.isGuideComplete(EARLY_TUTORIAL);
    if (!isLed || answers.includes(touch.target)) return;
    touch.stop();
    confirm();
  };
  question.on('tap', help, undefined, { capture: true });
}

export function openVipShop(tab: number): void {
  openWindow(Constants.UI_ID_VIPSHOP, tab);
}
