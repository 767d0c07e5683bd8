/*
 * Searches the client's sources as text for `tutorial.did('...')` with each key of `DEEDS`. Only a
 * name written out in single quotes is found.
 */
import { expect, test } from 'vitest';
import { DEEDS } from '../../src/mainscreen/guide/deeds';

const sources = import.meta.glob(['../../src/**/*.ts', '!**/*.test.ts'], {
  eager: true,
  query: '?raw',
  import: 'default',
}) as Record<string, string>;

test('a screen reports each deed that the tutorial may wait for', () => {
  const told = Object.values(sources).flatMap((text) => text.match(/(?<=tutorial\.did\(')[\w.]+/g) ?? []);
  expect(Object.keys(DEEDS).filter((deed) => !told.includes(deed))).toEqual([]);
});
