import { TimeHdData } from '../../activity/TimeHdData';
import { Data, watched } from '../../core/mvc/Data';
import { serverNow } from '../../core/time/serverNow';
import { MINUTE } from '../../core/time/units';
import { only } from '../../core/util/only';
import { JieRitaskDefinition, type JieRitaskVo } from './JieRitaskDefinition';

/** The two lists, each with the kind of its event. */
export type TaskList = 61 | 87;
/** The task of each list that takes time online: the server tells seconds, the player reads minutes. */
const ONLINE: Record<TaskList, number> = { 61: 2, 87: 7 };

/** What the server tells of a list. */
export interface Tasks {
  /** That can be claimed. */
  ids?: number[];
  /** That were claimed. */
  ida?: number[];
  /** How far the player is with each. */
  sc?: Record<number, number>;
}

/** The tasks of the festivals. */
export class JieRiHdData extends Data {
  static get instance(): JieRiHdData {
    return only(JieRiHdData);
  }

  @watched update = 0;

  private readonly lists: Partial<Record<TaskList, Required<Tasks>>> = {};
  /** The time online by task: so many ms, and when the server told it. */
  private readonly onlineTimes: Record<number, { ms: number; since: number }> = {};

  take(list: TaskList, { ids = [], ida = [], sc = {} }: Tasks): void {
    const online = ONLINE[list];
    // On a new day the server may leave it out.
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

  /** How far he is. Time online goes on since the server has told of it. */
  progress(list: TaskList, task: JieRitaskVo): number {
    if (this.isClaimed(list, task)) return task.value;
    const online = this.onlineTimes[task.id];
    if (!online) return Math.min(task.value, this.lists[list]?.sc[task.id] ?? 0);
    // The first news come before anybody knows the server's clock.
    online.since ||= serverNow();
    return Math.min(task.value, Math.floor((online.ms + serverNow() - online.since) / MINUTE));
  }

  tasksOf(kind: TaskList): readonly JieRitaskVo[] {
    return JieRitaskDefinition.instance.by('type', TimeHdData.instance.idOf({ kind }));
  }
}
