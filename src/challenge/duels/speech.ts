import { doneToday, noteToday } from '../../core/time/memo';
import { storage } from '../../core/util/storage';

/** Local storage: when a speech was last heard, and the stages whose speech was heard on that day, "3,1;6,1". */
const [DAY, HEARD] = ['yqdxday', 'yqdxData'];

/** Whether the player has not heard this stage's speech today. From now on he has. */
export function isNewToday(gk: number): boolean {
  const heard = (doneToday(DAY) && storage.get(HEARD)) || '';
  if (heard.split(';').some((entry) => Number(entry.split(',')[0]) === gk)) return false;
  noteToday(DAY);
  storage.set(HEARD, `${heard && `${heard};`}${gk},1`);
  return true;
}
