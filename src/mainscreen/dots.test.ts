/*
 * Checks that red dots are worked out rarely and quickly. The first test watches
 * `whenDotsMayChange` with a bare rectangle and a counting function; the second logs a rich player
 * in to the sandbox server and times real screens. Both raise `HongDianData.update` and then run
 * the clock for 200 ms, past the 150 ms of gathering.
 */
import { afterAll, beforeEach, expect, test, vi } from 'vitest';
import { equipment } from '../../sandbox/server/bag/equipment';
import { heroes, newHero } from '../../sandbox/server/heroes/roster';
import { players } from '../../sandbox/server/Player';
import { TestGame } from '../../sandbox/server/testGame';
import { readRows } from '../../sandbox/tables/pack';
import { useTables } from '../../sandbox/tables/useTables';
import { Common } from '../core/Common';
import { RmList } from '../core/net/RmList';
import { clock, Rect, Stage } from '../engine';
import { RoleData } from '../heroes/RoleData';
import { BottomUiModule } from './bars/BottomUiModule';
import { HomePanel } from './city/HomePanel';
import { whenDotsMayChange } from './dots';
import { HongDianData } from './HongDianData';
import { MainScenePanel } from './scene/MainScenePanel';

let game: TestGame | undefined;

beforeEach(() => {
  Common.stage = new Stage();
});
// `game` is still undefined if the second test did not run or failed to start.
afterAll(() => game?.stop());

test('several changes at once make a screen look once, and only while it is on the stage', () => {
  const screen = new Rect(1, 1);
  const look = vi.fn();
  const raise = () => {
    for (let i = 0; i < 10; i++) HongDianData.instance.update++;
    clock.run(200);
    // The total since the start, not the calls of this burst, so ten changes must add exactly one.
    return look.mock.calls.length;
  };
  const soon = whenDotsMayChange(screen, look);
  expect(raise()).toBe(0);
  Common.stage.addChild(screen);
  expect(look).toHaveBeenCalledOnce();
  expect([raise(), raise()]).toEqual([2, 3]);
  // Leaves a call pending; removing the screen must cancel it, so the total stays at 3.
  soon();
  Common.stage.removeChild(screen);
  expect(raise()).toBe(3);
});

test('the red dots of a player with hundreds of heroes cost no frame', async () => {
  useTables();
  game = await TestGame.start();
  const player = players.add('collector');
  const [ids, pieces] = ['hero_list', 'equip'].map((table) => readRows(table).map(({ id }) => Number(id)));
  const all = Array.from({ length: 300 }, (_, i) => i);
  // Heroes come before the equipment, whose `belongPid` needs their ids. The remainder starts the
  // table again when it has fewer than 300 rows.
  heroes(player).push(...all.map((i) => newHero(ids![i % ids!.length]!)));
  const fresh = { enhanceLv: 1, enhanceLvExp: 0, lockState: 0 as const, rdmAttr: {} };
  const piece = (i: number) => ({ id: 9000 + i, itemId: pieces![i % pieces!.length]!, ...fresh });
  // Spreads the 300 pieces over the first ten heroes, 30 each.
  equipment(player).push(...all.map((i) => ({ ...piece(i), belongPid: heroes(player)[i % 10]!.id })));
  await game.login('collector');
  await game.ask(RmList.WAR_TIME);
  expect(RoleData.instance.heroList.length).toBeGreaterThan(300);

  for (const screen of [new MainScenePanel(), new HomePanel(), new BottomUiModule()])
    Common.stage.addChild(screen);
  // Lets the work of opening the screens finish, so that it is not measured.
  clock.run(2000);
  const times = Array.from({ length: 20 }, () => {
    HongDianData.instance.update++;
    const start = performance.now();
    clock.run(200);
    return performance.now() - start;
  });
  // Without the comparison, numbers would be sorted as text, with 10 before 9.
  times.sort((a, b) => a - b);
  // It takes one of the quickest, because the machine may be busy. On a slower phone it must still fit into a frame.
  expect(times[4]).toBeLessThan(8);
});
