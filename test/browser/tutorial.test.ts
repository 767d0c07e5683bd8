import type { Page } from 'playwright-core';
import { afterAll, afterEach, expect, test, vi } from 'vitest';
import { tutorialOf } from '../../sandbox/server/login/guide';
import { players } from '../../sandbox/server/Player';
import { type Client, closeClients, closeWorld, openClient } from './harness';

afterEach(closeClients);
afterAll(closeWorld);

const FIRST = '1';

/** The step at which the tutorial waits for the player, or 0. */
const waiting = (client: Client) =>
  client.page.evaluate<number>(`import('/src/mainscreen/guide/GuideDefinition.ts').then(
    ({ GuideDefinition }) => GuideDefinition.instance.getNowGuide(${FIRST})?.step ?? 0)`);

/** Lets everybody finish speaking, and then taps the place that the lesson leaves open between four covers. */
async function follow(client: Client, step: number): Promise<void> {
  await expect.poll(() => waiting(client)).toBe(step);
  while (!(await client.find('bg5'))) {
    const overlay = await client.waitFor('GuidePanel1');
    await client.page.mouse.click(overlay.x, overlay.y);
    await client.page.waitForTimeout(100);
  }
  const tap = async () => {
    const [left, right] = [await client.waitFor('bg2'), await client.waitFor('bg4')];
    await client.page.mouse.click(left.x + right.x - client.page.viewportSize()!.width / 2, left.y);
  };
  // A message about a new level may cover the screen. Then the first tap only closes that.
  const goneOn = () => vi.waitUntil(async () => (await waiting(client)) !== step, { timeout: 4000 });
  do {
    await client.page.waitForTimeout(600);
    await tap();
  } while (!(await goneOn().catch(() => false)));
}

const LOW = { height: 540, prepare: (page: Page) => page.addInitScript('isDacePfWidth = true') };

test.each([
  ['a phone', 'pupil', {}],
  ['a low portal', 'lowPupil', LOW],
])(
  'on %s a newcomer can play the tutorial to its end, even with a reload in between',
  async (_, account, how) => {
    const client = await openClient({ account, newcomer: true, sources: true, ...how });
    const enter = async () => {
      await client.waitFor('S18 群英荟萃');
      await client.tap('button');
    };
    await enter();
    await client.tap('startBtn');

    for (const step of [1, 2, 3, 4]) await follow(client, step);
    await client.waitFor('WarResult');
    // When the hand shows, the buttons have reached their places.
    await client.waitFor('yindaoshou');
    await client.tap('exitBtn');
    await client.waitFor('BattleStrongHoldPanel');
    await client.tap('backBtn');
    await follow(client, 5);
    await client.waitFor('GuajiRwPanel');
    await follow(client, 6);
    await client.tap('ShowRwPanel');
    await follow(client, 7);
    await client.waitFor('EmailModule');

    // After a reload the mailbox is closed, and the player must open it again.
    await client.page.reload();
    await enter();
    for (const step of [7, 8, 9, 10]) await follow(client, step);
    await client.waitFor('BattleModule');
    expect(await waiting(client)).toBe(0);
    await expect.poll(() => tutorialOf(players.of(account)[0]!)[1]).toBe(10);
    expect(client.errors).toEqual([]);
  },
);
