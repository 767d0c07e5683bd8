import { afterAll, expect, test } from 'vitest';
import { closeWorld, openClient } from './harness';

afterAll(closeWorld);

const PLAIN = '200 100 50';
const GREY = '120 120 120';
const NONE = '0 0 0';
const RED = '255 0 0';
const BLUE = '0 0 255';

/** An empty page with a stage of its own. Its points are those of the screen. */
async function openStage(pixelRatio: number) {
  const path = 'test/gallery/';
  const client = await openClient({ sources: true, path, width: 640, height: 1136, pixelRatio });
  await client.page.evaluate(`import('/test/browser/drawing.page.ts').then(async (it) => {
    await it.open();
    window.it = it;
  })`);
  return client;
}

test.each([1, 3])('greys, masks and stretched frames at pixel ratio %i', async (ratio) => {
  const { page, errors } = await openStage(ratio);
  expect(await page.evaluate('it.app.canvas.width')).toBe(640 * ratio);
  expect(await page.evaluate('it.colours()')).toEqual({
    plain: [PLAIN],
    grey: [GREY],
    'grey through its group, and no longer': [GREY, GREY, '80 80 80'],
    'masked by a rectangle': [PLAIN, NONE],
    'masked by nothing': [NONE],
    'masked by a picture that is transparent itself': [PLAIN, NONE],
    'a mask in a mask, both scaled': [NONE, PLAIN, NONE, NONE],
    'masked by a drawn shape': [PLAIN, NONE, NONE],
    'a mask shows again when it masks nothing': ['0 255 0', PLAIN],
    'cut into nine, large and very small': [RED, BLUE, RED, RED, NONE],
    'the last of many masks': [PLAIN, NONE, NONE],
  });
  // A phone can take the graphics card away from the page, for example when another app needs it.
  const before = await page.evaluate('it.colours()');
  await page.evaluate('it.app.renderer.context.forceContextLoss()');
  await expect.poll(() => page.evaluate('it.colours()')).toEqual(before);
  // The development server complains about its own connection, which it does not have here.
  expect(errors.filter((error) => !error.includes('WebSocket'))).toEqual([]);
});

test('greys and masks are drawn together with everything else', async () => {
  const { page } = await openStage(1);
  expect([1, 2]).toContain(await page.evaluate('it.drawCalls()'));
});

test('touches arrive in points of the stage, and end when the page loses the focus', async () => {
  const { page } = await openStage(1);
  await page.setViewportSize({ width: 400, height: 568 });
  await page.waitForFunction('it.app.scale === 0.5');
  const heard = () => page.evaluate('it.log.splice(0)');
  await page.mouse.move(100, 100);
  await page.mouse.down();
  await page.mouse.move(110, 100);
  await page.mouse.up();
  // The stage is centred, so 40 screen points are free on either side.
  expect(await heard()).toEqual(['begin 120 200', 'move 140 200', 'end 140 200', 'tap 140 200']);
  await page.mouse.down();
  await page.evaluate('window.dispatchEvent(new Event("blur"))');
  await page.mouse.up();
  expect(await heard()).toEqual(['begin 140 200', 'end 140 200']);
  // The pointer ends up beside the canvas.
  await page.mouse.down();
  await page.mouse.move(10, 100);
  await page.mouse.up();
  expect(await heard()).toContain('end -60 200');
});
