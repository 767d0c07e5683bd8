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
// One after the other, so that what they set for midnight has the same order each time. Others import them by relative
// paths, too: by two addresses the tests would at times run a file twice.
const modules: { feature: Feature }[] = [];
for (const file of files.sort()) modules.push(await import(/* @vite-ignore */ `./${file}`));

/** Everything that the server can do: the `feature` of each file in this folder and those below. */
export const features: readonly Feature[] = modules
  .map(({ feature }) => feature)
  .sort((a, b) => (a.order ?? LAST) - (b.order ?? LAST));
