/*
 * Plays one player against the sandbox server and checks what the client's data objects hold
 * afterwards. The tests share the game, the player, the clock and the two data singletons, so they
 * have to run in this order and each starts from what the one before left behind. Events go in
 * through `game.tell`, and `game.settle` lets the server's messages arrive before the checks.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { beginActivity, endActivity } from '../../../sandbox/server/activities';
import { letPass } from '../../../sandbox/server/clock';
import { command } from '../../../sandbox/server/console';
import { gain } from '../../../sandbox/server/goods';
import { players } from '../../../sandbox/server/Player';
import { TestGame } from '../../../sandbox/server/testGame';
import { useTables } from '../../../sandbox/tables/useTables';
import type { OfferEvent } from '../../activity/offers/kinds';
import { features } from '../../app/install';
import { setFeatures } from '../../core/features';
import { ServerClock, serverNow } from '../../core/time/serverNow';
import { ShopDefinition } from '../../shop/ShopDefinition';
import { feature } from './feature';
import { JieRiHdData } from './JieRiHdData';
import { JieRiHdRwEvent } from './JieRiHdEvents';
import { JieRiRBHdData, Rebate } from './rebates/JieRiRBHdData';
import { JieRiRBHdEvent, JieRiRBHdGmEvent, JieRiRBHdRwEvent } from './rebates/JieRiRBHdEvents';

const tasks = JieRiHdData.instance;
const rebates = JieRiRBHdData.instance;
/**
 * Serves as activity id in the console command and the request, and as shop id in `getShopBuyType`
 * and `isSelling`.
 */
const REBATES = 2068;
let game: TestGame;

beforeAll(async () => {
  useTables();
  setFeatures(features);
  game = await TestGame.start();
  await game.login('feast');
  const [player] = players.of('feast');
  gain(player!, '[gold:0:1000]');
  command(player!, `activity|${REBATES}`);
  await game.settle();
});
afterAll(() => game.stop());

test('the time online keeps counting between two pushes, and a task is claimed once', async () => {
  const [login, online] = tasks.tasksOf(61);
  expect([tasks.waits(61, login!), tasks.progress(61, online!)]).toEqual([true, 0]);
  // Moves only the client's idea of the server's time. No push arrives, so the 20 minutes come
  // from `progress` alone.
  ServerClock.instance.mvcTime = serverNow() + 20 * 60_000;
  expect(tasks.progress(61, online!)).toBe(20);
  // By now 80 minutes have passed on this clock, but progress stops at the task's value of 30.
  ServerClock.instance.mvcTime = serverNow() + 60 * 60_000;
  expect(tasks.progress(61, online!)).toBe(30);

  await game.tell(new JieRiHdRwEvent({ id: login!.id }));
  expect([tasks.waits(61, login!), tasks.isClaimed(61, login!)]).toEqual([false, true]);

  // `waits` looks at the ids from the server and not at local progress, so the sandbox's own clock
  // must advance too.
  letPass({ minutes: 30 });
  await game.settle();
  expect(tasks.waits(61, online!)).toBe(true);
});

test("an exchange shows its goods before the server has sent the player's purchases", async () => {
  beginActivity(players.of('feast')[0]!, 2060);
  await game.settle();
  const shop = feature.hubPages!.find(({ tab }) => tab === 2) as OfferEvent;
  expect(shop.offers!(2060).length).toBeGreaterThan(0);
});

test('a player who is online when the tasks start sees their progress', async () => {
  const [player] = players.of('feast');
  endActivity(player!, 2061);
  await game.settle();
  // Wipes the client's list, so the claim found at the end can only come from what the server
  // sends when the activity starts again.
  tasks.take(61, {});
  beginActivity(player!, 2061);
  await game.settle();
  const [login] = tasks.tasksOf(61);
  expect(tasks.isClaimed(61, login!)).toBe(true);
});

test('the time online restarts on a new day, even if the server leaves it out', () => {
  const online = tasks.tasksOf(61)[1]!;
  // Kept to restore the clock at the end, because the next test compares the end of the sale with
  // it.
  const { mvcTime } = ServerClock.instance;
  // 1500 seconds make 25 minutes. The empty push after it sets the time to 0 and starts counting
  // from that moment, hence 5 after five more minutes.
  tasks.take(61, { sc: { 2: 1500 } });
  expect(tasks.progress(61, online)).toBe(25);
  tasks.take(61, {});
  expect(tasks.progress(61, online)).toBe(0);
  ServerClock.instance.mvcTime = serverNow() + 5 * 60_000;
  expect(tasks.progress(61, online)).toBe(5);
  ServerClock.instance.mvcTime = mvcTime!;
});

test('a pack pays out after each purchase up to its limit, and after the sale ends only bought packs can be claimed', async () => {
  const [pack, other] = ShopDefinition.instance.getShopBuyType(REBATES);
  const { id: goodsId, weight } = pack!;
  await game.tell(new JieRiRBHdEvent({ id: REBATES }));
  for (let i = 0; i < weight; i++) {
    expect(rebates.stateOf(pack!), `before purchase ${i + 1}`).toBe(Rebate.forSale);
    await game.tell(new JieRiRBHdGmEvent({ goodsId }));
    expect(rebates.stateOf(pack!)).toBe(Rebate.waits);
    await game.tell(new JieRiRBHdRwEvent({ goodsId }));
    // The claim also requests the shop's state again. Without this wait the pack could still be
    // `claimed` when the next round expects `forSale`.
    await game.settle(1);
  }
  expect([rebates.stateOf(pack!), rebates.claims(pack!)]).toEqual([Rebate.finished, weight]);

  // Bought but not claimed, so that a payout is still open when the sale ends.
  await game.tell(new JieRiRBHdGmEvent({ goodsId: other!.id }));
  letPass({ hours: 80 });
  await game.settle();
  expect([rebates.isSelling(REBATES), rebates.stateOf(other!)]).toEqual([false, Rebate.waits]);
});
