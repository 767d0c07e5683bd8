/*
 * Runs the rankings against a sandbox server, from the request to the stored data. Both tests
 * share one login and one `PaiHangData`, so whatever the first stores is still there in the
 * second.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { TestGame } from '../../../sandbox/server/testGame';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { askRanking } from './askRanking';
import { PaiHangController } from './PaiHangController';
import { PaiHangData, Ranking } from './PaiHangData';
import { PaiHangEvent, PaiHangRwEvent, PaiHangRwEvent1 } from './PaiHangEvents';
import { MilestoneList, MilestoneState } from './PaiHangRwDefinition';

let game: TestGame;

beforeAll(async () => {
  game = await TestGame.start();
  await game.login();
});
afterAll(() => game.stop());

test('each ranking keeps its own players after a quick change and a refusal', async () => {
  // Both requests go out without waiting, and a third follows at once. The values tell them apart:
  // power is above 100,000 and levels are below 200, so mixed-up answers would fail.
  const [power, level] = [askRanking(Ranking.power), askRanking(Ranking.level)];
  await game.tell(new PaiHangEvent({ type: Ranking.campaign }));
  const first = [power, level].map(({ rows }) => rows()[0]!.value);
  expect(first[0]).toBeGreaterThan(100_000);
  expect(first[1]).toBeLessThan(200);
  expect(power.own()).toMatchObject({ rank: power.rows().length });

  const before = power.rows();
  game.server.fail('WAR_RANK', 100141);
  await game.tell(new PaiHangEvent({ type: Ranking.power }));
  // `toBe` compares identity: a refused request must leave the very same array, not an equal copy.
  expect(power.rows()).toBe(before);
  // Nobody has asked for this ranking, so it is undefined and not empty.
  expect(PaiHangData.instance.of(Ranking.realm)).toBeUndefined();
});

test('claiming the milestones of a ranking removes only that ranking’s dot', async () => {
  const [stage, level] = [3, 2];
  const state = PaiHangData.instance;
  PaiHangController.listen();
  for (const type of [stage, level]) dispatch(new PaiHangRwEvent({ type }));
  await game.settle();
  expect([stage, level].map((type) => state.waits(type, MilestoneList.server))).toEqual([true, true]);
  expect(state.waits(stage, MilestoneList.own)).toBe(false);

  // The loop keeps to the array it began with, although each successful claim stores a new one.
  for (const { id, isTrue } of state.milestonesOf(stage))
    if (isTrue === MilestoneState.claimable) await game.tell(new PaiHangRwEvent1({ id, type: stage }));
  expect([stage, level].map((type) => state.waits(type))).toEqual([false, true]);
  // Milestones are sorted by id, so this is the lowest one.
  const [first] = state.milestonesOf(stage);
  expect(first).toMatchObject({ id: 311, isTrue: MilestoneState.claimed, type: MilestoneList.server });
  expect(first!.name).not.toBe('');

  const update = state.rwupdate;
  // No claimable milestone is left by now, so this claim must change neither the counter nor the
  // 16 stored milestones.
  await game.tell(new PaiHangRwEvent1({ id: 318, type: stage }));
  expect([state.rwupdate, state.milestonesOf(stage).length]).toEqual([update, 16]);
});
