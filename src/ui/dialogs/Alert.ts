import { Main } from '../../core/boot/Main';
import { Common } from '../../core/Common';
import { usedPanel } from '../../core/panels';
import { TimeUtil } from '../../core/time/TimeUtil';
import { only } from '../../core/util/only';
import { DisplayObject, type Parts, type TextRun, type TouchInput } from '../../engine';
import { GuideData } from '../../mainscreen/guide/GuideData';
import { Dialog } from './Dialog';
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

  /** Choice row of a caller that has one: whether it is ticked, and what a tap on it does. */
  static choice: { ticked(): boolean; flip(): void } | undefined;

  constructor() {
    super();
    this.skinName = 'AlertSkin';
  }

  override childrenCreated(): void {
    super.childrenCreated();
    this.tetle.text = Common.language.getLanguage(1007731);
    this.lb2.text = Common.language.getLanguage(1003142);
    this.tip.label = Common.language.getLanguage(1005508) ?? '';
    this.showBalances(this);
  }

  /**
   * Asks the player. The callbacks run with `self`.
   * With `oncePerDay` a player who ticked the row today is not asked: that counts as OK.
   */
  show(
    text: string | undefined,
    onOk?: (() => void) | null,
    onCancel?: (() => void) | null,
    self?: unknown,
    _unused?: unknown,
    oncePerDay = false,
    rich?: TextRun[] | null,
    okLabel = '',
    showCancel = true,
    cancelLabel?: string,
    showChoice = false,
    showBalances = false,
    onLeave?: (() => void) | null,
  ): void {
    if (oncePerDay && localStorage.getItem(MEMO) === TimeUtil.getTimeString()) {
      onOk?.call(self);
      return;
    }
    this.answers = { ok: onOk, cancel: onCancel, leave: onLeave, self };
    this.cancelBtn.visible = showCancel;
    this.cancelBtn.label = cancelLabel ?? Common.language.getLanguage(1000003) ?? '';
    this.sureBtn.x = showCancel ? 350 : 240;
    this.sureBtn.label = okLabel || (Common.language.getLanguage(1000002) ?? '');

    this.choiceGroup.visible = showChoice;
    this.btn.selected = Alert.choice?.ticked() ?? false;
    this.txt.valign = showChoice ? 'top' : 'middle';
    this.txt.y = showChoice ? 473 : 447;
    this.goldGroup.visible = showBalances;
    this.tip.visible = oncePerDay;
    this.tip.selected = false;
    this.open();
    if (rich) this.txt.runs = rich;
    else this.txt.html = (text ?? '').replaceAll('[br]', '\n');

    const guide = GuideData.instance;
    if (guide.guideId === 111) guide.isGuideStart(111, 4, 1);
    else guide.isGuideStart(117, 3, 1);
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
    else if (target === this.tip)
      localStorage.setItem(MEMO, this.tip.selected ? TimeUtil.getTimeString() : '');
    else if (target === this.btn || target === this.img2) Alert.choice?.flip();
    else this.tapOnBalances(this, target);
  }

  private confirm(): void {
    this.close();
    for (const name of CLOSED_BY_OK) {
      const open = usedPanel(name);
      if (open instanceof DisplayObject) open.parent?.removeChild(open);
    }
    this.answers.ok?.call(this.answers.self);
    GuideData.instance.isGuideStart(117, 4, 1);
  }
}
