import { everyFrame, hear, later } from '../../core/mvc/life';
import { lang } from '../../core/text/lang';
import { TimeUtil } from '../../core/time/TimeUtil';
import { SECOND } from '../../core/time/units';
import { ease, type Label, stopTweens, tween } from '../../engine';
import { SoundManager } from '../../ui/sound/SoundManager';
import type { MarketGame } from '../MarketGame';
import { MarketPopup } from '../MarketPopup';
import { leap } from './juice';
import { ShiChangGameData } from './ShiChangGameData';
import { ShiChangGameResultP } from './ShiChangGameResultP';

const [TIME_UP, START] = [1009014, 1009015];
/** Font size of a call: for a number, and for words, which must keep to one line. */
const CALL = { number: 150, words: 104 };
/** The time turns red when this many seconds are left. */
const SOON = 5;
const TIME = { plenty: 0xffffff, short: 0xff7a5c };

export interface RoundField {
  num0: Label;
  num1: Label;
  num2: Label;
}

/** A game against the clock. It counts down from three, then the player has half a minute. The server ends it. */
export abstract class RoundField extends MarketPopup {
  protected readonly data = ShiChangGameData.instance;
  protected abstract readonly game: MarketGame;
  /** Half a minute is short, so notices wait. */
  override readonly isUrgent = true;
  /** How long the player still sees the field after the end, in ms. */
  protected get endTime(): number {
    return 400;
  }
  /** The second that the clock shows. Below 0 before the start. */
  private second = 0;

  constructor() {
    super();
    everyFrame(this, this.tick);
    this.data.attend(this);
    hear(this, this.data, 'update1', this.judged);
    hear(this, this.data, 'update3', this.end);
    // The server sends a ranking only when no game is running. So this one is over, although the server never said
    // so.
    hear(this, this.data, 'update2', this.close);
  }

  /** Begins a game, or goes on with one that the player has left. */
  show(): void {
    this.open();
    this.backBtn.visible = false;
    this.num0.text = this.data.curScore;
    this.num2.visible = false;
    this.second = Number.NEGATIVE_INFINITY;
    this.setUp();
    this.tick();
  }

  protected abstract setUp(): void;
  /** Runs when the server has judged what the player did. */
  protected abstract judged(): void;

  /** Whether the player can act now. */
  protected get isPlaying(): boolean {
    return this.isOpen && this.data.isPlaying;
  }

  private tick(): void {
    const { begins, ends, gameOver } = this.data;
    const now = TimeUtil.getTime();
    if (gameOver) return;
    const second =
      now < begins ? -Math.ceil((begins - now) / SECOND) : Math.max(0, Math.ceil((ends - now) / SECOND));
    if (second === this.second) return;
    const wasWaiting = this.second < 0 && Number.isFinite(this.second);
    this.second = second;
    if (second < 0) this.call(String(-second), 'tick_mp3');
    else if (wasWaiting) this.call(lang(START), 'gong_mp3');
    this.showTime(second < 0 ? Math.round((ends - begins) / SECOND) : second);
    // The server ends the game in a moment. In case it does not, the player gets a button to leave.
    if (second !== 0) return;
    this.call(lang(TIME_UP), 'gong_mp3');
    later(this, SECOND, () => Object.assign(this.backBtn, { visible: true }));
  }

  private showTime(seconds: number): void {
    this.num1.text = seconds;
    const isShort = seconds <= SOON;
    this.num1.color = isShort ? TIME.short : TIME.plenty;
    if (!isShort) return;
    leap(this.num1, 1.5);
    if (seconds > 0) SoundManager.instance.play('tick_mp3');
  }

  /** Shows a text large over everything, for less than a second. */
  private call(text: string, sound: string): void {
    const { num2 } = this;
    SoundManager.instance.play(sound);
    stopTweens(num2);
    const size = text.length > 1 ? CALL.words : CALL.number;
    Object.assign(num2, { text, size, visible: true, alpha: 0, scaleX: 2.2, scaleY: 2.2 });
    tween(num2)
      .to({ scaleX: 1, scaleY: 1, alpha: 1 }, 240, ease.quadOut)
      .wait(360)
      .to({ scaleX: 0.7, scaleY: 0.7, alpha: 0 }, 200, ease.quadIn)
      .set({ visible: false });
  }

  /** Raises the points to what the server says. Returns by how many. */
  protected showScore(): number {
    const { curScore } = this.data;
    const more = curScore - Number(this.num0.text);
    this.num0.text = curScore;
    if (more) leap(this.num0);
    return more;
  }

  private end(): void {
    this.num0.text = this.data.curScore;
    later(this, this.endTime, this.showResult);
  }

  private showResult(): void {
    this.close();
    ShiChangGameResultP.instance.show(this.game);
  }

  /** Shows a player who leaves how far they have come. The game goes on without them. */
  protected override leaves(): boolean {
    this.showResult();
    return false;
  }
}
