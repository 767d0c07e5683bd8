import { serverNow } from '../../core/time/serverNow';
import { storage } from '../../core/util/storage';

/** Local storage: a day, and the stages whose speech was heard on it, "3,1;6,1". */
const [DAY, HEARD] = ['yqdxday', 'yqdxData'];

/** Whether the player has not heard this stage's speech today. From now on he has. */
export function isNewToday(gk: number): boolean {
  const now = new Date(serverNow());
  const day = `${now.getMonth()}${now.getDay()}`;
  const heard = (storage.get(DAY) === day && storage.get(HEARD)) || '';
  if (heard.split(';').some((entry) => Number(entry.split(',')[0]) === gk)) return false;
  storage.set(DAY, day);
  storage.set(HEARD, `${heard && `${heard};`}${gk},1`);
  return true;
}
