/*
 * Plays the limited-time packs and the top-up rewards against a sandbox server and checks what the
 * client then knows. Events go out through `tell`, `game.settle` waits for the replies, and the
 * results are read from the data singletons. The tests share one game and one player, so their
 * order matters: purchases, claims and running activities carry over from one test to the next.
 */
import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { beginActivity } from '../../../sandbox/server/activities';
import { count } from '../../../sandbox/server/goods';
import { type Player, players } from '../../../sandbox/server/Player';
import { pay } from '../../../sandbox/server/shop/payments';
import { TestGame } from '../../../sandbox/server/testGame';
import { registerPanels } from '../../../test/registerPanels';
import { ActivityData, Step } from '../../activity/ActivityData';
import { ActivityPayEvent } from '../../activity/ActivityEvents';
import { page } from '../../core/boot/page';
import { Constants } from '../../core/Constants';
import { MvcEventDispatcher } from '../../core/mvc/MvcEventDispatcher';
import { Container, clock, type DisplayObject } from '../../engine';
import { heroesSeen } from '../../heroes/recruit/heroesSeen';
import { ShopDefinition } from '../ShopDefinition';
import { PackPage } from './PackPage';
import {
  RBchongzh1Event,
  RBchongzh1Event1,
  RBchongzh2Event,
  RBchongzh2Event1,
  TimelimitHdQueryEvent,
  TimelimitHdRecEvent,
} from './packEvents';
import { RBchongzhData, SINGLE, TOTAL } from './RBchongzhData';
import { TimelimitHdData } from './TimelimitHdData';

const HEROES = 280;
const WEAPONS = 281;

let game: TestGame;
let player: Player;
const packs = TimelimitHdData.instance;
/**
 * Takes the place of the global `pay` function and records the order that the client hands to it.
 */
const orders = vi.fn<(order: { cpOrderId: string }) => void>();
const offered = vi.fn();

const tell = MvcEventDispatcher.dispatch;

/**
 * Orders a pack and has the sandbox confirm the payment. The order reaches the stub with a delay,
 * hence the wait. The stub is cleared afterwards because the next purchase expects exactly one
 * call and reads the order id from the first.
 */
async function buy(shopId: number, goodsId: number): Promise<void> {
  tell(Constants.CORE, new ActivityPayEvent(shopId, goodsId));
  await game.settle();
  await vi.waitFor(() => expect(orders).toHaveBeenCalledOnce());
  pay(orders.mock.calls[0]![0].cpOrderId);
  orders.mockClear();
  await game.settle();
}

beforeAll(async () => {
  vi.stubGlobal('pay', orders);
  page.pf = '20002';
  game = await TestGame.start();
  // Only `show` is needed here: an offered pack ends up as a call of `offered`, with the pack as
  // its argument.
  registerPanels({ TimelimitHdPanel: { instance: { show: offered } } });
  await game.login('packs');
  player = players.of('packs')[0]!;
  await game.settle();
});
beforeEach(() => offered.mockClear());
afterAll(() => game.stop());

test('a pack opens by itself once, after a good recruit or when it is announced', async () => {
  beginActivity(player, WEAPONS);
  await game.settle();
  // The player is not in the game yet.
  expect(offered).not.toHaveBeenCalled();
  packs.begin();
  beginActivity(player, WEAPONS);
  beginActivity(player, HEROES);
  await game.settle();
  // Quality 2 is just below the lowest quality for which a pack is offered, which is 3.
  heroesSeen(2);
  clock.run(1000);
  expect(offered).not.toHaveBeenCalled();
  // Both recruits are good enough, but the pack may open for the first one only. The clock has to
  // run because the popup is opened through `after`.
  heroesSeen(3);
  heroesSeen(4);
  clock.run(1000);
  expect(offered.mock.calls).toEqual([[HEROES]]);
});

test('the packs have separate limits, and a paid pack can be claimed even if it was the last', async () => {
  for (const shopType of [HEROES, WEAPONS]) {
    tell(Constants.UI_ID_LIMITHUODONG, new TimelimitHdQueryEvent({ shopType }));
    await game.settle();
  }
  // For each pack, the id of its goods and how many can still be bought. The weapons pack starts
  // at 2, so the two purchases below use it up.
  const state = () => [HEROES, WEAPONS].map((id) => [packs.packOf(id)?.shopListId, packs.left(id)]);
  expect(state()).toEqual([
    [28000, 3],
    [28100, 2],
  ]);
  const claim = async () => {
    tell(Constants.UI_ID_LIMITHUODONG, new TimelimitHdRecEvent({ shopType: WEAPONS }));
    await game.settle();
  };
  // The later amounts are measured from here: nothing for a claim without payment, 680 after the
  // first paid pack and 1360 after the second.
  const gold = count(player, 'gold');
  await claim();
  expect(count(player, 'gold')).toBe(gold);
  await buy(WEAPONS, 28100);
  expect([packs.left(WEAPONS), packs.isWaiting(WEAPONS), packs.setNoteAll()]).toEqual([1, true, true]);
  await claim();
  expect([count(player, 'gold') - gold, packs.isWaiting(WEAPONS)]).toEqual([680, false]);
  await buy(WEAPONS, 28100);
  // The time runs out before the player claims the pack.
  Object.assign(ActivityData.instance.actList[WEAPONS]!, { endTime: 1 });
  // The pack is now both sold out and past its end time. It must stay visible all the same,
  // because a paid one has not been claimed.
  packs.end(WEAPONS);
  expect([packs.left(WEAPONS), packs.getBol(WEAPONS)]).toEqual([0, true]);
  await claim();
  expect([count(player, 'gold') - gold, packs.getBol(WEAPONS), packs.getBol(HEROES)]).toEqual([
    1360,
    false,
    true,
  ]);
  expect(state()[0]).toEqual([28000, 3]);
});

test('after a payment the server decides whether a pack can be claimed, even if its time is up', async () => {
  // Pushes the message about a payment and returns whether the pack is visible and whether it
  // waits to be claimed. The message alone decides nothing: it makes the client query the pack,
  // and the reply sets both values.
  const thanked = async () => {
    player.push(4307, { goodsId: 28100 });
    await game.settle();
    return [packs.getBol(WEAPONS), packs.isWaiting(WEAPONS)];
  };
  // The server repeats its message about a pack that was claimed long ago.
  expect(await thanked()).toEqual([false, false]);
  // Replaces the next reply to the query, so that the same message now leads to a pack that can be
  // claimed.
  game.server.next('WAR_LIMITHDQUERY', () => ({ shopListId: 28100, buy: 1, status: 1 }));
  expect(await thanked()).toEqual([true, true]);
});

test('a paid pack that is not claimed before midnight comes by mail and disappears', async () => {
  beginActivity(player, WEAPONS);
  await game.settle();
  await buy(WEAPONS, 28100);
  expect([packs.getBol(WEAPONS), packs.setNoteAll()]).toEqual([true, true]);
  await game.nextDay();
  expect([packs.getBol(WEAPONS), packs.setNoteAll()]).toEqual([false, false]);
  const mails = await game.value<{ attach: string }[]>('WAR_EMAIL');
  expect(mails.at(-1)?.attach).toBe(ShopDefinition.instance.row(28100).reward);
  // Midnight removed the weapons pack. The next test shows both packs but starts only the other
  // one itself.
  beginActivity(player, WEAPONS);
});

test('while one pack is open, the next one waits', async () => {
  // Imported directly, because the panel registered in beforeAll is only a stub with a `show`
  // function.
  const { TimelimitHdPanel } = await import('./TimelimitHdPanel');
  const popup = TimelimitHdPanel.instance;
  beginActivity(player, HEROES);
  await game.settle();
  // Walks down the display tree and collects the hero of each pack page. A result with one entry
  // therefore also proves that only one page is open.
  const heroesIn = (part: DisplayObject): unknown[] => {
    if (part instanceof PackPage) return [part.hero.source];
    return part instanceof Container ? part.children.flatMap(heroesIn) : [];
  };
  for (const pack of [HEROES, WEAPONS]) popup.show(pack);
  await game.settle();
  expect(heroesIn(popup)).toEqual(['lvbu_l']);
  popup.back();
  await game.settle();
  expect(heroesIn(popup)).toEqual(['zhaoyun_l']);
  popup.detach();
});

test('there are rewards for the total of all top-ups and for each single top-up', async () => {
  const rewards = RBchongzhData.instance;
  beginActivity(player, TOTAL);
  beginActivity(player, SINGLE);
  await game.settle();
  // This one payment reaches the first two steps of the total, but among the single top-ups it
  // completes only the second reward.
  await buy(10, 1001);
  const ask = async () => {
    for (const event of [new RBchongzh1Event(), new RBchongzh2Event()]) {
      tell(Constants.UI_ID_TIMEHUODONG, event);
      await game.settle();
    }
  };
  await ask();
  const states = (kind: number) => rewards.rewardsOf(kind).map((goods) => rewards.stateOf(kind, goods));
  const { running: ahead, waits, taken: claimed } = Step;
  expect(states(TOTAL)).toEqual([waits, waits, ahead, ahead, ahead, ahead]);
  expect(states(SINGLE)).toEqual([ahead, waits, ahead, ahead, ahead]);
  const gold = count(player, 'gold');
  // Each reward is claimed twice. The second claim must add nothing, so 250 gold is the sum of one
  // claim of each.
  for (const event of [new RBchongzh1Event1({ id: 8101 }), new RBchongzh2Event1({ id: 8201 })])
    for (const _ of [1, 2]) {
      tell(Constants.UI_ID_TIMEHUODONG, event);
      await game.settle();
    }
  expect(count(player, 'gold') - gold).toBe(250);
  // The first pass checks what the client made of the claims, the second what the server says when
  // asked again. Both must agree.
  for (const _ of [1, 2]) {
    expect([states(TOTAL)[1], states(SINGLE)[1], rewards.isWaiting(SINGLE)]).toEqual([claimed, ahead, false]);
    await ask();
  }
});
