/*
 * Plays through the recurring events as a client would: requests go to a started test game, and
 * goods, activities and rankings are then read straight from the server's state. The tests share
 * one game, one veteran player and one clock, so their order matters. What an early test earns,
 * such as damage to the beast, is what a later one expects to lose, and time that has passed stays
 * passed. Tests that need an event in a known state begin or end it themselves.
 */
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { RmList } from '../../../src/core/net/RmList';
import { findRow, findRows } from '../../tables/pack';
import { useTables } from '../../tables/useTables';
import { activity, beginActivity, endActivity } from '../activities';
import { letPass } from '../clock';
import { count, gain, purse } from '../goods';
import { type Player, players } from '../Player';
import { ranking } from '../rankings';
import { TestGame } from '../testGame';
import { tuning } from '../tuning';

useTables();

let play: TestGame;
let player: Player;
beforeAll(async () => {
  play = await TestGame.start();
  await play.login('veteran');
  player = players.of('veteran')[0]!;
});
afterAll(() => play.stop());

/**
 * The reply starts with a flag for success, so a refusal is checked as `[0]` being false. The name
 * is typed by the keys of `RmList`, so a misspelt request does not compile.
 */
const ask = <T>(name: keyof typeof RmList, payload = {}) => play.ask<T>(RmList[name], payload);

test('one egg a day is free, the others cost hammers, then gold; a finished board begins anew', async () => {
  const hammers = () => count(player, 'item', 108);
  const before = hammers();
  const board = await play.value<number[]>('WAR_HUODONGWUFRIST', { position: 3 });
  // One slot of the board is filled and no hammer is gone, because this was the free egg of the
  // day. The same position is then refused, as its egg is already open.
  expect([board.filter(Boolean).length, hammers()]).toEqual([1, before]);
  expect((await ask('WAR_HUODONGWUFRIST', { position: 3 }))[0]).toBe(false);
  const gold = count(player, 'gold');
  // Now every egg gives the first prize, and that is not gold.
  const dice = vi.spyOn(Math, 'random').mockReturnValue(0);
  // This one request opens the nine eggs that are left.
  expect((await play.value<number[]>('WAR_HUODONGWUFIVE')).every(Boolean)).toBe(true);
  dice.mockRestore();
  // Hammers go first and gold covers the rest. A player with 4 hammers would pay for 9 - 4 = 5
  // eggs, each at the price in tuning value 196.
  expect([hammers(), count(player, 'gold')]).toEqual([0, gold - (9 - before) * tuning(196)]);
  await play.ask(RmList.WAR_TIME);
  // Position 0 was open on the full board, so a single filled slot here shows that a new board has
  // begun.
  expect((await play.value<number[]>('WAR_HUODONGWUFRIST', { position: 0 })).filter(Boolean)).toHaveLength(1);
  const edition = await play.value<{ goodsRewarded: number[] }>('WAR_ZAJINDANCHUXUN');
  expect(edition.goodsRewarded.some(Boolean)).toBe(false);
});

test('each card takes a prayer first, and a mail brings its prize if the event ends before it is turned', async () => {
  // The veteran starts with a card that is already paid for, so this first draw needs no prayer.
  // It empties `prize`, which is why the next draw is refused.
  await play.value('WAR_GOODLUCKCHOUJ');
  expect((await ask('WAR_GOODLUCKCHOUJ'))[0]).toBe(false);
  const gold = count(player, 'gold');
  await play.value('WAR_GOODLUCKCHAK');
  expect(count(player, 'gold')).toBeLessThan(gold);
  // A second prayer is refused while a card waits, or the prize already paid for would be
  // replaced.
  expect((await ask('WAR_GOODLUCKCHAK'))[0]).toBe(false);
  const { id, num } = await play.value<{ id: number; num: number }>('WAR_GOODLUCKCHOUJ');
  expect([findRow('shop_list', { id })?.shop_id, num > 0]).toEqual(['2032', true]);
  // This event shares its request numbers with another one.
  beginActivity(player, 2092);
  // Sent without a payload, because `alone` answers only then. The zeros show that beginning the
  // event cleared its round.
  expect(await play.value('WAR_GOODLUCKCHAKCHAKATWO')).toMatchObject({ num: 0, prayNum: 0 });
  // The event ends before the player has turned the card, so a mail brings the prize.
  const letters = async () => (await play.value<unknown[]>('WAR_EMAIL')).length;
  const before = await letters();
  await play.value('WAR_GOODLUCKCHAKTWO');
  endActivity(player, 2092);
  expect(await letters()).toBe(before + 1);
});

test('each lane of the summer map has one monster, and a box can be opened once', async () => {
  interface Entry {
    groupID: number;
    location: number;
  }
  beginActivity(player, 2033);
  // Types 1 and 2 are monsters and higher ones are boxes. An unknown group gives NaN, which fails
  // both comparisons and so counts as neither.
  const typeOf = ({ groupID }: Entry) => Number(findRow('hd_summer_monster', { id: groupID })?.type);
  let box: Entry | undefined;
  // A look at the map may show no box, so the test looks again after a minute, up to 40 times.
  // Each look must show five monsters, whether or not there is a box.
  for (let i = 0; i < 40 && !box; i++) {
    const { query } = await play.value<{ query: Entry[] }>('WAR_SUMMERCHAK', { Type: 1, lo: 0 });
    expect(query.filter((one) => typeOf(one) <= 2)).toHaveLength(5);
    box = query.find((one) => typeOf(one) > 2);
    if (!box) letPass({ minutes: 1 });
  }
  expect(await play.value('WAR_SUMMERCREWARD', { id: box!.location })).toMatch(/^\[/);
  expect((await ask('WAR_SUMMERCREWARD', { id: box!.location }))[0]).toBe(false);
  endActivity(player, 2033);
  // Once the event has ended, its requests must be refused before they charge anything, so gold is
  // compared as well as the replies.
  const gold = count(player, 'gold');
  expect((await ask('WAR_SUMMERCHAK', { Type: 2, lo: 0 }))[0]).toBe(false);
  expect((await ask('WAR_SUMMERCZHANDOU', { att: 1 }))[0]).toBe(false);
  expect(count(player, 'gold')).toBe(gold);
});

test('festival tasks count what the player does, and online time in minutes', async () => {
  interface List {
    ids: number[];
    ida: number[];
    sc: Record<number, number>;
  }
  // 31 minutes are 1860 seconds, which is past the 1800 checked below. `sc` reports online time in
  // seconds, although the task table gives minutes.
  letPass({ minutes: 31 });
  const { ids, sc } = await play.value<List>('WAR_JIERITASKTWO');
  expect([ids.includes(7), sc[7]! >= 1800]).toEqual([true, true]);
  await play.value('WAR_JIERITASKRWTWO', { id: 7 });
  expect((await ask('WAR_JIERITASKRWTWO', { id: 7 }))[0]).toBe(false);
  // A claimed task moves from `ids`, the rewards that wait, to `ida`.
  expect((await play.value<List>('WAR_JIERITASKTWO')).ida).toContain(7);
});

test('a pack that pays out is bought, claimed and bought again, until the event’s limit is reached', async () => {
  beginActivity(player, 2068);
  const goodsId = 2068001;
  // Each round buys, fails to buy again while the pack is unclaimed, and then claims it, which
  // frees the pack for the next purchase. After three claims the count reaches the row's `weight`,
  // so the last purchase is refused although nothing waits.
  for (let i = 0; i < 3; i++) {
    await play.value('WAR_RBFANLIGOUM', { goodsId });
    expect((await ask('WAR_RBFANLIGOUM', { goodsId }))[0]).toBe(false);
    await play.value('WAR_RBREWARDLQ', { goodsId });
  }
  expect((await ask('WAR_RBFANLIGOUM', { goodsId }))[0]).toBe(false);
});

test('firecrackers hurt the beast that all players share, and chests open by how many were thrown', async () => {
  const before = await play.value<{ hp: number; sk: number }>('WAR_YEARSHOUCHAX');
  const after = await play.value<{ hp: number; sk: number; msk: number }>('WAR_YEARSHOUPAOZH', { type: 2 });
  // The beast loses exactly the damage reported in `msk`, and a firecracker of type 2 adds 2 to
  // the player's own count `sk`.
  expect([before.hp - after.hp, after.sk]).toEqual([after.msk, before.sk + 2]);
  expect((await ask('WAR_YEARSHOUJISHA', { id: 905 }))[0]).toBe(false);
});

test('the holiday tower can be swept below the floor that the player has reached', async () => {
  const coins = count(player, 'hd_gold1');
  // The veteran stands on floor 23, so the sweep pays for floor 22: 4 + 5 + 2 = 11 coins.
  expect((await play.value<{ currLay: number }>('WAR_CHINACHAXUN')).currLay).toBe(23);
  await play.value('WAR_CHINASAODANG');
  expect(count(player, 'hd_gold1')).toBeGreaterThan(coins);
  // The client reads its coins from the event's `num`, which must follow the real count both after
  // a gain and after a purchase.
  const told = () => activity(player, 54)?.num;
  expect(told()).toBe(count(player, 'hd_gold1'));
  await play.value('WAR_SHOPEXCHANGE', { shopId: 54, goodsId: 54006, num: 1 });
  expect(told()).toBe(count(player, 'hd_gold1'));
});

test('what a player reached in an event no longer counts when it begins again', () => {
  const reached = () => [
    ...['floor', 'beast', 'recruits.222'].map((by) => ranking(by, player).own.value),
    activity(player, 21)?.useCnt ?? 0,
  ];
  // All four values must be above zero first, or the zeros below would prove nothing. The beast's
  // value comes from the firecrackers thrown in an earlier test.
  expect(reached().every(Boolean)).toBe(true);
  for (const id of [54, 2054, 222, 21]) beginActivity(player, id);
  expect(reached()).toEqual([0, 0, 0, 0]);
  expect(activity(player, 222)?.goodsMap).toEqual({});
});

test('a chest that was won against the beast but not opened comes by mail', async () => {
  gain(player, '[hd_paozhang3:0:10]');
  for (let i = 0; i < 10; i++) await play.value('WAR_YEARSHOUPAOZH', { type: 3 });
  endActivity(player, 2054);
  const mails = await play.value<{ attach: string }[]>('WAR_EMAIL');
  expect(mails.map(({ attach }) => attach)).toContain('[copper:0:20000];[gold:0:30]');
  expect((await ask('WAR_YEARSHOUJISHA', { id: 902 }))[0]).toBe(false);
});

test('the days of an event count from its start, not from the first look at it', async () => {
  await play.login('veteran2');
  letPass({ days: 2 });
  // The day of the start is day 1, so two days later it is day 3, even though this is the player's
  // first request for the event.
  expect(await play.value('WAR_VESKERFLHD')).toMatchObject({ day: 3 });
  // The tests below send their requests as the first veteran again.
  await play.login('veteran');
});

test('events that have ended come again after a rest, except those of the first days', () => {
  beginActivity(player, 2092);
  const [pool, wheel, opening, topUp, ordered] = [2093, 2058, 201, 15, 2092];
  const running = () => [pool, wheel, opening, topUp, ordered].filter((id) => activity(player, id));
  for (const id of [pool, wheel, opening, topUp]) beginActivity(player, id);
  expect(running()).toEqual([pool, wheel, opening, topUp, ordered]);
  letPass({ days: 7 });
  // After 7 days only the pool is running. After 11 days the wheel is back from its rest, while
  // the other three stay away.
  expect(running()).toEqual([pool]);
  letPass({ days: 4 });
  expect(running()).toEqual([pool, wheel]);
});

test('an event gives only what is its own, and nothing twice', async () => {
  const claim = async (shopId: number, goodsId: number) =>
    (await play.ask(RmList.ACTIVE_DRAW, { shopId, goodsId }))[0];
  // All three events have to run, so that a refusal is due to the goods and not to a missing
  // event.
  for (const id of [2054, 21, 56]) if (!activity(player, id)) beginActivity(player, id);
  const before = purse(player);
  // The beast has no chests of a wheel, and a wheel gives no prize without a draw.
  expect([
    await claim(2054, 902101),
    await claim(21, Number(findRow('shop_list', { shop_id: 21 })!.id)),
  ]).toEqual([false, false]);
  // In a top-up event this state means that the reward was claimed. In recruiting events it means that it waits.
  const [goods] = findRows('shop_list', { shop_id: 15 });
  beginActivity(player, 15);
  activity(player, 15)!.goodsMap[Number(goods!.id)] = 1;
  expect((await play.ask(RmList.WAR_ROLEREWARD, { shopListId: Number(goods!.id) }))[0]).toBe(false);
  // One comparison at the end covers every refused claim above: none of them may have paid
  // anything.
  expect(purse(player)).toEqual(before);
});
