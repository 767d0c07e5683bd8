import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect, test } from 'vitest';
import { readRows, tableNames } from '../../sandbox/tables/pack';
import { useTables } from '../../sandbox/tables/useTables';
import { type Feature, offered } from '../core/features';
import { colourOf, iconOf, pagesOf } from '../ui/window/HubPageVo';
import { features, install } from './install';

useTables();
install();

test('nothing is named twice', () => {
  const keys = new Set(features.flatMap((feature) => Object.keys(feature) as (keyof Feature)[]));
  for (const key of keys) expect(() => offered(key)).not.toThrow();
  const events = offered('commands').map(([event]) => event.EVENT_ID);
  expect(events.filter((id, i) => events.indexOf(id) !== i)).toEqual([]);
});

test('each panel that others close by name is the only one of its class', () => {
  const src = join(import.meta.dirname, '..');
  const read = (file: string) => readFileSync(join(src, file), 'utf8');
  const files = readdirSync(src, { recursive: true, encoding: 'utf8' });
  const closers = ['core/util/AutoUtil', 'ui/dialogs/Alert', 'ui/dialogs/Alert3', 'ui/popups/GetFromPanel'];
  const named = closers.flatMap((file) =>
    [...read(`${file}.ts`).matchAll(/^ {2}'(\w+)',$/gm)].map(([, name]) => name!),
  );
  expect(named.length).toBeGreaterThan(20);
  const lost = named.filter((name) => {
    const file = files.find((one) => one.replaceAll('\\', '/').endsWith(`/${name}.ts`));
    return file && !read(file).includes(`only(${name})`);
  });
  expect(lost).toEqual([]);
});

test('links into the windows of events lead to tabs that have a page', () => {
  const pages = offered('hubPages').map(({ window, tab }) => `1,${window},${tab}`);
  const hubs = new Set(pages.map((link) => link.split(',')[1]));
  const links = tableNames().flatMap((name) =>
    readRows(name).flatMap(({ closed, guide = '', use_guide = '' }) => (closed ? [] : [guide, use_guide])),
  );
  const lost = links.filter(
    (link) => hubs.has(link.split(',')[1]) && /^1,/.test(link) && !pages.includes(link),
  );
  expect(lost).toEqual([]);
});

test('each event of a window has a face of its own', () => {
  const known = new Set(readRows('hero_list').map(({ pic }) => pic));
  const events = offered('hubPages');
  for (const window of new Set(events.map((event) => event.window))) {
    const pages = pagesOf(window);
    expect(pages.flatMap(({ hero }) => (hero && !known.has(hero) ? hero : []))).toEqual([]);
    // In the strip no two look alike.
    const listed = pages.filter(({ unlisted }) => !unlisted);
    const heroes = listed.flatMap(({ hero }) => hero ?? []);
    expect(heroes.filter((hero, i) => heroes.indexOf(hero) !== i)).toEqual([]);
    const looks = listed.map((page) => `${iconOf(page)} ${colourOf(page)}`);
    expect(looks.filter((look, i) => looks.indexOf(look) !== i)).toEqual([]);
  }
});
