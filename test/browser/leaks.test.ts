import type { CDPSession } from 'playwright-core';
import { afterAll, afterEach, expect, test } from 'vitest';
import { closeClients, closeWorld, openClient } from './harness';

afterEach(closeClients);
afterAll(closeWorld);

/**
 * Finds all objects of a prototype that live in the page, wherever they are. Returns what the function makes of them,
 * by default their number.
 */
async function living(
  cdp: CDPSession,
  prototype: string,
  functionDeclaration = 'function () { return this.length; }',
): Promise<number> {
  const { result } = await cdp.send('Runtime.evaluate', { expression: prototype, awaitPromise: true });
  const { objects } = await cdp.send('Runtime.queryObjects', { prototypeObjectId: result.objectId! });
  const objectId = objects.objectId!;
  const counted = await cdp.send('Runtime.callFunctionOn', {
    objectId,
    functionDeclaration,
    returnByValue: true,
  });
  await cdp.send('Runtime.releaseObject', { objectId });
  return counted.result.value;
}

type Census<K extends string = string> = Record<K, number>;

/** The kinds that grow by at least `least` in every round. What comes only once, such as a late picture, is no leak. */
async function growing<K extends string>(
  round: () => Promise<unknown>,
  census: () => Promise<Census<K>>,
  least: Census<K>,
): Promise<K[]> {
  let kinds = Object.keys(least) as K[];
  let after = await census();
  for (let rounds = 0; rounds < 5 && kinds.length > 0; rounds++) {
    const before = after;
    await round();
    after = await census();
    kinds = kinds.filter((kind) => after[kind] - before[kind] >= least[kind]);
  }
  return kinds;
}

/** After so many ms without a request, nothing more will be loaded. */
const QUIET = 4000;

test('every page of the gallery draws without an error, and leaves nothing behind when it is closed', async () => {
  const path = 'test/gallery/?page=pictures';
  const { page, errors } = await openClient({ sources: true, path, width: 160, height: 284 });
  await page.waitForFunction('document.title === "ready"');
  await page.evaluate(`import('/test/browser/gallery.page.ts').then((it) => {
    window.it = it;
  })`);
  const cdp = await page.context().newCDPSession(page);
  const kinds = await page.evaluate<string[]>('Object.keys(it.kinds)');
  const census = async () => {
    const counts: Census = { textures: await page.evaluate('it.textures()') };
    for (const kind of kinds) counts[kind] = await living(cdp, `it.kinds.${kind}`);
    return counts;
  };

  // At the first visit each page loads what it shows. Windows that stay open for a while load the scripts of their
  // pages, one by one.
  let asked = Date.now();
  page.on('request', () => {
    asked = Date.now();
  });
  await page.evaluate('it.openPages(1, 1000)');
  while (Date.now() - asked < QUIET) await page.waitForTimeout(200);
  expect(await page.evaluate('it.openPages(1)')).toBeGreaterThan(12);
  // If a page leaves something behind, there is one more of it each time the page is opened.
  const times = 16;
  const least = Object.fromEntries(['textures', ...kinds].map((kind) => [kind, times]));
  expect(await growing(() => page.evaluate(`it.openPages(${times})`), census, least)).toEqual([]);
  expect(errors).toEqual([]);
});

/** Counts what lives in the page, after the browser has freed all that it can. */
async function census(cdp: CDPSession) {
  const instances = (file: string, name: string, count?: string) =>
    living(cdp, `import('/src/engine/${file}.ts').then((module) => module.${name}.prototype)`, count);
  const listeners = `function () {
    return this.flatMap((one) => [...(one.listeners?.values() ?? [])]).flat().length;
  }`;
  const timers = `function () { return this.reduce((n, one) => n + one.timeouts.length + one.handlers.length, 0); }`;
  // Each count lets the browser free more, until there is nothing left to free.
  for (let looks = 0, last = -1; looks < 9; looks++) {
    const left = await instances('Dispatcher', 'Dispatcher');
    if (left === last) break;
    last = left;
    await cdp.send('HeapProfiler.collectGarbage');
  }
  const counts = {
    objects: await instances('display/DisplayObject', 'DisplayObject'),
    tweens: await instances('time/tween', 'Tween'),
    timers: await instances('time/clock', 'Clock', timers),
    listeners: await instances('Dispatcher', 'Dispatcher', listeners),
  };
  await cdp.send('HeapProfiler.collectGarbage');
  return { ...counts, megabytes: (await cdp.send('Runtime.getHeapUsage')).usedSize / 1e6 };
}

test('windows leave nothing behind, however often they open', async () => {
  const client = await openClient({ account: 'veteran', sources: true, fps: 60 });
  const { page, errors } = client;
  await client.waitFor('MainScenePanel');
  await page.evaluate(`(async () => {
    const load = (path) => import('/src/' + path + '.ts');
    const modules = ['core/Common', 'core/features', 'core/boot/Main', 'ui/managers/UIManager'];
    Object.assign(window, ...(await Promise.all(modules.map(load))));
  })()`);
  const ids = await page.evaluate<string[]>(
    `Object.entries(offered('windows')).flatMap(([id, { load }]) => load && !['201', '202'].includes(id) ? id : [])`,
  );
  expect(ids.length).toBeGreaterThan(20);
  const openAndClose = (times: number) =>
    page.evaluate(`(async () => {
      const frame = () => new Promise(requestAnimationFrame);
      for (const id of Array(${times}).fill(${JSON.stringify(ids)}).flat()) {
        Common.ui.showUI(id);
        // The window's pictures may have to be decoded again.
        for (let frames = 0; frames < 40 && !(frames && Common.ui.hasModule(id)); frames++) await frame();
        Common.ui.hideUI(id);
      }
    })()`);
  // Without a scene nothing else moves in the page.
  await page.evaluate(`Common.scene.showScene('0')`);
  const cdp = await page.context().newCDPSession(page);
  /** How many ms a message needs to fade out. It does so even after its window has closed. */
  const LAST_WORDS = 5000;
  /** The renderer keeps what it has drawn for a minute. This frees all that has not shown for a second. */
  const settle = async () => {
    await page.waitForTimeout(LAST_WORDS);
    await page.evaluate('drawNow()');
    await page.evaluate(`(() => {
      const { gc } = Main.app.renderer;
      const { maxUnusedTime } = gc;
      gc.maxUnusedTime = 1000;
      gc.run();
      gc.maxUnusedTime = maxUnusedTime;
    })()`);
  };
  // The first opening loads what a window shows, and makes the renderer create what it keeps for each object.
  for (const id of ids) {
    await page.evaluate(`Common.ui.showUI('${id}')`);
    await page.waitForFunction(`!!UIManager.uiList['${id}']`);
    await page.waitForTimeout(300);
    await page.evaluate('drawNow()');
    await page.evaluate('Common.ui.hideAll()');
  }
  await openAndClose(2);
  await settle();
  // A window that leaks one thing at each opening would leak ten in each round. New opponents with more to draw are
  // no leak.
  const least = { objects: 8, tweens: 8, timers: 8, listeners: 8, megabytes: 2 };
  const round = async () => {
    await openAndClose(10);
    await settle();
  };
  expect(await growing(round, () => census(cdp), least)).toEqual([]);
  expect(errors).toEqual([]);
});
