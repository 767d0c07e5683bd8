/*
 * Follows item names from fetched archives through the loader to the reader, first at startup and
 * then after a push of new data. The tests share `files`, `fetched` and the data files that stay
 * open in the loader, so the pushes rely on the first test having opened file 3.
 */
import { strToU8, zipSync } from 'fflate';
import { beforeEach, expect, test, vi } from 'vitest';
import { dataArchive, toXml } from '../../../sandbox/tables/pack';
import { clock, resources } from '../../engine';
import { MvcDatasEvent } from '../CoreEvents';
import { forgetAll } from '../util/only';
import { ItemDefinition } from './ItemDefinition';
import { loadXml, loadXmlLater } from './loadXml';
import { MvcDatasCommand } from './MvcDatasCommand';

const log = vi.spyOn(console, 'log').mockImplementation(() => {});
vi.spyOn(console, 'error').mockImplementation(() => {});

/**
 * The member path must equal the one that `loadXml` unpacks, or the archive counts as unreadable.
 */
const zip = (name: string) =>
  zipSync({ 'sdata/client_sdata.xml': strToU8(toXml({ item: [{ id: 101, name }] })) });
const files: Record<string, Uint8Array> = {};
const fetched: string[] = [];

resources.network = {
  async fetch(url, anew) {
    fetched.push(anew ? `new ${url}` : url);
    const file = files[url];
    if (!file) throw new Error(url);
    return file;
  },
  openPicture: () => Promise.reject(new Error('no pictures here')),
};

const names = ['data1', 'data2', 'data3', 'data4', 'data'];
/**
 * Game time moves only through `clock.run`; the short real wait then lets the promises of pending
 * fetches finish.
 */
const settle = async (ms: number) => {
  clock.run(ms);
  await new Promise((done) => setTimeout(done, 5));
};

beforeEach(() => {
  forgetAll();
  fetched.length = 0;
  const entries = names.map((name) => ({ name: `${name}_zip`, url: name, type: 'binary' as const }));
  resources.configure({ groups: [], resources: entries });
});

const nameOfItem = () => ItemDefinition.instance.getVo(101).name;

test('the files open one after the other, and a broken one does no harm', async () => {
  Object.assign(files, { data1: dataArchive(1), data2: dataArchive(2), data3: zip('兵书') });
  for (const name of names.slice(0, 3)) resources.load(`${name}_zip`);
  await settle(0);
  // The second call for file 1 returns false because the file is open by then, and file 4 was
  // never loaded.
  expect([loadXml(1), loadXml(1), loadXml(4)]).toEqual([true, false, false]);
  loadXmlLater();
  clock.run(1100);
  // At 1100 ms the timer for file 2 (500 ms) has fired, but the one for file 3 (1200 ms) has not,
  // so the item is still unnamed.
  expect([loadXml(2), nameOfItem()]).toEqual([false, '']);
  clock.run(200);
  // The reader was filled before file 3 opened, so it has to read its table again.
  ItemDefinition.instance.show();
  expect(nameOfItem()).toBe('兵书');
});

test.each<[string, unknown, string[], string]>([
  ['no file', { command: '1018' }, ['new data'], 'new'],
  ['files that are open', [2, 3], [], '兵书'],
  ['a single number', 5, [], '兵书'],
])('a push of new data that names %s loads only what is missing', async (_, data, expected, name) => {
  files.data = zip('new');
  // Drops the calls of earlier tests, so that the length check below covers this case alone.
  log.mockClear();
  expect(nameOfItem()).toBe('兵书');
  new MvcDatasCommand().execute(new MvcDatasEvent(data));
  await settle(3000);
  // The fetch has already happened at 3000 ms, yet the old name is still shown; the new one must
  // appear within the next 700 ms.
  expect([fetched, nameOfItem()]).toEqual([expected, '兵书']);
  await settle(700);
  expect(nameOfItem()).toBe(name);
  expect(log.mock.calls.every((line) => line.join('').length < 100)).toBe(true);
  // The next case begins with the old data.
  if (name === 'new') {
    files.data = zip('兵书');
    new MvcDatasCommand().execute(new MvcDatasEvent(undefined));
    await settle(3000);
  }
});
