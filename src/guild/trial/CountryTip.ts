/*
 * Offers three difficulties, and sends the chosen one after the player has confirmed it. Taps on
 * the fires change only `chosen` and redraw the cells. The server's reply goes into
 * `CountryTrialData`, whose `trialInfoChange` then calls `enter`, and this replaces the popup with
 * the trial's window.
 */
import { Constants } from '../../core/Constants';
import { hear } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { lang } from '../../core/text/lang';
import { only } from '../../core/util/only';
import type { Parts } from '../../engine';
import { ask } from '../../ui/dialogs/ask';
import { Popup } from '../../ui/popups/Popup';
import { ErrorCode } from '../../ui/text/ErrorCode';
import { openWindow } from '../../ui/window/openWindow';
import { toMainScreen } from '../../ui/window/toMainScreen';
import { CountryTrialData } from './CountryTrialData';
import { CountryTrial5534Event } from './CountryTrialEvents';
import { CountryTipSkin } from './popupSkins';

/**
 * In the order of `fires`: the entry at index 0 belongs to difficulty 1.
 */
const FIRES = ['putong1', 'kunnan1', 'emeng1'];
/** The names of the three difficulties are the texts after this one. */
const NAMES = 1009208;
const SURE = 1009206;
const CLOSED = 100207;

export interface CountryTip extends Parts<typeof CountryTipSkin> {}

/** Lets the player choose the trial's difficulty, once a week, and then opens the trial. */
export class CountryTip extends Popup {
  static override readonly skin = CountryTipSkin;

  static get instance(): CountryTip {
    return only(CountryTip);
  }

  private readonly trial = CountryTrialData.instance;
  /**
   * Fields are set right after `super()` returns, so the skin's parts must exist by then.
   */
  private readonly fires = [this.easy, this.hard, this.worst];
  /** The chosen difficulty, from 1 to 3. */
  private chosen = 1;

  constructor() {
    super();
    for (const [i, fire] of this.fires.entries()) fire.on('tap', () => this.choose(i + 1));
    this.btn.on('tap', this.confirm, this);
    this.backBtn.on('tap', this.back, this);
    this.mainBtn.on('tap', toMainScreen);
    hear(this, this.trial, 'trialInfoChange', this.enter);
  }

  show(): void {
    this.chosen = 1;
    this.draw();
    this.open();
  }

  private isOpenTo(difficulty: number): boolean {
    // Only the number of entries counts, not their values: two entries open difficulties 1 and 2.
    // The first is open even when the list is empty.
    return difficulty <= Math.max(1, this.trial.trialDiffRange.length);
  }

  private choose(difficulty: number): void {
    // A closed difficulty gives a message, and the earlier choice stays.
    if (this.isOpenTo(difficulty)) this.chosen = difficulty;
    else ErrorCode.addCode(CLOSED);
    this.draw();
  }

  private draw(): void {
    for (const [i, cell] of this.fires.entries()) {
      const difficulty = i + 1;
      cell.data = {
        name: lang(NAMES + difficulty),
        fire: FIRES[i]!,
        isOpen: this.isOpenTo(difficulty),
        isChosen: difficulty === this.chosen,
      };
    }
  }

  private confirm(): void {
    // Copied before the question, so that the request carries the difficulty chosen at this
    // moment.
    const stage = this.chosen;
    ask(lang(SURE), { ok: () => dispatch(new CountryTrial5534Event({ stage })) });
  }

  /** Opens the trial when the server has confirmed the choice. */
  private enter(): void {
    // The state also changes through other replies. Without the first check, these would open the
    // trial while the popup is closed. A difficulty of 0 means that nothing has been chosen yet,
    // so the popup stays.
    if (!this.isOpen || !this.trial.trialDiff) return;
    this.close();
    openWindow(Constants.UI_ID_COUNTRY_TRIAL);
  }
}
