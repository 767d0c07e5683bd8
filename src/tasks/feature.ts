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
 * What there is to do today and this week (`Target…`), and the honours that stay. The welfare hall and the
 * orders of the court have folders of their own.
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
