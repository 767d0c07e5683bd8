import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import type { Rule } from './rule';

/** Files with rules for pictures of all kinds. They come last, so that the rules of a feature win. */
const GENERAL = ['bars', 'mainScreen', 'shared', 'records', 'scenes'];

const folder = import.meta.dirname;
const own = readdirSync(folder)
  .filter((file) => file.endsWith('.ts') && file !== 'index.ts')
  .map((file) => file.slice(0, -3))
  .filter((name) => !GENERAL.includes(name));

const modules: Record<string, unknown>[] = await Promise.all(
  [...own.sort(), ...GENERAL].map((name) => import(join(folder, `${name}.ts`))),
);

/**
 * The rules of all files in this folder, each exported as `export const mailRules: Rule[]`. The first rule that fits
 * a key draws it. `byUse` draws the keys that no rule knows.
 */
export const rules: readonly Rule[] = modules.flatMap((module) =>
  Object.entries(module).flatMap(([name, rules]) => (name.endsWith('Rules') ? (rules as Rule[]) : [])),
);

export function ruleFor(key: string): { rule: Rule; found: RegExpMatchArray } | undefined {
  for (const rule of rules) {
    const found = key.match(rule.match);
    if (found && (!rule.fits || rule.fits(found))) return { rule, found };
  }
  return undefined;
}
