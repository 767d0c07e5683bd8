import { expect, test } from 'vitest';
import { firstScripts, MOST_BEFORE_LOGIN } from '../firstScripts';

test('the scripts before the login stay small, and windows are only loaded when they open', async () => {
  const { login, game } = await firstScripts();
  expect(login.map(({ name }) => name)).toEqual(expect.arrayContaining(['engine', 'main']));
  expect(login.reduce((sum, { bytes }) => sum + bytes, 0)).toBeLessThan(MOST_BEFORE_LOGIN);
  expect(game.map(({ name }) => name)).toContain('install');
  // If this fails, a `feature.ts`, or a file that it imports, uses such a window without `import()`.
  expect([...login, ...game].flatMap(({ windows }) => windows)).toEqual([]);
});
