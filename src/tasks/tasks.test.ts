/*
 * Runs the daily and weekly tasks, their point chests and the pass against the sandbox server,
 * then feeds made-up server messages and table rows straight into `TargetData`. The early tests
 * act through `did` and `pay` on the server side and read what reached the client. One game, one
 * clock and one `TargetData` serve all tests, so state carries over: later tests go on with the
 * account that logged in last, and the order of the tests matters.
 */
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { moveTo, now } from '../../sandbox/server/clock';
import { command } from '../../sandbox/server/console';
import { did } from '../../sandbox/server/deeds';
import { sumOf } from '../../sandbox/server/goods';
import { players } from '../../sandbox/server/Player';
import { pay } from '../../sandbox/server/shop/payments';
import { TestGame } from '../../sandbox/server/testGame';
import { findRow } from '../../sandbox/tables/pack';
import { useTables } from '../../sandbox/tables/useTables';
import { RmList } from '../core/net/RmList';
import { FunVo } from '../core/tables/FunVo';
import { ServerClock } from '../core/time/serverNow';
import { clock } from '../engine';
import { PASS, TargetData, TaskPeriod } from './TargetData';
import {
  TargetTaskHydEvent,
  TargetTaskHydEvent1,
  TargetTaskTakeEvent,
  TargetTaskTakeEvent1,
} from './TargetEvents';
import { GUIDE, TaskDefinition, TaskKind, TaskState, type TaskVo } from './TaskDefinition';

useTables();
const tasks = () => TargetData.instance;
let game: TestGame;

beforeAll(async () => {
  game = await TestGame.start();
});
afterAll(() => game.stop());

const me = (account: string) => players.find((one) => one.account === account)!;
/**
 * Waits for the reply to an ordinary request. The checks that follow count on the pushes caused by
 * `did` or `pay` having been handled by then.
 */
const settled = () => game.ask(RmList.WAR_TIME);

test('actions advance the tasks, their points open chests, and the pass opens a second one for each', async () => {
  await game.login('worker');
  const player = me('worker');
  command(player, 'stage|40');
  did(player, 'win.1', 2);
  await settled();
  expect(tasks().getTask(2)).toMatchObject({ judge: 2, taskState: TaskState.running });
  // Together with the 2 wins above this makes 30, enough for a daily and a weekly task to become
  // claimable.
  did(player, 'win.1', 28);
  await settled();
  expect([tasks().setNote1(TaskKind.daily), tasks().setNote1(TaskKind.weekly)]).toEqual([true, true]);
  expect(tasks().setTask(TaskKind.daily)[0]!.taskState).toBe(TaskState.claimable);

  await game.tell(new TargetTaskHydEvent1());
  await game.tell(new TargetTaskTakeEvent({ taskId: 2, type: 1 }));
  await game.tell(new TargetTaskTakeEvent1({ id: 101 }));
  // A second claim gives nothing.
  await game.tell(new TargetTaskTakeEvent1({ id: 101 }));
  expect([tasks().active, tasks().getTask(2).taskState]).toEqual([65, TaskState.claimed]);

  // The argument of `waits` is a level counted from 0, not a lane: the points reach the first
  // level but not the second.
  expect([tasks().setNote2(), tasks().lanes.waits(0), tasks().lanes.waits(1)]).toEqual([true, true, false]);
  await game.tell(new TargetTaskHydEvent({ lv: 1 }));
  expect([tasks().taskLvs, tasks().taskLvs1, tasks().lanes.waits(0)]).toEqual([[1101], [], false]);

  const [, order] = await game.ask<{ ext: string }>(RmList.ACTIVITTY_PAY, { shopId: PASS, goodsId: 30001 });
  pay(order.ext);
  await settled();
  // The free chest 1101 is already open, but the pass adds chest 1201 to the same level, so that
  // level waits again. The same request with `lv: 1` then opens only the new one.
  expect([tasks().hasPass, tasks().lanes.waits(0)]).toEqual([true, true]);
  await game.tell(new TargetTaskHydEvent({ lv: 1 }));
  expect([tasks().taskLvs1, tasks().setNote2()]).toEqual([[1201], false]);
});

// Both accounts open level 1 and reach level 2 without opening it. The owner had the pass in time
// and got 1101 and 1201, so 1102 and 1202 are left. The late one got only 1101, so 1201 is owed
// too.
test.each([
  { account: 'owner', paysLater: false, boxes: [1102, 1202] },
  { account: 'late', paysLater: true, boxes: [1102, 1201, 1202] },
])('on Monday, rewards of the pass that were reached but not opened come by mail: $account', async (one) => {
  const { account, paysLater, boxes } = one;
  await game.login(account);
  const mails = async () => (await game.value<{ attach: string }[]>('WAR_EMAIL')).map(({ attach }) => attach);
  const { ext } = await game.value<{ ext: string }>('ACTIVITTY_PAY', { shopId: PASS, goodsId: 30001 });
  if (!paysLater) pay(ext);
  did(me(account), 'win.1', 30);
  await game.value('TASK_TAKE_MEIZHOU', { id: 101 });
  await game.value('TASK_TAKE_HUOYUEDU', { lv: 1 });
  did(me(account), 'hero.level', 50);
  await game.value('TASK_TAKE_MEIZHOU', { id: 102 });
  moveTo(1, '8:00');
  // This payment falls after the week has changed, yet the order was placed before, so the pass
  // still counts for the past week.
  if (paysLater) pay(ext);
  const rewards = sumOf(boxes.map((id) => findRow('task_box', { id })?.reward ?? ''));
  expect((await mails()).filter((attach) => attach === rewards)).toHaveLength(1);
});

test("a claimed task gives its points even if the server's push arrives before the reply", async () => {
  const before = tasks().active;
  // Not awaited yet, so that the merge below marks the task as claimed while the reply is still on
  // its way. The 10 points must be added even though the state no longer changes when the reply
  // comes.
  const answered = game.tell(new TargetTaskTakeEvent({ taskId: 1, type: 1 }));
  tasks().merge([{ taskId: 1, taskState: TaskState.claimed }]);
  await answered;
  expect(tasks().active).toBe(before + 10);
});

test('a new day resets the daily tasks, and a new week the weekly ones', () => {
  tasks().merge([
    { taskId: 5, judge: 5, taskState: TaskState.claimed },
    { taskId: 102, judge: 20, taskState: TaskState.running },
    { taskId: 999, judge: 1 },
  ]);
  clock.run(20_000);
  // The server has sent this task of the new day before the client noticed midnight.
  tasks().merge([{ taskId: 1, judge: 1, taskState: TaskState.claimable }]);
  // Only the daily task 5 is cleared. Weekly task 102 keeps its 20, and task 1 keeps the progress
  // that already belongs to the new day.
  tasks().initTask();
  expect([5, 102, 1].map((id) => tasks().getTask(id).judge)).toEqual([0, 20, 1]);

  clock.run(20_000);
  const monday = now();
  ServerClock.instance.mvcTime = monday;
  // The end of the week is set to the very time the client's clock shows, which already counts as
  // over, so task 102 drops from 20 to 0.
  tasks().ends = { [TaskPeriod.weekly]: monday };
  tasks().initTask();
  expect(tasks().getTask(102).judge).toBe(0);
});

test('a field that the server leaves out is reset', () => {
  tasks().merge([{ taskId: 102, judge: 20 }]);
  // Each message replaces the whole state of a task, so the missing `judge` means 0 and not
  // "unchanged".
  tasks().merge([{ taskId: 102, taskState: TaskState.running }]);
  expect(tasks().getTask(102).judge).toBe(0);
});

test('a task whose function is locked is not listed and lights no red dot', () => {
  // Locks just the function of task 102. The first check also relies on no other weekly task being
  // claimable.
  const gate = vi.spyOn(FunVo, 'isOpen').mockImplementation((id) => id !== tasks().getTask(102).function_id);
  tasks().merge([{ taskId: 102, taskState: TaskState.claimable }]);
  expect(tasks().setNote1(TaskKind.weekly)).toBe(false);
  gate.mockReturnValue(true);
  expect(tasks().setNote1(TaskKind.weekly)).toBe(true);
  gate.mockRestore();
});

test('a guide task does not change the daily task with the same id', () => {
  // The number is copied before the merge, since the guide task arrives under the same id 1 and
  // only `taskType` tells them apart.
  const { judge } = tasks().getTask(1);
  tasks().merge([{ taskId: 1, taskType: GUIDE, judge: 3 }]);
  const { guideTask } = tasks();
  expect([guideTask?.value, guideTask?.taskState, tasks().getTask(1).judge]).toEqual([3, claimable, judge]);
});

/**
 * Has to stay above the `test.each` table below, which is read while the module loads. The test
 * above can use these names because its callback runs later.
 */
const { running, claimable, claimed } = TaskState;

/** Adds tasks that are not in the sandbox's tables, such as those of the guild or the first week. */
function add(...rows: Partial<TaskVo>[]): void {
  for (const row of rows) {
    const task = Object.assign(TaskDefinition.instance.getVo(0), row);
    TaskDefinition.instance.list[task.taskId] = task;
  }
  vi.spyOn(TaskDefinition.instance, 'by').mockImplementation((field, value) =>
    Object.values(TaskDefinition.instance.list).flatMap((task) => (task?.[field] === value ? task : [])),
  );
}

/** A type that no task in the tables has. */
const CHAINS = 98;

test.each([
  [[claimed, claimed, running], 903],
  [[claimed, claimed, claimed], 903],
  [[running, running, running], 901],
])('only the current step of a chain is listed: %j', (states, shown) => {
  add(
    ...states.map((taskState, i) => ({
      taskId: 901 + i,
      type: CHAINS,
      quantity: i + 1,
      value: 5,
      taskState,
    })),
  );
  // Has no `quantity`, so it is not a step of the chain and is listed whatever the state of the
  // others.
  add({ taskId: 910, type: CHAINS, value: 5 });
  expect(
    tasks()
      .getTaskListByType2(CHAINS)
      .map(({ taskId }) => taskId),
  ).toEqual([shown, 910]);
});

test('the tasks of a day are listed in the order claimable, running, claimed', () => {
  const states = [running, claimable, running, claimed, claimable];
  add(...states.map((taskState, i) => ({ taskId: 921 + i, type: 5, group: 97, taskState })));
  const ids = (list: TaskVo[]) => list.flatMap(({ taskId, group }) => (group === 97 ? taskId - 920 : []));
  // Tasks 2 and 5 are claimable, 1 and 3 running, 4 claimed. Within one state this list puts the
  // higher id first, while `getTaskListByType` puts the lower id first.
  expect(ids(tasks().getDailyGroup(97))).toEqual([5, 2, 3, 1, 4]);
  expect(ids(tasks().getTaskListByType(5))).toEqual([2, 5, 1, 3, 4]);
  expect(tasks().getDailyGroup(0)).toEqual([]);
});
