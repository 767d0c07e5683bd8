/*
 * Sends touches through Chromium's DevTools protocol to a gallery page with scrollers. The same
 * city is first dragged and then tapped: the drag must move it without entering it, and the tap
 * must enter it.
 */
import { afterAll, expect, test } from 'vitest';
import { closeWorld, openClient } from './harness';

afterAll(closeWorld);

test('a finger taps and scrolls on a phone', async () => {
  const path = 'test/gallery/?page=scrollers';
  const client = await openClient({ sources: true, path, width: 390, height: 844, pixelRatio: 3 });
  const browser = await client.page.context().newCDPSession(client.page);
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...touchPoints: { x: number; y: number }[]) =>
    browser.send('Input.dispatchTouchEvent', { type, touchPoints });

  const city = await client.reach('2 号城');
  await touch('touchStart', city);
  // Six steps of 20 to the left, 120 in all, of which the list must follow more than 80.
  for (let way = 20; way <= 120; way += 20) await touch('touchMove', { x: city.x - way, y: city.y });
  await touch('touchEnd');
  const moved = await client.reach('2 号城');
  expect(moved.x).toBeLessThan(city.x - 80);
  expect(moved.y).toBe(city.y);
  expect(await client.find('进入2 号城')).toBeUndefined();

  // Taps where the city is now, not where the drag began.
  await touch('touchStart', moved);
  await touch('touchEnd');
  await client.waitFor('进入2 号城');
});
