import { afterAll, beforeAll, expect, test } from 'vitest';
import { letPass } from '../../sandbox/server/clock';
import { TestGame } from '../../sandbox/server/testGame';
import { useTables } from '../../sandbox/tables/useTables';
import { offered } from '../core/features';
import { dispatch } from '../core/mvc/MvcEventDispatcher';
import { RoleData } from '../heroes/RoleData';
import { waitsAt } from '../mainscreen/dots';
import { CountryJxData, hallProgress } from './affairs/CountryJxData';
import { CountryData, Post } from './CountryData';
import { CountryEvent, CountryGhChyEvent2, CountryGhGgChangeEvent } from './CountryEvents';
import { CountryWorkData, JobState } from './work/CountryWorkData';

let game: TestGame;
const guild = () => CountryData.instance;

beforeAll(async () => {
  useTables();
  game = await TestGame.start();
});
afterAll(() => game.stop());

async function enter(name: string): Promise<void> {
  await game.login(name);
  RoleData.instance.dungeonId = 200;
  await game.tell(new CountryEvent());
  await game.settle();
}

test('a leader learns of his guild, who wants to join it, and his jobs', async () => {
  await enter('veteran');
  expect(guild()).toMatchObject({ post: Post.leader, addGhBol: false, countrylv: 6 });
  expect(guild().jrghList.length).toBe(8);
  expect([1, 2, 3].map((hall) => CountryWorkData.instance.stateOf(hall as 1))).toEqual([
    JobState.running,
    JobState.done,
    JobState.idle,
  ]);
  expect(CountryJxData.instance.getList()[0]!.id).toBe(5);
});

test('a job ends by the clock, whoever looks', async () => {
  letPass({ minutes: 51 });
  await game.settle();
  expect(CountryWorkData.instance.stateOf(1)).toBe(JobState.done);
});

test('who has left his guild is called by nothing of it', async () => {
  await enter('second');
  const rules = offered('dots').filter(([at]) => at === 'city.siege');
  expect(rules.length).toBeGreaterThan(3);
  dispatch(new CountryGhGgChangeEvent({ notice: 'x' }));
  await game.tell(new CountryGhChyEvent2());
  await game.tell(new CountryEvent());
  await game.settle();
  expect(guild()).toMatchObject({ addGhBol: true, ghggString: '', ghggStrBol: false, jrghList: [] });
  expect(guild().ghtime).toBeGreaterThan(0);
  expect(waitsAt('city.siege')).toBe(false);
});

test('what a hall is ahead of the others counts as its way to the next chest', () => {
  Object.assign(guild(), { medicineLv: 2, fishLv: 3, woodLv: 3, medicineExp: 30, fishExp: 10, woodExp: 0 });
  expect(hallProgress(1)).toEqual({ have: 30, need: 1000, full: false });
  expect(hallProgress(2)).toEqual({ have: 1010, need: 1000, full: false });
  Object.assign(guild(), { medicineLv: 5, fishLv: 5, woodLv: 5 });
  expect(hallProgress(2).full).toBe(true);
});
