import { afterAll, beforeAll, expect, test } from 'vitest';
import { TestGame } from '../../../../sandbox/server/testGame';
import { useTables } from '../../../../sandbox/tables/useTables';
import { features } from '../../../app/install';
import { setFeatures } from '../../../core/features';
import { ChinaHdController } from './ChinaHdController';
import { ChinaHdData } from './ChinaHdData';
import { ChinaHdEvent, ChinaHdFPZEvent, ChinaHdRWEvent } from './ChinaHdEvents';

const tower = ChinaHdData.instance;
let game: TestGame;

beforeAll(async () => {
  useTables();
  setFeatures(features);
  game = await TestGame.start();
  await game.login('veteran');
  void ChinaHdController.instance;
});
afterAll(() => game.stop());

test('the floors around the player show, and the last ones when he has cleared the tower', () => {
  for (const [level, floors] of [
    [1, [1, 5]],
    [5, [1, 5]],
    [6, [6, 10]],
    [51, [46, 50]],
  ] as const) {
    tower.level = level;
    expect([tower.floors[0], tower.floors[4]], `at floor ${level}`).toEqual(floors);
  }
});

test('a card has a face, a sweep its reward, and both need the server to agree', async () => {
  await game.tell(new ChinaHdEvent());
  expect([tower.level, tower.fristVo?.rank]).toEqual([23, 1]);
  await game.tell(new ChinaHdFPZEvent());
  expect(tower.pzNum).toBeGreaterThan(0);
  for (let i = 0; i < 7; i++) await game.tell(new ChinaHdRWEvent());
  // Five attempts a day.
  expect(tower.rewardList).toHaveLength(5);
});
