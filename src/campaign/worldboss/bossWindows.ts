/*
 * Builds the daily windows of the world boss from a text with their beginnings and a common length
 * in minutes.
 */
import { tuning, tuningText } from '../../core/tables/ConfigDefinition';
import { midnightOf } from '../../core/time/serverDay';
import { serverNow } from '../../core/time/serverNow';
import { TimeUtil } from '../../core/time/TimeUtil';
import { HOUR, MINUTE } from '../../core/time/units';

const BEGINNINGS = 194;
const MINUTES = 195;

/** The times of the world boss every day, in the player's time zone: ["12:00", "12:30"], … */
export function bossWindows(): [from: string, to: string][] {
  // With `12:00;20:00` and 30 minutes, the windows are 12:00 to 12:30 and 20:00 to 20:30. Empty
  // pieces between semicolons are dropped.
  const beginnings = tuningText(BEGINNINGS);
  return beginnings
    .split(';')
    .filter(Boolean)
    .map((time) => {
      const [hour = 0, minute = 0] = time.split(':').map(Number);
      const from = midnightOf(serverNow()) + hour * HOUR + minute * MINUTE;
      return [TimeUtil.getHourMinute(from), TimeUtil.getHourMinute(from + tuning(MINUTES) * MINUTE)];
    });
}
