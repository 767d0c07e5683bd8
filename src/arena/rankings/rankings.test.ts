/*
 * Runs the ranking requests against a test server and checks that answers do not mix and that a
 * refusal leaves the old rows.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { TestGame } from '../../../sandbox/server/testGame';
import { useTables } from '../../../sandbox/tables/useTables';
import { PaiHangData, Ranking } from '../PaiHangData';
import { askRanking } from './askRanking';
import { PaiHangEvent } from './PaiHangEvents';

let game: TestGame;

beforeAll(async () => {
  useTables();
  game = await TestGame.start();
  await game.login();
});
afterAll(() => game.stop());

test('each ranking keeps its own players, also after a quick change and a refusal', async () => {
  // Two rankings are asked for at once and a third right after, so their answers could get mixed
  // up.
  const [power, level] = [askRanking(Ranking.power), askRanking(Ranking.level)];
  await game.tell(new PaiHangEvent({ type: Ranking.campaign }));
  const first = [power, level].map(({ rows }) => rows()[0]!.value);
  // The limits lie far apart, so swapped lists would fail both checks.
  expect(first[0]).toBeGreaterThan(100_000);
  expect(first[1]).toBeLessThan(200);
  expect(power.own()).toMatchObject({ rank: power.rows().length });

  const before = power.rows();
  game.server.fail('WAR_RANK', 100141);
  await game.tell(new PaiHangEvent({ type: Ranking.power }));
  // `toBe` compares identity: the refused request must not even replace the array.
  expect(power.rows()).toBe(before);
  expect(PaiHangData.instance.of(Ranking.realm)).toEqual({ list: [] });
});
