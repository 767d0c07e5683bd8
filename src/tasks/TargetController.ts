/*
 * Carries the server's task and chest messages into `TargetData` and `AchieveData`, and shows the
 * rewards of successful claims. Pushed task states are merged as they come, while a query replaces
 * the points and opened chests as a whole. Claim replies are applied on top of that state locally,
 * so each handler also raises the counters that tell the views and red dots to refresh. The
 * controller at the end ties the chest, honour and title events to their commands.
 */
import { Constants } from '../core/Constants';
import { FrontController } from '../core/mvc/FrontController';
import type { ICommand } from '../core/mvc/ICommand';
import { dispatch } from '../core/mvc/MvcEventDispatcher';
import { RmList } from '../core/net/RmList';
import { ServerCommand, ServerQuery } from '../core/net/ServerCommand';
import { panel } from '../core/panels';
import { TaskBoxDefinition } from '../core/tables/TaskBoxDefinition';
import { learnMidnight } from '../core/time/serverDay';
import { HongDianData } from '../mainscreen/HongDianData';
import { amountOf, thingsOf } from '../ui/cells/things';
import { ShowRwPanel } from '../ui/popups/ShowRwPanel';
import { AchieveData, AchieveDefinition } from './honours/AchieveData';
import {
  TargetAchieveBoxEvent,
  TargetAchieveEvent,
  TargetDrawEvent,
  TargetOfficeInfoEvent,
  TargetUpEvent,
} from './honours/HonourEvents';
import {
  TargetAchieveBoxCommand,
  TargetAchieveCommand,
  TargetDrawCommand,
  TargetOfficeCommand,
  TargetUpCommand,
} from './honours/honourCommands';
import { TargetTitleCommand, TargetTitleOffCommand, TargetTitleOnCommand } from './honours/titleCommands';
import { TargetData, type TaskEntry, TaskPeriod } from './TargetData';
import {
  type TargetTaskChangeEvent,
  TargetTaskHydEvent,
  TargetTaskHydEvent1,
  type TargetTaskTakeEvent,
  type TargetTaskTakeEvent1,
  TargetTitleEvent,
  TargetTitleOffEvent,
  TargetTitleOnEvent,
} from './TargetEvents';
import { ACHIEVEMENT, TaskKind, TaskState } from './TaskDefinition';

export class TargetTaskChangeCommand implements ICommand<TargetTaskChangeEvent> {
  execute({ data }: TargetTaskChangeEvent): void {
    // A push that is not a list is dropped whole. Otherwise the entries are split, because
    // achievements have their own table and store, and their ids would be looked up in the wrong
    // one.
    if (!Array.isArray(data)) return;
    const isAchievement = ({ taskType }: TaskEntry) => taskType === ACHIEVEMENT;
    const achieved = data.filter(isAchievement);
    if (achieved.length > 0) AchieveData.instance.merge(achieved);
    TargetData.instance.merge(data.filter((entry) => !isAchievement(entry)));
  }
}

/** Marks a task as claimed and adds its activity points. */
function take(taskId: number): void {
  const tasks = TargetData.instance;
  const task = tasks.getTask(taskId);
  // The server does not send the new total. It may push the claimed task before this reply, but without the points.
  const [points] = thingsOf(task.active);
  // Only daily and weekly tasks, types 1 and 2, count towards the points. The sum is made before
  // `merge`, so the new total is in place when `merge` raises the change counters.
  if (points && task.type <= TaskKind.weekly) tasks.active += amountOf(points);
  tasks.merge([{ ...task, taskState: TaskState.claimed }]);
  HongDianData.instance.update++;
}

export class TargetTaskTakeCommand extends ServerCommand<TargetTaskTakeEvent> {
  command = RmList.TASK_TAKE;

  done(_reply: unknown, { data }: TargetTaskTakeEvent): void {
    const { taskId, type } = data;
    // `type` is the server's task type, where 2 means achievement. It is not `TaskKind`, where 2
    // means weekly; `take` compares the table's type instead. For achievements nothing is changed
    // locally, and their state is requested again.
    if (type !== ACHIEVEMENT) take(taskId);
    else dispatch(new TargetAchieveEvent());
    const { reward } =
      type === ACHIEVEMENT ? AchieveDefinition.instance.row(taskId) : TargetData.instance.getTask(taskId);
    ShowRwPanel.instance.show(reward);
  }
}

export class TargetTaskTakeCommand1 extends ServerCommand<TargetTaskTakeEvent1> {
  command = RmList.TASK_TAKE_MEIZHOU;

  done(_reply: unknown, { data }: TargetTaskTakeEvent1): void {
    take(data.id);
    // The same bookkeeping as for the other claim, but the reward goes to the bag's panel, and is
    // not shown if `panel` returns nothing.
    panel('BagUseData')?.getRewardFromBack(thingsOf(TargetData.instance.getTask(data.id).reward));
  }
}

/**
 * The reply to the points query. A field may be missing, and `done` then puts 0 or an empty list
 * in its place.
 */
interface Points {
  ac?: number;
  /** Ids of the opened chests: free ones, and those of the pass. */
  to?: number[];
  pre?: number[];
  type?: number;
  time?: TargetData['ends'];
}

class TargetTaskHydCommand1 extends ServerQuery<TargetTaskHydEvent1, Points | undefined> {
  command = RmList.TASK_TAKE_HUOYUEDUCHAX;
  override payload = () => ({});

  done(reply: Points | undefined): void {
    // Without a reply the old state stays, and `isKnown` is not set.
    if (!reply) return;
    const tasks = TargetData.instance;
    const { ac = 0, to = [], pre = [], type = 0, time = {} } = reply;
    learnMidnight(time[TaskPeriod.daily]);
    // The lists are taken over, not copied, and later claims append to them. A `type` of 0 leaves
    // both chest lanes empty.
    Object.assign(tasks, { isKnown: true, active: ac, taskLvs: to, taskLvs1: pre, type, ends: time });
    tasks.changed();
  }
}

class TargetTaskHydCommand extends ServerCommand<TargetTaskHydEvent, readonly number[] | undefined> {
  command = RmList.TASK_TAKE_HUOYUEDU;

  /**
   * The reply holds the ids of the chests just opened, free one first. A reply of [12] gives
   * `free` 12 and `paid` 0, and an id without a box in the table is skipped below.
   */
  done([free = 0, paid = 0]: readonly number[] = []): void {
    const tasks = TargetData.instance;
    const boxes = [
      { id: free, opened: tasks.taskLvs },
      { id: paid, opened: tasks.taskLvs1 },
    ];
    for (const { id, opened } of boxes) {
      const box = TaskBoxDefinition.instance.getVo1(id);
      if (!box) continue;
      // `opened` is the list in `TargetData` itself, so this records the chest there. The check
      // keeps an id from being listed twice if the query has already brought it.
      if (!opened.includes(id)) opened.push(id);
      panel('BagUseData')?.getRewardFromBack(thingsOf(box.reward));
    }
    // Appending to a plain list notifies nobody, so the change must be announced once both chests
    // are recorded.
    tasks.changed();
    HongDianData.instance.update++;
  }
}

/** Sends the requests of the tasks and honours. */
export class TargetController extends FrontController {
  constructor() {
    super(Constants.UI_ID_TARGET);
    // The event ending in 1 asks for the points and chests, the other opens chests. The pushed
    // changes and the two task claims are registered under `commands` in the feature instead.
    this.addCommand(TargetTaskHydEvent1, TargetTaskHydCommand1);
    this.addCommand(TargetTaskHydEvent, TargetTaskHydCommand);
    this.addCommand(TargetAchieveEvent, TargetAchieveCommand);
    this.addCommand(TargetAchieveBoxEvent, TargetAchieveBoxCommand);
    this.addCommand(TargetOfficeInfoEvent, TargetOfficeCommand);
    this.addCommand(TargetDrawEvent, TargetDrawCommand);
    this.addCommand(TargetUpEvent, TargetUpCommand);
    this.addCommand(TargetTitleEvent, TargetTitleCommand);
    this.addCommand(TargetTitleOnEvent, TargetTitleOnCommand);
    this.addCommand(TargetTitleOffEvent, TargetTitleOffCommand);
  }
}
