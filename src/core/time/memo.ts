import { storage } from '../util/storage';
import { sameDay } from './serverDay';
import { serverNow } from './serverNow';

/** Whether something was done today, by the server's clock. `noteToday` notes it in the browser's storage. */

export function doneToday(key: string): boolean {
  const time = storage.get(key);
  return !!time && sameDay(Number(time), serverNow());
}

export function noteToday(key: string): void {
  storage.set(key, String(serverNow()));
}
