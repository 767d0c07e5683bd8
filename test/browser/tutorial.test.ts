import { afterAll, expect, test, vi } from 'vitest';
import { tutorialOf } from '../../sandbox/server/login/guide';
import { players } from '../../sandbox/server/Player';
import { readRows } from '../../sandbox/tables/pack';
import { type Client, closeWorld, openClient } from './harness';

afterAll(closeWorld);

const FIRST = '1';
const STAGE = { width: 640, height: 1136 };
/** Where the hand points in each step, in points of the stage. */
const places = new Map(
  readRows('guide_main')
    .filter(({ group, xy }) => group === FIRST && xy)
    .map(({ step, xy = '' }) => [Number(step), xy.split(';').map(Number) as [number, number]]),
);

/** The step that waits for the player, or 0. */
const waiting = (client: Client) =>
  client.page.evaluate<number>(`import('/src/mainscreen/guide/GuideDefinition.ts').then(
    ({ GuideDefinition }) => GuideDefinition.instance.getNowGuide(${FIRST})?.step ?? 0)`);

/** Lets everybody finish, then taps where the hand points: only there does the screen hear it. */
async function follow(client: Client, step: number): Promise<void> {
  await expect.poll(() => waiting(client)).toBe(step);
  while (!(await client.find('bg5'))) {
    const overlay = await client.waitFor('GuidePanel1');
    await client.page.mouse.click(overlay.x, overlay.y);
    await client.page.waitForTimeout(100);
  }
  const { x, y } = await client.waitFor('GuidePanel1');
  const [px, py] = places.get(step)!;
  const scale = client.page.viewportSize()!.width / STAGE.width;
  const tap = () =>
    client.page.mouse.click(x + (px - STAGE.width / 2) * scale, y + (py - STAGE.height / 2) * scale);
  // A new level may be told just now: then the first tap only closes that.
  const goneOn = () => vi.waitUntil(async () => (await waiting(client)) !== step, { timeout: 4000 });
  do {
    await client.page.waitForTimeout(600);
    await tap();
  } while (!(await goneOn().catch(() => false)));
}

test('a newcomer plays the tutorial to its end, also when he is interrupted', async () => {
  const client = await openClient({ account: 'pupil', newcomer: true, sources: true });
  const enter = async () => {
    await client.waitFor('S18 群英荟萃');
    await client.tap('button');
  };
  await enter();
  await client.tap('startBtn');

  for (const step of [1, 2, 3, 4]) await follow(client, step);
  await client.waitFor('WarResult');
  // By then the buttons have come in.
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

  // The mailbox is not open after a reload: he opens it again.
  await client.page.reload();
  await enter();
  for (const step of [7, 8, 9, 10]) await follow(client, step);
  await client.waitFor('BattleModule');
  expect(await waiting(client)).toBe(0);
  await expect.poll(() => tutorialOf(players.of('pupil')[0]!)[1]).toBe(10);
  expect(client.errors).toEqual([]);
});
