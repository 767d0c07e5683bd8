import { Constants } from '../../core/Constants';
import { openPanel } from '../../core/panels';
import { Fun } from '../../core/tables/Fun';
import { FunVo } from '../../core/tables/FunVo';
import type { DisplayObject, TouchInput } from '../../engine';
import { GuideData } from '../../mainscreen/guide/GuideData';
import { Popup } from '../popups/Popup';
import { openWindow } from '../window/openWindow';

const EARLY_TUTORIAL = 14;

/** What a dialog does for its caller. */
export interface DialogAnswers {
  ok?: (() => void) | undefined;
  cancel?: (() => void) | undefined;
  /** The player went to the shop instead. */
  leave?: (() => void) | undefined;
}

/** A dialog above everything else. There is one of each kind. It goes with the screen on which it was asked. */
export abstract class Dialog extends Popup {
  override readonly above = true;
  protected answers: DialogAnswers = {};

  protected override get hasScreen(): boolean {
    return true;
  }

  override back(): void {
    this.answer('cancel');
  }

  /** Closes, then tells the caller, who may well ask the next question with the same dialog. */
  protected answer(kind: 'ok' | 'cancel' | 'leave'): void {
    this.close();
    this.answers[kind]?.();
  }

  /** The player wants more gold or copper first: `showCurrencies(this, () => this.toShop())`. */
  protected toShop(): void {
    if (!FunVo.checkCondition(Fun.shop)) return;
    this.answer('leave');
    openVipShop(0);
  }
}

/** While the player is still led by the hand, any tap on a question that is no answer means yes. */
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
