import { lang } from '../../core/text/lang';
import type { Label } from '../../engine';
import { countdown, eventTime } from '../../ui/countdown';
import { TargetData, type TaskPeriod } from '../TargetData';

const POINTS = 1002537;
const LEFT = 1002534;
const [DAYS, OVER] = [1007502, 1007515];

/** Shows the activity points and the time until the tasks reset. Both stay empty until the server has sent them. */
export function showStrip({ points, time }: { points: Label; time: Label }, period: TaskPeriod): void {
  const { isKnown, active, ends } = TargetData.instance;
  if (!isKnown) {
    points.text = '';
    countdown(time, 0);
    return;
  }
  points.text = [{ text: lang(POINTS) }, { text: String(active), color: 0xffffff }];
  countdown(time, ends[period] ?? 0, { ...eventTime, before: LEFT, days: DAYS, ended: OVER });
}
