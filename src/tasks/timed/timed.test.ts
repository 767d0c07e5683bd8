/*
 * Plays the timed tasks through a test game with a server in the same process: progress, claiming,
 * refreshing, the end of the event and the unlocking for new players. Deeds and console commands
 * change the player on the server side, and events sent through the game bring the result into
 * `TimetaskData`, where it is checked. The game and the client data are shared by all the tests,
 * and the second one builds on what the first one leaves behind, so their order matters.
 */
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { letPass } from '../../../sandbox/server/clock';
import { command } from '../../../sandbox/server/console';
import { did } from '../../../sandbox/server/deeds';
import { players } from '../../../sandbox/server/Player';
import { TestGame } from '../../../sandbox/server/testGame';
import { findRows } from '../../../sandbox/tables/pack';
import { useTables } from '../../../sandbox/tables/useTables';
import { RmList } from '../../core/net/RmList';
import { RoleData } from '../../heroes/RoleData';
import { GetGameTishiPanel } from '../../ui/prompts/GetGameTishiPanel';
import { ErrorCode } from '../../ui/text/ErrorCode';
import { TargetData } from '../TargetData';
import { TaskState } from '../TaskDefinition';
import { TimetaskController } from './TimetaskController';
import { TimetaskData } from './TimetaskData';
import { TaskTypeDefinition, TimetaskDefinition } from './TimetaskDefinition';
import { TimetaskEvent, TimetaskLQEvent, TimetaskShXEvent } from './TimetaskEvents';

useTables();
/**
 * Reads the instance at each call, so a check made after an awaited request sees the current data.
 */
const tasks = () => TimetaskData.instance;
let game: TestGame;

beforeAll(async () => {
  game = await TestGame.start();
  TimetaskController.listen();
  // Error messages are silenced, so a refused request shows up only through the data that is
  // checked.
  vi.spyOn(ErrorCode, 'addCode').mockImplementation(() => {});
});
afterAll(() => game.stop());

test('a finished timed task shows a notice, gives one reward, and a second one after topping up', async () => {
  // The notice is replaced by a mock, which counts the calls without opening anything.
  const notice = vi.spyOn(GetGameTishiPanel.instance, 'show').mockImplementation(() => {});
  await game.login('veteran');
  const player = players.find((one) => one.account === 'veteran')!;
  RoleData.instance.dungeonId = player.dungeonId;
  await game.tell(new TimetaskEvent());
  expect(tasks().titles.map(({ id }) => id)).toEqual([1, 6, 8, 10, 5]);
  expect([tasks().canClaim(1), tasks().canClaim(6), tasks().canClaim(8)]).toEqual([false, true, false]);
  // The goal is four stages beyond the player's stage at the start.
  expect(tasks().goalOf(TimetaskDefinition.instance.row(10))).toBe(player.dungeonId + 4);

  // The deed is done directly on the server's player. The awaited request after it gives the
  // client a round trip before the checks.
  did(player, 'spend.gold', 180);
  await game.ask(RmList.WAR_TIME);
  expect([notice.mock.calls.length, tasks().canClaim(8)]).toEqual([1, true]);
  await game.tell(new TimetaskLQEvent({ id: 8 }));
  // Task 1 was taken before this test claimed anything, so claiming 8 makes the list [1, 8]. No
  // second reward has been given yet.
  expect([tasks().canClaim(8), tasks().rewardIds, tasks().rewardIds1]).toEqual([false, [1, 8], []]);

  did(player, 'pay', 30);
  await game.ask(RmList.WAR_TIME);
  // Topping up makes task 8 claimable again, now for its second reward. Task 10 is unfinished, so
  // it stays closed.
  expect([tasks().hasSecond, tasks().canClaim(8), tasks().canClaim(10)]).toEqual([true, true, false]);
  // Both rewards of this task can be claimed, and they are claimed together.
  await game.tell(new TimetaskLQEvent({ id: 6 }));
  expect([tasks().rewardIds.includes(6), tasks().rewardIds1]).toEqual([true, [6]]);
});

test('unfinished tasks can be refreshed, three times a day for free and then for gold', async () => {
  const player = players.find((one) => one.account === 'veteran')!;
  command(player, 'addItem|[gold:0:1]');
  // The balance is read only after this request, so that the added item is not mistaken for a part
  // of the costs.
  await game.ask(RmList.WAR_TIME);
  const gold = () => Number(RoleData.instance.gold);
  const before = gold();
  const costs: number[] = [];
  for (let i = 0; i < 4; i++) {
    await game.tell(new TimetaskShXEvent());
    // Each entry is the total spent so far, not the price of one refresh. Three zeros and then 20
    // mean that only the fourth refresh was paid for.
    costs.push(before - gold());
  }
  expect([costs, tasks().freeRefreshes]).toEqual([[0, 0, 0, 20], 0]);
  // Tasks 1, 6 and 8 were finished in the test before and keep their places through all four
  // refreshes.
  expect(
    tasks()
      .titles.slice(0, 3)
      .map(({ id }) => id),
  ).toEqual([1, 6, 8]);

  letPass({ days: 1 });
  await game.tell(new TimetaskEvent());
  expect(tasks().freeRefreshes).toBe(3);
  // After the event has ended, another one begins at midnight.
  const { end } = tasks();
  // Eight more days carry the clock past the end of the event. The later `end` and the empty list
  // of rewards show that a new one has started.
  letPass({ days: 8 });
  await game.tell(new TimetaskEvent());
  expect([tasks().end > end, tasks().rewardIds, player.connection !== undefined]).toEqual([true, [], true]);
});

test('where less is better, the goal is below the starting value', () => {
  // A made-up type 99 with a `value` of 20: from a starting value of 100 the goal is 100 - 20 =
  // 80.
  TaskTypeDefinition.instance.list[99] = { id: 99, type: 2, value: 20 };
  tasks().take({ ids: [1], l: { 1: 100 } });
  expect(tasks().goalOf({ ...tasks().titles[0]!, id: 1, task_type_id: 99 })).toBe(80);
});

test('a new player gets the first timed tasks when the function unlocks', async () => {
  await game.login('fresh');
  await game.tell(new TimetaskEvent());
  // Before the stage is raised the request is answered with an empty list, which is not an error.
  expect(tasks().titles).toEqual([]);
  command(players.find((one) => one.account === 'fresh')!, 'stage|19');
  await game.tell(new TimetaskEvent());
  expect(tasks().titles).toHaveLength(5);
});

test('a player who has won the last stage gets no tasks that need further stages', async () => {
  await game.login('cleared');
  command(players.of('cleared')[0]!, 'stage|151');
  await game.nextDay();
  const wins = ({ deed }: { deed?: string }) => deed === 'win.1';
  const [ofDay] = findRows('task_daily', { type: 1 }).filter(wins);
  // The daily task for a win is claimable right after the change of day, although this test fights
  // no battle.
  expect(TargetData.instance.getTask(Number(ofDay!.id))?.taskState).toBe(TaskState.claimable);
  const asked = new Set<number>();
  for (let i = 0; i < 4; i++) {
    await game.tell(new TimetaskEvent());
    // The ids are collected before each refresh, so the set covers the first list and those after
    // the first three refreshes.
    for (const { id } of tasks().titles) asked.add(id);
    await game.tell(new TimetaskShXEvent());
  }
  // Task 1 is to win five battles, task 10 to reach a higher stage.
  expect([1, 10].filter((id) => asked.has(id))).toEqual([]);
});
