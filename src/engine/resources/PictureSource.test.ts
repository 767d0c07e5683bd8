/*
 * Follows pictures from decoding to the graphics card and off it again, with a fake decoder and a
 * fake WebGL context in place of the browser. A second, separate test feeds short file headers to
 * `pictureSize`. The sources share module-wide accounts of what is on the card, so the steps of
 * the first test build on each other.
 */
import type { GlTexture } from 'pixi.js';
import { expect, test, vi } from 'vitest';
import { makeRoom, PictureSource, type Pixels } from './PictureSource';
import { pictureSize } from './pictureSize';

const gl = { texImage2D: vi.fn(), texSubImage2D() {} };

test('pixels leave the memory once the graphics card has them, and there the pictures unused for longest make room', async () => {
  // Counts decoded pictures still in memory: `decode` adds one, `close` takes one away.
  let decoded = 0;
  const decode = async () => {
    decoded++;
    return { width: 4000, height: 4000, close: () => decoded-- } as unknown as Pixels;
  };
  // Two of these pictures fit on the graphics card.
  const pictures = Array.from({ length: 4 }, () => new PictureSource(4000, 4000, 2, decode));
  const ready = () => pictures.map(({ isReady }) => isReady);
  const send = (picture: PictureSource) =>
    picture.upload({ width: -1, height: -1 } as GlTexture, gl as unknown as WebGL2RenderingContext, 2);
  const [first, second, third, fourth] = pictures as [
    PictureSource,
    PictureSource,
    PictureSource,
    PictureSource,
  ];
  expect([first.width, ready()]).toEqual([2000, [false, false, false, false]]);
  // Both calls share one decoding, hence the count of 1.
  await Promise.all([first.prepare(), first.prepare()]);
  expect([first.isReady, decoded]).toEqual([true, 1]);
  send(first);
  expect([first.isReady, decoded]).toEqual([true, 0]);

  // A picture that is drawn before it is decoded sends its pixels later.
  const updated = vi.fn(() => send(second));
  // Plays the renderer, which uploads again when a source reports new pixels.
  second.on('update', updated);
  send(second);
  await vi.waitFor(() => expect(second.isReady).toBe(true));
  expect([updated.mock.calls.length, decoded]).toEqual([1, 0]);

  for (const picture of [third, fourth]) {
    await picture.prepare();
    send(picture);
  }
  pictures.forEach((picture, i) => {
    picture._gcLastUsed = 10_000 * (i + 1);
  });
  // Four pictures of 64 MB exceed the limit of 128 MB, but none was last used before 10000 - 2000,
  // so all stay.
  makeRoom(10_000);
  expect(ready()).toEqual([true, true, true, true]);
  first.kept = true;
  // Now the bound is 38000. The second and third go, which brings the total down to exactly the
  // limit; the first is kept and the fourth is recent.
  makeRoom(40_000);
  expect(ready()).toEqual([true, false, false, true]);
  // The browser keeps a buffer for pixels that are sent together with their size.
  expect(gl.texImage2D.mock.calls.filter((sent) => sent[8] !== null)).toEqual([]);
});

test.each([
  ['PNG', '89504e470d0a1a0a0000000d49484452 00000280 00000470 080600000000000000', [640, 1136]],
  ['WebP', '52494646 00000000 57454250 56503820 00000000 000000 9d012a 8002 7004', [640, 1136]],
  ['WebP without loss', '52494646 00000000 57454250 5650384c 00000000 2f 7fc21b01 0000000000', [640, 1136]],
  [
    'WebP with transparency',
    '52494646 00000000 57454250 56503858 0a000000 10000000 7f0200 6f0400',
    [640, 1136],
  ],
  ['JPEG', 'ffd8 ffe0 0004 0000 ffdb 0006 00000000 ffc2 0011 08 0470 0280 03 0000000000000000', [640, 1136]],
  ['something else', '00'.repeat(40), undefined],
])('reads the size of a picture from its file: %s', (_, hex, size) => {
  // `Buffer.from` stops at the first character that is not hex, so the spaces must go.
  expect(pictureSize(Buffer.from(hex.replaceAll(' ', ''), 'hex'))).toEqual(size);
});
