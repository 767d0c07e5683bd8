/*
 * Compares names in the sources as text, since a panel sought under a wrong name would give no
 * type error.
 */
import { expect, test } from 'vitest';

const sources = import.meta.glob(['../../src/**/*.ts', '!**/*.test.ts'], {
  eager: true,
  query: '?raw',
  import: 'default',
}) as Record<string, string>;

test('a panel that is found or closed by its name has a class of that name', () => {
  const classes = new Set(Object.values(sources).flatMap((code) => code.match(/(?<=\bclass )\w+/g) ?? []));
  const seekers = Object.values(sources).filter((code) => /\b(closePanels|openPanel|usedPanel)\(/.test(code));
  // Takes every quoted word with a capital first and a small letter later, which leaves out names
  // like "SCENE_ID".
  const names = seekers.flatMap((code) => code.match(/(?<=')[A-Z]\w*[a-z]\w*(?=')/g) ?? []);
  expect(names).toContain('GuidePanel1');
  expect(names.filter((name) => !classes.has(name))).toEqual([]);
});
