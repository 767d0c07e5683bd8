/*
 * Checks how a picture's size follows its source before, during and after loading. The fake
 * network keeps each request pending until `land` settles it, and passes the URL itself as file
 * data, from which `openPicture` looks up a size.
 */
import { TextureSource } from 'pixi.js';
import { beforeEach, expect, test } from 'vitest';
import { resources } from '../resources/resources';
import { Group } from './Group';
import { Picture } from './Picture';

let asked: string[];
let arrive: Map<string, () => void>;

const SIZES: Record<string, number> = { small: 10, large: 80 };

beforeEach(() => {
  asked = [];
  arrive = new Map();
  resources.network = {
    fetch(url) {
      asked.push(url);
      return new Promise((done, fail) => {
        const data = new TextEncoder().encode(url);
        // Listed names and paths with a slash succeed; any other URL rejects.
        arrive.set(url, () => (url in SIZES || url.includes('/') ? done(data) : fail(new Error(url))));
      });
    },
    async openPicture(data) {
      // The height is half the width: `small` gives 10 by 5, and a URL outside the table 33 by
      // 16.5.
      const size = SIZES[new TextDecoder().decode(data)] ?? 33;
      return new TextureSource({ width: size, height: size / 2 });
    },
  };
  resources.configure({
    groups: [],
    resources: ['small', 'large'].map((name) => ({ name: `${name}_png`, type: 'image', url: name })),
  });
});

async function land(url: string) {
  arrive.get(url)?.();
  // A timer runs after pending promise callbacks, so the picture can react before the test goes
  // on.
  await new Promise((done) => setTimeout(done));
}

test('a picture is as large as its source, now or once that is loaded, unless a size is set', async () => {
  const group = new Group();
  const picture = group.addChild(new Picture('small_png'));
  expect([picture.width, group.width]).toEqual([0, 0]);
  await land('small');
  expect([picture.width, picture.height, group.width]).toEqual([10, 5, 10]);
  // Zero is a set width, not a missing one, so the height still comes from the source.
  picture.width = 0;
  expect([picture.width, picture.height, picture.scaleX, group.width]).toEqual([0, 5, 1, 0]);
  const again = new Picture('small_png');
  expect([again.width, asked.length]).toEqual([10, 1]);
  again.source = null;
  expect([again.width, again.source]).toEqual([0, '']);
});

test('the source set last wins, and nothing shows while it loads', async () => {
  const picture = new Picture('large_png');
  await land('large');
  picture.source = 'small_png';
  expect(picture.width).toBe(0);
  picture.source = 'large_png';
  // `small` arrives while the key is `large_png`, so `loaded` ignores it.
  await land('small');
  expect(picture.width).toBe(80);
  picture.source = 'sites/back.jpg?v=3';
  picture.source = '';
  await land('sites/back.jpg?v=3');
  expect(picture.width).toBe(0);
  // The earlier download was ignored by the picture but kept by the resources, so the size is
  // known at once.
  picture.source = 'sites/back.jpg?v=3';
  expect(picture.width).toBe(33);
});

test('an unknown key requests no file', () => {
  const picture = new Picture();
  for (const key of ['undefined_png', 'null_png', 'ui_json.undefined', 'undefined', undefined, null]) {
    picture.source = key;
    expect(picture.width).toBe(0);
  }
  expect(asked).toEqual([]);
});
