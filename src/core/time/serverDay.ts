import { keepZone, ServerClock, serverNow } from './serverNow';
import { DAY, HOUR, MINUTE, SECOND } from './units';

/**
 * The server's calendar. Its rules begin and end with its own days and hours, wherever the phone is. Times that the
 * player reads are in the phone's zone: see `TimeUtil`.
 */

/** The world's time zones differ by quarters of an hour. */
const QUARTER = 15 * MINUTE;
const EASTERNMOST = 13 * HOUR;

/** Learns the server's time zone from a moment at which one of its days begins or ends. */
export function learnMidnight(time = 0): void {
  const midnight = Math.round(time / QUARTER) * QUARTER;
  // Without a time, or with one that can't be midnight anywhere, what is known stays.
  if (!midnight || Math.abs(time - midnight) > SECOND) return;
  const ahead = DAY - (midnight % DAY);
  // Midnight alone does not tell +13 from -11: the summer of New Zealand is likelier than Samoa.
  ServerClock.instance.ahead = ahead > EASTERNMOST ? ahead - DAY : ahead;
  keepZone(ServerClock.instance.ahead);
}

/** The time with the server's zone added, so that a multiple of `DAY` is a midnight there. */
function local(time: number): number {
  // Until a server has told of a midnight, its zone is taken to be the phone's.
  return time + (ServerClock.instance.ahead ?? -new Date(time).getTimezoneOffset() * MINUTE);
}

/** The midnight with which the day of a time began on the server. */
export const midnightOf = (time: number): number => time - (local(time) % DAY);

export const sameDay = (a: number, b: number): boolean =>
  Math.floor(local(a) / DAY) === Math.floor(local(b) / DAY);

/** What the clock on the server's wall shows now. Sunday is 0. */
export function serverTime(): { weekday: number; hour: number; minute: number } {
  const time = local(serverNow());
  return {
    weekday: new Date(time).getUTCDay(),
    hour: Math.floor((time % DAY) / HOUR),
    minute: Math.floor((time % HOUR) / MINUTE),
  };
}
