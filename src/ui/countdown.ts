import { lang } from '../core/text/lang';
import { TimerUtil } from '../core/time/TimerUtil';
import { TimeUtil } from '../core/time/TimeUtil';
import type { Color, Label } from '../engine';
import { ShopData } from '../shop/ShopData';

const DAY = 24 * 3600 * 1000;

export interface CountdownOptions {
  /** What stands before the time: `lang(1004628)`. */
  before?: string;
  /** Colour of the time alone. */
  color?: Color;
  /** A text for the days and hours that are left when it is more than a day. */
  days?: number;
  /** What takes the place of the time when there is none left; "00:00:00" if absent. */
  ended?: string;
  /** Runs once, when the player sees it end; never for what had ended before. */
  onEnd?: () => void;
  /** Writes the ms left in another way. */
  write?: (ms: number) => string;
}

interface Running extends CountdownOptions {
  end: number;
  tick(): void;
}

const running = new WeakMap<Label, Running>();

/**
 * Lets a label count down to a moment of the server's clock, in ms: "01:05:00". It ticks only while the label
 * is on the stage, so nobody has to stop it. Another call for the same label replaces the first; `end` 0 is
 * a time that has run out, which shows `ended` or nothing.
 */
export function countdown(label: Label, end: number, options: CountdownOptions = {}): void {
  const { now } = ShopData.instance;
  const tick = running.get(label)?.tick ?? (() => show(label));
  if (!running.has(label)) label.on('added', tick).on('removed', () => TimerUtil.delFun(tick));
  const onEnd = end > now ? options.onEnd : undefined;
  running.set(label, { ...options, onEnd, end, tick });
  tick();
}

function show(label: Label): void {
  const timer = running.get(label);
  if (!timer) return;
  const { end, before = '', color, tick, onEnd } = timer;
  const { now } = ShopData.instance;
  // Nobody knows the time yet.
  const waits = end > 0 && now === 0;
  const text = waits ? '' : timeLeft(timer, end - now);
  label.text = text ? [{ text: before }, { text, color }] : '';
  if (!label.stage) return;
  if (waits || end > now) {
    TimerUtil.addFun(tick);
    return;
  }
  TimerUtil.delFun(tick);
  timer.onEnd = undefined;
  onEnd?.();
}

function timeLeft({ end, days, ended, write }: Running, ms: number): string {
  if (ms <= 0 && ended !== undefined) return ended;
  if (end === 0) return '';
  if (write) return write(Math.max(0, ms));
  if (days && ms > DAY) return lang(days, Math.floor(ms / DAY), Math.floor((ms % DAY) / (DAY / 24)));
  return TimeUtil.format(ms, 'ms', '', '', '', '', true);
}
