import { later } from '../core/mvc/life';
import { lang } from '../core/text/lang';
import { serverNow } from '../core/time/serverNow';
import { TimerUtil } from '../core/time/TimerUtil';
import { TimeUtil } from '../core/time/TimeUtil';
import { DAY, HOUR } from '../core/time/units';
import type { Color, Label, TextRun, Words } from '../engine';

export interface CountdownOptions {
  /** Text before the time. */
  before?: Words;
  /** Colour of the time, but not of `before`. */
  color?: Color;
  /** Id of the text for more than a day. It gets the days and the remaining hours. */
  days?: number;
  /** Text in place of the time once it has run out. Without it the label shows "00:00:00". */
  ended?: Words;
  /** Leaves `before` out once the time has run out. */
  endedAlone?: boolean;
  /** Only seconds: "45". */
  seconds?: boolean;
  /** Formats the remaining ms in another way. */
  write?: (ms: number) => string;
  /**
   * Runs once when the time runs out, or when the player returns if they were away by then. It does not run if `end`
   * had passed before the call.
   */
  onEnd?: () => void;
}

/**
 * The options with which nearly all events show their remaining time:
 * `countdown(label, end, { ...eventTime, before: 1004628 })`.
 */
export const eventTime: CountdownOptions = { days: 1004312, ended: 1004325 };

interface Running extends CountdownOptions {
  end: number;
  tick(): void;
}

const running = new WeakMap<Label, Running>();

/**
 * Makes a label count down to `end`, a moment of the server's clock in ms: "01:05:00". It ticks only while the label
 * is on the stage, so nobody has to stop it. Another call for the same label replaces the first. With `end` 0 the
 * label shows `ended`, or nothing.
 */
export function countdown(label: Label, end: number, options: CountdownOptions = {}): void {
  const now = serverNow();
  const last = running.get(label);
  const tick = last?.tick ?? (() => show(label));
  if (!last) label.on('added', () => show(label, true)).on('removed', () => TimerUtil.delFun(tick));
  // Screens may call this again between the end and the next tick. Then `onEnd` has yet to run.
  const isDue = end > now || (!!label.stage && last?.end === end && !!last.onEnd);
  const onEnd = isDue ? options.onEnd : undefined;
  running.set(label, { ...options, onEnd, end, tick });
  tick();
}

/**
 * Updates the label. When it is back on the stage with its time run out, `onEnd` waits for the next tick, because the
 * screen may be about to show something else there.
 */
function show(label: Label, isBack = false): void {
  const timer = running.get(label);
  if (!timer) return;
  const { end, tick, onEnd } = timer;
  const now = serverNow();
  const known = now > 0;
  const left = Math.max(0, end - now);
  label.text = known || end === 0 ? runsOf(timer, left) : '';
  if (!label.stage) return;
  if (left > 0 || (isBack && onEnd)) {
    TimerUtil.addFun(tick);
    return;
  }
  TimerUtil.delFun(tick);
  if (!onEnd) return;
  later(label, 0, () => {
    // The label may count down to something else by now.
    if (running.get(label) !== timer) return;
    timer.onEnd = undefined;
    onEnd();
  });
}

function runsOf(timer: Running, left: number): TextRun[] {
  const { before, color, ended, endedAlone } = timer;
  const over = left === 0;
  if (over && timer.end === 0 && ended === undefined) return [];
  const time = { text: over && ended !== undefined ? words(ended) : leftText(left, timer), color };
  return before === undefined || (over && endedAlone) ? [time] : [{ text: words(before) }, time];
}

/** Whole seconds, rounded down. `serverNow` lags by up to a second, so 30 seconds rounded up would begin at 31. */
export const wholeSeconds = (ms: number): number => Math.floor(ms / 1000);

/** Formats the remaining ms as `countdown` does. */
export function leftText(left: number, { days, seconds, write }: CountdownOptions = {}): string {
  if (write) return write(left);
  if (seconds) return String(wholeSeconds(left));
  if (days && left > DAY) return lang(days, Math.floor(left / DAY), Math.floor((left % DAY) / HOUR));
  return TimeUtil.format(left, 'ms', '', '', '', '', true);
}

function words(text: Words): string {
  return typeof text === 'number' ? lang(text) : text;
}
