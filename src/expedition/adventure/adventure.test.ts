/*
 * Plays the adventure board against a sandbox server and checks the client's state after each
 * answer. One game and one `MaoXianData` instance serve all the tests, so the order counts: the
 * pet on square 1 is reached after square 6 was cleared, for example. Random numbers and time are
 * steered where a result depends on them.
 */
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { letPass } from '../../../sandbox/server/clock';
import { TestGame } from '../../../sandbox/server/testGame';
import { Constants } from '../../core/Constants';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { RmList } from '../../core/net/RmList';
import { SocketService } from '../../core/net/SocketService';
import { clock } from '../../engine';
import { ShowRwPanel } from '../../ui/popups/ShowRwPanel';
import { VipData } from '../../ui/tries/VipData';
import type { Module } from '../../ui/window/Module';
import { MaoXianBZHPanel } from './MaoXianBZHPanel';
import { around, beside, Kind, MaoXianData, SquareState } from './MaoXianData';
import { MaoXianChongZhEvent, MaoXianEvent, MaoXianTanSEvent } from './MaoXianEvents';
import { MaoXianPanel } from './MaoXianPanel';

const board = MaoXianData.instance;

// Three corners of a board five squares wide, where the index is row * 5 + column. Square 4 ends
// the first row, so 5 is not its neighbour although the numbers adjoin. Square 34 ends the seventh
// row.
test.each([
  [0, [1, 5], [1, 5, 6]],
  [4, [3, 9], [3, 8, 9]],
  [34, [33, 29], [28, 29, 33]],
])('finds the squares beside and around square %i', (index, sides, all) => {
  // Both sides go through the same sort, so the order in which `beside` lists the squares does not
  // matter.
  expect(beside(index).sort()).toEqual([...sides].sort());
  expect(around(index).sort((a, b) => a - b)).toEqual(all);
});

let game: TestGame;
beforeAll(async () => {
  game = await TestGame.start();
  await game.enter('veteran');
  await game.tell(new MaoXianEvent());
});
afterAll(() => game.stop());

/**
 * Asks for a step and lets the game settle, so that the expectations after it see the answer
 * applied.
 */
async function go(gridId: number): Promise<void> {
  await game.tell(new MaoXianTanSEvent({ gridId }));
  await game.settle();
}

test('a step costs energy and leads only to squares beside cleared ones', async () => {
  const before = board.tilinum;
  const [near] = board.reachable;
  await go(near!);
  // A step costs 5 and a spring gives 15. From 50, a plain square leaves 45 and a spring leaves
  // 60.
  expect([board.here, board.tilinum]).toEqual([
    near,
    before - 5 + (board.kindOf(near!) === Kind.spring ? 15 : 0),
  ]);
  await go(34);
  expect(board.here).toBe(near);
});

test('a probe shows the squares around it, and a monster stays when the player steps back', async () => {
  await go(6);
  expect(board.kindOf(6)).toBe(Kind.probe);
  // Square 10 touches 6 only at a corner, so this also proves that a probe reaches the squares of
  // `around`, not just those of `beside`.
  expect([board.stateOf(6), board.stateOf(10)]).toEqual([SquareState.cleared, SquareState.seen]);
  await go(8);
  expect([board.kindOf(8), board.stateOf(8)]).toEqual([Kind.strong, SquareState.entered]);
  // The monster blocks the way.
  expect(board.reachable.has(9)).toBe(false);
  dispatch(new MaoXianChongZhEvent({ gridId: 8 }));
  await game.settle();
  // Stepping back turns the square from entered to seen, and it stays reachable, so the player can
  // return to the monster.
  expect([board.stateOf(8), board.reachable.has(8)]).toEqual([SquareState.seen, true]);
});

test('a pet can be tried only once, and the reward shows even after the popup was closed', async () => {
  // Adds up one field over all kinds of pets, so the test need not know which kind lies on square
  // 1.
  const sumOf = (field: 'caught' | 'count') => board.pets.reduce((sum, pet) => sum + pet[field], 0);
  const [caught, lying] = [sumOf('caught'), sumOf('count')];
  // The pet will get away.
  const chance = vi.spyOn(Math, 'random').mockReturnValue(0.999);
  await go(1);
  expect(board.kindOf(1)).toBe(Kind.pet);
  const popup = MaoXianBZHPanel.instance;
  popup.show(1);
  // This button uses no bait. With bait some pets are always caught.
  popup.btn.emit('tap');
  await vi.waitFor(async () => {
    await game.ask(RmList.WAR_TIME);
    expect(board.stateOf(1)).toBe(SquareState.cleared);
  });
  // The cage has not shown the result yet.
  const again = vi.fn(() => ({}));
  // `again` would answer a second try. It must stay uncalled, because the first tap has used up
  // the one try for this pet.
  game.server.next('WAR_MAOXIANGEZI', again);
  SocketService.cdtimeList.clear();
  popup.btn0.emit('tap');
  popup.close();
  await vi.waitFor(async () => {
    await game.settle();
    expect([popup.isOpen, ShowRwPanel.instance.isOpen]).toEqual([false, true]);
  });
  // Restored before the expectations, so that a failure in them does not leave `Math.random` fixed
  // for later tests.
  chance.mockRestore();
  expect(again).not.toHaveBeenCalled();
  expect([sumOf('caught'), sumOf('count')]).toEqual([caught, lying - 1]);
  await game.tell(new MaoXianEvent());
  // The board is loaded afresh here, so the server's tally has to agree with the one the client
  // had: one pet fewer lying, none more caught.
  expect([sumOf('caught'), sumOf('count')]).toEqual([caught, lying - 1]);
});

test('a player who leaves on the way to a chest still sees its reward', async () => {
  const won = () => ShowRwPanel.instance.reward.length;
  // The popup is shared and may still hold the reward of an earlier test. Emptied, its length
  // counts only what the chest gives.
  ShowRwPanel.instance.reward = [];
  const window = await game.open<Module>(Constants.UI_ID_YEWAI, 2);
  await vi.waitUntil(() => window.children.some((part) => part instanceof MaoXianPanel));
  await game.settle();
  const chest = Object.values(board.mapInfo).find((grid) => grid?.eventType === Kind.chest)!;
  // Puts the player on the chest without a request. The raised `tanSupdate` then tells the open
  // panel of the step.
  board.here = chest.id;
  board.tanSupdate++;
  clock.run(50);
  // After this short time the reward must still be held back. Otherwise hiding the window below
  // would prove nothing.
  expect(won()).toBe(0);
  window.hide();
  clock.run(1000);
  expect(won()).toBeGreaterThan(0);
  ShowRwPanel.instance.back();
});

test('opening the board loads how much energy can be bought', async () => {
  await game.open(Constants.UI_ID_SHENCHONG);
  await vi.waitFor(async () => {
    await game.settle();
    // 20 is the counter that `feature` registers as `vip: 20`.
    expect(VipData.instance.getMaxBuyTimes(20)).toBeGreaterThan(0);
  });
});

test('energy comes point by point while the board is closed, up to its limit', async () => {
  board.tilinum = 20;
  const next = board.nextPoint;
  letPass({ minutes: 11 });
  await game.tell(new MaoXianEvent());
  expect(board.nextPoint).not.toBe(next);
  letPass({ days: 2 });
  await game.tell(new MaoXianEvent());
  // Two days are more than enough to fill the energy, so it stops at 100, and `nextPoint` is 0
  // because no further point is due.
  expect([board.tilinum, board.nextPoint]).toEqual([100, 0]);
});

test('on a new board the player goes on from the current square, even if nothing marks it', () => {
  // `mapInfo` has no entry for square 2, where the player stands. Its neighbours 1, 3 and 7 must
  // be reachable all the same.
  board.load({
    level: 1,
    location: 2,
    energy: 9,
    mapInfo: { 32: { id: 32, eventType: Kind.boss, eventId: 1 } },
  });
  expect([...board.reachable].sort()).toEqual([1, 3, 7]);
});
