import { afterAll, expect, test } from 'vitest';
import { closeWorld, openClient } from './harness';

afterAll(closeWorld);

async function enterHall(account: string) {
  const client = await openClient({ account, fps: 12 });
  await client.waitFor('MainScenePanel');
  await client.page.evaluate(`openWindow('207', 1)`);
  await client.waitFor('BossPanel2');
  return client;
}

test('two players who look for company are matched, line up their halves and beat a boss together', async () => {
  const owner = await enterHall('veteran');
  const partner = await enterHall('second');
  for (const player of [owner, partner]) await player.tap('20');
  for (const player of [owner, partner]) await player.tap('快速匹配');
  for (const player of [owner, partner]) {
    await player.waitFor('BossStartPanel');
    await player.tap('fireBtn0');
  }
  await partner.waitFor('上阵 12/12');
  await partner.tap('准备');
  // The mark that the partner is ready.
  await owner.waitFor('note');
  await owner.tap('开始战斗');
  for (const player of [owner, partner]) await player.waitFor('WarResult');
  // In a few seconds the partner is led back into the room. The phone's back button is quicker than a button that
  // must slide in first.
  await partner.waitFor('离开房间');
  await partner.page.evaluate('Main.onBackPressed()');
  await partner.waitFor('BossPanel2');
  expect([...owner.errors, ...partner.errors]).toEqual([]);
});
