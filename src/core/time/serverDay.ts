import { keepZone, ServerClock, serverNow } from './serverNow';
import { DAY, HOUR, MINUTE, SECOND } from './units';

/**
 * The server's calendar. Events, limits and the like follow the server's own days and hours, wherever the phone is.
 * Times that the player reads are in the phone's zone, see `TimeUtil`.
 */

/** Time zones differ by multiples of a quarter of an hour. */
const QUARTER = 15 * MINUTE;
const EASTERNMOST = 13 * HOUR;

/** Learns the server's time zone from a moment at which one of its days begins or ends. */
export function learnMidnight(time = 0): void {
  const midnight = Math.round(time / QUARTER) * QUARTER;
  // Without a time, or with one that is midnight in no zone, the known zone stays.
  if (!midnight || Math.abs(time - midnight) > SECOND) return;
  const ahead = DAY - (midnight % DAY);
  // Midnight comes at the same moment in the zones +13 and −11. New Zealand in summer is likelier than Samoa.
  ServerClock.instance.ahead = ahead > EASTERNMOST ? ahead - DAY : ahead;
  keepZone(ServerClock.instance.ahead);
}

/** The time with the server's zone added, so that a multiple of `DAY` is a midnight there. */
function local(time: number): number {
  // Until the client knows the server's midnight, the phone's time zone is used.
  return time + (ServerClock.instance.ahead ?? -new Date(time).getTimezoneOffset() * MINUTE);
}

/** The midnight at which the server's day began, for any time of that day. */
export const midnightOf = (time: number): number => time - (local(time) % DAY);

export const sameDay = (a: number, b: number): boolean =>
  Math.floor(local(a) / DAY) === Math.floor(local(b) / DAY);

/** The server's local time now. Sunday is 0. */
export function serverTime(): { weekday: number; hour: number; minute: number } {
  const time = local(serverNow());
  return {
    weekday: new Date(time).getUTCDay(),
    hour: Math.floor((time % DAY) / HOUR),
    minute: Math.floor((time % HOUR) / MINUTE),
  };
}
