import { readdirSync, readFileSync } from 'node:fs';
import { dirname, join, relative, resolve } from 'node:path';

export const src = resolve(import.meta.dirname, '../../src');

export interface Import {
  from: string;
  /** The path without its ending, or the name of a library. */
  to: string;
  typeOnly: boolean;
  /** Whether it is loaded by `import()`, when it is needed. */
  late: boolean;
}

/** The client's files by their paths in `src/`, without tests. */
export const files = readdirSync(src, { recursive: true, encoding: 'utf8' }).filter(
  (file) => file.endsWith('.ts') && !file.endsWith('.test.ts') && !file.endsWith('.d.ts'),
);

function importsOf(file: string): Import[] {
  const text = readFileSync(join(src, file), 'utf8');
  const found = text.matchAll(
    /^(?:import|export)\s+(type\s)?[^'"]*?from\s+['"]([^'"]+)['"]|^import\s+['"]([^'"]+)['"]|\bimport\(\s*['"]([^'"]+)['"]/gm,
  );
  return [...found].map(([, type, from, bare, late]) => {
    const path = from ?? bare ?? late ?? '';
    const to = path.startsWith('.') ? relative(src, resolve(src, dirname(file), path)) : path;
    return { from: file, to, typeOnly: !!type, late: !!late };
  });
}

export const imports = files.flatMap(importsOf);
