/*
 * Tests the races against a sandbox server: the red dots of the tasks, the limit on repeated
 * requests, and replies without data. The game starts once and one player logs in for all tests,
 * so state carries over and their order matters. Changes made through the server are awaited with
 * `settle` before client state is read.
 */
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { endActivity } from '../../../../sandbox/server/activities';
import { did } from '../../../../sandbox/server/deeds';
import { players } from '../../../../sandbox/server/Player';
import { TestGame } from '../../../../sandbox/server/testGame';
import { useTables } from '../../../../sandbox/tables/useTables';
import { Common } from '../../../core/Common';
import { dispatch } from '../../../core/mvc/MvcEventDispatcher';
import { FunDefinition } from '../../../core/tables/FunVo';
import { KaifuHdData } from '../KaifuHdData';
import { KaifuHd2rankEvent, Race } from '../KaifuHdEvents';
import { RaceStandings } from './RaceStandings';
import { raceSections, races, raceTasksWait } from './races';

let game: TestGame;

beforeAll(async () => {
  useTables();
  for (const fun of Object.values(FunDefinition.instance.list)) fun!.condition = '';
  game = await TestGame.start();
  await game.login('racer');
});
afterAll(() => game.stop());

// The five dots are three races, which have none, then the two task sections. Recruiting lights
// the last one, of kind 215. Ending that event puts it out again, because a claimable task counts
// only while its event runs.
test('only the tasks of running events light a red dot', async () => {
  const player = players.of('racer')[0]!;
  const dots = () => raceSections().map(({ dot }) => !!dot?.());
  expect(raceTasksWait()).toBe(false);
  did(player, 'recruit', 15);
  await game.settle();
  expect([dots(), raceTasksWait()]).toEqual([[false, false, false, false, true], true]);
  endActivity(player, 215);
  await game.settle();
  expect([dots()[4], raceTasksWait()]).toEqual([false, false]);
});

// The rise of `timeUpdate1` counts the answered requests. The second visit to the tower falls
// within the minute, so three pages give 2. `outdateRaces` makes the tower stale again, which
// gives 1.
test('a race is requested at most once a minute, and again when the page opens', async () => {
  const [tower, campaign] = races.map((row) => new RaceStandings(row)) as [RaceStandings, RaceStandings];
  const updates = async (...pages: RaceStandings[]) => {
    const before = KaifuHdData.instance.timeUpdate1;
    for (const page of pages) {
      page.create();
      await game.settle();
    }
    return KaifuHdData.instance.timeUpdate1 - before;
  };
  expect(await updates(tower, campaign, tower)).toBe(2);
  KaifuHdData.instance.outdateRaces();
  expect(await updates(tower)).toBe(1);
});

test('a race without a list shows nobody, and known standings are kept', async () => {
  const { instance: hd } = KaifuHdData;
  // Answers every request at once with success but no data, so the checks need no `settle`.
  const request = vi.spyOn(Common.service, 'request').mockImplementation(({ callback }) => {
    callback?.call(undefined as never, true, undefined, undefined as never);
  });
  for (const type of [Race.power, Race.tower]) dispatch(new KaifuHd2rankEvent({ type }));
  request.mockRestore();
  expect(hd.raceOf(Race.power)?.list).toEqual([]);
  // Nothing in this test loads a tower list, so it must have been filled before. The empty reply
  // must not erase it.
  expect(hd.raceOf(Race.tower)?.list.length).toBeGreaterThan(0);
});
