/*
 * Runs the game's client code and further players against a sandbox server, over real HTTP and
 * WebSocket connections. One `TestGame` serves the whole file, so network settings, accounts and
 * guilds carry over from test to test. Tests set up the server through `order` or directly through
 * its modules, then compare answers, pushes and state. Pushes go out before the answer, so a plain
 * `WAR_TIME` request often serves to wait until earlier ones have arrived.
 */
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { WebSocket } from 'ws';
import { RoomType } from '../../src/campaign/boss/bossRooms';
import { Common } from '../../src/core/Common';
import { LoginData } from '../../src/core/net/LoginData';
import { type CommandNumber, type RequestName, RmList } from '../../src/core/net/RmList';
import { RoleData } from '../../src/heroes/RoleData';
import { at, now } from './clock';
import { count, gain } from './goods';
import { guildOf } from './guild/guild';
import { heroes } from './heroes/roster';
import { pathOf } from './httpRequests';
import { OtherPlayer } from './otherPlayer';
import { players } from './Player';
import { TestGame } from './testGame';

let play: TestGame;

beforeAll(async () => {
  play = await TestGame.start();
});

afterAll(() => play.stop());

/**
 * Resolves once the server has answered, whatever the status. Tests that care about the status
 * call `fetch` themselves.
 */
async function order(name: string, body: object): Promise<void> {
  await fetch(`http://${play.address}/sandbox/${name}`, { method: 'POST', body: JSON.stringify(body) });
}

test.each([
  {},
  { compressFrom: 0 },
  { cut: 1 },
  { delay: 20, join: true },
  { delay: 5, join: true, cut: 7, compressFrom: 0 },
])('requests are answered, whatever the network does: %o', async (network) => {
  // Each case is laid over a full set of defaults, so nothing of the previous case stays in force:
  // `{ cut: 1 }` still sends a delay of 0 and `join: false`.
  await order('network', { delay: 0, cut: 0, join: false, compressFrom: 1000, ...network });
  // Both requests are under way at once, so each answer has to find its own request even when
  // messages are joined or cut.
  const [time, counters] = await Promise.all([
    play.ask<number>(RmList.WAR_TIME),
    play.ask(RmList.WAR_VIPNUM, { types: [6] }),
  ]);
  // The time is in milliseconds. A value in seconds would be near 1.7e9 and fail.
  expect(time[1]).toBeGreaterThan(1.7e12);
  expect(counters).toEqual([true, [{ type: 6, useNum: 0, vipBuyNum: 0 }]]);
});

test('a player logs in, hears of new goods, reads a refusal, and resumes the session after a lost connection', async () => {
  await order('network', { delay: 0, cut: 0, join: false });
  const role = await play.login<{ pid: number; gold: number; reconntionToken: string }>();
  expect(role.gold).toBeGreaterThan(0);
  LoginData.instance.isInGame = true;
  play.server.push(6024, [{ type: 'gold', number: 77 }]);
  await order('fail', { request: 'WAR_SHOP', code: 1352 });
  expect(await play.ask(RmList.WAR_SHOP)).toEqual([false, { errorCode: 1352 }]);
  // The cast lets a number through that isn't in the list. Such a request still gets an answer,
  // with no payload, so that the client doesn't wait forever.
  const unknown = 9999 as CommandNumber;
  expect(await play.ask(unknown)).toEqual([true, undefined]);
  // The push went out before the two requests above, so it has been handled by now.
  expect(RoleData.instance.gold).toBe(77);

  // The client shows a scene when it notices the loss, and that call settles the promise. It must
  // be in place before the connection drops.
  const lost = new Promise((done) => {
    Common.scene.showScene = done;
  });
  vi.spyOn(Common, 'refresh').mockImplementation(() => {});
  play.server.dropAt('WAR_TIME');
  // Not awaited, because the connection drops at this request. `lost` tells when to go on.
  void play.ask(RmList.WAR_TIME);
  await lost;
  await play.connect();
  const { reconntionToken, pid } = role;
  const [ok, back] = await play.ask(RmList.CHONGXING_LOGIN, { reconntionToken });
  // The token from the first login must lead back to the same player, hence the same `pid`.
  expect([ok, back]).toMatchObject([true, { pid }]);
});

test('a request that fails changes nothing for anybody, and its pushes are not sent', async () => {
  vi.spyOn(console, 'error').mockImplementationOnce(() => {});
  const [one, other] = [await OtherPlayer.join(play, 'veteran3'), await OtherPlayer.join(play, 'veteran4')];
  const guild = guildOf(one.player)!;
  // The copy is essential: heroes and guild are changed in place, so `before` would otherwise
  // change along with them and prove nothing.
  const world = () =>
    structuredClone({
      level: one.player.level,
      gold: [one, other].map(({ player }) => count(player, 'gold')),
      heroes: heroes(one.player),
      guild: [guild.notice, [...guild.members.values()], guildOf(other.player) === guild],
      players: players.all().length,
    });
  const before = world();
  // Takes earlier pushes out of the way, so that the empty list expected below speaks of the
  // failed request alone.
  one.told(6000);
  let rang = false;
  // Touches each kind of state that has to be undone: the player, the list of players, another
  // player's goods, a hero, the guild and a timer.
  play.server.next('WAR_TIME', (player) => {
    player.level++;
    players.add('nobody');
    gain(player, '[gold:0:5];[hero:203:1]');
    gain(other.player, '[gold:0:5]');
    heroes(player)[0]!.level++;
    guild.notice = '';
    guild.members.clear();
    // Due at once, so a timer that outlived the failure would have rung by the time of the checks.
    at(now(), () => {
      rang = true;
    });
    expect(world()).not.toEqual(before);
    throw new Error('in the middle');
  });
  // An ordinary error gives no payload, whereas a refusal carries an `errorCode`.
  expect(await one.ask('WAR_TIME')).toEqual([false, undefined]);
  await Promise.all([one.value('WAR_TIME'), other.value('WAR_TIME')]);
  expect(world()).toEqual(before);
  expect([one.told(6000), other.told(6000), rang]).toEqual([[], [], false]);
  // The next request gets its pushes as usual.
  await one.value('CONSOLE_REQUEST', { txt: 'addItem|[gold:0:5]' });
  // Shows that the empty lists above came from the failure, and that pushes still work afterwards.
  expect(one.told(6000)).toHaveLength(1);
});

// Arrays or objects in place of text and numbers, missing fields, a fraction, and an amount far
// too large.
test.each<[RequestName, object]>([
  ['RE_GAINAME', { name: ['云'] }],
  ['WAR_CHAT', { type: 1, recvPid: 1_000_000, message: { length: 1 } }],
  ['WAR_GONGHUIJIARTJIAN', {}],
  ['WAR_COUNTRY_LINGQUREWARD', { lv: [5] }],
  ['WAR_SHOPEXCHANGE', { shopId: 9, goodsId: [904], num: 1 }],
  ['WAR_BAGUSE', { pid: 7_000_102, cnt: 0.5, type: 1 }],
  ['WAR_BAGUSEALL_TWO', { itemId: 154, index: 0, num: 1e9 }],
])('an odd %s is refused: %o', async (name, payload) => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const one = await OtherPlayer.join(play, 'veteran');
  expect((await one.ask(name, payload))[0]).toBe(false);
  const { countrys } = await one.value<{ countrys: { limitLelve: number }[] }>('WAR_GONGHUISUOSUO', {
    name: '',
  });
  // A refused payload must not leave a guild without a proper limit. A missing `limitLelve` fails
  // here too, since `undefined > 0` is false.
  expect(countrys.every(({ limitLelve }) => limitLelve > 0)).toBe(true);
});

test('a new login takes the player out of their boss room, even if the old connection still seems open', async () => {
  const [owner, partner] = [
    await OtherPlayer.join(play, 'veteran1'),
    await OtherPlayer.join(play, 'veteran2'),
  ];
  await owner.value('WAR_BOSSFANGJIANSTART', { roomType: RoomType.open, bossId: 101 });
  await owner.value('WAR_TIME');
  // The number of the room comes only with a push, so the owner's `WAR_TIME` has to be answered
  // first.
  const [{ roomId }] = owner.told<{ roomId: number }>(1823) as [{ roomId: number }];
  await partner.value('WAR_BOSSFANGJIANJIAR', { roomId });
  // The same account joins again while the owner's first connection is still open. The partner
  // must then hear of it exactly once.
  await OtherPlayer.join(play, 'veteran1');
  await partner.value('WAR_TIME');
  expect(partner.told(1821)).toHaveLength(1);
});

test("files come from the folder alone, and pages of other sites can't give orders", async () => {
  const urls = [
    '/a%20b.js?v=1',
    '/../../etc/x',
    '/..%2f..%2fetc/x',
    'http://a/../../etc/x',
    'http://a/..%2f../etc/x',
  ];
  // Escapes are decoded before `..` is resolved, so `%2f` can't hide a step upwards, and no path
  // climbs above the root. The query is dropped.
  expect(urls.map((url) => pathOf({ url }))).toEqual(['/a b.js', '/etc/x', '/etc/x', '/etc/x', '/etc/x']);

  const send = async (body: string, headers?: Record<string, string>) =>
    (await fetch(`http://${play.address}/sandbox/network`, { method: 'POST', body, headers })).status;
  expect(await send('{}', { origin: `http://${play.address}` })).toBe(204);
  expect(await send('{}', { origin: 'https://elsewhere.example.com' })).toBe(403);
  vi.spyOn(console, 'error').mockImplementationOnce(() => {});
  // Without an `origin` header the request gets as far as its body, and broken JSON gives 400
  // instead of 403.
  expect(await send('{')).toBe(400);

  // Settles with false on an error instead of rejecting, so that a refused handshake can be
  // compared like any other value.
  const opened = (origin: string) =>
    new Promise((done) => {
      const socket = new WebSocket(`ws://${play.address}/websocket`, { origin });
      socket.on('open', () => done(true)).on('error', () => done(false));
    });
  expect([await opened(`http://${play.address}`), await opened('null')]).toEqual([true, false]);
});
