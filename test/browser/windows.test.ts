/*
 * Drives one browser client through the windows of the main screen, and checks after a tap or a
 * press of the back button which panels can be seen. The tests share that client and run in order,
 * so each of the first two must end on the main screen, where the next one begins. The last one
 * ends by confirming the question whether to leave.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { type Client, closeWorld, openClient } from './harness';

let client: Client;
const back = () => client.page.evaluate('Main.onBackPressed()');
const wait = (ms: number) => client.page.waitForTimeout(ms);
const SCREENS = ['MainScenePanel', 'HomePanel', 'EmailModule', 'BagModule', 'PromptPanel', 'Alert'];
/** Waits until exactly these of the `SCREENS` can be seen. */
const see = (...names: string[]) =>
  expect
    .poll(async () => {
      const found = await Promise.all(SCREENS.map((name) => client.find(name)));
      // The result keeps the order of `SCREENS`, so callers must give the names in that order too.
      return SCREENS.filter((_, i) => found[i]);
    })
    .toEqual(names);

beforeAll(async () => {
  client = await openClient({ account: 'hall', sources: true });
  await client.waitFor('MainScenePanel');
  // Puts the module's exports on `window`, because code given to `evaluate` as a string, such as
  // `Common.ui.showUI`, finds only globals.
  await client.page.evaluate(`import('/src/core/Common.ts').then((module) => Object.assign(window, module))`);
});
afterAll(closeWorld);

test('windows cover the scene and one another, and the back button closes the one on top', async () => {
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
  // A window opened from code hides both the bag and the prompt above it. One press of the back
  // button must bring back the two together.
  await client.page.evaluate(`Common.ui.showUI('212')`);
  await see('EmailModule');
  await back();
  await see('BagModule', 'PromptPanel');
  await back();
  await back();
  await see('MainScenePanel');
});

test('a window closes by its own button, but stays if it is opened again while it fades', async () => {
  // The position is kept, so that the second click needs no new search for the button while the
  // bag fades.
  const { x, y } = await client.waitFor('bagBtn');
  await client.page.mouse.click(x, y);
  await client.tap('backBtn');
  await wait(50);
  await client.page.mouse.click(x, y);
  // Without this pause the check could pass while the bag is still fading, and miss that it closes
  // afterwards.
  await wait(1000);
  await see('BagModule');
  await client.tap('mainBtn');
  await see('MainScenePanel');
});

test('on the main screen the back button asks whether to leave, and in the city it leads to the main screen', async () => {
  const from = client.lines.length;
  await client.tap('fireBtn');
  await see('HomePanel');
  await back();
  await see('MainScenePanel');
  await back();
  await see('MainScenePanel', 'Alert');
  // The back button closes the question without leaving, so it has to be asked again before
  // `sureBtn` can be tapped.
  await back();
  await see('MainScenePanel');
  await back();
  await client.tap('sureBtn');
  await client.waitForLine('onBackPressedFail', from);
});
