/*
 * Checks the installed game as a whole for mistakes that no single feature can see: names offered
 * twice, panels that can't be closed by name, links to missing tabs, and events that look alike.
 * The tables and features are set up once for the whole module, and the tests then read what the
 * features offer, the table rows, and in one case the source text itself. Most tests collect the
 * offenders in a list and compare it with an empty one, so a failure names them.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect, test } from 'vitest';
import { readRows, tableNames } from '../../sandbox/tables/pack';
import { useTables } from '../../sandbox/tables/useTables';
import { Common } from '../core/Common';
import { type Feature, offered } from '../core/features';
import { GuideManager } from '../ui/managers/GuideManager';
import { waysOf } from '../ui/popups/GetFromPanel';
import { colourOf, iconOf, pagesOf } from '../ui/window/HubPageVo';
import { wanted } from '../ui/window/openWindow';
import { features, install } from './install';

// The tables come first, so that features can already read them while they start.
useTables();
install();

test('no two features offer the same name, and no event has two commands', () => {
  const keys = new Set(features.flatMap((feature) => Object.keys(feature) as (keyof Feature)[]));
  // offered() is called here for its error alone: it must throw when two features use one name.
  for (const key of keys) expect(() => offered(key)).not.toThrow();
  const events = offered('commands').map(([event]) => event.EVENT_ID);
  // Keeps ids that were seen before: in [5, 7, 5] the last 5 has index 2 but is first found at 0,
  // so it is reported.
  expect(events.filter((id, i) => events.indexOf(id) !== i)).toEqual([]);
});

test('each panel that others close by name is the single object of its class', () => {
  const src = join(import.meta.dirname, '..');
  const read = (file: string) => readFileSync(join(src, file), 'utf8');
  const files = readdirSync(src, { recursive: true, encoding: 'utf8' });
  const closers = ['ui/AutoUtil', 'ui/dialogs/Alert', 'ui/dialogs/Alert3', 'ui/popups/GetFromPanel'];
  // Reads the names from the source text: a line counts only if it is indented by two spaces and
  // holds nothing but a quoted name and a comma.
  const named = closers.flatMap((file) =>
    [...read(`${file}.ts`).matchAll(/^ {2}'(\w+)',$/gm)].map(([, name]) => name!),
  );
  // If the layout of those lists changed, the pattern would find nothing and the test would pass
  // without checking. This minimum prevents that.
  expect(named.length).toBeGreaterThan(20);
  const lost = named.filter((name) => {
    const file = files.find((one) => one.replaceAll('\\', '/').endsWith(`/${name}.ts`));
    // Names without a file of their own are passed over; the others must contain only(Name) in
    // their source.
    return file && !read(file).includes(`only(${name})`);
  });
  expect(lost).toEqual([]);
});

test('links into the windows of events lead to tabs that have a page', () => {
  const pages = offered('hubPages').map(({ window, tab }) => `${window},${tab}`);
  const hubs = new Set(offered('hubPages').map(({ window }) => window));
  const rows = tableNames().flatMap((name) => readRows(name).filter(({ closed }) => !closed));
  const links = rows.flatMap(({ guide = '', use_guide = '', guide_2 = '' }) => {
    // A guide that starts like 1,123 is a link already, so only guide_2 is split into ways.
    // Otherwise both columns may hold ways and are joined.
    const isLink = /^[012],\d{3}/.test(guide);
    return [guide, use_guide, ...waysOf(isLink ? guide_2 : `${guide};${guide_2}`).map((way) => way.guide)];
  });
  let opened = '';
  // Records where a link leads instead of opening it: window 123 with wanted.tab 4 gives 123,4,
  // the same form as in pages.
  Common.ui = { ...Common.ui, showUI: (id) => (opened = `${id},${wanted.tab}`) };
  const lost = links.filter((link) => {
    const [kind, target = '', tab] = link.split(',');
    if (kind !== '1' || !hubs.has(target)) return false;
    // Some windows number their tabs in another way than links do. A tab that they don't know opens the first one.
    GuideManager.show(link);
    // The second half catches a link to tab 5 that ends on tab 0, even though tab 0 has a page.
    return !pages.includes(opened) || (Number(tab) > 0 && wanted.tab === 0);
  });
  expect(lost).toEqual([]);
});

test('each event of a window has a tab and a look of its own', () => {
  const known = new Set(readRows('hero_list').map(({ pic }) => pic));
  const events = offered('hubPages');
  for (const window of new Set(events.map((event) => event.window))) {
    const pages = pagesOf(window);
    expect(pages.flatMap(({ hero }) => (hero && !known.has(hero) ? hero : []))).toEqual([]);
    // No two pages in the strip may look alike.
    const listed = pages.filter(({ unlisted }) => !unlisted);
    // Some events have two forms, for different editions, on the same tab.
    const shared = listed.filter(({ tab, name }) =>
      listed.some((one) => one.tab === tab && one.name !== name),
    );
    expect(shared.map(({ tab, name }) => `${tab} ${name}`)).toEqual([]);
    const heroes = listed.flatMap(({ hero }) => hero ?? []);
    // Only for the failure message: up to five heroes that no listed page uses yet.
    const free = [...known].filter((pic) => !heroes.includes(pic!)).slice(0, 5);
    expect(
      heroes.filter((hero, i) => heroes.indexOf(hero) !== i),
      `free are ${free}`,
    ).toEqual([]);
    // Icon and colour count together, so two pages may share an icon if their colours differ.
    const looks = listed.map((page) => `${iconOf(page)} ${colourOf(page)}`);
    expect(looks.filter((look, i) => looks.indexOf(look) !== i)).toEqual([]);
  }
});
