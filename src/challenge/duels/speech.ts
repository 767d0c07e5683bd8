import { doneToday, noteToday } from '../../core/time/memo';
import { storage } from '../../core/util/storage';

/**
 * Keys in the local storage: the day on which a speech was last heard, and the stages heard on that day, such as
 * "3,1;6,1".
 */
const [DAY, HEARD] = ['yqdxday', 'yqdxData'];

/** Whether the player has yet to hear this stage's speech today. Marks it as heard. */
export function isNewToday(gk: number): boolean {
  const heard = (doneToday(DAY) && storage.get(HEARD)) || '';
  if (heard.split(';').some((entry) => Number(entry.split(',')[0]) === gk)) return false;
  noteToday(DAY);
  storage.set(HEARD, `${heard && `${heard};`}${gk},1`);
  return true;
}
