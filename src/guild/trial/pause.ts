import { serverTime } from '../../core/time/serverDay';
import { ErrorCode } from '../../ui/text/ErrorCode';

const PAUSE = 100201;
/** The trial begins anew on Mondays, and opens so many minutes after midnight. */
const MONDAY = 1;
const MINUTES = 30;

/** Whether the trial is open just now. When not, the player reads why. */
export function checkTime(): boolean {
  const { weekday, hour, minute } = serverTime();
  const pauses = weekday === MONDAY && hour === 0 && minute < MINUTES;
  if (pauses) ErrorCode.addCode(PAUSE);
  return !pauses;
}
