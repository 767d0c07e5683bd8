import { expect, test } from 'vitest';
import { firstScripts, MOST_BEFORE_LOGIN } from '../firstScripts';

test('what is loaded before the login stays small, and windows come when they open', async () => {
  const { login, game } = await firstScripts();
  expect(login.map(({ name }) => name)).toEqual(expect.arrayContaining(['engine', 'main']));
  expect(login.reduce((sum, { bytes }) => sum + bytes, 0)).toBeLessThan(MOST_BEFORE_LOGIN);
  expect(game.map(({ name }) => name)).toContain('install');
  // A `feature.ts`, or what it imports, names such a window without `import()`.
  expect([...login, ...game].flatMap(({ windows }) => windows)).toEqual([]);
});
