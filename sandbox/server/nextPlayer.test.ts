/*
 * Logs in a poor account, a rich one and the poor one again, and compares the client's state after
 * both poor logins, so that nothing of the rich player may stay behind.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { RoleData } from '../../src/heroes/RoleData';
import { clientState, plain } from './clientState';
import { TestGame } from './testGame';

let game: TestGame;

beforeAll(async () => {
  game = await TestGame.start();
});
afterAll(() => game.stop());

test('a login after a rich player leads to the same state as one after a fresh start', async () => {
  await game.enter('poor');
  const fresh = clientState();
  await game.enter('veteran');
  expect(RoleData.instance.power).toBeGreaterThan(100_000);
  await game.enter('poor');
  const after = clientState();
  // Classes that came into use only later are compared with a newly made object.
  for (const type of after.keys()) if (!fresh.has(type)) fresh.set(type, plain(new type()));
  const named = (state: typeof after) =>
    Object.fromEntries([...state].map(([type, all]) => [type.name, all]));
  expect(named(after)).toEqual(named(fresh));
});
