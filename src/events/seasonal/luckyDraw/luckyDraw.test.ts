/*
 * Plays the lucky draws against the sandbox server and checks state, prices, cards and page. All
 * tests share one game, one player and the data singletons, so their order matters: the first one
 * expects a player who has never prayed. Later tests set the fields they need with
 * `luck().change`, which alters the client's state and not the server's.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { activity, beginActivity, endActivity } from '../../../../sandbox/server/activities';
import { command } from '../../../../sandbox/server/console';
import { players } from '../../../../sandbox/server/Player';
import { TestGame } from '../../../../sandbox/server/testGame';
import { useTables } from '../../../../sandbox/tables/useTables';
import { features } from '../../../app/install';
import { setFeatures } from '../../../core/features';
import { dispatch } from '../../../core/mvc/MvcEventDispatcher';
import { Stage } from '../../../engine';
import { amountOf } from '../../../ui/cells/things';
import { feature } from './feature';
import { GoodLuckData } from './GoodLuckData';
import { GoodLuckChaXEvent, GoodLuckEvent, GoodLuckRWEvent } from './GoodLuckEvents';
import { GoodLuckPanel } from './GoodLuckPanel';
import type { GoodLuckPanel1 } from './GoodLuckPanel1';
import { GoodLuckChaXCommand } from './goodLuckCommands';

const luck = () => GoodLuckData.instance;
const stage = new Stage();
let game: TestGame;

beforeAll(async () => {
  useTables();
  setFeatures(features);
  // This panel opens with the prize of a card, so it must be loaded.
  await import('./GoodLuckGetPanel');
  game = await TestGame.start();
  await game.login('lucky');
  const [player] = players.of('lucky');
  // The activities 2032, 2027 and 2092 are the events of kinds 32, 27 and 92.
  for (const event of [2032, 2027, 2092]) command(player!, `activity|${event}`);
  command(player!, 'addItem|[gold:0:50]');
});
afterAll(() => game.stop());

test('each lucky draw has its own state, and each prayer costs the next price', async () => {
  for (const kind of [32, 27, 92]) await game.tell(new GoodLuckChaXEvent({ kind }));
  await game.tell(new GoodLuckEvent({ kind: 32 }));
  // Only kind 32 has prayed, so a shared state would show up here as a second true.
  expect([32, 27, 92].map((kind) => luck().waits(kind))).toEqual([true, false, false]);
  // The card was already turned on another phone. After the refusal, the cards do not open again.
  luck().change(27, { drawNum: 1 });
  // The server knows of no prayer for kind 27 and refuses. `refused` then requests the state, and
  // `settle` lets that second request finish.
  await game.tell(new GoodLuckRWEvent({ kind: 27 }));
  await game.settle();
  expect(luck().of(27)).toMatchObject({ drawNum: 0, rewardNum: 0 });
  await game.tell(new GoodLuckRWEvent({ kind: 32 }));
  const { drawNum, rewardNum, goodsMap } = luck().of(32);
  // Which goods were won doesn't matter, so the test compares the counts alone: one entry with one
  // win.
  expect([drawNum, rewardNum, Object.values(goodsMap)]).toEqual([0, 1, [1]]);
  // One turned card puts kind 32 at index 1 of its prices, which is 50. Kind 27 is still at index
  // 0, where the amount is 0.
  expect([32, 27].map((kind) => amountOf(luck().priceOf(kind)!))).toEqual([50, 0]);
});

test('no new cards are dealt until the prize of the turned card has arrived', async () => {
  const { instance: board } = GoodLuckPanel;
  // Closes the board again after looking, because a board left open would make the next call
  // return true without dealing.
  const isDealt = () => {
    board.show(32);
    const { isOpen } = board;
    board.close();
    return isOpen;
  };
  luck().change(32, { drawNum: 1 });
  expect(isDealt()).toBe(true);
  // Dispatched without waiting, so the reply is still on its way in the next line and `isTurning`
  // holds the board back.
  dispatch(new GoodLuckRWEvent({ kind: 32 }));
  expect(isDealt()).toBe(false);
  await game.settle();
});

test('a reply without data means that the player has never prayed', () => {
  // Calls `done` directly, since the case depends on the reply alone.
  new GoodLuckChaXCommand().done(undefined, new GoodLuckChaXEvent({ kind: 92 }));
  expect(luck().of(92)).toEqual({ drawNum: 0, rewardNum: 0, goodsMap: {} });
});

test('a new event of the same kind requests its state, and a card from the last event no longer waits', async () => {
  const [player] = players.of('lucky');
  const { endTime } = activity(player!, 2032)!;
  luck().change(32, { drawNum: 1 });
  // With the same end the state still counts as known. It isn't requested again, and the card set
  // on the client keeps waiting.
  beginActivity(player!, 2032, { endTime });
  await game.settle();
  expect(luck().waits(32)).toBe(true);
  // An end seven days later (7 * 86400 seconds) marks a new event. The feature requests the state,
  // and the reply replaces the `drawNum` of 1.
  beginActivity(player!, 2032, { endTime: endTime + 7 * 86400 });
  await game.settle();
  expect(luck().waits(32)).toBe(false);

  luck().change(32, { drawNum: 1 });
  endActivity(player!, 2032);
  await game.settle();
  // No card waits after the end, although `drawNum` was just set to 1, but the ten goods can still
  // be listed.
  expect([luck().waits(32), luck().goodsOf(32).length]).toEqual([false, 10]);
  // Starts the event again for the tests below.
  beginActivity(player!, 2032);
  await game.settle();
});

test('the price stays at the last one in the list, and nobody can pray when all prizes are won', () => {
  // Index 99 lies past the end of the list, so `priceOf` takes the last entry, 250.
  luck().change(32, { rewardNum: 99 });
  expect(amountOf(luck().priceOf(32)!)).toBe(250);
  expect(luck().emptyCode(32)).toBe(0);
  // Gives each of the goods exactly `buy_number` wins, the lowest count at which `isWonOut` is
  // true.
  luck().change(32, {
    goodsMap: Object.fromEntries(
      luck()
        .goodsOf(32)
        .map((one) => [one.id, one.buy_number]),
    ),
  });
  expect(luck().emptyCode(32)).toBe(100316);
});

test('a page shows at once that the server has ended its event', async () => {
  const event = feature.hubPages!.find(({ tab }) => tab === 7)!;
  // The hub entry itself serves as the event row. Its first run has kind 32, which matches
  // activity 2032.
  const page = new (await event.page())(event) as GoodLuckPanel1;
  const [player] = players.of('lucky');
  beginActivity(player!, 2032);
  await game.settle();
  stage.addChild(page);
  // The text searched for means "ended".
  expect([page.time.text.includes('已结束'), page.btn.enabled]).toEqual([false, true]);
  endActivity(player!, 2032);
  await game.settle();
  expect([page.time.text.includes('已结束'), page.btn.enabled]).toEqual([true, false]);
  stage.removeChild(page);
});
