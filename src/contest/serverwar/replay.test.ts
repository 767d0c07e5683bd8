/*
 * Runs a sandbox game to check that a fight report starts a battle only while the player still
 * looks at the place they asked from. One game with one entered player serves the whole file. The
 * test loads the war and then the fights of the current team, picks the first fight, and tells the
 * report event twice: once as if the player had gone, once with the real check.
 */
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { moveTo } from '../../../sandbox/server/clock';
import { TestGame } from '../../../sandbox/server/testGame';
import { WarData } from '../../battle/WarData';
import { WarType } from '../../battle/WarType';
import { Common } from '../../core/Common';
import { CountryWarController } from './CountryWarController';
import { CountryWarData } from './CountryWarData';
import { CountryWarEvent, CountryWarGameEvent, CountryWarReportEvent } from './CountryWarEvents';

let game: TestGame;
beforeAll(async () => {
  game = await TestGame.start();
  moveTo(3, '20:05');
  await game.enter('veteran');
  CountryWarController.listen();
});
afterAll(() => game.stop());

test('a fight from the list plays only if the player is still waiting for it', async () => {
  const war = CountryWarData.instance;
  const shown = vi.spyOn(Common.scene, 'showScene').mockImplementation(() => {});
  await game.tell(new CountryWarEvent());
  await game.tell(new CountryWarGameEvent({ teamId: war.getNowTeamId() }));
  const [first] = war.fightTeamGroup;
  war.set5Report(first!.idx, first!.reportId);
  // `whereabouts` returns a function, so the stub must return one too; its `false` means that the
  // player has moved on.
  const left = vi.spyOn(Common.ui, 'whereabouts').mockReturnValue(() => false);
  await game.tell(new CountryWarReportEvent());
  expect([WarData.instance.warType, shown.mock.calls.length]).toEqual([0, 0]);
  left.mockRestore();
  // The fight is not picked again, so the refused report must have left the choice in place. Calls
  // add up over the test: 1 here means that the first attempt showed no scene.
  await game.tell(new CountryWarReportEvent());
  expect([WarData.instance.warType, shown.mock.calls.length]).toEqual([WarType.TYPE15, 1]);
});
