import { storage } from '../util/storage';
import { sameDay } from './serverDay';
import { serverNow } from './serverNow';

/** Notes in the browser of when something was last done, for what happens once a day by the server's clock. */

export function doneToday(key: string): boolean {
  const time = storage.get(key);
  return !!time && sameDay(Number(time), serverNow());
}

export function noteToday(key: string): void {
  storage.set(key, String(serverNow()));
}
