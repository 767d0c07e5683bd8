import type { Section } from '../../../activity/offers/kinds';
import { taskOffer } from '../../../activity/offers/Offer';
import { type Run, TimeHdData } from '../../../activity/TimeHdData';
import { panel } from '../../../core/panels';
import { Fun } from '../../../core/tables/Fun';
import { lang } from '../../../core/text/lang';
import { TargetData } from '../../../tasks/TargetData';
import { TaskState } from '../../../tasks/TaskDefinition';
import { KaifuHdData, SEVEN_DAYS_KIND } from '../KaifuHdData';
import { dayText } from '../rankings/texts';

export const SEVEN_DAYS: Run = { kind: SEVEN_DAYS_KIND, gate: Fun.opening };

const DAYS = [1, 2, 3, 4, 5, 6, 7];
/** Text id for the name of the first day. The other days follow it. */
const FIRST = 1009054;
const LATER = 1004328;

const waits = (day: number) =>
  TimeHdData.instance.isOn(SEVEN_DAYS) &&
  day <= KaifuHdData.instance.day &&
  TargetData.instance.getDailyGroup(day).some(({ taskState }) => taskState === TaskState.claimable);

/** Whether any task of today or an earlier day can be claimed. */
export const daysWait = (): boolean => DAYS.some(waits);

/** The seven days with their tasks. They unlock one after the other. */
export const days = (): Section[] =>
  DAYS.map((day) => ({
    name: lang(FIRST + day - 1),
    locked:
      day > KaifuHdData.instance.day
        ? () => panel('ErrorCode')?.addLanguage(LATER, dayText(day - 1))
        : undefined,
    dot: () => waits(day),
    offers: () => TargetData.instance.getDailyGroup(day).map(taskOffer),
  }));
