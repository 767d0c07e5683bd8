/*
 * Plays the realm's map against a sandbox server: a test taps a point, waits for a server message,
 * moves the clock and then checks both the data and the cells. The tests share one game, one
 * window and one player, so their order matters. The first three work on the run that the player
 * starts with, and the last two set up their own state by console commands.
 */
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { command } from '../../../sandbox/server/console';
import { players } from '../../../sandbox/server/Player';
import { TestGame } from '../../../sandbox/server/testGame';
import { tap } from '../../../test/tap';
import { Constants } from '../../core/Constants';
import { RmList } from '../../core/net/RmList';
import { clock } from '../../engine';
import { ShowRwPanel } from '../../ui/popups/ShowRwPanel';
import { MiJingData } from './MiJingData';
import type { MiJingModule } from './MiJingModule';
import { MiJingRender } from './MiJingRender';
import { PointKind } from './MiJingWfDefinition';

let game: TestGame;
/**
 * The second test opens the window anew and assigns it here, so helpers must read this variable at
 * each call and not keep the old window.
 */
let window: MiJingModule;
const realm = () => MiJingData.instance;
/**
 * The stub keeps the reward popup closed and counts its calls. The count runs on from test to test
 * unless it is cleared.
 */
const rewards = vi.spyOn(ShowRwPanel.instance, 'show').mockImplementation(() => {});

beforeAll(async () => {
  game = await TestGame.start();
  await game.enter('veteran');
  window = await game.open<MiJingModule>(Constants.UI_ID_COPY);
  await game.settle();
});
afterAll(() => game.stop());

/**
 * The filter keeps the points alone, whatever else is a child of the group.
 */
const cells = () => window.map.points.children.filter((child) => child instanceof MiJingRender);

/** Scrolls to the first open point of a kind, and sends the player there. */
function sendTo(kind: PointKind): MiJingRender {
  // At least one open point of the kind must exist, or reading `cell.x` below throws.
  const cell = cells().find(({ vo, visible }) => visible && vo?.type.id === kind) as MiJingRender;
  const { bar } = window.map;
  clock.run(400);
  // A cell at 900, 1200 gives a scroll of 600, 700, which puts it 300 from the left and 500 from
  // the top of the map.
  Object.assign(bar, { scrollH: cell.x - 300, scrollV: cell.y - 500 });
  tap(cell);
  return cell;
}

test('clouds cover all points where the player cannot go yet', () => {
  const open = cells().filter(({ visible }) => visible);
  // Both lists are sorted because the order of the cells need not match the order of the set.
  expect(open.map(({ vo }) => vo!.pos.id).sort()).toEqual([...realm().posList1].sort());
  // A point and its cloud must differ in visibility: one of them shows, not both and not neither.
  expect(cells().every(({ visible, cloud }) => cloud.visible !== visible)).toBe(true);
});

test('a player who closes the window during a walk meets nobody', async () => {
  const { pos } = sendTo(PointKind.chest).vo!;
  await game.ask(RmList.WAR_TIME);
  expect(realm().posID).toBe(pos.id);
  // The server has already moved the player, but the walk on the screen has not ended. Closing the
  // window now must leave the chest unopened.
  window.hide();
  await game.settle(4);
  expect(realm().getShJian(pos.id)?.id).toBe(PointKind.chest);
  window = await game.open<MiJingModule>(Constants.UI_ID_COPY);
  await game.settle();
  // This has to find the same chest again, because the last check uses the id kept from the first
  // walk.
  sendTo(PointKind.chest);
  await game.settle(4);
  expect(realm().getShJian(pos.id)?.id).toBe(PointKind.done);
});

test('a monster is shown until it disappears in a cloud of dust', async () => {
  rewards.mockClear();
  const cell = sendTo(PointKind.monster);
  const figure = cell.pic.source;
  // The fight is over once `effChange` is set. Until then, each round waits for a server message
  // and moves the clock by 100.
  while (!realm().effChange) {
    await game.ask(RmList.WAR_TIME);
    clock.run(100);
  }
  expect(cell.pic.source).toBe(figure);
  clock.run(1000);
  expect(cell.pic.source).toBe('');
  expect(rewards).toHaveBeenCalledExactlyOnceWith(realm().reward);
});

test('without a run the chapters are shown, and the next run has a map of its own', async () => {
  command(players.of('veteran')[0]!, 'realm');
  await game.settle(3);
  // Comparing one array shows all three values together when the test fails.
  expect([window.run.visible, window.chapters.visible, window.list.cells.length]).toEqual([false, true, 4]);
  command(players.of('veteran')[0]!, 'realm|2 1');
  await game.settle(3);
  expect([window.run.visible, window.map.bg.source]).toEqual([true, '263_map1_jpg']);
  // A cell left visible from the earlier run would make this count too high.
  expect(cells().filter(({ visible }) => visible).length).toBe(realm().posList1.size);
});

test('walking on during a search does not start the next event before the player arrives', async () => {
  command(players.of('veteran')[0]!, 'realm|3 1 10');
  await game.settle(3);
  const place = sendTo(PointKind.search).vo!.pos.id;
  await game.ask(RmList.WAR_TIME);
  clock.run(100);
  const chest = cells().find(({ vo, visible }) => visible && vo?.type.id === PointKind.chest)!.vo!.pos.id;
  // The path crosses the chest after one step and ends on it after three. At 650 the player is
  // still walking, so the chest must still be there.
  realm().takeWalk({ tarId: chest, obstacle: PointKind.chest, path: [place, chest, place, chest] });
  clock.run(650);
  await game.ask(RmList.WAR_TIME);
  expect(realm().getShJian(chest)?.id).toBe(PointKind.chest);
});
