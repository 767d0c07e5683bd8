import { createHash } from 'node:crypto';
import { mkdirSync, readdirSync, readFileSync, renameSync, rmSync, statSync } from 'node:fs';
import { readFile, writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import type { ResourceConfig } from '../../src/engine/resources/formats';
import { Gallery, type Work } from './gallery';

/** The pictures, clips, fonts and sounds of the game, each drawn from its name when the client first asks: see docs/art.md. */

export interface Drawing {
  type: string;
  body: Uint8Array;
}

const gallery = await Gallery.open();

let config: ResourceConfig | undefined;

/** Lists everything that the client can load, and starts to draw the first screens. */
export function resourceConfig(): ResourceConfig {
  if (!config) {
    config = gallery.config();
    prepare(config).catch(console.error);
  }
  return config;
}

/** Draws what the client needs right after its first screen, while the player is still looking at that one. */
async function prepare({ groups, resources }: ResourceConfig): Promise<void> {
  const keys = new Set(
    groups.filter(({ name }) => ['ui', 'guide', '5'].includes(name)).flatMap((group) => group.keys),
  );
  for (const { name, type, url } of resources) {
    if (!keys.has(name) || !url.startsWith('assets/')) continue;
    const path = url.slice('assets/'.length);
    await draw(path);
    if (type === 'sheet' || type === 'font') await draw(path.replace('.json', '.webp'));
  }
}

/** Returns the file at a URL below "resource/assets/". It is drawn at the first request and then kept on disk. */
export async function draw(path: string): Promise<Drawing | undefined> {
  const [name = ''] = path.replace(/^\/+/, '').split('?');
  const work = gallery.find(decodeURIComponent(name));
  if (!work) return undefined;
  const file = join(store, createHash('sha1').update(`${name} ${work.inputs}`).digest('hex'));
  const known = await readFile(file).catch(() => undefined);
  if (known) return { type: work.type, body: known };
  const running = drawing.get(file) ?? keep(work, file).finally(() => drawing.delete(file));
  drawing.set(file, running);
  return { type: work.type, body: await running };
}

async function keep(work: Work, file: string): Promise<Uint8Array> {
  const body = await work.draw();
  const part = `${file}.${process.pid}`;
  await writeFile(part, body);
  renameSync(part, file);
  return body;
}

const drawing = new Map<string, Promise<Uint8Array>>();
const store = openStore();

/**
 * Opens the folder for finished drawings. It belongs to the present state of the drawing code. Folders of older
 * states are deleted after a day.
 */
function openStore(): string {
  const code = createHash('sha1');
  for (const name of readdirSync(import.meta.dirname, { recursive: true, encoding: 'utf8' }).sort())
    if (/(?<!\.test)\.ts$/.test(name)) code.update(readFileSync(join(import.meta.dirname, name)));
  const root = join(import.meta.dirname, '../../.cache/art');
  const own = join(root, code.digest('hex').slice(0, 12));
  mkdirSync(own, { recursive: true });
  for (const name of readdirSync(root)) {
    const other = join(root, name);
    if (other !== own && Date.now() - statSync(other).mtimeMs > 86_400_000)
      rmSync(other, { recursive: true, force: true });
  }
  return own;
}
