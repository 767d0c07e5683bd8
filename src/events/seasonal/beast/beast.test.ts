/*
 * Plays the beast's requests against a test server and checks what the replies leave in
 * `YearShouData`. The tests share one login and one state, so their order matters: the second
 * compares the ranking with damage that the first has loaded.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { TestGame } from '../../../../sandbox/server/testGame';
import { useTables } from '../../../../sandbox/tables/useTables';
import { features } from '../../../app/install';
import { setFeatures } from '../../../core/features';
import { YearShouController } from './YearShouController';
import { held, YearShouData } from './YearShouData';
import { YearShouEvent, YearShouEvent1, YearShouPHEvent, YearShouRwEvent } from './YearShouEvents';

const beast = YearShouData.instance;
let game: TestGame;

beforeAll(async () => {
  useTables();
  setFeatures(features);
  game = await TestGame.start();
  await game.login('veteran');
  YearShouController.listen();
});
afterAll(() => game.stop());

test('a firecracker damages the beast and counts towards the chests, and each chest opens once', async () => {
  await game.tell(new YearShouEvent());
  const before = { hp: beast.hp, count: beast.jshNum };
  await game.tell(new YearShouEvent1({ type: 3 }));
  expect(beast).toMatchObject({ hp: before.hp - beast.shangHnum1, thrown: 3, jshNum: before.count + 3 });
  // The player started with four.
  expect(held(3)).toBe(3);
  // 800 is the regular damage expected of kind 3, so a different result must be a lucky hit.
  expect(beast.isLucky).toBe(beast.shangHnum1 !== 800);

  const waiting = () => beast.chests.filter((chest) => beast.waits(chest)).map(({ value }) => value);
  // Kind 1 moves the count up in small steps, so the loop stops at the chest for 30 before a later
  // one is reached.
  while (beast.jshNum < 30) await game.tell(new YearShouEvent1({ type: 1 }));
  expect(waiting()).toEqual([30]);
  // Index 1 has to be the chest for 30, since opening it must empty the list.
  await game.tell(new YearShouRwEvent({ id: beast.chests[1]!.id }));
  expect(waiting()).toEqual([]);
});

test('the ranking also contains the player, by their damage', async () => {
  await game.tell(new YearShouPHEvent());
  expect(beast.phlist.map(({ rank }) => rank).slice(0, 3)).toEqual([1, 2, 3]);
  expect(beast.mayVo?.value).toBe(beast.shangHnum);
});
