/*
 * Draws resources for real, decodes the results and checks them against the configuration that
 * lists them. That configuration is read once when the module loads, and the tests share it. A url
 * leads to bytes, which are parsed as JSON or decoded as a picture, and many tests then hold one
 * against the other. Kinds with many entries are only sampled, so a pass does not vouch for every
 * resource.
 */
import { loadImage } from '@napi-rs/canvas';
import { expect, test } from 'vitest';
import type {
  FontFile,
  FrameClipFile,
  ResourceEntry,
  SheetFile,
  SkeletonFile,
} from '../../src/engine/resources/formats';
import { draw, resourceConfig } from '.';

const { groups, resources } = resourceConfig();
const drawn = resources.filter(({ url }) => url.startsWith('assets/'));
const named = new Map(resources.map((entry) => [entry.name, entry]));

/**
 * Draws the resource at a url. The drawing code takes paths without the leading assets/, so the
 * url must begin with it. A path that yields nothing fails here, with its url, instead of later as
 * bad JSON.
 */
async function body({ url }: Pick<ResourceEntry, 'url'>): Promise<Uint8Array> {
  const made = await draw(url.slice('assets/'.length));
  if (!made) throw new Error(`Nothing at ${url}`);
  return made.body;
}

const json = async <T>(entry: Pick<ResourceEntry, 'url'>): Promise<T> =>
  JSON.parse(new TextDecoder().decode(await body(entry)));

const picture = async (entry: Pick<ResourceEntry, 'url'>) => loadImage(Buffer.from(await body(entry)));

/** A sheet or a font names its picture, which lies in the same folder. */
const beside = ({ url }: ResourceEntry, image: string) => ({ url: url.replace(/[^/]+$/, image) });

/**
 * Takes the first four numbers of a frame as x, y, width and height and ignores further ones, so
 * the longer glyphs of a font fit as well. A frame 30 wide at x 70 passes in a picture 100 wide,
 * since touching the edge is allowed.
 */
function expectInside(frames: number[][], { width, height }: { width: number; height: number }) {
  for (const [x = 0, y = 0, w = 0, h = 0] of frames) {
    expect(x).toBeGreaterThanOrEqual(0);
    expect(y).toBeGreaterThanOrEqual(0);
    expect(x + w).toBeLessThanOrEqual(width);
    expect(y + h).toBeLessThanOrEqual(height);
  }
}

/** A sample of the resources of a kind, because drawing all of them takes a minute. */
const some = (type: RegExp, count = 12) => {
  // With 100 matches and a count of 12 the step is 9, so entries 0, 9 and so on up to 99 are
  // taken, 12 in all. Rounding up keeps the sample at or below the count: 25 matches give just 9.
  // Without matches the sample is empty, and a loop over it checks nothing.
  const all = drawn.filter(({ url }) => type.test(url));
  return all.filter((_, i) => i % Math.ceil(all.length / count) === 0);
};

test('every resource has its own name, and groups name only existing ones', () => {
  expect(named.size).toBe(resources.length);
  for (const { keys } of groups) for (const key of keys) expect(named.has(key), key).toBe(true);
});

test('sheets hold all frames that the configuration promises', async () => {
  for (const entry of drawn.filter(({ type }) => type === 'sheet')) {
    const file = await json<SheetFile>(entry);
    expect(Object.keys(file.frames).sort(), entry.name).toEqual([...(entry.frames ?? [])].sort());
  }
  for (const entry of some(/sheets/, 6)) {
    const file = await json<SheetFile>(entry);
    expectInside(Object.values(file.frames), await picture(beside(entry, file.image)));
  }
});

test.each([
  ['login', ['preload1', 'init'], 500_000],
  ['main screen', ['ui'], 700_000],
])('what the client loads before the %s is small', async (_, names, most) => {
  const keys = groups.filter(({ name }) => names.includes(name)).flatMap((group) => group.keys);
  // Counts bytes. The entry of a sheet leads to its JSON alone, so the picture beside it has to be
  // added separately.
  let size = 0;
  for (const entry of drawn.filter(({ name }) => keys.includes(name))) {
    size += (await body(entry)).length;
    if (entry.type === 'sheet')
      size += (await body(beside(entry, (await json<SheetFile>(entry)).image))).length;
  }
  expect(size).toBeLessThan(most);
});

test('pictures have the size that their scale promises', async () => {
  for (const entry of some(/pictures/, 30)) {
    const { width, height } = await picture(entry);
    expect(Math.min(width, height) / (entry.scale ?? 1), entry.name).toBeGreaterThan(2);
  }
  const icon = await picture({ url: 'assets/pictures/gold_png.webp' });
  expect(icon.width / (named.get('gold_png')?.scale ?? 1)).toBe(90);
});

test('every figure can idle, and its bones, slots and pictures fit together', async () => {
  for (const entry of some(/_ske\.json/, 40)) {
    const name = entry.name.replace('_ske_json', '');
    const { bones, slots, animations } = await json<SkeletonFile>(entry);
    const atlas = await json<SheetFile>({ url: entry.url.replace('_ske', '_tex') });
    const known = new Set<string>();
    // A parent must come earlier in the list than its children, because the set holds just the
    // bones passed so far.
    for (const bone of bones) {
      if (bone.parent)
        expect(known.has(bone.parent), `${name}: ${bone.parent} before ${bone.name}`).toBe(true);
      known.add(bone.name);
    }
    for (const slot of slots) {
      expect(known.has(slot.bone), `${name}: bone ${slot.bone}`).toBe(true);
      expect(atlas.frames[slot.picture ?? ''], `${name}: picture ${slot.picture}`).toBeDefined();
    }
    expect(animations.daiji, name).toHaveProperty('duration', expect.any(Number));
    for (const animation of Object.values(animations)) {
      // A string is an alias for another animation of the same file. Its target must have a
      // duration of its own, so an alias cannot lead to another alias.
      if (typeof animation === 'string') {
        expect(animations[animation], name).toHaveProperty('duration');
        continue;
      }
      const { bones: moved = {}, slots: changed = {} } = animation;
      for (const bone of Object.keys(moved)) expect(known.has(bone), `${name} moves ${bone}`).toBe(true);
      for (const slot of Object.keys(changed))
        expect(
          slots.some((one) => one.name === slot),
          `${name} changes ${slot}`,
        ).toBe(true);
    }
  }
  const fighter = await json<SkeletonFile>({ url: 'assets/figures/nanzhujue_ske.json' });
  expect(Object.keys(fighter.animations)).toEqual(
    expect.arrayContaining(['daiji', 'paobu', 'gongji', 'shifa', 'shoushang', 'siwang', 'shengli']),
  );
});

test('the frames of clips and fonts lie within their pictures', async () => {
  for (const entry of some(/clips\/.*json/, 8)) {
    const file = await json<FrameClipFile>(entry);
    // A clip is matched to its picture by resource name, whereas sheets and fonts name the picture
    // in their file.
    const sheet = named.get(entry.name.replace('_json', '_png'));
    expect(sheet, entry.name).toBeDefined();
    if (sheet) expectInside(file.frames, await picture(sheet));
  }
  for (const entry of drawn.filter(({ type }) => type === 'font')) {
    const file = await json<FontFile>(entry);
    for (const letter of '0123456789+-')
      expect(file.glyphs[letter]?.[6], `${entry.name} ${letter}`).toBeGreaterThan(0);
    expectInside(Object.values(file.glyphs), await picture(beside(entry, file.image)));
  }
});

test('sounds are not silent', async () => {
  const bytes = await body({ url: 'assets/sounds/drop.mp3' });
  expect(new TextDecoder().decode(bytes.subarray(0, 4))).toBe('RIFF');
  // Skips the 44 bytes of the WAV header. On a plain Uint8Array slice copies, so the buffer begins
  // at the first sample; subarray would keep the header in it.
  const samples = new Int16Array(bytes.slice(44).buffer);
  expect(Math.max(...samples)).toBeGreaterThan(2000);
});

test('an unknown picture key is drawn, but a path outside the resources is not', async () => {
  expect((await picture({ url: 'assets/pictures/brandnew_7_png.webp' })).width).toBeGreaterThan(0);
  expect(await draw('pictures/../../package.json')).toBeUndefined();
  expect(await draw('notes.txt')).toBeUndefined();
});
