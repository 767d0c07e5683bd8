/*
 * Drives a browser client through the ways into the game: a first visit with a choice of server
 * and a new character, refused and closed logins, and an account taken over by another phone. Each
 * test taps parts of the stage by name or text, then waits for what appears or for a line that the
 * client logs. The tests also reach into the sandbox server to make it fail, drop or kick. The
 * world stays open until the last test is over, so each test uses accounts of its own.
 */
import { afterAll, afterEach, expect, test } from 'vitest';
import { players } from '../../sandbox/server/Player';
import { type Client, closeClients, closeWorld, openClient } from './harness';

afterEach(closeClients);
afterAll(closeWorld);

/**
 * A test that expects a second login passes the number of lines so far as `from`. Otherwise the
 * line of the first login would end the wait at once.
 */
const inGame = (client: Client, from = 0) => client.waitForLine('📱 loginWithServerId=', from);

test('a newcomer chooses a server, creates a character and finds it again after a reload', async () => {
  // Plus and ampersand have a meaning of their own in query strings. The lookups in `players`
  // below need the account to arrive unaltered.
  const client = await openClient({ account: 'new+comer&1', newcomer: true });
  await client.waitFor('S18 群英荟萃');
  await client.shot('login');
  const choose = async (page: string, server: string) => {
    await client.tap('换区');
    await client.tap(page);
    await client.tap(server);
    // The list writes 'S12.草船借箭', the login screen 'S12 草船借箭'. Waiting for the second form proves
    // that the choice has been taken over.
    await client.waitFor(server.replace('.', ' '));
  };
  await choose('9-16服', 'S16.空城绝响');
  await client.tap('button');
  await client.waitFor('服务器正在维护，请稍后再来');
  await choose('9-16服', 'S12.草船借箭');

  const setToken = (token: string) => client.page.evaluate(`Main.loginVars.token = '${token}'`);
  await setToken('stolen');
  await client.tap('button');
  await client.waitFor('登录已失效，请重新登录');
  await setToken('sandbox_new+comer&1');
  await client.tap('button');

  await client.tap('role1');
  const name = async (text: string) => {
    await client.tap('account');
    await client.page.keyboard.press('Control+A');
    await client.page.keyboard.type(text);
    await client.tap('startBtn');
  };
  await name('客服');
  await client.waitFor('文字中含有不当内容，请重新输入');
  // The name is taken on the server itself, without a second client.
  players.add('somebody').name = '赵云';
  await name('赵云');
  await client.waitFor('这个名字已经有人用了，换一个吧');
  await client.shot('createRole');
  await name('凤仪');
  await inGame(client);
  const [player] = players.of('new+comer&1');
  // The 12 comes from S12, the second choice. The attempt on S16 has left no trace.
  expect(player).toMatchObject({ name: '凤仪', roleid: 1, msid: 12 });

  const before = client.lines.length;
  await client.page.reload();
  await client.waitFor('S12 草船借箭');
  await client.tap('button');
  await inGame(client, before);
  expect(client.lines.slice(before).join()).toContain('loginWithServerId=1=凤仪=');
  // One entry means that the reload led back to the same character and created no other.
  expect(players.of('new+comer&1')).toEqual([player]);
  expect(client.errors).toEqual([]);
});

test('a player who is refused on the way straight into the game reads why, and can try again', async () => {
  const client = await openClient({ account: 'turned away' });
  client.server.fail('CMD_LOGIN', 100117);
  await client.waitFor('LoginPanel');
  await client.tap('button');
  await inGame(client);
  expect(client.errors).toEqual([]);
});

test('if the server closes every login, the client tries twice, and then tells the player', async () => {
  const client = await openClient({ account: 'unheard' });
  const { page, server } = client;
  let logins = 0;
  const close = () => {
    logins++;
    // Each `next` catches one login. The first call arms the second, and the second arms nothing,
    // so the login after 'sureBtn' gets through.
    if (logins < 2) server.next('CMD_LOGIN', close);
    server.drop();
  };
  server.next('CMD_LOGIN', close);
  await client.waitFor('Alert2');
  await page.waitForTimeout(2000);
  expect(logins).toBe(2);
  await client.tap('sureBtn');
  await inGame(client);
  expect(client.errors).toEqual([]);
});

test('a login on another phone ends the game on this one', async () => {
  const first = await openClient({ account: 'twice' });
  await inGame(first);
  const second = await openClient({ account: 'twice' });
  await first.waitFor('您的账号已在其他设备登录。\n如非本人操作，请尽快修改密码。');
  expect(await second.find('sureBtn')).toBeUndefined();
  expect([...first.errors, ...second.errors]).toEqual([]);
});

/** On the second channel the app does the login. */
test.each(['333', '30201'])(
  'on channel %s a login on another phone leads to the login screen, where the player must tap to go on',
  async (edition) => {
    const client = await openClient({ account: `veteran${edition}`, edition });
    const { page, server } = client;
    await inGame(client);
    // An own property hides the browser's getter for `hidden`. It must be configurable, because
    // each later call defines it again.
    const show = (shown: boolean) =>
      page.evaluate(`Object.defineProperty(document, 'hidden', { configurable: true, value: ${!shown} });
      document.dispatchEvent(new Event('visibilitychange'))`);
    for (const _ of ['once', 'again']) {
      await client.waitFor('前往');
      // Leaves a message about a prize unread. The next player must not see it.
      await page.evaluate(`openWindow('247', 8)`);
      await client.tap('btn');
      const before = client.lines.length;
      server.kick(1004);
      await client.waitForLine('socket close', before);
      // Leaving the app and coming back must not make a displaced client reconnect by itself.
      await show(false);
      await show(true);
      expect(client.lines.slice(before)).not.toContain('网络断开，重连...');
      await client.waitFor('您的账号已在其他设备登录。\n如非本人操作，请尽快修改密码。');
      await client.tap('sureBtn');
      await client.waitFor('LoginPanel');
      for (const news of ['前往', 'ShowRwPanel']) expect(await client.find(news)).toBeUndefined();
      await client.tap('button');
      await inGame(client, before);
    }
    expect(client.errors).toEqual([]);
  },
);

test('where a lost connection leads to a new login, the next player does not see the notices of the one before', async () => {
  const client = await openClient({ account: 'veteran7', edition: '333' });
  await inGame(client);
  await client.waitFor('前往');
  // Must come before the drop: the new login then runs under another account, which has no
  // character yet and so ends at 'startBtn'.
  await client.page.evaluate(`Object.assign(Main.loginVars, { token: 'sandbox_newcomer7', openid: '' })`);
  client.server.drop();
  await client.waitFor('startBtn');
  expect(await client.find('前往')).toBeUndefined();
  expect(client.errors).toEqual([]);
});
