/*
 * Runs the shared `storage` against a browser that blocks its storage and one that refuses writes,
 * and checks that memory steps in.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { storage } from './storage';

const refuse = () => {
  throw new Error('QuotaExceededError');
};

afterEach(() => vi.unstubAllGlobals());

test('where the browser stores nothing, values last as long as the game runs', () => {
  Object.defineProperty(globalThis, 'localStorage', { configurable: true, get: refuse });
  // Evaluated from left to right: the first `get` runs before the failed `set` leaves '1' in
  // memory.
  expect([storage.get('a'), storage.set('a', '1'), storage.get('a')]).toEqual([null, false, '1']);
  storage.remove('a');
  expect(storage.get('a')).toBeNull();
});

test('when the storage is full, an overwritten value does not come back', () => {
  const kept = new Map([['a', 'old']]);
  const browser = { getItem: (key: string) => kept.get(key) ?? null, setItem: refuse };
  vi.stubGlobal('localStorage', browser);
  storage.set('a', 'new');
  expect(storage.get('a')).toBe('new');

  // There is room again.
  browser.setItem = ((key: string, value: string) => kept.set(key, value)) as never;
  // A successful write drops the copy in memory, so the last `get` reads from `kept`.
  expect([storage.set('a', 'newest'), kept.get('a'), storage.get('a')]).toEqual([true, 'newest', 'newest']);
});
