/*
 * Checks the client's rules for achievements without a server: which achievement a group lists,
 * and which chest comes next and may be opened. The tables are loaded once and the data objects
 * are shared by the tests, so a case sets the values that it depends on.
 */
import { expect, test } from 'vitest';
import { useTables } from '../../../sandbox/tables/useTables';
import { TargetTaskChangeCommand } from '../TargetController';
import { TargetData } from '../TargetData';
import { TargetTaskChangeEvent } from '../TargetEvents';
import { TaskState } from '../TaskDefinition';
import { AchieveData } from './AchieveData';

useTables();
const achievements = AchieveData.instance;

test('each group lists its current achievement, and tasks with the same ids stay unchanged', () => {
  expect(achievements.list(1).map(({ taskId }) => taskId)).toEqual([1, 6, 9]);
  // Id 2 exists both as a task and as an achievement; `taskType` decides which of them changes.
  const told = [{ taskId: 2, taskType: 2, judge: 30, taskState: TaskState.claimable }];
  new TargetTaskChangeCommand().execute(new TargetTaskChangeEvent(told));
  expect(achievements.list(1).map(({ taskId }) => taskId)).toEqual([2, 6, 9]);
  expect(TargetData.instance.getTask(2)).toMatchObject({ judge: 0, taskState: TaskState.running });
});

// The next chest is the lowest unopened one. At level 2 the second chest needs 80 points, so 79
// fail. Chest 1 lies below the level and opens with 0 points, while chest 3 lies above it and
// stays shut even with 999.
test.each([
  { opened: [], level: 2, points: 0, next: 1, opens: true },
  { opened: [1], level: 2, points: 79, next: 2, opens: false },
  { opened: [1], level: 2, points: 80, next: 2, opens: true },
  { opened: [1, 2, 4], level: 2, points: 999, next: 3, opens: false },
  { opened: [1, 2, 3, 4, 5], level: 5, points: 999, next: 5, opens: false },
])(
  'the next chest is $next on level $level with $points points',
  ({ opened, level, points, next, opens }) => {
    TargetData.instance.achieveLv = level;
    Object.assign(achievements, { achieveLvs: opened, achieve: points });
    expect([achievements.getNowAchieveBox(), achievements.canOpen(next)]).toEqual([next, opens]);
  },
);
