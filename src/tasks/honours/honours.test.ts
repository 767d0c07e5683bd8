/*
 * Plays the honours against a running test server: achievements with their chests, the office with
 * its salary, and the campaign milestones. Each test logs in with an account of its own, prepares
 * the player by console commands, deeds or direct changes, sends the same events as the pages, and
 * compares the client's data with the goods held at the server. One game serves all tests, so they
 * share the client's data objects.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { letPass } from '../../../sandbox/server/clock';
import { command } from '../../../sandbox/server/console';
import { did } from '../../../sandbox/server/deeds';
import { count } from '../../../sandbox/server/goods';
import { players } from '../../../sandbox/server/Player';
import { TestGame } from '../../../sandbox/server/testGame';
import { useTables } from '../../../sandbox/tables/useTables';
import type { MvcEvent } from '../../core/mvc/MvcEvent';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { RmList } from '../../core/net/RmList';
import { RoleData } from '../../heroes/RoleData';
import { TargetData } from '../TargetData';
import { TargetTaskTakeEvent } from '../TargetEvents';
import { ACHIEVEMENT, TaskState } from '../TaskDefinition';
import { AchieveData } from './AchieveData';
import {
  TargetAchieveBoxEvent,
  TargetBattleDrawEvent,
  TargetDrawEvent,
  TargetOfficeInfoEvent,
  TargetUpEvent,
} from './HonourEvents';
import { canRise, milestoneWaits, nextMilestone } from './waiting';

useTables();
let game: TestGame;
beforeAll(async () => {
  game = await TestGame.start();
});
afterAll(() => game.stop());

/**
 * `dispatch` doesn't wait for the server. The requests sent after it give its reply time to arrive
 * before a test looks at the data.
 */
async function ask(event: MvcEvent): Promise<void> {
  dispatch(event);
  // Waits for a second reply, because a claim also requests the new points.
  for (let i = 0; i < 2; i++) await game.ask(RmList.WAR_TIME);
}
/**
 * Works after the login, when the server has the player in its list.
 */
const me = (account: string) => players.find((one) => one.account === account)!;

test('achievements follow one another, and their points open each chest once', async () => {
  await game.login('achiever');
  const player = me('achiever');
  // Stage 35 means that 34 are won, the `judge` expected below.
  command(player, 'stage|35');
  did(player, 'win.1');
  did(player, 'recruit', 60);
  await game.ask(RmList.WAR_TIME);
  const achievements = AchieveData.instance;
  expect(achievements.list(1)[0]).toMatchObject({ taskId: 1, taskState: TaskState.claimable });

  const claim = (taskId: number) => ask(new TargetTaskTakeEvent({ taskId, type: ACHIEVEMENT }));
  // The third achievement is not reached yet.
  for (const id of [1, 2, 3, 24, 25]) await claim(id);
  // The refused claim leaves achievement 3 in the list as the current one of its group.
  expect(achievements.list(1).find(({ group }) => group === 1)).toMatchObject({ taskId: 3, judge: 34 });
  // Of the 60 points gained in total, 40 went into reaching level 2 and 20 remain.
  expect([achievements.totalAchieve, TargetData.instance.achieveLv, achievements.achieve]).toEqual([
    60, 2, 20,
  ]);

  expect(achievements.canOpen(1)).toBe(true);
  const gold = count(player, 'gold');
  await ask(new TargetAchieveBoxEvent({ level: 1 }));
  // The second request for the same chest must neither pay again nor add the level a second time:
  // the gold grows by 20 once.
  await ask(new TargetAchieveBoxEvent({ level: 1 }));
  expect([achievements.achieveLvs, count(player, 'gold') - gold]).toEqual([[1], 20]);
});

test('merit leads to an office, and its salary can be drawn once a day', async () => {
  await game.login('officer');
  const player = me('officer');
  const rank = () => RoleData.instance.officialId;
  // Without merit the server refuses the promotion, and the office stays 0.
  await ask(new TargetUpEvent());
  expect([rank(), canRise(), TargetData.instance.salaryWaits]).toEqual([0, false, false]);

  // The player at the server and `RoleData` in the client are separate objects, so the level is
  // set in both.
  player.level = 20;
  RoleData.instance.level = 20;
  command(player, 'addItem|[gongxun:0:150]');
  await game.ask(RmList.WAR_TIME);
  expect(canRise()).toBe(true);
  await ask(new TargetUpEvent());
  expect([rank(), canRise(), TargetData.instance.salaryWaits]).toEqual([1, false, true]);
  // The second draw falls on the same day and must not make the salary wait again.
  for (let i = 0; i < 2; i++) await ask(new TargetDrawEvent());
  // Drawing already sets the client's state to 1, so this asks the server for its own view.
  await ask(new TargetOfficeInfoEvent());
  expect(TargetData.instance.salaryWaits).toBe(false);

  letPass({ hours: 24 });
  await ask(new TargetOfficeInfoEvent());
  expect(TargetData.instance.salaryWaits).toBe(true);
  // Counted after the first salary, so that the 5000 below belong to the second day alone.
  const copper = count(player, 'copper');
  await ask(new TargetDrawEvent());
  expect([count(player, 'copper') - copper, TargetData.instance.salaryWaits]).toEqual([5000, false]);
});

test('each milestone of the campaign can be claimed once, in order', async () => {
  await game.login('marcher');
  const player = me('marcher');
  RoleData.instance.dungeonId = 1;
  // At stage 1 nothing is won yet, and the first milestone is stage 5.
  expect([nextMilestone()?.id, milestoneWaits()]).toEqual([5, false]);
  command(player, 'stage|12');
  RoleData.instance.dungeonId = 12;
  // The first 10 is refused because 5 comes before it, the second 5 because it is claimed, and 20
  // because the player stands at stage 12. One claim each of 5 and 10 succeeds.
  for (const dungeonId of [10, 5, 5, 10, 20]) await ask(new TargetBattleDrawEvent({ dungeonId }));
  // The 70 merit is the sum of the two rewards that were paid.
  expect([nextMilestone()?.id, milestoneWaits(), count(player, 'gongxun')]).toEqual([20, false, 70]);
});
