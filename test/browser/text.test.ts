/*
 * Checks how the engine draws texts and takes typed input. The work happens in the browser, in the
 * functions of text.page.ts, which the tests call through `window.it` and whose results they judge
 * here. Each case opens a new page, so the counts of textures and drawn texts start afresh.
 */
import { afterAll, expect, test } from 'vitest';
import { closeWorld, openClient } from './harness';

afterAll(closeWorld);

/** An empty page with a stage of its own. Its points are those of the screen. */
async function openStage(pixelRatio = 1) {
  const path = 'test/gallery/';
  const client = await openClient({ sources: true, path, width: 640, height: 1136, pixelRatio });
  // Importing the module wraps the WebGL methods that it counts, and only then does `open` start
  // the app. `it` is set once the stage is ready.
  await client.page.evaluate(`import('/test/browser/text.page.ts').then(async (it) => {
    await it.open();
    window.it = it;
  })`);
  return client;
}

test.each([1, 3])('texts are sharp at pixel ratio %i, whatever the scale of their group', async (ratio) => {
  const { page } = await openStage(ratio);
  // The upper and the lower edge may each fall inside a pixel.
  for (const soft of await page.evaluate<number[]>('it.softPixels([1, 1.3, 3])')) {
    // A result of -1 means that the column met no fully covered pixel, so the underline was not
    // there at all.
    expect(soft).toBeGreaterThanOrEqual(0);
    expect(soft).toBeLessThanOrEqual(2);
  }
});

test('a text that shrinks frees its texture while the others are still drawn', async () => {
  const { page, errors } = await openStage();
  expect(await page.evaluate('it.seenWhenSmall()')).toBe(true);
  expect(errors).toEqual([]);
});

test('texts can come back below the screen after others have taken their textures', async () => {
  const { page, errors } = await openStage();
  // These texts start at y = 2000, below a screen of 1136, so there is nothing to look at. Only an
  // error would show that their return went wrong.
  await page.evaluate('it.backBelow()');
  expect(errors).toEqual([]);
});

test('a long list draws the texts that show, and the others when they come into view', async () => {
  const { page } = await openStage();
  const [drawn, seen] = await page.evaluate<[number, boolean]>('it.scrolledTexts()');
  // Fourteen of them are on the screen.
  expect(drawn).toBeGreaterThanOrEqual(14);
  // Leaves room for some texts beyond the edge, but stays far below the 200 in the list.
  expect(drawn).toBeLessThan(40);
  expect(seen).toBe(true);
});

test('texts that come and go do not take more and more memory, and outlive the loss of the graphics card', async () => {
  const { page } = await openStage();
  const early = await page.evaluate<number>('it.texturesAfter(15)');
  // The first 15 screens set the measure. Another 45 may not raise the number of textures above
  // it.
  expect(await page.evaluate('it.texturesAfter(45)')).toBeLessThanOrEqual(early);
  expect(await page.evaluate('it.seenAfterLoss()')).toEqual([true, true]);
});

test('a tap on an input opens a field right over it, where the player types', async () => {
  const { page } = await openStage();
  await page.evaluate('window.inputs = it.addInputs()');
  // The group lies at 100, 100 with scale 1.5, so the upper input covers x from 100 to 400 and y
  // from 100 to 160.
  await page.waitForFunction('it.takesTaps(200, 130)');
  // `splice(0)` also empties the log, so each call returns only what came since the last.
  const heard = () => page.evaluate('it.log.splice(0)');
  const field = page.locator('textarea');

  await page.mouse.click(200, 130);
  await page.keyboard.type('AB12345');
  // The tap has cleared the prompt, and `maxLength` 4 stops the text after 'AB12'.
  expect(await heard()).toEqual(['tap code', 'A', 'AB', 'AB1', 'AB12']);
  await page.waitForFunction('document.querySelector("textarea").getBoundingClientRect().x === 100');
  expect(await field.boundingBox()).toEqual({ x: 100, y: 100, width: 300, height: 60 });
  await page.mouse.click(200, 130);
  // The second tap finds 'AB12' instead of the prompt and leaves it alone, so no change is logged.
  expect(await heard()).toEqual(['tap code']);

  await page.mouse.click(200, 280);
  await page.keyboard.type('\n二');
  expect(await heard()).toEqual(['tap notice', '公告\n', '公告\n二']);
  expect(await field.count()).toBe(1);

  // The keyboard of a phone covers the lower part of the page.
  const game = page.locator('canvas');
  const { width, height } = page.viewportSize()!;
  const before = (await game.boundingBox())!;
  // The lower input spans y from 250 to 310, just outside the smaller page. The field has to move
  // up, while the canvas keeps its size.
  await page.setViewportSize({ width, height: 250 });
  await page.waitForFunction('document.querySelector("textarea").getBoundingClientRect().bottom < 250');
  expect(await game.boundingBox()).toMatchObject({ width: before.width, height: before.height });
  await page.setViewportSize({ width, height });
  await expect.poll(() => game.boundingBox()).toEqual(before);

  // Hiding the group must remove the field from the document, although the input's own `visible`
  // is untouched.
  await page.evaluate('inputs.visible = false');
  await field.waitFor({ state: 'detached' });
});
