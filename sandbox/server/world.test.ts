/*
 * Plays a real client against a game server in the same process, and checks both the answers it
 * gets and the `Player` objects on the server's side. All tests share one connection and the
 * `newcomer` from `beforeAll`. Each login changes whom the requests speak for, while `player`
 * stays the newcomer. Gold, stage and claims carry over from test to test, so amounts are compared
 * with a value read just before.
 */
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { RmList } from '../../src/core/net/RmList';
import type { LogReply } from '../../src/ui/log/RecordEvents';
import { command } from './console';
import { count } from './goods';
import { log, logOwn } from './log';
import { neighbours } from './neighbours';
import { type Player, players } from './Player';
import { ranking } from './rankings';
import { pay } from './shop/payments';
import { TestGame } from './testGame';

let play: TestGame;
let player: Player;

beforeAll(async () => {
  play = await TestGame.start();
  await play.login('newcomer');
  // The login adds a player for an openid that has none, so this lookup must come after it.
  player = players.of('newcomer')[0]!;
});

afterAll(() => play.stop());

test('neighbours have profiles and places in the rankings, and a new player comes after them', async () => {
  const pids = neighbours.map(({ pid }) => pid);
  const [, infos] = await play.ask<{ nickName: string; baseHeroes: object[] }[]>(RmList.RE_ROLEXINGXI, {
    pidList: pids,
  });
  expect(new Set(infos.map(({ nickName }) => nickName)).size).toBe(60);
  expect(infos.every(({ baseHeroes }) => baseHeroes.length === 15)).toBe(true);

  const { list, own } = ranking('power', player);
  // 60 neighbours and the newcomer make 61, with the newcomer last.
  expect([list.length, own.rank]).toEqual([61, 61]);
  // `map` makes a new array for each side, so sorting one leaves the other as the server gave it.
  expect(list.map(({ value }) => value)).toEqual(list.map(({ value }) => value).sort((a, b) => b - a));

  const [, profile] = await play.ask(RmList.WAR_SINGLEROLE, { pid: String(pids[0]) });
  expect(profile).toMatchObject({
    pid: pids[0],
    fighting: list.find((one) => one.player.pid === pids[0])?.value,
  });
});

test('paid goods arrive once, and their message is repeated until the client confirms it', async () => {
  const buy = () => play.ask<{ ext: string }>(RmList.ACTIVITTY_PAY, { shopId: 19, goodsId: 1900 });
  const gold = count(player, 'gold');
  const [, cancelled] = await buy();
  // Asking to pay brings only the `ext` of an order; the gold must wait for `pay`.
  expect([count(player, 'gold'), cancelled.ext.length > 9]).toEqual([gold, true]);
  const [, { ext }] = await buy();
  const push = vi.spyOn(player, 'push');
  pay(ext);
  // Neither a second payment of the same order nor an unknown one may add to the 300 gold.
  pay(ext);
  pay('invented');
  expect(count(player, 'gold')).toBe(gold + 300);
  const told = () => push.mock.calls.filter(([number]) => number === 4307).length;
  await play.login('newcomer');
  // The payment and one login have brought two messages. After `PAY_SURE` another login adds none,
  // so the count stays at 2.
  expect(told()).toBe(2);
  await play.ask(RmList.PAY_SURE);
  await play.login('newcomer');
  expect(told()).toBe(2);
  expect(await play.ask(RmList.ACTIVITTY_PAY, { goodsId: 101 })).toMatchObject([false, {}]);
});

test('a veteran starts with the progress of months, and the console takes any player to any stage', async () => {
  expect(await play.login('veteran')).toMatchObject({ level: 60, vip: 8, nickname: '老将' });
  // The veteran is logged in now, but the console acts on the newcomer it is handed.
  command(player, 'stage|30');
  command(player, 'addItem|[item:102:4];[lord_exp:0:500]');
  expect([player.dungeonId, player.level > 1]).toEqual([30, true]);
  // Every object inherits `toString`, so a plain lookup by name would find it; it must not pass
  // for a command.
  expect(() => command(player, 'toString|')).toThrow();
});

test.each([
  ['steps that grow over the day', RmList.WAR_WANJIANUMBUY, 100, [2, 3], [20 + 40, 60 + 80 + 100]],
  ['the same steps in each purchase', RmList.WAR_VIPBUYNUM, 7, [2, 1], [20 + 40, 20]],
] as const)(
  'attempts are sold at the prices of the tables, with %s, until they run out',
  async (_, request, type, nums, prices) => {
    // A new player, because one who has paid may buy more.
    await play.login('thrifty');
    const player = players.of('thrifty')[0]!;
    const spent: number[] = [];
    for (const num of nums) {
      const gold = count(player, 'gold');
      await play.ask(request, { type, num });
      spent.push(gold - count(player, 'gold'));
    }
    // In the first row the second purchase goes on at 60, after 20 and 40; in the other it starts
    // at 20 again.
    expect(spent).toEqual(prices);
    const gold = count(player, 'gold');
    // The attempts are used up, so even one more is refused. A negative or broken number must not
    // move any gold either.
    for (const num of [1, -1, 0.5]) expect((await play.ask(request, { type, num }))[0]).toBe(false);
    expect(count(player, 'gold')).toBe(gold);
  },
);

test('two features answer one request, each for its own type', async () => {
  await play.login('newcomer');
  command(player, 'stage|11');
  const claim = (taskId: number, type: number) => play.ask(RmList.TASK_TAKE, { taskId, type });
  // Both have task id 1 and differ only in type, so claiming one must leave the other open.
  const [achievement, login] = [
    [1, 2],
    [1, 1],
  ] as const;
  expect(await claim(...achievement)).toEqual([true, []]);
  expect(await claim(...achievement)).toMatchObject([false, {}]);
  expect(await claim(...login)).toEqual([true, []]);
});

test('everybody reads the public lines of a log, and only the player reads their own', async () => {
  await play.login('newcomer');
  const banquet = 188;
  log(player, banquet, 1, player.name);
  logOwn(player, banquet, 2);
  const [, { allLog, selfLog }] = await play.ask<LogReply>(RmList.RECORD_INFO, { logType: banquet });
  // The player's own list holds the public line too, with the newest first.
  expect([allLog, selfLog].map((lines) => lines?.map(({ state }) => state))).toEqual([[1], [2, 1]]);
});
