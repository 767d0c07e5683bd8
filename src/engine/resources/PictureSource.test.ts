import { expect, test, vi } from 'vitest';
import { PictureSource, type Pixels } from './PictureSource';

test('of the pictures that nobody sees the last ones keep their pixels; the others get them back when they show', async () => {
  const closed: number[] = [];
  // Two fit.
  const pixels = (i: number) =>
    ({ width: 4000, height: 4000, close: () => closed.push(i) }) as unknown as Pixels;
  const pictures = [0, 1, 2].map((i) => new PictureSource(pixels(i), 2, async () => pixels(i + 10)));
  const [first, second, third] = pictures as [PictureSource, PictureSource, PictureSource];
  for (const picture of pictures) picture.unload();
  expect([closed, pictures.map(({ resource }) => !!resource)]).toEqual([[0], [false, true, true]]);

  const updated = vi.fn();
  first.on('update', updated);
  await Promise.all([first.restore(), first.restore()]);
  expect([!!first.resource, first.width, updated.mock.calls.length]).toEqual([true, 2000, 1]);

  // The second was seen again meanwhile, so that the third is the oldest.
  second.unload();
  first.unload();
  expect([closed, !!third.resource]).toEqual([[0, 2], false]);

  // The second is the oldest now, but it is to stay.
  second.kept = true;
  await third.restore();
  third.unload();
  expect(pictures.map(({ resource }) => !!resource)).toEqual([false, true, true]);
});
