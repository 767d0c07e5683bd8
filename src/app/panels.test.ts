import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import { expect, test, vi } from 'vitest';
import '../theme';
import { useTables } from '../../sandbox/tables/useTables';
import { panel } from '../core/panels';
import { BACK_PANELS } from './backPanels';
import { install } from './install';

test('the back button knows each panel of its list that is built', () => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  useTables();
  install();
  const files = readdirSync(join(import.meta.dirname, '..'), { recursive: true, encoding: 'utf8' });
  const built = new Set(files.map((file) => file.replace(/.*[/\\]|\.ts$/g, '')));
  const unknown = BACK_PANELS.filter((name) => built.has(name) && !panel(name as never));
  expect(unknown).toEqual([]);
});
