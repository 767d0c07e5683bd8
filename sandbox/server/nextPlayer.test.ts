import { afterAll, beforeAll, expect, test } from 'vitest';
import { Data } from '../../src/core/mvc/Data';
import { allMade } from '../../src/core/util/only';
import { RoleData } from '../../src/heroes/RoleData';
import { LoginData } from '../../src/login/LoginData';
import { TestGame } from './testGame';

let game: TestGame;

beforeAll(async () => {
  game = await TestGame.start();
});
afterAll(() => game.stop());

/**
 * Clocks and what grows by them, such as the counts of the festivals' tasks (`sc`), tokens, dice, counters for watchers, the flags of the day, which belong to the phone,
 * the cities of the realm, which are the same for all players, and with which push a line came.
 */
const DIFFERENT =
  /^cities$|^command$|^sc$|time|offlineReward|token|told|heard|end$|due|mapPos|^_.*(update|change|note)|^isTrue\d/i;

function plain(data: Data): object {
  const known = (field: string, value: unknown) => {
    if (DIFFERENT.test(field)) return undefined;
    // In which order the answers came is chance.
    return value instanceof Map || value instanceof Set ? [...value].sort() : value;
  };
  return JSON.parse(JSON.stringify({ ...data, listeners: undefined }, known));
}

/** What the client knows of the player, by the classes that know it. */
function allState(): Map<new () => Data, object> {
  const ofPlayers = allMade(Data).filter((data) => !(data instanceof LoginData));
  return new Map(ofPlayers.map((data) => [data.constructor as new () => Data, plain(data)]));
}

test('who logs in after a rich player finds what he found after a fresh start', async () => {
  await game.enter('poor');
  const fresh = allState();
  await game.enter('veteran');
  expect(RoleData.instance.power).toBeGreaterThan(100_000);
  await game.enter('poor');
  const after = allState();
  for (const type of after.keys()) if (!fresh.has(type)) fresh.set(type, plain(new type()));
  const named = (state: typeof after) =>
    Object.fromEntries([...state].map(([type, all]) => [type.name, all]));
  expect(named(after)).toEqual(named(fresh));
});
