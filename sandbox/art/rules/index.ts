import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import type { Rule } from './rule';

/** For pictures of all kinds: what a feature says of its own goes before. */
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
 * All rules of the files here, `export const mailRules: Rule[]`. The first one that fits a key draws it; what none
 * knows is drawn by the part that shows it.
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
