import type { CDPSession } from 'playwright-core';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { type Client, closeWorld, openClient } from './harness';

let client: Client;
const back = () => client.page.evaluate('Main.onBackPressed()');
const wait = (ms: number) => client.page.waitForTimeout(ms);
const SCREENS = ['MainScenePanel', 'HomePanel', 'EmailModule', 'BagModule', 'PromptPanel', 'Alert'];
/** Waits until exactly these of the screens above can be seen. */
const see = (...names: string[]) =>
  expect
    .poll(async () => {
      const found = await Promise.all(SCREENS.map((name) => client.find(name)));
      return SCREENS.filter((_, i) => found[i]);
    })
    .toEqual(names);

beforeAll(async () => {
  client = await openClient({ account: 'hall', sources: true });
  await client.waitFor('MainScenePanel');
  await client.page.evaluate(`import('/src/core/Common.ts').then((module) => Object.assign(window, module))`);
});
afterAll(closeWorld);

test('windows cover the scene and one another; the back button closes what lies on top', async () => {
  await client.tap('btn2');
  await client.waitFor('EmailRender');
  await see('EmailModule');
  await back();
  await see('MainScenePanel');

  await client.tap('bagBtn');
  await client.tap('ItemRender1');
  await see('BagModule', 'PromptPanel');
  await back();
  await see('BagModule');
  await client.tap('ItemRender1');
  await see('BagModule', 'PromptPanel');
  await client.page.evaluate(`Common.ui.showUI('212')`);
  await see('EmailModule');
  await back();
  await see('BagModule', 'PromptPanel');
  await back();
  await back();
  await see('MainScenePanel');
});

test('a window closes by its own button, and one that is opened again while it fades stays', async () => {
  const { x, y } = await client.waitFor('bagBtn');
  await client.page.mouse.click(x, y);
  await client.tap('backBtn');
  await wait(50);
  await client.page.mouse.click(x, y);
  await wait(1000);
  await see('BagModule');
  await client.tap('mainBtn');
  await see('MainScenePanel');
});

test('on the main screen the back button asks whether to leave; in the city it leads back here', async () => {
  const from = client.lines.length;
  await client.tap('fireBtn');
  await see('HomePanel');
  await back();
  await see('MainScenePanel');
  await back();
  await see('MainScenePanel', 'Alert');
  await back();
  await see('MainScenePanel');
  await back();
  await client.tap('sureBtn');
  await client.waitForLine('onBackPressedFail', from);
});

/** Counts what lives in the page, after it has thrown away all that it can. */
async function census(cdp: CDPSession) {
  const instances = async (file: string, name: string, count = 'function () { return this.length; }') => {
    const { result } = await cdp.send('Runtime.evaluate', {
      expression: `import('/src/engine/${file}.ts').then((module) => module.${name}.prototype)`,
      awaitPromise: true,
    });
    const { objects } = await cdp.send('Runtime.queryObjects', { prototypeObjectId: result.objectId! });
    const counted = await cdp.send('Runtime.callFunctionOn', {
      objectId: objects.objectId!,
      functionDeclaration: count,
      returnByValue: true,
    });
    await cdp.send('Runtime.releaseObject', { objectId: objects.objectId! });
    return counted.result.value as number;
  };
  const listeners = `function () {
    return this.flatMap((one) => [...(one.listeners?.values() ?? [])]).flat().length;
  }`;
  const timers = `function () { return this.reduce((n, one) => n + one.timeouts.length + one.handlers.length, 0); }`;
  const count = async () => ({
    objects: await instances('display/DisplayObject', 'DisplayObject'),
    tweens: await instances('time/tween', 'Tween'),
    timers: await instances('time/clock', 'Clock', timers),
    listeners: await instances('Dispatcher', 'Dispatcher', listeners),
  });
  // Each look lets the browser throw away more, until nothing more goes.
  let counts = await count();
  for (let looks = 0; looks < 8; looks++) {
    await cdp.send('HeapProfiler.collectGarbage');
    const next = await count();
    const isSettled = next.objects === counts.objects && next.listeners === counts.listeners;
    counts = next;
    if (isSettled) break;
  }
  await cdp.send('HeapProfiler.collectGarbage');
  return { ...counts, megabytes: (await cdp.send('Runtime.getHeapUsage')).usedSize / 1e6 };
}

test('windows leave nothing behind, however often they open', async () => {
  const veteran = await openClient({ account: 'veteran', sources: true });
  const { page, errors } = veteran;
  await veteran.waitFor('MainScenePanel');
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
        // Its pictures may have to be decoded again.
        for (let frames = 0; frames < 40 && !(frames && Common.ui.hasModule(id)); frames++) await frame();
        Common.ui.hideUI(id);
      }
    })()`);
  // No scene: nothing else moves in the page.
  await page.evaluate(`Common.scene.showScene('0')`);
  const cdp = await page.context().newCDPSession(page);
  /** The renderer keeps what it has drawn for a minute; here it lets go of all that has not shown for a second. */
  const settle = async () => {
    await wait(2000);
    await page.evaluate(`(() => {
      const { gc } = Main.app.renderer;
      const { maxUnusedTime } = gc;
      gc.maxUnusedTime = 1000;
      gc.run();
      gc.maxUnusedTime = maxUnusedTime;
    })()`);
  };
  // The first time each loads what it shows, and the renderer makes what it keeps for each object.
  for (const id of ids) {
    await page.evaluate(`Common.ui.showUI('${id}')`);
    await page.waitForFunction(`UIManager.uiList['${id}']`);
    await page.waitForTimeout(300);
    await page.evaluate('drawNow()');
    await page.evaluate('Common.ui.hideAll()');
  }
  await openAndClose(2);
  await settle();
  // What one window leaks at each opening would be ten, in each round. Other opponents, with more to draw, are no leak.
  const least = { objects: 8, tweens: 8, timers: 8, listeners: 8, megabytes: 2 };
  let growing = Object.keys(least) as (keyof typeof least)[];
  let after = await census(cdp);
  for (let rounds = 0; rounds < 5 && growing.length > 0; rounds++) {
    const before = after;
    await openAndClose(10);
    await settle();
    after = await census(cdp);
    growing = growing.filter((kind) => after[kind] - before[kind] >= least[kind]);
  }
  expect(growing).toEqual([]);
  expect(errors).toEqual([]);
});
