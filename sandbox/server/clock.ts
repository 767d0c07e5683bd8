import { DAY, HOUR, MINUTE } from '../../src/core/time/units';
import { whenGranted } from './allOrNothing';
import type { Feature } from './Feature';

/** By how much the server's clock is ahead of the machine's. */
let ahead = 0;

/** Of what is due at one moment, midnight above all, what is over is paid before something new begins. */
export enum Turn {
  pays,
  begins,
  tells,
}

interface Alarm {
  time: number;
  turn: Turn;
  ring(): void;
}
/** In the order in which they ring. Where nothing else decides, what was set first comes first. */
const alarms: Alarm[] = [];
let timeout: NodeJS.Timeout | undefined;

/** The time by which the whole world lives, in ms: orders and tests move it on. Nothing here asks `Date.now`. */
export const now = () => Date.now() + ahead;

/** The world's time zone, in ms ahead of UTC: the one in which it was started. Phones can be in others. */
const ZONE = -new Date().getTimezoneOffset() * MINUTE;

/** What the world's calendar and its clocks show; January is month 1. */
export function calendar(time = now()) {
  const date = new Date(time + ZONE);
  return {
    year: date.getUTCFullYear(),
    month: date.getUTCMonth() + 1,
    date: date.getUTCDate(),
    hour: date.getUTCHours(),
    minute: date.getUTCMinutes(),
  };
}

/** Midnights since 1970, so that two days can be subtracted. */
export const day = (time = now()): number => Math.floor((time + ZONE) / DAY);

/** The midnight with which a day began or will begin, in ms: today, or so many days later. */
export const midnight = (later = 0, time = now()): number => (day(time) + later) * DAY - ZONE;

/** The number of the week, which begins on Monday; the first day of 1970 was a Thursday. */
export const week = (): number => Math.floor((day() + 3) / 7);

/** Whole days since the week began. */
export const sinceMonday = (): number => (day() + 3) % 7;

/** The midnight with which the next week begins, in ms. */
export const nextMonday = (): number => midnight(7 - sinceMonday());

/** The one with which the next month begins. */
export function nextMonth(): number {
  const { year, month } = calendar();
  return Date.UTC(year, month) - ZONE;
}

/** Does something at a time, also when somebody moves the clock there. The result calls it off. */
export function at(time: number, ring: () => void, turn = Turn.pays): () => void {
  const alarm: Alarm = { time, turn, ring };
  whenGranted(() => {
    const later = alarms.findIndex((one) => one.time > time || (one.time === time && one.turn > turn));
    alarms.splice(later < 0 ? alarms.length : later, 0, alarm);
    if (alarms[0] === alarm) wind();
  });
  return () =>
    whenGranted(() => {
      const place = alarms.indexOf(alarm);
      if (place >= 0) alarms.splice(place, 1);
    });
}

/** The longest timeout that there is. */
const LONGEST = 2 ** 31 - 1;

/** One timeout for all: what is due at the same moment would otherwise happen in any order. */
function wind(): void {
  clearTimeout(timeout);
  const [next] = alarms;
  if (next) timeout = setTimeout(() => ringUntil(now()), Math.min(LONGEST, next.time - now())).unref();
}

/** Does all that is due by then, each at its time. */
function ringUntil(end: number): void {
  try {
    while (alarms[0] && alarms[0].time <= end) {
      const { time, ring } = alarms.shift()!;
      ahead += Math.max(0, time - now());
      ring();
    }
  } finally {
    wind();
  }
}

/** Does something at each midnight. */
export function atMidnight(ring: () => void, turn?: Turn): void {
  const next = () => {
    try {
      ring();
    } finally {
      atMidnight(ring, turn);
    }
  };
  at(midnight(1), next, turn);
}

/** Does something whenever a week begins. */
export function atMonday(ring: () => void): void {
  atMidnight(() => {
    if (sinceMonday() === 0) ring();
  });
}

export interface Span {
  days?: number;
  hours?: number;
  minutes?: number;
}

/** Moves the clock on. What was due meanwhile happens now, in its order. */
export function letPass({ days = 0, hours = 0, minutes = 0 }: Span): void {
  const end = now() + days * DAY + hours * HOUR + minutes * MINUTE;
  ringUntil(end);
  ahead += end - now();
  wind();
}

/** Moves the clock on to the next such time: `moveTo(6, '20:59')` is a Saturday evening, 0 a Sunday. */
export function moveTo(weekday: number, time: string): void {
  const [hour = 0, minute = 0] = time.split(':').map(Number);
  const goal = midnight((weekday + 6 - sinceMonday()) % 7) + hour * HOUR + minute * MINUTE;
  letPass({ days: goal <= now() ? 7 : 0, minutes: (goal - now()) / MINUTE });
}

export const feature: Feature = {
  replies: { WAR_TIME: () => now() },
};
