import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import type { PartList, Skin } from '../../src/engine/ui/skin';
import type { Use } from './rules/rule';

/** Gives Node 20 a `navigator`. Skins import the renderer's library, which reads the browser's name when it loads. */
export function browserless(): void {
  const world = globalThis as { navigator?: unknown };
  world.navigator ??= { userAgent: 'node', platform: '' };
}

const root = join(import.meta.dirname, '../..');

export function files(folder: string, ending: RegExp): string[] {
  return readdirSync(join(root, folder), { recursive: true, encoding: 'utf8' })
    .filter((name) => ending.test(name))
    .map((name) => join(root, folder, name));
}

/** Whether a text is the key of a picture, a frame, a sound or a font. The name of a frame may be Chinese. */
const isKey = (value: unknown): value is string =>
  typeof value === 'string' && /^\w+_json\.[\w\p{Script=Han}]+$|^\w+_(png|jpg|mp3|fnt)$/u.test(value);

const isSkin = (value: unknown): value is Skin =>
  typeof value === 'object' && value !== null && 'parts' in value && 'width' in value && 'height' in value;

/** The keys of all pictures that skins show, each with the parts that show it. */
export async function skinPictures(): Promise<Map<string, Use[]>> {
  browserless();
  const found = new Map<string, Use[]>();
  for (const file of files('src', /[sS]kins?\.ts$/)) {
    if (file.endsWith('engine/ui/skin.ts')) continue;
    try {
      const values: Record<string, unknown> = await import(pathToFileURL(file).href);
      for (const [name, skin] of Object.entries(values))
        if (isSkin(skin)) collect(name, skin, skin.parts, found);
    } catch (error) {
      console.error(`No pictures for the skins of ${file}:`, error);
    }
  }
  return found;
}

function collect(name: string, skin: Skin, parts: PartList, found: Map<string, Use[]>) {
  for (const [part, { kind, options, parts: inner }] of Object.entries(parts)) {
    for (const [option, key] of Object.entries(options)) {
      for (const one of typeof key === 'object' && key ? Object.entries(key) : [[option, key] as const]) {
        if (!isKey(one[1])) continue;
        const hasOwnSize = /thumb/i.test(one[0]) || Number(options.scaleY) < 0;
        const use: Use = {
          // A slider's button is smaller than its bar, and a part that is upside down only continues another one. The
          // part's size says nothing about the picture in either case.
          width: hasOwnSize ? undefined : size(options.width),
          height: hasOwnSize ? undefined : size(options.height),
          sliced: Boolean(options.slice),
          kind,
          part,
          skin: name,
          skinWidth: skin.width,
          skinHeight: skin.height,
          state: stateOf(one[0]),
          text: typeof options.label === 'string' ? options.label : undefined,
        };
        found.set(one[1], [...(found.get(one[1]) ?? []), use]);
      }
    }
    if (inner) collect(name, skin, inner, found);
  }
}

const size = (value: unknown) => (typeof value === 'number' && value > 0 ? value : undefined);

function stateOf(option: string): Use['state'] {
  if (/disabled/i.test(option)) return 'disabled';
  if (/selected/i.test(option)) return 'selected';
  return /down|press/i.test(option) ? 'down' : 'up';
}

export interface Named {
  keys: Set<string>;
  /** Beginnings of keys that the client completes with a value, such as "ui_json.ui_5". */
  stems: Set<string>;
  /** Names of the clips that the code plays as frame clips. `figures` has those of skeletal clips. */
  frameClips: Set<string>;
  figures: Set<string>;
}

const COMMENT = /^\s*(?:\/\/|\/?\*).*$/gm;

/** The pictures, clips, sounds and fonts that the client's code names. Names in comments do not count. */
export function sourceKeys(): Named {
  const named: Named = { keys: new Set(), stems: new Set(), frameClips: new Set(), figures: new Set() };
  for (const file of files('src', /(?<!\.test)\.ts$/)) {
    const text = readFileSync(file, 'utf8').replace(COMMENT, '');
    for (const [, key = ''] of text.matchAll(
      /['"`](\w+_json\.[\w\p{Script=Han}]+|\w+_(?:png|jpg|mp3|fnt))['"`](?!\s*\+)/gu,
    ))
      if (key.endsWith('_')) named.stems.add(key);
      else if (!key.endsWith('_tex_png')) named.keys.add(key);
    for (const [, stem = ''] of text.matchAll(/`(\w+_json\.\w*)\$\{/g)) named.stems.add(stem);
    for (const [, stem = ''] of text.matchAll(/['"](\w+_json\.\w*)['"]\s*\+/g)) named.stems.add(stem);
    for (const [, kind, name = ''] of text.matchAll(/new (Frame)?MovieClip\(\s*['"`]([\w-]+)['"`]/g))
      (kind ? named.frameClips : named.figures).add(name);
    for (const [, name = ''] of text.matchAll(/\bshow(?:Eft\(|Over\(\w+,)\s*['"`](\w+)['"`]/g))
      named.frameClips.add(name);
    for (const [, name = ''] of text.matchAll(/\b(?:playMc|figure|new Figure)\(\s*['"`]([\w-]+)['"`]/g))
      named.figures.add(name);
  }
  return named;
}
