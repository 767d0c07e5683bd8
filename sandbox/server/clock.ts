import { DAY, HOUR, MINUTE } from '../../src/core/time/units';
import { whenGranted } from './allOrNothing';
import type { Feature } from './Feature';

/** By how many ms the server's clock is ahead of the machine's. */
let ahead = 0;

/**
 * The order of things that are due at the same moment, above all at midnight: first what is over is paid, then new
 * things begin, and then the players are told.
 */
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
/** All alarms in the order in which they ring. At the same moment and turn, the one that was set first comes first. */
const alarms: Alarm[] = [];
let timeout: NodeJS.Timeout | undefined;

/** The time of the whole world in ms. Commands and tests move it forward, so use this and never `Date.now`. */
export const now = () => Date.now() + ahead;

/** The world's time zone in ms ahead of UTC: the zone in which the server was started. Phones can be in others. */
const ZONE = -new Date().getTimezoneOffset() * MINUTE;

/** The date and time in the world's zone. January is month 1. */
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

/** The number of a day, counted from 1970, so that two days can be subtracted. */
export const day = (time = now()): number => Math.floor((time + ZONE) / DAY);

/** The midnight at which a day begins, in ms: the day of `time`, or so many days later. */
export const midnight = (later = 0, time = now()): number => (day(time) + later) * DAY - ZONE;

/** The number of the week, which begins on Monday. The first day of 1970 was a Thursday. */
export const week = (): number => Math.floor((day() + 3) / 7);

/** Whole days since Monday. */
export const sinceMonday = (): number => (day() + 3) % 7;

/** The midnight at which the next week begins, in ms. */
export const nextMonday = (): number => midnight(7 - sinceMonday());

/** The midnight at which the next month begins, in ms. */
export function nextMonth(): number {
  const { year, month } = calendar();
  return Date.UTC(year, month) - ZONE;
}

/** Runs a function at a given time, even if a test moves the clock past it. Returns a function that cancels this. */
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

/** The longest timeout that the machine allows, in ms. */
const LONGEST = 2 ** 31 - 1;

/** Sets a single timeout, for the next alarm. With one for each, alarms of the same moment could ring in any order. */
function wind(): void {
  clearTimeout(timeout);
  const [next] = alarms;
  if (next) timeout = setTimeout(() => ringUntil(now()), Math.min(LONGEST, next.time - now())).unref();
}

/** Rings all alarms that are due by `end`, each at its own time. */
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

/** Runs a function at each midnight. */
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

/** Runs a function at the beginning of each week. */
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

/** Moves the clock forward. What is due meanwhile happens now, in order. */
export function letPass({ days = 0, hours = 0, minutes = 0 }: Span): void {
  const end = now() + days * DAY + hours * HOUR + minutes * MINUTE;
  ringUntil(end);
  ahead += end - now();
  wind();
}

/** Moves the clock forward to the next such time: `moveTo(6, '20:59')` is a Saturday evening, and 0 is a Sunday. */
export function moveTo(weekday: number, time: string): void {
  const [hour = 0, minute = 0] = time.split(':').map(Number);
  const goal = midnight((weekday + 6 - sinceMonday()) % 7) + hour * HOUR + minute * MINUTE;
  letPass({ days: goal <= now() ? 7 : 0, minutes: (goal - now()) / MINUTE });
}

export const feature: Feature = {
  replies: { WAR_TIME: () => now() },
};
