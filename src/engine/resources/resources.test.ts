/*
 * Checks the loader in `resources.ts` against a fake network: which files are requested, in which
 * order, and what the callbacks and group events report. Before each test a new `Resources` gets
 * the shared `config` and a network that serves `files` from memory and notes each URL in `asked`.
 * Tests that care about order or overlap put in a `fetch` of their own, and then look at slices of
 * `asked`. Tests of retries run on fake timers, since the pauses between tries would otherwise
 * take real seconds.
 */
import { Texture, TextureSource } from 'pixi.js';
import { beforeEach, expect, test, vi } from 'vitest';
import { clock } from '../time/clock';
import { Refused } from './download';
import type { ResourceConfig } from './formats';
import { type ResourceEvent, Resources } from './resources';
import type { BitmapFont } from './Sheet';

/**
 * Some entries are odd on purpose. `unheard_png` is in a group but not among the resources, no
 * file answers `gone.png`, and `broken_json` points to bytes that are not JSON. Three sheets share
 * one file: `late_json` repeats a frame of `ui_json`, while `more_json` adds a frame to it through
 * `partOf`.
 */
const config: ResourceConfig = {
  groups: [
    { name: 'init', keys: ['gold_png', 'ui_json', 'rules_json', 'unheard_png'] },
    { name: 'bad', keys: ['gold_png', 'gone_png'] },
    { name: 'empty', keys: [] },
  ],
  resources: [
    { name: 'gold_png', type: 'image', url: 'gold.png', scale: 2 },
    { name: 'gone_png', type: 'image', url: 'gone.png' },
    { name: 'rules_json', type: 'json', url: 'rules.json' },
    { name: 'ui_json', type: 'sheet', url: 'sheets/ui.json', frames: ['ui_54', '261_16a', 'a.b'] },
    { name: 'late_json', type: 'sheet', url: 'sheets/ui.json', frames: ['ui_54'] },
    { name: 'more_json', type: 'sheet', url: 'sheets/ui.json', frames: ['ui_90'], partOf: 'ui_json' },
    { name: 'font1_fnt', type: 'font', url: 'font1.json' },
    { name: 'broken_json', type: 'json', url: 'data.zip' },
    { name: 'data_zip', type: 'binary', url: 'data.zip' },
  ],
};

/**
 * Keyed by full URL, root included. Strings are sent as plain text and everything else as JSON.
 * With a `scale` of 2, sizes given here in pixels come out halved in the tests.
 */
const files: Record<string, unknown> = {
  'res/gold.png': 'picture',
  'res/rules.json': { lines: 3 },
  'res/sheets/ui.json': {
    image: 'ui.png',
    scale: 2,
    frames: { ui_54: [10, 20, 40, 60], 'a.b': [0, 0, 2, 2], ui_90: [0, 0, 8, 8] },
    slices: { ui_54: [1, 2, 3, 4] },
  },
  'res/sheets/ui.png': 'picture',
  'res/font1.json': {
    image: 'font1.png',
    scale: 2,
    lineHeight: 40,
    glyphs: { '1': [0, 0, 20, 30, 2, 4, 24], ' ': [0, 0, 0, 0, 0, 0, 10] },
  },
  'res/font1.png': 'picture',
  'res/data.zip': 'PK',
};

let resources: Resources;
/**
 * URLs in the order of the requests. Failed tries are in it too, because `fetch` notes the URL
 * before it throws.
 */
let asked: string[];
/** How many more times the request for a URL fails. */
let broken: Record<string, number>;

beforeEach(() => {
  asked = [];
  broken = {};
  resources = new Resources();
  resources.network = {
    async fetch(url) {
      asked.push(url);
      // The lookup ignores a query, so files are still found when `versionUrl` appends `?v=7`.
      const path = url.split('?')[0]!;
      if ((broken[path] ?? 0) > 0) {
        broken[path]!--;
        // A `TypeError` is what a browser's `fetch` throws when the connection fails. It leads to
        // more tries, whereas `Refused` below settles the matter for good.
        throw new TypeError('offline');
      }
      const file = files[path];
      if (file === undefined) throw new Refused(url, 404);
      return new TextEncoder().encode(typeof file === 'string' ? file : JSON.stringify(file));
    },
    // The picture has 200 by 100 pixels whatever the data, so a scale of 2 gives a width of 100.
    // As a plain `TextureSource`, not a `PictureSource`, it counts as ready without being decoded.
    openPicture: async (_data, resolution) =>
      new TextureSource({ width: 200 / resolution, height: 100 / resolution, resolution }),
  };
  resources.configure(config, 'res/');
});

/**
 * Resolves with the content, and with undefined for a failure; it does not reject.
 */
const load = (key: string) => new Promise<unknown>((done) => resources.load(key, done));

test('two loads of one key make one request and call both back; a third is answered at once', async () => {
  const calls: string[] = [];
  const both = Promise.all([load('gold_png'), load('gold_png')]);
  // The load has only begun, so there is no texture yet. The second call has joined the `waiting`
  // list of the first.
  expect(resources.texture('gold_png')).toBeUndefined();
  const [a, b] = await both;
  expect(a).toBe(b);
  expect((a as Texture).width).toBe(100);
  expect(asked).toEqual(['res/gold.png']);
  // There is no `await` between this call and the check, so the callback has to run inside `load`.
  // It also has to get `calls` as its `this`.
  resources.load(
    'gold_png',
    function (this: string[], _content, key) {
      this.push(key);
    },
    calls,
  );
  expect(calls).toEqual(['gold_png']);
});

test('`loadLast` comes after all others', async () => {
  const order: string[] = [];
  const note = (_content: unknown, key: string) => order.push(key);
  resources.load('ui_json', note);
  resources.loadLast('gold_png', note);
  // Asked for after `gold_png`, yet it must arrive before it. The same goes for the picture of
  // `ui_json`, which is requested only when the sheet's own file is there.
  resources.load('rules_json', note);
  await vi.waitFor(() => expect(order).toHaveLength(3));
  expect(order.at(-1)).toBe('gold_png');
  expect(asked.at(-1)).toBe('res/gold.png');
  resources.loadLast('gold_png', note);
  expect(order).toHaveLength(4);
});

test('`load` overtakes `loadAhead`, and `loadGroup` overtakes both', async () => {
  const keys = Array.from({ length: 12 }, (_, i) => `p${i}`);
  const listed = keys.map((name) => ({ name, type: 'binary' as const, url: name }));
  const groups = [
    { name: 'next', keys: keys.slice(0, 11) },
    { name: 'screen', keys: ['p8'] },
  ];
  resources.configure({ groups, resources: listed });
  const fetch = async (url: string) => {
    asked.push(url);
    return new Uint8Array(1);
  };
  resources.network = { ...resources.network, fetch };
  // Six requests start at once, p0 to p5, and p6 to p10 queue up. `load` then raises p9 and adds
  // p11, and `loadGroup` raises p8 above both. Of the two equally urgent files, p9 goes first
  // because it has been in the queue longer.
  resources.loadAhead('next');
  for (const key of ['p11', 'p9']) resources.load(key);
  resources.loadGroup('screen');
  await vi.waitFor(() => expect(asked).toHaveLength(12));
  expect(asked.slice(6, 9)).toEqual(['p8', 'p9', 'p11']);
});

test('after `makeWay`, the files of the next screen overtake those of the last one', async () => {
  const keys = Array.from({ length: 12 }, (_, i) => `p${i}`);
  const resourcesOf = keys.map((name) => ({ name, type: 'binary' as const, url: name }));
  resources.configure({ groups: [], resources: resourcesOf });
  // This changes the object made in `beforeEach`, not the shared `browserNetwork`, so other tests
  // do not notice.
  resources.network.fetch = async (url) => {
    asked.push(url);
    return new Uint8Array(1);
  };
  const came = vi.fn();
  for (const key of keys.slice(0, 10)) resources.load(key, came);
  // p6 to p9 are still queued here and fall behind. Loading p9 once more lifts it back up beside
  // p10, while p6 to p8 stay at the end.
  resources.makeWay();
  for (const key of ['p10', 'p9']) resources.load(key, came);
  // Twelve callbacks for eleven files: p9 was asked for twice and fetched once.
  await vi.waitFor(() => expect(came).toHaveBeenCalledTimes(12));
  expect(asked.slice(6)).toEqual(['p9', 'p10', 'p6', 'p7', 'p8']);
});

test('`loadLast` leaves places free for other files; once a sheet is there, its picture comes next', async () => {
  const keys = Array.from({ length: 12 }, (_, i) => `p${i}`);
  const listed = keys.map((name) => ({ name, type: 'binary' as const, url: name }));
  resources.configure({ groups: [], resources: [...listed, ...config.resources] });
  // Each request hangs until `answer` calls the function kept here under its URL, so the test
  // decides when a place becomes free.
  const held = new Map<string, () => void>();
  resources.network.fetch = async (url) => {
    asked.push(url);
    await new Promise<void>((go) => held.set(url, go));
    return new TextEncoder().encode(JSON.stringify(files[`res/${url}`] ?? 1));
  };
  const answer = async (...urls: string[]) => {
    for (const url of urls) held.get(url)?.();
    // Lets pending promises run on, so that follow-up requests are in `asked` before the next
    // check.
    await new Promise((done) => setTimeout(done));
  };
  const came = vi.fn();
  for (const key of keys.slice(0, 5)) resources.loadLast(key, came);
  // Files of `loadLast` take three places and no more, even with nothing else to do. The other
  // three of the six go to the sheet, p5 and p6.
  await vi.waitFor(() => expect(asked).toEqual(['p0', 'p1', 'p2']));
  for (const key of ['ui_json', ...keys.slice(5)]) resources.load(key, came);
  expect(asked.slice(3)).toEqual(['sheets/ui.json', 'p5', 'p6']);
  await answer('sheets/ui.json', 'p0');
  // Both free places are taken before the sheet has been read and its picture asked for. The
  // picture therefore gets the next free place, ahead of p9 to p11.
  expect(asked.slice(6)).toEqual(['p7', 'p8']);
  await answer('p1');
  expect(asked.slice(8)).toEqual(['sheets/ui.png']);
  // Every round answers what has been requested so far, which lets further requests start for the
  // next round. The 13 callbacks are five from `loadLast`, the sheet, and p5 to p11.
  await vi.waitFor(async () => {
    await answer(...held.keys());
    expect(came).toHaveBeenCalledTimes(13);
  });
  expect(asked.slice(-2)).toEqual(['p3', 'p4']);
});

test('a key is looked up exactly, then as sheet and frame, then as a frame alone', async () => {
  const listed = ['ui_json', 'ui_json.ui_54', 'ui_54', '261_16a', 'ui_json.a.b', 'rules_json'];
  // In turn: the empty key, a frame that is not listed, a name that is not listed, a frame of
  // something that is no sheet, an empty frame name, and a name that a plain object would inherit
  // but a `Map` does not have.
  const unknown = ['', 'ui_json.ui_55', 'undefined_png', 'rules_json.ui_54', 'ui_json.', 'toString'];
  expect(listed.filter((key) => !resources.has(key))).toEqual([]);
  expect(unknown.filter((key) => resources.has(key))).toEqual([]);

  const frame = (await load('ui_54')) as Texture;
  expect(frame).toBeInstanceOf(Texture);
  // `late_json` lists `ui_54` too, but the sheet that comes first in the configuration wins.
  expect(frame).toBe(resources.get('ui_json.ui_54'));
  // The file says 10, 20, 40, 60 at scale 2. The slices, in contrast, are taken over undivided.
  expect([frame.frame.x, frame.frame.y, frame.width, frame.height]).toEqual([5, 10, 20, 30]);
  expect(frame.defaultBorders).toEqual({ left: 1, top: 2, right: 3, bottom: 4 });
  // A key is split at its first point, so the rest, `a.b`, can be a frame name with a point in it.
  expect(resources.texture('ui_json.a.b')?.width).toBe(1);
  expect(resources.texture('ui_json')).toBeUndefined();
  // The frame lies in the file of `more_json`, but can be reached through either sheet name.
  expect(await load('ui_json.ui_90')).toBe(resources.get('more_json.ui_90'));
  expect(resources.texture('ui_json.ui_90')?.width).toBe(4);
  // The list names this frame, but the file lacks it.
  expect(await load('ui_json.261_16a')).toBeUndefined();
});

test('unknown and missing keys call back with undefined; a missing or broken file is requested only once', async () => {
  const done = vi.fn();
  resources.load('undefined_png', done);
  // Checked without waiting: an unknown key is answered inside `load`.
  expect(done).toHaveBeenCalledWith(undefined, 'undefined_png');
  expect(await load('gone_png')).toBeUndefined();
  expect(await load('gone_png')).toBeUndefined();
  // The file arrives but cannot be parsed. That marks it as useless, just like one the server
  // refuses, so the second load makes no request.
  expect(await load('broken_json')).toBeUndefined();
  expect(await load('broken_json')).toBeUndefined();
  expect(asked).toEqual(['res/gone.png', 'res/data.zip']);
});

test('a file that the network lost is requested again, at once and at the next load', async () => {
  vi.useFakeTimers();
  try {
    // A load gives up after three tries. Two failures still leave one for `gold_png`, while
    // `rules_json` uses up all three. Since the network was to blame, the item is not marked as
    // useless, and the next load succeeds.
    broken = { 'res/gold.png': 2, 'res/rules.json': 3 };
    const gold = load('gold_png');
    const rules = load('rules_json');
    await vi.runAllTimersAsync();
    expect(await gold).toBeInstanceOf(Texture);
    expect(await rules).toBeUndefined();
    expect(await load('rules_json')).toEqual({ lines: 3 });
  } finally {
    vi.useRealTimers();
  }
});

function follow(): string[] {
  const log: string[] = [];
  const note = (e: ResourceEvent) =>
    log.push(e.type === 'itemFailed' ? `failed ${e.url}` : `${e.type} ${e.group} ${e.loaded}/${e.total}`);
  for (const type of ['groupProgress', 'groupLoaded', 'groupFailed', 'itemFailed'] as const)
    resources.on(type, note);
  return log;
}

test('`insist` asks until the files come, and leaves out those that the server lacks', async () => {
  vi.useFakeTimers();
  // Five failures are more than one load endures, so `insist` has to start a second one, whose
  // third try succeeds.
  broken['res/rules.json'] = 5;
  const done = vi.fn();
  resources.insist(['gone_png', 'rules_json', 'unheard_png'], done);
  // Ten seconds cover two pauses of 3000 ms, one after `gone_png` and one after the first failed
  // load of `rules_json`, together with the shorter waits between tries.
  for (let second = 0; second < 10; second++) {
    await vi.advanceTimersByTimeAsync(1000);
    clock.run(1000);
  }
  vi.useRealTimers();
  expect(done).toHaveBeenCalledOnce();
  expect(resources.get('rules_json')).toEqual({ lines: 3 });
});

test('a group reports its progress, and its end once, even if items fail', async () => {
  const log = follow();
  expect(resources.groupKeys('init')).toEqual(['gold_png', 'ui_json', 'rules_json']);
  expect(resources.isGroupLoaded('init')).toBe(false);
  resources.loadGroup('init');
  // Ignored, because the group is already loading. Otherwise the log would hold events twice.
  resources.loadGroup('init');
  await vi.waitFor(() => expect(resources.isGroupLoaded('init')).toBe(true));
  expect(log).toEqual([
    'groupProgress init 1/3',
    'groupProgress init 2/3',
    'groupProgress init 3/3',
    'groupLoaded init 3/3',
  ]);

  // Empties the array in place, since the listeners go on writing to this very one.
  log.length = 0;
  resources.loadGroup('bad');
  await vi.waitFor(() => expect(log).toHaveLength(3));
  // `gold_png` is there from the first group, so counting starts at 1 of 2. The failed file counts
  // as progress too.
  expect(log).toEqual(['failed res/gone.png', 'groupProgress bad 2/2', 'groupFailed bad 2/2']);
  expect(resources.isGroupLoaded('bad')).toBe(true);
});

test('empty, unknown and loaded groups finish at once', async () => {
  await load('gold_png');
  const log = follow();
  for (const name of ['empty', 'nobody']) resources.loadGroup(name);
  expect(log).toEqual(['groupLoaded empty 0/0', 'groupLoaded nobody 0/0']);
  // A group without keys finishes, but does not count as loaded.
  expect(resources.isGroupLoaded('nobody')).toBe(false);
  expect(resources.groupKeys('nobody')).toEqual([]);
});

test('a group finishes although a listener throws', async () => {
  const reported = clock.onError;
  // The clock is shared by the whole module, so its handler is put back at the end.
  clock.onError = () => {};
  const ended = vi.fn();
  resources.on('groupProgress', () => {
    throw new Error('broken');
  });
  resources.on('groupLoaded', ended);
  resources.loadGroup('init');
  await vi.waitFor(() => expect(ended).toHaveBeenCalledTimes(1));
  clock.onError = reported;
});

test('every request goes through `versionUrl`, even for configurations and the pictures of sheets', async () => {
  resources.versionUrl = (url) => `${url}?v=7`;
  await load('ui_json');
  await new Promise((done) => resources.loadUrl('res/gold.png', done));
  // `rules.json` is no configuration, so `configure` throws and the promise is resolved by the
  // failure callback. This comes last because `configure` has emptied the lists by then.
  await new Promise<void>((done) => resources.loadConfig('res/rules.json', '', done, () => done()));
  expect(asked).toEqual([
    'res/sheets/ui.json?v=7',
    'res/sheets/ui.png?v=7',
    'res/gold.png?v=7',
    'res/rules.json?v=7',
  ]);
});

test('fonts are measured in points, archives come as bytes', async () => {
  const font = (await load('font1_fnt')) as BitmapFont;
  expect(font.lineHeight).toBe(20);
  expect(font.glyphs.get('1')).toMatchObject({ offsetX: 1, offsetY: 2, advance: 12 });
  expect(font.glyphs.get('1')?.texture?.width).toBe(10);
  // A glyph without area has no texture but still moves the pen: 10 pixels at scale 2 make 5
  // points.
  expect(font.glyphs.get(' ')).toMatchObject({ texture: undefined, advance: 5 });
  expect([...((await load('data_zip')) as Uint8Array)]).toEqual([80, 75]);
});

test('only a few requests run at a time, and all are answered', async () => {
  const { network } = resources;
  let running = 0;
  let most = 0;
  resources.network = {
    ...network,
    async fetch() {
      most = Math.max(most, ++running);
      // The pause makes requests overlap; without it the limit might not be reached.
      await new Promise((done) => setTimeout(done, 1));
      running--;
      return new Uint8Array();
    },
  };
  const urls = Array.from({ length: 40 }, (_, i) => `${i}.bin`);
  await Promise.all(
    urls.map((url) => new Promise((done) => resources.loadUrl(url, done, undefined, 'binary'))),
  );
  // Exactly 6: the limit is neither exceeded nor left unused.
  expect(most).toBe(6);
});
