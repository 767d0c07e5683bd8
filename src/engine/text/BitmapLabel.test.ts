/*
 * Checks BitmapLabel against a faked network, so that loading, measuring and switching of fonts
 * run without real files. The helper registers two fonts; the one test then takes a single label
 * through loading, new text, spacing, a fixed width and an unknown font.
 */
import { TextureSource } from 'pixi.js';
import { expect, test, vi } from 'vitest';
import { resources } from '../resources/resources';
import { BitmapLabel } from './BitmapLabel';

/** Sets up two fonts with two pixels a point. The digits of the second are twice as wide. */
function loadFonts(): void {
  const file = (advance: number) => ({
    image: 'font.png',
    scale: 2,
    lineHeight: 60,
    glyphs: { '1': [0, 0, 20, 40, 0, 0, advance], d: [20, 0, 20, 40, 0, 0, 10] },
  });
  const files: Record<string, unknown> = { 'font1.json': file(20), 'font2.json': file(40), 'font.png': '' };
  resources.network = {
    fetch: async (url) => new TextEncoder().encode(JSON.stringify(files[url])),
    openPicture: async (_, resolution) => new TextureSource({ width: 64, height: 64, resolution }),
  };
  resources.configure({
    groups: [],
    resources: ['font1', 'font2'].map((name) => ({ name: `${name}_fnt`, type: 'font', url: `${name}.json` })),
  });
}

test('a label has the size of its characters once the font is loaded; the font set last wins', async () => {
  loadFonts();
  const label = new BitmapLabel(11);
  label.font = 'font2_fnt';
  label.font = 'font1_fnt';
  expect([label.text, label.width, label.height]).toEqual(['11', 0, 0]);
  // Waits for both fonts, so that a late answer for font2 has had its chance to replace font1.
  await vi.waitFor(() => expect(resources.get('font1_fnt') && resources.get('font2_fnt')).toBeTruthy());
  expect([label.width, label.height]).toEqual([20, 30]);
  label.text = '1?d1';
  expect(label.textWidth).toBe(25);
  // Two gaps between the three known characters: 10 + 5 + 10 - 2 * 3 = 19.
  label.letterSpacing = -3;
  expect(label.textWidth).toBe(19);
  label.font = 'font2_fnt';
  expect(label.width).toBe(39);
  label.width = 100;
  expect([label.width, label.textWidth]).toEqual([100, 39]);
  label.font = 'font9_fnt';
  expect(label.textWidth).toBe(0);
});
