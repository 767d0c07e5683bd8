/*
 * Plays banquets through requests to a sandbox server: inviting guests, giving gifts, collecting
 * presents and chests, and visiting the tables of others. The tests share one player and depend on
 * their order. The first one ends on a new day with 关羽 seated again, which the chest test needs,
 * and the gifts it hands out last into the later tests.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { BanquetData, stranger } from '../../../src/bonds/banquet/BanquetData';
import { JiBanYhEvent, JiBanYhEvent2 } from '../../../src/bonds/banquet/BanquetEvents';
import type { BanquetReply } from '../../../src/bonds/banquet/banquetCommands';
import { type CommandNumber, RmList } from '../../../src/core/net/RmList';
import { letPass } from '../clock';
import { count, gain } from '../goods';
import { heroes } from '../heroes/roster';
import { OtherPlayer } from '../otherPlayer';
import { type Player, players } from '../Player';
import { TestGame } from '../testGame';

const [GUANYU, LIAOHUA, XIAOQIAO] = [203, 210, 308];
/** 洛阳牡丹, which a new player does not have; 蜀锦, which 关羽 likes; and a gift for the guests of friends. */
const [PEONY, SILK, LETTER] = [1501, 1502, 1521];

let play: TestGame;
let player: Player;
/**
 * The server seats `pid % 5` guests at a neighbour's table, so a remainder of 4 means a full one.
 */
let friend: Player;

beforeAll(async () => {
  play = await TestGame.start();
  await play.login();
  player = players.of('test')[0]!;
  // A neighbour who has guests.
  friend = players.find(({ account, pid }) => account.startsWith('neighbour') && pid % 5 === 4)!;
});
afterAll(() => play.stop());

type Reply = BanquetReply & { award?: string };
/**
 * Resolves to a pair: whether the server accepted the request, and its reply.
 */
const ask = (command: CommandNumber, payload: object) => play.ask<Reply>(command, payload);
const invite = (...heroPids: number[]) => ask(RmList.WAR_JIBANYANHROLE, { heroPids });
const give = (heroId: number, itemId: number, pid = 0) =>
  ask(RmList.WAR_JIBANYANHROLERW, { heroId, itemId, pid });

test('each guest comes once a day, and gives presents when gifts have pleased them enough', async () => {
  // The server checks all ids before it seats anyone. So the bad id 101 keeps 关羽 out as well, and
  // the next request can still invite him.
  expect((await invite(GUANYU, 101))[0]).toBe(false);
  expect((await invite(GUANYU, LIAOHUA))[1].heroInfos?.map(({ heroId }) => heroId)).toEqual([
    GUANYU,
    LIAOHUA,
  ]);
  expect((await invite(GUANYU))[0]).toBe(false);

  expect((await give(GUANYU, PEONY))[0]).toBe(false);
  gain(player, `[item:${SILK}:9];[item:${LETTER}:9]`);
  // Counted after the gain, because the player may have owned some before. The check below needs
  // only the difference.
  const silk = count(player, 'item', SILK);
  // 小乔 is not at the table, and the letter in the next line is of the kind that counts only at
  // other players' tables.
  expect((await give(XIAOQIAO, SILK))[0]).toBe(false);
  expect((await give(GUANYU, LETTER))[0]).toBe(false);
  // 关羽 likes this gift, so it counts twice.
  expect((await give(GUANYU, SILK))[1]).toMatchObject({ heroInfos: [{ heartBeat: 20 }, { heartBeat: 0 }] });
  expect((await ask(RmList.WAR_JIBANYANHEEND, { heroId: GUANYU }))[0]).toBe(false);
  // The heart stands at 20, and four more gifts of 20 bring it to 100, which is full. The sixth
  // gift is refused before it is spent, so only five are gone.
  for (let i = 0; i < 4; i++) await give(GUANYU, SILK);
  expect((await give(GUANYU, SILK))[0]).toBe(false);
  expect(count(player, 'item', SILK)).toBe(silk - 5);

  const present = () => ask(RmList.WAR_JIBANYANHREWARD, { heroId: GUANYU });
  // A full heart earns five presents, and 关羽 may leave only when all of them have been taken.
  for (let i = 0; i < 5; i++) expect((await present())[1].award).toContain('[heart:0:');
  expect((await present())[0]).toBe(false);
  expect((await ask(RmList.WAR_JIBANYANHEEND, { heroId: GUANYU }))[0]).toBe(true);
  expect((await invite(GUANYU))[0]).toBe(false);
  // Leaving bars a guest for the rest of the day, and the new day lifts that.
  letPass({ days: 1 });
  expect((await invite(GUANYU))[0]).toBe(true);
});

test('each chest opens once, when the gifts of the day were worth enough', async () => {
  const open = () => ask(RmList.WAR_JIBANYANHREWARDLQ, { pid: 0 });
  // The points of the day before are gone, so even the lowest chest stays shut until the next
  // gift.
  expect((await open())[0]).toBe(false);
  await give(GUANYU, SILK);
  expect((await open())[1]).toMatchObject({ sendAwards: [1801], sendValue: 20 });
  expect((await open())[0]).toBe(false);
});

test('at a friend’s banquet other gifts count, up to a daily limit', async () => {
  const [, { heroInfos = [] }] = await ask(RmList.WAR_JIBANYANHCHAX, { pid: friend.pid });
  const guest = heroInfos[0]!.heroId;
  expect((await give(guest, SILK, friend.pid))[0]).toBe(false);
  const before = count(player, 'item', LETTER);
  for (let i = 0; i < 5; i++) expect((await give(guest, LETTER, friend.pid))[0]).toBe(true);
  // The limit is checked before the letter is spent, so the refused one stays in the bag.
  expect((await give(guest, LETTER, friend.pid))[0]).toBe(false);
  expect(count(player, 'item', LETTER)).toBe(before - 5);
});

test('the host sees a friend’s gift at once and in the log, and the log of a friend tells when a table is full', async () => {
  const host = await OtherPlayer.join(play, 'veteran4');
  gain(player, `[item:${LETTER}:1]`);
  // The friendship has to exist first. Without it the host's table is closed to the player, and no
  // log would tell the player that the table is full.
  await host.value('FRIEND_APPLY', { pidArr: [player.pid] });
  await play.value('FRIEND_OPERATE', { type: 1, pidArr: [host.player.pid] });
  // The host already has 203, 402 and 308 at the table. A fourth guest fills it, which writes the
  // line checked at the end.
  const [guest] = heroes(host.player).filter(({ heroId }) => ![203, 402, 308].includes(heroId));
  await host.value('WAR_JIBANYANHROLE', { heroPids: [guest!.heroId] });
  expect((await give(guest!.heroId, LETTER, host.player.pid))[0]).toBe(true);
  // The answer to this later request shows that the news pushed before it has arrived.
  await host.value('WAR_TIME');
  const [news] = host.told<Reply & { snedPid: number }>(6421);
  expect([news!.snedPid, news!.heroInfos!.at(-1)!.heartBeat > 0]).toEqual([player.pid, true]);
  const lines = async (of: OtherPlayer | TestGame, type: number) =>
    (await of.value<{ logs: { params: string; pid: number }[] }>('WAR_JIBANYANHRZH', { type })).logs.at(-1);
  expect(await lines(host, 0)).toMatchObject({
    pid: player.pid,
    params: `${player.name}#[item:${LETTER}:1]`,
  });
  expect(await lines(play, 1)).toMatchObject({ pid: host.player.pid, params: host.player.name });
});

test('after a gift to a guest who has left, the player sees the guests who are there now', async () => {
  const banquet = BanquetData.instance;
  const { pid } = friend;
  banquet.visit({ ...stranger, pid });
  await play.tell(new JiBanYhEvent({ pid }));
  const { heroId } = banquet.yhList[0]!;
  const isThere = () => banquet.yhList.some((guest) => guest.heroId === heroId);
  // The day changes on the server only. The client still shows yesterday's guests, so the gift
  // below goes to one who is no longer there.
  letPass({ days: 1 });
  expect(isThere()).toBe(true);
  await play.tell(new JiBanYhEvent2({ heroId, itemId: LETTER, pid }));
  await play.settle();
  expect([banquet.yhList.length > 0, isThere()]).toEqual([true, false]);
});
