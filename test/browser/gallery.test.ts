import { afterAll, expect, test } from 'vitest';
import { closeWorld, openClient } from './harness';

afterAll(closeWorld);

async function openGallery(name: string, width: number, height: number, pixelRatio = 1) {
  const path = `test/gallery/?page=${name}`;
  const client = await openClient({ sources: true, path, width, height, pixelRatio });
  await client.page.waitForFunction('document.title === "ready"');
  return client;
}

/** What stays of one page is there as often as it was opened. */
const ROUNDS = 16;
/** Pictures and clips that a battle wants for the first time bring so many functions at most. */
const LATE = 160;
/** Nothing more comes after so many ms without a request. */
const QUIET = 4000;

test('every page draws without an error, and nothing of it stays when it is closed', async () => {
  const { page, errors } = await openGallery('pictures', 160, 284);
  await page.evaluate(`import('/test/browser/gallery.page.ts').then((it) => {
    window.it = it;
  })`);
  const browser = await page.context().newCDPSession(page);

  /** How many objects of each kind there are, wherever they hide. */
  async function living(): Promise<Record<string, number>> {
    const counts: Record<string, number> = { textures: await page.evaluate('it.textures()') };
    for (const kind of await page.evaluate<string[]>('Object.keys(it.kinds)')) {
      const { result } = await browser.send('Runtime.evaluate', { expression: `it.kinds.${kind}` });
      const prototypeObjectId = result.objectId ?? '';
      const { objects } = await browser.send('Runtime.queryObjects', { prototypeObjectId });
      const objectId = objects.objectId ?? '';
      const functionDeclaration = 'function () { return this.length; }';
      const { result: count } = await browser.send('Runtime.callFunctionOn', {
        objectId,
        functionDeclaration,
      });
      counts[kind] = count.value;
      await browser.send('Runtime.releaseObject', { objectId });
    }
    return counts;
  }

  // The first time each page loads what it shows.
  // Windows that stand for a while fetch the scripts of their pages, one by one.
  let asked = Date.now();
  page.on('request', () => {
    asked = Date.now();
  });
  await page.evaluate('it.openPages(1, 1000)');
  while (Date.now() - asked < QUIET) await page.waitForTimeout(200);
  await page.evaluate('it.openPages(1)');
  const before = await living();
  expect(await page.evaluate(`it.openPages(${ROUNDS})`)).toBeGreaterThanOrEqual(200);
  // The last battle goes when its own clocks have run out.
  await expect
    .poll(
      async () => {
        await page.evaluate('it.openPages(0)');
        const after = Object.entries(await living());
        return after.filter(
          ([kind, count]) => count - before[kind]! >= (kind === 'functions' ? LATE : ROUNDS),
        );
      },
      { message: 'what stays' },
    )
    .toEqual([]);
  expect(errors).toEqual([]);
});

test('a finger taps and scrolls on a phone', async () => {
  const client = await openGallery('scrollers', 390, 844, 3);
  const { page } = client;
  const browser = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...touchPoints: { x: number; y: number }[]) =>
    browser.send('Input.dispatchTouchEvent', { type, touchPoints });

  const city = await client.waitFor('2 号城');
  await touch('touchStart', city);
  for (let way = 20; way <= 120; way += 20) await touch('touchMove', { x: city.x - way, y: city.y });
  await touch('touchEnd');
  // Until the map stands still again.
  await page.waitForTimeout(2500);
  const moved = await client.waitFor('2 号城');
  expect(moved.x).toBeLessThan(city.x - 80);
  expect(moved.y).toBe(city.y);
  expect(await client.find('进入2 号城')).toBeUndefined();

  await touch('touchStart', moved);
  await touch('touchEnd');
  await client.waitFor('进入2 号城');
});
