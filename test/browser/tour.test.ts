import { afterAll, afterEach, expect, test } from 'vitest';
import { command } from '../../sandbox/server/console';
import { players } from '../../sandbox/server/Player';
import { type Client, closeClients, closeWorld, openClient } from './harness';

/**
 * Windows that the tour leaves out. The line-up and the hero window show what was chosen elsewhere, and the chat
 * covers whatever opens next.
 */
const BY_CHOICE = ['203', '204', '225'];
/** This window closes by itself when no pack is offered. */
const PACKS = '274';
/** This window opens on a server's eighth day, so not yet for a new player. */
const REALM = '215';

let client: Client;

afterEach(closeClients);
afterAll(closeWorld);

/** Runs in the page: the texts on the screen that no player should read. */
function oddTexts(): string[] {
  interface Part {
    text?: unknown;
    visible: boolean;
    alpha: number;
    children?: Part[];
    constructor: { name: string };
  }
  const look = (part: Part): string[] => {
    if (!part.visible || part.alpha === 0) return [];
    const { text } = part;
    const isOdd = typeof text === 'string' && /undefined|null|NaN|\[object|\{\d+\}/.test(text);
    return [...(isOdd ? [text] : []), ...(part.children ?? []).flatMap(look)];
  };
  return look((window as unknown as { Main: { app: { stage: Part } } }).Main.app.stage);
}

/**
 * Opens a window on a tab, and waits until its page has come. Returns the window's tabs, or nothing if it stays
 * closed.
 */
async function open(id: string, tab: number, timeout?: number): Promise<number[] | undefined> {
  await client.page.evaluate(`openWindow('${id}', ${tab})`);
  const isOpen = client.page.waitForFunction(`Common.ui.hasModule('${id}')`, undefined, { timeout });
  if (!(await isOpen.catch(() => false))) return undefined;
  await client.page.waitForTimeout(400);
  return client.page.evaluate(
    `(Common.ui.constructor.uiList['${id}'].dataList ?? []).map((tab) => tab.idx)`,
  ) as Promise<number[]>;
}

/** The veteran has everything. The pauper has come as far, but has nothing. */
test.each([
  ['veteran', [PACKS]],
  ['pauper', [PACKS, REALM]],
])('every window shows each of its tabs without a fault: %s', async (account, staysClosed) => {
  if (account === 'pauper') {
    const player = players.add(account);
    for (const order of ['stage|130', 'level|60']) command(player, order);
  }
  client = await openClient({ account, width: 640, height: 1136, fps: 12 });
  await client.waitFor('MainScenePanel');
  const ids = (await client.page.evaluate(
    `Object.entries(offered('windows')).flatMap(([id, { load }]) => (load ? [id] : []))`,
  )) as string[];
  const windows = ids.filter((id) => !BY_CHOICE.includes(id));
  const found: string[] = [];
  const closed: string[] = [];
  const look = async (place: string) => {
    for (const text of await client.page.evaluate(oddTexts)) found.push(`${place}: reads "${text}"`);
    for (const button of new Set(await client.covered())) found.push(`${place}: ${button} is out of reach`);
    for (const error of client.errors.splice(0)) found.push(`${place}: ${error}`);
  };
  for (const id of windows) {
    const opens = !staysClosed.includes(id);
    const tabs = await open(id, 0, opens ? undefined : 2000);
    await look(`${id}`);
    if (!tabs && opens) closed.push(id);
    for (const tab of tabs?.slice(1) ?? []) {
      await open(id, tab);
      await look(`${id}, tab ${tab}`);
    }
  }
  for (const tab of [0, 1, 2, 3]) {
    await client.page.evaluate(`hero(0, ${tab})`);
    await client.page.waitForTimeout(400);
    await look(`hero, tab ${tab}`);
  }
  expect(windows.length).toBeGreaterThan(20);
  expect({ found, closed }).toEqual({ found: [], closed: [] });
});
