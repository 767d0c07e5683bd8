/*
 * Checks that what the server and the tables can name has a counterpart in the client: pushes have
 * a listener, functions a window, running events an owner and table files a folder. The features
 * and controllers are set up once before all tests, and the tests then only read what was
 * registered. Each test collects the misfits with their names, so that a failure shows what is
 * lost.
 */
import { readdirSync } from 'node:fs';
import { basename, join } from 'node:path';
import { beforeAll, expect, test } from 'vitest';
import { type Row, readRows } from '../../sandbox/tables/pack';
import { useTables } from '../../sandbox/tables/useTables';
import { ownersOf } from '../../src/activity/owners';
import { install } from '../../src/app/install';
import { offered } from '../../src/core/features';
import { FrontController } from '../../src/core/mvc/FrontController';
import { MvcEventDispatcher } from '../../src/core/mvc/MvcEventDispatcher';
import { PUSHES } from '../../src/core/net/pushes';
import { FunDefinition } from '../../src/core/tables/FunVo';
import { files, src } from './imports';

const controllers = import.meta.glob('../../src/**/*Controller.ts', { eager: true }) as Record<
  string,
  Record<string, typeof FrontController>
>;

const sources = import.meta.glob(['../../src/**/*.ts', '!**/*.test.ts'], {
  eager: true,
  query: '?raw',
  import: 'default',
}) as Record<string, string>;

// `offered` and `hears` below only know what has been installed and is listening, so the tests
// depend on this.
beforeAll(() => {
  useTables();
  install();
  // The files may export other things than controllers, which have nothing to listen with.
  for (const one of Object.values(controllers).flatMap((file) => Object.values(file)))
    if (one.prototype instanceof FrontController) one.listen();
});

/** A push that no feature needs. It tells what idling has brought, and the client learns that in another way. */
const UNHEARD = ['1406 core.GuajRewardEvent'];

test('some feature hears each push', () => {
  const unheard = Object.entries(PUSHES).filter(
    ([, [home, event]]) => !MvcEventDispatcher.getInstance(home).hears(event),
  );
  // The comparison is exact, so it also fails when a push in `UNHEARD` does get a listener.
  expect(unheard.map(([push, [, event]]) => `${push} ${event}`)).toEqual(UNHEARD);
});

test('some feature opens the window behind each function', () => {
  const places = { ...offered('windows'), ...offered('scenes'), ...offered('popups'), ...offered('links') };
  // The second part of `guide` is the name looked for: "1,273" needs a place called 273. Functions
  // without a `guide` are passed over.
  const lost = FunDefinition.instance.rows.filter(({ guide }) => guide && !(guide.split(',')[1]! in places));
  expect(lost.map(({ id, name, guide }) => `${id} ${name} ${guide}`)).toEqual([]);
});

test('the client knows each event that runs', () => {
  // A `runs` that is a function can't be listed here, so its events have to be known in one of the
  // other ways.
  const runs = offered('hubPages').flatMap(({ runs }) => (typeof runs === 'function' ? [] : runs));
  // The code names shops and recruiting pools by their numbers.
  const numbers = new Set(Object.values(sources).flatMap((text) => text.match(/\b\d+\b/g) ?? []));
  // An event is known by its kind, by its own number, by an owner, or because its number stands
  // anywhere in the sources. The last is loose: an event with the id 12 passes if any file
  // contains a lone 12.
  const isKnown = ({ id = '', s_type = '' }: Row) =>
    runs.some((run) => ('kind' in run ? run.kind === Number(s_type) : run.activity === Number(id))) ||
    ownersOf(Number(id)).length > 0 ||
    numbers.has(id) ||
    numbers.has(s_type);
  const lost = readRows('shop_hall').filter((row) => row.who && !isKnown(row));
  expect(lost.map(({ id, name }) => `${id} ${name}`)).toEqual([]);
});

test('each file of the tables has the name of a folder of the client', () => {
  // "bag/forge/workshop/a.ts" gives the three names bag, forge and workshop.
  const folders = new Set(files.flatMap((file) => file.split('/').slice(0, -1)));
  const tables = join(src, '../sandbox/tables');
  // Only tables inside a folder are checked, not those directly in `tables`.
  const names = readdirSync(tables, { recursive: true, encoding: 'utf8' }).filter((file) =>
    /\/.*\.tsv$/.test(file),
  );
  expect(names.filter((file) => !folders.has(basename(file, '.tsv')))).toEqual([]);
});
