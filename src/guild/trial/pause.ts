import { serverNow } from '../../core/time/serverNow';
import { ErrorCode } from '../../ui/text/ErrorCode';

const PAUSE = 100201;
/** The trial begins anew on Mondays, and opens so many minutes after midnight. */
const MONDAY = 1;
const MINUTES = 30;

/** Whether the trial is open just now. When not, the player reads why. */
export function checkTime(): boolean {
  const now = new Date(serverNow());
  const pauses = now.getDay() === MONDAY && now.getHours() === 0 && now.getMinutes() < MINUTES;
  if (pauses) ErrorCode.addCode(PAUSE);
  return !pauses;
}
