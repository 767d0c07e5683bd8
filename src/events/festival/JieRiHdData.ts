import { TimeHdData } from '../../activity/TimeHdData';
import { Data, watched } from '../../core/mvc/Data';
import { serverNow } from '../../core/time/serverNow';
import { MINUTE } from '../../core/time/units';
import { only } from '../../core/util/only';
import { JieRitaskDefinition, type JieRitaskVo } from './JieRitaskDefinition';

/** The two task lists, by the kind of their event. */
export type TaskList = 61 | 87;
/** Id of the task in each list that counts time online. The server sends seconds, the table has minutes. */
const ONLINE: Record<TaskList, number> = { 61: 2, 87: 7 };

/** The state of a task list, as the server sends it. */
export interface Tasks {
  /** Ids of the tasks that can be claimed. */
  ids?: number[];
  /** Ids of the tasks that were claimed. */
  ida?: number[];
  /** Progress of each task. */
  sc?: Record<number, number>;
}

/** State of the festival tasks. */
export class JieRiHdData extends Data {
  static get instance(): JieRiHdData {
    return only(JieRiHdData);
  }

  @watched update = 0;

  private readonly lists: Partial<Record<TaskList, Required<Tasks>>> = {};
  /** Time online for each task that counts it, and when the server sent that value. */
  private readonly onlineTimes: Record<number, { ms: number; since: number }> = {};

  take(list: TaskList, { ids = [], ida = [], sc = {} }: Tasks): void {
    const online = ONLINE[list];
    // On a new day the server may leave out the time online.
    this.onlineTimes[online] = { ms: 1000 * (sc[online] ?? 0), since: serverNow() };
    this.lists[list] = { ids: ids.map(Number), ida: ida.map(Number), sc };
    this.update++;
  }

  claimed(list: TaskList, id: number): void {
    const known = this.lists[list];
    if (!known) return;
    known.ids = known.ids.filter((one) => one !== id);
    known.ida = [...new Set([...known.ida, id])];
    this.update++;
  }

  isClaimed(list: TaskList, { id }: JieRitaskVo): boolean {
    return !!this.lists[list]?.ida.includes(id);
  }

  waits(list: TaskList, task: JieRitaskVo): boolean {
    return !this.isClaimed(list, task) && !!this.lists[list]?.ids.includes(task.id);
  }

  /** Whether a task of the list can be claimed. */
  isWaiting(list: TaskList): boolean {
    return this.tasksOf(list).some((task) => this.waits(list, task));
  }

  /** The player's progress. Time online keeps counting from the last value of the server. */
  progress(list: TaskList, task: JieRitaskVo): number {
    if (this.isClaimed(list, task)) return task.value;
    const online = this.onlineTimes[task.id];
    if (!online) return Math.min(task.value, this.lists[list]?.sc[task.id] ?? 0);
    // The first push arrives before the server's time is known.
    online.since ||= serverNow();
    return Math.min(task.value, Math.floor((online.ms + serverNow() - online.since) / MINUTE));
  }

  tasksOf(kind: TaskList): readonly JieRitaskVo[] {
    return JieRitaskDefinition.instance.by('type', TimeHdData.instance.idOf({ kind }));
  }
}
