/*
 * Plays a guild search against a test server and checks what stays in the list when an application
 * is refused. The steps build on each other, and the last one compares with the count taken at the
 * start.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { TestGame } from '../../../sandbox/server/testGame';
import { Common } from '../../core/Common';
import type { CountryGhInfos } from '../CountryData';
import { CountryEvent, CountryGhJrEvent } from '../CountryEvents';
import { CountryList } from './CountryList';

let game: TestGame;

beforeAll(async () => {
  game = await TestGame.start();
  await game.login('newcomer');
});
afterAll(() => game.stop());

test('search results stay after a refused application, unless the guild is gone', async () => {
  const guilds = Common.stage.addChild(new CountryList());
  const shown = () => guilds.list.collection?.source as CountryGhInfos[];
  await game.tell(new CountryEvent());
  const all = shown().length;
  guilds.text.text = shown()[0]!.name;
  guilds.btn2.emit('tap');
  await game.settle();
  expect([all, shown().length]).toEqual([10, 1]);
  const [{ idStr: id }] = shown() as [CountryGhInfos];
  // After code 100406 the guild found by the search stays in the list.
  game.server.fail('WAR_GONGHUIJIARU', 100406);
  await game.tell(new CountryGhJrEvent({ id }));
  await game.settle();
  expect(shown().length).toBe(1);
  game.server.fail('WAR_GONGHUIJIARU', 100141);
  // Set up before the application is sent, so that the search that follows code 100141 finds no
  // guild and empties the list.
  game.server.next('WAR_GONGHUISUOSUO', () => ({ countrys: [] }));
  await game.tell(new CountryGhJrEvent({ id }));
  await game.settle();
  expect(shown().length).toBe(0);
  guilds.btn3.emit('tap');
  await game.settle();
  expect(shown().length).toBe(all);
});
