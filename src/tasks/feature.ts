import { Constants } from '../core/Constants';
import type { Feature } from '../core/features';
import { dispatch } from '../core/mvc/MvcEventDispatcher';
import { Fun } from '../core/tables/Fun';
import { TargetAchieveEvent, TargetBattleDrawEvent, TargetOfficeInfoEvent } from './honours/HonourEvents';
import { TargetBattleDrawCommand } from './honours/honourCommands';
import { honoursWait } from './honours/waiting';
import {
  TargetController,
  TargetTaskChangeCommand,
  TargetTaskTakeCommand,
  TargetTaskTakeCommand1,
} from './TargetController';
import { PASS, TargetData } from './TargetData';
import {
  TargetTaskChangeEvent,
  TargetTaskHydEvent1,
  TargetTaskTakeEvent,
  TargetTaskTakeEvent1,
} from './TargetEvents';
import { TaskKind } from './TaskDefinition';

/**
 * Daily and weekly tasks (`Target…`), and the permanent honours. The welfare hall and the timed tasks have their own
 * folders.
 */
export const feature: Feature = {
  controllers: [TargetController],
  commands: [
    [TargetTaskChangeEvent, TargetTaskChangeCommand],
    [TargetTaskTakeEvent, TargetTaskTakeCommand],
    [TargetTaskTakeEvent1, TargetTaskTakeCommand1],
    [TargetBattleDrawEvent, TargetBattleDrawCommand],
  ],
  queries: [
    { gate: Fun.activityPoints, ask: () => dispatch(new TargetTaskHydEvent1()) },
    { ask: () => dispatch(new TargetAchieveEvent()) },
    { gate: Fun.office, ask: () => dispatch(new TargetOfficeInfoEvent()) },
  ],
  resets: [() => TargetData.instance.initTask()],
  activities: [{ activity: PASS, changed: () => TargetData.instance.changed() }],
  dots: [
    ['bar.tasks', () => TargetData.instance.setNote2()],
    ['bar.tasks', () => TargetData.instance.setNote1(TaskKind.daily)],
    ['bar.tasks', () => TargetData.instance.setNote1(TaskKind.weekly)],
    ['bar.tasks', honoursWait],
  ],
  windows: {
    [Constants.UI_ID_TARGET]: { load: () => import('./window/TargetModule').then((m) => m.TargetModule) },
  },
};
