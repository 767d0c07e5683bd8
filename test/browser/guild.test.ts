/*
 * Two browser clients play against one sandbox that runs in the test's own process, so the test
 * can change server state directly. Both stay open throughout, and what one player does must reach
 * the other's screen without a reload.
 */
import { afterAll, expect, test } from 'vitest';
import { guildOf } from '../../sandbox/server/guild/guild';
import { players } from '../../sandbox/server/Player';
import { closeWorld, openClient } from './harness';

afterAll(closeWorld);

async function enterHall(account: string) {
  const client = await openClient({ account, fps: 12 });
  await client.waitFor('MainScenePanel');
  await client.page.evaluate(`Common.scene.showScene('6')`);
  await client.waitFor('CountryPanel');
  return client;
}

test('a player finds a guild and applies, its leader takes them in, and they read the leader’s new notice', async () => {
  const leader = await enterHall('veteran');
  guildOf(players.of('veteran')[0]!)!.applicants.clear();
  // Must come before the client opens, because `openClient` takes the account's first player and
  // adds a plain one only if there is none.
  Object.assign(players.add('tester'), { dungeonId: 60, level: 40 });
  const applicant = await enterHall('tester');

  await applicant.tap('text');
  await applicant.page.keyboard.type('老将');
  await applicant.tap('btn2');
  await applicant.tap('申请');
  await applicant.tap('确定');
  await applicant.waitFor('已申请');

  await leader.tap('gmPic');
  await leader.tap('同意');
  await leader.waitFor('none');
  await leader.page.evaluate('Main.onBackPressed()');
  await applicant.waitFor('公会：老将盟');

  await leader.tap('gonggBtn');
  await leader.tap('txt');
  await leader.page.keyboard.type('八点集合');
  await leader.tap('确定');
  await applicant.tap('gonggBtn');
  // Typing adds to the notice already in the field, so 八点集合 follows the old text.
  await applicant.waitFor('每天记得签到、捐献，晚上八点一起挑战公会首领！八点集合');
  expect([...leader.errors, ...applicant.errors]).toEqual([]);
});
