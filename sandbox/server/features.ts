import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { Feature } from './Feature';

const LAST = 100;

const folder = import.meta.dirname;
const files = readdirSync(folder, { recursive: true, encoding: 'utf8' }).filter(
  (file) =>
    file.endsWith('.ts') &&
    /^export const feature: Feature\b/m.test(readFileSync(join(folder, file), 'utf8')),
);
// Imports the files one after the other, so that what they set for midnight always has the same order. The paths are
// relative, as in all other imports: with two addresses for one file, the tests would sometimes run it twice.
const modules: { feature: Feature }[] = [];
for (const file of files.sort()) modules.push(await import(/* @vite-ignore */ `./${file}`));

/** All features of the server: the `feature` of each file in this folder and those below. */
export const features: readonly Feature[] = modules
  .map(({ feature }) => feature)
  .sort((a, b) => (a.order ?? LAST) - (b.order ?? LAST));
