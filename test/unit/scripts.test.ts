import { expect, test } from 'vitest';
import { firstScripts, MOST_BEFORE_LOGIN } from '../firstScripts';

test('what is loaded before the login stays small', async () => {
  const scripts = await firstScripts();
  expect(scripts.map(({ name }) => name)).toEqual(expect.arrayContaining(['index', 'engine', 'main']));
  expect(scripts.reduce((sum, { bytes }) => sum + bytes, 0)).toBeLessThan(MOST_BEFORE_LOGIN);
}, 60_000);
