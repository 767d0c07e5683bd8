/*
 * Plays one long journey twice, once undisturbed and once with the connection lost at three
 * requests: creating the character, collecting the winnings and buying a quick fight. What the
 * screen offers is tapped in the browser, while copper and gold are read straight from the sandbox
 * server's player. The steps build on each other, so their order matters.
 */
import { afterAll, afterEach, expect, test } from 'vitest';
import { letPass } from '../../sandbox/server/clock';
import { count } from '../../sandbox/server/goods';
import { tutorialOf } from '../../sandbox/server/login/guide';
import { players } from '../../sandbox/server/Player';
import type { RequestName } from '../../src/core/net/RmList';
import { type Client, closeClients, closeWorld, openClient } from './harness';

afterEach(closeClients);
afterAll(closeWorld);

/** Shows a button that players do not see. */
function reveal({ page }: Client, button: string): Promise<void> {
  // The function runs in the page and can't see variables from here, so the name goes in as an
  // argument. Every part with that name becomes visible, at any depth.
  return page.evaluate((name) => {
    type Part = { name: string; visible: boolean; children?: Part[] };
    const { Main } = window as unknown as { Main: { app: { stage: Part } } };
    const look = (part: Part) => {
      if (part.name === name) part.visible = true;
      for (const child of part.children ?? []) look(child);
    };
    look(Main.app.stage);
  }, button);
}

test.each([
  ['traveller', 'on a good line', false],
  ['unlucky one', 'with a connection that breaks at every step', true],
])('a newcomer plays from the first visit to the next: %s, %s', async (account, _, unlucky) => {
  const client = await openClient({ account, newcomer: true });
  const { page, server } = client;

  /**
   * Does something that ends in this request. An unlucky player loses the connection at that moment, comes back and
   * does it again.
   */
  const attempt = async (request: RequestName, act: () => Promise<void>) => {
    if (unlucky) {
      server.dropAt(request);
      // The wait for the reload starts together with the act, so a reload during the last tap is
      // not missed. Afterwards `act` runs again from its beginning, so it must start from the
      // screen that follows a login.
      await Promise.all([page.waitForEvent('load'), act()]);
      await client.tap('button');
    }
    await act();
  };

  /** Closes the popup with the winnings. They always bring a new level, and its popup comes next. */
  const seeWinnings = async () => {
    await client.tap('ShowRwPanel');
    await client.tap('RoleLvPanel');
  };

  await client.tap('换区');
  await client.tap('9-16服');
  await client.tap('S12.草船借箭');
  await client.waitFor('S12 草船借箭');
  await client.tap('button');
  await attempt('CREATE_ROLE', async () => {
    await client.tap('role1');
    await client.tap('startBtn');
  });
  await client.waitFor('GuidePanel1');
  const player = players.of(account)[0]!;
  // The steps in tutorial.test.ts end at 10, so 100 lies past them all. The reload below lets the
  // client start with this value.
  tutorialOf(player)[1] = 100;

  await page.reload();
  await client.tap('button');
  const copper = count(player, 'copper');
  await attempt('QUICK_REWARDLQU', async () => {
    // In the unlucky run this is checked a second time, and shows that the interrupted request has
    // paid out nothing.
    expect(count(player, 'copper')).toBe(copper);
    await client.tap('guajimacha_wei');
    await client.tap('领取');
  });
  await seeWinnings();
  expect(count(player, 'copper')).toBeGreaterThan(copper);
  await client.waitFor('guajimacha_kong');

  const gold = count(player, 'gold');
  let price = 0;
  await attempt('QUICK_FIGHT', async () => {
    await client.waitFor('MainScenePanel');
    await reveal(client, 'btn3');
    await client.tap('btn3');
    price = Number((await client.waitFor('qian')).text);
    await client.tap('btn2');
  });
  await seeWinnings();
  // Holds for the unlucky run too: with 500 gold and a price of 50, two attempts must leave 450,
  // not 400.
  expect(count(player, 'gold')).toBe(gold - price);
  await client.tap('btn');

  await client.tap('fireBtn');
  await client.waitFor('HomePanel');
  await client.tap('mainBtn');
  await client.waitFor('MainScenePanel');

  // The clock moves before the reload, so that the next login finds three hours gone by.
  letPass({ hours: 3 });
  await page.reload();
  await client.tap('button');
  await client.tap('OfflineExpPanel');
  await client.tap('guajimacha_wei');
  expect(client.errors).toEqual([]);
});
