import { afterAll, beforeAll, expect, test } from 'vitest';
import { TestGame } from '../../../sandbox/server/testGame';
import { Common } from '../../core/Common';
import type { CountryGhInfos } from '../CountryData';
import { CountryEvent, CountryGhJrEvent, CountryGhSsEvent } from '../CountryEvents';
import { CountryList } from './CountryList';

let game: TestGame;

beforeAll(async () => {
  game = await TestGame.start();
  await game.login('newcomer');
});
afterAll(() => game.stop());

test('who is refused by a guild that he has searched for still sees what he has found', async () => {
  const guilds = Common.stage.addChild(new CountryList());
  const shown = () => guilds.list.collection?.source as CountryGhInfos[];
  await game.tell(new CountryEvent());
  const all = shown().length;
  await game.tell(new CountryGhSsEvent({ name: shown()[0]!.name }));
  expect([all, shown().length]).toEqual([10, 1]);
  game.server.fail('WAR_GONGHUIJIARU', 100406);
  await game.tell(new CountryGhJrEvent({ id: shown()[0]!.idStr }));
  await game.settle();
  expect(shown().length).toBe(1);
  guilds.btn3.emit('tap');
  await game.settle();
  expect(shown().length).toBe(all);
});
