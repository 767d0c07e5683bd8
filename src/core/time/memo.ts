import { storage } from '../util/storage';
import { serverNow } from './serverNow';
import { TimeUtil } from './TimeUtil';

/** Notes in the browser of when something was last done, for what happens once a day by the server's clock. */

export function doneToday(key: string): boolean {
  const time = storage.get(key);
  return !!time && sameDay(Number(time), serverNow());
}

export function noteToday(key: string): void {
  storage.set(key, String(serverNow()));
}

/** Days are those of the player's own time zone. */
export function sameDay(a: number, b: number): boolean {
  return TimeUtil.getTimeString(a) === TimeUtil.getTimeString(b);
}
