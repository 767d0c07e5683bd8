import type { Section } from '../../../activity/offers/kinds';
import { taskOffer } from '../../../activity/offers/Offer';
import { type Run, TimeHdData } from '../../../activity/TimeHdData';
import { Fun } from '../../../core/tables/Fun';
import { lang } from '../../../core/text/lang';
import { TargetData } from '../../../tasks/TargetData';
import { TaskState } from '../../../tasks/TaskDefinition';
import { pageOf } from '../../../ui/window/pageOf';
import { Race } from '../KaifuHdEvents';

const gate = Fun.openingRace;

export interface RaceRow {
  race: Race;
  run: Run;
  name: number;
  /** Id of the race in the reward table. */
  bands: number;
  /** Text for the value, such as "Floor 5". Power has an icon instead. */
  value?: number;
}

/** The races, in the order of their sections. */
export const races: readonly RaceRow[] = [
  { race: Race.tower, run: { kind: 213, gate }, name: 1008829, bands: 803, value: 1008832 },
  { race: Race.campaign, run: { kind: 212, gate }, name: 1008825, bands: 802, value: 1009035 },
  { race: Race.power, run: { kind: 211, gate }, name: 1008824, bands: 801 },
];

/** The tasks beside the races. `type` is their type in the task table. */
const TASKS = [
  { run: { kind: 214, gate }, name: 1008826, type: 5 },
  { run: { kind: 215, gate }, name: 1008827, type: 6 },
];

export const runs: readonly Run[] = [...races, ...TASKS].map(({ run }) => run);

const waits = ({ run, type }: (typeof TASKS)[number]) =>
  TimeHdData.instance.isOn(run) &&
  TargetData.instance.getTaskListByType(type).some(({ taskState }) => taskState === TaskState.claimable);

/** Whether a task of a running event can be claimed. */
export const raceTasksWait = (): boolean => TASKS.some(waits);

/** The sections of the page: the races, then the tasks. */
export const raceSections = (): Section[] => [
  ...races.map((row) => ({
    name: lang(row.name),
    runs: [row.run],
    page: () => import('./RaceStandings').then((m) => pageOf(m.RaceStandings, row)),
  })),
  ...TASKS.map((task) => ({
    name: lang(task.name),
    runs: [task.run],
    dot: () => waits(task),
    offers: () => TargetData.instance.getTaskListByType(task.type).map(taskOffer),
  })),
];
