import { lang } from '../text/lang';
import { DAY, HOUR, MINUTE, SECOND } from './units';

const two = (n: number) => String(n).padStart(2, '0');

interface Span {
  days: number;
  hours: number;
  minutes: number;
  seconds: number;
}

function split(ms: number): Span {
  const left = Math.max(0, ms);
  return {
    days: Math.floor(left / DAY),
    hours: Math.floor((left % DAY) / HOUR),
    minutes: Math.floor((left % HOUR) / MINUTE),
    seconds: Math.floor((left % MINUTE) / SECOND),
  };
}

/** Dates and durations as the player reads them. The days are the phone's; for the server's days see `serverDay.ts`. */
export class TimeUtil {
  /** The device's clock, not the server's. */
  static getTime(): number {
    return Date.now();
  }

  /** 2024/03/09 */
  static getTimeString(ms = Date.now()): string {
    return `${new Date(ms).getFullYear()}/${TimeUtil.getTimeString1(ms)}`;
  }

  /** 03/09 */
  static getTimeString1(ms: number): string {
    const date = new Date(ms);
    return `${two(date.getMonth() + 1)}/${two(date.getDate())}`;
  }

  /** 03/09 18:05:00 */
  static getTimeDayTime(ms: number): string {
    const date = new Date(ms);
    const time = [date.getHours(), date.getMinutes(), date.getSeconds()].map(two).join(':');
    return `${TimeUtil.getTimeString1(ms)} ${time}`;
  }

  /** 18:05 or 9:30 */
  static getHourMinute(ms: number): string {
    const date = new Date(ms);
    return `${date.getHours()}:${two(date.getMinutes())}`;
  }

  /** 1天2小时5秒: parts that are 0 are left out, so less than a second gives no text. */
  static getLastTime(ms: number): string {
    const { days, hours, minutes, seconds } = split(ms);
    return [days, hours, minutes, seconds].map((n, i) => (n > 0 ? n + lang(1000150 + i) : '')).join('');
  }

  /** Days and hours in one phrase. */
  static getLastDayHour(ms: number): string {
    const { days, hours } = split(ms);
    return lang(hours > 0 ? 1004814 : 1004835, days, hours);
  }

  /**
   * A countdown: 05:00, 01:05:00, 02天01:05:00. In the patterns `days` to `seconds`, "v" stands for the number and "u"
   * for its unit. An empty pattern means the usual form. Part of a second counts as a whole one.
   */
  static format(
    value: number,
    unit = 'ms',
    days = '',
    hours = '',
    minutes = '',
    seconds = '',
    forceHours = false,
    totalHours = false,
  ): string {
    const factor = { s: SECOND, m: MINUTE, h: HOUR }[unit] ?? 1;
    const span = split(Math.ceil((value * factor) / SECOND) * SECOND);
    const fill = (pattern: string, n: number, u: string) =>
      pattern.replace(/[vu]/g, (c) => (c === 'v' ? two(n) : u));

    let text = '';
    if (span.days > 0 && !totalHours) text += fill(days || 'vu', span.days, lang(1000150));
    if (span.days > 0 || span.hours > 0 || forceHours) {
      const n = totalHours ? span.days * 24 + span.hours : span.hours;
      text += fill(hours || 'v:', n, 'Hour');
    }
    return (
      text + fill(minutes || 'v:', span.minutes, 'Minute') + fill(seconds || 'v', span.seconds, 'Second')
    );
  }
}
