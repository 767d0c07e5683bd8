/*
 * Starts the whole game and checks that panels closed by name can be found by that name. The names
 * are read from the source of the closing modules, and install() must run before panel() is asked,
 * since it starts the features.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect, test, vi } from 'vitest';
import '../theme';
import { useTables } from '../../sandbox/tables/useTables';
import { panel } from '../core/panels';
import { install } from './install';

test('each panel that others close is known by its name once it is built', () => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  useTables();
  install();
  const src = join(import.meta.dirname, '..');
  const files = readdirSync(src, { recursive: true, encoding: 'utf8' });
  // Strips folders and the ending: ui/dialogs/Alert.ts becomes Alert. Names without such a file
  // are not checked.
  const built = new Set(files.map((file) => file.replace(/.*[/\\]|\.ts$/g, '')));
  const closers = ['core/util/AutoUtil', 'ui/dialogs/Alert', 'ui/dialogs/Alert3', 'ui/popups/GetFromPanel'];
  const named = closers.flatMap((file) =>
    [...readFileSync(join(src, `${file}.ts`), 'utf8').matchAll(/^ {2}'(\w+)',$/gm)].map(([, name]) => name!),
  );
  // Guards against a pattern that no longer matches the lists.
  expect(named.length).toBeGreaterThan(30);
  expect(named.filter((name) => built.has(name) && !panel(name as never))).toEqual([]);
});
