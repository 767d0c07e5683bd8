/**
 * Panels, dialogs and tips that lower floors reach by name, each with the part of it that they use.
 * Whoever first needs or builds one adds a line; `app/panels.ts` registers those that exist.
 */
// biome-ignore lint/suspicious/noEmptyInterface: filled as panels join
export interface Panels {}

const makers = new Map<string, () => unknown>();

/** The panel, or nothing as long as its feature is not part of the game. */
export function panel<K extends keyof Panels>(name: K): Panels[K] | undefined {
  return makers.get(name)?.() as Panels[K] | undefined;
}

/** `get` returns the one instance, made at its first use. */
export function registerPanel<K extends keyof Panels>(name: K, get: () => Panels[K]): void {
  makers.set(name, get);
}
