/*
 * Buys packs in the shop window, with money on the phone and then over a connection that breaks.
 * Both tests share one client and run in order, and the errors of both are checked at the end of
 * the second.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { type Client, closeWorld, openClient } from './harness';

let client: Client;

beforeAll(async () => {
  client = await openClient({ account: 'veteran', fps: 12 });
  await client.waitFor('MainScenePanel');
});
afterAll(closeWorld);

const open = (tab: number) => client.page.evaluate(`openWindow('241', ${tab})`);

test('a pack is paid for on the phone, but not if the player cancels there', async () => {
  const { page } = client;
  await open(6);
  await client.tap('¥6');
  // The phone's payment screen is a dialog in the document, not a part of the stage, hence
  // `page.click` instead of `client.tap`.
  await page.click('dialog button:text("取消")');
  // An earlier tap would be ignored as a double one, while the phone opens its own screen.
  await page.waitForTimeout(4000);
  await client.tap('¥6');
  await page.click('dialog button:text("支付")');
  await client.tap('sureBtn');
  await client.waitFor('今日限购 1/5');
  await client.waitFor('3260');
});

test('after a purchase whose answer was lost, the client shows the server’s count', async () => {
  await open(7);
  await client.waitFor('磨石礼盒');
  // The first loss of the connection restarts the client.
  const again = client.page.waitForEvent('load');
  client.server.dropAt('WAR_SHOPEXCHANGE');
  await client.tap('60');
  await again;
  await client.tap('button');
  await client.waitFor('MainScenePanel');
  await open(7);
  await client.waitFor('磨石礼盒');
  await client.tap('60');
  // Two taps, yet one counted purchase: 1 of 3, not 2.
  await client.waitFor('今日限购 1/3');
  expect(client.errors).toEqual([]);
});
