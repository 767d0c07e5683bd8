/*
 * Checks how orders for real money turn into goods: a test orders through the client's request,
 * mostly calls `pay` in place of the phone, and then looks at the mail, the counts or the
 * activity. All tests share one game, its clock and mostly one player, so purchases, running
 * events and unread mail carry over, and the order of the tests matters.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { RmList } from '../../../src/core/net/RmList';
import { findRow } from '../../tables/pack';
import { useTables } from '../../tables/useTables';
import { activity, beginActivity } from '../activities';
import { letPass } from '../clock';
import { command } from '../console';
import { did } from '../deeds';
import { count, gain, sumOf } from '../goods';
import { type Player, players } from '../Player';
import { TestGame } from '../testGame';
import { pay } from './payments';
import { left } from './shops';

useTables();

let game: TestGame;
let player: Player;
beforeAll(async () => {
  game = await TestGame.start();
  await game.login('payer');
  player = players.of('payer')[0]!;
  player.dungeonId = 60;
});
afterAll(() => game.stop());

const rewardOf = (id: number, table = 'shop_list') => findRow(table, { id })?.reward ?? '';

/**
 * Returns the id that `pay` takes. If the player's balance covers the price, the order is already
 * paid, and `pay` does nothing with this id.
 */
async function order(goodsId: number): Promise<string> {
  const shopId = Number(findRow('shop_list', { id: goodsId })?.shop_id);
  return (await game.value<{ ext: string }>('ACTIVITTY_PAY', { shopId, goodsId })).ext;
}

/** Reads all new mails, and returns what was in them. */
async function mailed(): Promise<string[]> {
  const mails = await game.value<{ id: number; state: number; attach: string }[]>('WAR_EMAIL');
  // State 1 is a new mail. Reading these keeps them out of the next call, so a call without use of
  // its result empties the mailbox.
  const news = mails.filter(({ state }) => state === 1);
  await game.value('WAR_EMAILREAD', { emailIdList: news.map(({ id }) => id) });
  return news.flatMap(({ attach }) => attach.split(/;(?=\[)/));
}
const parts = (...rewards: string[]) => rewards.flatMap((reward) => reward.split(';'));

/** Events whose packs are each sold in a way of their own, with the first goods of each. */
const PACKS = [
  [280, 28000],
  [48, 4800],
  [2072, 207200],
  [22, 2201],
] as const;

test('an order of the last evening that is paid after midnight comes by mail', async () => {
  for (const [event] of [...PACKS, [13]]) command(player, `activity|${event}`);
  letPass({ days: 6 });
  for (const [event] of PACKS.slice(0, 1)) command(player, `activity|${event}`);
  const orders = [];
  for (const [, goods] of [...PACKS, [13, 1300]]) orders.push(await order(goods!));
  // Empties the mailbox, so that the next check sees only what midnight brings: nothing, while the
  // orders are unpaid.
  await mailed();
  letPass({ days: 1 });
  expect(await mailed()).toEqual([]);
  // The events are over, so `pay` passes by the sellers and turns to `paidFor`. Even 2201, which
  // its seller would hand over at once, comes by mail.
  for (const one of orders) pay(one);
  expect(await mailed()).toEqual(parts(...PACKS.map(([, goods]) => rewardOf(goods))));
  // Nothing more is sold, but the fund still gives all of its days.
  expect((await game.ask(RmList.ACTIVITTY_PAY, { shopId: 280, goodsId: 28000 }))[0]).toBe(false);
  expect((await game.ask(RmList.ACTIVITTY_PAY, { shopId: 13, goodsId: 1300 }))[0]).toBe(false);
  for (let day = 1; day <= 7; day++) {
    await game.value('ACTIVE_DRAW', { shopId: 13, goodsId: 1300 + day });
    letPass({ days: 1 });
  }
});

test('an order of the last evening counts as a purchase of that day', async () => {
  beginActivity(player, 2018);
  const packs = [2503, 201800];
  const late: string[] = [];
  for (const id of packs) late.push(await order(id));
  letPass({ days: 1 });
  for (const one of late) pay(one);
  // Each order holds the counts of the day on which it was made, and `pay` adds to those. Counted
  // at payment, one piece less would be left today.
  for (const pack of packs.map((id) => findRow('shop_list', { id })!))
    expect(left(player, pack)).toBe(Number(pack.buy_number));
  // This pack has to be claimed.
  expect(activity(player, 2018)).toMatchObject({ limitMap: { 201800: 0 }, waits: { 201800: 1 } });
});

test('a player who has topped up in advance pays from that, and has the goods at once', async () => {
  const coins = count(player, 'dragon_coin');
  gain(player, '[recharge_amount:0:10]');
  await order(2501);
  await order(2501);
  // Each 2501 costs 3 and brings 30 coins: 10 - 3 - 3 = 4, and 2 * 30 = 60. The request itself
  // spends the balance and calls `pay`.
  expect([count(player, 'recharge_amount'), count(player, 'dragon_coin') - coins]).toEqual([4, 60]);
});

test('packs that the client opens by itself in the first days are sold, and their fund pays out', async () => {
  await game.login('newcomer');
  const newcomer = players.of('newcomer')[0]!;
  for (const goods of [1300, 16001]) pay(await order(goods));
  await game.value('ACTIVE_DRAW', { shopId: 16, goodsId: 16001 });
  await game.value('ACTIVE_DRAW', { shopId: 13, goodsId: 1301 });
  expect(activity(newcomer, 13)?.payTime).toBeGreaterThan(0);
  // Requests come from whoever logged in last. Without this, later orders would belong to the
  // newcomer, while the checks look at `player`.
  await game.login('payer');
});

test('a pack that is paid for but not claimed comes by mail once, when its event ends or begins again', async () => {
  // Pack 22 is left out: its seller gives the goods on payment, so nothing waits to be claimed.
  for (const [event, goods] of PACKS.slice(0, 3)) {
    for (const ends of [() => letPass({ days: 7 }), () => command(player, `activity|${event}`)]) {
      // Other events that run would count the top-up as well.
      command(player, `only|${event}`);
      await mailed();
      pay(await order(goods));
      ends();
      expect(await mailed(), `${event}`).toEqual(parts(rewardOf(goods)));
    }
  }
});

test('nobody pays twice for one order, and each pack that is paid for can be claimed', async () => {
  beginActivity(player, 280);
  const first = await order(28000);
  expect(await order(28000)).toBe(first);
  pay(first);
  // The first payment has deleted the order, so this one finds nothing. Only the new order below
  // adds a second pack.
  pay(first);
  pay(await order(28000));
  const claim = () => game.ask<{ buy: number; status: number }>(RmList.WAR_LIMITHDREC, { shopType: 280 });
  const claims = [await claim(), await claim(), await claim()];
  // `status` is 1 while any pack waits, not their number: 1 after the first claim, 0 after the
  // second. `buy` stays at the 2 purchases.
  expect(claims.map(([ok, { buy, status }]) => [ok, buy, status])).toEqual([
    [true, 2, 1],
    [true, 2, 0],
    [false, undefined, undefined],
  ]);
});

test('rewards for topping up and for orders of the court come by mail as well', async () => {
  command(player, 'only|74');
  for (const event of [81, 82]) beginActivity(player, event);
  const orders = (await game.value<{ ids: number[] }>('WAR_TIMETASKCHAX')).ids;
  await mailed();
  // A single top-up of 30.
  pay(await order(1001));
  for (const deed of ['win.1', 'hero.level', 'idle.claim', 'equip.level', 'recruit']) did(player, deed, 500);
  const done = (await game.value<{ rid: number[] }>('WAR_TIMETASKCHAX')).rid;
  expect(orders).toEqual(expect.arrayContaining(done));
  // Claimed by hand, 8100 must be missing from the mail, which still brings 8101 and 8201.
  await game.value('WAR_RBCHONGZHONEREWARD', { id: 8100 });
  letPass({ days: 7 });
  // Each order pays twice, because the player has topped up.
  const ordered = [...done, ...done].map((id) => rewardOf(id, 'hd_challenge'));
  // Sorted, so that the order in which the mails arrive does not matter.
  const sum = (rewards: string[]) => parts(sumOf(rewards)).sort();
  expect(sum(await mailed())).toEqual(sum([rewardOf(8101), rewardOf(8201), ...ordered]));
  expect(activity(player, 81)).toBeUndefined();
});
