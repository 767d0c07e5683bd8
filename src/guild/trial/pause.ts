import { serverTime } from '../../core/time/serverDay';
import { ErrorCode } from '../../ui/text/ErrorCode';

const PAUSE = 100201;
/** The trial begins anew on Monday, and opens this many minutes after midnight. */
const MONDAY = 1;
const MINUTES = 30;

/** Whether the trial is open now. If not, a message says why. */
export function checkTime(): boolean {
  const { weekday, hour, minute } = serverTime();
  const pauses = weekday === MONDAY && hour === 0 && minute < MINUTES;
  if (pauses) ErrorCode.addCode(PAUSE);
  return !pauses;
}
