import { later } from '../core/mvc/life';
import { lang } from '../core/text/lang';
import { serverNow } from '../core/time/serverNow';
import { TimerUtil } from '../core/time/TimerUtil';
import { TimeUtil } from '../core/time/TimeUtil';
import { DAY, HOUR } from '../core/time/units';
import type { Color, Label, TextRun, Words } from '../engine';

export interface CountdownOptions {
  /** What stands before the time. */
  before?: Words;
  /** Colour of the time alone. */
  color?: Color;
  /** The text for more than a day: it gets the days and the hours that are left over. */
  days?: number;
  /** What takes the place of the time when there is none left; "00:00:00" if absent. */
  ended?: Words;
  /** Without `before`, once it has ended. */
  endedAlone?: boolean;
  /** Only seconds: "45". */
  seconds?: boolean;
  /** Writes the ms left in another way. */
  write?: (ms: number) => string;
  /** Runs once, when the player sees it end; never for what had ended before. */
  onEnd?: () => void;
}

/** How nearly all events say how long they go on: `countdown(label, end, { ...eventTime, before: 1004628 })`. */
export const eventTime: CountdownOptions = { days: 1004312, ended: 1004325 };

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
  const now = serverNow();
  const last = running.get(label);
  const tick = last?.tick ?? (() => show(label));
  if (!last) label.on('added', () => show(label, true)).on('removed', () => TimerUtil.delFun(tick));
  // Drawn anew between its end and the next tick, it has yet to tell.
  const isDue = end > now || (!!label.stage && last?.end === end && !!last.onEnd);
  const onEnd = isDue ? options.onEnd : undefined;
  running.set(label, { ...options, onEnd, end, tick });
  tick();
}

/** Who comes back to his screen may see something else there: what has ended meanwhile tells a moment later. */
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
    // It may count down to something else by then.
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

/** The server's clock moves on once a second, and is late by as much: who rounds up begins thirty seconds at 31. */
export const wholeSeconds = (ms: number): number => Math.floor(ms / 1000);

/** The time left, in ms, as `countdown` writes it. */
export function leftText(left: number, { days, seconds, write }: CountdownOptions = {}): string {
  if (write) return write(left);
  if (seconds) return String(wholeSeconds(left));
  if (days && left > DAY) return lang(days, Math.floor(left / DAY), Math.floor((left % DAY) / HOUR));
  return TimeUtil.format(left, 'ms', '', '', '', '', true);
}

function words(text: Words): string {
  return typeof text === 'number' ? lang(text) : text;
}
