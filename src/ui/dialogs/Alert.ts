import { Main } from '../../core/boot/Main';
import { Common } from '../../core/Common';
import { Constants } from '../../core/Constants';
import { BindUtil } from '../../core/mvc/BindUtil';
import { MvcEventDispatcher } from '../../core/mvc/MvcEventDispatcher';
import { closePanels } from '../../core/panels';
import { TimeUtil } from '../../core/time/TimeUtil';
import { only } from '../../core/util/only';
import type { Parts, TextRun, TouchInput } from '../../engine';
import { ShenBingData } from '../../gear/ShenBingData';
import { ShenBingChxEvent1 } from '../../gear/ShenBingEvents';
import { tutorial } from '../../mainscreen/guide/tutorial';
import { watchCurrencies } from '../window/currency';
import { type Callback, Dialog } from './Dialog';
import type { AlertSkin } from './skins';

/** Local storage: the day on which the player asked not to see once-a-day questions again. */
const MEMO = 'alert';

/** Panels that a confirmed question leaves behind it. */
const CLOSED_BY_OK = [
  'EquipPanel1',
  'RoleStarPanel1',
  'ShenBingStarPanel1',
  'HaiYuTshPanel1',
  'ShiChangShopPanel2',
  'ShiChangPanel',
  'ShiChangGameRankP',
  'JiBanPanel4',
  'RoleAwakePanel',
  'CountryChJPanel',
  'MiJingShopPanel',
  'YtTianxiaPhPanel',
  'HaiYuEvent2Panel',
  'HaiYuTshPanel',
];

declare module '../../core/panels' {
  interface Panels {
    Alert: Alert;
  }
}

export interface Alert extends Parts<typeof AlertSkin> {}

/** The question that every feature asks: a text, OK and mostly a cancel button. */
export class Alert extends Dialog {
  static get instance(): Alert {
    return only(Alert);
  }

  /** Off: the dialog stays until the app is closed. */
  canClose = true;

  constructor() {
    super('AlertSkin');
    this.tetle.text = Common.language.getLanguage(1007731);
    this.lb2.text = Common.language.getLanguage(1003142);
    this.tip.label = Common.language.getLanguage(1005508);
    watchCurrencies(this);
    BindUtil.bindSetter(this.showChoice, ShenBingData.instance, 'isTrue', this);
  }

  /**
   * Asks the player. The callbacks run with `self`.
   * With `oncePerDay` a player who ticked the row today is not asked: that counts as OK.
   * `choice` shows the row with which he decides whether rerolls of famed weapons ask at all.
   */
  show(
    text: string | undefined,
    onOk?: Callback,
    onCancel?: Callback,
    self?: unknown,
    _unused?: unknown,
    oncePerDay = false,
    rich?: TextRun[] | null,
    okLabel = '',
    showCancel = true,
    cancelLabel?: string,
    choice = false,
    showBalances = false,
    onLeave?: Callback,
  ): void {
    if (oncePerDay && localStorage.getItem(MEMO) === TimeUtil.getTimeString()) {
      onOk?.call(self);
      return;
    }
    this.answers = { ok: onOk, cancel: onCancel, leave: onLeave, self };
    this.cancelBtn.visible = showCancel;
    this.cancelBtn.label = cancelLabel ?? Common.language.getLanguage(1000003);
    this.sureBtn.x = showCancel ? 350 : 240;
    this.sureBtn.label = okLabel || Common.language.getLanguage(1000002);

    this.choiceGroup.visible = choice;
    this.showChoice();
    this.txt.valign = choice ? 'top' : 'middle';
    this.txt.y = choice ? 473 : 447;
    this.goldGroup.visible = showBalances;
    this.tip.visible = oncePerDay;
    this.tip.selected = false;
    if (rich) this.txt.runs = rich;
    else this.txt.html = (text ?? '').replaceAll('[br]', '\n');
    this.open();

    tutorial.did('alert.open');
  }

  /** In the Japanese edition gold is spent only after a question; elsewhere at once. */
  showGoldTip(gold: number, action: () => void): void {
    if (Main.is_jp) this.show(Common.language.getLanguage(1007041, gold), action);
    else action();
  }

  protected override onTap({ target }: TouchInput): void {
    if (!this.canClose) return;
    if (target === this.sureBtn) this.confirm();
    else if (target === this.cancelBtn || target === this.cancelBtn1 || target === this.bg1)
      this.answer('cancel');
    else if (this.anyTapConfirms) this.confirm();
    else if (target === this.tip)
      localStorage.setItem(MEMO, this.tip.selected ? TimeUtil.getTimeString() : '');
    else if (target === this.btn || target === this.img2) this.flipChoice();
    else this.tapOnBalances(this, target);
  }

  private confirm(): void {
    closePanels(CLOSED_BY_OK);
    this.answer('ok');
    tutorial.did('alert.ok');
  }

  private showChoice(): void {
    this.btn.selected = ShenBingData.instance.shenbJnBol;
  }

  /** The tick follows when the server has taken the choice. */
  private flipChoice(): void {
    const flipped = ShenBingData.instance.shenbJnBol ? 0 : 1;
    this.showChoice();
    MvcEventDispatcher.dispatch(Constants.UI_ID_SHENBING, new ShenBingChxEvent1(flipped));
  }
}
