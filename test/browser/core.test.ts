/*
 * Drives the game client in a real browser through its start, its login, lost files and lost
 * connections. The tests steer from outside: page.route makes requests for files fail, while
 * server.drop and server.network break the connection to the game. They follow the client by
 * waiting for windows, texts and console lines. Where a line may already have been printed, the
 * number of lines so far is taken first and passed to waitForLine, so that only newer ones count.
 */
import { afterAll, afterEach, expect, test } from 'vitest';
import { RmList } from '../../src/core/net/RmList';
import { closeClients, closeWorld, openClient } from './harness';

afterEach(closeClients);
afterAll(closeWorld);

test('the client loads behind its loading screen, until the login takes over', async () => {
  const client = await openClient();
  await client.waitFor('LoadingComponent');
  await client.waitForLine('📱 loadComplete');
  // A line reads like "📱 loadPro_10", so the second word is the message to the phone app.
  const told = client.lines.filter((line) => line.includes('📱')).map((line) => line.split(' ')[1]);
  const tenths = Array.from({ length: 10 }, (_, i) => `loadPro_${10 * (i + 1)}`);
  // One start, ten steps from loadPro_10 to loadPro_100 and one end make twelve. What the app
  // hears later is left out.
  expect(told.slice(0, 12)).toEqual(['loadStart', ...tenths, 'loadComplete']);
  expect(client.errors).toEqual([]);
});

test.each(['js/engine-', 'js/main-', 'js/install-', 'resource/default', 'resource/data/config'])(
  'the game starts even if "%s…" can’t be loaded at first',
  async (path) => {
    // Counts each matching request, also those let through. Requests 0, 1 and 2 are aborted and
    // the fourth goes on, so a count above 3 shows that the client asked again after three
    // failures.
    let lost = 0;
    const client = await openClient({
      prepare: (page) =>
        page.route(`**/${path}*`, (route) => (lost++ < 3 ? route.abort() : route.continue())),
    });
    await client.waitFor('MainScenePanel');
    expect(lost).toBeGreaterThan(3);
  },
);

test('the phone app can only call what the page offers it', async () => {
  // The underscore in the account matters: a token cut at its underscores would not come out as
  // sandbox_a_b.
  const client = await openClient({ account: 'a_b' });
  await client.waitForLine('加载路径');
  const token = () => client.page.evaluate('Main.loginVars.token');
  const hear = (message: string) => client.page.evaluate(`javaNativeFun('${message}')`);
  await client.page.waitForFunction('Main.loginVars.token');
  expect(await token()).toBe('sandbox_a_b');
  await hear('sendTokens_another');
  expect(await token()).toBe('sandbox_a_b');
  await hear('toWanjYsiXX_2');
  await client.waitForLine('📱 toWanjYsiXX=2');
  // Every object inherits "constructor" and the window itself has "close", so a plain lookup by
  // name would find both. A call that throws makes hear reject and fails the test here.
  for (const name of ['close', 'constructor', 'nothing']) await hear(name);
  expect(client.lines.join()).not.toMatch(/sandbox_a_b|another/);
  expect(client.errors).toEqual([]);
});

test('when the network reaches nothing, the game waits, and then goes on by itself', async () => {
  const client = await openClient({ account: 'tunnel' });
  const { page, server } = client;
  await client.waitFor('MainScenePanel');
  const before = client.lines.length;
  // Blocked before the connection drops, so that the client's first attempt to recover already
  // fails.
  await page.route('**', (route) => route.abort());
  server.drop();
  await client.waitForLine('网络断开，重连...', before);
  await page.waitForRequest('**/manifest.json*');
  // Each wait takes only a request made after it began. The second therefore proves that the
  // client keeps asking.
  await page.waitForRequest('**/manifest.json*');
  await client.waitFor('LoadingComponent');
  await page.unroute('**');
  await client.tap('button');
  await client.waitFor('MainScenePanel');
  expect(client.errors).toEqual([]);
});

test('a window that can’t be loaded says why, and opens at the next try; after an update the page reloads', async () => {
  const client = await openClient({ account: 'lift' });
  const { page } = client;
  await client.waitFor('MainScenePanel');
  await page.route('**/js/*', (route) => route.abort());
  await client.tap('btn2');
  await client.waitFor('网络连接已断开，请检查网络后重试。');
  await page.unroute('**/js/*');
  await client.tap('btn2');
  await client.waitFor('EmailModule');
  await page.evaluate('Main.onBackPressed()');

  // Listens before the tap, since the reload could otherwise be over before anyone waits for it.
  const fresh = page.waitForEvent('load');
  // An aborted request above meant a broken network and gave a message. A 404 means that the
  // server answers but no longer has the file, as after an update.
  await page.route('**/js/BagModule*', (route) => route.fulfill({ status: 404 }));
  await client.tap('bagBtn');
  await fresh;
  await client.waitFor('LoginPanel');
});

/** Gives the page what the tests use there. */
const TOOLS = `(async () => {
  const load = (path) => import('/src/' + path + '.ts');
  const modules = ['core/Common', 'core/net/LoginData', 'heroes/RoleData', 'bag/inventory/BagData'];
  const [{ Common }, { LoginData }, { RoleData }, { BagData }] = await Promise.all(modules.map(load));
  Object.assign(window, { LoginData, RoleData, BagData, ask: (command, payload = {}) => new Promise((done) =>
    Common.service.send(command, payload, (ok, data) => done({ ok, data }))) });
})()`;

test('where a restart means a new login, the player keeps everything through an outage', async () => {
  const client = await openClient({ sources: true, account: 'veteran' });
  const { page, server } = client;
  await client.waitFor('MainScenePanel');
  await page.evaluate(TOOLS);
  const things = () =>
    page.evaluate(
      '[RoleData.instance.power, RoleData.instance.heroList.length, BagData.instance.itemList.length]',
    );
  // Waits for real values, or the comparisons below might only compare nothing with nothing.
  await page.waitForFunction('RoleData.instance.power > 0 && BagData.instance.itemList.length > 0');
  const before = await things();
  await page.evaluate('window.pf = "333"');
  const from = client.lines.length;
  // The network goes down first. Otherwise the client could reconnect at once after the drop.
  server.network.down = true;
  server.drop();
  await client.waitForLine('socket io error', from);
  expect(await things()).toEqual(before);
  server.network.down = false;
  await client.waitForLine('loginWithServerId=', from);
  await page.waitForFunction('RoleData.instance.power > 0 && BagData.instance.itemList.length > 0');
  expect(await things()).toEqual(before);
  expect(client.errors).toEqual([]);
});

test('a connection that breaks in the middle of a request comes back', async () => {
  const client = await openClient({ sources: true });
  await client.waitForLine('loginWithServerId=');
  await client.page.evaluate(TOOLS);

  // The first loss of the connection restarts the client. Further ones only make it reconnect.
  await client.page.evaluate('LoginData.instance.duanxianNum = 1');
  const before = client.lines.length;
  client.server.dropAt('WAR_TIME');
  // With void the page returns at once instead of waiting for an answer that is lost with the
  // connection.
  await client.page.evaluate(`void ask(${RmList.WAR_TIME})`);
  await client.waitForLine('网络断开，重连...', before);
  await client.waitForLine('服务器连接成功！', before);
  await client.page.waitForFunction('LoginData.instance.duanxianNum === 0');
  const answer = await client.page.evaluate(`ask(${RmList.WAR_TIME})`);
  expect(answer).toEqual({ ok: true, data: expect.any(Number) });

  // The counter is back at 0, so this loss is a first one again and reloads the page.
  const again = client.page.waitForEvent('load');
  client.server.drop();
  await again;
  await client.waitForLine('loadComplete', client.lines.length);
  expect(client.errors).toEqual([]);
});
