import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { Feature } from './Feature';

const LAST = 100;

const folder = import.meta.dirname;
const files = readdirSync(folder).filter(
  (file) =>
    file.endsWith('.ts') &&
    /^export const feature: Feature\b/m.test(readFileSync(join(folder, file), 'utf8')),
);
const modules: { feature: Feature }[] = await Promise.all(
  files.sort().map((file) => import(join(folder, file))),
);

/** Everything that the server can do: the `feature` of each file here. */
export const features: readonly Feature[] = modules
  .map(({ feature }) => feature)
  .sort((a, b) => (a.order ?? LAST) - (b.order ?? LAST));
