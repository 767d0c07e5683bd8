/*
 * Plays one step of the courtyard against a test game and checks the order in which two popups
 * appear. The game is started once, entered as a prepared player and stopped at the end. The test
 * reads the state, dispatches a single event, then compares the data and the open popups before
 * and after the rewards are dismissed.
 */
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { TestGame } from '../../../sandbox/server/testGame';
import { Constants } from '../../core/Constants';
import { ShowRwPanel } from '../../ui/popups/ShowRwPanel';
import { BackyardData } from './BackyardData';
import { Backyard6505Event } from './BackyardEvents';
import { bydLvUpPanel } from './popups/bydLvUpPanel';

let game: TestGame;
beforeAll(async () => {
  game = await TestGame.start();
  await game.enter('veteran');
});
afterAll(() => game.stop());

test('the gifts of the last guests show first, then the new level of their building', async () => {
  await game.open(Constants.UI_ID_BACKYARD);
  await game.settle();
  const yard = BackyardData.instance;
  // Looks for a service of building 1 with finished guests, since the event needs guests whose
  // gifts are due.
  const type = yard.typesOf(1).find((one) => yard.doneAt(one).length > 0) ?? 0;
  // Level and chances are read before the event, because `yard` is the shared instance that the
  // answer changes.
  const level = yard.levelOf(1);
  const { most } = yard.chances;
  await game.tell(new Backyard6505Event({ group: 1, type }));
  await game.settle();
  // The level has already risen in the data while its popup still waits behind the rewards.
  expect([yard.levelOf(1), ShowRwPanel.instance.isOpen, bydLvUpPanel.instance.isOpen]).toEqual([
    level + 1,
    true,
    false,
  ]);
  // The chances are asked for up to a second later, if another counter was asked for just before.
  await vi.waitFor(async () => {
    // Settles again on each try, so that a late answer can arrive before the comparison.
    await game.settle(1);
    expect(yard.chances.most).toBe(most + 1);
  });
  // Dismissing the rewards is what lets the level popup open. Its opening can involve modules
  // loaded on demand, so these are awaited before the check.
  ShowRwPanel.instance.back();
  await vi.dynamicImportSettled();
  await game.settle();
  expect([ShowRwPanel.instance.isOpen, bydLvUpPanel.instance.isOpen]).toEqual([false, true]);
  // Waits for imports that are still running, so that they finish before `afterAll` stops the
  // game.
  await vi.dynamicImportSettled();
});
