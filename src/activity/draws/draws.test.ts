/*
 * Plays draws on a real page against the sandbox server, then checks the counting and the geometry
 * of the ring on their own. The first two tests share the page and the server's counts, so the
 * second continues with the tickets the first has left. The reward list of ShowRwPanel shows
 * whether prizes were revealed, and it is emptied by hand between the steps.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { activity, beginActivity } from '../../../sandbox/server/activities';
import { type Player, players } from '../../../sandbox/server/Player';
import { TestGame } from '../../../sandbox/server/testGame';
import { useTables } from '../../../sandbox/tables/useTables';
import { Common } from '../../core/Common';
import { RmList } from '../../core/net/RmList';
import { clock, Stage, TouchInput } from '../../engine';
import { ShowRwPanel } from '../../ui/popups/ShowRwPanel';
import { ActivityData } from '../ActivityData';
import { timedEvents } from '../timed/events';
import { DrawCommand, DrawEvent } from './DrawCommand';
import { DrawData } from './DrawData';
import type { DrawPage } from './DrawPage';
import { ringPlaces, walkOf } from './ring';

const WHEEL = 56;
const stage = new Stage();
let game: TestGame;
let player: Player;
let page: DrawPage;

const won = () => ShowRwPanel.instance.reward.length;
/**
 * Reads the counts on the server, not the client's copy in ActivityData.
 */
const state = () => activity(player, WHEEL)!;

beforeAll(async () => {
  useTables();
  Common.stage = stage;
  stage.addChild(Common.uiLayer);
  game = await TestGame.start();
  await game.login('draws');
  player = players.of('draws')[0]!;
  // With 9 draws used, the single draw of the first test makes it 10, after which the first chest
  // is expected to open.
  beginActivity(player, WHEEL, { useCnt: 9, cnt: 7 });
  await game.settle();
  const event = timedEvents.find(({ tab }) => tab === 9)!;
  page = new (await event.page())(event) as DrawPage;
  stage.addChild(page);
  page.create();
});
afterAll(() => game.stop());

test('a draw plays once, even if the page redraws, and a chest can be opened once enough draws are used', async () => {
  page.btn.emit('tap');
  // Waiting for the answer to a further request gives the reply to the draw time to arrive.
  await game.ask(RmList.WAR_TIME);
  expect(page.spot.visible).toBe(true);
  expect([state().useCnt, state().cnt]).toEqual([10, 6]);
  const chest = page.chests.cells[0]!;
  page.chests.emit(new TouchInput('tap', chest, 0, 0, 0));
  await game.ask(RmList.WAR_TIME);
  expect(ShowRwPanel.instance.reward.map(({ name }) => name)).toEqual(['元宝']);
  ShowRwPanel.instance.reward = [];
  // Outlasts the longest walk: with 9 prizes the light may need 54 steps, which take 28 * 90 + 25
  // * 150 + 600 = 6870 ms.
  clock.run(7000);
  expect([page.spot.visible, won()]).toEqual([false, 1]);
  ShowRwPanel.instance.reward = [];
  // Redrawing calls play() again, which must find nothing left to take.
  page.create();
  clock.run(7000);
  expect(won()).toBe(0);
});

test('leaving during a draw shows the prizes at once', async () => {
  ShowRwPanel.instance.reward = [];
  const parts = page.numChildren;
  // Six tickets are left and this button uses five. If the next tap were sent too, none would
  // remain.
  page.btn0.emit('tap');
  page.btn.emit('tap');
  await game.ask(RmList.WAR_TIME);
  // The second tap was ignored while the first draw was unanswered.
  expect(state().cnt).toBe(1);
  expect(won()).toBe(0);
  stage.removeChild(page);
  expect(won()).toBeGreaterThan(0);
  // The lights around the prizes are gone as well.
  expect(page.numChildren).toBe(parts);
  ShowRwPanel.instance.back();
  stage.addChild(page);
  page.create();
  clock.run(3000);
  expect(won()).toBe(0);
});

test.each([
  ['', 12, 4],
  [' that the server has already pushed', 13, 3],
])('a draw%s counts once', (_, useCnt, cnt) => {
  ActivityData.instance.actList[WHEEL] = { endTime: 0, useCnt, cnt };
  // `used` is 12, so a count of 12 is raised by this reply, while 13 means the push came first and
  // both numbers stay.
  const draw = { activity: WHEEL, times: 1, used: 12, request: RmList.RIBENZHUANPAN_DRAW, payload: {} };
  new DrawCommand().done([], new DrawEvent(draw));
  expect(ActivityData.instance.actList[WHEEL]).toMatchObject({ useCnt: 13, cnt: 3 });
});

test('a prize that is not on the wheel is still shown', () => {
  ShowRwPanel.instance.reward = [];
  DrawData.instance.tell(WHEEL, [2018_00]);
  // No cell matches this prize, so it is revealed after 0 ms instead of the usual shine.
  clock.run(100);
  expect(won()).toBeGreaterThan(0);
});

test('prizes stand around the edge, and the light stops on the one that was won', () => {
  for (const count of [8, 9, 10, 12, 14]) {
    const places = ringPlaces(count, 500, 400);
    expect(new Set(places.map(({ x, y }) => `${x} ${y}`)).size).toBe(count);
    // A cell is 90 wide, so the far edges lie at 500 - 90 = 410 and 400 - 90 = 310.
    expect(places.every(({ x, y }) => x === 0 || y === 0 || x === 410 || y === 310)).toBe(true);
    // The first step lights place 0, hence the minus one: for 8 prizes there are 44 steps, and 43
    // % 8 = 3.
    expect((walkOf(3, count).length - 1) % count).toBe(3);
  }
});
