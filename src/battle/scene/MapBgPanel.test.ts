/*
 * Holds back the three pictures of land 7 with a fake network and releases them one by one, to
 * check when `ready` runs.
 */
import { TextureSource } from 'pixi.js';
import { expect, test, vi } from 'vitest';
import { clock, resources, Stage } from '../../engine';
import { MapBgPanel } from './MapBgPanel';

test('a land shows only when all its layers have loaded, and without fading in', async () => {
  const keys = ['map7_2_jpg', 'map7_1_png', 'map7_0_png'];
  const come = new Map<string, () => void>();
  resources.configure({ groups: [], resources: keys.map((name) => ({ name, type: 'image', url: name })) });
  resources.network = {
    fetch: (url) => new Promise((done) => come.set(url, () => done(new Uint8Array()))),
    openPicture: async () => new TextureSource({ width: 8, height: 8 }),
  };
  const land = new Stage().addChild(new MapBgPanel());
  // Records the alphas at the moment of the call, so a fade that ends later can't pass.
  const ready = vi.fn(() => [land.bg0, land.bg2, land.bg4].map(({ view }) => view.alpha));
  land.show(7, ready);
  for (const key of keys) {
    expect(ready).not.toHaveBeenCalled();
    await vi.waitFor(() => expect(come.has(key)).toBe(true));
    come.get(key)!();
    // A timer runs after settled promises, so a `ready` that came too early is caught by the next
    // round's check.
    await new Promise((done) => setTimeout(done));
  }
  await vi.waitFor(() => expect(ready).toHaveReturnedWith([1, 1, 1]));
  clock.run(200);
  expect(land.bg4.view.alpha).toBe(1);
});
