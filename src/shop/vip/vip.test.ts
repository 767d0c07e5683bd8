/*
 * Runs purchases and claims in the activity shops from the client's events to the sandbox server
 * and back: gold amounts, daily packs, a monthly card and a fund. `buy` and `claim` return the
 * change of the player's gold on the server, while the data objects tell what the client has
 * learnt. The tests share one game, player and clock, so each starts from what the earlier ones
 * left.
 */
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { now } from '../../../sandbox/server/clock';
import { did } from '../../../sandbox/server/deeds';
import { count } from '../../../sandbox/server/goods';
import { type Player, players } from '../../../sandbox/server/Player';
import { pay } from '../../../sandbox/server/shop/payments';
import { TestGame } from '../../../sandbox/server/testGame';
import { useTables } from '../../../sandbox/tables/useTables';
import { ActivityData } from '../../activity/ActivityData';
import { ActivityDrawEvent, ActivityPayEvent } from '../../activity/ActivityEvents';
import { noteClaim } from '../../activity/owners';
import { page } from '../../core/boot/page';
import { Constants } from '../../core/Constants';
import { MvcEventDispatcher } from '../../core/mvc/MvcEventDispatcher';
import { Fun } from '../../core/tables/Fun';
import { FunDefinition } from '../../core/tables/FunVo';
import { RoleData } from '../../heroes/RoleData';
import { ShowRwPanel } from '../../ui/popups/ShowRwPanel';
import { FristRechargeController } from './FristRechargeController';
import { FristRechargeData } from './FristRechargeData';
import type { JijinPanel } from './JijinPanel';
import { openFund } from './openFund';
import { FundStep, VipShopData } from './VipShopData';
import { FristRechargeDrawEvent, FristRechargeEvent } from './VipShopEvents';

const CARDS = 19;
const DAILY = 127;
const TAVERN = 1;

let game: TestGame;
let player: Player;
const shop = VipShopData.instance;
const topUp = FristRechargeData.instance;
const orders = vi.fn<(order: { cpOrderId: string }) => void>();

const tell = MvcEventDispatcher.dispatch;

/**
 * Buys as a player would: the client's event leads to an order, caught by the stub of the global
 * `pay`, and the sandbox is then told that this order is paid. The gold is counted after a second
 * settling, once the payment has gone through.
 */
async function buy(shopId: number, goodsId: number): Promise<number> {
  const gold = count(player, 'gold');
  tell(Constants.CORE, new ActivityPayEvent(shopId, goodsId));
  await game.settle();
  await vi.waitFor(() => expect(orders).toHaveBeenCalledOnce());
  pay(orders.mock.calls[0]![0].cpOrderId);
  // The wait above wants exactly one call, so an order left here would make the next purchase
  // fail.
  orders.mockClear();
  await game.settle();
  return count(player, 'gold') - gold;
}

async function claim(shopId: number, goodsId: number): Promise<number> {
  const gold = count(player, 'gold');
  tell(Constants.CORE, new ActivityDrawEvent(shopId, goodsId));
  await game.settle();
  return count(player, 'gold') - gold;
}

beforeAll(async () => {
  vi.stubGlobal('pay', orders);
  page.pf = '20002';
  useTables();
  for (const fun of [Fun.growthFunds, Fun.growthFunds + TAVERN])
    FunDefinition.instance.list[fun]!.condition = '';
  game = await TestGame.start();
  await game.login('buyer');
  player = players.of('buyer')[0]!;
  FristRechargeController.listen();
  RoleData.instance.createRoleTime = player.createdAt;
  await game.settle();
});
afterAll(() => game.stop());

test('the first purchase of each gold amount has a bonus, and every payment counts for the first top-up rewards', async () => {
  tell(Constants.CORE, new FristRechargeEvent());
  await game.settle();
  expect([topUp.canNote, topUp.canNote1, shop.getChongzhi(1000)]).toEqual([true, false, false]);
  // The same goods twice: 60 gold with a bonus of 60 at first, then the plain 60.
  expect([await buy(10, 1000), await buy(10, 1000)]).toEqual([120, 60]);
  expect([shop.getChongzhi(1000), shop.getChongzhi(1001)]).toEqual([true, false]);

  tell(Constants.CORE, new FristRechargeEvent());
  await game.settle();
  // Two payments of 6 add up to 12. That opens day 1 of reward 1, while reward 2 is not open at
  // all.
  expect([topUp.payAmount, topUp.openDay(1), topUp.openDay(2)]).toEqual([12, 1, undefined]);
  const take = async (id: number, day: number) => {
    tell(Constants.UI_ID_FIRST_RECHARGE, new FristRechargeDrawEvent({ id, day }));
    await game.settle();
  };
  await take(1, 2);
  expect(topUp.isClaimed(1, 2)).toBe(false);
  await take(1, 1);
  expect([topUp.isClaimed(1, 1), topUp.canNote1]).toEqual([true, false]);
  await game.nextDay();
  expect(topUp.openDay(1)).toBe(2);
  // Rewards 1 and 2 have all three days, in any order, and reward 3 lacks its last, so the mark
  // stays until `addDay` adds it.
  topUp.takeInfo = { 1: [1, 2, 3], 2: [3, 2, 1], 3: [1, 2] };
  expect(topUp.canNote).toBe(true);
  topUp.addDay(3, 3);
  expect(topUp.canNote).toBe(false);
});

test('a free pack can be claimed once a day, and other packs can be bought up to their limit', async () => {
  expect(shop.setNote1(1)).toBe(true);
  expect([await claim(DAILY, 12701), await claim(DAILY, 12701)]).toEqual([20, 0]);
  await buy(DAILY, 12702);
  const [free, bought] = [12701, 12702].map((id) => ActivityData.instance.actList[DAILY]?.goodsMap?.[id]);
  expect([free, bought, shop.setNote1(1)]).toEqual([1, 1, false]);
  await game.nextDay();
  expect(shop.setNote1(1)).toBe(true);
  // The server may leave out packs that were not bought.
  ActivityData.instance.actList = {};
  expect(await claim(DAILY, 12701)).toBe(20);
  // After a claim, the server may send no update.
  player.push(4302, [{ shopId: DAILY, endTime: now() + 1000 }]);
  await game.settle();
  // The push names no goods, so the count of the claim is gone and the mark returns. `noteClaim`
  // then records the claim on the client alone and puts the mark out.
  expect(shop.setNote1(1)).toBe(true);
  noteClaim(DAILY, 12701);
  expect(shop.setNote1(1)).toBe(false);
});

test('a monthly card gives gold at once, and a reward to claim each day', async () => {
  // In this run the number goes 0, -1, 1, -2: it turns negative with the claim of the day and
  // positive on the next day, and its size is the number of claims so far.
  const card = () => ActivityData.instance.actList[CARDS]?.goodsMap?.[1900];
  expect([await buy(CARDS, 1900), card()]).toEqual([300, 0]);
  // The elements are evaluated from left to right, so each `card()` sees the state just after the
  // claim before it.
  expect([await claim(CARDS, 1900), card(), await claim(CARDS, 1900), card()]).toEqual([100, -1, 0, -1]);
  await game.nextDay();
  expect([card(), await claim(CARDS, 1900), card()]).toEqual([1, 100, -2]);
});

test('buying a fund adds rewards to steps already reached, and each reward is shown once', async () => {
  did(player, 'recruit', 20);
  await game.settle();
  const [first, second, third] = shop.stepsOf(TAVERN);
  const states = () => [first, second, third].map((step) => shop.stepOf(TAVERN, step!));
  expect([states(), shop.setNote2(TAVERN)]).toEqual([[FundStep.claim, FundStep.claim, FundStep.ahead], true]);

  const shown = vi.spyOn(ShowRwPanel.instance, 'show');
  openFund(271);
  const hub = await game.open<import('./VipShopModule').VipShopModule>(Constants.UI_ID_VIPSHOP, 3);
  // Found by the name of its class, since `JijinPanel` is imported as a type and has no value here
  // for `instanceof`.
  const funds = hub.children.find((part) => part.constructor.name === 'JijinPanel') as JijinPanel;
  expect(funds.list1.cells.length).toBe(3);
  const take = async (step = first!) => {
    funds.act({ fund: TAVERN, step });
    await game.settle();
  };
  // The server's push about the claim may arrive much later.
  const told = vi.spyOn(player, 'push').mockImplementation(() => {});
  await take();
  told.mockRestore();
  expect([states()[0], shown.mock.calls]).toEqual([FundStep.needsFund, [[first!.reward]]]);

  // The fund adds a paid reward to the first step, whose free one is taken, so the step goes back
  // from `needsFund` to `claim`.
  await buy(271, 27100);
  expect([shop.isBought(TAVERN), states()]).toEqual([true, [FundStep.claim, FundStep.claim, FundStep.ahead]]);
  shown.mockClear();
  await take();
  await take(second);
  // The first step shows its paid reward alone. The second shows both at once, joined by a
  // semicolon in one popup.
  expect(shown.mock.calls).toEqual([
    [shop.paidReward(first!)],
    [`${second!.reward};${shop.paidReward(second!)}`],
  ]);
  expect([states(), shop.setNote2(TAVERN)]).toEqual([[FundStep.done, FundStep.done, FundStep.ahead], false]);
});
