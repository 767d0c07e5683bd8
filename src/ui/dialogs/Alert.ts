import { Channel } from '../../core/boot/Channel';
import { watch } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { closePanels } from '../../core/panels';
import { lang } from '../../core/text/lang';
import { TimeUtil } from '../../core/time/TimeUtil';
import { only } from '../../core/util/only';
import { storage } from '../../core/util/storage';
import type { Parts, TextRun } from '../../engine';
import { ShenBingData } from '../../gear/weapons/ShenBingData';
import { ShenBingChxEvent1 } from '../../gear/weapons/ShenBingEvents';
import { tutorial } from '../../mainscreen/guide/tutorial';
import { isThere, type Screen, screenOnTop } from '../managers/onTop';
import { fitText } from '../placing';
import { showCurrencies } from '../window/currency';
import { Dialog, type DialogAnswers, helpToConfirm } from './Dialog';
import { AlertSkin } from './skins';

/** Key in the local storage for the day on which the player asked not to see once-a-day questions again. */
const MEMO = 'alert';

/** Position of the text. It has the whole paper, or leaves room for a row with a tick below it. */
const WHOLE = { y: 424, height: 190 };
const ABOVE_ROW = { y: 447, height: 112 };

/** Panels that close when the player says OK, because what follows would lie below them. */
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
  'HaiYuEvent2Panel',
  'HaiYuTshPanel',
];

declare module '../../core/panels' {
  interface Panels {
    Alert: Alert;
  }
}

/** Options of a question. */
export interface Question extends DialogAnswers {
  /** Another label for the cancel button, if "cancel" could be taken for what is asked. */
  cancelLabel?: string;
  /** Leaves out the cancel button, because there is nothing to choose. */
  onlyOk?: boolean;
  /** For the question that ends the session. Questions that are open or waiting are dropped. */
  urgent?: boolean;
  /** Shows a tick with which the player is not asked again today. Later questions then count as answered with OK. */
  oncePerDay?: boolean;
  /** Shows a tick with which the player decides whether rerolls of famed weapons ask at all. */
  rerolls?: boolean;
  /** Shows the player's gold and copper. */
  balances?: boolean;
}

type Text = string | TextRun[] | undefined;

/**
 * Whether a question stays when the screen changes. News stays, and so does a question with a `cancel` callback,
 * because something goes on with either answer.
 */
const mustBeRead = ({ onlyOk, cancel }: Question) => !!onlyOk || !!cancel;

export interface Alert extends Parts<typeof AlertSkin> {}

/** The dialog with which every feature asks: a text, OK and mostly a cancel button. */
export class Alert extends Dialog {
  static override readonly skin = AlertSkin;

  static get instance(): Alert {
    return only(Alert);
  }

  /** If false, the dialog stays until the app is closed. */
  canClose = true;
  /** Questions that came while another was open. */
  private waiting: { text: Text; question: Question; screen: Screen }[] = [];
  private text: Text;

  constructor() {
    super();
    this.sureBtn.on('tap', this.confirm, this);
    this.cancelBtn.on('tap', this.back, this);
    this.tip.on('tap', () => storage.set(MEMO, this.tip.selected ? TimeUtil.getTimeString() : ''));
    this.btn.on('tap', this.flipChoice, this);
    showCurrencies(this, () => this.toShop());
    const answers = [this.sureBtn, this.cancelBtn, this.cancelBtn1, this.bg1];
    helpToConfirm(this, answers, () => this.confirm());
    watch(this, ShenBingData.instance, 'isTrue', this.showChoice);
  }

  /** See `ask`. If the same question is open already, only its callbacks change. */
  show(text: Text, question: Question = {}): void {
    if (question.oncePerDay && storage.get(MEMO) === TimeUtil.getTimeString()) {
      question.ok?.();
      return;
    }
    if (question.urgent) this.waiting = [];
    else if (this.isOpen && text !== this.text) {
      const others = this.waiting.filter((other) => other.text !== text);
      this.waiting = [...others, { text, question, screen: screenOnTop() }];
      return;
    }
    this.text = text;
    this.answers = question;
    this.draw(question);
    this.open();

    tutorial.did('alert.open');
  }

  private draw({ onlyOk = false, rerolls = false, ...question }: Question): void {
    const { text } = this;
    if (typeof text === 'object') this.txt.runs = text;
    else this.txt.html = (text ?? '').replaceAll('[br]', '\n');
    this.txt.valign = rerolls ? 'top' : 'middle';
    Object.assign(this.txt, rerolls || question.oncePerDay ? ABOVE_ROW : WHOLE);
    fitText(this.txt);
    this.cancelBtn.visible = !onlyOk;
    this.cancelBtn.label = question.cancelLabel ?? lang(1000003);
    this.sureBtn.x = onlyOk ? 240 : 350;
    this.btn.visible = rerolls;
    this.goldGroup.visible = !!question.balances;
    this.tip.visible = !!question.oncePerDay;
    this.tip.selected = false;
  }

  protected override answer(kind: 'ok' | 'cancel' | 'leave'): void {
    super.answer(kind);
    this.showNext();
  }

  protected override get hasScreen(): boolean {
    return !mustBeRead(this.answers);
  }

  override abandon(): void {
    if (mustBeRead(this.answers)) return;
    super.abandon();
    this.showNext();
  }

  private showNext(): void {
    if (this.isOpen) return;
    this.waiting = this.waiting.filter(({ question, screen }) => mustBeRead(question) || isThere(screen));
    const next = this.waiting.shift();
    if (next) this.show(next.text, next.question);
  }

  override back(): void {
    if (this.canClose) super.back();
  }

  /** Asks before gold is spent, but only in the Japanese edition. Elsewhere `action` runs at once. */
  showGoldTip(gold: number, action: () => void): void {
    if (Channel.is_jp) this.show(lang(1007041, gold), { ok: action });
    else action();
  }

  private confirm(): void {
    if (!this.canClose) return;
    closePanels(CLOSED_BY_OK);
    this.answer('ok');
    tutorial.did('alert.ok');
  }

  private showChoice(): void {
    this.btn.selected = ShenBingData.instance.shenbJnBol;
  }

  /** The tick changes only when the server has stored the choice. */
  private flipChoice(): void {
    const flipped = ShenBingData.instance.shenbJnBol ? 0 : 1;
    this.showChoice();
    dispatch(new ShenBingChxEvent1(flipped));
  }
}
